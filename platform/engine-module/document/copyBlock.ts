/*
 * Duplicates a tree of blocks in two passes: first an empty block is created for each original,
 * then the lasting values that were written are carried over. All new ids are known by the second
 * pass, so references within the tree can point at the copies in whatever order they come.
 */
import type { BlockId } from 'editor-kit/module'
import { type BlockValues, type FieldName, fields, noBlock } from '../schema'
import { type Block, type Blocks, isLasting } from './Blocks'
import { withEverything } from './tree'

/** Copies a block with everything below and attached to it. The copy stands alone, under new ids. */
export const copyBlock = (blocks: Blocks, original: Block): Block => blocks.restore(() => copy(blocks, original))

function copy(blocks: Blocks, original: Block): Block {
  const pairs = withEverything(blocks, original).map((each) => [each, blocks.create(each.type)] as const)
  const copies = new Map(pairs.map(([{ id }, copy]) => [id, copy.id]))
  // A reference that leads out of the copied tree keeps its id.
  const copied = (id: BlockId) => copies.get(id) ?? id
  for (const [{ written: values }, copy] of pairs) {
    for (const name of Object.keys(values) as FieldName[]) {
      if (isLasting(name)) blocks.write(copy, name, translated(name, values[name], copied) as BlockValues[typeof name])
    }
  }
  const copy = blocks.need(copied(original.id))
  // The values just copied may still name the original's own parent and host, which would leave
  // the copy half attached.
  blocks.write(copy, 'parent', noBlock)
  blocks.write(copy, 'host', noBlock)
  return copy
}

function translated(name: FieldName, value: unknown, copied: (id: BlockId) => BlockId): unknown {
  if (fields[name].type === 'Block') return copied(value as BlockId)
  return fields[name].type === 'Blocks' ? (value as readonly BlockId[]).map(copied) : value
}
