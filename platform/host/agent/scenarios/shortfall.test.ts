import { expect, test } from 'vitest'
import { readLedger } from '../../design/plan/brief/ledger'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { shortfall, unheededIn } from './shortfall'

test.each([
  ['With stars', ['With stars']],
  ['Hand painted look. Thanks, Carol', ['Hand painted look']],
  ['Dark blue background, confetti pattern', ['confetti pattern']],
  ['Red letters, A3, with balloons, small at the bottom', []],
  ['Gefaltet, mit Goldfolie. Grüße Jan', ['Gefaltet', 'mit Goldfolie']],
  ['Pastel colours, with a rocket', ['with a rocket']],
  ['Friendly, a bit grungy, letter size', []],
  ['In unseren Vereinsfarben, blau und gelb', []],
  ['Please don’t write “hurry”', []],
])('of “%s” is told to be left out: %j', (said, expected) => {
  const brief = `Poster for our summer party, Saturday 12 July, 3 pm. ${said}`
  expect(unheededIn(readLedger(brief), ['balloon'])).toEqual(expected)
})

test('words that may have been meant for the page are told where they aren’t there', () => {
  const tells = (brief: string) => shortfall(brief, planFromMessage(brief))
  expect(tells('Poster for our summer party, Saturday 12 July, 3 pm. Red and white')).toBe('')
  // Each of them is plain by itself once the reader has learned it, but hardly all.
  const doubtful = [
    'Card for my neighbour, he fixed the fence. we owe you one',
    'Flyer für den Chor. Noten lesen muss keiner',
    'Aushang im Büro, bitte die Tassen selber spülen',
    'Poster for the shelter. You should be able to feel the ribs. Blue',
  ]
  expect(doubtful.map(tells).join('\n')).toMatch(/^(?:Not on the page: “.+”|Nicht auf der Seite steht: „.+“)\./m)
})
