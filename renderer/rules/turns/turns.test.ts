/*
 * Checks the rules for an agent's turn: who may edit, what covers the canvas, what the stage
 * shows, and how messages become turns, briefs, titles and captions. The tests share a few
 * snapshots of one design, 'd', which differ only in whether its job runs, was handed over or
 * waits for a sign-in. They call the functions directly and render nothing.
 */
import { type Design, type GivenSnapshot, type Message, readSnapshot, type Snapshot } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { agentActivityOf, handedOverMessageIndex, isCanvasCovered, isEditorReadOnly, isJobRunning } from './agentHold'
import { chatTurns, tabCaptions } from './chatTurns'
import { isDesignRequest, lastMessageIsBrief, latestBrief, shortTitle } from './designRequest'
import { isFirstPageOnly } from './reviews'
import { isPlanningLayout, retryNoticeEnd, withoutApprovedItems } from './stageInputs'

const snapshotWith = (part: Partial<Snapshot>) => readSnapshot(part as GivenSnapshot)
const design = { id: 'd', title: '', revision: 1 } satisfies Design
const running = snapshotWith({ runningJobs: [{ id: 'd' }], agentActivity: { d: [{ kind: 'build', id: 'a' }] } })
/**
 * The job stays in runningJobs after the handover, so isJobRunning has to look at both lists.
 */
const handedOver = snapshotWith({ ...running, handedOver: ['d'] })
/**
 * No job here, so only the sign-in can hold the design.
 */
const signingIn = snapshotWith({ signingIn: ['d'] })

test('the agent holds a design until it hands it over, and while the person signs in', () => {
  const editor = { visible: true, submitting: false }
  expect(isEditorReadOnly(running, design, editor)).toBe(true)
  expect(isEditorReadOnly(running, design, { ...editor, working: false })).toBe(false)
  expect(isEditorReadOnly(signingIn, design, editor)).toBe(true)
  expect(isJobRunning(handedOver, 'd')).toBe(false)
  expect(isEditorReadOnly(handedOver, design, editor)).toBe(false)
  // A hidden editor is read-only even when nothing holds the design.
  expect(isEditorReadOnly(handedOver, design, { ...editor, visible: false })).toBe(true)
})

test('the canvas stays in view while the person watches a scene change, and not while pictures are made', () => {
  const live = { sceneShown: true, live: true, generating: false }
  expect(isCanvasCovered(running, design, false, live)).toBe(false)
  // Watching live keeps the canvas open only while no pictures are being made.
  expect(isCanvasCovered(running, design, false, { ...live, generating: true })).toBe(true)
  expect(isCanvasCovered(running, design, false, { ...live, live: false })).toBe(true)
  expect(isCanvasCovered(handedOver, design, false, { ...live, live: false })).toBe(false)
})

test('nothing to show is the same nothing on every push', () => {
  // toBe compares identity: the snapshot's own array has to come back, not a copy.
  expect(agentActivityOf(design, running, true)).toBe(running.agentActivity.d)
  // One is uncovered, the other handed over, and both have to give the one shared empty array. A
  // fresh [] for each call would be equal but not the same, and fail here.
  expect(agentActivityOf(design, running, false)).toBe(agentActivityOf(design, handedOver, true))
})

test('the message that hands over is the agent’s last one', () => {
  const messages: Message[] = [
    { role: 'user', content: '' },
    { role: 'assistant', content: '' },
  ]
  expect(handedOverMessageIndex(handedOver, { id: 'd', messages })).toBe(1)
  // Only the user's message is left, and a handover needs the assistant's message to be the last.
  expect(handedOverMessageIndex(handedOver, { id: 'd', messages: messages.slice(0, 1) })).toBe(-1)
  expect(handedOverMessageIndex(running, { id: 'd', messages })).toBe(-1)
})

test('a layout is planned after the pictures and before the first page', () => {
  const build = [{ kind: 'build', id: 'a' }]
  const page = { id: 1, ratio: 1 }
  // Either a build activity or the approval is enough, as this line and the next show. The three
  // after them each add one thing that rules planning out: a rendered page, a scoped stage, a
  // scene.
  expect(isPlanningLayout(true, null, build, false)).toBe(true)
  expect(isPlanningLayout(true, null, [], true)).toBe(true)
  expect(isPlanningLayout(true, { pages: [{ ...page, render: 'data:,' }], touched: [] }, build, true)).toBe(false)
  expect(isPlanningLayout(true, { pages: [page], touched: [], scoped: true }, build, true)).toBe(false)
  expect(isPlanningLayout(true, null, build, true, true)).toBe(false)
})

test('approved pictures leave the stage, and the stage leaves with the last', () => {
  const generation = { phase: 'generating', items: [{ key: 'a' }, { key: 'b' }], startedAt: 1000 }
  expect(withoutApprovedItems(generation, ['a'])?.items).toEqual([{ key: 'b' }])
  // Nothing left gives undefined rather than a generation with no items.
  expect(withoutApprovedItems(generation, ['a', 'b'])).toBeUndefined()
  expect(retryNoticeEnd(generation, true)).toBeUndefined()
  // Without settledAt the time counts from startedAt: 1000 + 6000 = 7000.
  expect(retryNoticeEnd({ ...generation, phase: 'failed' }, true)).toBe(7000)
})

test('only the first page is there until it is approved', () => {
  // Depends on the configurations saying that a 'slide-deck' builds on its first page. There is no
  // review, so the running job alone makes the first check true.
  const paged = { ...design, designMode: 'manual', multiPage: true, config: { setup: 'slide-deck' } } as Design
  expect(isFirstPageOnly(paged, running)).toBe(true)
  expect(isFirstPageOnly({ ...paged, approvals: { first_page: true } }, running)).toBe(false)
  expect(isFirstPageOnly(paged, snapshotWith({}))).toBe(false)
})

test.each([
  ['A poster for a jazz night', true],
  ['What is a good poster size?', false],
  ['Please can you make a flyer?', true],
  ['Any ideas for my poster?', false],
  ['I need a poster?', true],
  ['Erstelle eine Präsentation', true],
  ['Make it blue', false],
  ['A composition', false],
])('"%s" asks for a design: %s', (text, asks) => {
  expect(isDesignRequest(text)).toBe(asks)
})

test('the brief is the latest request that the person typed about the tab', () => {
  const said = (content: string, more: Partial<Message> = {}): Message => ({ role: 'user', content, ...more })
  const messages = [
    said(' A poster '),
    said('A flyer', { tabId: 'other' }),
    said('A logo', { internal: true }),
    said('Make it blue', { tabId: 'mine' }),
  ]
  // The flyer belongs to another tab, the logo is internal and "Make it blue" is no request. That
  // leaves the poster, which names no tab and so counts for this one, with its blanks trimmed.
  expect(latestBrief(messages, 'mine')).toBe('A poster')
  expect(latestBrief(messages)).toBe('A flyer')
  // Only the last message that passes the filter is judged, here "Make it blue", and no earlier
  // one is looked for.
  expect(lastMessageIsBrief(messages, 'mine')).toBe(false)
})

/**
 * Sets where the blanks fall. With 70 letters and a comma the blank is at 71, so the cut comes
 * there and the comma goes. After 79 letters the emoji takes units 79 and 80, so the cut moves
 * back to 79 instead of splitting it.
 */
const word = (length: number) => 'x'.repeat(length)
test.each([
  ['   ', 'Untitled design'],
  [' A  poster\n', 'A poster'],
  [`${word(70)}, ${word(20)}`, `${word(70)}…`],
  [`${word(30)} ${word(60)}`, `${word(30)} ${word(49)}…`],
  [`${word(79)}🎷${word(9)}`, `${word(79)}…`],
])('the title of "%s" is "%s"', (brief, title) => {
  expect(shortTitle(brief)).toBe(title)
})

test('a relay message carries a turn on, whose first message tells how it ended', () => {
  const agent = (finishedAt?: number): Message => ({
    role: 'assistant',
    content: '',
    progress: { label: 'Done', finishedAt },
  })
  const relay: Message = { role: 'user', content: '', relay: true }
  // Each continued message overwrites the end kept at the first: null after the second reply, then
  // 9 after the third. The user's own message closes the turn, so the reply finished at 12 starts
  // a new one and has no end of its own.
  expect(chatTurns([agent(1), relay, agent(), relay, agent(9), { role: 'user', content: '' }, agent(12)])).toEqual([
    { end: { finishedAt: 9, label: 'Done' } },
    { hidden: true },
    { continued: true },
    { hidden: true },
    { continued: true },
    {},
    {},
  ])
})

test('a message names its tab when the person has moved on', () => {
  const about = (tabId?: string): Message => ({ role: 'user', content: '', tabId })
  // The second tab is closed and still gives its name to a caption.
  const tabs = [
    { id: 'a', kind: 'design', name: 'Deck' },
    { id: 'b', kind: 'design', name: 'Card', closedAt: 5 },
  ] as const
  const messages = [about('a'), about('b'), about(), about('b'), about('a')]
  // The first message has none before it to differ from. The one without a tab is passed over and
  // doesn't reset the memory, so the second 'b' is no move.
  expect(tabCaptions({ messages, tabs })).toEqual([undefined, 'Card', undefined, undefined, 'Deck'])
  // With a single tab there is nothing to tell apart, so even a move back to a known tab gets no
  // caption.
  expect(tabCaptions({ messages, tabs: tabs.slice(0, 1) })).not.toContain('Deck')
})
