/*
 * Runs the fields through typing, leaving and Escape while the panel turns busy halfway. Each row
 * names a field, the keys and the texts that must be committed.
 */
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { InlineTitle, StyleField } from './fields'

const Lines = (props: Parameters<typeof StyleField>[0]) => <StyleField {...props} multiline />

test.each<[what: string, Field: typeof StyleField, keys: string, committed: string[]]>([
  ['a field hands over what was typed', StyleField, ' New {Enter}', ['New']],
  ['a field takes back what was typed on Escape', StyleField, 'New{Escape}', []],
  ['a field of lines goes on after Enter', Lines, 'One{Enter}two{Tab}', ['One\ntwo']],
  ['a heading takes back what was typed on Escape', InlineTitle, 'New{Escape}', []],
  ['a heading comes back from being emptied', InlineTitle, '{Delete}{Enter}', []],
])('%s, also while the panel is busy', async (_, Field, keys, committed) => {
  const onCommit = vi.fn()
  const onEscape = vi.fn()
  const field = (disabled: boolean) => (
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for the panel around the field
    <div onKeyDown={({ key }) => key === 'Escape' && onEscape()}>
      <Field label="Name" value="Old" disabled={disabled} onCommit={onCommit} />
    </div>
  )
  const draw = show(field(false))
  const box = page.getByRole('textbox', { name: 'Name' })
  await userEvent.click(box)
  // Selecting all, typing x and deleting it leaves the field empty but with an entry begun. That
  // entry keeps the field enabled when it is drawn as disabled next; without it the keys would
  // reach nothing.
  await userEvent.keyboard('{Control>}a{/Control}x{Backspace}')
  draw(field(true))
  await userEvent.keyboard(keys)
  // Commits come trimmed: ' New ' arrives as 'New', and an emptied heading commits nothing.
  expect(onCommit.mock.calls.flat()).toEqual(committed)
  // Escape has to stop at the field, or the panel around it would take it as meant for itself.
  expect(onEscape).not.toHaveBeenCalled()
  // The `value` prop stays 'Old' throughout, so it shows again once the entry has ended, committed
  // or not. Only then does `disabled` take hold.
  await expect.element(box).toHaveValue('Old')
  await expect.element(box).toBeDisabled()
})
