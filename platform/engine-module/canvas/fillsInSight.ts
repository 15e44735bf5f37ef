/*
 * Narrows fills to those whose block can be seen: the block must hang from a shown root through
 * visible parents, and its frame, mapped to device pixels, must meet the camera's picture. Without
 * a camera it yields nothing.
 */
import { type Block, parentOf } from '../document'
import type { Engine } from '../Engine'
import { type Box, mapBox, multiply, overlap } from '../geometry'
import { shownRoots } from './shownRoots'

/** Those of the fills that are within the view, each with the block that shows it. */
export function* fillsInSight(
  engine: Engine,
  fills: Iterable<Block>,
): Generator<{ readonly host: Block; readonly fill: Block }> {
  const { blocks, camera, geometry, sceneToCanvas } = engine
  if (!camera) return
  const width = camera.values['camera/resolution/width']
  const height = camera.values['camera/resolution/height']
  const view: Box = { x: 0, y: 0, width, height }
  const roots = new Set(shownRoots(engine))
  // A matte counts although it is hidden itself. A chain of parents that ends before a shown root
  // does not.
  const isVisible = (block: Block): boolean => {
    if (!block.values.visible && !engine.mattes.has(block)) return false
    const parent = parentOf(blocks, block)
    return roots.has(block) || (parent !== undefined && isVisible(parent))
  }
  for (const fill of fills) {
    const host = blocks.get(fill.values.host)
    if (!host || host.values.fill !== fill.id || !isVisible(host)) continue
    const frame = { x: 0, y: 0, ...geometry.size(host) }
    if (overlap(mapBox(multiply(sceneToCanvas, geometry.toScene(host)), frame), view)) yield { host, fill }
  }
}
