import type { Shown } from './Edit'

/** Where somebody counts or names a page. */

export const pageWords =
  '(?:pages?|slides?|cards?|screens?|screenshots?|scenes?|captions?|frames?|seiten?|folien?|karten?|szenen?|texte?)'
const ordinals = [
  'first|1st|erste[nrs]?',
  'second|2nd|zweite[nrs]?',
  'third|3rd|dritte[nrs]?',
  'fourth|4th|vierte[nrs]?',
  'fifth|5th|fünfte[nrs]?',
  'sixth|6th|sechste[nrs]?',
  'seventh|7th|siebte[nrs]?',
  'eighth|8th|achte[nrs]?',
]
const last = 'last|final|letzte[nrs]?'

/** The place that words give by counting: "the second", "slide 3". -1 is the last. */
export function placeIn(said: string, things = pageWords): number | undefined {
  const [, digits] =
    new RegExp(`^(?:the |die |der |das )?(?:${things} )?(?:no\\.? |nr\\.? )?(\\d{1,2})$`, 'iu').exec(said) ?? []
  if (digits) return Number(digits) - 1
  const counted = (words: string) =>
    new RegExp(`^(?:the |die |der |das |den )?(?:${words})(?: (?:one|${things}))?$`, 'iu').test(said)
  if (counted(last)) return -1
  const place = ordinals.findIndex(counted)
  return place < 0 ? undefined : place
}

/** The page that somebody speaks of: by its place, or by what stands on it. */
export function pageMeant(said: string, { plan, rows }: Shown): number | undefined {
  const count = plan.pages.length
  const place = placeIn(said)
  if (place !== undefined) return place < 0 ? count - 1 : place < count ? place : undefined
  if (/^(?:the |die |das )?(?:cover|front|title (?:page|slide)|titelseite|titelblatt|vorderseite|vorne)$/i.test(said))
    return 0
  if (/^(?:the |die )?(?:back|reverse|rückseite|hinten)$/i.test(said) && count > 1) return 1
  const named = new RegExp(
    `^(?:the |die |den |der )?(?:${pageWords} (?:on |about |“|„|")?)?(.+?)(?:”|“|")?(?: ${pageWords}| one)?$`,
    'iu',
  ).exec(said)?.[1]
  const titles = rows.filter(
    ({ heading, text }, index) => !heading && rows.findIndex((row) => row.page === rows[index].page) === index && text,
  )
  const wanted = named?.toLowerCase()
  const found = titles.filter(
    ({ text }) =>
      wanted &&
      (text.toLowerCase() === wanted ||
        text
          .toLowerCase()
          .split(/[^\p{L}\d]+/u)
          .includes(wanted)),
  )
  if (found.length !== 1) return undefined
  const at = plan.pages.findIndex((page, index) => (page.slot ?? index) === found[0].page)
  return at < 0 ? undefined : at
}
