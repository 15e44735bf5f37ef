import type { Paint } from 'canvaskit-wasm'
import type { NativeColor, TextDecorationLine } from 'editor-kit/module'
import type { Blocks } from '../../document'
import { alphaOf, type Painting, paintColor, setDashes } from '../../drawing'
import type { CharacterLook } from '../../schema'
import { drawnSize, riseOf } from '../layout/scripts'
import { type FramedText, placeInBlock } from '../textInFrame'

/** In parts of the font size: how far the middle of a line lies below the foot of the letters. */
const depths: Readonly<Record<TextDecorationLine, number | undefined>> = {
  None: undefined,
  Underline: 0.17,
  Strikethrough: -0.27,
  Overline: -0.95,
}

/** Small and raised letters are struck through where they stand. */
const throughLetters = (look: CharacterLook, fontSize: number): number =>
  -0.27 * drawnSize(look, fontSize) - riseOf(look, fontSize)

/** In thicknesses of the line. */
const dashesOf: Readonly<Record<string, readonly number[] | undefined>> = { Dotted: [1, 1.5], Dashed: [4, 2] }

/**
 * Lines under, through and over characters, also where these follow a path. The drawing library knows no paths, and lays two
 * lines on each other.
 */
export function paintDecorations(painting: Painting, blocks: Blocks, framed: FramedText): void {
  const { layout } = framed
  for (const { look, from, to } of stretchesWith(framed, ({ decoration }) => decoration.lines.length > 0)) {
    const { lines, style, underlineColor } = look.decoration
    const fontSize = layout.sizeOf(look)
    // The others keep to their row.
    const depthOf = (line: TextDecorationLine) =>
      line === 'Strikethrough' ? throughLetters(look, fontSize) : (depths[line] ?? 0) * fontSize
    const thickness = fontSize / 14
    const paint = linePaint(painting, blocks, underlineColor ?? look.color, thickness)
    const dashes = style && dashesOf[style]
    if (dashes)
      setDashes(
        painting,
        paint,
        dashes.map((length) => length * thickness),
      )
    const wave = (x: number) => thickness * Math.sin((x * Math.PI) / (thickness * 2))
    for (const { x, y, width, height } of layout.boxesOf(from, to)) {
      const row = layout.lineUnder(y + height / 2)
      // Without the space at which the row was broken.
      const ends = [Math.max(x, row.x), Math.min(x + width, row.x + row.width)] as const
      for (const line of lines) {
        if (depths[line] === undefined) continue
        const middle = row.baseline + depthOf(line)
        const draw = (heightAt: (x: number) => number) => drawLine(painting, framed, ends, heightAt, paint)
        if (style === 'Double') for (const aside of [-thickness, thickness]) draw(() => middle + aside)
        else draw(style === 'Wavy' ? (x) => middle + wave(x) : () => middle)
      }
    }
  }
}

/** The colour behind characters on a path. */
export function paintCharacterGrounds(painting: Painting, blocks: Blocks, framed: FramedText): void {
  const isColored = ({ backgroundColor }: CharacterLook) =>
    alphaOf(paintColor(painting.kit, blocks, backgroundColor)) > 0
  for (const { look, from, to } of stretchesWith(framed, isColored))
    for (const { x, y, width, height } of framed.layout.boxesOf(from, to)) {
      const paint = linePaint(painting, blocks, look.backgroundColor, height)
      drawLine(painting, framed, [x, x + width], () => y + height / 2, paint)
    }
}

interface Stretch {
  readonly from: number
  readonly to: number
  readonly look: CharacterLook
}

/** Characters in a row that look alike. */
function stretchesWith({ layout }: FramedText, isWanted: (look: CharacterLook) => boolean): readonly Stretch[] {
  const stretches: Stretch[] = []
  for (const { look, from, to } of layout.paragraphs.flatMap(({ shown }) => shown.pieces)) {
    const last = stretches.at(-1)
    if (last?.look === look && last.to === from) stretches[stretches.length - 1] = { ...last, to }
    else if (isWanted(look)) stretches.push({ look, from, to })
  }
  return stretches
}

function linePaint({ kit, own }: Painting, blocks: Blocks, color: NativeColor, width: number): Paint {
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setStyle(kit.PaintStyle.Stroke)
  paint.setStrokeJoin(kit.StrokeJoin.Round)
  paint.setStrokeWidth(width)
  paint.setColor(paintColor(kit, blocks, color))
  return paint
}

/** Points for one font size of a line that isn't straight. */
const fineness = 24

/** `heightAt` says how the line would run if the text stood straight. */
function drawLine(
  { canvas, kit, own }: Painting,
  framed: FramedText,
  [from, to]: readonly [from: number, to: number],
  heightAt: (x: number) => number,
  paint: Paint,
): void {
  const steps = Math.max(1, Math.ceil(((to - from) / framed.layout.lineUnder(0).height) * fineness))
  const line = new kit.PathBuilder()
  let isDrawn = false
  for (let step = 0; step <= steps; step++) {
    const x = from + ((to - from) * step) / steps
    const point = placeInBlock(framed, { x, y: heightAt(x) })
    if (point && isDrawn) line.lineTo(point.x, point.y)
    else if (point) line.moveTo(point.x, point.y)
    // A path may end before its text.
    isDrawn = point !== undefined
  }
  canvas.drawPath(own(line.detachAndDelete()), paint)
}
