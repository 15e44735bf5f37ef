import { expect, test } from 'vitest'
import type { ReadPhrase } from './phrasesRead'
import { sectionsIn } from './sectionsIn'

/** As if all that stands between the brackets were read as said on the page. */
function sectionsOf(marked: string): readonly string[] {
  const brief = marked.replace(/[[\]]/g, '')
  let to = 0
  const phrases = [...marked.matchAll(/\[(.+?)\]/g)].map(([, text = '']): ReadPhrase => {
    const from = brief.indexOf(text, to)
    to = from + text.length
    const placeAmong = (ends: RegExp) => brief.slice(0, from).split(ends).length
    return { text, from, to, fate: 'row', sentence: placeAmong(/\. /), list: placeAmong(/[.:] /) }
  })
  return sectionsIn(brief, phrases)
    .filter(({ name, phrases }) => name ?? phrases.length > 0)
    .map(({ name, phrases }) => `${name?.text ?? ''}: ${phrases.map(({ text }) => text).join(' | ')}`)
}

test.each([
  [
    '3 slides: [problem], [idea], [team (us)]. [Bread is thrown away]. [We brew beer of it]. [Team (us): Ada], [Bo]',
    ['problem: Bread is thrown away', 'idea: We brew beer of it', 'team (us): Ada | Bo'],
  ],
  ['2 slides: [feed it], [bake it]. [Follow us]', [': feed it | bake it | Follow us']],
  ['[9:30 Ada Obi] ["Soil is not dirt"], [10:30 coffee]', [': 9:30 Ada Obi "Soil is not dirt" | 10:30 coffee']],
  [
    '[Beers]: [Peroni £5], [Guinness £6]. [Crisps £2], [olives £3]. [Soups]: [leek 4]. [Pea 5]',
    ['Beers: Peroni £5 | Guinness £6', ': Crisps £2 | olives £3', 'Soups: leek 4 | Pea 5'],
  ],
  [
    '[Mo: Mathe], [Kunst]. [Di: Musik], [Sport]. [Mi: Sport] und [danach Schwimmen]',
    [': Mo: Mathe, Kunst | Di: Musik, Sport | Mi: Sport und danach Schwimmen'],
  ],
  [
    '[Woche 1 Jana Bad], [Mo Küche], [Ali Flur]. [Woche 2 Mo Bad, Ali Küche], [Jana Flur]. [Woche 3 Ali Bad, Jana Küche, Mo Flur]',
    [
      ': Woche 1 Jana Bad, Mo Küche, Ali Flur | Woche 2 Mo Bad, Ali Küche, Jana Flur | Woche 3 Ali Bad, Jana Küche, Mo Flur',
    ],
  ],
  [
    '[Early]: [Mon Ella], [Tue Ella, Wed Raj], [Thu, Fri Kim, Sun closed], [ask Kim to swap]',
    ['Early: Mon Ella | Tue Ella | Wed Raj | Thu, Fri Kim | Sun closed | ask Kim to swap'],
  ],
  ['[Riesling], [Mosel, 8 — Malbec, Mendoza, 9 — Cava], [7]', [': Riesling, Mosel, 8 | Malbec, Mendoza, 9 | Cava, 7']],
  ['[Ali], [Ben], [Clara, Dora], [Emil]', [': Ali | Ben | Clara | Dora | Emil']],
  ['[Fries small 2,50] [large 3,50], [cola 2]', [': Fries small 2,50 large 3,50 | cola 2']],
  ['[Beer] [lager 5], [cider 4], [wine] [Malbec 6], [Cava 7]', ['Beer: lager 5 | cider 4', 'wine: Malbec 6 | Cava 7']],
  ['[problem = bread is thrown away]. [We brew beer of it]', ['problem: bread is thrown away', ': We brew beer of it']],
  ['[Talks]: [19 May] [“Soil is not dirt”]', ['Talks: 19 May “Soil is not dirt”']],
  [
    '[Am Dienstag wird von 8 bis 14 Uhr] [das Wasser abgestellt]',
    [': Am Dienstag wird von 8 bis 14 Uhr das Wasser abgestellt'],
  ],
])('%s', (marked, sections) => {
  expect(sectionsOf(marked)).toEqual(sections)
})
