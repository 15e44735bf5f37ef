/*
 * Pins down how library lists word times, match searches, sort and group. One fixed `now` goes to
 * the time labels and to the grouping, so the results don't depend on the day of the run. The same
 * items serve the sorting and the grouping tests, so changing one can shift the expectations of
 * both.
 */
import { expect, test } from 'vitest'
import { groupLibraryItems } from './groupItems'
import { editedLabel, relativeTime } from './relativeTime'
import { matchesQuery } from './search'
import { type ListItemFacts, type SortKey, sortListItems } from './sortItems'

/**
 * Text without an offset is read as local time, which fits the local midnights that relativeTime
 * counts from.
 */
const at = (text: string) => new Date(text).getTime()
const now = at('2026-06-15T12:00:00')

// The rows sit close to the limits: 23 hours are 1380 minutes, under 1440, so they stay hours
// although the date has changed; 25 hours go on to the day count. A time five minutes ahead gives
// -5 minutes, which is below 1.
test.each([
  ['2026-06-15T12:05:00', 'just now'],
  ['2026-06-15T11:01:00', '59 min ago'],
  ['2026-06-14T13:00:00', '23 h ago'],
  ['2026-06-14T11:00:00', 'Yesterday'],
  ['2026-06-09T23:59:00', '6 days ago'],
  ['2026-06-08T12:00:00', 'Jun 8'],
  ['2025-12-31T12:00:00', 'Dec 31, 2025'],
])('%s reads "%s"', (time, label) => {
  expect(relativeTime(at(time), now)).toBe(label)
})

test('an edit of yesterday is told within a sentence', () => {
  expect(editedLabel(at('2026-06-14T11:00:00'), now)).toBe('Edited yesterday')
})

test.each([
  ['Café Noir', 'noir cafe', true],
  ['Café Noir', 'noir tea', false],
  ['Café Noir', '  ', true],
])('"%s" is found by "%s": %s', (text, query, found) => {
  expect(matchesQuery(text, query)).toBe(found)
})

/**
 * Two titles differ only in case, and only one item has `created`, so ties and missing values both
 * occur.
 */
const items: readonly ListItemFacts[] = [
  { title: 'Item 10', edited: at('2026-06-15T08:00:00'), type: 'Post' },
  { title: 'item 9', edited: at('2026-06-14T08:00:00'), created: 5, type: 'Deck' },
  { title: 'ITEM 9', type: 'Deck' },
  { title: 'Old and pinned', edited: at('2024-01-01T00:00:00'), pinned: true },
  { title: 'Unknown', edited: at('2026-03-02T00:00:00') },
]
const titles = (key: SortKey) => sortListItems(items, key, (item) => item).map(({ title }) => title)

test('lists sort by their key, pinned first, missing values last, equal ones in their order', () => {
  expect(titles('name')).toEqual(['Old and pinned', 'item 9', 'ITEM 9', 'Item 10', 'Unknown'])
  expect(titles('edited')).toEqual(['Old and pinned', 'Item 10', 'item 9', 'Unknown', 'ITEM 9'])
  expect(titles('created')).toEqual(['Old and pinned', 'item 9', 'Item 10', 'ITEM 9', 'Unknown'])
  expect(titles('type')).toEqual(['Old and pinned', 'item 9', 'ITEM 9', 'Item 10', 'Unknown'])
})

test.each<[SortKey, string[]]>([
  ['edited', ['Pinned', 'Today', 'Yesterday', 'March', 'Earlier']],
  ['created', ['Pinned', 'January 1970', 'Earlier']],
  ['type', ['Pinned', 'Deck', 'Post', 'Other']],
  ['name', ['Pinned', '']],
])('a collection sorted by %s has the sections %j', (key, labels) => {
  expect(groupLibraryItems(items, key, (item) => item, now).map(({ label }) => label)).toEqual(labels)
})
