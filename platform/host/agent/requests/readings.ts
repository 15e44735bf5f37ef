import { languageOf } from '../../design/plan/brief/languageOf'
import { isSpoken } from '../../design/plan/brief/wholly'
import { days, ending, starting } from '../../design/values/calendar'
import type { Shown, ShownRow } from './Edit'
import { besideWords, type Found, foundIn, hasWords, pieceAround, type Reading, saidOf, whole, wordsIn } from './Found'
import { aloneFirst, inRole, isNameOfThing, textsMeant, thingsNamed } from './meant'
import { inOrder } from './phrasings'
import { between, onlyValueIn, type Value, valuesIn, valuesLike } from './values'
import { askedWith, bare, fillers, joints, partedAt, plainly, renewed, things, verbs } from './vocabulary'

/** The ways in which somebody says what a text is to be instead, from the surest to the vaguest. */

/** The old words and the new ones, as somebody says them. */
type Pair = readonly [old: string, wanted: string]

export function* readingsOf(asked: string, shown: Shown): Iterable<Reading> {
  /** The first of these ways to part a clause whose old words are there, if the others are to take their place. */
  const read = (pairs: readonly Pair[], isOrder = false): Reading => {
    const readings = pairs.map(([old, wanted]) => ({ old, wanted, found: textsMeant(old, shown) }))
    const { old = '', wanted = '', found = [] } = readings.find(({ found }) => found.length > 0) ?? {}
    const meant = found.map((each) => named(each, old, isOrder))
    return isNewText(old, wanted, meant, isOrder) ? [meant, wanted] : [[], '']
  }
  // "Change A to B", "A → B"
  yield read(partedAt(askedWith(verbs.change, asked) ?? '', joints.to), true)
  yield read(partedAt(asked, '→|->'), true)
  yield quoted(asked, shown)
  yield misspelled(asked, shown.rows)
  // "Headline: B", "tip 3 should be: B"
  const [label = '', told] = asked.split(/(?<!\d(?=: \d)): (.*)| (?=[“"„][^”"“]+[”"“]$)(.*)/s).filter(Boolean)
  // "My name: Emil" is no other title.
  const name = label.replace(copula, '').replace(besideName, '')
  if (told && !/(?:my|mein) name$/i.test(label)) yield [inRole(bare(plainly(name)), shown), told]
  // "A is now called B"
  yield read(partedAt(asked, joints.says))
  // "Closed is now Tuesday", where it says "Closed: Monday", and "the soup should be Minestrone", but not "should be hot"
  const [old, wanted] = read(partedAt(asked, joints.is))
  // "March is now Stoner" is said of the one text below "March".
  const found = old.map((each) => {
    const [below, ...others] = shown.rows.filter(({ heading }) => each.row.isHeading && heading === each.row.text)
    return below && others.length === 0 ? whole(below) : each
  })
  const isNamed =
    (/^\p{Lu}/u.test(wanted) || onlyValueIn(wanted)) &&
    /(?<!\p{L})(?:house number|hausnummer|now|new|should|must|jetzt|neue[rs]?|nun|soll)(?!\p{L})/iu.test(asked)
  // "Golden oldie should be golden oldies"
  const isFuller = found[0] && hasWords(wordsIn(saidOf(found[0])), wanted)
  // "The tunnel is 58 km long" says nothing of its year.
  const saysAll = found.every((each) => valuesIn(saidOf(each)).length <= Math.max(1, valuesIn(wanted).length))
  if (saysAll && (found.some(isBehindLabel) || isNamed || isFuller)) yield [found, wanted]
  yield* newValues(asked, shown)
  yield instead(asked, read)
  // "The hake is out, we have cod 20 instead"
  for (const [gone, next] of partedAt(asked, joints.inItsPlace))
    yield [textsMeant(askedWith(verbs.remove, inOrder(gone)) ?? '', shown), next]
}

/** "“Help yourself” sounds rude, rather “Dig in”": of two quotations the second is new. */
function quoted(asked: string, shown: Shown): Reading {
  const [old = '', wanted = '', ...others] = asked.match(/[“"„«][^”"“»]+[”"“»]/gu) ?? []
  const isBeside = new RegExp(`(?<!\\p{L})(?:${joints.above}|${joints.below})(?!\\p{L})`, 'iu').test(asked)
  return wanted && !isBeside && others.length === 0 && textsMeant(wanted, shown).length === 0
    ? [textsMeant(old, shown), wanted]
    : [[], '']
}

/** "B instead of A", "it must be B, not A" */
function instead(asked: string, read: (pairs: readonly Pair[], isOrder: boolean) => Reading): Reading {
  const pairs = partedAt(asked, joints.insteadOf).map(([is, was]): Pair => {
    const old = onlyValueIn(was)
    const [value] = old ? valuesIn(is).toReversed() : []
    if (old && value) return [old, value.text]
    const rest = plainly(is.replace(introduction, ''))
    // "He answers to Momo, not Max"
    return [was, isSpoken(rest) ? rest.split(' ').slice(-was.split(' ').length).join(' ') : rest]
  })
  const [found, wanted] = read(pairs, true)
  // "It sells pies, not cakes" says nothing of the whole "Cake stall".
  const mostWords = Math.max(...pairs.map(([was]) => was.split(' ').length))
  return [found.filter((each) => saidOf(each).split(' ').length <= mostWords), wanted]
}

const copula = new RegExp(` (?:${joints.is}|${joints.says})$`, 'iu')
/** "As headline", "headline only", "the headline is dull, rather" */
const besideName = /^(?:as|als|make|mach) | (?:just|only|nur)$| (?:is|are|ist|sind) .*, .*$/gi
const introduction =
  /^(?:.* )?(?:is|are|was|be|it[’']?s|that[’']?s|called|named|spelled|says?|costs?|kostet|ist|sind|wird|heißt|nimm|use|write|put|schreibe?|showing|playing|serving|have|got|gibt es|haben|zeigen|spielen)(?::? |$)|^(?:\S+ ){0,2}\S+[’']s (?=\p{L}+$)/iu

/** Of "the date" only a date is a new text, or words that begin as one; all else says how it is to be. */
function isNewText(name: string, wanted: string, [found]: readonly Found[], isOrder: boolean): boolean {
  // "Yoga is at 8:00" is no other word for yoga, but another hour, and "Friday is now the choir" none for Friday.
  const old = valuesIn(found && onlyValueIn(saidOf(found)) ? saidOf(found) : '')
  const isLike = valuesIn(wanted).some((value) => valuesLike(value, old).length > 0)
  if (!isOrder && found && (old.length > 0 ? !isLike : onlyValueIn(wanted))) return false
  if (!isNameOfThing(name)) return true
  const [was, is] = [found ? saidOf(found) : '', wanted].map((text) => valuesIn(text)[0]?.kind)
  return /^[\p{Lu}“"„«]/u.test(wanted) || (is !== undefined && is === was)
}

/** "The trio" is all of "Ines van der Berg Trio", and behind a label only what it stands for changes: "Guest: Amira". */
function named(found: Found, old: string, isOrder: boolean): Found {
  const { row, to } = found
  const [label] = isOrder ? [] : (/^(?:: | is | ist )/.exec(row.text.slice(to)) ?? [])
  if (label) return { row, from: to + label.length, to: row.text.length }
  const piece = pieceAround(found)
  // "The rehearsal is called …" leaves it at its hour.
  const isBound = valuesIn(saidOf(piece)).some(({ kind }) => kind !== 'price' && kind !== 'number')
  return isOrder || isBound || bare(old) === old || isNameOfThing(old) ? found : piece
}
const isBehindLabel = ({ row, from }: Found): boolean => /(?:: | is | ist )$/.test(row.text.slice(0, from))

/** "The student price is £9": a new value, and whatever else the clause says stands beside the old one. */
function* newValues(asked: string, shown: Shown): Iterable<Reading> {
  const { rows } = shown
  const values = rows.flatMap((row) => valuesIn(row.text).map((value) => ({ row, ...value })))
  /** "It ends at 5" speaks of the second of two hours, and "it ends on the 5th" of the last of several days. */
  const endMeant = (found: Found & Value): Found => {
    const [first = '', last] = ['hours', 'dates'].includes(found.kind) ? found.text.split(between) : []
    if (last && ending.test(asked)) return { ...found, from: found.to - last.length }
    const isStart = last && (found.kind === 'hours' || starting.test(asked))
    return isStart ? { ...found, to: found.from + first.length } : found
  }
  // "On Saturdays only until 2" isn't said of "Tue to Sat 9–18".
  const isOneDay = valuesIn(asked).some(({ kind }) => kind === 'day') && !severalDays.test(asked)
  const isOfDay = (found: Found & Value) =>
    !isOneDay || !(severalDays.test(saidOf(pieceAround(found))) || (found.kind === 'day' && isShared(found.row)))
  // "The 45 min lesson is £34": the first number names the thing.
  const said = asked.replace(deniedLast, '')
  for (const value of valuesIn(said).toReversed()) {
    // "Slide 4" counts a page.
    if (countsPage.test(said.slice(0, value.from))) continue
    // "We’re also open on Saturdays" is no news for Fridays.
    if (/^da/.test(value.kind) && /(?<!\p{L})(?:also|too|as well|auch)(?!\p{L})/iu.test(asked)) continue
    const wanted: Value = value.kind === 'number' && paying.test(said) ? { ...value, kind: 'price' } : value
    const rest = `${said.slice(0, wanted.from)} ${said.slice(wanted.to)}`
    const words = thingsIn(rest.replace(renewed, ' '), rows)
    const [beside = []] = besideWords(words, values, rows[0]?.text)
      .map((each) => valuesLike(wanted, each))
      .filter(({ length }) => length > 0)
    // "The deadline is the 18th"
    const thing = inRole(rest.replace(fillers, ' ').trim() || (/^(?:19|20)\d\d$/.test(value.text) ? 'year' : ''), shown)
    const own = beside.filter(({ row, from }) => thing.some((each) => each.row === row && each.from === from))
    const named = words.length > 0 ? beside : own.length > 0 ? own : aloneFirst(beside)
    // "20 minutes", where it says "15 minutes every 2 hours"
    const [unit = ''] = wordsIn(said.slice(wanted.to))
    const alike = unit ? named.filter(({ row, to }) => hasWords([unit], row.text.slice(to).split(' ')[1] ?? '')) : []
    const meant = alike.length > 0 ? alike : named
    // A mere number could mean anything, and "by Friday" is when it is needed.
    if (words.length > 0 || own.length > 0 || (wanted.kind !== 'number' && !deadline.test(asked)))
      yield [meant.filter(isOfDay).map(endMeant), wanted.text]
  }
}

/** In German what is written large is the name of a thing, rather than "trainieren". */
function thingsIn(said: string, rows: readonly ShownRow[]): readonly string[] {
  const large = languageOf(said, 'en') === 'de' ? said.replace(/(?<!\p{L})\p{Ll}+(?!\p{L})/gu, ' ') : ''
  const names = thingsNamed(large, rows)
  return names.length > 0 ? names : thingsNamed(said, rows)
}

/** The day of "Monday 18:00 Spinning, 19:00 Yoga" doesn't change for one of them. */
const isShared = ({ text }: ShownRow): boolean =>
  valuesIn(text).filter(({ kind }) => kind === 'time' || kind === 'hours').length > 1

/** "Taxis are at midnight, not 7:30" */
const deniedLast = new RegExp(`(?:^|,? )(?:${joints.insteadOf}) .*$`, 'iu')
const countsPage = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item}) $`, 'iu')
const severalDays = new RegExp(`(?:${days})${between.source}(?:${days})`, 'iu')
const paying = /(?<!\p{L})(?:costs?|price|kostet|kosten|preis)(?!\p{L})/iu
/** "I need it by Friday" is no news for the page. */
export const deadline = /(?<!\p{L})(?:get it|need|needed|ready|done|finish(?! at)|brauche?n?|fertig)(?!\p{L})/iu

const spelling =
  /(?:^[Ii]t[’']?s|^es ist|^[Ss]pell|^[Ww]rite|^[Ss]chreibe?|name(?: is|[’']s| ist)|spelled|spelt|written|called|heißt|schreibt sich|geschrieben) (\p{Lu}[\p{L}’'-]*(?: \p{Lu}[\p{L}’'-]*)*)$/u

/** "Her name is Bela": the one word of a name that the design has in another spelling. */
function misspelled(asked: string, rows: readonly ShownRow[]): Reading {
  const [, name = ''] = spelling.exec(asked) ?? []
  const [word = '', ...others] = name
    .split(' ')
    .filter((word) => !rows.some(({ text }) => wordsIn(text).includes(word.toLowerCase())))
  const found = others.length > 0 ? [] : rows.flatMap((row) => foundIn(row, /\p{Lu}[\p{L}’'-]*/gu))
  return [found.filter((each) => isMisspelled(saidOf(each), word)), word]
}

/** "Maria" for "Mariah": but for a letter or two in one place they are the same. */
function isMisspelled(old: string, word: string): boolean {
  const sharedStart = (a: string, b: string) => [...a, ''].findIndex((letter, at) => letter !== b[at])
  const start = sharedStart(old, word)
  const end = sharedStart([...old.slice(start)].reverse().join(''), [...word.slice(start)].reverse().join(''))
  return Math.max(old.length, word.length) - start - end < (start > 0 ? 3 : 2) && start + end > 1
}
