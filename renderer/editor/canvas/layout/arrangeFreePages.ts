import type { Point, Size } from 'basics/geometry'
import { paired } from 'basics/lists'

interface Arrangement {
  readonly positions: readonly Point[]
  /** How many pages stand in each row, from the top. */
  readonly rows: readonly number[]
  /** How large the pages are seen in a view of this aspect. */
  readonly scale: number
}

/** With more pages there would be too many ways to break them into rows. */
const pagesTriedInAllRows = 8

/** Lays pages out in rows so that they are seen as large as can be in a view of this aspect. Their order stays. */
export function arrangeFreePages(pages: readonly Size[], aspect: number): Arrangement {
  const gap = gapBetween(pages)
  const splits = pages.length <= pagesTriedInAllRows ? allSplits(pages) : evenSplits(pages, gap)
  const measured = splits.map((rows) => ({ rows, ...measure(rows, gap) }))
  const scaleOf = ({ width, height }: Size) => Math.min(aspect / width, 1 / height)
  const best = measured.reduce<(typeof measured)[number] | undefined>((former, next) => {
    if (!former) return next
    const [before, now] = [scaleOf(former), scaleOf(next)]
    const isSame = Math.abs(now - before) <= before * 1e-9
    return (isSame ? readsBetter(next.rows, former.rows) : now > before) ? next : former
  }, undefined)
  if (!best || pages.length === 0) return { positions: [], rows: [], scale: 0 }

  const positions: Point[] = []
  let y = 0
  for (const row of best.rows) {
    const { width, height } = measure([row], gap)
    let x = (best.width - width) / 2
    for (const page of row) {
      positions.push({ x, y })
      x += page.width + gap
    }
    y += height + gap
  }
  return { positions, rows: best.rows.map(({ length }) => length), scale: scaleOf(best) }
}

export const gapBetween = (pages: readonly Size[]): number =>
  Math.min(240, Math.max(80, median(pages.map(({ height }) => height)) * 0.08))

type Rows = readonly (readonly Size[])[]

/** Few rows, and of as many the fuller one above. */
function readsBetter(next: Rows, former: Rows): boolean {
  if (next.length !== former.length) return next.length < former.length
  const differing = paired(next, former).find(([row, before]) => row.length !== before.length)
  return !!differing && differing[0].length > differing[1].length
}

function measure(rows: Rows, gap: number): Size {
  const widths = rows.map((row) => sum(row.map(({ width }) => width)) + gap * (row.length - 1))
  const heights = rows.map((row) => Math.max(...row.map(({ height }) => height)))
  return { width: Math.max(...widths), height: sum(heights) + gap * (rows.length - 1) }
}

/** Each bit says whether a page begins a row. */
function allSplits(pages: readonly Size[]): Rows[] {
  return Array.from({ length: 2 ** Math.max(0, pages.length - 1) }, (_, mask) =>
    split(pages, (_, index) => (mask & (1 << (index - 1))) !== 0),
  )
}

/** For each number of rows, those that come nearest to the same width. */
function evenSplits(pages: readonly Size[], gap: number): Rows[] {
  const whole = sum(pages.map(({ width }) => width)) + gap * (pages.length - 1)
  return pages.map((_, index) => {
    const target = whole / (index + 1)
    // The first page has no gap before it.
    let width = -gap
    return split(pages, (page) => {
      const wider = width + gap + page.width
      const breaks = wider > target && wider - target > target - width
      width = breaks ? page.width : wider
      return breaks
    })
  })
}

function split(pages: readonly Size[], beginsRow: (page: Size, index: number) => boolean): Rows {
  const rows: Size[][] = []
  let row: Size[] = []
  for (const [index, page] of pages.entries()) {
    if (beginsRow(page, index) || index === 0) rows.push((row = []))
    row.push(page)
  }
  return rows
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, next) => total + next, 0)

function median(numbers: readonly number[]): number {
  const sorted = numbers.toSorted((a, b) => a - b)
  // One in the middle, or the two around it.
  const middle = sorted.slice(Math.ceil(sorted.length / 2) - 1, Math.floor(sorted.length / 2) + 1)
  return sum(middle) / Math.max(1, middle.length)
}
