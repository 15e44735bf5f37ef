import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

const columns = 40

/** A new design with a page of 800 × 600 and `count` small blocks on it, row by row: every fourth is a text, every fourth a picture. */
export function addBlocks({ block, scene }: TrelvoEngine, count = 1000): { page: BlockId; blocks: readonly BlockId[] } {
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 800)
  block.setHeight(page, 600)
  const blocks = Array.from({ length: count }, (_, index) => {
    const id = block.create(index % 4 === 0 ? 'text' : 'graphic')
    if (index % 4 === 0) block.setString(id, 'text/text', 'Text')
    else {
      block.setShape(id, block.createShape('rect'))
      block.setFill(id, block.createFill(index % 4 === 1 ? 'image' : 'color'))
      block.setWidth(id, 16)
      block.setHeight(id, 16)
    }
    block.setPositionX(id, (index % columns) * 20)
    block.setPositionY(id, Math.floor(index / columns) * 20)
    block.appendChild(page, id)
    return id
  })
  return { page, blocks }
}
