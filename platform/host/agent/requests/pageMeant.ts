import type { DesignPlan } from '../../design/plan/DesignPlan'
import type { Shown } from './Edit'
import { hasWords, wordsIn } from './Found'
import { askedWith, bare, placeIn } from './grammar'
import { articles, called, joints, listed, things, verbs, wherever } from './vocabulary'

/** The page that somebody speaks of. */

const front = called('cover, front, title page, title slide', 'vorne, titel(?:seite|blatt|folie|bild), vorderseite')
const back = called('back, reverse', 'hinten, rückseite, rücken')
const about = wherever(joints.about, articles)
const pageWord = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item})(?!\\p{L})`, 'giu')

/** Whether it is a page at all, rather than a text on it. "The banner" is "Facebook banner". */
export function isPage(said: string, { pages }: Pick<DesignPlan, 'pages'>): boolean {
  const own = wordsIn(bare(said))
  const isNamed = own.length > 0 && pages.some(({ name }) => hasWords(own, name))
  return isNamed || said.search(pageWord) >= 0 || front.test(bare(said)) || back.test(bare(said))
}

/** The page that words are about, if they are about one. */
export const pageMeant = (said: string, shown: Shown): number | undefined =>
  isPage(said, shown.plan) ? pageCalled(said, shown) : undefined

/** By its place, its name, or what stands on top of it. */
export function pageCalled(said: string, { plan: { pages, texts }, rows }: Shown): number | undefined {
  const words = bare(said)
  // The third tip comes after the cover.
  const covers = texts.groups.some(({ page, heading }) => page === 0 && heading) ? 0 : 1
  const item = placeIn(words, things.item)
  const place = placeIn(words, things.page) ?? (item !== undefined && item >= 0 ? item + covers : item)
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

const within = new RegExp(
  `(?:^|(?<!nach) )(?=(?:vorne|hinten)(?: |$))|(?:^|,? )(?:${listed('on, in, of, to, from, for', 'auf, in, im, von, bei, beim, für')}) (?=\\S)`,
  'giu',
)
const mostWords = 5

/** "On the ask slide it's €750k now": the page that a clause is about, and what it says about it. */
export function pageSaidIn(asked: string, shown: Shown): { readonly said: string; readonly page: number } | undefined {
  for (const { index, 0: joint } of asked.matchAll(within)) {
    // "Change the title to Front Row"
    if (/ to /i.test(joint) && askedWith(verbs.change, asked)) continue
    const words = asked.slice(index + joint.length).split(' ')
    for (let count = Math.min(mostWords, words.length); count > 0; count--) {
      const [, name = '', mark] = /^(.+?)([,:]?)$/.exec(words.slice(0, count).join(' ')) ?? []
      // "The text on 2"
      const isNumber = /^\d$/.test(name) && count === words.length && shown.plan.pages.length > 1
      const page = pageMeant(isNumber ? `page ${name}` : name, shown)
      if (page !== undefined)
        return {
          said: `${asked.slice(0, index)}${index > 0 || mark === ':' ? mark : ''} ${words.slice(count).join(' ')}`.trim(),
          page,
        }
    }
  }
  return undefined
}
