/*
 * Sorts items of any shape by the facts that the caller's `factsOf` draws from them. Pinning is
 * compared first, and compareByKey decides among the rest. Dates and types pass through
 * missingLast, which keeps absent values at the end whichever way the present ones run.
 */
import type { Time } from 'renderer/bridge'

export type SortKey = 'edited' | 'created' | 'name' | 'type'

export const sortKeyLabels: Readonly<Record<SortKey, string>> = {
  edited: 'Last edited',
  created: 'Created',
  name: 'Name',
  type: 'Type',
}

// The sort keys that each collection offers; the first is its default.
export const styleSortKeys = ['edited', 'created', 'name'] as const satisfies readonly SortKey[]
export const chatSortKeys = ['edited', 'created', 'name', 'type'] as const satisfies readonly SortKey[]
export const designSortKeys = ['edited', 'name'] as const satisfies readonly SortKey[]

/** What sorting and grouping need to know of an item. */
export interface ListItemFacts {
  readonly title: string
  readonly pinned?: boolean | null
  readonly edited?: Time | null
  readonly created?: Time | null
  readonly type?: string | null
}

export type FactsOf<Item> = (item: Item) => ListItemFacts

/**
 * Numeric order puts "Item 9" before "Item 10"; base sensitivity makes "item 9" and "ITEM 9"
 * equal, so they stay in their given order.
 */
const collator = new Intl.Collator(undefined, { numeric: true, sensitivity: 'base' })

function compareByKey(key: SortKey, a: ListItemFacts, b: ListItemFacts): number {
  switch (key) {
    case 'name':
      return collator.compare(a.title, b.title)
    case 'created':
      return newestFirst(a.created, b.created)
    case 'type':
      return missingLast(a.type, b.type, collator.compare) || newestFirst(a.edited, b.edited)
    default:
      return newestFirst(a.edited, b.edited)
  }
}

/** Pinned items first, then by the key; equal ones keep their order. */
export function sortListItems<Item>(items: readonly Item[], key: SortKey, factsOf: FactsOf<Item>): Item[] {
  // Facts are read once per item instead of at each comparison, and sorting the mapped array
  // leaves the caller's list as it was.
  return items
    .map((item) => ({ item, facts: factsOf(item) }))
    .sort((a, b) => Number(!!b.facts.pinned) - Number(!!a.facts.pinned) || compareByKey(key, a.facts, b.facts))
    .map(({ item }) => item)
}

const newestFirst = (a: Time | null | undefined, b: Time | null | undefined) => missingLast(a, b, (x, y) => y - x)

function missingLast<Value>(
  a: Value | null | undefined,
  b: Value | null | undefined,
  compare: (a: Value, b: Value) => number,
): number {
  // One missing value gives 1 or -1, two give 0. A time of 0 counts as present.
  if (a == null || b == null) return Number(a == null) - Number(b == null)
  return compare(a, b)
}
