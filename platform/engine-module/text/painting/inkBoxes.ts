/*
 * Finds the ink of characters by going through the shaped runs of each paragraph. Byte offsets
 * lead to places in the shown text, and these to the characters that `from` and `to` count.
 */
import type { Engine } from '../../Engine'
import type { Box } from '../../geometry'
import type { Stretch } from '../content/paragraphs'
import { riseOf } from '../layout/scripts'
import { boxInBlock, type FramedText } from '../textInFrame'
import { eachRun, positionsByByte } from './glyphRuns'

/** The box around the ink of each visible character of a stretch, in the block's coordinates. */
export function inkBoxes({ kit }: Engine, framed: FramedText, { from, to }: Stretch): readonly Box[] {
  const { layout } = framed
  const { unit, paragraphs } = layout
  const boxes: Box[] = []
  for (const { paragraph, shown, x, drawnTop: top } of paragraphs) {
    const positionOf = positionsByByte(shown.text)
    eachRun({ kit }, paragraph, ({ glyphs, positions, offsets, font }) => {
      const bounds = font.getGlyphBounds(glyphs)
      glyphs.forEach((_, index) => {
        const at = positionOf[offsets[index]!] ?? 0
        const position = shown.keptCharacterAt(at)
        const look = shown.lookAt(at)
        const [left = 0, above = 0, right = 0, below = 0] = bounds.subarray(index * 4, index * 4 + 4)
        // Glyphs without ink, such as spaces, have no width here. `to` itself is left out: 2 to 4
        // takes characters 2 and 3.
        if (right <= left || position < from || position >= to) return
        // Measures of the paragraph become the block's through `unit`. The rise is in the block's
        // already, and is subtracted because y grows downwards.
        const box = boxInBlock(framed, {
          x: (x + positions[index * 2]! + left) * unit,
          y: (top + positions[index * 2 + 1]! + above) * unit - (look ? riseOf(look, layout.sizeOf(look)) : 0),
          width: (right - left) * unit,
          height: (below - above) * unit,
        })
        if (box) boxes.push(box)
      })
    })
  }
  return boxes
}
