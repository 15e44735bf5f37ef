/*
 * Checks which progress values give a percentage and which a circle without one.
 */
import { expect, test } from 'vitest'
import { type DialogProgress, dialogProgressProps } from './dialogProgressProps'

// 2 of 3 rounds to 67%, and 0 of 0 must read 0% despite the division by zero.
test.each<[DialogProgress | undefined, string | undefined]>([
  [undefined, undefined],
  ['indeterminate', undefined],
  [0, '0%'],
  [33.3, '33%'],
  [{ value: 2, max: 3 }, '67%'],
  // Before the first page is known.
  [{ value: 0, max: 0 }, '0%'],
])('%j reads %s', (progress, label) => {
  const variant = label ? 'determinate' : 'indeterminate'
  expect(dialogProgressProps(progress)).toMatchObject(label ? { variant, label } : { variant })
})
