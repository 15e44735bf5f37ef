/*
 * Checks the plain functions behind the style panel, without drawing a component. The phase comes
 * from the progress, the head's words from summary and progress, and previews are laid over a
 * sample style whose resulting colours are read back. The last test covers how typed tags become a
 * list.
 */
import type { StyleProgress } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { newTags } from '../cards/imagery/newTags'
import { textStyleIn, textStyleOf } from '../document'
import { applyStyleEdit } from '../edits'
import { paintPreview } from '../inspectors/text/paints'
import { sampleStyle } from '../testing/sampleStyle'
import { headerLine, openingTitle } from './header/panelTexts'
import { stylePhase } from './phase'
import { previewedDocument } from './previews/previewedDocument'

/**
 * One part is found and one still being read, which is enough to leave 'opening' for 'skeleton'.
 */
const reading = { extracting: true, parts: { logo: 'found', colors: 'reading' } }

// The boolean is `waiting`, which alone gives 'opening' while nothing is found. In 'all is read'
// `extracting` is still true, but `finished` together with a found logo gives 'done'.
test.each<[string, StyleProgress, boolean, string]>([
  ['nothing found yet', { extracting: true, parts: { logo: 'reading' } }, false, 'opening'],
  ['answers are waited for', { extracting: false }, true, 'opening'],
  ['some parts are there', reading, false, 'skeleton'],
  ['all is read', { ...reading, finished: true }, false, 'done'],
  ['a stored style', {}, false, 'done'],
])('%s', (_, progress, waiting, phase) => {
  expect(stylePhase(progress, waiting)).toBe(phase)
})

test('the head says what is going on, or what the style is', () => {
  const summary = { id: 's', name: 'S', level: 'style', ready: true }
  expect(headerLine(summary, reading, 'Used by 2 designs')).toBe('✓ Logo · Colors… · Typography · Imagery')
  const begun = { extracting: true, finished: false, parts: { logo: 'reading' } }
  // An invalid style must not read as untouched while its logo is already being read.
  expect(headerLine({ ...summary, level: 'invalid', ready: false }, begun, null)).not.toContain('Not started')
  expect(headerLine(summary, {}, 'Used by 2 designs')).toBe('Ready · Used by 2 designs')
  expect(headerLine({ ...summary, pack: 'Orchard Press' }, {}, null)).toBe('From the pack Orchard Press · read-only')
  const source = { id: 'f', kind: 'file', label: 'sketch.PNG', reading: true } as const
  expect(openingTitle({ extracting: true, sources: [source] }, false)).toBe('Reviewing the image…')
})

test('a colour being picked shows wherever its swatch fills a role', () => {
  const none = { color: null, highlight: null, text: null, logo: null }
  const shown = previewedDocument(sampleStyle, { ...none, color: { id: 'ink', hex: '#ff0000' } })
  // In the sample, `ink` is the foreground of the first scheme and the background of the second,
  // so one picked hex has to change both.
  expect(shown.schemes.map(({ colors }) => [colors.background, colors.foreground])).toEqual([
    ['#f6f1e7', '#ff0000'],
    ['#ff0000', '#f6f1e7'],
  ])
})

test('a colour being picked for a text shows there, also when the text has followed the scheme', () => {
  // The stored text colour is a scheme's role here, so the picked hex has to win over what the
  // dark scheme would give.
  const followed = applyStyleEdit(sampleStyle, { op: 'textStyle', role: 'body', color: 'accent' })!
  const body = textStyleOf(followed, 'body')!
  const text = { id: 'body', patch: paintPreview('fill', '#ff0000', body) }
  const shown = previewedDocument(followed, { color: null, highlight: null, text, logo: null })
  expect(textStyleIn(shown, 'body', 'dark')?.color).toBe('#ff0000')
})

test('typed tags are cut, cleaned and added once, while there is room', () => {
  // Case and inner spaces don't make a new tag, so the second `night` and `Soft Light` are
  // dropped. The two that remain fill the room of 2, and `x` is left out.
  expect(newTags(' Night ,  soft   light,night,Soft Light, x', ['grainy'], 2)).toEqual(['Night', 'soft light'])
  expect(newTags('GRAINY', ['grainy'], 5)).toEqual([])
  expect(newTags('a'.repeat(50), [], 5)[0]).toHaveLength(40)
})
