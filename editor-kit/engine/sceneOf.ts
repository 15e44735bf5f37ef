import type { BlockId } from 'editor-kit/module'
import type { TrelvoEngine } from './TrelvoEngine'

/** The scene of an engine that has one, as that of a shown design does. */
export function sceneOf({ scene }: Pick<TrelvoEngine, 'scene'>): BlockId {
  const id = scene.get()
  if (id === null) throw new Error('No scene available.')
  return id
}
