/*
 * Turns a block's stroke values into one paint and lets the edges draw with it. `paintStroke`
 * settles width and side, while an `Edges` object knows how to draw and clip; `edgesOf` makes one
 * for an outline. Usually the paint strokes the outline itself, with its own cap, join and dash
 * effect. Where the two ends differ, the same paint becomes a fill for the area that `strokeArea`
 * works out.
 */
import type { Paint, Path } from 'canvaskit-wasm'
import { drawnDashes } from '../appearance/strokeOperations'
import type { Block, Blocks } from '../document'
import type { Size } from '../geometry'
import { overprinted, paintColor } from './fillPainters'
import type { Painting } from './Painters'
import { type Ends, hasEnds, strokeArea } from './strokeArea'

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
  // A line has no inside to clip to, so its position value is ignored.
  const position = isLine(blocks, block) ? 'Center' : values['stroke/position']
  if (position === 'Center') {
    edges.draw(paint)
    return
  }
  // Half of a centred stroke falls on the side that `keepTo` clips away: a width of 4 is drawn as
  // 8, of which 4 stay visible. `edgesOf` reads the width back from the paint, so the doubling
  // reaches `strokeArea` too.
  paint.setStrokeWidth(width * 2)
  edges.keepTo(position, () => edges.draw(paint))
}

const isLine = (blocks: Blocks, { values }: Block) => blocks.get(values.shape)?.type.name === 'shape/line'

export function edgesOf({ canvas, kit, own }: Painting, block: Block, outline: Path): Edges {
  const ends = endsOf(block)
  return {
    draw(paint) {
      // The paint's single cap is enough if both ends are alike, or if no end shows, as on closed
      // contours without dashes.
      if (ends.start === ends.end || !hasEnds(kit, outline, ends)) {
        canvas.drawPath(outline, paint)
        return
      }
      const stroke = { width: paint.getStrokeWidth(), join: kit.StrokeJoin[block.values['stroke/cornerGeometry']] }
      paint.setStyle(kit.PaintStyle.Fill)
      // The area comes with its dashes already cut, so the paint's own dash effect has to go.
      paint.setPathEffect(null as never)
      canvas.drawPath(own(strokeArea(kit, outline, stroke, ends)), paint)
    },
    keepTo(side, draw) {
      canvas.save()
      canvas.clipPath(outline, side === 'Inner' ? kit.ClipOp.Intersect : kit.ClipOp.Difference, true)
      draw()
      canvas.restore()
    },
  }
}

/** Those of the dashes, where there are any. */
function endsOf(block: Block): Ends {
  const { strokeDashEndCap, strokeDashOffset, strokeDashStartCap, strokeEndCap, strokeStartCap } = block.values
  const dashes = drawnDashes(block)
  // With dashes, the caps of the line itself go unused, even at its outermost ends.
  const [start, end] = dashes.length > 0 ? [strokeDashStartCap, strokeDashEndCap] : [strokeStartCap, strokeEndCap]
  return { start, end, dashes, offset: strokeDashOffset }
}

function strokePaint(painting: Painting, blocks: Blocks, block: Block, size: Size): Paint {
  const { kit } = painting
  const { values } = block
  const paint = painting.own(new kit.Paint())
  const { dashes, offset, start } = endsOf(block)
  paint.setAntiAlias(true)
  paint.setStyle(kit.PaintStyle.Stroke)
  paint.setColor(overprinted(paintColor(kit, blocks, values['stroke/color']), values.strokeOverprint))
  paint.setStrokeWidth(values['stroke/width'])
  // A paint takes one cap for both ends. Where `end` differs and shows, `edgesOf` fills an area
  // instead and this cap has no effect.
  paint.setStrokeCap(kit.StrokeCap[start])
  paint.setStrokeJoin(kit.StrokeJoin[values['stroke/cornerGeometry']])
  if (dashes.length > 0) setDashes(painting, paint, dashes, offset)
  const fill = blocks.get(values.strokeFill)
  const shader = fill && painting.painters.fills.get(fill.type.name)?.(painting, fill, block, size)
  // Without a fill block, a painter for its type or a shader from it, the plain colour set above
  // remains.
  if (shader) paint.setShader(painting.own(shader))
  return paint
}

/** Lengths on and off in turn. */
export function setDashes({ kit, own, tell }: Painting, paint: Paint, lengths: readonly number[], offset = 0): void {
  const effect = own(kit.PathEffect.MakeDash([...lengths], offset))
  tell?.(effect, { type: 'dashes', lengths, offset })
  paint.setPathEffect(effect)
}
