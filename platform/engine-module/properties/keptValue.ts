import type { NativeColor, NativeGradientColorStop, SourceSetEntry, Vec2 } from 'editor-kit/module'
import { Failure } from '../native/Failure'
import { type BlockValues, type Field, type FieldName, fields, keptColor } from '../schema'

/** A value from outside as the field keeps it, or a refusal when it is of another kind. */
export function keptValue<Name extends FieldName>(name: Name, value: unknown): BlockValues[Name] {
  const field: Field = fields[name]
  return convert(name, field, value) as BlockValues[Name]
}

function convert(name: string, field: Field, value: unknown): unknown {
  switch (field.type) {
    case 'Bool':
      return typeof value === 'boolean' ? value : refuse(name, 'true or false')
    case 'Int':
      return Math.trunc(finite(name, value))
    case 'Float':
      return Math.fround(finite(name, value))
    case 'Double':
      return finite(name, value)
    case 'String':
      return typeof value === 'string' ? value : refuse(name, 'a text')
    case 'Enum':
      return field.options?.includes(value as string) ? value : refuse(name, `one of ${field.options?.join(', ')}`)
    case 'Color':
      return keptColor(value as NativeColor)
    case 'Vec2':
      return { x: (value as Vec2).x, y: (value as Vec2).y }
    case 'GradientColorStops':
      return (value as readonly NativeGradientColorStop[]).map(({ color, stop }) => ({
        color: keptColor(color),
        stop: Math.fround(stop),
      }))
    case 'SourceSet':
      return (value as readonly SourceSetEntry[]).map(({ uri, width, height }) => ({ uri, width, height }))
    default:
      return value
  }
}

const finite = (name: string, value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : refuse(name, 'a finite number')

function refuse(name: string, expected: string): never {
  throw new Failure(`The value of "${name}" must be ${expected}.`)
}
