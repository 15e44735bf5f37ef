import type { BlockId } from 'editor-kit/module'
import { type Block, type Blocks, sameValue } from '../document'
import { noBlock } from '../schema'
import { attachedSlots, type Place, placesByField } from './elementKeys'
import type { SceneTextWriter } from './textFrame'
import { valueText } from './values'

export type ChangeAddress = (uri: string) => string

/** A block as it is saved. `entity` counts from 0 in the order of the text; live ids stand in `parents` alone. */
export interface SavedElement {
  readonly entity: number
  readonly type: string
  readonly block_sorting_order?: number
  readonly block_position?: Readonly<Record<string, unknown>>
  readonly properties?: Readonly<Record<string, unknown>>
  readonly attached?: Readonly<Record<string, number | readonly number[]>>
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

/** Writes `SavedElements` as JSON. */
export function writeElements(
  text: SceneTextWriter,
  blocks: Blocks,
  roots: readonly Block[],
  changeAddress?: ChangeAddress,
): void {
  const writer = new ElementWriter(text, blocks, changeAddress)
  const hierarchies = roots.map((root) => writer.addRoot(root))
  writer.writeElements()
  text.write(`"hierarchies":[${hierarchies}],`)
  writer.writeParents()
}

/**
 * Writes JSON piece by piece. A scene has thousands of blocks and is saved after every edit; objects made only to be turned
 * into text would take several times as long as the text itself.
 */
class ElementWriter {
  private readonly listed: Block[] = []
  private readonly places: number[] = []
  private readonly entities = new Map<BlockId, number>()
  private readonly text: SceneTextWriter
  private readonly blocks: Blocks
  private readonly changeAddress: ChangeAddress | undefined
  private hierarchy: string[] = []

  constructor(text: SceneTextWriter, blocks: Blocks, changeAddress: ChangeAddress | undefined) {
    this.text = text
    this.blocks = blocks
    this.changeAddress = changeAddress
  }

  addRoot(root: Block): string {
    this.hierarchy = []
    return `{"root":${this.add(root, 0)},"children":[${this.hierarchy}]}`
  }

  writeElements(): void {
    this.text.reserve(this.listed.length)
    this.text.write('{"designElements":[')
    this.listed.forEach((block, entity) => {
      this.text.write(`${entity === 0 ? '' : ','}${this.element(block, entity)}`)
    })
    this.text.write('],')
  }

  writeParents(): void {
    this.text.write('"parents":[')
    this.listed.forEach(({ id, uuid, values }, entity) => {
      this.text.write(`${entity === 0 ? '' : ','}[${entity},${id},${values.parent},"${uuid}"]`)
    })
    this.text.write(']}')
  }

  /** Lists a block, its parts and all below it; `place` is that among its siblings. */
  private add(block: Block, place: number): number {
    const entity = this.listed.push(block) - 1
    this.places.push(place)
    this.entities.set(block.id, entity)
    const { type, values } = block
    // Fills and the like have no parts of their own, but for compound shapes.
    if (type.group !== 'design' && type.group !== 'shape') return entity
    for (const slot of attachedSlots) {
      const attached = values[slot]
      if (attached === noBlock) continue
      if (typeof attached === 'number') this.addPart(attached)
      else for (const id of attached) this.addPart(id)
    }
    if (values.children.length > 0) this.addChildren(entity, values.children)
    return entity
  }

  private addPart(id: BlockId): void {
    const part = this.blocks.get(id)
    if (part) this.add(part, 0)
  }

  private addChildren(entity: number, ids: readonly BlockId[]): void {
    // Where the camera stands belongs to whoever looks.
    const children = ids.flatMap((id) => this.blocks.get(id) ?? []).filter(({ type }) => type.name !== 'camera')
    const index = this.hierarchy.push('') - 1
    this.hierarchy[index] = `[${entity},[${children.map((child, place) => this.add(child, place))}]]`
  }

  private element({ type, values }: Block, entity: number): string {
    const own: Place[] = []
    // What a block starts with need not be written: the same version of the form reads it back.
    for (const name of Object.keys(values)) {
      const at = placesByField.get(name)
      if (at && !sameValue(values[at.name], type.initial[at.name])) own.push(at)
    }
    let element = `{"entity":${entity},"type":"${type.name}"`
    let position = ''
    let properties = ''
    let attached = ''
    for (const { name, field, group, key } of own.sort(byOrder)) {
      const value = values[name]
      if (group === 'slot' || group === 'reference') {
        const entities = this.entitiesText(value as BlockId | readonly BlockId[])
        if (entities) attached += `,"${key}":${entities}`
        continue
      }
      const changed = this.changeAddress && field.addresses ? field.addresses(value, this.changeAddress) : value
      const text = `,"${key}":${valueText(field, group === 'negated' ? !changed : changed)}`
      if (group === 'properties') properties += text
      else if (group === 'position') position += text
      else element += text
    }
    const place = this.places[entity]!
    if (place > 0) element += `,"block_sorting_order":${place}`
    if (position) element += `,"block_position":{${position.slice(1)}}`
    if (properties) element += `,"properties":{${properties.slice(1)}}`
    if (attached) element += `,"attached":{${attached.slice(1)}}`
    return `${element}}`
  }

  /** Blocks outside the text are left out. */
  private entitiesText(ids: BlockId | readonly BlockId[]): string {
    if (typeof ids === 'number') return `${this.entities.get(ids) ?? ''}`
    return `[${ids.flatMap((id) => this.entities.get(id) ?? [])}]`
  }
}

const byOrder = (a: Place, b: Place) => a.order - b.order
