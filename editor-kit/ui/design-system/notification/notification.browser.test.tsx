/*
 * Checks in a real browser how a notice's countdown pauses, goes on and starts over. Both tests
 * give it a minute, so that it doesn't run out meanwhile, and read the countdown from the notice's
 * CSS animation instead of waiting for its end.
 */
import { createEmitter } from 'editor-kit/engine'
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Notification } from '.'

test('a notice waits for whoever rests on it or came by keys, not for a press', async () => {
  const close = vi.fn()
  const { target } = await showPart(
    <>
      <Notification.Container>
        <Notification.Item key="saved" name="saved" ariaLabelCloseButton="Close" timeoutDelay={60_000} onClick={close}>
          Saved
        </Notification.Item>
      </Notification.Container>
      <input aria-label="Elsewhere" style={{ marginTop: 100 }} />
    </>,
  )
  // Looks the animation up anew at each call. The instanceof check passes over CSS transitions,
  // which getAnimations lists too.
  const counting = () =>
    target.getAnimations({ subtree: true }).find((animation) => animation instanceof CSSAnimation)!.playState
  const button = page.getByRole('button', { name: 'Close' })
  const elsewhere = page.getByRole('textbox')
  expect(counting()).toBe('running')
  await button.hover()
  await expect.poll(counting).toBe('paused')
  await button.click()
  expect(close).toHaveBeenCalledOnce()
  // The button has just been pressed, yet the countdown runs again once the pointer is gone: a
  // press leaves no hold behind.
  await elsewhere.hover()
  await expect.poll(counting).toBe('running')

  await elsewhere.click()
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  await expect.poll(counting).toBe('paused')
  await userEvent.keyboard('{Tab}')
  await expect.poll(counting).toBe('running')
})

test('a notice that is told again has all its time before it, and comes anew for screen readers only after the last time', async () => {
  const retold = createEmitter()
  const { target } = await showPart(
    <Notification.Container>
      <Notification.Item
        name="undo"
        ariaLabelCloseButton="Close"
        timeoutDelay={60_000}
        timeoutAction={vi.fn()}
        retold={retold}
      >
        Undo: Move element
      </Notification.Item>
    </Notification.Container>,
  )
  const text = () => page.getByText('Undo: Move element').element()
  const countdown = target.getAnimations({ subtree: true }).find((animation) => animation instanceof CSSAnimation)!
  const first = text()
  // Moves the countdown 20 of its 60 seconds on, so that the return to 0 can be seen.
  countdown.currentTime = 20_000
  retold.emit()
  expect(countdown.currentTime).toBe(0)
  // Right after the telling the same element still stands; the poll below waits for the new one
  // that replaces it.
  expect(text()).toBe(first)
  await expect.poll(text).not.toBe(first)
})
