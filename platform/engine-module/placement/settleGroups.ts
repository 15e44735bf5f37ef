import { ancestors, type Block, type ChangeObserver, childrenOf, gathered } from '../document'
import type { Engine } from '../Engine'
import { centerOf, mapPoint, union } from '../geometry'
import { type FieldName, frameFields } from '../schema'
import { centerAt, moveTo, writeFrame } from './writePlace'

const placing: ReadonlySet<FieldName> = new Set([...frameFields, 'children', 'flipHorizontal', 'flipVertical'])

/**
 * A group's frame is the box of its children. When they have moved, the frame follows and nothing else moves on the page. It
 * happens with the layout and not at once, so that several children can be placed one after the other in the same coordinates.
 */
export function settleGroups(engine: Engine): void {
  const { blocks, frame } = engine
  const moved = new Set<Block>()
  const note = (block: Block) => {
    if (block.type.name === 'group') moved.add(block)
    for (const above of ancestors(blocks, block)) if (above.type.name === 'group') moved.add(above)
  }
  const observer: ChangeObserver = {
    removed: (block) => void moved.delete(block),
    changed: (block, field) => {
      if (placing.has(field)) note(block)
      // What is measured in percent grows with the page.
      if (field === 'width' || field === 'height')
        for (const child of childrenOf(blocks, block))
          if (child.type.name === 'group') gathered(blocks, child).forEach(note)
    },
  }
  blocks.observe(observer)
  frame.on('layout', () => {
    if (moved.size === 0) return
    // Inner groups first, since their frames are part of the outer ones'.
    const depth = (group: Block) => [...ancestors(blocks, group)].length
    const groups = [...moved].filter((group) => blocks.has(group)).sort((a, b) => depth(b) - depth(a))
    for (const group of groups) settle(engine, group)
    moved.clear()
  })
}

const tolerance = 1e-4

function settle(engine: Engine, group: Block): void {
  const { blocks, geometry } = engine
  const children = childrenOf(blocks, group)
  const box = union(children.map((child) => geometry.boxInParent(child)))
  if (!box) return
  const { width, height } = geometry.size(group)
  const slack = tolerance * Math.max(1, width, height)
  const differs = [box.x, box.y, box.width - width, box.height - height].some((value) => Math.abs(value) > slack)
  if (!differs) return
  const center = mapPoint(geometry.toParent(group), centerOf(box))
  writeFrame(engine, group, { width: box.width, height: box.height })
  for (const child of children) {
    const { x, y } = geometry.frame(child)
    moveTo(engine, child, { x: x - box.x, y: y - box.y })
  }
  centerAt(engine, group, center)
}
