import type { BlockId } from 'editor-kit/module'

export interface DropPlace {
  readonly page: BlockId
  readonly isAfter: boolean
}

interface Row {
  readonly page: BlockId
  /** Along the strip. */
  readonly middle: number
}

/** Where a page that is let go there would come to stand. */
export function dropPlace(rows: readonly Row[], pointer: number): DropPlace | undefined {
  const next = rows.find(({ middle }) => middle > pointer)
  if (next) return { page: next.page, isAfter: false }
  const last = rows.at(-1)
  return last && { page: last.page, isAfter: true }
}

/** Where a key leads from the page at `index`; nothing for keys that lead nowhere. */
export function nextPageIndex(key: string, index: number, count: number, isVertical: boolean): number | undefined {
  const [previous, next] = arrowsAlong(isVertical)
  const places: Readonly<Record<string, number>> = {
    [previous]: Math.max(0, index - 1),
    [next]: Math.min(count - 1, index + 1),
    Home: 0,
    End: count - 1,
  }
  return places[key]
}

export const arrowsAlong = (isVertical: boolean) =>
  isVertical ? (['ArrowUp', 'ArrowDown'] as const) : (['ArrowLeft', 'ArrowRight'] as const)
