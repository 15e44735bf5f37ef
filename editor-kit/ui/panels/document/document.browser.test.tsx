/*
 * Drives the document panel in a real browser and compares what it shows with the state of the
 * engine. Before each test the shared editor gets a second page at a known place and the panel is
 * opened. The helpers read `at` when they are called, so they follow the editor of the running
 * test.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { readStackSpacing } from './sceneLayout'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  const { block, scene, editor } = at.engine
  const second = block.create('page')
  block.appendChild(scene.get()!, second)
  // The width differs from the first page's and the height does not, which the summary test relies
  // on to see both a mixed value and 600 px.
  block.setWidth(second, 400)
  block.setHeight(second, 600)
  block.setPositionX(second, 1234)
  block.setPositionY(second, 56)
  // Closes the setup as a step of its own, so that an undo in a test does not reach back into it.
  editor.addUndoStep()
  at.trelvo.ui.openPanel('//zv.zelvan.panel/document')
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
const places = () => {
  const { block, scene } = at.engine
  return scene.getPages().map((id) => [block.getPositionX(id), block.getPositionY(id)])
}

test('pages come back from a row to where they lay freely, and to the spacing that the row had', async () => {
  const { block, editor, scene } = at.engine
  const free = places()
  await button('Horizontal').click()
  // The event follows the asynchronous switch, so waiting for it ensures that the layout has
  // changed before it is read.
  await expect.poll(() => at.steps).toEqual(['property.layout.horizontal'])
  expect(scene.getLayout()).toBe('HorizontalStack')

  await userEvent.fill(page.getByLabelText('Spacing', { exact: true }), '20000')
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByLabelText('Spacing', { exact: true })).toHaveValue('10000')

  await button('Free').click()
  expect([scene.getLayout(), places(), block.findByType('stack')]).toEqual(['Free', free, []])
  // The stack is gone by now, so these values come from the metadata that the switch left on the
  // scene.
  expect(readStackSpacing(at.engine)).toEqual({ spacing: 10000, inScreenspace: true })
  expect(at.steps.slice(1)).toEqual(['action.property.update', 'property.layout.free'])
  editor.undo()
  expect(scene.getLayout()).toBe('HorizontalStack')
})

test('damaged places in a stored design leave the pages where the row has put them', async () => {
  const { block, scene } = at.engine
  await button('Vertical').click()
  await expect.poll(() => at.steps).toHaveLength(1)
  const [first, second] = scene.getPages()
  // `left` is no finite number, so this saved position counts as missing, while the saved y of 56
  // stays usable.
  block.setMetadata(second!, 'freeLayout/positionX', 'left')
  block.setMetadata(scene.get()!, 'stackSpacing/spacing', ' ')
  // Has to be read while the column still places the page, because the switch falls back to this
  // very value.
  const x = block.getFrameX(second!)
  await button('Free').click()
  // Each axis is decided by itself: x falls back to the column's place, y returns to the saved
  // one.
  expect([block.getPositionX(second!), block.getPositionY(second!)]).toEqual([x, 56])
  expect(block.getParent(first!)).toBe(scene.get())
})

test('the summary tells where pages differ', async () => {
  await expect.element(page.getByRole('complementary', { name: 'Document' })).toHaveTextContent('Mixed')
  await expect.element(page.getByRole('complementary', { name: 'Document' })).toHaveTextContent('600 px')
})
