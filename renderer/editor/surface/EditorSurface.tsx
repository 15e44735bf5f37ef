import { shellVariables } from 'configurations'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { setupViews } from '../canvas/setupViews'
import type { EditorSurfaceHandle, EditorSurfaceProps } from '../EditorSurface'
import type { CanvasEditor } from './CanvasEditor'
import { HostedEditor } from './HostedEditor'
import { useShownState } from './useShownState'
import './editor-surface.css'

type Properties = EditorSurfaceProps & { readonly ref?: Ref<EditorSurfaceHandle> }

/** The editor of a design tab: the engine's canvas with the tab's scene, editable by hand. */
export function EditorSurface({ ref, ...properties }: Properties) {
  const { config, theme = 'light', readOnly = false, saveState = 'saved', showOutsidePage = false } = properties
  const mount = useRef<HTMLDivElement>(null)
  const hosted = useRef<HostedEditor>(null)
  const [editor, setEditor] = useState<CanvasEditor | null>(null)
  const [error, setError] = useState('')
  const [lostEditors, setLostEditors] = useState(0)
  const latest = useRef(properties)
  latest.current = properties

  // Another setup or page size is another editor; another mode or other safe zones are not.
  const configKey = JSON.stringify({ ...config, mode: undefined, safeZones: undefined })
  useEffect(() => {
    const host = document.createElement('div')
    host.className = 'brisel-sdk-host'
    mount.current?.append(host)
    const own = new HostedEditor(host, () => latest.current, {
      onEditor: setEditor,
      onError: setError,
      onLost: () => setLostEditors((count) => count + 1),
    })
    hosted.current = own
    return () => {
      own.dispose()
      host.remove()
      hosted.current = null
      setEditor(null)
      setError('')
    }
  }, [configKey, lostEditors])

  useShownState(editor, hosted, properties)
  useImperativeHandle(ref, () => {
    const need = () => {
      if (!hosted.current) throw new Error('The editor is still loading.')
      return hosted.current
    }
    const change = (action: (current: CanvasEditor) => void) => {
      if (!latest.current.readOnly) action(need().need())
    }
    return {
      save: async () => need().save(),
      archive: async () => need().need().archive(),
      pageIndex: () => need().need().pageIndex,
      exportFacts: () => need().need().exportFacts,
      thumbnail: async () => need().need().thumbnail(),
      undo: () => change(({ engine }) => engine.editor.undo()),
      redo: () => change(({ engine }) => engine.editor.redo()),
      // There is but one.
      setMode: () => change(() => {}),
    }
  }, [])

  const hidesOutside = setupViews[config.setup].clipsOutsidePage && !showOutsidePage
  return (
    <section
      className="brisel-editor-surface"
      aria-label="Design editor"
      aria-busy={!editor || readOnly}
      data-save-state={saveState}
      data-outside-page={hidesOutside ? 'hidden' : 'shown'}
      style={shellVariables(theme)}
    >
      <div className="brisel-editor-interactive" inert={readOnly}>
        <div className="brisel-editor-mount" ref={mount} />
      </div>
      {!editor && <EditorStatus error={error} />}
    </section>
  )
}

/** Stands in the place of an editor. A design that is on screen stays there, whatever fails around it. */
function EditorStatus({ error }: { readonly error: string }) {
  if (!error)
    return (
      <div className="brisel-editor-status is-preparing" role="status">
        <span className="activity-glimmer">Preparing your canvas…</span>
      </div>
    )
  return (
    <div className="brisel-editor-status" role="alert">
      <strong>Editor needs attention</strong>
      <p>{error}</p>
    </div>
  )
}
