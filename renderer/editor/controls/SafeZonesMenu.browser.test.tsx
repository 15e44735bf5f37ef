/*
 * Drives the safe zones menu by keyboard alone, in a real browser. It opens the menu from its
 * narrow button, leaves it once by each closing key, and checks that the focus is back each time.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { SafeZonesMenu } from './SafeZonesMenu'

test('Escape and Tab lead from the places back to the button that opened them, and a further Enter hides nothing', async () => {
  const onChange = vi.fn()
  const set = { choices: [{ id: 'feed', name: 'Feed' }], ticked: ['feed'], onTick: vi.fn() }
  show(<SafeZonesMenu show onChange={onChange} set={set} disabled={false} />)
  const opener = page.getByRole('button', { name: 'Choose safe zones' })
  ;(opener.element() as HTMLElement).focus()
  // Each round begins with Enter on the focused opener, so the second round also relies on the
  // focus that the first gave back.
  for (const key of ['{Escape}', '{Tab}']) {
    await userEvent.keyboard('{Enter}')
    await expect.element(page.getByRole('menu')).toBeVisible()
    await userEvent.keyboard(key)
    await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
    await expect.element(opener).toHaveFocus()
  }
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('menu')).toBeVisible()
  // Enter must have reached the opener each time, not its neighbour that shows and hides the
  // zones.
  expect(onChange).not.toHaveBeenCalled()
})
