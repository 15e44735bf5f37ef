import type { PropertyType } from 'editor-kit/module'
import type { Block, Blocks } from '../document'
import { Failure } from '../native/Failure'
import { type BlockValues, type FieldName, type PropertyPath, properties, propertyPath } from '../schema'
import { keptValue } from './keptValue'

/** A path whose value is worked out or lies elsewhere, such as the text of a text or the colour of a block's fill. */
export interface Computed<Path extends PropertyPath> {
  read(block: Block): BlockValues[Path]
  write(block: Block, value: BlockValues[Path]): void
}

/** Reads and writes what callers name by path or by a method of its own: both ways lead here, so they are one state. */
export class Properties {
  private readonly computed = new Map<FieldName, Computed<PropertyPath>>()
  private readonly blocks: Blocks

  constructor(blocks: Blocks) {
    this.blocks = blocks
  }

  compute<Path extends PropertyPath>(path: Path, access: Computed<Path>): void {
    this.computed.set(path, access as unknown as Computed<PropertyPath>)
  }

  /** Tells of every writing of a path, also of the value that is there already: whoever names a file again wants it anew. */
  onWrite(path: PropertyPath, listener: (block: Block) => void): void {
    const { read, write } = this.accessOf(path)
    this.compute(path, {
      read,
      write: (block, value) => {
        write(block, value)
        listener(block)
      },
    })
  }

  /** How a path is read and written so far: whoever knows more of some blocks builds on it. */
  accessOf<Path extends PropertyPath>(path: Path): Computed<Path> {
    const computed = this.computed.get(path) as unknown as Computed<Path> | undefined
    return (
      computed ?? {
        read: ({ written }) => written[path],
        write: (block, value) => this.blocks.write(block, path, value),
      }
    )
  }

  read<Name extends FieldName>(block: Block, name: Name): BlockValues[Name] {
    const access = this.computed.get(name)
    return access ? (access.read(block) as BlockValues[Name]) : block.written[name]
  }

  write<Name extends FieldName>(block: Block, name: Name, value: unknown): void {
    if (Object.hasOwn(block.values.variableBindings, name))
      throw new Failure(`"${name}" of this block shows a variable and cannot be changed here.`, 'BLOCK.PROPERTY_BOUND')
    this.show(block, name, value)
  }

  /** Also for properties that a variable is bound to: this is how they take over its value. */
  show<Name extends FieldName>(block: Block, name: Name, value: unknown): void {
    const kept = keptValue(name, value)
    const access = this.computed.get(name)
    if (access) access.write(block, kept as BlockValues[PropertyPath])
    else this.blocks.write(block, name, kept)
  }

  /** The property that a caller means by a path on this block, checked to be there and of this type. */
  locate(block: Block, path: string, type?: PropertyType): PropertyPath {
    const name = knownPath(path)
    if (!block.type.properties.includes(name) && !(name === 'fill/solid/color' && block.type.name === 'fill/color'))
      throw new Failure(`A block of type ${block.type.name} has no property "${path}".`)
    if (type && properties[name].type !== type)
      throw new Failure(`The property "${path}" is of type ${properties[name].type}, not ${type}.`)
    return name
  }
}

export function knownPath(path: string): PropertyPath {
  const name = propertyPath(path)
  if (!name) throw new Failure(`There is no property "${path}".`)
  return name
}
