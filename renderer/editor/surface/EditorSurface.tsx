import { TrelvoEngine } from 'editor-kit'
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type { EditorSurfaceHandle, EditorSurfaceProps } from '../EditorSurface'
import './editor-surface.css'

/** The editor of a design tab: the engine's canvas with the tab's scene, editable by hand. */
export function EditorSurface({
  ref,
  ...properties
}: EditorSurfaceProps & { readonly ref?: Ref<EditorSurfaceHandle> }) {
  const { config, scene } = properties
  const place = useRef<HTMLDivElement>(null)
  const engine = useRef<TrelvoEngine>(null)
  const report = useEffectEvent((event: 'onReady' | 'onRevisionShown' | 'onChange') => properties[event]?.())
  const fail = useEffectEvent((error: unknown) =>
    properties.onError?.(error instanceof Error ? error.message : String(error)),
  )

  useEffect(() => {
    let gone = false
    const start = async () => {
      const started = await TrelvoEngine.init({ baseURL: './assets/' })
      if (gone) return started.dispose()
      engine.current = started
      if (started.element) place.current?.append(started.element)
      started.editor.onHistoryUpdated(() => report('onChange'))
      if (scene) await started.scene.loadFromString(scene)
      report('onReady')
      report('onRevisionShown')
    }
    start().catch(fail)
    return () => {
      gone = true
      engine.current?.dispose()
      engine.current = null
    }
  }, [])

  useImperativeHandle(ref, () => {
    const need = () => {
      if (!engine.current) throw new Error('The editor is still loading.')
      return engine.current
    }
    return {
      async save() {
        return { format: 'brisel-playground', version: 1, config, scene: await need().scene.saveToString() }
      },
      archive: async () => new Uint8Array(await (await need().scene.saveToArchive()).arrayBuffer()),
      pageIndex: () =>
        need()
          .scene.getPages()
          .indexOf(need().scene.getCurrentPage() ?? -1),
      thumbnail: () => Promise.reject(new Error('There is no page to preview.')),
      undo: () => need().editor.undo(),
      redo: () => need().editor.redo(),
      setMode() {},
    }
  }, [])

  return <div className="editor-surface" ref={place} />
}
