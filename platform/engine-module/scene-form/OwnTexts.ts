import { type Block, type Blocks, type ChangeObserver, sameValue } from '../document'
import type { BlockType, BlockValues } from '../schema'
import { type Place, placesByField } from './elementKeys'
import type { ChangeAddress } from './saveElements'
import { valueText } from './values'

/** What a saved block says of itself, as pieces of JSON. Its place in the text and its parts stand between them. */
export interface OwnText {
  readonly type: string
  readonly fields: string
  readonly links: readonly Place[]
  /** Whether it names files, which may lie elsewhere in the text than in the engine. */
  readonly hasAddresses: boolean
}

/** Keeps the text of every block until it changes: from one save to the next, most of a scene stays as it was. */
export class OwnTexts implements ChangeObserver {
  private readonly texts = new Map<Block, OwnText>()

  constructor(blocks: Blocks) {
    blocks.observe(this)
  }

  of(block: Block): OwnText {
    const known = this.texts.get(block)
    if (known) return known
    const text = ownText(block)
    this.texts.set(block, text)
    return text
  }

  changed(block: Block): void {
    this.texts.delete(block)
  }

  removed(block: Block): void {
    this.texts.delete(block)
  }
}

export function ownText({ type, written: values }: Block, changeAddress?: ChangeAddress): OwnText {
  const links: Place[] = []
  let element = `"type":"${type.name}"`
  let position = ''
  let properties = ''
  let hasAddresses = false
  for (const place of ownPlaces(type, values)) {
    const { name, field, group, key } = place
    if (group === 'slot' || group === 'reference') {
      links.push(place)
      continue
    }
    if (field.addresses) hasAddresses = true
    const value = changeAddress && field.addresses ? field.addresses(values[name], changeAddress) : values[name]
    const text = `,"${key}":${valueText(field, group === 'negated' ? !value : value)}`
    if (group === 'properties') properties += text
    else if (group === 'position') position += text
    else element += text
  }
  let fields = position && `,"block_position":{${position.slice(1)}}`
  if (properties) fields += `,"properties":{${properties.slice(1)}}`
  return { type: element, fields, links, hasAddresses }
}

/** What a block starts with need not be written: the same version of the form reads it back. */
function ownPlaces(type: BlockType, values: BlockValues): readonly Place[] {
  const own: Place[] = []
  for (const name of Object.keys(values)) {
    const at = placesByField.get(name)
    if (at && !sameValue(values[at.name], type.initial[at.name])) own.push(at)
  }
  return own.length > 1 ? own.sort((a, b) => a.order - b.order) : own
}
