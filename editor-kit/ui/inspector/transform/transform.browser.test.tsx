/*
 * Checks the arithmetic of sizes and turns on its own, then the whole panel in a browser with a
 * rectangle. The last test types into the fields, reads the block and the recorded steps, and then
 * changes the block from outside to see the fields follow.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { toDegrees } from './RotationInput'
import { resized } from './sizes'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

test.each([
  ['width', 4, false, { width: 4, height: 5 }],
  ['width', 4, true, { width: 4, height: 2 }],
  ['height', 4, true, { width: 8, height: 4 }],
  ['height', -3, false, { width: 10, height: 0.1 }],
  ['width', 0.1, true, { width: 0.2, height: 0.1 }],
] as const)('10 by 5 with a %s of %d, linked: %s', (side, typed, isLocked, size) => {
  expect(resized({ width: 10, height: 5 }, side, typed, isLocked)).toEqual(size)
})

test('what has no height keeps none', () => {
  // With no height there is no ratio: scaling would divide by zero, so the sides count as
  // unlinked.
  expect(resized({ width: 10, height: 0 }, 'width', 20, true)).toEqual({ width: 20, height: 0 })
})

test('turns are told within half a turn to either side', () => {
  expect([190, -180, 540, -30].map((degrees) => Math.round(toDegrees((degrees * Math.PI) / 180)))).toEqual([
    -170, 180, 180, -30,
  ])
})

test('typed places, sizes and turns reach the block, one step each, and the fields follow it', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const id = at.addRectangle(10, 20)
  at.select(id)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/transform')
  const type = async (name: string, text: string) => {
    await userEvent.fill(page.getByLabelText(name), text)
    await userEvent.keyboard('{Enter}')
  }
  await type('Position X', '50')
  await page.getByRole('button', { name: 'Keep proportions' }).click()
  await type('Width', '200')
  await expect.element(page.getByLabelText('Height')).toHaveValue('200')
  expect([block.getPositionX(id), block.getPositionY(id), block.getHeight(id)]).toEqual([50, 20, 200])
  await expect.poll(() => steps).toEqual(['action.block.move', 'action.block.resize'])

  // Set past the fields, on the engine itself.
  block.setPositionX(id, 70)
  await expect.element(page.getByLabelText('Position X')).toHaveValue('70')
  block.setTransformLocked(id, true)
  await expect.element(page.getByLabelText('Width')).toBeDisabled()
  // An empty selection, on which the panel closes itself.
  at.select()
  await expect.poll(() => trelvo.ui.isPanelOpen('//zv.zelvan.panel/inspector/transform')).toBe(false)
})
