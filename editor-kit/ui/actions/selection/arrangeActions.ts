import type { BlockId } from 'editor-kit/module'
import { isAtStackEdge, removeEmptyTracks, siblingsOf } from 'editor-kit/ui/design-rules'
import type { EditingHost } from '../EditingHost'

/** What lies above what. */
export function arrangeActions({ facade }: EditingHost) {
  const { engine } = facade
  const { block } = engine

  /** The selected blocks from the lowest to the highest, each among its siblings as they are before anything moves. */
  const selectedInOrder = () =>
    block
      .findAllSelected()
      .filter((id) => block.isValid(id))
      .map((id) => {
        const siblings = siblingsOf(engine, id)
        return { id, siblings, index: siblings.indexOf(id) }
      })
      .sort((a, b) => a.index - b.index)

  const finish = (event: string) => {
    removeEmptyTracks(engine)
    facade.getUIEventEmitter().emit(event)
  }

  /** Blocks that lie on each other move together, and stay where they are when the first of them can't move. */
  const step = (direction: 1 | -1, move: (id: BlockId) => void, event: string) => () => {
    const selected = selectedInOrder()
    const held = new Set<BlockId>()
    for (const { id, siblings, index } of direction > 0 ? selected.reverse() : selected) {
      const neighbour = siblings[index + direction]
      if (neighbour === undefined || held.has(neighbour)) held.add(id)
      else move(id)
    }
    if (held.size < selected.length) finish(event)
  }

  const toEdge = (edge: 'front' | 'back', move: (id: BlockId) => void, event: string) => () => {
    const selected = selectedInOrder().map(({ id }) => id)
    if (isAtStackEdge(engine, selected, edge)) return
    for (const id of edge === 'front' ? selected : selected.reverse()) move(id)
    finish(event)
  }

  return {
    'selection.bringForward': step(1, (id) => block.bringForward(id), 'action.arrange.bringForward'),
    'selection.sendBackward': step(-1, (id) => block.sendBackward(id), 'action.arrange.sendBackward'),
    'selection.bringToFront': toEdge('front', (id) => block.bringToFront(id), 'action.arrange.toFront'),
    'selection.sendToBack': toEdge('back', (id) => block.sendToBack(id), 'action.arrange.toBack'),
  }
}
