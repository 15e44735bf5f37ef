import { sceneOf, type TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

/** What new pages go into: the stack that lays pages out, else the scene. */
export function pageHolder(engine: Pick<TrelvoEngine, 'block' | 'scene'>): BlockId {
  const [stack] = engine.block.findByType('stack')
  return stack ?? sceneOf(engine)
}
