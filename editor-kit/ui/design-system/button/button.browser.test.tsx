/*
 * Presses a button until it disables itself and checks in a browser that the focus stays, then
 * leaves with Tab.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { Button } from '.'

/**
 * Starts with one step, so the first Enter disables the button. Were the second to get through,
 * the name would be `Undo -1`.
 */
function Undo() {
  const [steps, setSteps] = useState(1)
  return (
    <Button isDisabled={steps === 0} onClick={() => setSteps(steps - 1)}>
      {`Undo ${steps}`}
    </Button>
  )
}

test('a button that its own press disables keeps the keyboard until the person goes on', async () => {
  await showPart(<Undo />)
  await userEvent.keyboard('{Tab}{Enter}{Enter}')
  const button = page.getByRole('button', { name: 'Undo 0' })
  // Browsers take the focus from what is disabled only as they draw.
  await new Promise(requestAnimationFrame)
  // A frame's callback runs before that frame is drawn; the second one comes after it.
  await new Promise(requestAnimationFrame)
  expect(getDeepActiveElement()).toBe(button.element())
  await userEvent.keyboard('{Tab}')
  await expect.element(button).toBeDisabled()
})
