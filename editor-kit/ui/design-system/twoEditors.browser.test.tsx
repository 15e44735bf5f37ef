/*
 * Mounts two editors with the same parts on one page and checks that they stay independent. They
 * differ in name, theme and scale. One test walks through them in order, each step building on
 * what the last left open: A's dialog stays up while B's popover opens, closes and opens again,
 * until A is removed.
 */
import { type MountedParts, showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Button, Dialog, FocusTrap, getDeepActiveElement, OverlayPortal, Popover, TextField, useThemeToken } from '.'

/** An editor with what holds the focus, floats and answers keys; both have the same. */
function Editor({ name }: { name: string }) {
  // Each editor has its own state, but the shortcut F8 is the same in both, so that a key answered
  // by the wrong one would show.
  const [isAsking, setAsking] = useState(false)
  const [title, setTitle] = useState('')
  return (
    <>
      <output>{useThemeToken('--ozm-scale-base')}</output>
      <Button onClick={() => setAsking(true)}>{`Ask ${name}`}</Button>
      <Popover keyShortcutTrigger="F8" closeOnOutsideClick={false}>
        {(trigger) => <Button {...trigger}>{`Open ${name}`}</Button>}
        {() => <TextField value={title} onWrite={setTitle} inputProps={{ 'aria-label': `Title ${name}` }} />}
      </Popover>
      <OverlayPortal>
        <Dialog
          show={isAsking}
          clickOutsideToClose={false}
          onClose={() => setAsking(false)}
          aria-label={`Asks ${name}`}
        >
          <Button>{`Yes ${name}`}</Button>
        </Dialog>
      </OverlayPortal>
    </>
  )
}

/**
 * A field is known by its label, a button without one by its text.
 */
const focused = () => getDeepActiveElement()?.ariaLabel ?? getDeepActiveElement()?.textContent

test('two editors on one page: themes, shortcuts, portals and focus traps never touch each other', async () => {
  const [a, b] = await Promise.all([
    showPart(<Editor name="A" />, { theme: 'light', scale: 'normal' }),
    showPart(<Editor name="B" />, { theme: 'dark', scale: 'large' }),
  ])
  // Reads the same thing from both, so that every pair below stands for A first and B second.
  const both = <Answer,>(read: (editor: MountedParts) => Answer) => [read(a), read(b)]
  const layers = () => both(({ target }) => target.querySelector('#ozm-portal-container_default')?.childElementCount)
  const areTrapped = () => both(({ target }) => FocusTrap.isActive(target))
  const bases = () => both(({ target }) => target.querySelector('output')?.textContent)
  await expect.poll(bases).toEqual(['4px', '5px'])

  await page.getByRole('button', { name: 'Ask A' }).click()
  await expect.poll(focused).toBe('Yes A')
  // A's dialog is one layer in A's own container, and only A is trapped.
  expect([layers(), areTrapped()]).toEqual([
    [1, 0],
    [true, false],
  ])

  // The dialog of the one neither keeps the focus from the other nor answers its keys.
  await page.getByRole('button', { name: 'Open B' }).click()
  // B's field can take the focus although A's dialog is open and still holds its trap.
  await expect.poll(focused).toBe('Title B')
  await userEvent.keyboard('Spring{Enter}')
  expect(focused()).toBe('Title B')
  expect([layers(), areTrapped()]).toEqual([
    [1, 1],
    [true, true],
  ])
  // Both have something open that Escape could close. Only B's popover goes, and its focus returns
  // to the button that opened it.
  await userEvent.keyboard('{Escape}')
  await expect.poll(layers).toEqual([1, 0])
  await expect.poll(focused).toBe('Open B')
  expect(areTrapped()).toEqual([true, false])
  // The focus is in B, so B's popover opens and takes it.
  await userEvent.keyboard('{F8}')
  await expect.poll(focused).toBe('Title B')

  // A pause in one leaves the other trapped, and what closes in one calls no focus out of the other.
  FocusTrap.withFocusEscape(() => {}, a.target)
  // The pause outlasts the call: the callback has already returned, and A still counts as not
  // trapped.
  expect(areTrapped()).toEqual([false, true])
  // A goes while its dialog is open. Handing the focus back to A's button at this point would pull
  // it out of B's field.
  a.remove()
  expect(focused()).toBe('Title B')
  await userEvent.keyboard('{Escape}')
  await expect.poll(focused).toBe('Open B')
})
