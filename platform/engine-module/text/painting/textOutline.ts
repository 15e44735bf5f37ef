import type { CanvasKit, Path } from 'canvaskit-wasm'
import { combinePaths } from '../../drawing'
import { Failure } from '../../native/Failure'
import { addLetters, fontOf } from '../fonts/fontOf'
import type { Texts } from '../Texts'
import type { FramedText } from '../textInFrame'
import type { FaceOf } from './drawGlyphs'
import { eachGlyphRun } from './glyphRuns'

/**
 * The outline of all letters as one shape: many fonts draw them in parts that lie over each other. Emoji are pictures and have none.
 * The caller deletes it.
 */
export function textOutline(
  kit: CanvasKit,
  { emojiUri, openFonts }: Pick<Texts, 'emojiUri' | 'openFonts'>,
  faceOf: FaceOf,
  framed: FramedText,
): Path {
  const builder = new kit.PathBuilder()
  eachGlyphRun({ kit }, framed, (run) => {
    const { files, ...face } = faceOf(run)
    const letters = { ...face, files: files.filter((file) => file !== emojiUri) }
    const font = fontOf(letters, run.texts(), (file) => {
      const font = openFonts.find(file)
      if (!font) throw new Failure('The fonts of a text are still being opened. Try again in a moment.')
      return font
    })
    if (font) addLetters(kit, builder, { ...run, size: run.font.getSize(), variation: face.variation }, font)
  })
  const nothing = new kit.PathBuilder().detachAndDelete()
  return combinePaths(kit, [builder.detachAndDelete(), nothing], 'Union')
}
