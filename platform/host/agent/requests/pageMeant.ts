import type { DesignPlan } from '../../design/plan/DesignPlan'
import type { Shown } from './Edit'
import { hasWords, wordsIn } from './Found'
import { bare, placeIn } from './grammar'
import { articles, called, things, wherever } from './vocabulary'

/** The page that somebody speaks of. */

const front = called('cover, front, title page, title slide', 'vorne, titel(?:seite|blatt|folie|bild), vorderseite')
const back = called('back, reverse', 'hinten, rückseite, rücken')
const about = wherever(
  `with the (?:heading|headline|title), about, on, with, called, titled, named, for, saying, that says`,
  `über, zum thema, zu[mr]?, mit, namens, für`,
  articles,
)
const pageWord = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item})(?!\\p{L})`, 'giu')

/** The pictures for an app store are its pages. */
const counted = (said: string, { setup }: Pick<DesignPlan, 'setup'>): number | undefined =>
  placeIn(said, setup === 'store-listing' ? `${things.page}|${things.picture}` : things.page)

/** Whether it is a page at all, rather than a text on it. "The banner" is "Facebook banner". */
export function isPage(said: string, plan: Pick<DesignPlan, 'pages' | 'setup'>): boolean {
  const { pages } = plan
  const own = wordsIn(bare(said))
  const isNamed = own.length > 0 && pages.some(({ name }) => hasWords(own, name))
  if (counted(bare(said), plan) !== undefined) return true
  return isNamed || said.search(pageWord) >= 0 || front.test(bare(said)) || back.test(bare(said))
}

/** The page that words are about, if they are about one. */
export const pageMeant = (said: string, shown: Shown): number | undefined =>
  isPage(said, shown.plan) ? pageCalled(said, shown) : undefined

/** By its place, its name, or what stands on top of it. */
export function pageCalled(said: string, { plan, rows }: Shown): number | undefined {
  const { pages, texts } = plan
  const words = bare(said)
  // The third tip comes after the cover.
  const covers = texts.groups.some(({ page, heading }) => page === 0 && heading) ? 0 : 1
  const item = placeIn(words, things.item)
  const place = counted(words, plan) ?? (item !== undefined && item >= 0 ? item + covers : item)
  if (place !== undefined) return place < 0 ? pages.length - 1 : place < pages.length ? place : undefined
  if (front.test(words)) return 0
  if (back.test(words) && pages.length > 1) return 1
  const own = wordsIn(words.replace(pageWord, ' ').replace(about, ' '))
  const [page, ...others] = pages.flatMap(({ name, slot }, index) => {
    const title = rows.find((row) => row.page === (slot ?? index))?.text ?? ''
    return own.some((word) => /\p{L}/u.test(word)) && hasWords(own, name, title) ? index : []
  })
  return others.length > 0 ? undefined : page
}
