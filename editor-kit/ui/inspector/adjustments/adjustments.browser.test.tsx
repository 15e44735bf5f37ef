/*
 * Runs the adjustments panel in a real browser against a shared editor and follows one effect
 * through its life. It is first discarded unused, then changed with the keyboard, reset, brought
 * back by undo, and finally kept when the selection is cleared. The steps build on each other, so
 * their order matters.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

const panel = '//zv.zelvan.panel/inspector/adjustments'
let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

function addPicture() {
  const { block } = at.engine
  const picture = at.addRectangle()
  block.setFill(picture, block.createFill('image'))
  // Closes the step in which the picture was added, so a later undo doesn't reach back into it.
  at.engine.editor.addUndoStep()
  at.select(picture)
  return picture
}

test('adjustments are there while one works on them, and stay only if they change something', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const picture = addPicture()
  trelvo.ui.openPanel(panel)
  await expect.poll(() => block.getEffects(picture).length).toBe(1)
  trelvo.ui.closePanel(panel)
  await expect.poll(() => block.getEffects(picture)).toEqual([])

  trelvo.ui.openPanel(panel)
  const brightness = page.getByRole('slider', { name: 'Brightness' })
  await brightness.click()
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{Tab}')
  const [effect] = block.getEffects(picture)
  const chosen = block.getFloat(effect!, 'effect/adjustments/brightness')
  expect(chosen).not.toBe(0)
  // A set, because the number of steps from the key presses doesn't matter, just their kind.
  expect(new Set(steps)).toEqual(new Set(['action.property.update']))

  const reset = page.getByRole('complementary', { name: 'Adjustments' }).getByRole('button', { name: 'Reset' })
  await reset.click()
  expect(block.getFloat(effect!, 'effect/adjustments/brightness')).toBe(0)
  expect(steps.at(-1)).toBe('action.property.reset')
  await expect.element(reset).toBeDisabled()
  // Takes back the reset, so brightness differs from 0 again and the effect survives the closing
  // below.
  engine.editor.undo()
  await expect.element(reset).toBeEnabled()

  at.select()
  await expect.poll(() => trelvo.ui.isPanelOpen(panel)).toBe(false)
  expect(block.getEffects(picture)).toEqual([effect])
})
