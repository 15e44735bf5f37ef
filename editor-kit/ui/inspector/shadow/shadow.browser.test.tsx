/*
 * Checks the shadow at two levels: the conversion between x and y and an angle with a distance,
 * straight on the engine, and then the panel as a person uses it. Each test adds its own rectangle
 * to the shared editor. The second one is a single chain, in which every number follows from the
 * step before.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { readShadowOffset, writeShadowOffset } from './shadowOffset'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

test.each([
  [
    { x: 0, y: 5 },
    { angle: 0, distance: 5 },
  ],
  [
    { x: 5, y: 0 },
    { angle: -90, distance: 5 },
  ],
  [
    { x: -5, y: 0 },
    { angle: 90, distance: 5 },
  ],
  [
    { x: 0, y: -5 },
    { angle: 180, distance: 5 },
  ],
])('a shadow at %j lies at %j', ({ x, y }, offset) => {
  const { block } = at.engine
  const id = at.addRectangle()
  block.setDropShadowOffsetX(id, x)
  block.setDropShadowOffsetY(id, y)
  expect(readShadowOffset(block, id)).toEqual(offset)
  // Doubling the distance must double x and y and keep their signs, which shows that writing
  // reverses reading. The comparison is approximate because sine and cosine leave tiny remainders
  // where 0 is meant.
  writeShadowOffset(block, id, { ...offset, distance: 2 * offset.distance })
  expect(block.getDropShadowOffsetX(id)).toBeCloseTo(2 * x)
  expect(block.getDropShadowOffsetY(id)).toBeCloseTo(2 * y)
})

test('a shadow is switched on and shaped, each change a step, and its panel goes with the selection', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const id = at.addRectangle()
  // Sets the scale for the first switching on: the smaller side, 1000, is 10 times the 100 that
  // the initial shadow suits, so an offset of 4 becomes 40 and a blur of 8 becomes 80.
  block.setWidth(id, 2000)
  block.setHeight(id, 1000)
  at.select(id)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/shadow')
  // The one over the settings, not the eye above them.
  await page
    .getByRole('complementary', { name: 'Shadow' })
    .getByRole('button', { name: 'Enable Shadow' })
    .last()
    .click()
  expect(block.isDropShadowEnabled(id)).toBe(true)
  // In proportion to the element, since one for small elements couldn't be seen here.
  expect([block.getDropShadowOffsetY(id), block.getDropShadowBlurRadiusX(id)]).toEqual([40, 80])

  await userEvent.fill(page.getByLabelText('Distance', { exact: true }), '10')
  await userEvent.keyboard('{Enter}')
  // 270 and -90 are the same direction, to the right of the block, so x takes the whole distance
  // of 10. The 45 degrees of the button then lead to -45.
  await userEvent.fill(page.getByLabelText('Angle', { exact: true }), '270')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByLabelText('Angle', { exact: true })).toHaveValue('-90')
  expect(block.getDropShadowOffsetX(id)).toBeCloseTo(10)
  await page.getByRole('button', { name: 'Rotate shadow' }).click()
  await expect.element(page.getByLabelText('Angle', { exact: true })).toHaveValue('-45')
  // Only what was done in the panel is listed. The width and height set directly on the engine add
  // no step.
  expect(steps).toEqual([
    'action.property.update',
    'action.shadow.distance.change',
    'action.shadow.angle.change',
    'action.shadow.angle.rotate',
  ])

  // Selecting nothing leaves the panel without a subject. It closes with some delay, hence the
  // polling.
  at.select()
  await expect.poll(() => trelvo.ui.isPanelOpen('//zv.zelvan.panel/inspector/shadow')).toBe(false)
})
