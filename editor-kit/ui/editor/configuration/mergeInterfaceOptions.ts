type Options = Readonly<Record<string, unknown>>

const isRecord = (value: unknown): value is Options =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/** Lays given options over the defaults, which stay as they are. `true` and `false` also stand for a record's `show`. */
export function mergeInterfaceOptions(defaults: Options, given: Options = {}): Options {
  const merged: Record<string, unknown> = {}
  for (const key of new Set([...Object.keys(defaults), ...Object.keys(given)])) {
    merged[key] = mergeOption(defaults[key], given[key])
  }
  return merged
}

function mergeOption(byDefault: unknown, given: unknown): unknown {
  if (given === undefined) return isRecord(byDefault) ? mergeInterfaceOptions(byDefault) : byDefault
  if (!isRecord(byDefault)) return given
  if (isRecord(given)) return mergeInterfaceOptions(byDefault, given)
  return typeof given === 'boolean' && typeof byDefault.show === 'boolean' ? { ...byDefault, show: given } : given
}
