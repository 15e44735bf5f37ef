/*
 * Gathers the boxes and the grid that a drag can snap to, all in scene coordinates. Siblings come
 * from the parents of the moving blocks, page edges from the pages around them, and both go to
 * `targetsOf` as plain boxes.
 */
import { gridOf, isPage, safePartOf } from '../../canvas'
import { type Block, childrenOf, pageAround, parentOf } from '../../document'
import { pictureBox } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, mapBox, mapPoint } from '../../geometry'
import { type Grid, type SnapTargets, targetsOf } from './snapping'

/** What blocks snap to when they are moved or resized: their siblings, their page with its margins, and its grid. */
export function snapTargetsOf(engine: Engine, moving: readonly Block[]): SnapTargets {
  const { blocks, geometry } = engine
  const parents = new Set(moving.flatMap((block) => parentOf(blocks, block) ?? []))
  // A moving page gets no page edges or grid, just its siblings.
  const pages = new Set(moving.flatMap((block) => (isPage(block) ? [] : (pageAround(blocks, block) ?? []))))
  // Moving blocks are left out, or the selection would snap to its own starting place.
  const isStill = (block: Block) => block.values.visible && block.type.name !== 'camera' && !moving.includes(block)
  const siblings = [...parents].flatMap((parent) => childrenOf(blocks, parent)).filter(isStill)
  // Edges count for each page involved, but the grid is that of the first one alone.
  const [page] = pages
  return targetsOf(
    [...siblings.map((block) => geometry.globalBox(block)), ...[...pages].flatMap((page) => edgesOf(engine, page))],
    page && gridAt(engine, page),
  )
}

/** The page itself, with its bleed, and within its safety margin. */
function edgesOf(engine: Engine, page: Block): Box[] {
  const toScene = engine.geometry.toScene(page)
  const own = { x: 0, y: 0, ...engine.geometry.size(page) }
  const safe = page.values['page/safetyEnabled'] ? [safePartOf(engine, page)] : []
  // Mapped to the scene, a turned page gives the upright box around it.
  return [own, pictureBox(engine, page), ...safe].map((box) => mapBox(toScene, box))
}

function gridAt(engine: Engine, page: Block): Grid | undefined {
  const { isShown, snaps, spacing } = gridOf(engine, page)
  if (!isShown || !snaps) return undefined
  return { start: mapPoint(engine.geometry.toScene(page), { x: 0, y: 0 }), spacing }
}
