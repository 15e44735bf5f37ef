/*
 * Registers how two kinds of block paint their contents: a cutout as a stroked line along its cut
 * path, an exclusion area as a filled outline. In a picture an area is either absent or erases
 * what lies under it; for other purposes it is a translucent red patch. Paints and paths are
 * handed to the painting's own, so neither painter deletes them.
 */
import type { Blocks } from '../document'
import { rgba, spot } from '../schema'
import { cutLineOf } from './cutLine'
import { paintColor } from './fillPainters'
import { outlineOf } from './outlines'
import type { Painters } from './Painters'

/** Blocks that tell the printer and the person something instead of showing a picture. */
export function addAreaPainters(painters: Painters, blocks: Blocks): void {
  painters.contents.set('cutout', {
    paint(painting, block, size) {
      const { canvas, kit } = painting
      const { values } = block
      const line = cutLineOf(kit, blocks, block, size)
      if (!line) return
      // One pixel in design units, which keeps the stroke 2 pixels wide at any scale: at scale 4
      // this is 0.25, and the stroke 0.5 units.
      const pixel = 1 / painting.scale
      const paint = painting.own(new kit.Paint())
      paint.setAntiAlias(true)
      paint.setStyle(kit.PaintStyle.Stroke)
      paint.setStrokeWidth(2 * pixel)
      paint.setColor(paintColor(kit, blocks, spot(blocks.document.values.cutoutSpotColors[values['cutout/type']])))
      if (values['cutout/type'] === 'Dashed')
        paint.setPathEffect(painting.own(kit.PathEffect.MakeDash([8 * pixel, 6 * pixel], 0)))
      canvas.drawPath(painting.own(line), paint)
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
      // Clear empties the pixels whatever the paint's colour, so none is set for it.
      if (purpose === 'picture') paint.setBlendMode(kit.BlendMode.Clear)
      else paint.setColor(paintColor(kit, blocks, rgba(0.9, 0.2, 0.2, 0.3)))
      canvas.drawPath(painting.own(outline), paint)
    },
  })
}
