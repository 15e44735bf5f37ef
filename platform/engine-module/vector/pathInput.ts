import type { Vec2 } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { identity, invert, mapPoint, multiply } from '../geometry'
import { changingDrag, cursor, type Drag, type ModeInput, type Pointer, type Press } from '../input'
import { type EditedPath, findEditedPath, writePath } from './editedPath'
import { bendSegment, moveHandle, moveNode, nearestOn, splitSegment } from './editPath'
import type { PathEditing, PathSelection } from './PathEditing'
import { type HandleSide, isSame, nodeAt, type VectorPath } from './VectorPath'

/** Screen pixels from which nodes and lines can be taken hold of; fingers are less exact. */
const reach = { pointer: 8, touch: 20 }

/** Nodes, handles and lines of the edited path under the pointer. */
export function pathInput(engine: Engine, editing: PathEditing): ModeInput {
  const reachOf = ({ isTouch }: Pointer) => (isTouch ? reach.touch : reach.pointer) * engine.viewpoint.pixelRatio

  /** What is nearest on the canvas; of what lies on each other, handles come first. */
  const pointAt = ({ path, toScene }: EditedPath, pointer: Pointer): PathSelection | undefined => {
    const toCanvas = multiply(engine.sceneToCanvas, toScene)
    const isNear = (place: Vec2) => {
      const { x, y } = mapPoint(toCanvas, place)
      return Math.hypot(x - pointer.place.x, y - pointer.place.y) <= reachOf(pointer)
    }
    const { selected } = editing
    const node = selected && nodeAt(path, selected)
    for (const handle of ['after', 'before'] as const satisfies readonly HandleSide[])
      if (node && !isSame(node[handle], node.point) && isNear(node[handle]))
        return { contour: selected.contour, index: selected.index, handle }
    for (const [contour, { nodes }] of path.entries()) {
      const index = nodes.findIndex(({ point }) => isNear(point))
      if (index >= 0) return { contour, index }
    }
    return undefined
  }

  const lineAt = ({ path, toScene }: EditedPath, pointer: Pointer) => {
    const toCanvas = multiply(engine.sceneToCanvas, toScene)
    const inverse = invert(toCanvas)
    if (!inverse) return undefined
    const nearest = nearestOn(path, mapPoint(inverse, pointer.place))
    return nearest.distance * Math.hypot(toCanvas.a, toCanvas.b) <= reachOf(pointer) ? nearest : undefined
  }

  const isInFrame = ({ block, toScene }: EditedPath, { scene }: Pointer): boolean => {
    const inverse = invert(toScene)
    const { width, height } = engine.geometry.size(block)
    const place = inverse && mapPoint(inverse, scene)
    return place !== undefined && place.x >= 0 && place.y >= 0 && place.x <= width && place.y <= height
  }

  /** Takes a point of the path along with the pointer, which may have taken hold of it a little beside. */
  const dragging = (
    { block, path, toScene }: EditedPath,
    start: Pointer,
    held: Vec2,
    change: (path: VectorPath, to: Vec2) => VectorPath,
  ): Drag => {
    const toParent = engine.geometry.toParent(block)
    const turn = { ...(invert(toScene) ?? identity), e: 0, f: 0 }
    return changingDrag(engine, {
      cursor: cursor('Move'),
      move: ({ scene }) => {
        const way = mapPoint(turn, { x: scene.x - start.scene.x, y: scene.y - start.scene.y })
        // Back where it began nothing has changed, but for a node that is made by it.
        if (way.x === 0 && way.y === 0 && editing.tool !== 'add') return
        writePath(engine, block, change(path, { x: held.x + way.x, y: held.y + way.y }), toParent)
      },
    })
  }

  const pressPoint = (edited: EditedPath, found: PathSelection): Press => {
    const { handle } = found
    if (editing.tool === 'delete' && !handle) return { click: () => editing.remove(found) }
    if (editing.tool === 'bend' && !handle)
      return {
        click: () => {
          editing.select(found)
          editing.toggleSmooth()
        },
      }
    editing.select(found)
    const mode = editing.modeOf(edited.path, found)
    const held = nodeAt(edited.path, found)![handle ?? 'point']
    return {
      drag: (start) =>
        dragging(edited, start, held, (path, to) =>
          handle ? moveHandle(path, found, handle, to, mode) : moveNode(path, found, to),
        ),
    }
  }

  return {
    press(pointer) {
      const edited = findEditedPath(engine)
      if (!edited) return undefined
      const found = pointAt(edited, pointer)
      if (found) return pressPoint(edited, found)
      const line = lineAt(edited, pointer)
      // Beside the path, but not beside the block, a click only lets go of the node.
      if (!line) return isInFrame(edited, pointer) ? { click: () => editing.select(undefined) } : undefined
      const { on, place } = line
      if (editing.tool === 'bend')
        return { drag: (start) => dragging(edited, start, on, (path, to) => bendSegment(path, place, to)) }
      if (editing.tool !== 'add') return { click: () => editing.select(undefined) }
      const made = { contour: place.contour, index: place.index + 1 }
      return {
        click: () => editing.insert(place),
        drag: (start) => {
          editing.forgetModes()
          editing.select(made)
          return dragging(edited, start, on, (path, to) => moveNode(splitSegment(path, place), made, to))
        },
      }
    },
    hover(pointer) {
      const edited = pointer && findEditedPath(engine)
      const isOver = edited && (pointAt(edited, pointer) || (editing.tool !== 'move' && lineAt(edited, pointer)))
      return cursor(isOver ? 'Move' : 'Arrow')
    },
  }
}
