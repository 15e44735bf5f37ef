import type { Paint } from 'canvaskit-wasm'
import { dashesOf } from '../../appearance'
import type { Block } from '../../document'
import { type ContentPainter, type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import type { Size } from '../../geometry'
import type { TextLayout } from '../layout/TextLayout'
import type { TextLayouts } from '../layout/TextLayouts'
import { type FramedText, hidesLines, textInFrame } from '../textInFrame'
import { drawGlyphs } from './drawGlyphs'

/** Draws a text: the box behind it, its characters, and the stroke along them. */
export const textPainter = (engine: Engine, layouts: TextLayouts): ContentPainter => ({
  paint(painting, block, size, paint) {
    const { canvas } = painting
    const framed = textInFrame(engine, layouts, block, size)
    if (!paint) paintBackground(engine, painting, block, size)
    canvas.save()
    if (hidesLines(block)) clipToLines(painting, framed, size)
    if (paint) inLayout(painting, framed, (layout) => drawGlyphs(painting, layout, paint))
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

function paintBackground({ blocks }: Engine, painting: Painting, { values }: Block, { width, height }: Size): void {
  if (!values['backgroundColor/enabled']) return
  const { canvas, kit } = painting
  const paint = painting.own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setColor(paintColor(kit, blocks, values['backgroundColor/color']))
  const box = kit.LTRBRect(
    -values['backgroundColor/paddingLeft'],
    -values['backgroundColor/paddingTop'],
    width + values['backgroundColor/paddingRight'],
    height + values['backgroundColor/paddingBottom'],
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
  const stroke = strokePaint(engine, painting, block, framed.layout.unit)
  const position = values['stroke/position']
  if (stroke && position === 'Outer') paintStrokeOutside(painting, framed, stroke)
  if (values['fill/enabled']) paintFill(engine, painting, block, framed, size)
  if (stroke && position === 'Inner') paintStrokeInside(painting, framed, stroke)
  if (stroke && position === 'Center') inLayout(painting, framed, (layout) => drawGlyphs(painting, layout, stroke))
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
  inLayout(painting, framed, ({ paragraphs }) => {
    for (const laid of paragraphs) {
      canvas.drawParagraph(laid.paragraph, laid.x, laid.top)
      if (laid.marker) canvas.drawParagraph(laid.marker.paragraph, laid.markerX, laid.top)
    }
  })
  if (!shader) return
  const paint = painting.own(new kit.Paint())
  paint.setShader(painting.own(shader))
  paint.setBlendMode(kit.BlendMode.SrcIn)
  canvas.drawPaint(paint)
  canvas.restore()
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
  const dashes = dashesOf(block)
  if (dashes.length > 0) {
    paint.setStrokeCap(kit.StrokeCap[values.strokeDashStartCap])
    const lengths = dashes.map((length) => length / unit)
    paint.setPathEffect(painting.own(kit.PathEffect.MakeDash(lengths, values.strokeDashOffset / unit)))
  }
  return paint
}

function paintStrokeOutside(painting: Painting, framed: FramedText, stroke: Paint): void {
  const { canvas, kit } = painting
  const characters = painting.own(new kit.Paint())
  characters.setAntiAlias(true)
  characters.setBlendMode(kit.BlendMode.DstOut)
  canvas.saveLayer()
  inLayout(painting, framed, (layout) => {
    drawGlyphs(painting, layout, stroke)
    drawGlyphs(painting, layout, characters)
  })
  canvas.restore()
}

function paintStrokeInside(painting: Painting, framed: FramedText, stroke: Paint): void {
  const { canvas, kit } = painting
  const characters = painting.own(new kit.Paint())
  characters.setAntiAlias(true)
  const inside = painting.own(new kit.Paint())
  inside.setBlendMode(kit.BlendMode.SrcIn)
  canvas.saveLayer()
  inLayout(painting, framed, (layout) => drawGlyphs(painting, layout, characters))
  canvas.saveLayer(inside)
  inLayout(painting, framed, (layout) => drawGlyphs(painting, layout, stroke))
  canvas.restore()
  canvas.restore()
}
