import type { Rectangle } from 'configurations/placements'
import { derived } from '../../snapshot/derived'
import { balanced } from '../fitText'
import type { TextBlock } from '../PageLayout'
import { type Pair, pairsIn } from '../plan/brief/pairIn'
import type { TextPlace } from '../plan/texts/rewritten'
import { bottomOf } from '../textBlock'
import { capHeight, type Face, textWidth } from '../typefaces'
import type { Page, PlacedGroup } from './Page'

interface Look {
  readonly color: string
  /** In hundredths of the page. */
  readonly largest: number
  readonly align?: 'left' | 'center'
  readonly mostColumns?: number
}

interface SetWords {
  readonly size: number
  readonly blocks: readonly TextBlock[]
  /** Nothing is wider than its column or stands below the room. */
  readonly fits: boolean
}

/** Sets what a page says beside its lead: headings above their rows, prices and hours in columns of their own, all as large as the room allows. */
export function setWords(page: Page, room: Rectangle, look: Look): readonly TextBlock[] {
  const parts = page.groups.flatMap(partsOf)
  if (parts.length === 0) return []
  const most = Math.min(parts.length, look.mostColumns ?? 3)
  const face = parts.some(isSection) || parts.some(isProse) ? page.text : page.strong
  const tried = Array.from({ length: most }, (_, index) => inColumns(page, parts, room, { ...look, face }, index + 1))
  return tried.reduce((best, next) => (next.size > best.size * 1.3 ? next : best)).blocks
}

/** Words are tried in many sizes, and what their rows are stays the same. */
const isTable = derived((rows: readonly string[]) => pairsIn(rows).filter(Boolean).length > 1)
const rowsOf = derived(({ heading, rows }: PlacedGroup) => {
  const pairs = pairsIn(rows, heading !== undefined)
  return rows.flatMap((text, row) => (text ? { text, row, pair: pairs[row] } : []))
})

/** What may stand in a column of its own: a section, or one row. What follows the last price or hour of a table is no part of it. */
function partsOf(group: PlacedGroup): readonly PlacedGroup[] {
  const { heading, rows } = group
  const end = isTable(rows) ? pairsIn(rows).findLastIndex(Boolean) + 1 : heading ? rows.length : 0
  const section = { ...group, rows: rows.map((row, at) => (at < end ? row : '')) }
  const others = rows.flatMap((row, place) =>
    row && place >= end
      ? [{ ...group, heading: undefined, rows: rows.map((each, at) => (at === place ? each : '')) }]
      : [],
  )
  return end > 0 || heading ? [section, ...others] : others
}

/** Rows that belong together, under a heading or as a table. There headings, prices and hours stand out, elsewhere every row. */
const isSection = ({ heading, rows }: PlacedGroup) => heading !== undefined || isTable(rows)

const isProse = ({ rows }: PlacedGroup) => rows.some(({ length }) => length > 80)

const smallest = 0.8
/** Around a section, between single rows, and between the rows of a section, in sizes of the letters. */
const [aroundSection, between, betweenRows] = [1.75, 1.05, 0.85]

interface SetLook extends Look {
  /** Of rows. */
  readonly face: Face
}

function inColumns(page: Page, parts: readonly PlacedGroup[], room: Rectangle, look: SetLook, count: number): SetWords {
  const gap = page.unit * 5
  const width = (room.width - gap * (count - 1)) / count
  const setAt = (size: number): SetWords => {
    const set = parts.map((part) => setPart(page, part, width, size, look))
    const heights = set.map(({ blocks }) => Math.max(0, ...blocks.map(bottomOf)))
    const whole = heights.reduce((sum, height) => sum + height, 0)
    const ends = new Map<number, number>()
    let passed = 0
    const blocks = set.flatMap(({ blocks }, index) => {
      const height = heights[index] ?? 0
      const column = Math.min(count - 1, Math.floor(((passed + height / 2) / whole) * count))
      passed += height
      const end = ends.get(column)
      const isApart = [parts[index - 1], parts[index]].some((part) => part && isSection(part))
      const top = end === undefined ? room.y : end + size * (isApart ? aroundSection : between)
      ends.set(column, top + height)
      return blocks.map((block) => ({ ...block, x: block.x + room.x + column * (width + gap), y: block.y + top }))
    })
    const isWithin = Math.max(...ends.values()) <= room.y + room.height
    return { size, blocks, fits: isWithin && set.every(({ fits }) => fits) }
  }
  let set = setAt(look.largest * page.unit)
  while (!set.fits && set.size > page.unit * smallest) set = setAt(set.size * 0.94)
  return set
}

/** Part of a column that is filled: the editor sets letters a little wider than they are measured here. */
const fullLine = 0.985
const lineHeight = 1.32

const hasPairs = derived(({ heading, rows }: PlacedGroup) => heading !== undefined && pairsIn(rows, true).some(Boolean))

function setPart(
  page: Page,
  part: PlacedGroup,
  width: number,
  size: number,
  { color, face, align = 'left' }: SetLook,
): SetWords {
  const { at, heading } = part
  const blocks: TextBlock[] = []
  let fits = true
  let y = 0
  const add = (name: string, says: TextPlace, text: string, face: Face, own: Partial<TextBlock> = {}): void => {
    const block = {
      kind: 'text',
      name,
      says,
      text,
      face,
      x: 0,
      y,
      width,
      size,
      lineHeight,
      align,
      color,
      ...own,
    } as const
    const room = block.width * fullLine
    const lines = balanced(text, face, block.size, room)
    fits &&= lines.every((line) => textWidth(line, face, block.size) <= room)
    const height = capHeight(face, block.size) + (lines.length - 1) * block.size * lineHeight
    blocks.push({ ...block, lines, height })
  }
  const endRow = (space: number) => {
    y = Math.max(...blocks.map(bottomOf)) + size * space
  }
  if (heading) {
    add(`Heading ${at + 1}`, { group: at }, heading, page.display, { size: size * 1.3 })
    endRow(1.15)
  }
  const rows = rowsOf(part)
  const columnOf = (leads: Pair['leads']) => {
    const said = rows.flatMap(({ pair }) => (pair?.leads === leads ? [pair[leads]] : []))
    // One price alone stands in its line, unless other lists have theirs in a column.
    const isListed = said.length > 1 || page.groups.filter(hasPairs).length > 1
    return said.length > 0 && isListed && align === 'left'
      ? Math.max(...said.map((text) => textWidth(text, page.strong, size))) / fullLine + 1
      : 0
  }
  const columns = { first: columnOf('first'), last: columnOf('last') }
  for (const { text, row, pair } of rows) {
    const says = { group: at, row }
    const [name, value] = [`Text ${at + 1}.${row + 1}`, `Value ${at + 1}.${row + 1}`]
    const column = pair ? columns[pair.leads] : 0
    if (!pair || column === 0) add(name, says, text, face)
    else if (pair.leads === 'first') {
      add(name, says, pair.last, page.text, { x: column + size, width: width - column - size })
      add(value, says, pair.first, page.strong, { width: column })
    } else {
      add(name, says, pair.first, page.text, { width: width - column - size })
      add(value, says, pair.last, page.strong, { x: width - column, width: column, align: 'right' })
    }
    endRow(betweenRows)
  }
  return { size, blocks, fits }
}

/** What blocks fill from the first to the last of them. */
export const heightIn = (blocks: readonly TextBlock[]): number =>
  blocks.length === 0 ? 0 : Math.max(...blocks.map(bottomOf)) - Math.min(...blocks.map(({ y }) => y))

export const movedDown = <Block extends { readonly y: number }>(
  blocks: readonly Block[],
  by: number,
): readonly Block[] => blocks.map((block) => ({ ...block, y: block.y + by }))
