/*
 * Tries popovers in a real browser, with keys and presses as a person would make them. Layer draws
 * a popover whose trigger and text field both carry its name, so the helpers find either by that
 * name, and layers given as children make nested popovers. Focus and closing take a moment, so
 * they are mostly polled, and what must already hold by then is checked at once.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { Popover, type PopoverProps } from '.'

type Layer = Partial<Omit<PopoverProps, 'children'>> & { name: string; children?: React.ReactNode }

function Layer({ name, children, ...props }: Layer) {
  return (
    <Popover {...props}>
      {(trigger) => (
        <button type="button" {...trigger}>
          {name}
        </button>
      )}
      {() => (
        <>
          <input aria-label={`In ${name}`} />
          {children}
        </>
      )}
    </Popover>
  )
}

/**
 * Prefers the label to the text: the field gives In Outer, the trigger gives Outer.
 */
const focused = () => {
  const element = getDeepActiveElement()
  return element?.ariaLabel ?? element?.textContent
}
/**
 * A search by role passes over what is aria-hidden, so a popover counts as gone once it begins to
 * fade, before it is unmounted.
 */
const shown = (name: string) => page.getByRole('textbox', { name: `In ${name}` }).elements().length > 0
const press = (name: string) => page.getByRole('button', { name, exact: true }).click()

test('nested popovers hold the focus, and Escape closes them one by one, back to where each was opened', async () => {
  await showPart(
    <Layer name="Outer">
      <Layer name="Middle">
        <Layer name="Inner" />
      </Layer>
      <button type="button">Last</button>
    </Layer>,
  )
  await userEvent.keyboard('{Tab}')
  expect(focused()).toBe('Outer')
  await userEvent.keyboard('{Enter}')
  await expect.poll(focused).toBe('In Outer')
  // Going back from the first field wraps round to the last button of the same popover. The next
  // Tab wraps forward to the field, the second reaches the trigger Middle, and Enter opens it.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  expect(focused()).toBe('Last')
  await userEvent.keyboard('{Tab}{Tab}{Enter}')
  await expect.poll(focused).toBe('In Middle')
  // Tab moves from the field to the trigger Inner, and the space after it presses that trigger.
  await userEvent.keyboard('{Tab} ')
  await expect.poll(focused).toBe('In Inner')
  // The menu takes its name from the text of its trigger, and stays reachable while a popover
  // inside it is open.
  expect(page.getByRole('menu', { name: 'Middle' }).elements()).toHaveLength(1)

  // Each Escape must close one layer and put the focus back on its trigger, which lies in the next
  // layer out. The following Escape depends on that, as it counts only with the focus inside.
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => shown('Inner')).toBe(false)
  expect(focused()).toBe('Inner')
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => shown('Middle')).toBe(false)
  expect(focused()).toBe('Middle')
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => shown('Outer')).toBe(false)
  expect(focused()).toBe('Outer')
})

test('a press inside a nested popover closes none, one on a trigger toggles once, one elsewhere closes all', async () => {
  const onClose = vi.fn()
  // The gap and the placement to the right keep the panels off the field at the top, so that it
  // can be pressed.
  await showPart(
    <div style={{ display: 'grid', gap: 300, justifyItems: 'start' }}>
      <input aria-label="Elsewhere" />
      <Layer name="Outer" placement="right" onClose={onClose}>
        <Layer name="Inner" placement="right" />
      </Layer>
    </div>,
  )
  await press('Outer')
  await press('Inner')
  await page.getByRole('textbox', { name: 'In Inner' }).click()
  expect([shown('Outer'), shown('Inner')]).toEqual([true, true])
  // If this press also counted as one outside, closing and toggling would cancel out and Inner
  // would stay open.
  await press('Inner')
  await expect.poll(() => shown('Inner')).toBe(false)
  expect(shown('Outer')).toBe(true)
  await press('Inner')
  await expect.poll(focused).toBe('In Inner')
  await page.getByRole('textbox', { name: 'Elsewhere' }).click()
  await expect.poll(() => [shown('Outer'), shown('Inner')]).toEqual([false, false])
  // Only Outer was given the callback, so one call is right although two popovers close.
  expect(onClose).toHaveBeenCalledOnce()
  // What the person pressed keeps the focus.
  expect(focused()).toBe('Elsewhere')
})

/** Opens when asked to, and refuses to close. */
function Owned({ tell }: { tell: (call: string) => void }) {
  const [open, setOpen] = useState(false)
  return (
    <Layer
      name="Owned"
      open={open}
      onOpenChange={(next) => {
        // Notes each request before answering it, so the order of requests and callbacks can be
        // compared.
        tell(`asked ${next}`)
        if (next) setOpen(true)
      }}
      onOpen={() => tell(`opened ${shown('Owned')}`)}
      onClose={() => tell('closed')}
      keyShortcutTrigger="ctrl+shift+l"
    />
  )
}

test('an owner may refuse, and keys may open it', async () => {
  const calls: string[] = []
  const { target } = await showPart(<Owned tell={(call) => calls.push(call)} />)
  target.querySelector('button')?.focus()
  await userEvent.keyboard('{Control>}{Shift>}l{/Shift}{/Control}')
  await userEvent.keyboard('{Control>}{Shift>}l{/Shift}{/Control}')
  // The first keys ask for true; the owner agrees and the content is drawn before onOpen runs,
  // hence opened true. The second ask for false, which the owner ignores; onClose still follows
  // the request, and the popover stays.
  expect(calls).toEqual(['asked true', 'opened true', 'asked false', 'closed'])
  expect(shown('Owned')).toBe(true)
})

function PressedOnce() {
  const [isDone, setDone] = useState(false)
  return (
    <button type="button" disabled={isDone} onClick={() => setDone(true)}>
      Convert
    </button>
  )
}

test('a control that its own press disables leaves the keys to its popover', async () => {
  await showPart(
    <Layer name="Settings">
      <PressedOnce />
    </Layer>,
  )
  await press('Settings')
  await press('Convert')
  // A disabled button can't keep the focus. It has to land on the menu element, which takes it
  // through its tabIndex of -1, or Escape would find no focus inside the panel.
  await expect.poll(() => getDeepActiveElement()?.role).toBe('menu')
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => shown('Settings')).toBe(false)
})

test('what is too high for its room is cut to it and scrolls', async () => {
  const { target } = await showPart(
    <div style={{ height: 800, overflow: 'hidden', position: 'relative' }}>
      <Layer name="High" placement="bottom-start">
        <div style={{ height: 2000, width: 1150 }} />
      </Layer>
    </div>,
  )
  await press('High')
  await expect.poll(focused).toBe('In High')
  const panel = target.querySelector('[role=menu]')!.parentElement!
  // The panel ends 8 pixels above the lower edge of the window, which is the default padding,
  // while its scroll height still covers all 2000 pixels of the content.
  await expect.poll(() => panel.getBoundingClientRect().bottom).toBeCloseTo(innerHeight - 8, 0)
  expect(panel.scrollHeight).toBeGreaterThan(2000)
})

test('a press that misses a control marks no words, which the next drag would take along', async () => {
  await showPart(
    <Layer name="Words">
      <p>Between the controls</p>
    </Layer>,
  )
  await press('Words')
  const words = page.getByText('Between the controls')
  // Three quick clicks would normally select the whole paragraph.
  await userEvent.tripleClick(words)
  // In a shadow root, which has a selection of its own.
  const root = words.element().getRootNode() as Document
  // Not every browser gives a shadow root its own getSelection, so the window's serves otherwise.
  expect((root.getSelection?.() ?? getSelection())?.toString()).toBe('')
})
