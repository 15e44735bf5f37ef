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
    let timer: ReturnType<typeof setTimeout>
    const loadOnce = async () => {
      const answer = await load().catch(() => [])
      if (!isCurrent) return
      const files = Array.isArray(answer) ? answer : []
      setItems((before) => keepUnchanged(before, files))
      if (files.some(({ thumbnail }) => !thumbnail) && retries++ < mostRetries) timer = setTimeout(loadOnce, retryDelay)
    }
    loadOnce()
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [load, reloads])
  return [items, () => setReloads((count) => count + 1)]
}
