/*
 * Checks the wording of the font texts where number matters: one or several families, weights and
 * files.
 */
import type { FontRequest } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { gapText, openFontsSentence, searchText } from './fontTexts'

const missing = (family: string): FontRequest => ({ family, state: 'missing' })

test('families are told of in one correct sentence', () => {
  // Each list also gets an uploaded Z, which must stay out of the sentence. For the empty list Z
  // is the only font, hence the empty string.
  const sentences = [['A'], ['A', 'B', 'C'], []].map((families) =>
    openFontsSentence([...families.map(missing), { family: 'Z', state: 'uploaded' }]),
  )
  expect(sentences).toEqual([
    "A can't be included in this style as it is: I have no font file of it.",
    "A, B and C can't be included in this style as they are: I have no font files of them.",
    '',
  ])
  // The length of lacks picks the words: one weight gives "that weight" and "it", two give "those
  // weights" and "them".
  const uploaded = (lacks: number[]): FontRequest => ({
    family: 'A',
    state: 'uploaded',
    weights: { missing: lacks, have: [400, 500, 600] },
  })
  expect(gapText(uploaded([300]))).toBe(
    'has no 300 among the uploaded files (400, 500 and 600): text in that weight is shown in the nearest one it has. Upload it to show it.',
  )
  expect(gapText(uploaded([300, 800]))).toMatch(
    /^has no 300 and 800 .* text in those weights .* Upload them to show them\.$/,
  )
})

test('a search tells how many files it found', () => {
  // The count includes the named file, so 3 reads "and 2 more" and 1 adds nothing.
  const found = (count: number) => searchText('A', { result: 'file', file: 'a.otf', count, folder: 'Fonts' })
  expect([found(1), found(3)]).toEqual(['Found a.otf in Fonts.', 'Found a.otf and 2 more in Fonts.'])
})
