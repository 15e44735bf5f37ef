/*
 * Walks through a menu with a disabled button and a text field. Down from Copy skips Lock and
 * reaches Delete, up returns to Copy, up again wraps round to Name, and the last press leaves the
 * focus in the field.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { Menu } from '.'

test('the arrow keys go round through what one can press, and stay in a text', async () => {
  const { target } = await showPart(
    <Menu.Container>
      {['Copy', 'Lock', 'Delete'].map((name) => (
        <Menu.Item key={name}>
          <button type="button" disabled={name === 'Lock'}>
            {name}
          </button>
        </Menu.Item>
      ))}
      <Menu.Item>
        <input aria-label="Name" />
      </Menu.Item>
    </Menu.Container>,
  )
  // The field has no text content, so its label is asked for first; the buttons have no label and
  // give their text.
  const focused = () => getDeepActiveElement()?.ariaLabel ?? getDeepActiveElement()?.textContent
  target.querySelector('button')?.focus()
  const seen: unknown[] = []
  for (const key of ['ArrowDown', 'ArrowUp', 'ArrowUp', 'ArrowUp']) {
    await userEvent.keyboard(`{${key}}`)
    seen.push(focused())
  }
  expect(seen).toEqual(['Delete', 'Copy', 'Name', 'Name'])
})
