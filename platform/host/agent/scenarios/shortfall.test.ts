import { expect, test } from 'vitest'
import { readLedger } from '../../design/plan/brief/ledger'
import { unheededIn } from './shortfall'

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
