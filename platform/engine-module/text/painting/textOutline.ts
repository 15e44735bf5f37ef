import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Font } from 'opentype.js'
import { Failure } from '../../native/Failure'
import type { CharacterLook } from '../../schema'
import type { OpenFonts } from '../fonts/OpenFonts'
import { variationsOf } from '../layout/buildParagraph'
import { type FramedText, placeGlyph } from '../textInFrame'
import { eachRun } from './drawGlyphs'
import { positionsByByte } from './inkBoxes'

/** The files in which the glyphs of a text are looked for, one after the other. */
type FilesOf = (look: CharacterLook) => readonly string[]

/** The outlines of all letters as one path. Emoji are pictures and have none. The caller deletes it. */
export function textOutline(kit: CanvasKit, fonts: OpenFonts, filesOf: FilesOf, framed: FramedText): Path {
  const { unit, paragraphs } = framed.layout
  const builder = new kit.PathBuilder()
  for (const { paragraph, shown, x, drawnTop } of paragraphs) {
    const positionOf = positionsByByte(shown.text)
    eachRun({ kit }, paragraph, ({ glyphs, positions, offsets, font: drawn }) => {
      const size = drawn.getSize() * unit
      const widths = drawn.getGlyphWidths(glyphs)
      const first = positionOf[offsets[0]!] ?? 0
      const look = shown.pieces.findLast(({ at }) => at <= first)?.look
      const letter = String.fromCodePoint(shown.text.codePointAt(first) ?? 32)
      const font = look && fontWith(fonts, filesOf(look), letter)
      if (!font) return
      const variation = Object.fromEntries(variationsOf(look.font).map(({ axis, value }) => [axis, value]))
      glyphs.forEach((glyph, index) => {
        const origin = { x: (x + positions[index * 2]!) * unit, y: (drawnTop + positions[index * 2 + 1]!) * unit }
        const place = placeGlyph(framed, origin, widths[index]! * unit)
        const data = font.glyphs.get(glyph).getPath(0, 0, size, { variation }, font).toPathData(4)
        const outline = place && data ? kit.Path.MakeFromSVGString(data) : null
        if (place && outline)
          builder.addPath(outline, place.cos, -place.sin, place.x, place.sin, place.cos, place.y, 0, 0, 1)
        outline?.delete()
      })
    })
  }
  return builder.detachAndDelete()
}

/** The first font that has a letter, as the drawing library looks for it. */
function fontWith(fonts: OpenFonts, uris: readonly string[], letter: string): Font | undefined {
  for (const uri of uris) {
    const font = fonts.find(uri)
    if (!font) throw new Failure('The fonts of a text are still being opened. Try again in a moment.')
    if (font.charToGlyphIndex(letter) > 0) return font
  }
  return undefined
}
