import { shellVariables, themeColors } from 'configurations'
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { EditorSurfaceHandle, EditorSurfaceProps } from '../EditorSurface'
import type { CanvasEditor } from './CanvasEditor'
import { HostedEditor } from './HostedEditor'
import './editor-surface.css'

type Properties = EditorSurfaceProps & { readonly ref?: Ref<EditorSurfaceHandle> }

/** The editor of a design tab: the engine's canvas with the tab's scene, editable by hand. */
export function EditorSurface({ ref, ...properties }: Properties) {
  const { config, scene, archiveUrl, theme = 'light', title } = properties
  const { readOnly = false, visible = true, held = false, saveState = 'saved', viewedAt } = properties
  const mount = useRef<HTMLDivElement>(null)
  const hosted = useRef<HostedEditor>(null)
  const [editor, setEditor] = useState<CanvasEditor | null>(null)
  const [error, setError] = useState('')
  const latest = useRef(properties)
  latest.current = properties

  // Another setup or page size is another editor; another mode or other safe zones are not.
  const configKey = JSON.stringify({ ...config, mode: undefined, safeZones: undefined })
  useEffect(() => {
    const host = document.createElement('div')
    host.className = 'brisel-sdk-host'
    mount.current?.append(host)
    const own = new HostedEditor(host, () => latest.current, { onEditor: setEditor, onError: setError })
    hosted.current = own
    return () => {
      own.dispose()
      host.remove()
      hosted.current = null
      setEditor(null)
      setError('')
    }
  }, [configKey])

  useEffect(() => hosted.current?.reorder(visible, viewedAt), [visible, viewedAt])
  useEffect(() => hosted.current?.hold(held), [held])
  useEffect(() => {
    if (editor) hosted.current?.show({ scene, archiveUrl })
  }, [editor, scene, archiveUrl])
  useEffect(() => {
    if (editor && title) editor.title = title
  }, [editor, title])
  useEffect(() => {
    if (editor) editor.engine.editor.setSetting('clearColor', clearColor(theme))
  }, [editor, theme])
  useEffect(() => {
    if (editor && readOnly) editor.release()
  }, [editor, readOnly])
  useFitWhenSeen(editor, visible)

  const change = useEffectEvent((action: (current: CanvasEditor) => void) => {
    const current = hosted.current?.need()
    if (!readOnly && current) action(current)
  })
  useImperativeHandle(ref, () => {
    const need = () => {
      if (!hosted.current) throw new Error('The editor is still loading.')
      return hosted.current
    }
    return {
      save: async () => need().save(),
      archive: async () => need().need().archive(),
      pageIndex: () => need().need().pageIndex,
      exportFacts: () => need().need().exportFacts,
      thumbnail: async () => need().need().thumbnail(),
      undo: () => change(({ engine }) => engine.editor.undo()),
      redo: () => change(({ engine }) => engine.editor.redo()),
      setMode: () => {},
    }
  }, [])

  const variables = shellVariables(theme)
  return (
    <section
      className="brisel-editor-surface"
      aria-label="Design editor"
      aria-busy={!editor || readOnly}
      data-save-state={saveState}
      style={variables}
    >
      <div className="brisel-editor-interactive" inert={readOnly}>
        <div className="brisel-editor-mount" ref={mount} />
      </div>
      {error ? (
        <div className="brisel-editor-status" role="alert">
          <strong>Editor needs attention</strong>
          <p>{error}</p>
        </div>
      ) : (
        !editor && (
          <div className="brisel-editor-status" role="status">
            <span className="activity-glimmer">Preparing your canvas…</span>
          </div>
        )
      )}
    </section>
  )
}

/** Two frames after an editor is shown its element has its size, and the page is brought into view. */
function useFitWhenSeen(editor: CanvasEditor | null, visible: boolean): void {
  useEffect(() => {
    if (!editor || !visible) return
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => {
        editor.fit().catch((error) => console.warn('[brisel] the editor was not fitted', error))
      })
    })
    return () => cancelAnimationFrame(frame)
  }, [editor, visible])
}

function clearColor(theme: string) {
  const hex = themeColors(theme).base
  const [r, g, b] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
  return { r, g, b, a: 1 }
}
