import { useEffect, useState } from 'react'
import { keepUnchanged, type LibraryDesign } from 'renderer/bridge'

/** Between loads while a picture is missing: the host makes them in the background. */
const retryDelay = 5000
const mostRetries = 24

/** The saved files, nothing before the first answer, and how to load them again. */
export function useSavedDesigns(
  load: () => Promise<readonly LibraryDesign[]>,
): readonly [readonly LibraryDesign[] | null, () => void] {
  const [items, setItems] = useState<readonly LibraryDesign[] | null>(null)
  const [reloads, setReloads] = useState(0)
  useEffect(() => {
    let isCurrent = true
    let retries = 0
    let timer: ReturnType<typeof setTimeout> | undefined
    const loadOnce = async () => {
      clearTimeout(timer)
      const files = await load().catch(() => undefined)
      if (!isCurrent) return
      // The host may be away, and back soon.
      if (!Array.isArray(files)) return setItems((before) => before ?? [])
      setItems((before) => keepUnchanged(before, files))
      if (files.some(({ thumbnail }) => !thumbnail) && retries++ < mostRetries) timer = setTimeout(loadOnce, retryDelay)
    }
    loadOnce()
    window.addEventListener('online', loadOnce)
    return () => {
      window.removeEventListener('online', loadOnce)
      isCurrent = false
      clearTimeout(timer)
    }
  }, [load, reloads])
  return [items, () => setReloads((count) => count + 1)]
}
