import { fitFloatingRow, fitStageRow, type Room, type StageEntry } from './fitStageRow'

export interface TilePlace {
  readonly width: number
  readonly height: number
  /** Distance from the row's right edge, for a tile that floats over the row. */
  readonly right?: number
}

interface StageLayout {
  /** One page fills most of the stage. */
  readonly large: boolean
  readonly rows: 1 | 2
  readonly tileHeight: number
  readonly rowHeight: number
  readonly items: readonly TilePlace[]
  readonly pages: readonly TilePlace[]
  /** The page that begins the second row. */
  readonly breakAt?: number
}

const rowGap = 12

/** Places generated items and pages. A single page that can be seen stands large, if it may, with the items at its side. */
export function stageLayout(
  items: readonly StageEntry[],
  pages: readonly (StageEntry & { readonly url?: string })[],
  room: Room,
  allowLarge: boolean,
): StageLayout {
  const [first] = pages
  const large = allowLarge && pages.length === 1 && !!first?.url
  if (first && large && items.length > 0) {
    const { page, items: floating } = fitFloatingRow(first, items, room)
    const [width = 0] = page.widths
    const place = { width, height: page.height }
    return { large, rows: 1, tileHeight: page.height, rowHeight: page.height, items: floating, pages: [place] }
  }
  // A failed tile keeps its place, so the fit doesn't hear of failures.
  const entries = [...items, ...pages].map(({ ratio }) => ({ ratio }))
  const { height, rows, breakAt, widths } = fitStageRow(entries, room, large)
  const places = widths.map((width) => ({ width, height }))
  return {
    large,
    rows,
    tileHeight: height,
    rowHeight: height * rows + (rows === 2 ? rowGap : 0),
    items: places.slice(0, items.length),
    pages: places.slice(items.length),
    breakAt: breakAt === undefined ? undefined : breakAt - items.length,
  }
}
