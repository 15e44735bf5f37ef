/*
 * Opens two dialogs in a real editor and reads their paragraphs from the page, before and after
 * the first is closed.
 */
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test } from 'vitest'

test('a dialog shows its own lines alone, also after one that said the same twice', async () => {
  const { trelvo, view } = await sharedEditor()
  const show = (...message: string[]) => trelvo.ui.showDialog({ content: { message } })
  // The shared and repeated text matters: lines told apart by their text alone would clash within
  // the first dialog or linger into the second.
  const dialogs = [show('Too large', 'Too large'), show('No room', 'Too large')]
  const lines = () => Array.from(view.querySelectorAll('[role="dialog"] p'), (line) => line.textContent)
  await expect.poll(lines).toEqual(['Too large', 'Too large'])
  trelvo.ui.closeDialog(dialogs[0]!)
  await expect.poll(lines).toEqual(['No room', 'Too large'])
  trelvo.ui.closeDialog(dialogs[1]!)
})
