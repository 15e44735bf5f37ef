/*
 * Tries the resize panel and the functions behind it on a working editor in a browser. The editor
 * is fetched before each test, and the tests start from one page of 800 by 600 pixels. Two of them
 * type into the panel's fields, and the others call applyFormat or applyPreset directly. Results
 * are read from the engine, and at.steps tells which steps were recorded.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { applyFormat, applyPreset } from './changeFormat'
import { findTargets, readFormat } from './pageFormat'

/**
 * Set before each test, so the helpers below are functions that read it only when called.
 */
let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

/**
 * Rounding would hide the fractions of a width in inches, so the first test compares that one by
 * itself.
 */
const sizes = () => {
  const { block, scene } = at.engine
  return scene.getPages().map((id) => [block.getFrameWidth(id), block.getFrameHeight(id)].map(Math.round))
}
const place = () => ({ trelvo: at.trelvo, facade: at.trelvo.facade! })
const open = () => at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/pageResize', { payload: { intent: 'allPages' } })
const field = (name: string) => page.getByRole('spinbutton', { name, exact: true })

test('a format is written first and applied by key, as one step', async () => {
  const { block, editor, scene } = at.engine
  open()
  await userEvent.fill(field('Width in Pixel'), '400')
  // The sides are linked, so the height follows as 400 / (800 / 600) = 300. The page keeps its
  // size, as only the draft has changed.
  await expect.element(field('Height in Pixel')).toHaveValue('300')
  expect(sizes()).toEqual([[800, 600]])
  await userEvent.keyboard('{Enter}')
  // Applying is asynchronous, so the step is polled for before the sizes are read.
  await expect.poll(() => at.steps).toEqual(['action.page.changeFormat'])
  expect(sizes()).toEqual([[400, 300]])

  await page.getByRole('button', { name: /Unit of measurement/ }).click()
  await page.getByRole('option', { name: 'Inch' }).click()
  await userEvent.fill(field('Select Resolution'), '300')
  // Enter in the resolution field commits the whole draft, so unit and resolution arrive together
  // as the second step.
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => at.steps).toHaveLength(2)
  expect([scene.getDesignUnit(), scene.getFontSizeUnit(), block.getFloat(scene.get()!, 'scene/dpi')]).toEqual([
    'Inch',
    'Point',
    300,
  ])
  // The unit was changed while the draft still had 72 dpi, so 400 pixels became about 5.56 inches.
  // The 300 dpi written later leave that length alone.
  expect(block.getFrameWidth(at.page)).toBeCloseTo(400 / 72)

  editor.undo()
  expect([scene.getDesignUnit(), sizes()]).toEqual(['Pixel', [[400, 300]]])
  // Undoing changes the pages beneath the open form, which has to drop its draft in inches and
  // show pixels again.
  await expect.element(field('Width in Pixel')).toHaveValue('400')
})

test('Enter in a field elsewhere is left to that field', async () => {
  open()
  // This input lies outside the form, so Enter in it must not apply the 400 that is still a draft.
  const other = document.body.appendChild(document.createElement('input'))
  await userEvent.fill(field('Width in Pixel'), '400')
  other.focus()
  await userEvent.keyboard('{Enter}')
  other.remove()
  expect([sizes(), at.steps]).toEqual([[[800, 600]], []])
})

test('pages that differ keep their own widths, and a locked one keeps all as it was', async () => {
  const { block, scene } = at.engine
  const second = block.create('page')
  block.appendChild(scene.get()!, second)
  block.setWidth(second, 500)
  block.setHeight(second, 500)
  const targets = findTargets(at.engine, 'allPages', true)
  // The widths 800 and 500 have no common value, so only the height is given and each page is
  // resized with its own width.
  const format = { ...readFormat(at.engine, scene.get()!, targets.pages), height: 200 }
  expect(format.width).toBeUndefined()
  await applyFormat(place(), targets, format)
  expect(sizes()).toEqual([
    [800, 200],
    [500, 200],
  ])

  // The lock is checked before anything is written. That is why the resolution stays at 72 and the
  // first page, which is not locked, keeps its height of 200.
  block.setTransformLocked(second, true)
  await expect(applyFormat(place(), targets, { ...format, dpi: 600, height: 100 })).rejects.toThrow(
    `Page ${second} is locked and cannot be resized.`,
  )
  expect([block.getFloat(scene.get()!, 'scene/dpi'), sizes()[0]]).toEqual([72, [800, 200]])
})

test('a usual format brings its unit and resolution', async () => {
  const { block, scene } = at.engine
  const card = {
    id: 'card',
    context: { sourceId: 'zv.zelvan.page.presets' },
    payload: { transformPreset: { type: 'FixedSize', width: 85, height: 55, designUnit: 'Millimeter' } },
  } as const
  at.engine.asset.addLocalSource('zv.zelvan.page.presets')
  // The card is in millimetres, not pixels, so the resolution becomes 300. It has no meta, so the
  // fixed orientation is stored as 'false'.
  await applyPreset(place(), findTargets(at.engine, 'allPages', false), card as never)
  const root = scene.get()!
  expect([sizes(), scene.getDesignUnit(), block.getFloat(root, 'scene/dpi')]).toEqual([[[85, 55]], 'Millimeter', 300])
  expect([block.getString(root, 'scene/pageFormatId'), block.getMetadata(root, 'fixedOrientation')]).toEqual([
    'card',
    'false',
  ])
})
