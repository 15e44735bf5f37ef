import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import { pngFile, pngHeader } from 'editor-kit/pictures'
import { zlibSync } from 'fflate'
import { type Grade, tableTiles } from '../sources/looks'

/**
 * A colour table as a picture of tiles: red grows to the right within each, green downwards, and blue from tile to tile, row by
 * row.
 */
export function colorTable(grade: Grade): Uint8Array {
  const steps = tableTiles ** 2
  const side = tableTiles * steps
  const rows = new Uint8Array(side * (side * 3 + 1))
  for (let y = 0; y < side; y++) {
    // Each row begins with the number of its filter: every pixel tells how it differs from the one to its left, which packs best.
    const start = y * (side * 3 + 1)
    rows[start] = 1
    let left = [0, 0, 0]
    for (let x = 0; x < side; x++) {
      const blue = Math.floor(y / steps) * tableTiles + Math.floor(x / steps)
      const graded = grade((x % steps) / (steps - 1), (y % steps) / (steps - 1), blue / (steps - 1))
      const pixel = graded.map((channel) => Math.round(clamp(channel, 0, 1) * 255))
      rows.set(
        pixel.map((channel, place) => channel - itemAt(left, place)),
        start + 1 + x * 3,
      )
      left = pixel
    }
  }
  return pngFile([
    pngHeader({ width: side, height: side }, false),
    { type: 'IDAT', data: zlibSync(rows, { level: 9 }) },
  ])
}
