import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Blocks } from '../document'
import { rgba, spot } from '../schema'
import { paintColor } from './fillPainters'
import { outlineOf } from './outlines'
import type { Painters } from './Painters'
import { boundsOf } from './pathSpace'

/** Blocks that tell the printer and the person something instead of showing a picture. */
export function addAreaPainters(painters: Painters, blocks: Blocks): void {
  painters.contents.set('cutout', {
    paint(painting, block, size) {
      const { canvas, kit } = painting
      const { values } = block
      const outline = outlineOf(kit, blocks, block, size)
      if (!outline) return
      const line = painting.own(grown(kit, smoothed(kit, outline, values['cutout/smoothing']), values['cutout/offset']))
      const pixel = 1 / painting.scale
      const paint = painting.own(new kit.Paint())
      paint.setAntiAlias(true)
      paint.setStyle(kit.PaintStyle.Stroke)
      paint.setStrokeWidth(2 * pixel)
      paint.setColor(paintColor(kit, blocks, spot(blocks.document.values.cutoutSpotColors[values['cutout/type']]!)))
      if (values['cutout/type'] === 'Dashed')
        paint.setPathEffect(painting.own(kit.PathEffect.MakeDash([8 * pixel, 6 * pixel], 0)))
      canvas.drawPath(line, paint)
    },
  })
  painters.contents.set('exclusionArea', {
    paint(painting, block, size) {
      const { canvas, kit, purpose } = painting
      const isPunched = block.values['exclusionArea/punchOut']
      if (purpose === 'picture' && !isPunched) return
      const outline = outlineOf(kit, blocks, block, size)
      if (!outline) return
      const paint = painting.own(new kit.Paint())
      paint.setAntiAlias(true)
      if (purpose === 'picture') paint.setBlendMode(kit.BlendMode.Clear)
      else paint.setColor(paintColor(kit, blocks, rgba(0.9, 0.2, 0.2, 0.3)))
      canvas.drawPath(painting.own(outline), paint)
    },
  })
}

/** The outline moved outwards, or inwards by less than 0. Uses the path up. */
function grown(kit: CanvasKit, path: Path, distance: number): Path {
  if (distance === 0) return path
  const rim = path.makeStroked({ width: Math.abs(distance) * 2, join: kit.StrokeJoin.Round })
  const moved = rim && kit.Path.MakeFromOp(path, rim, distance > 0 ? kit.PathOp.Union : kit.PathOp.Difference)
  rim?.delete()
  if (!moved) return path
  path.delete()
  return moved
}

/** Rounds outer corners by shrinking and growing, inner ones the other way round. Uses the path up. */
function smoothed(kit: CanvasKit, path: Path, smoothing: number): Path {
  const { width, height } = boundsOf(path)
  const radius = Math.min(smoothing, Math.min(width, height) / 4)
  return [-radius, radius, radius, -radius].reduce((rounded, distance) => grown(kit, rounded, distance), path)
}
