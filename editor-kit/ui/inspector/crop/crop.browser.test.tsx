/*
 * Drives a running editor in the browser and checks that cropping holds together across the panel,
 * the edit mode and the edit functions. Before each test a rectangle with an image fill is made
 * and selected, because the crop panel finds its subject through the selection. The tests then
 * change the engine directly or click and type in the panel, and read the outcome from the engine
 * or the page. Where the interface answers a change with a delay, the expectation polls.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { isCropChanged, rotateCrop, scaleCrop } from './cropEdits'

const panel = '//zv.zelvan.panel/inspector/crop'
let at: EditorAtWork
let picture: number

beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  picture = at.addRectangle()
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', '/sample-photo.png')
  block.setFill(picture, fill)
  block.setKind(picture, 'image')
  await block.forceLoadResources([picture])
  // Closes the setup as a step of its own, so that an undo in a test takes back what that test did
  // and leaves the picture standing.
  editor.addUndoStep()
  at.select(picture)
})

test('the panel and cropping on the canvas begin and end together', async () => {
  const { trelvo, engine } = at
  const pagesHaveHandles = () => engine.editor.getSettingBool('page/allowResizeInteraction')
  // Starts from true, so that the false polled for below can only come from the crop mode taking
  // the handles away.
  engine.editor.setSettingBool('page/allowResizeInteraction', true)
  trelvo.ui.openPanel(panel)
  // Nobody leaves a mode before the editor has shown it.
  await expect.poll(pagesHaveHandles).toBe(false)
  expect(engine.editor.getEditMode()).toBe('Crop')
  engine.editor.setEditMode('Transform')
  await expect.poll(() => trelvo.ui.isPanelOpen(panel)).toBe(false)
  engine.editor.setEditMode('Crop')
  await expect.poll(() => trelvo.ui.isPanelOpen(panel)).toBe(true)
  // The last direction: closing the panel has to end the mode, just as leaving the mode closed the
  // panel above.
  trelvo.ui.closePanel(panel)
  await expect.poll(() => engine.editor.getEditMode()).toBe('Transform')
})

test('cropping ends when undo takes the picture away', async () => {
  const { block, editor } = at.engine
  // The colour fill becomes a step and is undone at once. The redo further down then swaps the
  // picture for a colour while cropping is under way, and without a media fill there is no crop
  // subject left.
  block.setFill(picture, block.createFill('color'))
  editor.addUndoStep()
  editor.undo()
  editor.setEditMode('Crop')
  await expect.poll(() => at.trelvo.ui.isPanelOpen(panel)).toBe(true)
  editor.redo()
  await expect.poll(() => editor.getEditMode()).toBe('Transform')
})

test('in a film, one sees the clip that is cropped and not the one that goes over into it', async () => {
  const { block, editor } = at.engine
  const track = block.create('track')
  block.appendChild(at.page, track)
  block.setPageDurationSource(at.page, track)
  const former = at.addRectangle()
  for (const clip of [former, picture]) {
    block.appendChild(track, clip)
    block.setDuration(clip, 4)
  }
  // The transition makes the two clips share a stretch of time, in which both would be visible.
  block.setTransition(former, block.createTransition('push'))
  at.select(picture)
  editor.setEditMode('Crop')
  // Listed in track order, so `[false, true]` means that the playback time has moved to where the
  // picture stands alone.
  const seen = () => [former, picture].map((clip) => block.isVisibleAtCurrentPlaybackTime(clip))
  await expect.poll(seen).toEqual([false, true])
})

test('what turning adds to the scale goes when the picture is turned back', () => {
  const { block } = at.engine
  scaleCrop(at.engine, picture, 1.2)
  rotateCrop(at.engine, picture, 30)
  // A picture turned by 30 degrees needs more than the chosen 1.2 to cover its frame's corners.
  expect(block.getCropScaleRatio(picture)).toBeGreaterThan(1.3)
  rotateCrop(at.engine, picture, 0)
  // `rotateCrop` still finds the ratio it had filled to, so it starts again from the chosen 1.2
  // and not from the enlarged one.
  expect(block.getCropScaleRatio(picture)).toBeCloseTo(1.2, 4)
  expect(isCropChanged(at.engine, picture)).toBe(true)
})

test('a typed width takes the height along while the ratio is locked, as one step', async () => {
  const { trelvo, engine, steps } = at
  engine.block.setCropAspectRatioLocked(picture, true)
  trelvo.ui.openPanel(panel)
  await userEvent.fill(page.getByRole('spinbutton', { name: /Width/ }).first(), '150')
  await userEvent.keyboard('{Enter}')
  // The height equals the typed width because the rectangle starts out as a square.
  await expect.poll(() => engine.block.getFrameHeight(picture)).toBe(150)
  await expect.poll(() => steps).toEqual(['action.image.crop'])
  expect(engine.block.isCropAspectRatioLocked(picture)).toBe(true)
})

test('a usual ratio cuts the picture as one step, and the way back to its own stands open only then', async () => {
  const { trelvo, engine, steps } = at
  const source = 'zv.zelvan.crop.presets'
  engine.asset.addLocalSource(source)
  // Taken out again at the end, so that these presets don't turn up in the panel for a later test.
  onTestFinished(() => engine.asset.removeSource(source))
  const presets = {
    Original: { type: 'ContentAspectRatio' },
    Wide: { type: 'FixedAspectRatio', width: 4, height: 1 },
  } as const
  for (const [name, transformPreset] of Object.entries(presets))
    engine.asset.addAssetToSource(source, { id: name, label: { en: name }, payload: { transformPreset } })
  const ratio = () => engine.block.getFrameWidth(picture) / engine.block.getFrameHeight(picture)
  const original = page.getByText('Original')
  trelvo.ui.openPanel(panel)
  await page.getByRole('button', { name: 'Wide' }).click()
  // The preset of 4 by 1 gives a frame four times as wide as it is high.
  await expect.poll(ratio).toBeCloseTo(4, 3)
  await expect.element(original).toHaveStyle({ opacity: '1' })
  await page.getByRole('button', { name: 'Original' }).click()
  await expect.poll(ratio).not.toBeCloseTo(4, 3)
  // Back at its own ratio the button is dimmed again, as there is nothing more to return to.
  await expect.element(original).toHaveStyle({ opacity: '0.4' })
  await expect.poll(() => steps).toEqual(['action.image.crop', 'action.image.crop'])
  // Cropping by a preset must leave the block's kind and its generated name as they were.
  expect([engine.block.getKind(picture), trelvo.utils.generateBlockName(picture)]).toEqual(['image', 'Graphic'])
})

test('"Select all" while cropping marks nothing of the page around the editor', async () => {
  const words = document.body.appendChild(document.createElement('p'))
  words.textContent = 'Of the chat'
  onTestFinished(() => words.remove())
  at.trelvo.ui.openPanel(panel)
  const close = page.getByRole('button', { name: 'Close' })
  await expect.element(close).toBeVisible()
  // The focus has to be within the editor, or the shortcut would go to the page and mark the
  // paragraph.
  close.element().focus()
  await userEvent.keyboard('{Control>}a{/Control}')
  expect(getSelection()?.toString()).toBe('')
})
