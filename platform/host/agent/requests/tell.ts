import type { Language } from '../../design/plan/DesignPlan'
import { plain } from '../../design/scene/texts'
import type { Seen } from './seen'
import { tellLooks } from './tellLooks'

/** What the person asked about: other words may need other sizes and shades, which is no news. */
export interface Topics {
  readonly isAboutSizes: boolean
  readonly isAboutLooks: boolean
}

/** The same sentence in the language of the message, with marks of its own around what is quoted. */
export interface Speech {
  readonly say: (en: string, de: string) => string
  readonly quoted: (text: string) => string
  readonly list: (words: readonly string[]) => string
}

export const speechIn = (language: Language): Speech => {
  const say = (en: string, de: string) => (language === 'de' ? de : en)
  return {
    say,
    quoted: (text) => say(`“${text}”`, `„${text}“`),
    list: (words) =>
      words.length > 1 ? `${words.slice(0, -1).join(', ')} ${say('and', 'und')} ${words.at(-1)}` : words.join(),
  }
}

/** Says what is different about a design, from looking at it before and after. */
export function tell(before: Seen, after: Seen, language: Language, topics: Topics): readonly string[] {
  const speech = speechIn(language)
  return [
    ...tellPages(before, after, speech),
    ...tellTexts(before, after, speech),
    ...tellLooks(before, after, speech, topics),
    ...tellFilm(before, after, speech),
  ]
}

function tellPages(before: Seen, after: Seen, { say }: Speech): readonly string[] {
  const more = after.pages.length - before.pages.length
  if (more === 0) return []
  if (more > 0)
    return [
      more === 1
        ? say('There is one page more.', 'Es gibt eine Seite mehr.')
        : say(`There are ${more} pages more.`, `Es gibt ${more} Seiten mehr.`),
    ]
  return [
    more === -1
      ? say('One page is gone.', 'Eine Seite ist weg.')
      : say(`${-more} pages are gone.`, `${-more} Seiten sind weg.`),
  ]
}

const mostTexts = 4

function tellTexts(before: Seen, after: Seen, speech: Speech): readonly string[] {
  const { say, quoted } = speech
  const [old, now] = [rowsIn(before), rowsIn(after)]
  if (before.pages.length === after.pages.length && before.pages.length > 2 && isSameSet(old, now)) {
    const titles = after.pages.flatMap(({ name }) => [...now.values()].find(({ page }) => page === name)?.text ?? [])
    return [say(`The order is now: ${titles.join(', ')}.`, `Die Reihenfolge ist jetzt: ${titles.join(', ')}.`)]
  }
  const isLeft = (page: string) => after.pages.some(({ name }) => name === page)
  const told = new Set<string>()
  const hasMoved = before.pages.length !== after.pages.length || old.size !== now.size
  for (const key of new Set([...old.keys(), ...now.keys()])) {
    const [was, is] = [old.get(key), now.get(key)]
    if (was?.text === is?.text || (was && !isLeft(was.page))) continue
    // What has only moved to another place is no news.
    const isNew = is && !hasText(old, is.text)
    const isGone = was && !hasText(now, was.text)
    if (hasMoved && !isNew && !isGone) continue
    if (was && is && (isNew === isGone || !hasMoved)) told.add(changed(was.text, is.text, speech))
    else if (is && (isNew || !hasMoved))
      told.add(say(`${quoted(is.text)} stands on it now.`, `Neu ist ${quoted(is.text)}.`))
    else if (was) told.add(say(`${quoted(was.text)} is gone.`, `${quoted(was.text)} ist weg.`))
  }
  const others = told.size - mostTexts
  return [
    ...[...told].slice(0, mostTexts),
    ...(others > 0
      ? [say(`${others} more texts are different, too.`, `Auch ${others} weitere Texte sind anders.`)]
      : []),
  ]
}

interface Row {
  readonly page: string
  readonly text: string
}

/** What stands on the pages, with a dish and its price as one. */
function rowsIn({ pages }: Seen): ReadonlyMap<string, Row> {
  const rows = new Map<string, Row>()
  for (const { name: page, blocks } of pages)
    for (const block of blocks) {
      if (block.kind !== 'text') continue
      const key = `${page}/${block.name.replace('Value', 'Text')}`
      const former = rows.get(key)?.text
      const text = plain(block.text)
      const isTime = block.name.startsWith('Value') && block.align === 'left'
      if (text) rows.set(key, { page, text: former ? (isTime ? `${text} ${former}` : `${former} ${text}`) : text })
    }
  return rows
}

const hasText = (rows: ReadonlyMap<string, Row>, said: string): boolean =>
  [...rows.values()].some(({ text }) => text === said)

/** The same texts, in other places. */
function isSameSet(old: ReadonlyMap<string, Row>, now: ReadonlyMap<string, Row>): boolean {
  const [was, is] = [old, now].map((rows) =>
    [...rows.values()].map(({ page, text }) => ({ text, both: `${page} ${text}` })),
  )
  const sorted = (rows: typeof was, by: 'text' | 'both') =>
    rows
      .map((row) => row[by])
      .toSorted()
      .join('\n')
  return sorted(was, 'both') !== sorted(is, 'both') && sorted(was, 'text') === sorted(is, 'text')
}

const longest = 44

/** Short texts are said whole, of longer ones the words that are different, with one beside them. */
function changed(was: string, is: string, { say, quoted }: Speech): string {
  const [old, now] = [was.split(' '), is.split(' ')]
  let start = 0
  while (start < Math.min(old.length, now.length) - 1 && old[start] === now[start]) start++
  let end = 0
  while (end < Math.min(old.length, now.length) - start - 1 && old.at(-1 - end) === now.at(-1 - end)) end++
  const part = (words: readonly string[]) =>
    words.slice(Math.max(0, start - 1), words.length - end + (start === 0 ? 1 : 0)).join(' ')
  const isShort = was.length <= longest && is.length <= longest
  const [from, to] = isShort ? [was, is] : [part(old), part(now)]
  return say(`${quoted(from)} is now ${quoted(to)}.`, `Aus ${quoted(from)} ist ${quoted(to)} geworden.`)
}

const sounds: Readonly<Record<string, readonly [en: string, de: string]>> = {
  Music: ['music', 'Musik'],
  Voice: ['a voice', 'eine Stimme'],
  Sound: ['a sound', 'ein Geräusch'],
}

function tellFilm(before: Seen, after: Seen, { say }: Speech): readonly string[] {
  const heard = Object.entries(sounds).flatMap(([name, [en, de]]) => {
    const [had, has] = [before, after].map((seen) => seen.sounds.includes(name))
    if (has === had) return []
    return has ? say(`There is ${en} in it now.`, `Es gibt darin jetzt ${de}.`) : say(`Gone: ${en}.`, `Weg: ${de}.`)
  })
  return [
    ...(after.seconds !== before.seconds
      ? [say(`The film takes ${after.seconds} seconds now.`, `Der Film dauert jetzt ${after.seconds} Sekunden.`)]
      : []),
    ...heard,
    ...(after.notes > 0 && before.notes === 0
      ? [say('Each slide has notes for the speaker now.', 'Zu jeder Folie gibt es jetzt Notizen.')]
      : []),
    ...(after.notes < before.notes
      ? [say('The speaker notes are gone, but for your own.', 'Die Notizen sind weg, bis auf deine eigenen.')]
      : []),
  ]
}
