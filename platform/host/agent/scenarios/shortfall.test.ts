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
  ['Friendly', []],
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
    'Banner for the animal shelter, adopt don’t shop, 2 m wide',
    'Playlist cover, ok maybe mondays, 70s style',
    'Poster for the shelter. You should be able to feel the ribs. Blue',
    'A flyer for our street, come round for a drink when it’s done, Friday 8 pm',
  ]
  expect(doubtful.map(tells).join('\n')).toMatch(/^Not on the page: “.+”\. Tell me if it should be\.$/m)
})
