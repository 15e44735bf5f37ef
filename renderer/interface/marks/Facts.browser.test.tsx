/*
 * Wraps three facts in a box 100 pixels wide and checks that the separator inside the first line
 * shows, while the one that begins the second line lies outside the box's left edge.
 */
import { expect, test } from 'vitest'
import { show } from '../testing'
import { Facts } from './Facts'

test('what stands between two facts is seen only within a line', () => {
  show(
    <div id="box" style={{ width: 100 }}>
      <Facts facts={['Style', 'Draft', 'Edited yesterday']} />
    </div>,
  )
  const { left } = document.querySelector('#box')!.getBoundingClientRect()
  const ends = [...document.querySelectorAll('.fact-separator')].map(
    (separator) => separator.getBoundingClientRect().right > left + 1,
  )
  expect(ends).toEqual([true, false])
})
