/*
 * Runs newsFor on pairs of snapshots and compares the complete list of texts it gives. The helpers
 * build one design, 'd', either open as the active one or listed among the documents, and the rows
 * combine them into a state before and a state after. Which of the two places holds the design
 * decides whether a text stands alone or starts with the title.
 */
import { type Design, type GivenSnapshot, readSnapshot, type Snapshot } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { newsFor } from './newsFor'

const design = (fields: Partial<Design> = {}): Design => ({ id: 'd', title: 'Poster', revision: 1, ...fields })
/**
 * newsFor reads documents, handedOver and permissions without a guard, so readSnapshot has to
 * supply what a row leaves out.
 */
const state = (fields: Partial<Snapshot> = {}) => readSnapshot({ busy: false, ...fields } as GivenSnapshot)
const connected = (detail: string) => state({ providers: { models: [], connections: { claude: { detail } } } as never })
/**
 * The text has to come from the timeline, as the content is empty: it is cut at the blank line and
 * loses its asterisks. 'Stopped' is a key of badEnds and goes before these words, 'Finished' is
 * not.
 */
const reply = (label: string) =>
  design({
    messages: [
      {
        role: 'assistant',
        content: '',
        progress: { label, finishedAt: 1 },
        timeline: [{ type: 'text', text: '**Poster** is ready.\n\nIt has one page.' }],
      },
    ],
  })
const questionnaire = {
  id: 'q',
  questions: ['What for?', 'For whom?'].map((title) => ({ id: title, title, options: [] })),
}
/**
 * Its running job is what lets a later state without one count as ended.
 */
const working = state({ active: design(), busy: true, status: 'Thinking', runningJobs: [{ id: 'd' }] })
/**
 * Keyed by the design's id. When the same request is in both states, it is news only if the design
 * has just been opened.
 */
const asking = { permissions: { d: [{ id: 'p', server: 'Notes', tool: 'read', fields: [], raw: '' }] } }
const allowed = 'The agent asks: Allow Notes to run read?'
const left = (fields: Partial<Design>) => state({ documents: [design(fields)] })

test.each<[string, before: Snapshot, after: Snapshot, news: readonly string[]]>([
  ['a turn begins', state({ active: design() }), working, ['Thinking']],
  ['the same step', working, { ...working, documents: [] }, []],
  ['the design is handed over', working, { ...working, handedOver: ['d'], status: 'Writing' }, ['You can edit now']],
  ['a turn ends', working, state({ active: reply('Finished') }), ['Poster is ready.']],
  ['a turn is stopped', working, state({ active: reply('Stopped') }), ['Stopped']],
  ['questions', working, state({ active: design({ questionnaire }) }), ['The agent asks: What for? Question 1 of 2']],
  ['finished elsewhere', working, left({}), ['Poster is ready.']],
  ['waiting elsewhere', working, left({ questionnaire }), ['Poster: Waiting for your answers']],
  ['failed elsewhere', working, left({ error: 'The disk is full.' }), ['Poster: The disk is full.']],
  ['signing in elsewhere', working, { ...left({}), signingIn: ['d'] }, ['Poster: Waiting for you to sign in']],
  ['a permission', working, { ...working, ...asking }, [allowed]],
  ['a permission elsewhere', state(), { ...left({}), ...asking }, [`Poster: ${allowed}`]],
  ['a permission that waits in an opened design', state(asking), { ...working, ...asking, busy: false }, [allowed]],
  ['an agent is connected', connected('Checking…'), connected('Connected'), ['Claude: Connected']],
])('whoever listens is told: %s', (_, before, after, news) => {
  // An exact match, so an empty text that slipped through the filter would fail the row too.
  expect(newsFor(before, after)).toEqual(news)
})
