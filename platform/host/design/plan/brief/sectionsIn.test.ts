/*
 * Checks how a brief's phrases are grouped under their names, without running the reading that
 * finds them. Brackets mark the phrases by hand, square ones for a row and braces for a headline.
 * Each section comes back as one string, "name: phrase | phrase", with nothing before the colon
 * where it has no name.
 */
import { expect, test } from 'vitest'
import type { ReadPhrase } from './phrasesRead'
import { sectionsIn } from './sectionsIn'

/** As if all that stands between the brackets were read as said on the page. */
function sectionsOf(marked: string): readonly string[] {
  // Places count in the text without its brackets, as sectionsIn slices that one. Searching on
  // from the last end gives a repeated phrase its own place.
  const brief = marked.replace(/[[\]{}]/g, '')
  let to = 0
  const phrases = [...marked.matchAll(/([[{])(.+?)[\]}]/g)].map(([, mark, text = '']): ReadPhrase => {
    const from = brief.indexOf(text, to)
    to = from + text.length
    const placeAmong = (ends: RegExp) => brief.slice(0, from).split(ends).length
    const fate = mark === '{' ? 'headline' : 'row'
    return { text, from, to, fate, sentence: placeAmong(/\. /), list: placeAmong(/[.:] /) }
  })
  // The first section is nameless and stays empty when the brief opens with a name, so it is
  // dropped here.
  return sectionsIn(brief, phrases)
    .filter(({ name, phrases }) => name ?? phrases.length > 0)
    .map(({ name, phrases }) => `${name?.text ?? ''}: ${phrases.map(({ text }) => text).join(' | ')}`)
}

// "{Beer}" is a headline and so names no section, yet it still counts as the second head that
// "wine" needs without a colon.
test.each([
  [
    '[Food]: [toast £5]. [Roll £4, vegan £5]. [10p off with your cup]',
    ['Food: toast £5 | Roll £4, vegan £5', ': 10p off with your cup'],
  ],
  ['2 slides: [feed it], [bake it]. [Follow us]', [': feed it | bake it | Follow us']],
  [
    '[Beers]: [Peroni £5], [Guinness £6]. [Crisps £2], [olives £3]. [Soups]: [leek 4]. [Pea 5]',
    ['Beers: Peroni £5 | Guinness £6', ': Crisps £2 | olives £3', 'Soups: leek 4 | Pea 5'],
  ],
  ['[Beer] [lager 5], [cider 4], [wine] [Malbec 6], [Cava 7]', ['Beer: lager 5 | cider 4', 'wine: Malbec 6 | Cava 7']],
  [
    '{Beer} [lager 5], [cider 4], [wine] [Malbec 6], [Cava 7]',
    [': Beer | lager 5 | cider 4', 'wine: Malbec 6 | Cava 7'],
  ],
  [
    '[Starter: soup], [main: stew]. [Dress code: denim], [RSVP by 1 April]',
    [': Starter: soup | main: stew | Dress code: denim | RSVP by 1 April'],
  ],
])('%s', (marked, sections) => {
  expect(sectionsOf(marked)).toEqual(sections)
})
