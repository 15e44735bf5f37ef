import type { Time } from 'renderer/bridge'
import { calendarDate, startOfDay } from './relativeTime'
import { type FactsOf, type ListItemFacts, type SortKey, sortListItems } from './sortItems'

/** A section of a collection; the empty label stands for a section without a heading. */
export interface ItemGroup<Item> {
  readonly label: string
  readonly items: readonly Item[]
}

interface DatedRecord {
  readonly pinned?: boolean | null
  readonly lastMessageAt?: Time | null
  readonly updatedAt?: Time | null
}

/** When a design last changed for the person: its latest message, else its latest edit. */
export const designTime = (record: Omit<DatedRecord, 'pinned'>): Time => record.lastMessageAt ?? record.updatedAt ?? 0

/** The sections of a collection in the order of its sort key. */
export function groupLibraryItems<Item>(
  items: readonly Item[],
  key: SortKey,
  factsOf: FactsOf<Item>,
  now: Time = Date.now(),
): ItemGroup<Item>[] {
  const sorted = sortListItems(items, key, factsOf).map((item) => ({ item, facts: factsOf(item) }))
  const labelOf = key === 'edited' || key === 'created' ? labelByTime(key, now) : labelByName(key)
  return runs(sorted, ({ facts }) => (facts.pinned ? 'Pinned' : labelOf(facts))).map(({ label, items }) => ({
    label,
    items: items.map(({ item }) => item),
  }))
}

function labelByTime(key: 'edited' | 'created', now: Time) {
  const labelOf = dateLabels(now)
  return (facts: ListItemFacts) => {
    const time = facts[key]
    return time == null ? 'Earlier' : labelOf(time)
  }
}

const labelByName = (key: SortKey) => (facts: ListItemFacts) => (key === 'type' ? facts.type || 'Other' : '')

function dateLabels(now: Time): (time: Time) => string {
  const recent = [
    { label: 'Today', from: daysBefore(now, 0) },
    { label: 'Yesterday', from: daysBefore(now, 1) },
    { label: 'Previous 7 days', from: daysBefore(now, 7) },
    { label: 'Previous 30 days', from: daysBefore(now, 30) },
  ]
  return (time) => recent.find(({ from }) => time >= from)?.label ?? calendarDate(time, now, 'month')
}

/** Counted on the calendar, so that a change of the clock doesn't move the midnight. */
function daysBefore(now: Time, days: number): Time {
  const date = new Date(startOfDay(now))
  return date.setDate(date.getDate() - days)
}

/** Neighbours with the same label, together. */
function runs<Item>(items: readonly Item[], labelOf: (item: Item) => string): { label: string; items: Item[] }[] {
  const groups: { label: string; items: Item[] }[] = []
  for (const item of items) {
    const label = labelOf(item)
    const last = groups.at(-1)
    if (last?.label === label) last.items.push(item)
    else groups.push({ label, items: [item] })
  }
  return groups
}
