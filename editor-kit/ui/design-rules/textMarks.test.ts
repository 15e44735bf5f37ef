import type { BlockAPI } from 'editor-kit/api'
import { expect, test } from 'vitest'
import { canToggleTextMark, hasTextMark } from './textMarks'

const underlined = { lines: ['Underline'] }
const unreadable = () => {
  throw new Error('There is no block 1')
}

// Each row ends with the expected mark, then whether it can be toggled. Underline has no toggle
// rule of its own, so it can be toggled without the API being asked.
test.each<[string, object, 'bold' | 'underline', boolean, boolean]>([
  ['all bold', { getTextFontWeights: () => ['bold'], canToggleBoldFont: () => true }, 'bold', true, true],
  [
    'partly bold',
    { getTextFontWeights: () => ['bold', 'normal'], canToggleBoldFont: () => false },
    'bold',
    false,
    false,
  ],
  ['partly underlined', { getTextDecorations: () => [underlined, { lines: [] }] }, 'underline', false, true],
  ['underlined', { getTextDecorations: () => [underlined] }, 'underline', true, true],
  ['unreadable', { getTextFontWeights: unreadable, canToggleBoldFont: unreadable }, 'bold', false, false],
])('a text that is %s', (_, api, mark, isMarked, canToggle) => {
  expect(hasTextMark(api as BlockAPI, 1, mark)).toBe(isMarked)
  expect(canToggleTextMark(api as BlockAPI, 1, mark)).toBe(canToggle)
})
