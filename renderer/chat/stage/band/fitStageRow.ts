/** How large tiles can be: geometry of the generation stage, in pixels. */

export interface StageEntry {
  /** Width divided by height; 1 where it is not known. */
  readonly ratio?: number | null
  readonly failed?: boolean | null
}

export interface Room {
  /** 0 while the stage isn't measured. */
  readonly width: number
  readonly height: number
}

interface StageRow {
  readonly height: number
  readonly rows: 1 | 2
  /** The entry that begins the second row. */
  readonly breakAt?: number
  readonly widths: readonly number[]
}

const largestTile = 184
const smallestTile = 56
const reserve = { row: 24, entry: 12 }
const share = { oneRow: 0.4, eachOfTwo: 0.25, large: 0.62 }

export const ratioOf = ({ ratio }: StageEntry): number => ratio ?? 1

/** Fits entries into one row, or into two where a single one would make them too small to see. */
export function fitStageRow(entries: readonly StageEntry[], room: Room, large = false): StageRow {
  const shown = entries.filter(({ failed }) => !failed)
  const single = large
    ? tileHeight(shown, room, share.large, Number.POSITIVE_INFINITY)
    : tileHeight(shown, room, share.oneRow)
  if (single >= smallestTile || shown.length < 2) return row(entries, single)
  const half = Math.ceil(shown.length / 2)
  const halves = [shown.slice(0, half), shown.slice(half)].map((entries) => tileHeight(entries, room, share.eachOfTwo))
  return {
    ...row(entries, Math.min(...halves)),
    rows: 2,
    breakAt: entries.findIndex((entry) => entry === shown[half - 1]) + 1,
  }
}

function tileHeight(entries: readonly StageEntry[], room: Room, heightShare: number, cap = largestTile): number {
  const ratios = entries.reduce((sum, entry) => sum + ratioOf(entry), 0)
  if (ratios === 0 || room.width <= 0) return largestTile
  const byHeight = room.height > 0 ? room.height * heightShare : largestTile
  return Math.min(cap, byHeight, Math.floor((room.width - reserve.row - reserve.entry * entries.length) / ratios))
}

function row(entries: readonly StageEntry[], fitted: number): StageRow {
  const height = Math.max(smallestTile, Math.round(fitted))
  return { height, rows: 1, widths: entries.map((entry) => widthAt(entry, height)) }
}

const widthAt = (entry: StageEntry, height: number) => (entry.failed ? 0 : Math.floor(height * ratioOf(entry)))

const floatingHeight = 88
const floatingGap = 12

interface FloatingTile {
  readonly width: number
  readonly height: number
  /** Distance from the row's right edge. */
  readonly right: number
}

/** One page large in the middle, and the pictures made for it small at the right edge. */
export function fitFloatingRow(
  page: StageEntry,
  items: readonly StageEntry[],
  room: Room,
): { readonly page: StageRow; readonly items: readonly FloatingTile[] } {
  let right = floatingGap
  return {
    page: fitStageRow([page], room, true),
    items: items.map((item) => {
      const tile = { width: widthAt(item, floatingHeight), height: floatingHeight, right }
      if (!item.failed) right += tile.width + floatingGap
      return tile
    }),
  }
}
