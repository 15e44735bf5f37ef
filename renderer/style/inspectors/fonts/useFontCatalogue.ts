/*
 * Searches the catalogue once the typed text has settled, and gathers the pages into one list. A
 * new query starts over at page 0, while loadNext appends the following page; both go through
 * `load`. Each request takes a number from `asked`, and its answer is used only while that number
 * is still the newest.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CatalogueFont } from 'renderer/bridge'
import type { FontsService } from '../../panel/fontsService'

interface FontCatalogue {
  readonly state: 'loading' | 'ready' | 'unavailable'
  readonly fonts: readonly CatalogueFont[]
  readonly nextPage: number | null
}

const pause = 250

/** The catalogue's typefaces for a search, page by page. Only the latest question's answer counts. */
export function useFontCatalogue(text: string, search: FontsService['search'] | undefined) {
  const query = usePaused(text.trim())
  const [catalogue, setCatalogue] = useState<FontCatalogue>({ state: 'loading', fonts: [], nextPage: null })
  const asked = useRef(0)
  const load = async (page: number, before: readonly CatalogueFont[]) => {
    if (!search) return
    const number = ++asked.current
    setCatalogue({ state: 'loading', fonts: before, nextPage: null })
    // A failed search becomes null and ends as 'unavailable', which also drops the pages gathered
    // so far.
    const found = await search(query, page).catch(() => null)
    // If request 1 is slow and request 2 starts, `asked` stands at 2, so the late answer to 1 is
    // dropped.
    if (number !== asked.current) return
    setCatalogue(
      found
        ? { state: 'ready', fonts: [...before, ...found.fonts], nextPage: found.nextPage }
        : { state: 'unavailable', fonts: [], nextPage: null },
    )
  }
  // `load` is made anew on every render; as an effect event it is called in its latest form
  // without making the effect run again.
  const begin = useEffectEvent(() => void load(0, []))
  useEffect(() => {
    begin()
    return () => {
      // Outdates the request under way, so that it sets nothing after a new query or an unmount.
      asked.current += 1
    }
  }, [query, search])
  const loadNext = () => {
    const { state, fonts, nextPage } = catalogue
    // While a page is loading the state isn't 'ready', so asking again does nothing; null means
    // that no page follows.
    if (state === 'ready' && nextPage !== null) void load(nextPage, fonts)
  }
  return { catalogue, loadNext }
}

/** A text once it has stood still for a moment. */
function usePaused(text: string): string {
  const [paused, setPaused] = useState(text)
  useEffect(() => {
    if (text === paused) return undefined
    const timer = setTimeout(() => setPaused(text), pause)
    // Each change of the text cancels the waiting timer, so only one that stays the same for 250
    // ms gets through.
    return () => clearTimeout(timer)
  }, [text, paused])
  return paused
}
