import { isRecord } from 'basics/records'

/**
 * How one plain record becomes the next. Snapshots travel as their differences, so a push costs what it changes, and in the
 * window everything that did not change keeps its identity. Whatever is the same object on both sides is not looked into.
 */
export type Difference =
  | { readonly now: unknown }
  | { readonly fields: Readonly<Record<string, Difference>>; readonly gone?: readonly string[] }
  | { readonly items: readonly ItemDifference[] }

type ItemDifference =
  /** A run of items of the old list: first index and length. */
  | { readonly keep: readonly [number, number] }
  | { readonly from: number; readonly change: Difference }
  | { readonly now: unknown }

type PlainRecord = Readonly<Record<string, unknown>>

/** Nothing when both say the same. An undefined field counts as absent. */
export function differenceOf(before: unknown, after: unknown): Difference | undefined {
  if (Object.is(before, after)) return undefined
  if (Array.isArray(before) && Array.isArray(after)) return listDifference(before, after)
  if (isRecord(before) && isRecord(after)) return recordDifference(before, after)
  return { now: after }
}

/** The record that a difference leads to from this one. */
export function withDifference(before: unknown, difference: Difference): unknown {
  if ('now' in difference) return difference.now
  if ('items' in difference) {
    const list = before as readonly unknown[]
    return difference.items.flatMap((item) => {
      if ('now' in item) return [item.now]
      if ('keep' in item) return list.slice(item.keep[0], item.keep[0] + item.keep[1])
      return [withDifference(list[item.from], item.change)]
    })
  }
  const next: Record<string, unknown> = { ...(before as PlainRecord) }
  for (const name of difference.gone ?? []) delete next[name]
  for (const [name, change] of Object.entries(difference.fields)) next[name] = withDifference(next[name], change)
  return next
}

function recordDifference(before: PlainRecord, after: PlainRecord): Difference | undefined {
  const fields: Record<string, Difference> = {}
  for (const [name, value] of Object.entries(after)) {
    const change = value === undefined ? undefined : differenceOf(before[name], value)
    if (change) fields[name] = change
  }
  const gone = Object.keys(before).filter((name) => before[name] !== undefined && after[name] === undefined)
  if (gone.length > 0) return { fields, gone }
  return Object.keys(fields).length > 0 ? { fields } : undefined
}

function listDifference(before: readonly unknown[], after: readonly unknown[]): Difference | undefined {
  const places = new Map<unknown, number>()
  before.forEach((item, index) => {
    places.set(item, index)
    if (hasId(item)) places.set(item.id, index)
  })
  const items: ItemDifference[] = []
  for (const [index, item] of after.entries()) {
    const sameIndex = index < before.length ? index : undefined
    const place = Object.is(before[index], item)
      ? sameIndex
      : (places.get(item) ?? (hasId(item) ? places.get(item.id) : sameIndex))
    const change = place === undefined ? { now: item } : differenceOf(before[place], item)
    const last = items.at(-1)
    if (place === undefined || (change && 'now' in change)) items.push({ now: item })
    else if (change) items.push({ from: place, change })
    else if (last && 'keep' in last && last.keep[0] + last.keep[1] === place)
      items[items.length - 1] = { keep: [last.keep[0], last.keep[1] + 1] }
    else items.push({ keep: [place, 1] })
  }
  const [first] = items
  const isSame =
    before.length === after.length &&
    (before.length === 0 || (first && 'keep' in first && first.keep[0] === 0 && first.keep[1] === before.length))
  return isSame ? undefined : { items }
}

const hasId = (value: unknown): value is { readonly id: string } => isRecord(value) && typeof value.id === 'string'
