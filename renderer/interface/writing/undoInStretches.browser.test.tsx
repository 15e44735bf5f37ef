/*
 * Types into a controlled text area in a real browser and checks that a single undo empties it.
 */
import { useState } from 'react'
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { undoInStretches } from '../index'

function Notes() {
  const [text, setText] = useState('')
  return <textarea value={text} onChange={({ target }) => setText(target.value)} />
}

test('undo takes back what was typed in one go, not its last letter', async () => {
  // Has to listen before the first letter, since it prepares a field at its first `beforeinput`.
  undoInStretches()
  show(<Notes />)
  const field = document.querySelector('textarea')!
  await userEvent.type(field, 'Welcome')
  await userEvent.keyboard('{Control>}z{/Control}')
  expect(field.value).toBe('')
})
