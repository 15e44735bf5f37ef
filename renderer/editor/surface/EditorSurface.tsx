import { setupFacts, shellVariables } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import { type Ref, useDeferredValue, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { setupOf } from '../setups/setupOf'
import { useTabStyle } from '../style-libraries'
import { EditorOverlays } from './EditorOverlays'
import type { EditorSurfaceHandle } from './EditorSurfaceHandle'
import type { EditorSurfaceProps } from './EditorSurfaceProps'
import { exportFacts, printMarks } from './exportFacts'
import { firstPageThumbnail } from './firstPageThumbnail'
import { HostedEditor } from './HostedEditor'
import { pageToExport } from './pageToExport'
import { shownState } from './shownState'
import './editor-surface.css'

type Properties = EditorSurfaceProps & { readonly ref?: Ref<EditorSurfaceHandle> }

/** The editor of a design tab: the engine's canvas with the tab's scene, editable by hand. */
export function EditorSurface({ ref, ...properties }: Properties) {
  const state = shownState(properties, useTabStyle(properties.style))
  const { config, theme, readOnly, saveState, showOutsidePage } = state
  const mount = useRef<HTMLDivElement>(null)
  const hosted = useRef<HostedEditor>(null)
  const [readyEditor, setReadyEditor] = useState<string>()
  const [error, setError] = useState('')
  const [offeredStyle, setOfferedStyle] = useState<string>()
  const [isPresenting, setPresenting] = useState(false)
  const [lostEditors, setLostEditors] = useState(0)

  // Another setup or page size is another editor; another mode or other safe zones are not.
  const editorKey = JSON.stringify([{ ...config, mode: undefined, safeZones: undefined }, lostEditors])
  // What stands around an editor goes in the same moment as its key, and so before the editor itself.
  const isReady = readyEditor === editorKey
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says what makes another editor; all else reaches it by `update`
  useEffect(() => {
    const host = document.createElement('div')
    host.className = 'brisel-sdk-host'
    host.dataset.kind = setupFacts[config.setup].kind
    mount.current?.append(host)
    const own = new HostedEditor(host, state, {
      onEditor: () => setReadyEditor(editorKey),
      onError: setError,
      onStyle: setOfferedStyle,
      onPresent: () => setPresenting(true),
      onLost: () => setLostEditors((count) => count + 1),
    })
    hosted.current = own
    return () => {
      own.dispose()
      host.remove()
      hosted.current = null
      setReadyEditor(undefined)
      setError('')
      setOfferedStyle(undefined)
    }
  }, [editorKey])
  useEffect(() => hosted.current?.update(state))
  useEffect(() => {
    if (isReady || !error) return undefined
    // A host that is back may have been all that was missing.
    const tryAgain = () => setLostEditors((count) => count + 1)
    window.addEventListener('online', tryAgain)
    return () => window.removeEventListener('online', tryAgain)
  }, [isReady, error])

  useImperativeHandle(ref, () => {
    const need = () => {
      if (!hosted.current) throw new Error('The editor is still loading.')
      return hosted.current
    }
    const change = (action: (engine: TrelvoEngine) => void) => {
      if (!need().isReadOnly) action(need().controller.engine)
    }
    return {
      caughtUp: async () => need().caughtUp(),
      save: async () => need().save(),
      copy: async () => need().copy(),
      archive: async () => need().archive(),
      pageIndex: () => {
        const { controller } = need()
        return controller.engine.scene.getPages().indexOf(pageToExport(controller) ?? -1)
      },
      exportFacts: () => exportFacts(need().controller),
      printMarks: () => printMarks(need().controller),
      thumbnail: async () => firstPageThumbnail(await need().whenShown()),
      undo: () => change(({ editor }) => editor.undo()),
      redo: () => change(({ editor }) => editor.redo()),
      // There is but one.
      setMode: () => change(() => {}),
    }
  }, [])

  // The page is seen first, and then what stands around it.
  const isFurnished = useDeferredValue(isReady) && isReady
  const hidesOutside = setupOf(config).clipsOutsidePage && !showOutsidePage
  return (
    <section
      className="brisel-editor-surface"
      aria-label="Design editor"
      aria-busy={!isReady || readOnly}
      data-save-state={saveState}
      data-style-libraries={offeredStyle ?? ''}
      data-outside-page={hidesOutside ? 'hidden' : 'shown'}
      style={shellVariables(theme)}
    >
      <div className="brisel-editor-interactive" inert={readOnly}>
        <div className="brisel-editor-mount" ref={mount} />
        {isFurnished && hosted.current && mount.current && (
          <EditorOverlays
            {...state}
            controller={hosted.current.controller}
            within={mount.current}
            run={hosted.current.run}
            isPresenting={isPresenting}
            onPresentationEnd={() => setPresenting(false)}
          />
        )}
      </div>
      {!isReady && <EditorStatus error={error} />}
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
