import type { BlockId } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import { Failure } from '../native/Failure'
import { type BlockType, type BlockValues, type FieldName, fieldOf, fields, findBlockType } from '../schema'
import { attachedSlots, elementKeys, negatedKeys, positionKeys, references } from './elementKeys'
import type { SavedElement, SavedElements } from './saveElements'
import { readValue } from './values'

type Values = { -readonly [Name in FieldName]?: BlockValues[Name] }

interface ReadBlock {
  readonly type: BlockType
  readonly values: Values
  readonly savedId: BlockId
  readonly savedParent: BlockId
  readonly uuid: string | undefined
  /** Entities, put in place of ids until the blocks are made. */
  readonly links: (readonly [name: FieldName, entities: number | readonly number[]])[]
}

/** Blocks that have been read and checked whole; making them cannot fail any more. */
export interface ReadBlocks {
  readonly blocks: readonly ReadBlock[]
  readonly roots: readonly number[]
}

export interface MadeBlock {
  readonly block: Block
  /** The ids that the block and its parent had when they were saved. */
  readonly savedId: BlockId
  readonly savedParent: BlockId
}

export function readElements(saved: unknown): ReadBlocks {
  const { designElements, hierarchies, parents = [] } = (saved ?? {}) as Partial<SavedElements>
  if (!Array.isArray(designElements) || !Array.isArray(hierarchies)) throw damaged()
  const identities = new Map(parents.map(([entity, ...identity]) => [entity, identity]))
  const blocks = designElements.map((element: SavedElement, entity) => {
    if (element?.entity !== entity) throw damaged()
    const type = findBlockType(element.type)
    if (!type) throw new Failure(`The scene holds a block of the unknown type "${element.type}".`)
    const [savedId = 0, savedParent = 0, uuid] = identities.get(entity) ?? []
    return { type, values: readFields(element), savedId, savedParent, uuid, links: [] as ReadBlock['links'][number][] }
  })
  link(designElements, hierarchies, blocks)
  return { blocks, roots: hierarchies.map(({ root }) => root) }
}

/** Every block belongs to one other at most, which stands before it: so nothing can contain itself. */
function link(
  elements: readonly SavedElement[],
  hierarchies: SavedElements['hierarchies'],
  blocks: readonly ReadBlock[],
): void {
  const owned = new Set<number>()
  const own = (owner: number, entity: number) => {
    if (!(entity > owner) || !blocks[entity] || owned.has(entity)) throw damaged()
    owned.add(entity)
  }
  for (const { root, children } of hierarchies) {
    if (!blocks[root]) throw damaged()
    for (const [parent, entities] of children) {
      const block = blocks[parent]
      if (!block) throw damaged()
      for (const entity of entities) {
        own(parent, entity)
        blocks[entity]!.links.push(['parent', parent])
      }
      block.links.push(['children', entities])
    }
  }
  elements.forEach(({ attached = {} }, entity) => {
    for (const [slot, entities] of Object.entries(attached)) {
      if (isSlot(slot)) {
        for (const part of [entities].flat()) {
          own(entity, part)
          blocks[part]!.links.push(['host', entity])
        }
      } else if (!isReference(slot) || !blocks[entities as number]) continue
      blocks[entity]!.links.push([slot, entities])
    }
  })
}

const isSlot = (name: string): name is (typeof attachedSlots)[number] =>
  (attachedSlots as readonly string[]).includes(name)
const isReference = (name: string): name is (typeof references)[number] =>
  (references as readonly string[]).includes(name)

const fieldsByKey = new Map(Object.entries(elementKeys).map(([name, key]) => [key as string, name as FieldName]))
const fieldsByNegatedKey = new Map(Object.entries(negatedKeys).map(([name, key]) => [key as string, name as FieldName]))
const fieldsByPosition = new Map(Object.entries(positionKeys).map(([name, key]) => [key as string, name as FieldName]))

/** Fields that this version doesn't know are left out: a newer one wrote them. */
function readFields(element: SavedElement): Values {
  const values: Record<string, unknown> = {}
  const read = (name: FieldName | undefined, saved: unknown) => {
    if (name) values[name] = readValue(name, saved)
  }
  for (const [key, saved] of Object.entries(element)) {
    if (fieldsByNegatedKey.has(key)) read(fieldsByNegatedKey.get(key), !saved)
    else read(fieldsByKey.get(key), saved)
  }
  for (const [key, saved] of Object.entries((element.block_position ?? {}) as object))
    read(fieldsByPosition.get(key), saved)
  for (const [name, saved] of Object.entries(element.properties ?? {}))
    if (fieldOf(name) && !isLink(name as FieldName)) read(name as FieldName, saved)
  return values as Values
}

const isLink = (name: FieldName) => fields[name].type === 'Block' || fields[name].type === 'Blocks'

/** Makes the blocks in a store, under the ids that they had where those are still free. Answers them in the order of the text. */
export function makeBlocks(store: Blocks, { blocks }: ReadBlocks, keepIds: boolean): MadeBlock[] {
  const ids = store.claimIds(blocks.map(({ savedId }) => (keepIds ? savedId : 0)))
  return blocks.map(({ type, values, links, savedId, savedParent, uuid }, entity) => {
    const block = store.make(type, ids[entity]!, keepIds ? uuid : undefined, {
      ...values,
      ...Object.fromEntries(
        links.map(([name, entities]) => [
          name,
          typeof entities === 'number' ? ids[entities] : entities.map((other) => ids[other]!),
        ]),
      ),
    })
    return { block, savedId, savedParent }
  })
}

const damaged = () => new Failure('The scene cannot be read: its blocks do not fit together.')
