import { consistsOf } from '../../design/plan/brief/wholly'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { withGroups } from '../../design/plan/texts/arranged'
import { type Value, valuesIn } from '../../design/values/valuesIn'
import { pricedLike, valuesLike, writtenLike } from '../../design/values/writtenLike'
import { askWhichChanges } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import {
  type Found,
  foundIn,
  hasWords,
  pairOf,
  pieceAround,
  piecesOf,
  saidOf,
  textsWith,
  textWith,
  valuesOf,
  whole,
  wordsIn,
} from './Found'
import { askedWith, partedAt, quoteIn } from './grammar'
import { isNamedByRole, isNameOfThing, kindOfText, pronouns, textLike, textsMeant } from './meant'
import { newValues } from './newValues'
import { correcting, every, fillers, joints, listed, verbs, wherever } from './vocabulary'
import { onPage, type Words, wordsSaid } from './words'

/** "Change Late Bus to Early Bus", "cod instead of hake", "the soup is £9 now": other words for a text that is there. */
export const rewording: Reader = (asked, shown) => {
  const ways = exchangesIn(asked)
  let doubt: Edit | undefined
  for (const exchange of ways) {
    const edit = exchanged(exchange, asked, shown)
    if (edit?.texts) return edit
    doubt ??= edit
  }
  // "Change 8 pm to 9", where it doesn't say 8 pm
  const isElsewhere = askedWith(verbs.change, asked) !== undefined && valuesIn(ways[0]?.old ?? '').length > 0
  const news = isElsewhere ? undefined : newValues(asked, shown)
  // "It’s eight Tuesdays"
  const [, said] = /^(?:it[’']?s|es (?:ist|sind)) (.+)$/i.exec(asked) ?? []
  const anew = said ? exchanged({ old: 'it', wanted: said, isOrder: true }, asked, shown) : undefined
  return news?.texts ? news : (doubt ?? news ?? anew)
}

interface Exchange {
  readonly old: string
  readonly wanted: string
  /** "Change A to B": B is for the page. */
  readonly isOrder?: boolean
}

/** The ways to say what a text is to be instead, from the surest to the vaguest. */
function exchangesIn(asked: string): readonly Exchange[] {
  const order = askedWith(verbs.change, asked)
  // "Headline: B", "the last line “B”"
  const [label = '', told] = asked.split(/(?<!\d(?=: \d)): (.*)| (?=[“"„][^”"“]+[”"“]$)(.*)/s).filter(Boolean)
  const parted = (joint: string, said = asked) => partedAt(said, joint).map(([old, wanted]) => ({ old, wanted }))
  const isNamed = ({ old }: Exchange) => isNameOfThing(old)
  const ofThings = [...parted(joints.to).filter(isNamed), ...parted(joints.says)]
  return [
    ...(order ? parted(joints.to, order).map((each) => ({ ...each, isOrder: true })) : []),
    ...partedAt(asked, joints.insteadOf).map(([said, old]) => insteadOf(old.replace(joint, ''), said)),
    ...(told ? [{ old: label.replace(copula, ''), wanted: `“${quoteIn(told) ?? told}”` }] : []),
    ...ofThings.map((each) => ({ ...each, isOrder: true })),
    ...parted(joints.is).filter(isNamed),
  ]
}

const copula = new RegExp(`^(?:as|als|make|set|put|mache?) | (?:${joints.is}|${joints.says})$`, 'giu')
const joint = /^(?:for|at|in|on|by|with|für|im|am|mit|bei|von) /i
const introduction =
  /^(?:.* )?(?:is|are|was|be|(?:it|that|there|she|he)[’']?s|called|named|says?|costs?|showing|playing|have|kostet|ist|sind|wird|heißt|gibt es|haben|use|write|put|nimm|schreibe?)(?::? |$)/iu

/** Of "she plays with Anna at Oak Hall, not Elm Hall" as many words as the old ones: those that are most like them, else the last. */
function insteadOf(old: string, said: string): Exchange {
  const words = said.replace(introduction, '').replace(joint, '').split(' ')
  const { length } = old.split(' ')
  const all = said.split(' ')
  const runs = all.slice(length - 1).map((_, at) => all.slice(at, at + length).join(' '))
  const like = runs.findLast((run) => length > 1 && wordsIn(old).some((word) => hasWords([word], run)))
  const isOrder = words.length <= length + 1
  // "It’s Year 5 who are performing, not Year 6"
  if (like && !words.join(' ').includes(like)) return { old, wanted: like, isOrder: true }
  return { old, wanted: isOrder ? words.join(' ') : (like ?? runs.at(-1) ?? ''), isOrder }
}

function exchanged({ old: said, wanted, isOrder }: Exchange, asked: string, shown: Shown): Edit | undefined {
  const old = said.replace(kindOfText, '')
  const words = wordsSaid(wanted)
  if (!words) return undefined
  const [value] = valuesIn(words.text)
  const isPronoun = pronouns.test(old)
  const isRole = isPronoun || isNamedByRole(old, shown)
  const named = isPronoun ? textLike(words.text, shown.rows) : textsMeant(old, shown)
  // Of "the hours" some may be single ones.
  const kindOf = (each: Found & Partial<Value>) => each.kind ?? valuesIn(saidOf(each))[0]?.kind
  const alike = named.filter((each) => kindOf(each) === value?.kind)
  const found = value && alike.length > 0 ? alike : named
  // "The soup" is more than that word, "soup" isn't.
  const isExact = isRole || quoteIn(old) !== undefined || found.every((each) => isSame(saidOf(each), old))
  const [first] = found
  // "Free entry" stands for all prices of a line.
  const isWhole =
    isRole && value?.text !== words.text && found.length > 1 && found.every(({ row }) => row === first?.row)
  const meant = isWhole && first ? [whole(first.row)] : isExact ? found : found.map(pieceAround)
  const changes = meant.flatMap((each): readonly Change[] => {
    const is = written(each, words)
    return is && is !== each.row.text ? [[each.row.text, is]] : []
  })
  if (changes.length === 0 || changes.length < meant.length) return undefined
  const isForPage = words.isSure || isPronoun || (/^\p{Lu}/u.test(words.text) ? isOrder || isRole : isOrder && !isRole)
  // A name may stand in many places; of two prices nobody can tell which one is meant.
  const isOne =
    asked.search(every) >= 0 || meant.length === 1 || (new Set(meant.map(saidOf)).size === 1 && !/\d/.test(words.text))
  const isMarked = isOrder && quoteIn(wanted) !== undefined
  return isForPage && isOne && (isExact || isMarked || value?.text === words.text)
    ? { texts: textsWith(meant, (each) => written(each, words) ?? each.row.text) }
    : askWhichChanges(changes)
}

type Change = readonly [was: string, is: string]

/** "90" is the 90th. */
const isSame = (text: string, said: string): boolean =>
  text.replace(/(?<=\d)(?:st|nd|rd|th|[km])$/, '').toLowerCase() === said.toLowerCase()

/** What the new words say again gives way with the old ones: the "Tram" of "Tram 28" for "Tram 12", and the "per dog" of "£90 per dog". */
function withRepeated({ row, from, to }: Found, text: string): Found {
  const isAgain = (word: string) => wordsIn(word).length > 0 && hasWords(wordsIn(word), text)
  const lengthOf = (words: readonly string[]) => {
    const end = words.findIndex((word) => !isAgain(word))
    const repeated = end < 0 ? words : words.slice(0, end)
    return repeated.slice(0, repeated.findLastIndex((word) => !consistsOf(word, fillers)) + 1).join('').length
  }
  const [before, after] = [row.text.slice(0, from).split(/(?<= )/), row.text.slice(to).split(/(?= )/)]
  return { row, from: from - lengthOf(before.toReversed()), to: to + lengthOf(after) }
}

const twoNames = /^\p{Lu}\p{Ll}+ \p{Lu}[\p{L}-]+$/u

/** A text with other words in this place; nothing where they are of another kind than what is there. */
function written(found: Found, words: Words): string | undefined {
  const { row, from, to } = found
  // "Vogt-Lang" for the Vogt of "Miriam Vogt"
  const [, part] = /^(\p{L}+)-\p{L}+$/u.exec(words.text) ?? []
  const [name] = part ? foundIn(row, new RegExp(`(?<!\\p{L})${part}(?!\\p{L})`, 'gu')) : []
  if (name && from <= name.from && name.to <= to) return textWith(name, words.text)
  // Max takes his surname along, where several people are listed.
  const isPerson = (each: Found) => twoNames.test(saidOf(each).replace(/^.*: /, ''))
  const person = pieceAround(found)
  if (twoNames.test(words.text) && twoNames.test(saidOf(person)) && piecesOf(row).filter(isPerson).length > 1)
    return textWith(person, words.text)
  const wide = withRepeated(found, words.text)
  if (wide.from < from || to < wide.to)
    return textWith(wide, /^\p{Lu}/u.test(saidOf(wide)) ? onPage(words) : words.text)
  const [value] = valuesIn(words.text)
  // The weekday of a date is a part of it, and "the class's time" is a part of the class.
  const own = valuesOf(row).filter((each) => each.from < to && from < each.to)
  if (value?.text === words.text) {
    const [like, ...more] = valuesLike(value, own)
    // "Thursday" is no other word for "9 to 13", but "5" is one for the 3 of "Mill Lane 3".
    const isLost = (each: Value) => each.kind !== 'number' && from <= each.from && each.to <= to
    if (!like) return own.some(isLost) ? undefined : textWith(found, words.text)
    // "Quay Street" for the "Quay Lane" of "Quay Lane 3"
    if (like.kind === 'address' && (like.from < from || to < like.to)) return textWith(found, words.text)
    const [end] = like.from < from || to < like.to ? valuesIn(saidOf(found)) : []
    const isEnd = end && ['hours', 'dates', 'days'].includes(like.kind)
    const old = isEnd ? { ...end, from, to } : like
    return more.length === 0 ? textWith({ row, ...old }, writtenLike(old, value)) : undefined
  }
  // "Saturday instead of Friday and 9 instead of 8" is no other word for an hour.
  const isValue = own.some((each) => each.from === from && each.to === to)
  if (value && isValue && !words.isSure) return undefined
  // "Free entry" says all of "Tickets £9".
  if (value?.kind === 'price' && isValue && value.amount === 0) return textWith(pieceAround(found), onPage(words))
  const pair = pairOf(row)
  // "Café Wehner, Marktplatz 2" brings an address of its own.
  const [former] =
    value && words.isSure && !pair
      ? valuesLike(
          value,
          valuesOf(row).filter((each) => to <= each.from),
        )
      : []
  if (former && former.kind === value?.kind) return textWith({ ...found, to: former.to }, onPage(words))
  // Another dish has the price that is there, unless it brings its own.
  if (pair?.leads === 'last' && from < pair.first.length)
    return pairOf({ ...row, text: words.text, heading: '' })?.leads === 'last'
      ? pricedLike(row.text, onPage(words))
      : textWith({ ...found, to: Math.min(to, pair.first.length) }, onPage(words))
  return textWith(found, /^\p{Lu}/u.test(saidOf(found)) ? onPage(words) : words.text)
}

const inCapitals = new RegExp(
  `(?: to| in| into)?(?: all)? (?:${listed('capitals, capital letters, caps, upper ?case', 'großbuchstaben, versalien')})$`,
  'iu',
)

/** "The headline in capitals" */
export const capitals: Reader = (asked, shown) => {
  const said = asked.replace(inCapitals, '')
  if (said === asked) return undefined
  const found =
    said.search(every) < 0
      ? textsMeant(quoteIn(said) ?? said.replace(fillers, ' ').trim(), shown)
      : shown.rows.map(whole)
  const texts = textsWith(found, (each) => textWith(each, saidOf(each).toUpperCase()))
  return found.length > 0 ? { texts } : undefined
}

const inLines = wherever(
  'one below the other, below each other, one per line, line by line, as a list, in separate lines',
  'untereinander, als liste, zeilenweise, eine pro zeile',
)

/** "The ingredients one below the other": what stands between commas gets lines of its own. */
export const stacked: Reader = (asked, shown) => {
  if (asked.search(inLines) < 0) return undefined
  const named = textsMeant(asked.replace(inLines, ' ').replace(fillers, ' ').trim(), shown).map(({ row }) => row)
  const listed = (named.length > 0 ? named : shown.rows)
    .filter(({ text }) => text.includes(', '))
    .map(({ text }) => text)
  const apart = (text: string) => (listed.includes(text) ? text.split(', ') : [text])
  const groupsOf = (plan: DesignPlan) =>
    plan.texts.groups.map((group) => ({ ...group, rows: group.rows.flatMap(apart) }))
  return listed.length > 0 ? { plan: (plan) => withGroups(plan, groupsOf(plan)) } : undefined
}

/** "It’s spelled Lindquist": the one word that the design has in nearly the same letters. */
export const spelling: Reader = (asked, { rows }) => {
  const there = rows.flatMap((row) => foundIn(row, /\p{L}[\p{L}’'-]{2,}/gu))
  const news = asked.search(correcting) < 0 ? [] : (asked.match(/\p{Lu}[\p{L}’'-]{2,}/gu) ?? [])
  const found = news
    .filter((word) => !there.some((each) => saidOf(each) === word))
    .flatMap((word) => there.flatMap((each) => (isNearly(saidOf(each), word) ? { ...each, word } : [])))
  return new Set(found.map(saidOf)).size === 1
    ? { texts: textsWith(found, (each) => textWith(each, each.word)) }
    : undefined
}

/** Two words that are the same but for two letters in one place. */
function isNearly(old: string, word: string): boolean {
  let [start, end] = [0, 0]
  while (start < old.length && old[start] === word[start]) start++
  while (end < old.length - start && old.at(-1 - end) === word.at(-1 - end)) end++
  return start > 0 && Math.max(old.length, word.length) - start - end < 3
}
