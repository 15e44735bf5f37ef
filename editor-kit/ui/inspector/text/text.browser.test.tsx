/*
 * Drives the text inspector in a browser and checks what it does to the engine. Before each test a
 * new text of three paragraphs is put on the page and selected and the inspector is opened, so the
 * helpers and tests can rely on `at` and `text`. Tests act through roles and labels on the page
 * and read the outcome from the block API, waiting where the page or a notice follows later. The
 * edit mode and the feature flag that tests change are put back when the test finishes.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { inspectorPanelId } from 'editor-kit/ui/frame'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { limitCornerRadius, maxTextBackgroundCornerRadius, readPadding, writePadding } from './color/backgroundBox'

let at: EditorAtWork
let text: number

beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  text = block.create('text')
  block.appendChild(at.page, text)
  block.setWidth(text, 400)
  block.setHeightMode(text, 'Auto')
  // Character offsets used below: "One" is 0 to 3, "Two" 4 to 7 and "Three" 8 to 13, with a line
  // break at 3 and at 7. Each line is a paragraph, counted from 0.
  block.replaceText(text, 'One\nTwo\nThree')
  editor.addUndoStep()
  at.select(text)
  at.trelvo.ui.openPanel(inspectorPanelId)
})

/** As by a double click, with the characters marked. */
function write(from: number, to: number) {
  const { block, editor } = at.engine
  editor.setEditMode('Text')
  block.setTextCursorRange({ from, to })
  // Registered here and not at the end of a test, so the text mode is left even when an
  // expectation fails.
  onTestFinished(() => editor.setEditMode('Transform'))
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const size = () => page.getByRole('spinbutton', { name: 'Select font size' })
/**
 * Filling replaces the whole value of the field; the Enter after it is what the tests rely on to
 * commit the number.
 */
const type = async (name: string, value: string) => {
  await userEvent.fill(page.getByRole('spinbutton', { name }), value)
  await userEvent.keyboard('{Enter}')
}

test('without a choice of units, sizes are points, whatever the scene keeps', async () => {
  const { block, scene } = at.engine
  const { feature } = at.trelvo
  scene.setFontSizeUnit('Pixel')
  block.setFloat(scene.get()!, 'scene/dpi', 300)
  feature.disable('zv.zelvan.scene.fontSizeUnit')
  onTestFinished(() => feature.enable('zv.zelvan.scene.fontSizeUnit'))
  block.setTextFontSize(text, 300)
  // The scene keeps 300 pixels at 300 dpi. The factor is 300 / 72, so the field shows 300 / (300 /
  // 72) = 72 points, and choosing 24 pt writes 24 * 300 / 72 = 100 pixels.
  await expect.element(size()).toHaveValue('72')
  await size().click()
  await page.getByRole('option', { name: '24 pt' }).click()
  expect(block.getTextFontSizes(text)).toEqual([100])
})

test('a text fills its frame between two sizes, until it is given one', async () => {
  const { block } = at.engine
  const range = () => ['min', 'max'].map((end) => block.getFloat(text, `text/${end}AutomaticFontSize`))
  block.setTextFontSize(text, 40)
  await size().click()
  await page.getByRole('option', { name: 'Auto size' }).click()
  // Auto size takes its range from the size the text had: 40 becomes the largest and half of it,
  // 20, the smallest. The frame height must be fixed for there to be something to fill.
  expect([block.getHeightMode(text), ...range()]).toEqual(['Absolute', 20, 40])
  // A smallest size of 50 would lie above the largest, 40, so the range stays as it was; 10 fits
  // and is taken.
  await type('Smallest font size', '50')
  expect(range()).toEqual([20, 40])
  await type('Smallest font size', '10')
  expect(range()).toEqual([10, 40])

  // A plain number ends the automatic sizing, and the frame goes back to growing with its text,
  // which the person is told.
  await type('Select font size', '30')
  expect(block.getBool(text, 'text/automaticFontSizeEnabled')).toBe(false)
  expect([block.getHeightMode(text), block.getTextFontSizes(text)]).toEqual(['Auto', [30]])
  await expect.element(page.getByText('Automatic frame height was enabled')).toBeVisible()
})

test('while a text is written, its tools work on what is marked, one step each, and it stays marked', async () => {
  const { block, editor } = at.engine
  const marked = { from: 4, to: 7 }
  write(marked.from, marked.to)
  await type('Select font size', '50')
  await button('Right').last().click()
  await page
    .getByRole('button', { name: /^#000000|Color/ })
    .first()
    .click()
  await userEvent.fill(page.getByRole('textbox', { name: /Hex/ }), 'FF0000')
  await userEvent.keyboard('{Enter}')
  // Using the inspector's fields must neither end the text mode nor move the marked range, or the
  // next tool would work on other characters.
  expect([editor.getEditMode(), block.getTextCursorRange()]).toEqual(['Text', marked])
  expect(at.steps).toEqual(Array(3).fill('action.property.update'))
  expect(block.getTextFontSizes(text, 4, 7)).toEqual([50])
  expect(block.getTextFontSizes(text, 0, 3)).not.toEqual([50])
  // Two colours in the whole text: that of the marked word and that of the rest.
  expect(block.getTextColors(text, 0, 13)).toHaveLength(2)
  // Alignment belongs to paragraphs, so marking "Two" aligns paragraph 1 and leaves its neighbours
  // without a value of their own.
  expect([0, 1, 2].map((paragraph) => block.getTextHorizontalAlignment(text, paragraph))).toEqual([
    undefined,
    'Right',
    undefined,
  ])

  editor.setEditMode('Transform')
  at.trelvo.ui.closePanel('//zv.zelvan.panel/inspector/text/*')
  // Outside the text mode the field speaks for the whole text, which now has 50 in one word and
  // another size elsewhere.
  await expect.element(size()).toHaveAttribute('placeholder', 'Mixed')
})

test('after a value for a marked word, typing goes on in the text', async () => {
  write(4, 7)
  await type('Select font size', '50')
  // Nothing is clicked between Enter and typing: the keys reach the text only if focus has gone
  // back to it, and they replace the word that is still marked.
  await userEvent.keyboard('Zwei')
  await expect.poll(() => at.engine.block.getString(text, 'text/text')).toBe('One\nZwei\nThree')
})

test('lists are made of the paragraphs in work, else of all, and differing ones are no list', async () => {
  const { block, editor } = at.engine
  const styles = () => [0, 1, 2].map((paragraph) => block.getTextListStyle(text, paragraph))
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/text/advanced')
  // A caret with nothing marked is enough: offset 5 lies in "Two", so paragraph 1 is the one in
  // work.
  write(5, 5)
  await button('Bulleted list').click()
  expect(styles()).toEqual(['None', 'Unordered', 'None'])
  await expect.element(button('Bulleted list')).toHaveAttribute('aria-pressed', 'true')
  editor.setEditMode('Transform')
  // Now all three paragraphs count. They are None, Unordered and None, which differ, so "No list"
  // is shown as pressed.
  await expect.element(button('No list')).toHaveAttribute('aria-pressed', 'true')
  await button('Numbered list').click()
  expect(styles()).toEqual(['Ordered', 'Ordered', 'Ordered'])
  block.setTextOnPath(text, 'M 0,60 A 60,60 0 0,1 120,60')
  await expect.element(button('Numbered list')).toBeDisabled()
})

test('a frame says so when it changes its ways without having been told to', async () => {
  const { block } = at.engine
  // The notices of earlier tests may still be on the page.
  const told = vi.spyOn(at.trelvo.ui, 'showNotification')
  // The inspector has to be on the page before the frame is changed, so that it is there to notice
  // the change.
  await expect.element(size()).toBeVisible()
  block.setHeightMode(text, 'Absolute')
  await expect.poll(() => told.mock.lastCall).toEqual(['action.text.fixedFrame.notification'])
  block.setHeight(text, 300)
  block.setHeightMode(text, 'Auto')
  await expect.poll(() => told.mock.lastCall).toEqual(['action.text.autoHeight.notification'])
  await expect.element(page.getByText('Frame Behavior set to Auto Height').last()).toBeVisible()
})

test('the corners behind a text are never rounder than half of its shorter side', () => {
  const { block } = at.engine
  block.setHeightMode(text, 'Absolute')
  block.setWidth(text, 200)
  block.setHeight(text, 50)
  block.setFloat(text, 'backgroundColor/paddingLeft', 4)
  block.setFloat(text, 'backgroundColor/paddingRight', 10)
  expect(readPadding(block, text, 'horizontal')).toBe(4)
  writePadding(block, text, 'vertical', 10)
  // The background is 50 high plus 10 above and 10 below, so 70, against a width of 200 + 4 + 10 =
  // 214. Half of the shorter side is 35.
  expect(maxTextBackgroundCornerRadius(block, text)).toBe(35)
  block.setFloat(text, 'backgroundColor/cornerRadius', 35)
  block.setHeight(text, 40)
  // At a height of 40 the shorter side is 40 + 20 = 60, so the radius of 35 is cut to 30.
  limitCornerRadius(block, text)
  expect(block.getFloat(text, 'backgroundColor/cornerRadius')).toBe(30)
})
