import type { TrelvoEngine } from 'editor-kit'
import { resetHistory } from './sceneSource'

const titleKey = 'brisel.documentTitle'

type Engine = Pick<TrelvoEngine, 'block' | 'scene'>

/** The name that a scene carries; "" when it has none. */
export function titleOf({ block, scene }: Engine): string {
  const id = scene.get()
  if (id === null) return ''
  return block.hasMetadata(id, titleKey) ? block.getMetadata(id, titleKey) : block.getName(id)
}

/** Scenes that were made elsewhere have no title of their own. */
export function hasOwnTitle({ block, scene }: Engine): boolean {
  const id = scene.get()
  return id !== null && block.hasMetadata(id, titleKey)
}

export function writeTitle({ block, scene }: Engine, title: string): void {
  const id = scene.get()
  if (id === null) return
  block.setMetadata(id, titleKey, title)
  block.setName(id, title)
}

/** Names the design as the host does. An unedited one must not look edited by that. */
export function renameDesign(engine: Engine & Pick<TrelvoEngine, 'editor'>, name: string): void {
  const title = name.trim()
  if (!title || engine.scene.get() === null || title === titleOf(engine)) return
  writeTitle(engine, title)
  if (engine.editor.canUndo()) engine.editor.addUndoStep()
  else resetHistory(engine.editor)
}
