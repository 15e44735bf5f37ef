import type { TrelvoEngine } from 'editor-kit/engine'

const stores = globalThis as unknown as Record<string, unknown>

/**
 * What all AI parts of a window share, each of which may have a copy of this code. A host may put something of its own under these
 * keys, so a store is looked up at every use and never kept.
 */
export function windowStore<Store>(key: string, create: () => Store): Store {
  stores[key] ??= create()
  return stores[key] as Store
}

/** What of a store is for one editor. A host's own knows nothing of that, and keeps its editors apart by itself. */
export const inEditor = <Store>(
  store: Store & { in?(engine: TrelvoEngine): Store },
  { engine }: { readonly engine: TrelvoEngine },
): Store => store.in?.(engine) ?? store
