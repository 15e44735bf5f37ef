/*
 * Plays a host that makes the editor inert while a navigation bar button has the focus, and
 * expects that same button to be focused again afterwards.
 */
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test } from 'vitest'

test('the keyboard is back where it was when a host gives the editor back', async () => {
  const { addRectangle, trelvo, select, view } = await sharedEditor()
  trelvo.ui.registerComponent('file', ({ builder }) => void builder.Button('file', { label: 'File' }))
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.navigation.bar' }, ['file'])
  const rectangle = addRectangle()
  select(rectangle)
  const root = view.getRootNode() as ShadowRoot
  const find = () => view.querySelector<HTMLButtonElement>('[data-ozm-focus-region="navigationBar"] button')
  await expect.poll(find).toBeTruthy()
  const [host, file] = [document.querySelector('main')!, find()!]
  file.focus()
  file.click()
  file.disabled = true
  host.inert = true
  // The loss of focus is waited for, so that the later check can't succeed merely because the
  // button never lost it.
  await expect.poll(() => root.activeElement).toBeNull()
  select()
  host.inert = false
  file.disabled = false
  // Selected only now, as neither a disabled button nor an inert tree can take the focus.
  select(rectangle)
  await expect.poll(() => root.activeElement).toBe(file)
})
