import type { Paint, Path } from 'canvaskit-wasm'
import { drawnDashes } from '../../appearance/strokeOperations'
import type { Block } from '../../document'
import { type ContentPainter, type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, type Size, union } from '../../geometry'
import type { TextLayout } from '../layout/TextLayout'
import type { TextLayouts } from '../layout/TextLayouts'
import { paintOnPath } from '../path/paintOnPath'
import { type FramedText, hidesLines, textInFrame } from '../textInFrame'
import { drawGlyphs } from './drawGlyphs'
import { paintCharacterGrounds, paintDecorations } from './paintDecorations'

type TextOutline = (block: Block, framed: FramedText) => Path

/** Draws a text: the box behind it, its characters, and the stroke along them. */
export const textPainter = (engine: Engine, layouts: TextLayouts, outline: TextOutline): ContentPainter => ({
  outline: (_kit, block, size) => outline(block, textInFrame(engine, layouts, block, size)),
  paint(painting, block, size, paint) {
    const { canvas } = painting
    const framed = textInFrame(engine, layouts, block, size)
    if (!paint) paintBackground(engine, painting, block, groundOf(block, framed, size))
    canvas.save()
    if (hidesLines(block)) clipToLines(painting, framed, size)
    if (paint) drawAlike(engine, painting, framed, paint)
    else paintCharacters(engine, painting, block, framed, size)
    canvas.restore()
  },
})

function inLayout({ canvas }: Painting, { layout, origin }: FramedText, draw: (layout: TextLayout) => void): void {
  canvas.save()
  canvas.translate(origin.x, origin.y)
  canvas.scale(layout.unit, layout.unit)
  draw(layout)
  canvas.restore()
}

/** All characters with one paint. */
function drawAlike({ blocks }: Engine, painting: Painting, framed: FramedText, paint: Paint): void {
  if (framed.bend) paintOnPath(painting, blocks, framed, paint)
  else inLayout(painting, framed, (layout) => drawGlyphs(painting, layout, paint))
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

function paintCharacters(engine: Engine, painting: Painting, block: Block, framed: FramedText, size: Size): void {
  const { values } = block
  const stroke = strokePaint(engine, painting, block, framed.bend ? 1 : framed.layout.unit)
  const position = values['stroke/position']
  if (stroke && position === 'Outer') paintStrokeOutside(engine, painting, framed, stroke)
  if (values['fill/enabled']) paintFill(engine, painting, block, framed, size)
  if (stroke && position === 'Inner') paintStrokeInside(engine, painting, framed, stroke)
  if (stroke && position === 'Center') drawAlike(engine, painting, framed, stroke)
}

/** In the colours of the characters, unless the block has a picture or gradient as its fill. */
function paintFill({ blocks }: Engine, painting: Painting, block: Block, framed: FramedText, size: Size): void {
  const { canvas, kit, painters } = painting
  const fill = blocks.get(block.values.fill)
  const shader =
    fill && fill.type.name !== 'fill/color'
      ? painters.fills.get(fill.type.name)?.(painting, fill, block, size)
      : undefined
  if (shader) canvas.saveLayer()
  if (framed.bend) {
    paintCharacterGrounds(painting, blocks, framed)
    paintOnPath(painting, blocks, framed)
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

function paintParagraphs(painting: Painting, framed: FramedText): void {
  const { canvas } = painting
  inLayout(painting, framed, ({ paragraphs }) => {
    for (const laid of paragraphs) {
      canvas.drawParagraph(laid.paragraph, laid.x, laid.drawnTop)
      if (laid.marker) canvas.drawParagraph(laid.marker.paragraph, laid.markerX, laid.drawnTop)
    }
  })
}

function strokePaint({ blocks }: Engine, painting: Painting, block: Block, unit: number): Paint | undefined {
  const { kit } = painting
  const { values } = block
  const width = values['stroke/width'] / unit
  if (!values['stroke/enabled'] || width <= 0) return undefined
  const paint = painting.own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setStyle(kit.PaintStyle.Stroke)
  paint.setColor(paintColor(kit, blocks, values['stroke/color']))
  // The half on the other side is cut off.
  paint.setStrokeWidth(values['stroke/position'] === 'Center' ? width : width * 2)
  paint.setStrokeJoin(kit.StrokeJoin[values['stroke/cornerGeometry']])
  const dashes = drawnDashes(block)
  if (dashes.length > 0) {
    paint.setStrokeCap(kit.StrokeCap[values.strokeDashStartCap])
    const lengths = dashes.map((length) => length / unit)
    paint.setPathEffect(painting.own(kit.PathEffect.MakeDash(lengths, values.strokeDashOffset / unit)))
  }
  return paint
}

function paintStrokeOutside(engine: Engine, painting: Painting, framed: FramedText, stroke: Paint): void {
  const { canvas, kit } = painting
  const characters = painting.own(new kit.Paint())
  characters.setAntiAlias(true)
  characters.setBlendMode(kit.BlendMode.DstOut)
  canvas.saveLayer()
  drawAlike(engine, painting, framed, stroke)
  drawAlike(engine, painting, framed, characters)
  canvas.restore()
}

function paintStrokeInside(engine: Engine, painting: Painting, framed: FramedText, stroke: Paint): void {
  const { canvas, kit } = painting
  const characters = painting.own(new kit.Paint())
  characters.setAntiAlias(true)
  const inside = painting.own(new kit.Paint())
  inside.setBlendMode(kit.BlendMode.SrcIn)
  canvas.saveLayer()
  drawAlike(engine, painting, framed, characters)
  canvas.saveLayer(inside)
  drawAlike(engine, painting, framed, stroke)
  canvas.restore()
  canvas.restore()
}
