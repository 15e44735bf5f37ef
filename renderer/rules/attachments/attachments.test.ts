/*
 * Checks the wording for attachments and the merging of picks, where order matters: earlier picks
 * keep their places and the limit cuts from the end.
 */
import { expect, test } from 'vitest'
import { attachFailureMessage, attachmentKindLabel, attachmentKindOf, mergePicks } from './attachments'

test.each([
  ['PNG', 'Image'],
  ['docx', 'DOCX file'],
  ['', 'File'],
])('a file ending in "%s" is said to be "%s"', (ext, label) => {
  expect(attachmentKindLabel(attachmentKindOf(ext), ext)).toBe(label)
})

test('picks are taken once, and ten at most', () => {
  const pick = (path: string) => ({ kind: 'file' as const, path })
  const picks = Array.from({ length: 9 }, (_, index) => pick(`/${index}`))
  // "/3" is already there, "/a" becomes the tenth and "/b" falls off the end.
  expect(mergePicks(picks, [pick('/3'), pick('/a'), pick('/b')]).map(({ path }) => path)).toEqual([
    ...picks.map(({ path }) => path),
    '/a',
  ])
})

test('files that could not be attached are named once each', () => {
  const failed = (path: string, message: string) => ({ pick: { kind: 'file' as const, path }, message })
  // The message for b.png starts with its file name, so it stays a sentence of its own, after the
  // gathered ones, although it failed second.
  expect(
    attachFailureMessage([
      failed('/in/a.png', 'too large'),
      failed('/in/b.png', 'b.png can’t be read.'),
      failed('C:\\in\\c.png', 'vanished'),
    ]),
  ).toBe('Could not attach a.png (too large); c.png (vanished). b.png can’t be read.')
})
