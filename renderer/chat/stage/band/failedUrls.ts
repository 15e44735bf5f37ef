import { useMemo, useSyncExternalStore } from 'react'
import type { Generation } from 'renderer/bridge'

/** Addresses of pictures and clips that this window could not load. None ever leaves the list while the window lives. */
let failed: ReadonlySet<string> = new Set()
const readers = new Set<() => void>()

export function markUrlFailed(url: string): void {
  if (failed.has(url)) return
  failed = new Set(failed).add(url)
  for (const reader of readers) reader()
}

export const useFailedUrls = (): ReadonlySet<string> => useSyncExternalStore(subscribe, () => failed)

function subscribe(reader: () => void): () => void {
  readers.add(reader)
  return () => readers.delete(reader)
}

/** The items, with those marked failed whose result can't be loaded. */
const markFailedItems = ({ items }: Pick<Generation, 'items'>, failedUrls: ReadonlySet<string>): Generation['items'] =>
  items.map((item) => (item.url && failedUrls.has(item.url) ? { ...item, failed: true } : item))

/** The generation as this window can show it. */
export function useShownGeneration(generation: Generation | null | undefined): Generation | undefined {
  const failedUrls = useFailedUrls()
  return useMemo(
    () => (generation ? { ...generation, items: markFailedItems(generation, failedUrls) } : undefined),
    [generation, failedUrls],
  )
}
