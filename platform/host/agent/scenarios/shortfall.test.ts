/*
 * Checks what `shortfall` tells the person about briefs in English and German. Each plan comes
 * from the real `planFromMessage`, and the same brief goes to both functions, so a change in how
 * briefs are read can fail these tests as well.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { shortfall } from './shortfall'

test.each([
  ['With zebras', ['With zebras']],
  ['In a funny style', ['funny']],
  ['Hand painted look. Thanks, Carol', ['Hand painted look']],
  ['Dark blue background, zebra pattern', ['zebra pattern']],
  ['Red letters, A3, with balloons, small at the bottom', []],
  ['Gefaltet, mit Goldfolie. Grüße Jan', ['Gefaltet', 'Goldfolie']],
  ['Purple gradient, with a rocket', ['gradient']],
  ['Friendly, a bit grungy, letter size', []],
  ['In unseren Vereinsfarben, blau und gelb', ['In unseren Vereinsfarben']],
  ['Please don’t mention the bar', ['Please don’t mention the bar']],
  ['My mother needs it by Friday. Thanks!', []],
  ['Nothing flashy, just summer party', []],
  ['With plumeria flowers, no skeletons', ['With plumeria flowers']],
  ['In red, nothing too red', ['nothing too red']],
  ['With a photo of the lake', ['With a photo of the lake']],
])('of “%s” is told to be left out: %j', (said, expected) => {
  // The opening sentence is the same for all cases, so that a difference in the result comes from
  // the words added after it.
  const brief = `Poster for our summer party, Saturday 12 July, 3 pm. ${said}`
  // Compares only the phrases in quotation marks, English or German, in their order. The words
  // around them may change without failing a case.
  expect([...shortfall(brief, planFromMessage(brief)).matchAll(/[“„](.+?)[”“]/g)].map(([, quoted]) => quoted)).toEqual(
    expected,
  )
})

test.each([
  ['Navy', /couldn’t do this: “Navy/],
  ['Red', /^$/],
])('%s: only a shirt that isn’t to be had in its colour is told of', (color, told) => {
  // The colour is the only difference between the two briefs. Red has to give an empty message,
  // not just one without the colour.
  const brief = `A T-shirt for the harbour run. ${color} please.`
  expect(shortfall(brief, planFromMessage(brief))).toMatch(told)
})

test.each([
  ['Poster for the harbour run with this photo', []],
  ['Plakat für den Hafenlauf mit diesen Bildern', []],
  ['Poster for the harbour run with this photo. Hand painted look', ['Hand painted look']],
])('photos that came along are no riddle: %s', (brief, expected) => {
  // `shortfall` looks at `ownPictures`: once it has an entry, words for the person's own files
  // count as explained. The third case shows that other wishes are still told.
  const plan = { ...planFromMessage(brief), pictures: ['a.jpg'], ownPictures: ['a.jpg'] }
  expect([...shortfall(brief, plan).matchAll(/[“„](.+?)[”“]/g)].map(([, quoted]) => quoted)).toEqual(expected)
})

test('what a page says isn’t told to be missing', () => {
  expect(shortfall('For rent sign', planFromMessage('For rent sign'))).toBe('')
})

test('music that a film has isn’t told to be missing', () => {
  const brief = '15 second video for our party, with music'
  expect(shortfall(brief, planFromMessage(brief))).toBe('')
})

test('what is named along but can’t lie beside a poster is told', () => {
  const brief = 'Spendenlauf am 17. Mai. Ich brauch das als Plakat, Startnummer und T-Shirt'
  // The whole sentence is compared, since kinds of design are named without quotation marks.
  expect(shortfall(brief, planFromMessage(brief))).toBe(
    'T-Shirt: ein eigenes Design, also sag Bescheid, sobald dir dieses gefällt.',
  )
})

// The third brief announces two ways and also lists both, so nothing is missing.
test.each([
  ['Instagram post: 5 tips for a tidy desk', 'Still missing: 5 tips. Tell me, and I’ll put them in.'],
  ['Plakat mit allen Terminen unserer Sommerkonzerte', 'Es fehlt noch: die Termine. Sag es mir, und ich setze es ein.'],
  ['Instagram post: 2 ways to save: walk more, fly less', ''],
])('what “%s” announces and hasn’t got is told', (brief, told) => {
  expect(shortfall(brief, planFromMessage(brief))).toBe(told)
})
