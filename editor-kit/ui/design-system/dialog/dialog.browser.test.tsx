/*
 * Checks in a browser where the focus and the presses go while a dialog is open. Asking supplies a
 * button that opens a dialog with a popover and a second button inside.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ClickOutside } from '../click-outside'
import { getDeepActiveElement } from '../keyboard'
import { Popover } from '../popover'
import { OverlayPortal } from '../portal'
import { Dialog, type DialogProps } from '.'

/**
 * The given props are spread last, so a test can replace the defaults.
 */
function Asking(props: Partial<DialogProps>) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Ask
      </button>
      <OverlayPortal>
        <Dialog show={isOpen} aria-label="Delete page?" onClose={() => setOpen(false)} {...props}>
          <Popover returnFocus>
            {(trigger) => (
              <button type="button" {...trigger}>
                More
              </button>
            )}
            {() => <button type="button">Why</button>}
          </Popover>
          <button type="button">Delete</button>
        </Dialog>
      </OverlayPortal>
    </>
  )
}

const focused = () => getDeepActiveElement()?.textContent
const dialog = page.getByRole('dialog', { name: 'Delete page?' })
/**
 * Counts the matches, so that a missing dialog answers false instead of failing.
 */
const isShown = () => dialog.elements().length > 0

test('a dialog holds the focus; Escape closes what is open in it, then itself, and the focus is back', async () => {
  await showPart(<Asking />)
  await userEvent.keyboard('{Tab}{Enter}')
  await expect.poll(focused).toBe('More')
  // More and Delete are the only stops, so two tabs come round to More again. Without the trap the
  // focus would leave the dialog.
  await userEvent.keyboard('{Tab}{Tab}')
  expect(focused()).toBe('More')
  await userEvent.keyboard('{Enter}')
  await expect.poll(focused).toBe('Why')
  // The focus is in the popover, so this Escape closes the popover alone; the next one closes the
  // dialog.
  await userEvent.keyboard('{Escape}')
  await expect.poll(focused).toBe('More')
  expect(isShown()).toBe(true)
  await userEvent.keyboard('{Escape}')
  await expect.poll(focused).toBe('Ask')
  // Polled because the dialog stays in the page until its fade has ended.
  await expect.poll(isShown).toBe(false)
})

test('a press beside it closes it, unless it must be answered; what is around hears of neither', async () => {
  const around = vi.fn()
  const content = (mayClose: boolean) => (
    <ClickOutside onClickOutside={around}>
      <Asking clickOutsideToClose={mayClose} data-cy="backdrop" />
    </ClickOutside>
  )
  const { target, draw } = await showPart(content(false))
  const pressBeside = () => userEvent.click(target.querySelector('[data-cy=backdrop]')!, { position: { x: 5, y: 5 } })
  await page.getByRole('button', { name: 'Ask' }).click()
  await expect.poll(focused).toBe('More')
  // Drops any calls that opening the dialog caused, so only the press beside it counts.
  around.mockClear()
  await pressBeside()
  expect(isShown()).toBe(true)
  expect(around).not.toHaveBeenCalled()
  // Draws the same tree again, so Asking keeps its state and the dialog is still open.
  draw(content(true))
  await pressBeside()
  await expect.poll(isShown).toBe(false)
})
