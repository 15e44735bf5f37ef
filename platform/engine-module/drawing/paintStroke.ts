import type { Paint, Path } from 'canvaskit-wasm'
import { drawnDashes } from '../appearance/strokeOperations'
import type { Block, Blocks } from '../document'
import type { Size } from '../geometry'
import { paintColor } from './fillPainters'
import type { Painting } from './Painters'

/** What a stroke goes along: the outline of a shape, or the edges of letters. */
export interface Edges {
  draw(paint: Paint): void
  /** Draws on one side of them alone. */
  keepTo(side: 'Inner' | 'Outer', draw: () => void): void
}

/** Draws the stroke of a block along its edges: over them, or on one side at twice the width. */
export function paintStroke(painting: Painting, blocks: Blocks, block: Block, size: Size, edges: Edges): void {
  const { values } = block
  const width = values['stroke/width']
  if (!values['stroke/enabled'] || width <= 0) return
  const paint = strokePaint(painting, blocks, block, size)
  const position = isLine(blocks, block) ? 'Center' : values['stroke/position']
  if (position === 'Center') {
    edges.draw(paint)
    return
  }
  paint.setStrokeWidth(width * 2)
  edges.keepTo(position, () => edges.draw(paint))
}

const isLine = (blocks: Blocks, { values }: Block) => blocks.get(values.shape)?.type.name === 'shape/line'

export function edgesOf(painting: Painting, blocks: Blocks, block: Block, outline: Path, size: Size): Edges {
  const { canvas, kit } = painting
  const { strokeStartCap, strokeEndCap } = block.values
  const hasTwoCaps = isLine(blocks, block) && strokeStartCap !== strokeEndCap && drawnDashes(block).length === 0
  return {
    draw: (paint) => (hasTwoCaps ? paintEnds(painting, block, outline, paint, size) : canvas.drawPath(outline, paint)),
    keepTo(side, draw) {
      canvas.save()
      canvas.clipPath(outline, side === 'Inner' ? kit.ClipOp.Intersect : kit.ClipOp.Difference, true)
      draw()
      canvas.restore()
    },
  }
}

function strokePaint(painting: Painting, blocks: Blocks, block: Block, size: Size): Paint {
  const { kit } = painting
  const { values } = block
  const paint = painting.own(new kit.Paint())
  const dashes = drawnDashes(block)
  const cap = dashes.length > 0 ? values.strokeDashStartCap : values.strokeStartCap
  paint.setAntiAlias(true)
  paint.setStyle(kit.PaintStyle.Stroke)
  paint.setColor(paintColor(kit, blocks, values['stroke/color']))
  paint.setStrokeWidth(values['stroke/width'])
  paint.setStrokeCap(kit.StrokeCap[cap])
  paint.setStrokeJoin(kit.StrokeJoin[values['stroke/cornerGeometry']])
  if (dashes.length > 0) setDashes(painting, paint, dashes, values.strokeDashOffset)
  const fill = blocks.get(values.strokeFill)
  const shader = fill && painting.painters.fills.get(fill.type.name)?.(painting, fill, block, size)
  if (shader) paint.setShader(painting.own(shader))
  return paint
}

/** Lengths on and off in turn. */
export function setDashes({ kit, own, tell }: Painting, paint: Paint, lengths: readonly number[], offset = 0): void {
  const effect = own(kit.PathEffect.MakeDash([...lengths], offset))
  tell?.(effect, { type: 'dashes', lengths, offset })
  paint.setPathEffect(effect)
}

/** A paint has one cap for both ends, so each half of the line is drawn with its own. */
function paintEnds({ canvas, kit }: Painting, { values }: Block, line: Path, paint: Paint, { width }: Size): void {
  const far = width + values['stroke/width'] * 2
  for (const [cap, left, right] of [
    [values.strokeStartCap, -far, width / 2],
    [values.strokeEndCap, width / 2, width + far],
  ] as const) {
    canvas.save()
    canvas.clipRect(kit.LTRBRect(left, -far, right, far), kit.ClipOp.Intersect, false)
    paint.setStrokeCap(kit.StrokeCap[cap])
    canvas.drawPath(line, paint)
    canvas.restore()
  }
}
