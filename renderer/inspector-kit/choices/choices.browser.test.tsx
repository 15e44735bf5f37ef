/*
 * Drives the select, the action menu and the tabs with real keys and clicks in a browser. The
 * checks follow the focus, the active option and the calls that reach the owner. Each id doubles
 * as its label, so the text found on the page tells which option is meant.
 */
import { useState } from 'react'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IkActionMenu, IkSelect, IkTabs } from '../index'

const options = ['one', 'two', 'three'].map((id) => ({ id, label: id }))
const focused = () => document.activeElement?.textContent || document.activeElement?.getAttribute('aria-label')
/**
 * In an open select the list has the focus, so its active option has to be looked up by the id it
 * names.
 */
const activeOption = () =>
  document.getElementById(document.activeElement?.getAttribute('aria-activedescendant') ?? '')?.textContent

test('a select is opened, walked through and closed by the keyboard, and the panel hears nothing of it', async () => {
  const onChange = vi.fn()
  const onPanelKey = vi.fn()
  window.addEventListener('keydown', onPanelKey)
  show(<IkSelect label="Weight" value="two" options={options} onChange={onChange} />)
  await userEvent.tab()
  // The Tab key itself reaches the window, so its call is forgotten.
  onPanelKey.mockClear()
  await userEvent.keyboard('{Enter}')
  expect(activeOption()).toBe('two')
  // The second press finds the last option already active and stays there.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  expect(activeOption()).toBe('three')
  // Goes back to the current value, and choosing that closes the list without a call.
  await userEvent.keyboard('{ArrowUp}{Enter}')
  expect(onChange).not.toHaveBeenCalled()
  expect(focused()).toBe('two')

  // The value is still two, so the list begins there again and one step up is one.
  await userEvent.keyboard('{Enter}{ArrowUp}{Enter}')
  expect(onChange.mock.calls).toEqual([['one']])

  await userEvent.keyboard('{Enter}')
  // The Enter that opens the list may be heard; from here on only Escape counts.
  onPanelKey.mockClear()
  await userEvent.keyboard('{Escape}')
  expect(onPanelKey).not.toHaveBeenCalled()
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
  expect(focused()).toBe('two')
  window.removeEventListener('keydown', onPanelKey)
})

test('a select with an unknown value begins at its first option, and closes when it is disabled', async () => {
  const select = (disabled: boolean) => (
    <IkSelect label="Weight" value="four" options={options} disabled={disabled} onChange={() => {}} />
  )
  const draw = show(select(false))
  await page.getByRole('button', { name: 'Weight' }).click()
  expect(activeOption()).toBe('one')
  draw(select(true))
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument()
})

test('an action menu hands the focus on to what it adds', async () => {
  // Checks the focus while the pick is being handled, not after it.
  const onPick = vi.fn(() => expect(focused()).not.toBe('Add'))
  show(<IkActionMenu label="Add" options={options} onPick={onPick} />)
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(focused()).toBe('one')
  // From the first item, up leads round to the last.
  await userEvent.keyboard('{ArrowUp}')
  expect(focused()).toBe('three')
  await userEvent.keyboard('{Enter}')
  expect(onPick.mock.calls).toEqual([['three']])
})

/**
 * IkTabs needs an owner that applies the change. Starting at the last tab lets a single ArrowRight
 * show the way round.
 */
function SchemeTabs() {
  const [value, setValue] = useState('three')
  return <IkTabs label="Schemes" value={value} options={options} onChange={setValue} />
}

test('tabs go round', async () => {
  show(<SchemeTabs />)
  await userEvent.tab()
  await userEvent.keyboard('{ArrowRight}')
  expect(focused()).toBe('one')
  await expect.element(page.getByRole('tab', { selected: true })).toHaveTextContent('one')
})
