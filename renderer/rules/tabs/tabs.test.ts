/*
 * Checks the tab rules against one shared design: how tabs are described, reordered, reached by
 * keys, and marked as news. Its deck is the agent's working tab while the post is selected, which
 * lets the tests tell the two roles apart. Variations are spread into new objects, so the shared
 * design stays the same from test to test.
 */
import type { Design, DesignTab } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { tabDescriptors } from './tabDescriptors'
import { interruptionNotice } from './tabNotices'
import { tabShortcut } from './tabShortcut'
import { reorderTabIds, tabKindLabel } from './tabs'
import { updateUnseenTabs, watchTabs } from './unseenTabs'

const tab = (id: string, setup: string, more: Partial<DesignTab> = {}) =>
  ({ id, kind: 'design', config: { setup }, ...more }) as DesignTab
/**
 * Three tabs are open and two closed. The later `closedAt` of "older" makes it the one to reopen
 * first, although it stands last in the list.
 */
const design = {
  id: 'd',
  title: '',
  revision: 1,
  selectedTabId: 'post',
  workingTabId: 'deck',
  tabs: [
    tab('deck', 'slide-deck', { name: 'Pitch', revision: 2 }),
    tab('post', 'vertical-stack', { from: { tabId: 'deck', name: '' }, review: { kind: 'first_page' } }),
    tab('old', 'two-sides', { closedAt: 1 }),
    { id: 'style', kind: 'style', styleId: 's', unseen: true },
    tab('older', 'two-sides', { closedAt: 5 }),
  ],
} satisfies Design
/**
 * Shared so that toBe can check that an update without news returns the very same set.
 */
const none = new Set<string>()
const describe = (of: Design, working = false, unsaved = none) =>
  tabDescriptors(of, { working, unseen: none, unsaved }, [{ id: 's', name: 'S', swatches: ['1', '2', '3', '4', '5'] }])

// The post is selected and has unsaved edits, yet its review outranks both and gives "needs". The
// deck is neither under review nor unseen, so its unsaved edits show.
test('a tab is described by its name, its source and what waits in it', () => {
  const [deck, post, style] = describe(design, false, new Set(['deck', 'post']))
  expect(deck).toMatchObject({ name: 'Pitch', kind: 'Deck', type: 'deck', source: null, mark: 'unsaved', empty: false })
  expect(post).toMatchObject({ source: 'from Deck', tooltip: 'Post · Post · from Pitch', mark: 'needs', empty: true })
  expect(style).toMatchObject({ name: 'Style', type: null, mark: 'new', swatches: ['1', '2', '3', '4'] })
  // A closed tab still counts here: with two decks in the design the kind no longer tells which is
  // the source, so the label changes from "from Deck" to "from Pitch".
  const twoDecks = { ...design, tabs: [...design.tabs, tab('more', 'slide-deck', { closedAt: 2 })] }
  expect(describe(twoDecks)[1]!.source).toBe('from Pitch')
})

test('the tab that the agent works in stays open, and so does the last one', () => {
  expect(describe(design, true).map(({ mark, closable }) => [mark, closable])).toEqual([
    ['working', false],
    ['needs', true],
    ['new', true],
  ])
  expect(describe({ ...design, tabs: design.tabs.slice(0, 1) })[0]!.closable).toBe(false)
})

test('print posts are no posts', () => {
  expect(tabKindLabel(tab('a', 'vertical-stack', { designType: 'print' }))).toBe('Design')
})

// The target's place is taken before the moved tab is removed. For "1" on "3" that is index 2, and
// inserting there into 2, 3, 4 puts it after "3"; moving back, "4" lands before "2".
test.each([
  ['1', '3', ['2', '3', '1', '4']],
  ['4', '2', ['1', '4', '2', '3']],
])('tab %s dropped on %s', (moved, target, order) => {
  expect(reorderTabIds(['1', '2', '3', '4'], moved, target)).toEqual(order)
})

test('a drop that changes nothing gives back the same order', () => {
  const ids = ['1', '2']
  expect(reorderTabIds(ids, '1', '1')).toBe(ids)
  expect(reorderTabIds(ids, '1', '9')).toBe(ids)
})

const press = (key: string, held: Partial<KeyboardEvent> = {}) =>
  tabShortcut({ key, altKey: false, ctrlKey: false, metaKey: false, shiftKey: false, ...held }, design)

// The open tabs are deck, post and style, with post selected. Going forward reaches style and
// going back reaches deck; Command+2 names the tab already selected, so it gives null.
test.each([
  [press('Tab', { ctrlKey: true }), { select: 'style' }],
  [press('Tab', { ctrlKey: true, shiftKey: true }), { select: 'deck' }],
  [press('Tab', { ctrlKey: true, metaKey: true }), null],
  [press('1', { metaKey: true }), { select: 'deck' }],
  [press('2', { metaKey: true }), null],
  [press('9', { metaKey: true }), null],
  [press('T', { metaKey: true, shiftKey: true }), { reopen: 'older' }],
  [press('t', { metaKey: true, shiftKey: true, altKey: true }), null],
])('shortcut %#', (result, expected) => {
  expect(result).toEqual(expected)
})

// The deck was being worked on before and no longer is, so it becomes news along with the tab that
// the agent opened. Selecting the deck then clears it and leaves the other.
test('what the agent does in other tabs is news until it is looked at', () => {
  const before = watchTabs(design, true)
  const opened = { ...design, tabs: [...design.tabs, tab('new', 'filmstrip', { openedBy: 'agent' })] }
  const unseen = updateUnseenTabs(none, before, watchTabs(opened, false))
  expect([...unseen]).toEqual(['deck', 'new'])
  expect([...updateUnseenTabs(unseen, before, watchTabs({ ...opened, selectedTabId: 'deck' }, false))]).toEqual(['new'])
  expect(updateUnseenTabs(none, undefined, watchTabs(opened, true))).toBe(none)
  // The agent led the person away from the tab that it finished.
  const led = { ...design, tabs: design.tabs.map((one) => (one.id === 'post' ? { ...one, handover: true } : one)) }
  expect(updateUnseenTabs(none, before, watchTabs(led, false))).toBe(none)
})

test('technical interruptions read as what they mean', () => {
  expect(interruptionNotice('Claude has disconnected')).toMatch(/^Response interrupted/)
  // This text would also match the pattern for interruptions, so the sign-in check has to run
  // first to keep it whole.
  expect(interruptionNotice('Claude: please Sign in again')).toBe('Claude: please Sign in again')
  expect(interruptionNotice('The disk is full.')).toBe('The disk is full.')
  expect(interruptionNotice('')).toBeNull()
})
