import type { Rectangle } from 'configurations/placements'
import { wrapped } from '../fitText'
import type { TextBlock } from '../PageLayout'
import { type Pair, pairsIn } from '../plan/brief/pairIn'
import type { TextPlace } from '../plan/texts/rewritten'
import { bottomOf } from '../textBlock'
import { capHeight, type Face, textWidth } from '../typefaces'
import type { Page, PlacedGroup } from './Page'

interface Look {
  readonly color: string
  /** Of sentences, which step back behind days and names. */
  readonly quiet?: string
  /** In hundredths of the page. */
  readonly largest: number
  readonly align?: 'left' | 'center'
  readonly mostColumns?: number
}

/** Part of a column that is filled: the editor sets letters a little wider than they are measured here. */
const fullLine = 0.985
const smallest = 0.8

/** Sets what a page says beside its headline: headings above their rows, prices and hours in columns of their own, all as large as the room allows. */
export function setWords(page: Page, room: Rectangle, look: Look): readonly TextBlock[] {
  const groups = page.groups.filter(({ heading, rows }) => heading || rows.some(Boolean))
  if (groups.length === 0) return []
  const parts = partsOf(groups)
  const most = Math.min(parts.length, look.mostColumns ?? 3)
  const tried = Array.from({ length: most }, (_, index) => inColumns(page, parts, room, look, index + 1))
  return tried.reduce((best, next) => (next.size > best.size * 1.3 ? next : best)).blocks
}

/** What may stand in a column of its own: a group under its heading, rows that form a list, or one row. */
function partsOf(groups: readonly PlacedGroup[]): readonly PlacedGroup[] {
  return groups.flatMap((group) => {
    const isTable = pairsIn(group.rows).filter(Boolean).length > 1
    if (group.heading || isTable) return [group]
    return group.rows.flatMap((row, place) =>
      row ? [{ ...group, rows: group.rows.map((each, at) => (at === place ? each : '')) }] : [],
    )
  })
}

interface Attempt {
  readonly size: number
  readonly blocks: readonly TextBlock[]
}

function inColumns(page: Page, parts: readonly PlacedGroup[], room: Rectangle, look: Look, count: number): Attempt {
  const gap = page.unit * 5
  const width = (room.width - gap * (count - 1)) / count
  const setAt = (size: number) => {
    const set = parts.map((part) => setPart(page, part, width, size, look))
    const columns = balanced(set, count, size)
    const height = Math.max(...columns.map((column) => heightOf(column, size)))
    return { columns, fits: height <= room.height && set.every(({ fits }) => fits) }
  }
  let size = look.largest * page.unit
  while (size > page.unit * smallest && !setAt(size).fits) size *= 0.94
  const blocks = setAt(size).columns.flatMap((column, place) => {
    let y = room.y
    return column.flatMap(({ blocks, height }) => {
      const top = y
      y += height + size * between
      return blocks.map((block) => ({ ...block, x: block.x + room.x + place * (width + gap), y: block.y + top }))
    })
  })
  return { size, blocks }
}

/** Between the parts of a column, and between the rows of a part, in sizes of the letters. */
const between = 1.05
const betweenRows = 0.85

const heightOf = (parts: readonly SetPart[], size: number): number =>
  parts.reduce((sum, { height }) => sum + height, 0) + Math.max(0, parts.length - 1) * size * between

/** Fills the columns one after the other, none much longer than the others. */
function balanced(parts: readonly SetPart[], count: number, size: number): readonly (readonly SetPart[])[] {
  const highest = Math.max(...parts.map(({ height }) => height))
  for (let limit = Math.max(heightOf(parts, size) / count, highest); ; limit *= 1.08) {
    let column: SetPart[] = []
    const columns = [column]
    for (const part of parts) {
      const isFull = column.length > 0 && heightOf([...column, part], size) > limit
      if (isFull) columns.push((column = []))
      column.push(part)
    }
    if (columns.length <= count) return columns
  }
}

interface SetPart {
  readonly blocks: readonly TextBlock[]
  readonly height: number
  /** No word is wider than its column. */
  readonly fits: boolean
}

function setPart(page: Page, { at, heading, rows }: PlacedGroup, width: number, size: number, look: Look): SetPart {
  const { color, quiet = color, align = 'left' } = look
  const blocks: TextBlock[] = []
  let fits = true
  let y = 0
  const line = (name: string, says: TextPlace, text: string, face: Face, place: Partial<TextBlock> = {}): TextBlock => {
    const own = place.size ?? size
    const room = (place.width ?? width) * fullLine
    const lineHeight = 1.32
    const lines = wrapped(text, face, own, room)
    fits &&= lines.every((each) => textWidth(each, face, own) <= room)
    const height = capHeight(face, own) + (lines.length - 1) * own * lineHeight
    return {
      kind: 'text',
      name,
      says,
      text,
      x: 0,
      y,
      width,
      height,
      lines,
      face,
      size: own,
      lineHeight,
      align,
      color,
      ...place,
    }
  }
  if (heading) {
    const top = line(`Heading ${at + 1}`, { group: at }, heading, page.display, { size: size * 1.3 })
    blocks.push(top)
    y = bottomOf(top) + size * 1.15
  }
  const pairs = pairsIn(rows)
  const columnOf = (leads: Pair['leads']) => {
    const said = pairs.flatMap((pair) => (pair?.leads === leads ? [pair[leads]] : []))
    // One price alone stands in its line.
    return said.length > 1 && align === 'left'
      ? Math.max(...said.map((text) => textWidth(text, page.strong, size))) / fullLine + 1
      : 0
  }
  const [times, prices] = [columnOf('first'), columnOf('last')]
  for (const [row, text] of rows.entries()) {
    if (!text) continue
    const says = { group: at, row }
    const name = `Text ${at + 1}.${row + 1}`
    const pair = pairs[row]
    const isPair = pair && (pair.leads === 'first' ? times : prices) > 0
    const isLong = text.length > 48
    const face = isLong || (isPair && pair.leads === 'last') ? page.text : page.strong
    const row_: TextBlock[] = []
    if (!isPair) row_.push(line(name, says, text, face, { color: isLong ? quiet : color }))
    else {
      const [lead, told] = pair.leads === 'first' ? [pair.first, pair.last] : [pair.last, pair.first]
      const column = pair.leads === 'first' ? times : prices
      const isTime = pair.leads === 'first'
      row_.push(
        line(name, says, told, page.text, { width: width - column - size, x: isTime ? column + size : 0 }),
        line(
          `Value ${at + 1}.${row + 1}`,
          says,
          lead,
          page.strong,
          isTime ? { width: column } : { width: column, x: width - column, align: 'right' },
        ),
      )
    }
    blocks.push(...row_)
    y = Math.max(...row_.map(bottomOf)) + size * betweenRows
  }
  return { blocks, height: Math.max(0, ...blocks.map(bottomOf)), fits }
}

/** What blocks fill from the first to the last of them. */
export const heightIn = (blocks: readonly TextBlock[]): number =>
  blocks.length === 0 ? 0 : Math.max(...blocks.map(bottomOf)) - Math.min(...blocks.map(({ y }) => y))

export const movedDown = <Block extends { readonly y: number }>(
  blocks: readonly Block[],
  by: number,
): readonly Block[] => blocks.map((block) => ({ ...block, y: block.y + by }))
