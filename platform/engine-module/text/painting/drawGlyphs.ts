/*
 * Draws a framed text run by run, each as one blob in which every glyph has its own turn and
 * place. `eachGlyphRun` lends the font only for the length of a visit, so the blob is made and
 * drawn within it. Where the painting has `tell`, it hears of the letters before they are drawn.
 */
import type { Paint } from 'canvaskit-wasm'
import type { BlockId } from 'editor-kit/module'
import type { Blocks } from '../../document'
import { type Face, overprinted, type Painting, paintColor } from '../../drawing'
import type { FramedText } from '../textInFrame'
import { eachGlyphRun, type GlyphRun } from './glyphRuns'

/** Tells in which font files the letters of a look are found. */
export type FaceOf = (run: Pick<GlyphRun, 'family' | 'look'>) => Face

interface LetterSource {
  readonly block: BlockId
  readonly faces: () => FaceOf
}

/** Draws a text letter by letter: in the letters' own colours, or all with one paint. */
export function drawGlyphs(
  painting: Painting,
  blocks: Blocks,
  framed: FramedText,
  { block, faces }: LetterSource,
  paint?: Paint,
): void {
  const { canvas, kit, own, tell } = painting
  const faceOf = tell && faces()
  const isOverprinted = blocks.get(block)?.values.fillOverprint === true
  eachGlyphRun(painting, framed, (run) => {
    const { glyphs, forms, widths, font } = run
    const blob = own(kit.TextBlob.MakeFromRSXformGlyphs([...glyphs], [...forms], font))
    if (faceOf) {
      // `texts` hands out each text once: a second call for the same run would give empty strings.
      const letters = { block, face: faceOf(run), size: font.getSize(), texts: run.texts(), glyphs, forms, widths }
      tell(blob, { type: 'letters', letters })
    }
    // The forms already hold places in the block, hence 0, 0. A given `paint` also sets aside the
    // overprint.
    canvas.drawTextBlob(blob, 0, 0, paint ?? colored(painting, blocks, run, isOverprinted))
  })
}

function colored({ kit, own }: Painting, blocks: Blocks, { look }: GlyphRun, isOverprinted: boolean): Paint {
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setColor(overprinted(paintColor(kit, blocks, look.color), isOverprinted))
  return paint
}
