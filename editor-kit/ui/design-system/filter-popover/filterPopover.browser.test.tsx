/*
 * Walks through the filter popover with the keyboard alone, checking where the focus is after each
 * step. The steps depend on each other: a key is pressed only once the focus has reached the layer
 * meant to receive it.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { FilterPopover } from '.'

function Filters() {
  const [kind, setKind] = useState('all')
  const options = ['all', 'serif'].map((value) => ({ value, label: value }))
  return (
    <FilterPopover title="Filter" triggerAriaLabel={`Filter: ${kind}`}>
      <FilterPopover.Select name="kind" label="Kind" value={kind} options={options} onSelect={setKind} />
    </FilterPopover>
  )
}

test('choosing a filter closes both layers and gives the focus back to the button of the filters', async () => {
  await showPart(<Filters />)
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.poll(() => getDeepActiveElement()?.getAttribute('name')).toBe('kind')
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => getDeepActiveElement()?.role).toBe('listbox')
  // Moves from `all` to `serif`, which changes the state and with it the trigger's label to
  // `Filter: serif`.
  await userEvent.keyboard('{ArrowDown}{Enter}')
  // Waits until the layers are gone, because the focus is then checked just once.
  await expect.poll(() => page.getByRole('menu').elements()).toEqual([])
  expect(getDeepActiveElement()?.ariaLabel).toBe('Filter: serif')
})
