import type { BlockId, NativeEngine, NativeResult } from 'editor-kit/module'
import { receive } from './answers'

/** The first block of the type; there is no scene when there is none. */
export const findScene = (engine: NativeEngine): BlockId | null => receive(engine.findByType('scene'))[0] ?? null

export function requireScene(engine: NativeEngine): BlockId {
  const scene = findScene(engine)
  if (scene === null) throw new Error('No scene available.')
  return scene
}

export function findCurrentPage(engine: NativeEngine): BlockId | null {
  const scene = findScene(engine)
  return scene === null ? null : valueOrNull(engine.getCurrentPage(scene))
}

/** For operations that refuse where callers expect nothing. */
export function valueOrNull<Value>(result: NativeResult<Value>): Value | null {
  const value = result.isValid() ? result.value() : null
  result.delete()
  return value
}
