import type { TransientResource } from 'editor-kit/module'
import { type Block, sameValue, withEverything } from '../document'
import type { Engine } from '../Engine'
import { type BlockType, type BlockValues, type Field, type FieldName, fields } from '../schema'

interface AddressField {
  readonly name: FieldName
  readonly addresses: NonNullable<Field['addresses']>
}

const addressFields: ReadonlyMap<FieldName, AddressField> = new Map(
  (Object.keys(fields) as FieldName[]).flatMap((name) => {
    const { addresses } = fields[name] as Field
    return addresses ? [[name, { name, addresses }]] : []
  }),
)
const isMedium = (name: FieldName) => /^(fill|audio)\//.test(name)

/** Most types have none, and scenes have thousands of blocks. */
const byType = new Map<BlockType, readonly AddressField[]>()

/** Where a block may have addresses: in the properties of its type, and in whatever has been written into it. */
function addressFieldsOf({ type, written: values }: Block): readonly AddressField[] {
  const fieldsAmong = (names: readonly FieldName[]) => names.flatMap((name) => addressFields.get(name) ?? [])
  const known = byType.get(type) ?? fieldsAmong(type.properties)
  byType.set(type, known)
  const written = fieldsAmong(Object.keys(values) as FieldName[])
  return written.length > 0 ? [...new Set([...known, ...written])] : known
}

/** The addresses of resources that blocks themselves refer to. */
export function addressesOf(members: Iterable<Block>, counts: (name: FieldName) => boolean = () => true): Set<string> {
  const found = new Set<string>()
  for (const block of members)
    for (const { name, addresses } of addressFieldsOf(block))
      if (counts(name))
        addresses(block.values[name], (uri) => {
          if (uri) found.add(uri)
          return uri
        })
  return found
}

/** Those values of a block that hold other addresses after the change. */
export function changedAddresses(
  block: Block,
  change: (uri: string) => string,
): readonly (readonly [name: FieldName, value: BlockValues[FieldName]])[] {
  return addressFieldsOf(block)
    .map(({ name, addresses }) => {
      const value = addresses(block.values[name], change)
      return [name, value as BlockValues[FieldName]] as const
    })
    .filter(([name, value]) => !sameValue(value, block.values[name]))
}

/** Everything that moves to another address keeps what is known of it, so that nothing is read again. */
export function relocate({ blocks, resources }: Engine, from: string, to: string): void {
  resources.move(from, to)
  const change = (uri: string) => (uri === from ? to : uri)
  for (const block of [blocks.document, ...blocks.all()])
    for (const [name, value] of changedAddresses(block, change)) blocks.write(block, name, value as never)
}

const inScene = ({ blocks, scene }: Engine): readonly Block[] =>
  scene ? [blocks.document, ...withEverything(blocks, scene)] : []

export const usedMedia = (engine: Engine): readonly string[] => [...addressesOf(inScene(engine), isMedium)]

/** What is gone with this window, if nobody stores it elsewhere. */
export const transientResources = (engine: Engine): readonly TransientResource[] =>
  [...addressesOf(inScene(engine))]
    .filter((uri) => /^(buffer|blob|opfs):/.test(uri))
    .map((uri) => ({ URL: uri, size: engine.resources.sizeOf(uri) }))
