/*
 * Runs the draft's rule through a table of earlier draft, facts and expected next draft, with the
 * time held at 9000.
 */
import { expect, test } from 'vitest'
import { nextKeptBrief } from './keptBrief'

const blank = { key: 'a', brief: 'A poster', wanted: true, blank: true, pictured: false }
const begun = { ...blank, blank: false }
const draft = { key: 'a', text: 'A poster', sceneAt: null }

// The limit of 8000 has to be exceeded: a scene at 1000 gives 9000 - 1000 = 8000 and the draft
// stays, one at 999 gives 8001 and it goes.
test.each([
  ['begins with the brief', null, blank, draft],
  ['stays as the design appears', draft, begun, { ...draft, sceneAt: 9000 }],
  ['stays eight seconds more', { ...draft, sceneAt: 1000 }, begun, { ...draft, sceneAt: 1000 }],
  ['then goes', { ...draft, sceneAt: 999 }, begun, null],
  ['goes when a page can be seen', draft, { ...begun, pictured: true }, null],
  ['goes when the agent has stopped', draft, { ...blank, wanted: false }, null],
  ['is not for another design', draft, { ...begun, key: 'b' }, null],
  ['is not for another design without a brief', draft, { ...blank, key: 'b', brief: '' }, null],
])('the draft %s', (_, before, facts, after) => {
  expect(nextKeptBrief(before, facts, 9000)).toEqual(after)
})
