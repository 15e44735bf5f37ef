/*
 * Checks what a design shows in lists and on its picture: its type, its label, its place among the
 * chats and the tiles its tabs share. The small factories build records with only the facts a case
 * needs, and the tests call the rules directly, without rendering.
 */
import type { DesignSummary, DesignTab } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { groupLibraryItems } from '../lists/groupItems'
import { designKindLabel, designSortFields, recentChats, trashConfirmText } from './designLists'
import { designTypeOf } from './designTypes'
import { updateFinishedUnseen } from './jobStatus'
import { mosaicLayout, tabThumbnailUrl } from './tabPictures'

const design = (more: Partial<DesignSummary> = {}): DesignSummary => ({ id: 'd', title: '', revision: 1, ...more })
/**
 * A higher index is a later edit. Tab 1 alone has a thumbnail behind its revision, so its own
 * picture counts as outdated.
 */
const tabs = (count: number): DesignTab[] =>
  Array.from({ length: count }, (_, index) => ({
    id: String(index),
    kind: 'design',
    updatedAt: index,
    revision: 3,
    thumbnailRevision: index === 1 ? 2 : 3,
    tile: 't',
  }))

test('the tabs of a design share its picture, the latest first', () => {
  expect(mosaicLayout(design({ tabs: tabs(1) }))).toBeNull()
  // Tab 1 is outdated but is the working tab, so it borrows the design's thumbnail; tab 0 is
  // current and uses its tile.
  const shared = design({ tabs: tabs(2), workingTabId: '1', thumbnail: 'own' })
  expect(mosaicLayout(shared)).toEqual({
    layout: 2,
    tiles: [
      { tabId: '1', src: 'own' },
      { tabId: '0', src: 'brisel://tile/d/0/t' },
    ],
  })
  // With no working tab, the outdated one has nothing to borrow and stays without a picture.
  expect(mosaicLayout({ ...shared, workingTabId: null }, tabThumbnailUrl)?.tiles).toEqual([
    { tabId: '1', src: null },
    { tabId: '0', src: 'brisel://tab-thumbnail/d/0?v=3' },
  ])
  // Six tabs leave three tiles, and the fourth place counts the other three.
  const many = mosaicLayout(design({ tabs: tabs(6) }))
  expect([many?.layout, many?.tiles.length, many?.tiles.at(-1)]).toEqual([4, 4, { more: 3 }])
})

// A given type wins over the setup, and an unknown one ends the search with null. A job alone
// decides nothing: it counts only when there is a setup that doesn't settle the type itself.
test.each([
  [{ designType: 'video', config: { setup: 'slide-deck' } }, 'video'],
  [{ designType: 'hologram' }, null],
  [{ jobId: 'instagram-post-4-5' }, null],
  [{ config: { setup: 'two-sides' } }, 'print'],
  [{ config: { setup: 'vertical-stack' }, jobId: 'poster-portrait-a2' }, 'print'],
  [{ config: { setup: 'vertical-stack' }, jobId: 'instagram-post-4-5' }, 'image'],
  [{ config: { setup: 'vertical-stack' }, jobId: 'unheard-of' }, null],
])('%j is of the type %s', (record, type) => {
  expect(designTypeOf(record as Parameters<typeof designTypeOf>[0])).toBe(type)
})

test('the sidebar has the eight latest chats', () => {
  const chats = Array.from({ length: 10 }, (_, index) => design({ id: String(index), updatedAt: index }))
  // The message at 99 outranks the edit at 0. Of eleven chats eight are shown, which leaves three.
  const { shown, more } = recentChats([design({ id: 'talked', updatedAt: 0, lastMessageAt: 99 }), ...chats])
  expect(shown.map(({ id }) => id)).toEqual(['talked', '9', '8', '7', '6', '5', '4', '3'])
  expect(more).toBe(3)
})

test('a design of several tabs is told by their number', () => {
  expect(designKindLabel(design({ tabs: tabs(3) }))).toBe('3 designs')
  expect(designSortFields(design({ tabs: tabs(3) })).type).toBe('Several designs')
  expect(designKindLabel(design({ kind: 'brand', tabs: tabs(3) }))).toBe('Style')
})

test('a design without a time is among the earlier ones, not of 1970', () => {
  // With 0 in place of the missing time, the group would be labelled by a month instead.
  const [group] = groupLibraryItems([design()], 'edited', designSortFields)
  expect(group?.label).toBe('Earlier')
})

test('a finished job is news until its design is opened or runs again', () => {
  const update = (running: string[], open: string | null) => [
    ...updateFinishedUnseen(['a', 'b', 'c'], new Set(running), open, new Set(['old', 'c'])),
  ]
  // Here b is open and c runs again, so both go, c even from the unseen ones. The earlier unseen
  // come first.
  expect(update(['c'], 'b')).toEqual(['old', 'a'])
})

test('a file in use names its chats before it goes', () => {
  expect(trashConfirmText({ title: 'Poster', chats: 2 })).toBe(
    'Move “Poster” to the trash? It is open in 2 chats, which keep their messages.',
  )
})
