/*
 * Presses a mixed checkbox through its label and with the space key, and checks what it asks for.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Checkbox } from '.'

test('a mixed box asks to be checked, and stays mixed while its owner says so', async () => {
  const onChange = vi.fn()
  await showPart(<Checkbox name="lock" label="Lock" indeterminate onChange={onChange} />)
  const box = page.getByRole('checkbox', { name: 'Lock' })
  await page.getByText('Lock').click()
  await userEvent.keyboard(' ')
  // `checked` isn't given, so both presses ask for its negation, true.
  expect(onChange.mock.calls).toEqual([[true], [true]])
  await expect.element(box).toBePartiallyChecked()
})
