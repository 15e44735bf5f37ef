/*
 * Exercises fields in a browser with real presses and keys: how a label leads to its control, and
 * what a number field does with an answer it can't show.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { NumberField } from '../number-field'
import { Popover } from '../popover'
import { Field } from '.'

// The popup here ignores outside presses, so only the label's own handling can keep it from
// toggling.
test('a press on the name leads into a text, and to an open list without closing and opening it anew', async () => {
  await showPart(
    <>
      <Field name="block width" label="Width">
        <NumberField value={120} onWrite={() => {}} />
      </Field>
      <Field name="font" label="Font">
        <Popover closeOnOutsideClick={false} disableFocusTrap>
          {(trigger) => (
            <Field.Control>
              <button type="button" {...trigger}>
                Inter
              </button>
            </Field.Control>
          )}
          {() => <p>The list</p>}
        </Popover>
      </Field>
    </>,
  )
  await page.getByText('Width').click()
  const width = page.getByRole('spinbutton', { name: 'Width' }).element() as HTMLInputElement
  expect(getDeepActiveElement()).toBe(width)
  // The number at the end comes from a counter shared by all fields of the module, so only its
  // form is checked.
  expect(width.id).toMatch(/^OZM_input-block-width-\d+$/)
  // The press has selected the whole 120, so the 7 replaces it rather than being added to it.
  await userEvent.keyboard('7')
  expect(width.value).toBe('7')

  await page.getByText('Font').click()
  await expect.element(page.getByText('The list')).toBeVisible()
  // The first press opened the list; this one meets it open and should only move the focus to the
  // button.
  await page.getByText('Font').click()
  expect(getDeepActiveElement()).toBe(page.getByRole('button', { name: 'Font' }).element())
  await expect.element(page.getByText('The list')).toBeVisible()
})

test('an answer that a field can’t show is reported, and what was asked for stands', async () => {
  // Cancelling the event keeps the browser from reporting the expected error as uncaught.
  const reported = vi.fn((event: ErrorEvent) => event.preventDefault())
  window.addEventListener('error', reported)
  await showPart(<NumberField value={1} onWrite={() => 'twelve' as never} />)
  await page.getByRole('spinbutton').fill('12')
  await userEvent.keyboard('{Enter}')
  window.removeEventListener('error', reported)
  expect((page.getByRole('spinbutton').element() as HTMLInputElement).value).toBe('12')
  expect(reported.mock.calls[0]![0].message).toContain(
    "A field's owner answered the write of 12 with twelve, which is not a value it can show",
  )
})
