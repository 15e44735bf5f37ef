/*
 * Pins down how sample texts are written, split, numbered and coloured, mostly as tables of input
 * and expected output. The helpers are tested one by one, and the last test runs a whole body text
 * through sampleLayout. Several cases use the real sample words, so a change to those can break
 * them.
 */
import { expect, test } from 'vitest'
import { applyWriting } from '../../document'
import { sampleStyle, sampleTextStyle } from '../../testing/sampleStyle'
import { codeTokenRuns } from './codeTokens'
import { sampleLayout } from './sampleLayout'
import { partsOf } from './sampleTexts'
import { applyWritingToParts, listMarker, twoToneSplit } from './writing'

test.each([
  ['the details of a style', { case: 'title' }, 'The Details of a Style'],
  ['“the end”', { case: 'title' }, '“the End”'],
  ['HELLO. WORLD', { case: 'sentence' }, 'Hello. World'],
  ['Done… ', { fullStop: true }, 'Done… '],
  ['Done. ', { fullStop: false }, 'Done'],
] as const)('%s written by %o', (text, writing, written) => {
  expect(applyWriting(text, writing)).toBe(written)
})

// The display sample has no full stop of its own. The parts are cut again at their old lengths, so
// what is added at the end falls to the third.
test('a full stop that is added stands in the last part', () => {
  expect(applyWritingToParts(partsOf('display'), { fullStop: true })[2]).toBe(' through every detail.')
})

// '01' keeps its width of two digits, and 'i.' is no counting letter, so it repeats.
test.each([
  ['1.', ['1.', '2.', '3.']],
  ['01', ['01', '02', '03']],
  ['a)', ['a)', 'b)', 'c)']],
  ['A:', ['A:', 'B:', 'C:']],
  ['i.', ['i.', 'i.', 'i.']],
])('list marker %s', (marker, markers) => {
  expect([0, 1, 2].map((index) => listMarker(marker, index))).toEqual(markers)
})

// 'One, two three' has no sentence end and falls back to the comma. For 0.6 the target in 'aa bb
// cc' is 4.8, and the word end at 5 is nearer than the one at 2.
test.each([
  ['One. Two', 'sentence', 'One.'],
  ['One, two three', 'sentence', 'One,'],
  ['One – two', 'phrase', 'One –'],
  ['aa bb cc', 0.6, 'aa bb'],
  ['alone', 0.5, 'alone'],
] as const)('%s is split by %s after %s', (text, mode, lead) => {
  expect(twoToneSplit(text, mode)[0]).toBe(lead)
})

const named = (text: string, ...names: string[]) =>
  codeTokenRuns(
    text,
    names.map((name) => ({ name })),
  )
    .filter(({ run }) => run !== null)
    .map(({ text: part, run }) => `${names[run!]}:${part}`)

test('runs colour the parts of code that their names tell', () => {
  expect(named("const a = load('x')", 'Keyword', 'Accent')).toEqual(['Keyword:const', "Accent:'x'"])
  expect(named('$ npx styles add --all', 'prompt', 'command', 'option')).toEqual([
    'prompt:$',
    'command:npx',
    'option:--all',
  ])
  // These names tell no part of code, so the runs fall on every second word.
  expect(named('one two three four five six', 'Sea', 'Sun')).toEqual(['Sea:two', 'Sun:four'])
})

test('a body text shows its paragraphs, its link, its term and its highlight', () => {
  const link = { underline: true }
  const body = sampleTextStyle('body', { paragraphSpacing: 1, details: { link, term: link } })
  const layout = sampleLayout(sampleStyle, body, 'light')
  const paragraphs = layout.kind === 'paragraphs' ? layout.paragraphs : []
  const marked = paragraphs.map((pieces) => pieces.filter(({ kind }) => kind !== 'plain').map(({ text }) => text))
  expect(marked).toEqual([['spacing', 'consistent voice'], ['the details']])
  expect(paragraphs[1]?.[0]?.text).toMatch(/^Headlines set/)
})
