/*
 * Turns the parsed content of a saved scene into blocks in two steps. `readElements` checks types,
 * references and ownership without touching a store, and throws at the first thing that does not
 * fit. `makeBlocks` then claims ids, puts them in place of the entity numbers by which the text
 * links its blocks, and adds all blocks to the store together. It fills in the very blocks that
 * were read, so each `ReadBlocks` serves for one call.
 */
import { newId } from 'editor-kit/ids'
import type { BlockId } from 'editor-kit/module'
import { type Block, type Blocks, type PartSlot, type StackSlot, slotGroups } from '../document'
import { Failure } from '../native/Failure'
import { type BlockGroup, type BlockType, type BlockValues, type FieldName, findBlockType, noBlock } from '../schema'
import { type Place, placesByKey } from './elementKeys'
import type { SavedElement, SavedElements } from './saveElements'
import { readValue } from './values'

type Values = { -readonly [Name in FieldName]: BlockValues[Name] }
type UnmadeBlock = { -readonly [Member in keyof Block]: Block[Member] } & {
  readonly values: Values
  readonly written: Values
}

/** Blocks that have been read and checked whole: making them, which is done once, cannot fail any more. */
export interface ReadBlocks {
  readonly saved: SavedElements
  readonly blocks: readonly UnmadeBlock[]
}

export function readElements(content: unknown): ReadBlocks {
  const { designElements, hierarchies, references = [], parents = [] } = (content ?? {}) as Partial<SavedElements>
  if (!Array.isArray(designElements) || !Array.isArray(hierarchies)) throw damaged()
  if (!Array.isArray(references) || !Array.isArray(parents)) throw damaged()
  const saved = { designElements, hierarchies, references, parents }
  const blocks = designElements.map((element: SavedElement, entity) => {
    // Other parts of the text refer to blocks by this number, so it must equal the position: the
    // element at index 3 has to say 3.
    if (element?.entity !== entity) throw damaged()
    const type = findBlockType(element.type)
    if (!type) throw new Failure(`The scene holds a block of the unknown type "${element.type}".`)
    const values = readFields(type, element)
    // `values` and `written` are one object, so the links that `makeBlocks` sets later show in
    // both.
    return { id: noBlock, uuid: '', type, values, written: values }
  })
  // Saving puts the UUID between quotes without escaping, so its characters are limited here.
  if (!parents.every(([entity, , , uuid]) => blocks[entity] && /^[\w-]+$/.test(uuid))) throw damaged()
  if (!references.every(([from, key, to]) => blocks[from] && blocks[to] && placesByKey.references.has(key)))
    throw damaged()
  checkOwners(saved, blocks)
  return { saved, blocks }
}

/** Whatever goes through a scene calls itself for each level, and would find no end below this one. */
const deepest = 500
/**
 * Not 0, which is the number of the first block.
 */
const unowned = -1

/** Every block belongs to one other at most, which stands before it: so nothing can contain itself. */
function checkOwners({ designElements, hierarchies }: SavedElements, blocks: ReadBlocks['blocks']): void {
  const owners = new Int32Array(designElements.length).fill(unowned)
  const own = (owner: number, entity: unknown, group: BlockGroup) => {
    // With owner 3, entities 3 and 2 are refused, and so is 5 when it already has an owner. A
    // number past the end finds `undefined` instead of `unowned` and fails too, which keeps the
    // next lookup within bounds.
    if (!Number.isInteger(entity) || !((entity as number) > owner) || owners[entity as number] !== unowned)
      throw damaged()
    if (blocks[entity as number]!.type.group !== group) throw damaged()
    owners[entity as number] = owner
  }
  for (const { root, children } of hierarchies) {
    if (!Number.isInteger(root) || !designElements[root]) throw damaged()
    for (const [parent, entities] of children) {
      if (blocks[parent]?.type.group !== 'design' || !Array.isArray(entities)) throw damaged()
      for (const entity of entities) own(parent, entity, 'design')
    }
  }
  for (const { entity, attached } of designElements) {
    for (const key in attached) {
      const place = placesByKey.attached.get(key)
      // An unknown slot is skipped here and in `attach` alike; being named there gives its parts
      // no owner.
      if (!place) continue
      const parts = attached[key]!
      const group = slotGroups[place.name as PartSlot | StackSlot]
      if (Array.isArray(parts) !== (place.field.type === 'Blocks')) throw damaged()
      if (Array.isArray(parts)) for (const part of parts) own(entity, part, group)
      else own(entity, parts, group)
    }
  }
  // Owners stand before what they own, so one pass suffices: the owner's level is final when it is
  // read. A chain of blocks 0, 1, 2 gets levels 0, 1, 2; level 500 passes and 501 fails.
  const levels = new Uint16Array(owners.length)
  owners.forEach((owner, entity) => {
    if (owner === unowned) return
    levels[entity] = levels[owner]! + 1
    if (levels[entity]! > deepest)
      throw new Failure(`The scene cannot be read: more than ${deepest} of its blocks lie in one another.`)
  })
}

function readFields(type: BlockType, element: SavedElement): Values {
  // Saving leaves out what equals the type's initial values, so the type's own values fill those
  // gaps.
  const values = type.newValues() as Record<string, unknown>
  readGroup(values, placesByKey.element, element)
  readGroup(values, placesByKey.position, element.block_position)
  readGroup(values, placesByKey.properties, element.properties)
  return values as Values
}

/** Fields that this version doesn't know are left out: a newer one wrote them. */
function readGroup(values: Record<string, unknown>, places: ReadonlyMap<string, Place>, saved: object = {}): void {
  for (const key in saved) {
    const place = places.get(key)
    if (!place) continue
    const value = (saved as Record<string, unknown>)[key]
    // A saved `disable_selection` of true becomes a `selectionEnabled` of false.
    values[place.name] = readValue(place.name, place.group === 'negated' ? !value : value)
  }
}

/** Makes the blocks in a store, under the ids that they had where those are still free. Answers them in the order of the text. */
export function makeBlocks(store: Blocks, { saved, blocks }: ReadBlocks, keepIds: boolean): readonly Block[] {
  // An entry stays 0 where the text lists no id or `keepIds` is false.
  const savedIds = new Array<BlockId>(blocks.length).fill(0)
  if (keepIds)
    for (const [entity, id, , uuid] of saved.parents) {
      savedIds[entity] = id
      blocks[entity]!.uuid = uuid
    }
  const ids = store.claimIds(savedIds)
  for (const { children } of saved.hierarchies)
    for (const [parent, entities] of children) {
      blocks[parent]!.values.children = entities.map((entity) => ids[entity]!)
      for (const entity of entities) blocks[entity]!.values.parent = ids[parent]!
    }
  for (const { entity, attached } of saved.designElements)
    for (const key in attached) attach(blocks, ids, entity, key, attached[key]!)
  for (const [from, key, to] of saved.references ?? []) {
    const { name } = placesByKey.references.get(key)!
    ;(blocks[from]!.values as Record<FieldName, unknown>)[name] = ids[to]
  }
  blocks.forEach((block, entity) => {
    block.id = ids[entity]!
    block.uuid ||= newId()
  })
  // Added last, when parents, children, hosts and references have been filled in with the claimed
  // ids.
  store.addAll(blocks)
  return blocks
}

function attach(
  blocks: ReadBlocks['blocks'],
  ids: readonly BlockId[],
  entity: number,
  key: string,
  parts: number | readonly number[],
): void {
  const place = placesByKey.attached.get(key)
  if (!place) return
  const { values } = blocks[entity]!
  const isSingle = typeof parts === 'number'
  const attached = isSingle ? ids[parts] : parts.map((part) => ids[part]!)
  ;(values as Record<FieldName, unknown>)[place.name] = attached
  // Both directions are written: the owner names its part, and the part names its owner as `host`.
  if (isSingle) blocks[parts]!.values.host = ids[entity]!
  else for (const part of parts) blocks[part]!.values.host = ids[entity]!
}

const damaged = () => new Failure('The scene cannot be read: its blocks do not fit together.')
