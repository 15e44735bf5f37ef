import type { BlockId } from 'editor-kit/module'
import { type Block, type Blocks, childrenOf, sameValue } from '../document'
import { type Field, type FieldName, fieldOrder, fields } from '../schema'
import { attachedSlots, elementKeys, negatedKeys, positionKeys, references } from './elementKeys'
import { saveValue, shortNumber } from './values'

export type ChangeAddress = (uri: string) => string

/** A block as it is saved. `entity` counts from 0 in the order of the text; live ids stand in `parents` alone. */
export interface SavedElement {
  readonly entity: number
  readonly type: string
  readonly properties?: Readonly<Record<string, unknown>>
  readonly attached?: Readonly<Record<string, number | readonly number[]>>
  readonly [key: string]: unknown
}

export interface SavedElements {
  readonly designElements: readonly SavedElement[]
  readonly hierarchies: readonly {
    readonly root: number
    readonly children: readonly (readonly [entity: number, children: readonly number[]])[]
  }[]
  /** [entity, live id, live id of the parent, UUID] */
  readonly parents: readonly (readonly [number, BlockId, BlockId, string])[]
}

export function saveElements(blocks: Blocks, roots: readonly Block[], changeAddress?: ChangeAddress): SavedElements {
  const saved = new Map<BlockId, number>()
  const listed: Block[] = []
  const list = (block: Block) => {
    saved.set(block.id, listed.push(block) - 1)
    for (const slot of attachedSlots) for (const part of partsIn(blocks, block, slot)) list(part)
    for (const child of savedChildren(blocks, block)) list(child)
  }
  roots.forEach(list)
  const places = new Map<BlockId, number>()
  for (const block of listed)
    for (const [index, { id }] of savedChildren(blocks, block).entries()) places.set(id, index)
  return {
    designElements: listed.map((block, entity) =>
      saveElement(block, entity, places.get(block.id) ?? 0, saved, changeAddress),
    ),
    hierarchies: roots.map((root) => ({ root: saved.get(root.id)!, children: hierarchyOf(blocks, root, saved) })),
    parents: listed.map(({ id, uuid, values }, entity) => [entity, id, values.parent, uuid]),
  }
}

const partsIn = (blocks: Blocks, { values }: Block, slot: (typeof attachedSlots)[number]): Block[] =>
  [values[slot]].flat().flatMap((id) => blocks.get(id) ?? [])

/** Where the camera stands belongs to whoever looks. */
const savedChildren = (blocks: Blocks, block: Block): Block[] =>
  childrenOf(blocks, block).filter(({ type }) => type.name !== 'camera')

const hierarchyOf = (
  blocks: Blocks,
  block: Block,
  saved: ReadonlyMap<BlockId, number>,
): (readonly [number, readonly number[]])[] => {
  const children = savedChildren(blocks, block)
  if (children.length === 0) return []
  return [
    [saved.get(block.id)!, children.map(({ id }) => saved.get(id)!)],
    ...children.flatMap((child) => hierarchyOf(blocks, child, saved)),
  ]
}

function saveElement(
  { type, values }: Block,
  entity: number,
  place: number,
  saved: ReadonlyMap<BlockId, number>,
  changeAddress: ChangeAddress | undefined,
): SavedElement {
  const element: Record<string, unknown> = { entity, type: type.name }
  const properties: Record<string, unknown> = {}
  const position: Record<string, unknown> = {}
  const attached: Record<string, unknown> = {}
  // What a block starts with need not be written: the same version of the form reads it back.
  for (const name of ownFields(values)) {
    const field: Field = fields[name]
    if (field.passing || sameValue(values[name], type.initial[name])) continue
    const changed = changeAddress && field.addresses ? field.addresses(values[name], changeAddress) : values[name]
    const value = saveValue(name, changed)
    if (name in elementKeys) element[elementKeys[name as keyof typeof elementKeys]] = value
    else if (name in negatedKeys) element[negatedKeys[name as keyof typeof negatedKeys]] = !value
    else if (name in positionKeys) position[positionKeys[name as keyof typeof positionKeys]] = value
    else if (field.type === 'Block' || field.type === 'Blocks') refer(attached, name, value, saved)
    else properties[name] = value
  }
  if (place > 0) element.block_sorting_order = shortNumber(place)
  if (Object.keys(position).length > 0) element.block_position = position
  if (Object.keys(properties).length > 0) element.properties = properties
  if (Object.keys(attached).length > 0) element.attached = attached
  return element as unknown as SavedElement
}

const referring: ReadonlySet<FieldName> = new Set([...attachedSlots, ...references])

function refer(
  attached: Record<string, unknown>,
  name: FieldName,
  value: unknown,
  saved: ReadonlyMap<BlockId, number>,
): void {
  if (!referring.has(name)) return
  if (!Array.isArray(value)) {
    const entity = saved.get(value as BlockId)
    if (entity !== undefined) attached[name] = entity
    return
  }
  const entities = (value as readonly BlockId[]).flatMap((id) => saved.get(id) ?? [])
  if (entities.length > 0) attached[name] = entities
}

const ownFields = (values: Block['values']): FieldName[] =>
  (Object.keys(values) as FieldName[]).sort((a, b) => fieldOrder[a]! - fieldOrder[b]!)
