import type { Box, Size } from 'basics/geometry'
import { paired } from 'basics/lists'
import type { BlockId, SceneLayout } from 'editor-kit/module'
import { type Block, type Blocks, childrenOf, parentOf } from '../document'
import { unitsPerPixel } from './units'

/** Where a stack puts its pages: one behind the other with the spacing between them, centred across. Nothing while the layout is free. */
export function placesInStack(blocks: Blocks, stack: Block, sizeOf: (page: Block) => Size): ReadonlyMap<BlockId, Box> {
  const scene = parentOf(blocks, stack)
  const layout = scene?.values['scene/layout'] ?? 'Free'
  if (!scene || layout === 'Free') return new Map()
  const pages = childrenOf(blocks, stack)
  const sizes = pages.map(sizeOf)
  const widest = Math.max(...sizes.map(({ width }) => width))
  const highest = Math.max(...sizes.map(({ height }) => height))
  const spacing = spacingOf(blocks, scene, stack)
  let reached = 0
  return new Map(
    paired(pages, sizes).map(([page, size]) => {
      const along = reached
      reached += advance(layout, size, spacing)
      return [
        page.id,
        {
          x: layout === 'HorizontalStack' ? along : (widest - size.width) / 2,
          y: layout === 'VerticalStack' ? along : (highest - size.height) / 2,
          ...size,
        },
      ]
    }),
  )
}

function advance(layout: SceneLayout, { width, height }: Size, spacing: number): number {
  if (layout === 'DepthStack') return 0
  return (layout === 'HorizontalStack' ? width : height) + spacing
}

/** In design units; a gap in screen pixels looks the same at every zoom. */
function spacingOf(blocks: Blocks, scene: Block, stack: Block): number {
  const spacing = stack.values['stack/spacing']
  if (!stack.values['stack/spacingInScreenspace']) return spacing
  const camera = childrenOf(blocks, scene).find(({ type }) => type.name === 'camera')
  const pixelRatio = camera?.values['camera/pixelRatio'] ?? 1
  return (spacing * pixelRatio * unitsPerPixel(scene)) / (camera?.values.zoomLevel || 1)
}
