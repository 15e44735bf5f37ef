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
    ['Room 21', 'Mill Lane 4', 'Friday 13', 'Sun 8–12', 'Moni 0221 4710 486'],
    [undefined, undefined, undefined, undefined, undefined],
  ],
  [
    ['Week 1 Tom', 'Week 2 Aisha', 'Kitchen: Jan'],
    ['Week 1 | Tom', 'Week 2 | Aisha', 'Kitchen | Jan'],
  ],
])('%j: a bare number is a price among others', (rows, pairs) => {
  expect(pairsIn(rows).map((pair) => pair && `${pair.first} | ${pair.last}`)).toEqual(pairs)
})
