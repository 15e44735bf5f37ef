import type { Vec2 } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { identity, invert, mapPoint } from '../geometry'
import { changingDrag, cursor, type Drag, type ModeInput, type Pointer, type Press } from '../input'
import { type EditedPath, findEditedPath, writePath } from './editedPath'
import { bendSegment, moveHandle, moveNode, splitSegment } from './editPath'
import type { PathEditing, PathSelection } from './PathEditing'
import { isBlockUnder, lineUnder, pointUnder } from './underPointer'
import { nodeAt, type VectorPath } from './VectorPath'

/** Nodes, handles and lines of the edited path under the pointer. */
export function pathInput(engine: Engine, editing: PathEditing): ModeInput {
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
    // biome-ignore lint/style/noNonNullAssertion: it was found on this path.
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
      const found = pointUnder(engine, edited, editing.selected, pointer)
      if (found) return pressPoint(edited, found)
      const line = lineUnder(engine, edited, pointer)
      // Beside the path, but not beside the block, a click only lets go of the node.
      if (!line) return isBlockUnder(engine, edited, pointer) ? { click: () => editing.select(undefined) } : undefined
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
      const isOver =
        edited &&
        (pointUnder(engine, edited, editing.selected, pointer) ||
          (editing.tool !== 'move' && lineUnder(engine, edited, pointer)))
      return cursor(isOver ? 'Move' : 'Arrow')
    },
  }
}
