/*
 * Works the tag by keyboard alone in a browser: a case tabs to it, types a string of keys and
 * compares what reached `onCommit`, where an empty list means that nothing was committed. The
 * second test looks at the focus after typing has ended.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ScrubTag } from './ScrubTag'

// The Shift row goes from 0.9 by ten steps of 0.1 to -0.1, which the minimum lifts to 0.5.
test.each<[what: string, value: number, keys: string, committed: number[]]>([
  ['reads a decimal comma and rounds half a step up', 2, '{Enter}1,25{Enter}', [1.3]],
  ['keeps the digits of a measure that was only looked at', 1.234, '{Enter}{Enter}', []],
  ['passes over what begins with no number', 2, '{Enter}wide{Tab}', []],
  ['goes ten steps with Shift, as far as its limit', 0.9, '{Shift>}{ArrowDown}{/Shift}', [0.5]],
  ['stays at its limit', 8, '{ArrowUp}', []],
])('a measure %s', async (_, value, keys, committed) => {
  const onCommit = vi.fn()
  const scrub = { pxPerUnit: () => 40, axis: 'x', onPreview: vi.fn(), onCancel: vi.fn(), onCommit } as const
  show(<ScrubTag label="size" value={value} min={0.5} max={8} step={0.1} {...scrub} />)
  await userEvent.tab()
  await userEvent.keyboard(keys)
  // `flat` joins the arguments of the calls into one list, so a second commit would show as an
  // extra number.
  expect(onCommit.mock.calls.flat()).toEqual(committed)
})

test.each(['Enter', 'Escape'])('who ends typing a measure by %s is at the measure again', async (key) => {
  const scrub = { pxPerUnit: () => 40, axis: 'x', onPreview: vi.fn(), onCancel: vi.fn(), onCommit: vi.fn() } as const
  show(<ScrubTag label="size" value={2} min={0.5} max={8} step={0.1} {...scrub} />)
  await userEvent.tab()
  await userEvent.keyboard(`{Enter}3{${key}}`)
  await expect.element(page.getByRole('slider', { name: 'size' })).toHaveFocus()
})
