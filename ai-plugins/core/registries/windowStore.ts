const stores = globalThis as unknown as Record<string, unknown>

/**
 * What all AI parts of an editor share. The host may answer these keys for each editor of the window by itself, so a store is
 * looked up at every use and never kept.
 */
export function windowStore<Store>(key: string, create: () => Store): Store {
  stores[key] ??= create()
  return stores[key] as Store
}
