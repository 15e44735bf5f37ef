import { isRecord } from 'basics/records'

type Plain = Readonly<Record<string, unknown>>

/**
 * The new value with every part that equals the old one replaced by the old one, so that a view of an unchanged part has
 * nothing to do. Entries with an id are found again wherever they moved to in their list.
 */
export function keepUnchanged<Value>(before: unknown, now: Value): Value {
  if (Object.is(before, now)) return now
  if (Array.isArray(now)) return Array.isArray(before) ? (keepEntries(before, now) as Value) : now
  return isRecord(now) && isRecord(before) ? (keepFields(before, now) as Value) : now
}

// Most of a push is as it was, and there is much of it: for that nothing is made anew.
function keepFields(before: Plain, now: Plain): Plain {
  let kept: Record<string, unknown> | undefined
  let same = true
  let count = 0
  for (const name in now) {
    const part = keepUnchanged(before[name], now[name])
    same &&= Object.is(part, before[name])
    if (!Object.is(part, now[name])) {
      kept ??= { ...now }
      kept[name] = part
    }
    count++
  }
  return same && count === Object.keys(before).length ? before : (kept ?? now)
}

function keepEntries(before: readonly unknown[], now: readonly unknown[]): readonly unknown[] {
  let byId: Map<unknown, unknown> | undefined
  const former = (entry: unknown, index: number) => {
    const id = idOf(entry)
    if (id === undefined || idOf(before[index]) === id) return before[index]
    byId ??= new Map(before.map((old) => [idOf(old), old]))
    return byId.get(id)
  }
  const kept = now.map((entry, index) => keepUnchanged(former(entry, index), entry))
  return kept.length === before.length && kept.every((entry, index) => Object.is(entry, before[index])) ? before : kept
}

const idOf = (entry: unknown) => (isRecord(entry) ? entry.id : undefined)
