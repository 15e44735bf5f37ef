import { isRecord } from 'basics/records'

/** Fails where a stored record has another kind of value than a first one. What it lacks came later. */
export function checkKinds(first: object, stored: unknown): void {
  if (!isRecord(stored)) throw new Error('This is no record.')
  for (const [name, value] of Object.entries(first)) {
    const found = stored[name]
    if (found === undefined || value === null || value === undefined) continue
    if (typeof found !== typeof value || Array.isArray(found) !== Array.isArray(value) || found === null)
      throw new Error(`“${name}” is of another kind.`)
    if (isRecord(value)) checkKinds(value, found)
  }
}

type IsSound = (value: unknown) => boolean

/** Adds what was stored to the least that a record needs, without the values that it can't be used with. */
export function soundRecord(
  least: object,
  stored: Readonly<Record<string, unknown>>,
  isSound: IsSound,
): Readonly<Record<string, unknown>> {
  let record = { ...least }
  for (const [name, value] of Object.entries(stored)) {
    const part = soundPart(value, (part) => isSound({ ...record, [name]: part }))
    if (part !== undefined) record = { ...record, [name]: part }
  }
  return record
}

/** A value without the one thing in it that is wrong; of a list, without all such items. Nothing where that doesn't help. */
function soundPart(value: unknown, isSound: IsSound): unknown {
  if (isSound(value)) return value
  if (Array.isArray(value)) {
    const items = value.flatMap((item) => {
      const part = soundPart(item, (part) => isSound([part]))
      return part === undefined ? [] : [part]
    })
    return isSound(items) ? items : undefined
  }
  if (!isRecord(value)) return undefined
  for (const [name, inner] of Object.entries(value)) {
    const { [name]: _, ...others } = value
    const part = soundPart(inner, (part) => isSound({ ...others, [name]: part }))
    if (part !== undefined) return { ...others, [name]: part }
    if (isSound(others)) return others
  }
  return undefined
}
