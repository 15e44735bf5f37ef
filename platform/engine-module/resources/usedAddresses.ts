import type { TransientResource } from 'editor-kit/module'
import { type Block, sameValue, withEverything } from '../document'
import type { Engine } from '../Engine'
import { type BlockValues, type Field, type FieldName, fields } from '../schema'

const addressFields = (Object.keys(fields) as FieldName[]).filter((name) => fields[name].addresses)
const mediaFields = addressFields.filter((name) => /^(fill|audio)\//.test(name))

const hasField = ({ type, values }: Block, name: FieldName) =>
  Object.hasOwn(values, name) || type.properties.includes(name as never)

/** The addresses of resources that blocks themselves refer to. */
export function addressesOf(members: Iterable<Block>, names: readonly FieldName[] = addressFields): Set<string> {
  const found = new Set<string>()
  for (const block of members)
    for (const name of names)
      if (hasField(block, name))
        (fields[name] as Field).addresses!(block.values[name], (uri) => {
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
  return addressFields
    .filter((name) => hasField(block, name))
    .map((name) => {
      const value = (fields[name] as Field).addresses!(block.values[name], change)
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

export const usedMedia = (engine: Engine): readonly string[] => [...addressesOf(inScene(engine), mediaFields)]

/** What is gone with this window, if nobody stores it elsewhere. */
export const transientResources = (engine: Engine): readonly TransientResource[] =>
  [...addressesOf(inScene(engine))]
    .filter((uri) => /^(buffer|blob|opfs):/.test(uri))
    .map((uri) => ({ URL: uri, size: engine.resources.sizeOf(uri) }))
