/*
 * Drives the print panels in a browser and checks both what they show and what the engine holds.
 * The tests share one `at`, set again before each of them with millimetres as the unit. Panels are
 * opened by name, controls are found by role and label, and results are mostly read from the
 * page's block. State outside the design is put back with `onTestFinished`.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  at.engine.scene.setDesignUnit('Millimeter')
  // Puts the change of unit into the history first, so that an undo in a test takes back only what
  // the test did.
  at.engine.editor.addUndoStep()
})

const open = (name: string) => at.trelvo.ui.openPanel(`//zv.zelvan.panel/inspector/${name}`)
const switchOf = (name: string) => page.getByRole('checkbox', { name, exact: true })
/** What one sees of a switch lies over it. */
const toggle = async (name: string) => {
  // The wait is needed because the DOM's own `click()` below doesn't wait for the switch to be
  // ready.
  await expect.element(switchOf(name)).toBeEnabled()
  ;(switchOf(name).element() as HTMLElement).click()
}
const field = (name: string) => page.getByRole('spinbutton', { name, exact: true })
const reset = () => page.getByRole('button', { name: /^Reset/ })
/**
 * Filling and Enter make up one gesture, which the tests expect to be one undo step.
 */
const type = async (name: string, value: string) => {
  await userEvent.fill(field(name), value)
  await userEvent.keyboard('{Enter}')
}
/**
 * In the order top, right, bottom, left: [3, 5, 5, 5] means that only the top differs.
 */
const sides = (property: string, id = at.page) =>
  ['top', 'right', 'bottom', 'left'].map((side) => at.engine.block.getFloat(id, `${property}/${side}`))

test('the bleed is set for all sides at once until they are freed, one step a gesture', async () => {
  const { editor } = at.engine
  open('printSetup')
  await toggle('Add bleed')
  await type('Right', '5')
  expect(sides('page/margin')).toEqual([5, 5, 5, 5])
  await page.getByRole('button', { name: 'Same bleed on all sides' }).click()
  await type('Top', '3')
  expect(sides('page/margin')).toEqual([3, 5, 5, 5])
  // Takes back the 3 at the top at once, so opening the lock has added no step of its own.
  editor.undo()
  expect(sides('page/margin')).toEqual([5, 5, 5, 5])
  editor.undo()
  // As wide as it was switched on.
  expect(sides('page/margin')).toEqual([3, 3, 3, 3])
  // Switching on was a step of its own, which two undos don't reach.
  expect(at.engine.block.getBool(at.page, 'page/marginEnabled')).toBe(true)

  await reset().click()
  expect([sides('page/margin'), at.engine.block.getBool(at.page, 'page/marginEnabled')]).toEqual([[3, 3, 3, 3], false])
  await expect.element(reset()).toHaveAttribute('aria-disabled', 'true')
})

test('the lengths of print marks follow the unit of the design', async () => {
  const pages = at.trelvo.facade!.getPageManager()
  onTestFinished(() => pages.resetPrintMarks())
  open('printSetup')
  await toggle('Include in PDF export')
  await type('Offset', '4')
  at.engine.scene.setDesignUnit('Inch')
  // 4 mm are 4 / 25.4 = 0.15748 inches, shown with the three digits that inches get.
  await expect.element(field('Offset')).toHaveValue('0.157')
  // Crop marks are on by now, so this click turns them off, and the length goes with them.
  await toggle('Crop marks')
  await expect.element(field('Length')).toHaveAttribute('aria-disabled', 'true')
})

test('a selected page gets guides of its own and gives them up again', async () => {
  const { block, scene } = at.engine
  const second = block.create('page')
  block.appendChild(scene.get()!, second)
  open('gridsAndGuides')
  await toggle('Show safety margin')
  // No single page is selected, so the switch reaches both, and each gets the usual 10 mm as
  // neither had a width.
  expect([sides('page/safetyInset'), sides('page/safetyInset', second)]).toEqual([
    [10, 10, 10, 10],
    [10, 10, 10, 10],
  ])

  at.select(second)
  await expect.element(page.getByRole('complementary', { name: 'Guides of this page' })).toBeVisible()
  // The page's margin equals the document's and it has no grid of its own, so nothing is left to
  // reset.
  await expect.element(reset()).toHaveAttribute('aria-disabled', 'true')
  await toggle('Show grid')
  await page.getByRole('button', { name: 'Same width and height' }).click()
  await type('Width', '20')
  // The closed lock has carried the width over to the other axis.
  expect([block.getEnum(second, 'page/guides/source'), block.getFloat(second, 'page/guides/gridSpacingY')]).toEqual([
    'Custom',
    20,
  ])
  expect(block.getEnum(at.page, 'page/guides/source')).toBe('Document')
  await reset().click()
  expect(block.getEnum(second, 'page/guides/source')).toBe('Document')
})

test('a page with a shape of its own has no safety margin and the same bleed all around', async () => {
  const { block, editor } = at.engine
  editor.setSettingBool('page/allowShapeChange', true)
  onTestFinished(() => editor.setSettingBool('page/allowShapeChange', false))
  block.setShape(at.page, block.createShape('ellipse'))
  open('gridsAndGuides')
  await expect.element(switchOf('Show safety margin')).toBeDisabled()
  open('printSetup')
  await toggle('Add bleed')
  // A shaped page offers this single field in place of the four sides.
  await type('Size', '5')
  expect(sides('page/margin')).toEqual([5, 5, 5, 5])
})

test('a print setup that is not offered does not wait behind the others until it is', async () => {
  const { feature, ui } = at.trelvo
  // The feature now depends on the page's name, so the renaming that follows withdraws the print
  // setup.
  feature.set('zv.zelvan.page.*', ({ engine }) => engine.block.getName(at.page) !== 'Screen')
  at.engine.block.setName(at.page, 'Screen')
  open('printSetup')
  // Polled, since the panel needn't have closed yet when `openPanel` returns.
  await expect.poll(() => ui.isPanelOpen('//zv.zelvan.panel/inspector/printSetup')).toBe(false)
})
