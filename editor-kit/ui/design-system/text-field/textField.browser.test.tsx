/*
 * Runs the text field in a real browser and checks both what it shows and what it tells its owner,
 * in order. The field helper logs the callbacks into one shared array, and told reads and empties
 * it, so each expectation covers only what has happened since the one before. The steps within a
 * test build on each other and can't be reordered.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Popover } from '../popover'
import { TextField, type TextFieldProps } from '.'

const calls: string[] = []
beforeEach(() => void calls.splice(0))
const told = () => calls.splice(0)

/**
 * The value stays as given until a test draws again, so a written text shows because the field
 * remembers it. onWrite returns nothing here, which means the text is stored as sent.
 */
const field = (value: string, props: Partial<TextFieldProps> = {}) => (
  <>
    <TextField
      value={value}
      clearLabel="Clear"
      onWrite={(text) => void calls.push(`write ${text}`)}
      onCommit={(text) => calls.push(`commit ${text}`)}
      onChangeEnd={(text) => calls.push(`end ${text}`)}
      onKeyboardCommit={(key) => calls.push(key)}
      {...props}
    />
    <button type="button">Elsewhere</button>
  </>
)
const input = page.getByRole('textbox')
const shown = () => (input.element() as HTMLInputElement).value

test('what is typed waits to be confirmed by Enter or by leaving, and Escape gives the old text back', async () => {
  const { draw } = await showPart(field('old'))
  await input.fill('new')
  // Nothing is written yet, because the text is still a draft.
  expect(told()).toEqual([])
  await userEvent.keyboard('{Escape}')
  expect([shown(), told()]).toEqual(['old', ['Escape']])

  await input.fill('new')
  draw(field('from elsewhere'))
  // The owner's new value doesn't overwrite a draft.
  expect(shown()).toBe('new')
  await userEvent.keyboard('{Enter}')
  expect([shown(), told()]).toEqual(['new', ['write new', 'commit new', 'Enter', 'end new']])
  // Enter blurs the input, yet the focus is back in it afterwards. The editor is drawn in a shadow
  // root, so the active element has to be looked up inside it.
  expect(document.activeElement?.shadowRoot?.activeElement).toBe(input.element())

  await input.fill('newer')
  await page.getByRole('button', { name: 'Elsewhere' }).click()
  expect(told()).toEqual(['write newer', 'commit newer', 'end newer'])

  // An input that was emptied by hand is no order to store nothing; the button is.
  await input.fill('')
  await userEvent.keyboard('{Enter}')
  // The emptied input falls back to the last stored text, so "newer" is written once more.
  expect(told()).toEqual(['write newer', 'commit newer', 'Enter', 'end newer'])
  await page.getByRole('button', { name: 'Clear' }).click()
  // No end is told yet: clearing leaves the change open, and the single "end last" below closes
  // it.
  expect([shown(), told()]).toEqual(['', ['write ', 'commit ']])

  await input.fill('last')
  // Removing the field counts as confirming what is typed.
  draw(null)
  expect(told()).toEqual(['write last', 'commit last', 'end last'])
})

test('an immediate field stores each letter, and new values wait until the person has left', async () => {
  const immediate = { commitMode: 'immediate' } as const
  const { draw } = await showPart(field('', immediate))
  await input.click()
  await userEvent.keyboard('ab{Enter}')
  // Enter adds nothing here, since there is no draft to confirm.
  expect(told()).toEqual(['write a', 'write ab'])
  draw(field('other', immediate))
  expect(shown()).toBe('ab')
  await userEvent.tab()
  // The owner's value was taken in while the person typed, and appears only now, on leaving.
  expect([shown(), told()]).toEqual(['other', ['end other']])
  await input.click()
  draw(field('shown', { ...immediate, showValueWhileFocused: true }))
  expect(shown()).toBe('shown')
})

test('the owner decides what is stored: another text, or none', async () => {
  // The owner's answer replaces the text sent, so "new" is stored as "NEW". Text that is only
  // blanks gives null and is pasted by the browser.
  await showPart(field('old', { onWrite: (text) => text.toUpperCase(), pastedText: (text) => text.trim() || null }))
  await input.fill('new')
  await userEvent.keyboard('{Enter}')
  expect([shown(), told()]).toEqual(['NEW', ['commit NEW', 'Enter', 'end NEW']])
  const clipboardData = new DataTransfer()
  clipboardData.setData('text/plain', ' pasted ')
  input.element().dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  await expect.poll(shown).toBe('PASTED')
  // A paste is stored at once, but is neither a commit nor the end of a change.
  expect(told()).toEqual([])
})

test('a refused text can be tried again while one is in the field, and gives way to the stored one as one leaves', async () => {
  // The refusal surfaces as an error event on the window; preventing its default keeps it from
  // being reported as an uncaught error.
  const errors = vi.fn((event: ErrorEvent) => event.preventDefault())
  window.addEventListener('error', errors)
  const refuse = () => {
    throw new Error('The block is locked.')
  }
  await showPart(field('old', { onWrite: refuse, onEditEnd: () => calls.push('left') }))
  await input.fill('new')
  await userEvent.keyboard('{Enter}')
  // The draft survives the refusal, so leaving the field tries to write it a second time.
  expect([shown(), told()]).toEqual(['new', []])
  await page.getByRole('button', { name: 'Elsewhere' }).click()
  expect([shown(), told().at(-1)]).toEqual(['old', 'left'])
  window.removeEventListener('error', errors)
  // Once for Enter and once for leaving.
  expect(errors).toHaveBeenCalledTimes(2)
})

/**
 * Holds the value for real, so the clear button is disabled as soon as the text is gone; the focus
 * must not be lost with it.
 */
function Searched() {
  const [query, setQuery] = useState('')
  return <TextField value={query} onWrite={setQuery} commitMode="immediate" clearLabel="Clear" />
}

test('whoever clears a field goes on typing in it', async () => {
  await showPart(<Searched />)
  await input.fill('arial')
  await page.getByRole('button', { name: 'Clear' }).click()
  expect(shown()).toBe('')
  await userEvent.keyboard('inter')
  expect(shown()).toBe('inter')
})

/**
 * Mounts the field only after the popover is already open, so that Escape can't depend on which of
 * the two was there first.
 */
function Renaming() {
  const [isRenaming, setRenaming] = useState(false)
  return isRenaming ? (
    field('old')
  ) : (
    <button type="button" onClick={() => setRenaming(true)}>
      Rename
    </button>
  )
}

test('Escape takes back what is typed before it closes the popover around, also in a field that came later', async () => {
  await showPart(
    <Popover defaultOpen>
      {(trigger) => <button type="button" {...trigger} />}
      {() => <Renaming />}
    </Popover>,
  )
  await page.getByRole('button', { name: 'Rename' }).click()
  await input.fill('new')
  await userEvent.keyboard('{Escape}')
  // The first Escape only drops the draft and the popover stays; the second one closes it.
  expect([shown(), told()]).toEqual(['old', ['Escape']])
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => input.elements()).toEqual([])
  expect(told()).toEqual([])
})
