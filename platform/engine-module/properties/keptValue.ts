/*
 * Brings values from outside into the form that a field stores, or throws a refusal that names the
 * field. By name, the field is looked up, the value fitted, and the result given to checkWhole;
 * settings use the fitting alone, with a field of their own.
 */
import { isRecord } from 'basics/records'
import type { NativeColor, NativeGradientColorStop, SourceSetEntry } from 'editor-kit/module'
import { type BlockValues, checkWhole, type Field, type FieldName, fields, keptColor, refusal } from '../schema'

/** A value from outside as the field keeps it, or a refusal when it is of another kind. */
export function keptValue<Name extends FieldName>(name: Name, value: unknown): BlockValues[Name] {
  const kept = fittedValue(name, fields[name], value)
  checkWhole(name, kept)
  return kept as BlockValues[Name]
}

/** The same for whatever else has a kind: settings. */
export function fittedValue(name: string, field: Field, value: unknown): unknown {
  switch (field.type) {
    case 'Bool':
      return typeof value === 'boolean' ? value : refuse(name, 'true or false')
    case 'Int':
      // Cuts towards zero: 2.9 becomes 2, and -2.9 becomes -2.
      return Math.trunc(finite(name, value))
    // Checked twice: first that it is a finite number, then that it still is one in 32 bits, where
    // 1e39 becomes infinite.
    case 'Float':
      // The largest 32-bit number is far below the largest of those that callers can write.
      return finite(name, Math.fround(finite(name, value)))
    case 'Double':
      return finite(name, value)
    case 'String':
      return typeof value === 'string' ? value : refuse(name, 'a text')
    case 'Enum':
      // A field without options refuses every value.
      return field.options?.includes(value as string) ? value : refuse(name, `one of ${field.options?.join(', ')}`)
    case 'Color':
      return isColor(value) ? keptColor(value) : refuse(name, 'a colour')
    case 'Vec2':
      // A new record with x and y alone, so the caller's object is not kept.
      return isRecord(value) ? { x: value.x, y: value.y } : refuse(name, 'a place')
    case 'GradientColorStops':
      return listed<NativeGradientColorStop>(name, value).map(({ color, stop }) => ({
        color: keptColor(color),
        stop: finite(name, Math.fround(stop)),
      }))
    case 'SourceSet':
      return listed<SourceSetEntry>(name, value).map(({ uri, width, height }) => ({
        uri,
        width: finite(name, width),
        height: finite(name, height),
      }))
    default:
      // Other kinds pass unchanged; for fields, checkWhole still follows.
      return value
  }
}

const isColor = (value: unknown): value is NativeColor => isRecord(value) && isRecord(value.components)

const listed = <Entry>(name: string, value: unknown): readonly Entry[] =>
  Array.isArray(value) ? value : refuse(name, 'a list')

const finite = (name: string, value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : refuse(name, 'a finite number')

/**
 * Returning never lets it stand in place of a value in the conditionals above.
 */
function refuse(name: string, expected: string): never {
  throw refusal(name, expected)
}
