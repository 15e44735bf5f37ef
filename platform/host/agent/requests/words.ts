import { capitalized } from 'basics/words'
import { shown as asShown } from '../../design/plan/brief/ledger'
import { pairIn } from '../../design/plan/brief/pairIn'
import type { DesignPlan, TextGroup } from '../../design/plan/DesignPlan'
import { colorWordsIn } from '../../design/plan/look/palettes'
import type { Edit, Reader, Shown } from './Edit'
import { type Found, foundIn, piecesOf, unquoted } from './found'
import { isAll } from './parts'
import { newDay, newValue, writtenLike } from './values'

/** Wishes about what the design says: a verb, something that is there, and what it is to be. */

const changing = '(?:change|replace|swap|turn|correct|update|make|set|put|ändere?|ersetze?|tausche?|korrigiere?|mach)'
const into = '(?:to|with|by|into|in|durch|gegen|zu|auf|mit|→|->|=>)'

/** How an old text and a new one are named, with every place at which the one may end. */
const exchanges: readonly { readonly words: RegExp; readonly isTurned?: boolean }[] = [
  { words: new RegExp(`^${changing} (.+?) ${into} (.+?)(?: ändern| ersetzen| tauschen)?$`, 'iu') },
  { words: new RegExp(`^(.+?) ${into} (.+?) (?:ändern|umändern|ersetzen|tauschen|austauschen|korrigieren)$`, 'iu') },
  {
    words: /^(?:use |take |nimm )?(.+?),? (?:instead of|rather than|statt|anstatt|anstelle von) (.+)$/iu,
    isTurned: true,
  },
  {
    words:
      /^(?:.{0,30}(?:says?|said|sagt|meint)(?: that| dass)?,? )?(?:(?:its|it|that|es|das)(?:[’']s| is| are| must be| should be| ist| muss| soll| heißt)? |they[’']re )?(.+?),? (?:and not|not|nicht) (.+?)(?: sein| heißen)?$/iu,
    isTurned: true,
  },
  { words: /^not (.+?),? but (.+)$/iu },
  { words: /^nicht (.+?),? sondern (.+)$/iu },
  { words: /^(.+?) is (?:out|off|gone),? (.+) is (?:in|on)$/iu },
  {
    words:
      /^(.+?) (?:ist|sind) (?:schon |jetzt )?(?:aus|alle|weg|raus),? (?:dafür|stattdessen|jetzt) (?:gibt[’']?s|gibt es|kommt|kommen|haben wir) (.+)$/iu,
  },
  { words: /^take (?:out |off )?(.+?)(?: out| off)? and put in:? (.+)$/iu },
  { words: /^(.+?) (?:is spelled|is spelt|schreibt sich|wird) (.+?)(?: geschrieben)?$/iu },
  {
    words:
      /^(.+?) (?:should (?:say|read|be)|must (?:say|be)|is now|are now|now (?:says|reads)|says|soll(?:te)? (?:heißen|lauten)|lautet(?: jetzt)?|heißt jetzt|ist jetzt|sind jetzt):? (.+)$/iu,
  },
]

const exchange: Reader = (asked, shown) => {
  for (const { words, isTurned } of exchanges)
    for (const [one, other] of splits(asked, words)) {
      const [old, wanted] = isTurned ? [other, one] : [one, other]
      const found = foundIn(old, shown)
      const said = unquoted(wanted)
      if (found.length > 0 && !isAll(said) && !aboutLooks.test(said)) return exchanged(found, said)
    }
  return undefined
}

/** "Larger" is no text. */
const aboutLooks =
  /^(?:(?:much|a bit|a little|etwas|viel|really|very|all)? ?)?(?:bigger|larger|smaller|bold|larger|darker|lighter|brighter|caps|capitals|größer|kleiner|fett|dunkler|heller|(?:the |a |an )?(?:other|another|different|serif|sans).*|(?:the )?(?:top|bottom|left|right|middle|cent(?:er|re)).*)$/iu

/** A sentence may have the word between its two parts more than once. */
function* splits(asked: string, words: RegExp): Generator<readonly [string, string]> {
  const first = words.exec(asked)
  if (!first) return
  const [, one, other] = first
  const middle = asked.indexOf(one) + one.length
  const joint = asked.slice(middle, asked.lastIndexOf(other))
  // The longest text that is on the page comes first.
  const tail = asked.slice(asked.indexOf(one), asked.lastIndexOf(other) + other.length)
  const places = joint.trim()
    ? [...tail.matchAll(new RegExp(joint.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'), 'giu'))].slice(0, 6)
    : []
  for (const { index } of places.toReversed()) yield [tail.slice(0, index), tail.slice(index + joint.length)]
}

function exchanged(found: readonly Found[], wanted: string): Edit {
  const texts = new Map<string, string>()
  for (const { row, from, to } of found.toReversed()) {
    const now = texts.get(row.text) ?? row.text
    texts.set(row.text, withWanted(now, from, to, wanted))
  }
  return { texts, failed: { en: `It says “${wanted}” already.`, de: `Dort steht schon „${wanted}“.` } }
}

function withWanted(text: string, from: number, to: number, wanted: string): string {
  const pair = pairIn(text)
  // One dish for another, each with its price.
  if (pair?.leads === 'last' && pairIn(wanted)) return capitalized(wanted)
  // "Closed: Tuesday" keeps its label.
  if (text.startsWith(': ', to)) return `${text.slice(0, to)}: ${wanted}`
  if (from > 0 || to < text.length)
    return `${text.slice(0, from)}${writtenLike(text.slice(from, to), caseLike(text.slice(from, to), wanted))}${text.slice(to)}`
  // A dish keeps its price unless the new one brings its own.
  return pair?.leads === 'last' && !/\d/.test(wanted)
    ? text.replace(pair.first, capitalized(wanted))
    : capitalized(wanted)
}

const caseLike = (old: string, wanted: string): string =>
  /^\p{Lu}/u.test(old)
    ? old.length > 3 && old === old.toUpperCase()
      ? wanted.toUpperCase()
      : capitalized(wanted)
    : wanted

const removals: readonly RegExp[] = [
  /^(?:remove|delete|drop|lose|cut|skip|take (?:out|away|off)|get rid of|leave out|entferne?|lösche?|streiche?|nimm|lass) (.+?)(?: (?:out|away|off|from (?:it|the .+)|weg|raus|heraus))?$/iu,
  /^take (.+?) (?:out|away|off)$/iu,
  /^(.+?) (?:bitte )?(?:weglassen|löschen|entfernen|streichen|rausnehmen|raus|weg|rausstreichen|kann weg|kann raus)$/iu,
  /^(?:no|without|ohne|kein(?:e[nr]?)?) (.+)$/iu,
]

const removal: Reader = (asked, shown) => {
  for (const words of removals) {
    const said = words.exec(asked)?.[1]
    const found = said ? foundIn(said, shown) : []
    const isQuoted = /[“"„«]/.test(said ?? '')
    const texts = new Map<string, string>()
    for (const { row, from, to } of found.toReversed()) {
      const rest = without(texts.get(row.text) ?? row.text, from, to, isQuoted)
      if (rest === undefined) return undefined
      texts.set(row.text, rest)
    }
    if (texts.size > 0) return { texts, failed: { en: 'It was gone already.', de: 'Das war schon weg.' } }
  }
  return undefined
}

/** What is left of a text. A word alone can't be taken out of a sentence, but a thing out of a list, with its price. */
function without(text: string, from: number, to: number, isQuoted: boolean): string | undefined {
  if (from === 0 && pairIn(text) && !/[,;]/.test(text.slice(0, to))) {
    const isFirstOfMany = /^[^,;]*\d[^,;]*[,;]\s/.test(text)
    if (!isFirstOfMany) return ''
  }
  const piece = piecesOf(text).find((each) => each.from <= from && to <= each.to)
  const rest = piece ? `${text.slice(piece.from, from)}${text.slice(to, piece.to)}` : ''
  const isAll = !/\p{L}/u.test(rest.replace(/(?<!\p{L})(?:the|from|ab|€|euros?|der|die|das|and|und)(?!\p{L})/giu, ''))
  if (!isAll && !isQuoted) return undefined
  const [start, end] = isAll && piece ? [piece.from, piece.to] : [from, to]
  return tidied(`${text.slice(0, start)} ${text.slice(end)}`)
}

const tidied = (text: string): string =>
  capitalized(
    text
      .replace(/\s+/g, ' ')
      .replace(/\(\s*[,;]?\s*/g, '(')
      .replace(/\s*[,;]?\s*\)/g, ')')
      .replace(/ ?\(\)/g, '')
      .replace(/ ([,;.!?])/g, '$1')
      .replace(/([,;])(?: ?[,;])+/g, '$1')
      .replace(/^[\s,;·–-]+(?:and |und )?|[\s,;·–-]+(?:and|und)?$/g, '')
      .trim(),
  )

const additions: readonly RegExp[] = [
  /^(?:put|write|print|schreibe?|setze?) (.+?) (?:on|over|onto|under|across|darüber|drüber|darauf|drauf)(?: (?:it|top|there))?(?: (?:really |very |ganz )?(?:big|large|groß))?$/iu,
  /^(?:add|include|append|insert|mention|füge?|ergänze?) (.+?)(?: (?:on(?: it| there)?|in|to it|too|hinzu|dazu|darauf|drauf|rein|hinein|ein|ans ende|at the end|at the bottom|underneath|below))?$/iu,
  /^(.+?) (?:is missing|are missing|fehlt|fehlen|hinzufügen|ergänzen|draufschreiben|dazuschreiben|dazu|drauf)$/iu,
  // "At the end our address: 3 Canal Walk"
  /^(?:[^:]{0,40}(?<!\p{L}))?(?:noch|auch|also|drauf|dazu|put in|write)(?!\p{L})[^:]{0,30}: (.+)$/iu,
  // "Sources are: my grandfather's book"
  /^(?:(?:the|our|die|der|das|unsere?) )?\p{L}+ (?:is|are|ist|sind|lautet): (.+)$/iu,
  /^[“"„«]([^”"“»]+)[”"“»](?: (?:too|also|auch|dazu))?$/u,
]
const besideGroup =
  /^(?:to|under|in|with|zu(?:[mr]|n)?|unter|bei)(?: the| den| der| dem)? (.+?) (?:noch |auch |also |add )(.+)$/iu
const underHeading =
  /^(.+?),? (?:to|under|in|at|zu(?:[mr]|n)?|unter|bei(?: den| der|m)?) (?:the |den |die |der |das )?(.+)$/iu

const section =
  /^(?:add|include|ergänze?|füge?) (?:an? |einen? |eine )?(?:new |neuen? )?(?:section|group|abschnitt|rubrik) (?:called |namens )?(.+?)(?: (?:between|after|below|zwischen|nach|unter) (?:the |den |die )?(\S+).*?)?: (.+)$/iu

/** "Add a section Sides after the mains: chips 4, greens 4.50" */
const newSection: Reader = (asked, shown) => {
  const [, name, near = '', things] = section.exec(asked) ?? []
  if (!name) return undefined
  const heading = unquoted(name)
  const rows = things.split(', ').map((text) => asShown({ text }))
  return {
    texts: new Map(),
    plan: (plan) => {
      const { groups } = plan.texts
      const after = groups.findIndex((group) => group.heading?.toLowerCase() === near.toLowerCase())
      const at = after < 0 ? groups.length : after + 1
      return withGroups(plan, groups.toSpliced(at, 0, { page: groups[Math.max(0, after)]?.page ?? 0, heading, rows }))
    },
    failed: groupNamed(heading, shown)
      ? { en: `“${heading}” stands on it already.`, de: `„${heading}“ steht schon darauf.` }
      : { en: `I found no room for “${heading}”.`, de: `Für „${heading}“ fehlt der Platz.` },
  }
}

const addition: Reader = (asked, shown) => {
  const [, near, what] = besideGroup.exec(asked) ?? []
  const heading = near && groupNamed(near, shown)
  if (heading) return adding(what.replace(/, (?=[\d€$£])/, ' '), shown, heading)
  for (const words of additions) {
    const said = words.exec(asked)?.[1]
    if (!said) continue
    const under = underHeading.exec(said)
    const group = under ? groupNamed(under[2], shown) : undefined
    const quote = /[“"„«]([^”"“»]+)[”"“»]/.exec(said)?.[1]
    const told = /^[^:]{0,40}: (.+)$/.exec(said)?.[1]
    const text = quote ?? (group && under ? unquoted(under[1]) : (told ?? (isText(said) ? said : '')))
    if (text) return adding(text.replace(/^(?:the|our|das|die|den|unsere?n?) (?=\p{Ll})/u, ''), shown, group)
  }
  return undefined
}

/** "Free entry" or "flat white 3.50" can stand on a page; "a QR code" or "our address" can't as it is said. */
const isText = (said: string): boolean =>
  !/^(?:an?|the|our|my|her|his|some|more|one|eine?n?|das|die|den|der|unsere?n?|mehr|noch) /i.test(said) &&
  !/^(?:it|them|this|that|es|sie)(?!\p{L})/iu.test(said)

const groupNamed = (said: string, { rows }: Shown): string | undefined =>
  rows.find(({ heading }) => heading && heading.toLowerCase() === said.toLowerCase().trim())?.heading

/** Among what it is like: a dish among the dishes, a day's hours among the hours. */
function adding(said: string, { rows }: Shown, under?: string): Edit {
  const text = asShown({ text: said })
  const isPair = pairIn(text) !== undefined
  return {
    texts: new Map(),
    plan: (plan) => {
      const { groups } = plan.texts
      const first = groups.some(({ page }) => page === 0) ? 0 : (groups[0]?.page ?? 0)
      const isFitting = ({ heading, rows: own, page }: TextGroup) =>
        under ? heading === under : page === first && own.some((row) => row && (pairIn(row) !== undefined) === isPair)
      const at = groups.findLastIndex(isFitting)
      const others = groups.filter(({ isFiller }) => !isFiller)
      if (at < 0) return withGroups(plan, [...(others.length > 0 ? groups : []), { page: first, rows: [text] }])
      const { isFiller, rows: own, ...group } = groups[at]
      return withGroups(
        plan,
        groups.with(at, { ...group, rows: isFiller ? [...own.map(() => ''), text] : [...own, text] }),
      )
    },
    failed: rows.some((row) => row.text === text)
      ? { en: `It says “${text}” already.`, de: `„${text}“ steht schon darauf.` }
      : { en: `I found no room for “${text}”.`, de: `Für „${text}“ fehlt der Platz.` },
  }
}

export const withGroups = (plan: DesignPlan, groups: readonly TextGroup[]): DesignPlan => ({
  ...plan,
  texts: { ...plan.texts, groups },
})

const headlineWords = '(?:the |die |der |den )?(?:headline|heading|title|überschrift|titel)'
const namings = [
  `(?:change|set|ändere?|setze?) ${headlineWords} (?:to|into|in|auf|zu):?`,
  `${headlineWords} (?:should (?:say|read|be)|must be|says|reads|lautet|soll(?:te)? (?:heißen|lauten)):?`,
  `(?:make|mache?) ${headlineWords} (?:shorter|kürzer):`,
  `${headlineWords}(?: is| ist)?(?:: | (?=[“"„]))`,
  '(?:(?:re)?name|call|nenne?) (?:it|es)',
  "(?:it[’']?s|its|it is) called",
].map((words) => new RegExp(`^${words} ?(.+)$`, 'iu'))

/** "The headline should be Night run", "call it Ebb" */
const headline: Reader = (asked, shown) => {
  const said = namings.map((words) => words.exec(asked)?.[1]).find(Boolean)
  const text = said && capitalized(unquoted(said))
  if (!text || aboutLooks.test(text) || isAll(text, ...colorWordsIn)) return undefined
  const [first] = shown.rows
  return {
    texts: new Map(first ? [[first.text, text]] : []),
    failed: { en: `The headline reads “${text}” already.`, de: `Die Überschrift lautet schon „${text}“.` },
  }
}

const swapping = /^(?:swap|switch|exchange|tausche?|vertausche?) (.+?) (?:and|with|und|mit) (.+?)(?: aus| tauschen)?$/iu

const swap: Reader = (asked, shown) => {
  const [, one, other] = swapping.exec(asked) ?? []
  const [a, b] = [one, other].map((said) => (said ? foundIn(said, shown) : []))
  if (a?.length !== 1 || b?.length !== 1 || a[0].row === b[0].row) return undefined
  const [first, second] = [a[0], b[0]]
  const put = ({ row, from, to }: Found, said: string) => `${row.text.slice(0, from)}${said}${row.text.slice(to)}`
  const textOf = ({ row, from, to }: Found) => row.text.slice(from, to)
  return {
    texts: new Map([
      [first.row.text, put(first, textOf(second))],
      [second.row.text, put(second, textOf(first))],
    ]),
    failed: { en: 'There was nothing to swap.', de: 'Da gab es nichts zu tauschen.' },
  }
}

/** "It's Schwarzer Sesam": said of something that is nearly so on the page. */
const spelling: Reader = (asked, { rows }) => {
  const said =
    /^(?:it[’']?s|it is|that[’']?s|es heißt|das heißt|richtig ist|correct is) (?:called |spelled )?(.+)$/iu.exec(
      asked,
    )?.[1]
  const wanted = said && unquoted(said).split(' ')
  if (!wanted || wanted.length > 5) return undefined
  const found = rows.flatMap((row): readonly Found[] => {
    const words = [...row.text.matchAll(/[^\s,;:()]+/g)]
    return words.flatMap((first, index) => {
      const run = words.slice(index, index + wanted.length)
      const isNear = run.length === wanted.length && run.every(({ 0: word }, at) => isSpelledLike(word, wanted[at]))
      const last = run.at(-1)
      return isNear && last ? [{ row, from: first.index, to: last.index + last[0].length }] : []
    })
  })
  return found.length === 1 ? exchanged(found, wanted.join(' ')) : undefined
}

const isSpelledLike = (a: string, b: string): boolean => {
  const [one, other] = [a.toLowerCase(), b.toLowerCase()]
  return (
    one === other ||
    (Math.abs(one.length - other.length) < 3 && one.length > 3 && one.slice(0, -2) === other.slice(0, one.length - 2))
  )
}

export const wordReaders: readonly Reader[] = [
  swap,
  headline,
  newDay,
  newValue,
  exchange,
  removal,
  newSection,
  addition,
  spelling,
]
