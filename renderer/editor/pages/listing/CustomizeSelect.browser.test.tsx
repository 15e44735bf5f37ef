/*
 * Drives the select in a real browser by keys and by pointer, and counts the calls of `onChange`
 * to tell a choice from a dismissal.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { CustomizeSelect } from './CustomizeSelect'

const options = [
  { id: 'en', label: 'English' },
  { id: 'de', label: 'Deutsch' },
]

test('a language is chosen by keys or pressed, and a press elsewhere or Escape chooses none', async () => {
  const onChange = vi.fn()
  const select = (offered = options) => (
    <>
      <CustomizeSelect label="Language" value="en" options={offered} onChange={onChange} />
      <button type="button">Elsewhere</button>
    </>
  )
  const draw = show(select())
  const trigger = page.getByRole('combobox', { name: 'Language' })
  const list = page.getByRole('listbox')
  await userEvent.tab()
  // Enter opens the list at the first option, ArrowDown goes to the second and Enter takes it.
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}')
  await expect.element(trigger).toHaveFocus()
  await trigger.click()
  await page.getByRole('option', { name: 'Deutsch' }).click()
  // The value given stays `en`, so the same choice by keys and by pointer reports `de` twice.
  expect(onChange.mock.calls).toEqual([['de'], ['de']])

  await trigger.click()
  await userEvent.keyboard('{ArrowDown}{Escape}')
  await expect.element(list).not.toBeInTheDocument()
  await trigger.click()
  await page.getByRole('button', { name: 'Elsewhere' }).click({ force: true })
  await expect.element(list).not.toBeInTheDocument()
  expect(onChange).toHaveBeenCalledTimes(2)

  // Drawn again with a single option, where the whole row has to disappear.
  draw(select(options.slice(0, 1)))
  await expect.element(trigger).not.toBeInTheDocument()
})
