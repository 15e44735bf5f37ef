import type { Vec2 } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { invert, mapPoint, multiply } from '../geometry'
import type { Pointer } from '../input'
import type { EditedPath } from './editedPath'
import { nearestOn } from './editPath'
import type { PathSelection } from './PathEditing'
import { isSame, nodeAt } from './VectorPath'

// What of the edited path a pointer takes hold of.

/** Screen pixels from which nodes and lines can be reached; fingers are less exact. */
const reach = { pointer: 8, touch: 20 }

const reachOf = ({ viewpoint }: Engine, { isTouch }: Pointer) =>
  (isTouch ? reach.touch : reach.pointer) * viewpoint.pixelRatio

/** The node or handle that is nearest on the canvas; of what lies on each other, the selected node's handles come first. */
export function pointUnder(
  engine: Engine,
  { path, toScene }: EditedPath,
  selected: PathSelection | undefined,
  pointer: Pointer,
): PathSelection | undefined {
  const toCanvas = multiply(engine.sceneToCanvas, toScene)
  const isNear = (place: Vec2) => {
    const { x, y } = mapPoint(toCanvas, place)
    return Math.hypot(x - pointer.place.x, y - pointer.place.y) <= reachOf(engine, pointer)
  }
  const node = selected && nodeAt(path, selected)
  for (const handle of ['after', 'before'] as const)
    if (node && !isSame(node[handle], node.point) && isNear(node[handle]))
      return { contour: selected.contour, index: selected.index, handle }
  for (const [contour, { nodes }] of path.entries()) {
    const index = nodes.findIndex(({ point }) => isNear(point))
    if (index >= 0) return { contour, index }
  }
  return undefined
}

export function lineUnder(engine: Engine, { path, toScene }: EditedPath, pointer: Pointer) {
  const toCanvas = multiply(engine.sceneToCanvas, toScene)
  const inverse = invert(toCanvas)
  if (!inverse) return undefined
  const nearest = nearestOn(path, mapPoint(inverse, pointer.place))
  return nearest.distance * Math.hypot(toCanvas.a, toCanvas.b) <= reachOf(engine, pointer) ? nearest : undefined
}

/** Whether the pointer is over the block that has the path, if beside the path itself. */
export function isBlockUnder(engine: Engine, { block, toScene }: EditedPath, { scene }: Pointer): boolean {
  const inverse = invert(toScene)
  const { width, height } = engine.geometry.size(block)
  const place = inverse && mapPoint(inverse, scene)
  return place !== undefined && place.x >= 0 && place.y >= 0 && place.x <= width && place.y <= height
}
