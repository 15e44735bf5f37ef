import type { Font, Paint, Paragraph } from 'canvaskit-wasm'
import type { Painting } from '../../drawing'
import type { TextLayout } from '../layout/TextLayout'

/** Glyphs of one font in a row; `positions` are x and y in turn, in the paragraph's coordinates. */
interface Glyphs {
  readonly glyphs: Uint16Array
  readonly positions: Float32Array
  /** Where each glyph's text begins, in bytes of the paragraph in UTF-8. */
  readonly offsets: Uint32Array
  readonly font: Font
}

/** Draws all characters with one paint, for strokes and shadows. */
export function drawGlyphs(painting: Painting, { paragraphs }: TextLayout, paint: Paint): void {
  const draw = (paragraph: Paragraph, x: number, y: number) =>
    eachRun(painting, paragraph, ({ glyphs, positions, font }) =>
      painting.canvas.drawGlyphs(glyphs, positions, x, y, font, paint),
    )
  for (const laid of paragraphs) {
    draw(laid.paragraph, laid.x, laid.drawnTop)
    if (laid.marker) draw(laid.marker.paragraph, laid.markerX, laid.drawnTop)
  }
}

/** The library makes the fonts of shaped lines anew for each asker, who has to delete them. */
export function eachRun({ kit }: Pick<Painting, 'kit'>, paragraph: Paragraph, visit: (run: Glyphs) => void): void {
  for (const { runs } of paragraph.getShapedLines())
    for (const { typeface, size, fakeBold, glyphs, positions, offsets } of runs) {
      const font = new kit.Font(typeface, size)
      font.setSubpixel(true)
      font.setEmbolden(fakeBold)
      font.setHinting(kit.FontHinting.None)
      visit({ glyphs, positions: positions.subarray(0, glyphs.length * 2), offsets, font })
      font.delete()
      typeface.delete()
    }
}
