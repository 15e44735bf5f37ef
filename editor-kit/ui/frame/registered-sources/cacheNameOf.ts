import type { TrelvoEngine } from 'editor-kit/engine'

const names = new WeakMap<TrelvoEngine, number>()
let count = 0

/** Tells editors apart in the keys of the cache that they share, since each has sources of its own. */
export function cacheNameOf(engine: TrelvoEngine): number {
  const name = names.get(engine) ?? ++count
  names.set(engine, name)
  return name
}
