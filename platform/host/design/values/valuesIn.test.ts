/*
 * Checks valuesIn with short English and German texts, each paired with the parts expected for
 * each kind of value. For each text the spans, the parts and the set of kinds are checked in turn.
 */
import { expect, test } from 'vitest'
import { valuesIn } from './valuesIn'

test.each([
  ['Saturday 14 June 2025 at 7 pm', { date: { weekday: 5, day: 14, month: 5, year: 2025 }, time: { minutes: 1140 } }],
  ['Sa., 5. Juli, 14 bis 18 Uhr', { date: { weekday: 5, day: 5, month: 6 }, hours: { minutes: 840, until: 1080 } }],
  ['now on 3.10. from 2 to 5 pm', { date: { day: 3, month: 9 }, hours: { minutes: 840, until: 1020 } }],
  ['3–5 October, 2025-07-05', { dates: { day: 3, until: 5, month: 9 }, date: { day: 5, month: 6, year: 2025 } }],
  [
    'Mon–Fri 9–17, Sundays at noon',
    { days: { until: 4 }, hours: { until: 1020 }, day: { weekday: 6 }, time: { minutes: 720 } },
  ],
  ['Soup €6.50, only in October', { price: { amount: 6.5 }, month: { month: 9 } }],
  ['1.200 Euro', { price: { amount: 1200 } }],
  ['entry is free, 50 % off', { price: { amount: 0 }, share: { amount: 50 } }],
  ['Riverside Park, 14 Oak Street', { address: { text: '14 Oak Street' } }],
  ['Lindenweg 3, 24103 Kiel', { address: { street: 'Lindenweg 3', town: '24103 Kiel' } }],
  [
    'www.choir.org, a@b.co.uk, velo-shop.com or @cafe.luna',
    { web: { text: 'velo-shop.com' }, mail: { text: 'a@b.co.uk' }, handle: { text: '@cafe.luna' } },
  ],
  ['call 0171 2345678 or 555 0142', { phone: { text: '555 0142' } }],
  [
    '8 seconds, 10 x 15 cm, 6 cm high',
    { duration: { seconds: 8 }, size: { paper: [100, 150] }, length: { millimetres: 60 } },
  ],
  ['since 2015, a Q4 report for 30 guests', { number: { amount: 30 } }],
  ['So we do it with 7b', {}],
])('texts have values of each kind, with their parts: %s', (text, expected) => {
  const found = valuesIn(text)
  // A span has to cut its value's own text out of the input, which fails once offsets shift while
  // earlier values are taken out.
  for (const { text: own, from, to } of found) expect(text.slice(from, to)).toBe(own)
  // Of several values of one kind the last one stays, so of two phone numbers only "555 0142" is
  // compared. Fields that aren't listed, such as from and to, may differ.
  expect(Object.fromEntries(found.map((value) => [value.kind, value]))).toMatchObject(expected)
  // Catches kinds that were found without being expected, which the match above lets pass.
  expect([...new Set(found.map(({ kind }) => kind))].toSorted()).toEqual(Object.keys(expected).toSorted())
})
