/** Loads what lies behind an address once for all engines of a window. After a failure the next one tries again. */
export function sharedByAddress<Loaded>(
  load: (address: string) => Promise<Loaded>,
): (address: string) => Promise<Loaded> {
  const known = new Map<string, Promise<Loaded>>()
  return (address) => {
    const earlier = known.get(address)
    if (earlier) return earlier
    const loading = load(address)
    known.set(address, loading)
    loading.catch(() => known.delete(address))
    return loading
  }
}
