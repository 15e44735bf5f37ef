/*
 * Pins the normal form of safe-zone settings and the sentence with which each kind of fault is
 * refused. Accepted values are compared as JSON text, refused ones by the message thrown.
 */
import { expect, test } from 'vitest'
import { checkSafeZoneSettings } from './checkSafeZoneSettings'

const trim = { name: 'Trim', unit: 'mm', bottom: 3 }
const square = { width: 1080, height: 1080, placements: ['profile-circle'] }
/**
 * The limits count entries, repeated ids included, so one id is enough to test them: 50 pass and
 * 51 fail.
 */
const ids = (count: number) => Array.from({ length: count }, () => 'tiktok')

test.each([
  [{ show: false }, { show: false }],
  [
    { show: true, placements: [] },
    { placements: [], show: true },
  ],
  [{ show: true, formats: [], pages: [], custom: [] }, { show: true }],
  [
    { show: true, custom: [{ ...trim, name: '  Trim  ' }] },
    { custom: [{ name: 'Trim', unit: 'mm', top: 0, right: 0, bottom: 3, left: 0 }], show: true },
  ],
  [
    { pages: [{ key: 'p_1', placements: [] }], show: true, formats: [square], placements: ids(50) },
    { placements: ids(50), formats: [square], pages: [{ key: 'p_1', placements: [] }], show: true },
  ],
])('the settings %j have one normal form', (value, normal) => {
  // Comparing text makes the order of the members part of the expectation, which toEqual would
  // ignore.
  expect(JSON.stringify(checkSafeZoneSettings(value))).toBe(JSON.stringify(normal))
})

// The custom-zone rows also carry `formats: 3`, so they show that custom zones are checked before
// formats. `Trim` with 57 blanks has 61 characters and fails the limit of 60, though its trimmed
// name is short. A page key of 41 characters is one too long.
test.each<[string, object[]]>([
  [
    "Safe zones need show, and may carry custom zones and an old tab's lists.",
    [
      [],
      {},
      { show: 'yes' },
      { show: true, zones: [], formats: 3 },
      { show: true, placements: ['TikTok'] },
      { show: true, placements: ids(51) },
    ],
  ],
  [
    'Custom safe zones must be a list of at most eight.',
    [
      { show: true, custom: Array(9).fill(trim) },
      { show: true, custom: trim },
    ],
  ],
  [
    'A custom safe zone needs a name, a unit (px, mm or in) and what to keep clear at the top, right, bottom or left.',
    [
      { bottom: 0 },
      { top: 10001 },
      { top: '3' },
      { unit: 'cm' },
      { color: 'red' },
      { name: `Trim${' '.repeat(57)}` },
    ].map((fault) => ({ show: true, custom: [{ ...trim, ...fault }], formats: 3 })),
  ],
  [
    'formats lists sizes, each once, as { width, height, placements }.',
    [
      [square, square],
      [{ width: 1080, height: 1080 }],
      [{ ...square, width: 0 }],
      [{ ...square, placements: ids(13) }],
      [{ ...square, name: 'Square' }],
    ].map((formats) => ({ show: true, formats })),
  ],
  [
    'pages lists pages, each once, as { key, placements }.',
    [['-a'], ['a'.repeat(41)], ['a', 'a']].map((keys) => ({
      show: true,
      pages: keys.map((key) => ({ key, placements: [] })),
    })),
  ],
])('settings are refused with "%s"', (message, values) => {
  // Given an Error, toThrow compares the whole message, not a part of it.
  for (const value of values) expect(() => checkSafeZoneSettings(value)).toThrow(new Error(message))
})
