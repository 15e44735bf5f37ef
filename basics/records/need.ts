/** What a map holds under a key that it has; `get` is for those that it may not have. */
export function need<Key, Value>(map: { get(key: Key): Value | undefined }, key: Key): Value {
  const value = map.get(key)
  if (value === undefined) throw new Error(`Nothing is held under ${String(key)}.`)
  return value
}
