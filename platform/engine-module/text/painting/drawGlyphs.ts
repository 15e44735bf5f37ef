import type { Paint } from 'canvaskit-wasm'
import type { Blocks } from '../../document'
import { type Face, type Painting, paintColor } from '../../drawing'
import type { FramedText } from '../textInFrame'
import { eachGlyphRun, type GlyphRun } from './glyphRuns'

/** Tells in which font files the letters of a look are found. */
export type FaceOf = (run: Pick<GlyphRun, 'family' | 'look'>) => Face

/** Draws a text letter by letter: in the letters' own colours, or all with one paint. */
export function drawGlyphs(
  painting: Painting,
  blocks: Blocks,
  framed: FramedText,
  faces: () => FaceOf,
  paint?: Paint,
): void {
  const { canvas, kit, own, tell } = painting
  const faceOf = tell && faces()
  eachGlyphRun(painting, framed, (run) => {
    const { glyphs, forms, widths, font } = run
    const blob = own(kit.TextBlob.MakeFromRSXformGlyphs([...glyphs], [...forms], font))
    const letters = faceOf && { face: faceOf(run), size: font.getSize(), texts: run.texts(), glyphs, forms, widths }
    if (letters) tell?.(blob, { type: 'letters', letters })
    canvas.drawTextBlob(blob, 0, 0, paint ?? colored(painting, blocks, run))
  })
}

function colored({ kit, own }: Painting, blocks: Blocks, { look }: GlyphRun): Paint {
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setColor(paintColor(kit, blocks, look.color))
  return paint
}
