import type { Path } from 'canvaskit-wasm'
import { newBlock } from '../blocks'
import { attach, type Block, destroy } from '../document'
import { boundsOf, transformed } from '../drawing/pathSpace'
import type { Engine } from '../Engine'
import { type Box, translation } from '../geometry'

/** Gives a block a drawn path as its shape, and answers the path's box, which its frame has yet to take. Uses the path up. */
export function showPath(engine: Engine, block: Block, path: Path): Box {
  const { blocks, kit } = engine
  const box = boundsOf(path)
  const own = transformed(kit, path, translation(-box.x, -box.y))
  const former = blocks.get(block.values.shape)
  const shape = former?.type.name === 'shape/vector_path' ? former : newBlock(engine, 'vector_path', 'shape')
  blocks.write(shape, 'shape/vector_path/path', own.toSVGString())
  blocks.write(shape, 'shape/vector_path/width', Math.fround(box.width))
  blocks.write(shape, 'shape/vector_path/height', Math.fround(box.height))
  own.delete()
  if (shape !== former) attach(blocks, block, 'shape', shape)
  if (former && shape !== former) destroy(blocks, former)
  return box
}
