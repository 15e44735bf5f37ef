import type { BlockId } from 'editor-kit/module'
import type { Blocks } from '../Blocks'

/** Properties of each type have a reader and a writer of their own. */
const access = {
  Bool: ['getBool', 'setBool'],
  Int: ['getInt', 'setInt'],
  Float: ['getFloat', 'setFloat'],
  Double: ['getDouble', 'setDouble'],
  String: ['getString', 'setString'],
  Enum: ['getEnum', 'setEnum'],
  Color: ['getColor', 'setColor'],
} as const

type Type = keyof typeof access

const isKnown = (type: string): type is Type => Object.hasOwn(access, type)

/** The value must be of the property's type; the writer checks it. */
export function setProperty(blocks: Blocks, id: BlockId, property: string, type: Type, value: unknown): void {
  const [, set] = access[type]
  const write = blocks[set].bind(blocks) as (id: BlockId, property: string, value: unknown) => void
  write(id, property, value)
}

/** Properties of other types stay as they are. */
export function copyProperty(blocks: Blocks, source: BlockId, from: string, target: BlockId, to: string): void {
  const type = blocks.getPropertyType(from)
  if (isKnown(type)) setProperty(blocks, target, to, type, blocks[access[type][0]](source, from))
}
