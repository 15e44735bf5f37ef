import { type Box, union } from '../../geometry'

/** Something on paper, counted upwards. */
interface Placed {
  readonly box: Box
  /** What it says. */
  readonly words?: string
}

/** Puts texts into the order in which people read them: from above to below, and columns one after the other. */
export function asRead<Text extends Placed>(texts: readonly Text[]): readonly Text[] {
  if (texts.length < 2) return texts
  const stretches = stretchesOf(texts)
  if (stretches.length > 1) return stretches.flatMap(asRead)
  // Prices and hours at the side of a row are no column when they are alone with it.
  for (const columns of [columnsOf(texts), apart(texts, across)])
    if (columns.length > 1) return columns.flatMap(({ parts }) => asRead(parts))
  return texts.toSorted((one, other) => downwards(one.box).from - downwards(other.box).from)
}

/** Rows, or several of them that stand in the same columns, such as titles and the texts below them. */
function stretchesOf<Text extends Placed>(texts: readonly Text[]): readonly (readonly Text[])[] {
  const stretches: Text[][] = []
  let columns: readonly Placed[] = []
  let end = 0
  for (const { box, parts } of apart(texts, downwards)) {
    const shared = columnsOf<Placed>([...columns, ...parts])
    const isNear = downwards(box).from - end < nearness * box.height
    const last = stretches.at(-1)
    if (last && isNear && shared.length > 1 && areAlike(shared)) {
      last.push(...parts)
      columns = shared
    } else {
      stretches.push([...parts])
      columns = columnsOf(parts)
    }
    end = downwards(box).to
  }
  return stretches
}

/** How far away, in its own heights, a row may stand that belongs to the one above. */
const nearness = 2

/** How many times as wide as the narrowest one a column may be. What is narrow beside a list belongs to its rows. */
const mostDifferent = 3

function areAlike(columns: readonly Placed[]): boolean {
  const widths = columns.map(({ box }) => box.width)
  return Math.max(...widths) < mostDifferent * Math.min(...widths)
}

/** Prices and hours stand in the column of what they belong to, mostly to its left. */
function columnsOf<Thing extends Placed>(things: readonly Thing[]): readonly Part<Thing>[] {
  const columns: Part<Thing>[] = []
  let hasWords = false
  for (const part of apart(things, across)) {
    const isFigures = part.parts.every(isFigure)
    const last = columns.at(-1)
    if (last && (isFigures || !hasWords)) columns[columns.length - 1] = together([...last.parts, ...part.parts])
    else columns.push(part)
    hasWords ||= !isFigures
  }
  return columns
}

const mostLetters = 3

/** Says how many, how much or when, with hardly a word. */
const isFigure = ({ words = '' }: Placed): boolean =>
  /\d/.test(words) && (words.match(/\p{L}/gu)?.length ?? 0) <= mostLetters

/** Where a box begins and ends in one direction. */
type Direction = (box: Box) => { readonly from: number; readonly to: number }

const across: Direction = ({ width, x }) => ({ from: x, to: x + width })
const downwards: Direction = ({ height, y }) => ({ from: -y - height, to: -y })

interface Part<Thing> extends Placed {
  readonly parts: readonly [Thing, ...Thing[]]
}

/** Boxes of letters may lie on each other a little, and their letters don't. */
const overlap = 0.25

/** Parts things where there is room between them. */
function apart<Thing extends Placed>(things: readonly Thing[], direction: Direction): readonly Part<Thing>[] {
  const parts: [Thing, ...Thing[]][] = []
  let [end, shortest] = [0, 0]
  for (const thing of things.toSorted((one, other) => direction(one.box).from - direction(other.box).from)) {
    const { from, to } = direction(thing.box)
    const last = parts.at(-1)
    const isApart = !last || from > end - overlap * Math.min(shortest, to - from)
    if (isApart) parts.push([thing])
    else last.push(thing)
    end = isApart ? to : Math.max(end, to)
    shortest = isApart ? to - from : Math.min(shortest, to - from)
  }
  return parts.map(together)
}

const together = <Thing extends Placed>([first, ...others]: readonly [Thing, ...Thing[]]): Part<Thing> => ({
  parts: [first, ...others],
  box: union([first.box, ...others.map(({ box }) => box)]),
})
