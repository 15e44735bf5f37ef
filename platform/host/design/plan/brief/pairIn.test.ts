/*
 * Runs `pairsIn` on whole lists, since the same row can read differently in other company:
 * “Oysters 3” is a price beside “Manicure 25” and nothing alone. Each case gives the rows and, in
 * the same order, the two columns expected of each, or undefined where a row stays in one piece.
 */
import { expect, test } from 'vitest'
import { pairsIn } from './pairIn'

test.each([
  [
    ['Oysters 3', 'Manicure 25'],
    ['Oysters | 3', 'Manicure | 25'],
  ],
  [
    ['Espresso 2,20', 'Flat White 4', 'Lindenstr. 4'],
    ['Espresso | 2,20', 'Flat White | 4', undefined],
  ],
  [['Oysters 3'], [undefined]],
  [
    ['Room 21', 'Mill Lane 4', 'Friday 13', 'Moni 0221 4710 486'],
    [undefined, undefined, undefined, undefined],
  ],
  [
    ['Week 1 Tom', 'Week 2 Aisha', 'Kitchen: Jan'],
    ['Week 1 | Tom', 'Week 2 | Aisha', 'Kitchen | Jan'],
  ],
  [
    ['Riesling, Mosel, 8', 'Sundae 7,90 with rum', 'Brie is 2.80 per 100g', 'Flake 50p', 'Chips small 2,50 large 3,50'],
    ['Riesling, Mosel | 8', 'Sundae with rum | 7,90', 'Brie | 2.80 per 100g', 'Flake | 50p', undefined],
  ],
  [
    ['Town Hall 8.10, 9.10', 'Doors at 7 and 8', 'Home by 9.15', 'Market, stall 31', '7pm and 8.30pm'],
    Array(5).fill(undefined),
  ],
  [
    ['9 welcome', '9.30 keynote', '10.15 coffee', '10 minutes each'],
    ['9 | welcome', '9.30 | keynote', '10.15 | coffee', undefined],
  ],
  [
    ['Mon, Wed and Fri 9 to 5', 'Sat closed', 'Ring twice'],
    ['Mon, Wed and Fri | 9 to 5', 'Sat | closed', undefined],
  ],
])('%j: a bare number is a price among others', (rows, pairs) => {
  // `pair &&` keeps undefined as it is. Which column `leads` isn't compared here.
  expect(pairsIn(rows).map((pair) => pair && `${pair.first} | ${pair.last}`)).toEqual(pairs)
})
