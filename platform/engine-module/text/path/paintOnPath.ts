/*
 * Places each glyph of a laid-out text on the path and draws them as blobs that carry a turn and a
 * place per glyph. Within a run the glyphs are first gathered by look, so that one blob and one
 * paint serve all letters of a look; a paint from the caller replaces the looks.
 */
import type { Paint } from 'canvaskit-wasm'
import type { Blocks } from '../../document'
import { type Painting, paintColor } from '../../drawing'
import type { CharacterLook } from '../../schema'
import { eachRun } from '../painting/drawGlyphs'
import { positionsByByte } from '../painting/inkBoxes'
import { type FramedText, placeGlyph } from '../textInFrame'

/** Draws a line of text letter by letter along its path: in the letters' own colours, or all with one paint. */
export function paintOnPath(painting: Painting, blocks: Blocks, framed: FramedText, paint?: Paint): void {
  const { canvas, kit } = painting
  const { unit, paragraphs } = framed.layout
  for (const { paragraph, shown, x, drawnTop } of paragraphs) {
    const positionOf = positionsByByte(shown.text)
    // Glyph offsets count bytes while pieces begin at text positions; the last piece that begins
    // at or before the letter gives its look.
    const lookAt = (byte: number): CharacterLook | undefined =>
      shown.pieces.findLast(({ at }) => at <= (positionOf[byte] ?? 0))?.look
    eachRun(painting, paragraph, ({ glyphs, positions, offsets, font }) => {
      // Measured before the font is scaled: the widths are multiplied by unit below, which would
      // otherwise count twice.
      const widths = font.getGlyphWidths(glyphs)
      font.setSize(font.getSize() * unit)
      const rows = new Map<CharacterLook | undefined, { glyphs: number[]; forms: number[] }>()
      glyphs.forEach((glyph, index) => {
        const origin = { x: (x + positions[index * 2]!) * unit, y: (drawnTop + positions[index * 2 + 1]!) * unit }
        const place = placeGlyph(framed, origin, widths[index]! * unit)
        // A glyph without a place on the path is left out.
        if (!place) return
        const look = paint ? undefined : lookAt(offsets[index]!)
        const row = rows.get(look) ?? { glyphs: [], forms: [] }
        rows.set(look, row)
        row.glyphs.push(glyph)
        // Cosine, sine, x and y: four numbers for each glyph, in the order of the glyphs.
        row.forms.push(place.cos, place.sin, place.x, place.y)
      })
      for (const [look, { glyphs, forms }] of rows) {
        const blob = painting.own(kit.TextBlob.MakeFromRSXformGlyphs(glyphs, forms, font))
        canvas.drawTextBlob(blob, 0, 0, paint ?? colored(painting, blocks, look))
      }
    })
  }
}

function colored({ kit, own }: Painting, blocks: Blocks, look: CharacterLook | undefined): Paint {
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  if (look) paint.setColor(paintColor(kit, blocks, look.color))
  return paint
}
