import { sentencesOf } from '../../design/plan/brief/reading/wordsOf'
import type { Span } from '../../design/values/valuesIn'
import { plainly } from './grammar'
import type { Order, OrderKind } from './Order'
import { overlaps, partsOf } from './partsOf'
import type { Mark, Marked } from './reading/marks'

/** What else may be marked of an order. */
const companions: Readonly<Record<OrderKind, readonly Mark[]>> = {
  new: ['old', 'where'],
  picture: ['old', 'where'],
  look: ['thing', 'where'],
  add: ['where'],
  gone: ['where'],
  move: ['where'],
  page: ['where'],
  format: [],
  film: ['thing'],
}
const isMain = (mark: Mark): mark is OrderKind => mark in companions
const belongs = (mark: Mark, to: Mark): boolean => isMain(to) && companions[to].includes(mark)

/** How much further away something is behind a joint, or in another sentence. */
const [pastJoint, pastEnd] = [40, 1000]
const joints = /[,;–]| (?:and|but|und|aber) /giu
const isListed = (between: string): boolean =>
  /^(?:[\s,&]|(?<!\p{L})(?:and|or|the|an?|und|oder|die|der|das|den|dem|eine?n?)(?!\p{L}))*$/iu.test(between)

interface Placed extends Marked {
  readonly sentence: number
}

const spanOf = (all: readonly Span[]): Span => ({
  from: Math.min(...all.map(({ from }) => from)),
  to: Math.max(...all.map(({ to }) => to)),
})

/** Brings the words that are marked in a message together to orders, in the order in which they are said. */
export function ordersIn(message: string, marks: readonly Marked[]): readonly Order[] {
  const [sentences, parts] = [sentencesOf(message), partsOf(message)]
  const placed = marks.map((each): Placed => ({ ...each, sentence: sentences.findIndex(({ to }) => each.from < to) }))
  const between = (one: Placed, other: Placed) =>
    message.slice(Math.min(one.to, other.to), Math.max(one.from, other.from))
  const distance = (one: Placed, other: Placed) => {
    const text = between(one, other)
    const cuts = text.match(joints)?.length ?? 0
    return text.length + pastJoint * cuts + pastEnd * Math.abs(one.sentence - other.sentence)
  }
  const nearest = (of: Placed, among: readonly Placed[]) =>
    among.filter((each) => each !== of).toSorted((one, other) => distance(of, one) - distance(of, other))[0]

  /** What belongs to an order that another mark leads. */
  const taken = new Set<Placed>()
  const linesOf = (page: Placed) => placed.filter(({ mark, sentence }) => mark === 'add' && sentence === page.sentence)
  for (const page of placed.filter(({ mark }) => mark === 'page')) for (const line of linesOf(page)) taken.add(line)

  /** The nearest mark of this kind that has no nearer order itself. */
  const companion = (main: Placed, mark: Mark): Placed | undefined => {
    if (!belongs(mark, main.mark)) return undefined
    const isBeside = ({ sentence }: Placed) => sentence === main.sentence
    const others = placed.filter((each) => each.mark === mark)
    // "The date bigger and in red": both are said of what stands before them.
    const before = others.findLast((each) => isBeside(each) && each.to <= main.from)
    if (mark === 'thing' && before) return before
    const found = nearest(main, others)
    const rivals = placed.filter((each) => belongs(mark, each.mark) && !taken.has(each))
    // "Cod is off. Put hake instead"
    const isNear = found && (isBeside(found) || (mark === 'old' && distance(found, main) < 2 * pastEnd))
    if (isNear && nearest(found, rivals) === main) return found
    // "On slide 2, change the date and remove the price"
    const [first] = placed.filter(isBeside)
    return first?.mark === mark ? first : undefined
  }

  /** "The date and the price in red": all that is listed with it. */
  const listedWith = (last: Placed): string => {
    let { from } = last
    for (const each of placed.toReversed())
      if (each.mark === last.mark && each.to <= from && isListed(message.slice(each.to, from))) from = each.from
    return message.slice(from, last.to)
  }

  /** "In red and bigger", "navy with white letters", "£14 and £20": what is said of the same thing is one. */
  const joinedTo = (first: Placed): readonly Placed[] => {
    if (first.mark !== 'look' && first.mark !== 'new') return [first]
    const rest = placed.slice(placed.indexOf(first))
    const end = rest.findIndex((each, at) => {
      const last = rest[at - 1]
      const isNext = !last || first.mark === 'look' || isListed(between(last, each))
      return each.mark !== first.mark || each.sentence !== first.sentence || !isNext
    })
    const all = end < 0 ? rest : rest.slice(0, end)
    const thing = first.mark === 'look' ? 'thing' : 'old'
    return all.every((each) => companion(each, thing) === companion(first, thing)) ? all : [first]
  }

  const orderOf = (
    kind: OrderKind,
    all: readonly Placed[],
    about?: Placed,
    where?: Placed,
    lines: readonly Placed[] = [],
  ) => {
    const own = [...all, about, where, ...lines].flatMap((each) => each ?? [])
    for (const each of own) taken.add(each)
    const span = spanOf(own)
    // "Make it navy and the date bigger": each takes along what is said of nothing else.
    const around = spanOf(parts.filter(overlaps(span)))
    const beside = placed.filter(overlaps(around))
    const { from, to } = beside.every((each) => own.includes(each)) ? around : span
    const besides = beside.reduceRight(
      (rest, each) => `${rest.slice(0, Math.max(0, each.from - around.from))} ${rest.slice(each.to - around.from)}`,
      message.slice(around.from, around.to),
    )
    const [first, last] = [all[0], all.at(-1)]
    return {
      kind,
      text: first && last ? (first === last ? first.text : message.slice(first.from, last.to)) : '',
      about: about && (about.mark === 'thing' ? listedWith(about) : about.text),
      where: where?.text,
      lines: lines.map(({ text }) => text),
      besides,
      certainty: Math.min(...(all[0] ? all : own).map(({ certainty }) => certainty)),
      said: plainly(message.slice(from, to)),
      ...span,
    }
  }

  const orders = placed.flatMap((main): readonly Order[] => {
    if (!isMain(main.mark) || taken.has(main)) return []
    const where = companion(main, 'where')
    // Without a place two things change theirs.
    const other =
      main.mark === 'move' && !where ? placed.find((each) => each.mark === 'move' && each !== main) : undefined
    const about = other ?? companion(main, 'old') ?? companion(main, 'thing')
    return [orderOf(main.mark, joinedTo(main), about, where, main.mark === 'page' ? linesOf(main) : [])]
  })
  // "The time is wrong": only the person knows what comes instead.
  const open = placed.filter((each) => each.mark === 'old' && !taken.has(each))
  return [...orders, ...open.map((each) => orderOf('new', [], each))].sort((one, other) => one.from - other.from)
}
