import type { TrelvoEngine } from 'editor-kit'
import type { ShownRevision } from '../surface/EditorSurfaceHandle'

/** Loads a stored scene: its archive where there is one, else its text. Answers whether there was anything to load. */
export async function loadSceneSource(
  scenes: TrelvoEngine['scene'],
  { archiveUrl, scene }: ShownRevision,
): Promise<boolean> {
  if (archiveUrl) {
    try {
      await scenes.loadFromArchiveURL(archiveUrl)
      return true
    } catch (error) {
      if (!scene) throw error
    }
  }
  if (!scene) return false
  await scenes.loadFromString(scene)
  return true
}

/** Calls back once, after the engine's next update. Gives what calls that off. */
export function afterNextEngineUpdate(engine: TrelvoEngine, callback: () => void): () => void {
  const end = engine.addPostUpdateCallback(() => {
    // The engine is walking through its callbacks.
    queueMicrotask(end)
    callback()
  })
  return end
}

/** The present state becomes the first one: nothing before it can be undone. */
export function resetHistory(editor: TrelvoEngine['editor']): void {
  const old = editor.getActiveHistory()
  editor.setActiveHistory(editor.createHistory())
  editor.destroyHistory(old)
  editor.addUndoStep()
}
