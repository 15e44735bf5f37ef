import type { Box, Size } from '../../geometry'

/** Some of a picture's rows, counted from above. */
export interface Strip {
  readonly from: number
  readonly rows: number
}

/** As many pixels as a poster of A2 has at 300 to the inch. */
export const mostAtOnce = 4e7

/** Parts of a picture that each need little memory. Each goes on beneath the next, so that no line is seen between them. */
export function stripsOf({ width, height }: Size, most = mostAtOnce): readonly Strip[] {
  const rows = Math.max(1, Math.floor(most / width))
  return Array.from({ length: Math.ceil(height / rows) }, (_, index) => {
    const from = index * rows
    return { from, rows: Math.min(height - from, rows + 1) }
  })
}

/** Where a strip lies in the area of its picture. On paper that is counted from below. */
export function placeOfStrip(area: Box, { from, rows }: Strip, height: number, isPaper = false): Box {
  const before = isPaper ? height - from - rows : from
  return { ...area, y: area.y + (area.height * before) / height, height: (area.height * rows) / height }
}
