/*
 * Checks how versions are read from text and how they are ordered, with partial and unreadable
 * ones among them.
 */
import { expect, test } from 'vitest'
import { compareEditorVersions, parseEditorVersion } from './editorVersions'

test.each([
  ['1.83.0-rc.1', [1, 83, 0]],
  [' 1.84 ', [1, 84, 0]],
  ['2', [2, 0, 0]],
  ['1.84.0.1', undefined],
  ['1..2', undefined],
  ['latest', undefined],
])('%j is the version %j', (text, version) => {
  expect(parseEditorVersion(text)).toEqual(version)
})

// Compared as text, '1.9.0' would come after '1.10', because '9' sorts after '1'. Unreadable text
// compares as equal.
test('versions are ordered by their numbers, not by their letters', () => {
  expect(compareEditorVersions('1.9.0', '1.10')).toBeLessThan(0)
  expect(compareEditorVersions('2.0.0', '1.85.3')).toBeGreaterThan(0)
  expect(compareEditorVersions('1.85', '1.85.0')).toBe(0)
  expect(compareEditorVersions('latest', '1.0')).toBe(0)
})
