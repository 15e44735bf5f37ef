/*
 * Registers the paths whose value may lie in another block: a block's solid colour, kept in its
 * colour fill, and a scene's page dimensions, which can come from its first page. The writers go
 * directly to blocks, not back through the properties.
 */
import { type Block, type Blocks, childrenOf, isText } from '../document'
import type { Geometry } from '../geometry'
import type { Properties } from './Properties'

/** The paths of the core whose values lie elsewhere. */
export function addComputedProperties(properties: Properties, blocks: Blocks, geometry: Geometry): void {
  // Accepts a fill itself or a block that has one; gradients, pictures and missing fills give
  // undefined, and the block's own field is used.
  const colorFill = (block: Block) => {
    const fill = block.type.group === 'fill' ? block : blocks.get(block.values.fill)
    return fill?.type.name === 'fill/color' ? fill : undefined
  }
  properties.compute('fill/solid/color', {
    read: (block) => {
      const fill = isText(block) ? undefined : colorFill(block)
      return fill ? fill.written['fill/color/value'] : block.written['fill/solid/color']
    },
    write: (block, color) => {
      const fill = colorFill(block)
      if (!isText(block) && fill) blocks.write(fill, 'fill/color/value', color)
      else blocks.write(block, 'fill/solid/color', color)
    },
  })

  const firstPage = (scene: Block): Block | undefined =>
    childrenOf(blocks, scene)
      .flatMap((child) => (child.type.name === 'stack' ? childrenOf(blocks, child) : [child]))
      .find(({ type }) => type.name === 'page')
  for (const side of ['width', 'height'] as const) {
    const path = `scene/pageDimensions/${side}` as const
    properties.compute(path, {
      read: (scene) => {
        // Zero stands for no size of its own, so the page's size is read, rounded to 32 bits.
        const page = scene.values[path] === 0 ? firstPage(scene) : undefined
        return page ? Math.fround(geometry.size(page)[side]) : scene.values[path]
      },
      write: (scene, value) => blocks.write(scene, path, value),
    })
  }
}
