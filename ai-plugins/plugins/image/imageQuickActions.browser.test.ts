/*
 * Runs the image quick actions in an editor in the browser, from the click on `AI` to what then
 * stands in the design. A single provider with a mocked `generate` answers for `image2image`, and
 * each test starts with a red and a blue picture on the page. The tests cover changes in place,
 * copies beside the original, films, whole pages and a picture that is refused, and most of them
 * also check what undo or a failure leaves.
 */
import type { GenerationProvider } from 'ai-plugins/core'
import type { BlockId } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test, vi } from 'vitest'
import { page as view } from 'vitest/browser'
import { ImageGeneration } from '.'
import { imageQuickActionOrder } from './quick-actions'

/**
 * Gives a square of one colour as a data URL, so that pictures can be told apart by comparing
 * their URIs.
 */
const draw = (color: string) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 40 })
  const brush = canvas.getContext('2d')!
  brush.fillStyle = color
  brush.fillRect(0, 0, 40, 40)
  return canvas.toDataURL()
}
const [red, blue, made] = [draw('red'), draw('blue'), draw('green')]

const generate = vi.fn<GenerationProvider['output']['generate']>()
/**
 * Declares each id of the default menu order as supported, so the tests can reach any action that
 * the menu shows.
 */
const painter: GenerationProvider = {
  id: 'painter',
  kind: 'image',
  input: { quickActions: { supported: Object.fromEntries(imageQuickActionOrder.map((id) => [id, true])) } },
  output: { generate, history: false },
}

let at: EditorAtWork
let first: BlockId
let second: BlockId
/**
 * Outlives the single test: the first one adds the plugin to the shared editor, and later ones
 * wait for the same promise instead of adding it again.
 */
let furnishing: Promise<void> | undefined

beforeEach(async () => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue()
  at = await sharedEditor()
  const { trelvo, engine } = at
  furnishing ??= trelvo.addPlugin(ImageGeneration({ providers: { image2image: async () => painter } }))
  await furnishing
  // The plugin places its menu only for the edit mode of AI at work. For the ordinary canvas menu
  // a host has to do it, which is the test's part here.
  trelvo.ui.setComponentOrder({ in: 'zv.zelvan.canvas.menu' }, ['zv.zelvan.ai.image.canvasMenu'])
  // The reset also drops the calls of the test before, so `asked()` starts out empty.
  generate.mockReset().mockResolvedValue({ kind: 'image', url: made })
  ;[first, second] = [red, blue].map((uri, index) => {
    // The first picture lies at x = 100 and the second at x = 400, both at y = 100.
    const id = at.addRectangle(100 + 300 * index, 100)
    engine.block.setFill(id, engine.block.createFill('image'))
    engine.block.setString(engine.block.getFill(id), 'fill/image/imageFileURI', uri)
    return id
  }) as [BlockId, BlockId]
  // Closes the preparation as a step of its own, so that an undo in a test goes back to the two
  // pictures and not past them.
  engine.editor.addUndoStep()
})

const press = (name: string) => view.getByRole('button', { name, exact: true }).click()
/**
 * Only the input of each call; further arguments to `generate` are left out of the comparison.
 */
const asked = () => generate.mock.calls.map(([input]) => input)
const pictureOf = (id: BlockId) => {
  const { block } = at.engine
  return block.getString(block.getFill(id), 'fill/image/imageFileURI')
}
/**
 * One row for each graphic: id, picture, x and y. Comparing two such lists shows whether a block
 * was added, removed, moved or given another picture.
 */
const design = () => {
  const { block } = at.engine
  return block.findByType('graphic').map((id) => [id, pictureOf(id), block.getPositionX(id), block.getPositionY(id)])
}

test.each([
  { action: 'Edit Image...', go: 'Change', input: { prompt: 'a hat' } },
  { action: 'Swap Background...', go: 'Change', input: { prompt: 'Swap the background to a hat' } },
  { action: 'Change Art Style', go: 'Oil Painting', input: { style: 'Render in oil painting style.' } },
  { action: 'Painted By', go: 'Rembrandt', input: { artist: expect.stringContaining('in the style of Rembrandt') } },
])('$action changes the selected picture once the person agrees', async ({ action, go, input }) => {
  at.select(first)
  await press('AI')
  await press(action)
  // The styles are picked from a list and have no text field; the pick itself starts the
  // generation.
  if (go === 'Change') await view.getByRole('textbox').fill('a hat')
  await press(go)
  // These actions leave the confirmation at its default, unlike those that make a copy, so the
  // person has to agree before the result is kept.
  await press('Apply Generation')
  expect(asked()).toEqual([{ ...input, uri: red }])
  expect(pictureOf(first)).toBe(made)
  at.engine.editor.undo()
  expect(pictureOf(first)).toBe(red)
})

test.each([
  { action: 'Create Variant...', go: 'Create', count: 1, input: () => ({ uri: red }) },
  {
    action: 'Combine Images...',
    go: 'Combine',
    count: 2,
    input: () => ({ uris: [red, blue], exportFromBlockIds: [first, second] }),
  },
])('$action makes a picture beside the first, which one undo takes away', async ({ action, go, count, input }) => {
  const before = design()
  // A count of 1 selects only the first picture, a count of 2 both.
  at.select(...[first, second].slice(0, count))
  await press('AI')
  await press(action)
  await view.getByRole('textbox').fill('a hat')
  await press(go)
  // Nothing is pressed to confirm here, so the test has to wait until the result shows up by
  // itself.
  await expect.poll(() => design().filter(([, picture]) => picture === made)).toHaveLength(1)
  expect(asked()).toEqual([{ prompt: 'a hat', ...input() }])
  // The page is 800 by 600, so the copy is moved by 0.02 * 600 = 12 both ways, from 100 to 112.
  const [copy] = design().filter(([, picture]) => picture === made)
  // 2% of the shorter side of the page.
  expect(copy!.slice(2)).toEqual([112, 112])
  // Placing the copy and filling it must count as one step: an undo that only emptied the copy
  // would still leave a block too many.
  at.engine.editor.undo()
  expect(design()).toEqual(before)
})

test('in a film the variant of a picture is seen at the same time', async () => {
  const { block, editor } = at.engine
  const row = block.create('track')
  block.appendChild(at.page, row)
  // In the row the clips follow each other: the first runs from 0 to 3, the second from 3 to 6.
  for (const id of [first, second]) {
    block.appendChild(row, id)
    block.setDuration(id, 3)
  }
  editor.addUndoStep()
  at.select(first)
  await press('AI')
  await press('Create Variant...')
  await view.getByRole('textbox').fill('a hat')
  await press('Create')
  await expect.poll(() => design().filter(([, picture]) => picture === made)).toHaveLength(1)
  const copy = block.findByType('graphic').find((id) => pictureOf(id) === made)!
  // The copy starts at 0 like its original. Had it stayed in the row, it would have been given a
  // time after the first picture.
  expect([first, second, copy].map((id) => block.getTimeOffset(id))).toEqual([0, 3, 0])
  expect(block.getDuration(copy)).toBe(3)
})

test('a page becomes a picture on a page of its own, wherever pages lie', async () => {
  const { block, editor } = at.engine
  // Far from the origin, so that a position taken from the scene instead of from the page would
  // show up as something other than 0, 0.
  block.setPositionX(at.page, 5000)
  editor.addUndoStep()
  at.select(at.page)
  await press('AI')
  await press('Turn Page into Image')
  const remixed = () => design().filter(([, picture]) => picture === made)
  await expect.poll(remixed).toEqual([[expect.any(Number), made, 0, 0]])
  const [id] = remixed()[0] as [BlockId]
  expect([block.getWidth(id), block.getHeight(id)]).toEqual([800, 600])
  // The new page holds the picture alone, without the children of the page it was copied from.
  expect(block.getChildren(block.getParent(id)!)).toEqual([id])
  editor.undo()
  expect(block.findByType('page')).toEqual([at.page])
})

test('what no model can read is refused in words, and leaves nothing behind', async () => {
  const { block, editor } = at.engine
  // Reading this picture fails by request of `pictureOf`, after the copy has been made but before
  // `generate` is called.
  const svg = `data:image/svg+xml;base64,${btoa('<svg xmlns="http://www.w3.org/2000/svg" width="4" height="4"/>')}`
  block.setString(block.getFill(first), 'fill/image/imageFileURI', svg)
  editor.addUndoStep()
  const before = design()
  at.select(first)
  await press('AI')
  await press('Create Variant...')
  await view.getByRole('textbox').fill('a hat')
  await press('Create')
  await expect.element(view.getByText('SVG images are not supported')).toBeVisible()
  expect(asked()).toEqual([])
  // Polled, because the copy is taken away only after it has been written out once more and
  // compared, which takes a moment.
  await expect.poll(design).toEqual(before)
  // Making the copy had moved the selection to it; with the copy gone, the original is selected
  // again.
  expect(block.findAllSelected()).toEqual([first])
})
