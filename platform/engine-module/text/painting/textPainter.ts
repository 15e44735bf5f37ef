import type { Paint, Path } from 'canvaskit-wasm'
import type { NativeColor } from 'editor-kit/module'
import { type Block, type Blocks, sameValue } from '../../document'
import { type ContentPainter, type Edges, edgesOf, type Painting, paintColor, paintStroke } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, type Size, union } from '../../geometry'
import { Failure } from '../../native/Failure'
import { hasEmoji } from '../content/positions'
import { riseOf } from '../layout/scripts'
import type { TextLayouts } from '../layout/TextLayouts'
import { type FramedText, hidesLines, textInFrame } from '../textInFrame'
import { drawGlyphs, type FaceOf } from './drawGlyphs'
import { paintCharacterGrounds, paintDecorations } from './paintDecorations'
import { textOutline } from './textOutline'

/** Draws a text: the box behind it, its characters, and the stroke along them. */
export const textPainter = (
  engine: Engine,
  layouts: TextLayouts,
  facesOf: (block: Block) => FaceOf,
): ContentPainter => ({
  outline: (kit, block, size) =>
    textOutline(kit, engine.texts, facesOf(block), textInFrame(engine, layouts, block, size)),
  paint(painting, block, size) {
    const { canvas } = painting
    const framed = textInFrame(engine, layouts, block, size)
    paintBackground(engine, painting, block, groundOf(block, framed, size))
    canvas.save()
    if (hidesLines(block)) clipToLines(painting, framed, size)
    const { blocks } = engine
    const source = { block: block.id, faces: () => facesOf(block) }
    const draw = (paint?: Paint) => drawGlyphs(painting, blocks, framed, source, paint)
    const outline = block.values['stroke/enabled']
      ? outlineIfKnown(() => painting.own(textOutline(painting.kit, engine.texts, facesOf(block), framed)))
      : undefined
    const paintEdges = () => {
      const edges = outline ? edgesOf(painting, block, outline) : edgesOfLetters(painting, draw)
      const isHidden = isSolid(engine, painting, block, framed)
      paintStroke(painting, blocks, block, size, isHidden ? hiddenInside(edges) : edges)
    }
    const isBehind = block.values['stroke/position'] === 'Outer'
    if (isBehind) paintEdges()
    const color = outline && !painting.tell ? onlyColorOf(framed) : undefined
    // A graphics card puts small letters beside their places, and the ground would shine through between them and their stroke.
    const fill = outline && color ? () => canvas.drawPath(outline, filling(painting, blocks, color)) : draw
    if (block.values['fill/enabled']) paintFill(engine, painting, block, framed, size, fill)
    if (!isBehind) paintEdges()
    canvas.restore()
  },
})

/** Emoji have others. */
function onlyColorOf({ layout }: FramedText): NativeColor | undefined {
  const pieces = layout.paragraphs.flatMap(({ shown }) => shown.pieces)
  const color = pieces[0]?.look.color
  return pieces.every(({ look, text }) => sameValue(look.color, color) && !hasEmoji(text)) ? color : undefined
}

function filling({ kit, own }: Painting, blocks: Blocks, color: NativeColor): Paint {
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setColor(paintColor(kit, blocks, color))
  return paint
}

/** A caption's frame has room for the longest lines; what lies behind it ends with the present ones. */
const groundOf = ({ type }: Block, { lines, origin }: FramedText, size: Size): Box => {
  const around = type.name === 'caption' ? union(lines) : undefined
  return around ? { ...around, x: around.x + origin.x, y: around.y + origin.y } : { x: 0, y: 0, ...size }
}

function paintBackground({ blocks }: Engine, painting: Painting, { values }: Block, ground: Box): void {
  if (!values['backgroundColor/enabled']) return
  const { canvas, kit } = painting
  const paint = painting.own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setColor(paintColor(kit, blocks, values['backgroundColor/color']))
  const box = kit.LTRBRect(
    ground.x - values['backgroundColor/paddingLeft'],
    ground.y - values['backgroundColor/paddingTop'],
    ground.x + ground.width + values['backgroundColor/paddingRight'],
    ground.y + ground.height + values['backgroundColor/paddingBottom'],
  )
  const radius = values['backgroundColor/cornerRadius']
  canvas.drawRRect(kit.RRectXY(box, radius, radius), paint)
}

/** Lines are hidden as a whole, and keep what hangs out of them sideways. */
function clipToLines({ canvas, kit }: Painting, { lines, origin }: FramedText, { width }: Size): void {
  const [first, last] = [lines[0], lines.at(-1)]
  const [top, bottom] = first && last ? [first.y, last.y + last.height] : [0, 0]
  canvas.clipRect(kit.LTRBRect(-width, origin.y + top, 2 * width, origin.y + bottom), kit.ClipOp.Intersect, true)
}

/** In the colours of the characters, unless the block has a picture or gradient as its fill. */
function paintFill(
  { blocks }: Engine,
  painting: Painting,
  block: Block,
  framed: FramedText,
  size: Size,
  drawLetters: () => void,
): void {
  const { canvas, kit, painters } = painting
  const fill = blocks.get(block.values.fill)
  const shader =
    fill && fill.type.name !== 'fill/color'
      ? painters.fills.get(fill.type.name)?.(painting, fill, block, size)
      : undefined
  if (shader) canvas.saveLayer()
  if (framed.bend || painting.tell || isRaised(framed) || block.values['stroke/enabled']) {
    paintCharacterGrounds(painting, blocks, framed)
    drawLetters()
  } else paintParagraphs(painting, framed)
  paintDecorations(painting, blocks, framed)
  if (!shader) return
  const paint = painting.own(new kit.Paint())
  paint.setShader(painting.own(shader))
  paint.setBlendMode(kit.BlendMode.SrcIn)
  // Farther than any letter reaches out of the frame; without an end the picture of the block would have none either.
  const { width, height } = size
  canvas.drawRect(kit.LTRBRect(-width, -height, 2 * width, 2 * height), paint)
  canvas.restore()
}

const isRaised = ({ layout }: FramedText): boolean =>
  layout.paragraphs.some(({ shown }) => shown.pieces.some(({ look }) => riseOf(look, 1) !== 0))

/** The library's own way, several times as quick. It knows no paths, and tells nobody of the letters. */
function paintParagraphs({ canvas }: Painting, { layout, origin }: FramedText): void {
  canvas.save()
  canvas.translate(origin.x, origin.y)
  canvas.scale(layout.unit, layout.unit)
  for (const laid of layout.paragraphs) {
    canvas.drawParagraph(laid.paragraph, laid.x, laid.drawnTop)
    if (laid.marker) canvas.drawParagraph(laid.marker.paragraph, laid.markerX, laid.drawnTop)
  }
  canvas.restore()
}

/** Nothing while their fonts are still being opened, and where these can be drawn with but not read. */
function outlineIfKnown(trace: () => Path): Path | undefined {
  try {
    return trace()
  } catch (error) {
    if (error instanceof Failure) return undefined
    throw error
  }
}

/** The letters will hide what lies inside them. Cut away, it would leave a fine line of the ground around them. */
const hiddenInside = ({ draw, keepTo }: Edges): Edges => ({
  draw,
  keepTo: (side, paint) => (side === 'Outer' ? paint() : keepTo(side, paint)),
})

/** Letter by letter. What lies on the other side is taken away again. */
function edgesOfLetters({ canvas, kit, own }: Painting, drawLetters: (paint: Paint) => void): Edges {
  const letters = own(new kit.Paint())
  letters.setAntiAlias(true)
  return {
    draw: drawLetters,
    keepTo(side, draw) {
      canvas.saveLayer()
      if (side === 'Outer') {
        draw()
        letters.setBlendMode(kit.BlendMode.DstOut)
        drawLetters(letters)
      } else {
        drawLetters(letters)
        const inside = own(new kit.Paint())
        inside.setBlendMode(kit.BlendMode.SrcIn)
        canvas.saveLayer(inside)
        draw()
        canvas.restore()
      }
      canvas.restore()
    },
  }
}

/** Nothing can be seen through the letters. */
function isSolid({ blocks }: Engine, { kit }: Painting, { values }: Block, { layout }: FramedText): boolean {
  if (!values['fill/enabled'] || blocks.get(values.fill)?.type.name !== 'fill/color') return false
  return layout.paragraphs.every(
    ({ shown }) =>
      !hasEmoji(shown.text) && shown.pieces.every(({ look }) => paintColor(kit, blocks, look.color)[3] === 1),
  )
}
