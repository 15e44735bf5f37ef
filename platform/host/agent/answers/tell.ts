import type { Language } from '../../design/plan/DesignPlan'
import { placeOf, type Seen } from './seen'
import { type Speech, speechIn } from './speech'
import { tellLooks } from './tellLooks'

/** What the person asked about: other words may need other sizes and shades, which is no news. */
export interface Topics {
  readonly isAboutSizes: boolean
  readonly isAboutLooks: boolean
}

/** Says what is different about a design, from looking at it before and after. */
export function tell(before: Seen, after: Seen, language: Language, topics: Topics): readonly string[] {
  const speech = speechIn(language)
  const { say } = speech
  const { length } = after.pages
  const [pages, seiten] = length > 1 ? ['pages', 'Seiten'] : ['page', 'Seite']
  const count = say(`The design has ${length} ${pages} now.`, `Das Design hat jetzt ${length} ${seiten}.`)
  const time = say(`The film takes ${after.seconds} seconds now.`, `Der Film dauert jetzt ${after.seconds} Sekunden.`)
  return [
    ...(length === before.pages.length ? [] : [count]),
    ...tellTexts(before, after, speech),
    ...tellLooks(before, after, speech, topics),
    ...(after.seconds === before.seconds ? [] : [time]),
  ]
}

const mostTexts = 4

/** Texts are the same ones while they keep their place; of what only stands elsewhere the new order is said. */
function tellTexts(before: Seen, after: Seen, speech: Speech): readonly string[] {
  const { say, named } = speech
  const [old, now] = [rowsIn(before), rowsIn(after)]
  const [was, is] = [old, now].map((rows) => new Set([...rows.values()].map(inColumns)))
  const [changes, fresh, gone, moved] = [new Set<string>(), new Set<string>(), new Set<string>(), new Set<string>()]
  for (const place of new Set([...old.keys(), ...now.keys()])) {
    const [from = '', to = ''] = [old.get(place), now.get(place)]
    const isGone = from && !is?.has(inColumns(from)) && after.pages.some((page) => place.startsWith(`${page}/`))
    const isNew = to && !was?.has(inColumns(to))
    if (isGone && isNew) changes.add(changed(from, to, speech))
    else if (isNew) fresh.add(to)
    else if (isGone) gone.add(from)
    else if (from !== to) moved.add(to || from)
  }
  // What stood on both sides may be left on one of them.
  const timesIn = (rows: typeof old, text: string) => [...rows.values()].filter((each) => each === text).length
  const isSameCount = before.pages.length === after.pages.length
  const fewer = [...now.values()].filter((text) => isSameCount && timesIn(now, text) < timesIn(old, text))
  const listed = (texts: Iterable<string>, en: string, de: string) =>
    [...texts].length > 0 ? [`${say(en, de)}: ${named(texts)}.`] : []
  const others = changes.size - mostTexts
  const told = [
    ...[...changes].slice(0, mostTexts),
    ...(others > 0 ? [`${say('More texts that are different', 'Weitere Texte, die anders sind')}: ${others}.`] : []),
    ...listed(gone, 'Gone', 'Weg'),
    ...listed(fewer, 'In fewer places now', 'Jetzt an weniger Stellen'),
    ...listed(fresh, 'New', 'Neu'),
  ]
  if (isSameCount && before.pages.some((page, index) => page !== after.pages[index])) {
    const titles = after.pages.map((page) => [...now].find(([place]) => place.startsWith(`${page}/`))?.[1] ?? page)
    return [...told, `${say('The order is now', 'Die Reihenfolge ist jetzt')}: ${titles.join(', ')}.`]
  }
  return told.length > 0 || !isSameCount ? told : listed(moved, 'In another place now', 'Jetzt an anderer Stelle')
}

/** "Ask: £500k" loses its mark where the two stand in columns. */
const inColumns = (text: string): string => text.replace(': ', ' ')

/** What stands on the pages, by its place: a dish and its price are one, and what stands farther left is read first. */
function rowsIn({ things }: Seen): ReadonlyMap<string, string> {
  const rows = new Map<string, string>()
  for (const thing of things.toSorted((a, b) => a.x - b.x)) {
    const place = placeOf({ ...thing, name: thing.name.replace('Value', 'Text') })
    if (thing.text) rows.set(place, [rows.get(place) ?? [], thing.text].flat().join(' '))
  }
  return rows
}

const longest = 44

/** Of long texts the parts that are different. */
function changed(was: string, is: string, { say, quoted }: Speech): string {
  const isLong = Math.min(was.length, is.length) > longest
  const texts = [was, is].map((text) => (isLong ? text.split(/, |(?<=\p{L}[.!?]) /u) : [text]))
  const [old, now] = texts.map((parts, which) => parts.filter((part) => !texts[1 - which]?.includes(part)).join(', '))
  const [from, to] = old && now ? [old, now] : [was, is]
  return say(`${quoted(from)} is now ${quoted(to)}.`, `Aus ${quoted(from)} ist ${quoted(to)} geworden.`)
}
