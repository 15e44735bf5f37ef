import { languageOf } from '../../design/plan/brief/languageOf'
import { ending, starting } from './calendar'
import type { Shown, ShownRow } from './Edit'
import { besideWords, type Found, type Reading, saidOf } from './Found'
import { aloneFirst, inRole, textsMeant, thingsNamed } from './meant'
import { inOrder } from './phrasings'
import { between, onlyValueIn, type Value, valuesIn, valuesLike } from './values'
import { askedWith, bare, fillers, joints, partedAt, plainly, renewed, things, verbs } from './vocabulary'

/** The ways in which somebody says what a text is to be instead, from the surest to the vaguest. */

/** The old words and the new ones, as somebody says them. */
type Pair = readonly [old: string, wanted: string]

export function* readingsOf(asked: string, shown: Shown): Iterable<Reading> {
  /** The first of these ways to part a clause whose old words are there, if the others are to take their place. */
  const read = (pairs: readonly Pair[], isOrder = false): Reading => {
    const readings = pairs.map(([old, wanted]) => ({ wanted, found: textsMeant(old, shown) }))
    const { wanted = '', found = [] } = readings.find(({ found }) => found.length > 0) ?? {}
    const meant = isOrder ? found : found.map(behindLabel)
    return isOrder || isNewText(wanted, meant) ? [meant, wanted] : [[], '']
  }
  // "Change A to B", "A → B"
  yield read(partedAt(askedWith(verbs.change, asked) ?? '', joints.to), true)
  yield read(partedAt(asked, '→|->'), true)
  // "Headline: B", "tip 3 should be: B"
  const [label = '', told] = asked.split(/(?<!\d(?=: \d)): (.*)| (?=[“"„][^”"“]+[”"“]$)(.*)/s).filter(Boolean)
  // "My name: Emil" is no other title.
  if (told && !/(?:my|mein) name$/i.test(label)) yield [inRole(bare(plainly(label.replace(copula, ''))), shown), told]
  // "A is now called B"
  yield read(partedAt(asked, joints.says))
  // "Closed is now Tuesday", where it says "Closed: Monday", and "the soup should be Minestrone", but not "should be hot"
  const [found, wanted] = read(partedAt(asked, joints.is))
  const isNamed =
    (/^\p{Lu}/u.test(wanted) || onlyValueIn(wanted)) &&
    /(?<!\p{L})(?:house number|hausnummer|now|new|should|must|jetzt|neue[rs]?|nun|soll)(?!\p{L})/iu.test(asked)
  if (found.some(isBehindLabel) || isNamed) yield [found, wanted]
  yield* newValues(asked, shown)
  yield instead(asked, read)
  // "The hake is out, we have cod 20 instead"
  for (const [gone, next] of partedAt(asked, joints.inItsPlace))
    yield [textsMeant(askedWith(verbs.remove, inOrder(gone)) ?? '', shown), next]
}

/** "B instead of A", "it must be B, not A" */
function instead(asked: string, read: (pairs: readonly Pair[], isOrder: boolean) => Reading): Reading {
  const pairs = partedAt(asked, joints.insteadOf).map(([is, was]): Pair => {
    const old = onlyValueIn(was)
    const [value] = old ? valuesIn(is).toReversed() : []
    if (old && value) return [old, value.text]
    return [was, plainly(is.replace(introduction, ''))]
  })
  const [found, wanted] = read(pairs, true)
  // "It sells pies, not cakes" says nothing of the whole "Cake stall".
  const mostWords = Math.max(...pairs.map(([was]) => was.split(' ').length))
  return [found.filter((each) => saidOf(each).split(' ').length <= mostWords), wanted]
}

const copula = new RegExp(` (?:${joints.is}|${joints.says})$`, 'iu')
const introduction =
  /^(?:.* )?(?:is|are|was|be|it[’']?s|that[’']?s|called|named|spelled|says?|costs?|kostet|ist|sind|wird|heißt|nimm|use|write|put|schreibe?|showing|playing|serving|have|got|gibt es|haben|zeigen|spielen)(?::? |$)|^(?:\S+ ){0,2}\S+[’']s (?=\p{L}+$)/iu

/** "Yoga is at 8:00" is no other word for yoga, but another hour, and "Friday is now the choir" none for Friday. */
function isNewText(wanted: string, [found]: readonly Found[]): boolean {
  const old = valuesIn(found && onlyValueIn(saidOf(found)) ? saidOf(found) : '')
  return old.length > 0 ? valuesIn(wanted).some((value) => valuesLike(value, old).length > 0) : !onlyValueIn(wanted)
}

/** Behind a label only what it stands for changes: "Guest: Amira". */
function behindLabel(found: Found): Found {
  const { row, to } = found
  const [label] = /^(?:: | is | ist )/.exec(row.text.slice(to)) ?? []
  return label ? { row, from: to + label.length, to: row.text.length } : found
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
  // "The 45 min lesson is £34": the first number names the thing.
  const said = asked.replace(deniedLast, '')
  for (const wanted of valuesIn(said).toReversed()) {
    // "Slide 4" counts a page.
    if (countsPage.test(said.slice(0, wanted.from))) continue
    // "We’re also open on Saturdays" is no news for Fridays.
    if (/^da/.test(wanted.kind) && /(?<!\p{L})(?:also|too|as well|auch)(?!\p{L})/iu.test(asked)) continue
    const rest = `${said.slice(0, wanted.from)} ${said.slice(wanted.to)}`
    const words = thingsIn(rest.replace(renewed, ' '), rows)
    const [beside = []] = besideWords(words, values, rows[0]?.text)
      .map((each) => valuesLike(wanted, each))
      .filter(({ length }) => length > 0)
    // "The deadline is the 18th"
    const thing = inRole(rest.replace(fillers, ' ').trim(), shown)
    const own = beside.filter(({ row, from }) => thing.some((each) => each.row === row && each.from === from))
    const named = words.length > 0 ? beside : own.length > 0 ? own : aloneFirst(beside)
    // A mere number could mean anything, and "by Friday" is when it is needed.
    if (words.length > 0 || own.length > 0 || (wanted.kind !== 'number' && !deadline.test(asked)))
      yield [named.map(endMeant), wanted.text]
  }
}

/** In German what is written large is the name of a thing, rather than "trainieren". */
function thingsIn(said: string, rows: readonly ShownRow[]): readonly string[] {
  const large = languageOf(said, 'en') === 'de' ? said.replace(/(?<!\p{L})\p{Ll}+(?!\p{L})/gu, ' ') : ''
  const names = thingsNamed(large, rows)
  return names.length > 0 ? names : thingsNamed(said, rows)
}

/** "Taxis are at midnight, not 7:30" */
const deniedLast = new RegExp(`(?:^|,? )(?:${joints.insteadOf}) .*$`, 'iu')
const countsPage = new RegExp(`(?<!\\p{L})(?:${things.page}|${things.item}) $`, 'iu')
/** "I need it by Friday" is no news for the page. */
export const deadline = /(?<!\p{L})(?:get it|need|needed|ready|done|finish(?! at)|brauche?n?|fertig)(?!\p{L})/iu
