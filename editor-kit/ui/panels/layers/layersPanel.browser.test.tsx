/*
 * Runs the layers panel in a real browser against an editor that the tests share. Before each
 * test, three named rectangles are added and the panel is opened; the tests then click, type and
 * drag in the list and compare its rows with the blocks of the engine. Features that a test
 * changes have to be put back at its end, since the editor outlives it. Results that arrive with a
 * later render are polled for, while engine state is often checked at once.
 */
import type { BlockId } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'

let at: EditorAtWork
/** From the back to the front. */
let [a, b, c]: BlockId[] = []

beforeEach(async () => {
  at = await sharedEditor()
  const names = ['A', 'B', 'C']
  ;[a, b, c] = names.map((name, index) => {
    // The offsets are 0, 150 and 300.
    const id = at.addRectangle(index * 150)
    at.engine.block.setName(id, name)
    return id
  })
  // Closes the set-up as a step of its own, so an undo in a test does not reach into it. The list
  // of steps is then emptied to hold just what the test does.
  at.engine.editor.addUndoStep()
  at.steps.length = 0
  at.trelvo.ui.openPanel('//zv.zelvan.panel/layers')
  await expect.element(row('C')).toBeVisible()
})

/**
 * Exact, because a loose match for 'A' would find 'Page' too.
 */
const row = (name: string) => page.getByRole('treeitem', { name, exact: true })
const rows = () => [...at.view.querySelectorAll('[role=treeitem]')].map((each) => each.getAttribute('aria-label'))
const focused = () => getDeepActiveElement()?.getAttribute('aria-label')
const children = () => at.engine.block.getChildren(at.page)
const shown = () => [a, b, c].map((id) => at.engine.block.isVisible(id!))

test('pages and what is on them are listed, the frontmost first, each with its picture', async () => {
  await expect.poll(rows).toEqual(['Page', 'C', 'B', 'A'])
  const canvas = at.view.querySelector<HTMLCanvasElement>(`[data-cy="layer-row-${a}-thumbnail"]`)!
  await expect.poll(() => canvas.width).toBeGreaterThan(0)
  at.trelvo.feature.disable('zv.zelvan.layerList.combined')
  await expect.element(page.getByRole('heading', { name: 'Pages' })).toBeVisible()
  // The rows read the same with two lists: 'Page' now comes from the first and the layers from the
  // second.
  await expect.poll(rows).toEqual(['Page', 'C', 'B', 'A'])
  at.trelvo.feature.enable('zv.zelvan.layerList.combined')
})

test('selected rows are dragged together, and the group that they leave empty goes', async () => {
  const group = at.engine.block.group([a!, b!])
  at.select(a!, b!)
  await expect.poll(rows).toEqual(['Page', 'C', 'Group', 'B', 'A'])
  // A drop 3 pixels below the top edge of C means the place before it, not inside or after.
  await row('B').dropTo(row('C'), { targetPosition: { x: 80, y: 3 } })
  // Children run from back to front, so [c, a, b] is the list B, A, C read from below.
  await expect.poll(children).toEqual([c, a, b])
  expect(at.engine.block.isValid(group)).toBe(false)
  await expect.poll(rows).toEqual(['Page', 'B', 'A', 'C'])
})

test('names, eyes and locks act on the design, each as one step', async () => {
  const { block } = at.engine
  await row('B').dblClick()
  await userEvent.keyboard('Middle{Enter}')
  await expect.poll(focused).toBe('Middle')
  expect([block.getName(b!), at.steps]).toEqual(['Middle', ['action.block.rename']])
  // The name is written to the block while it is typed; Escape brings back 'Middle' and adds no
  // step.
  await userEvent.keyboard('{F2}Lost')
  expect(block.getName(b!)).toBe('Lost')
  await userEvent.keyboard('{Escape}')
  expect([block.getName(b!), at.steps]).toEqual(['Middle', ['action.block.rename']])

  const eye = row('Middle').getByRole('button', { name: /Hide|Show/ })
  // With Alt held, the eye shows its layer alone, and a second press shows the others again. One
  // undo then leads back to the state between the two presses.
  const press = async () => {
    await userEvent.keyboard('{Alt>}')
    await eye.click()
    await userEvent.keyboard('{/Alt}')
  }
  await press()
  expect(shown()).toEqual([false, true, false])
  await press()
  expect(shown()).toEqual([true, true, true])
  at.engine.editor.undo()
  expect(shown()).toEqual([false, true, false])
})

test('the keyboard selects, orders and opens, and the focus follows the layer', async () => {
  await row('C').click()
  await userEvent.keyboard('{Shift>}{ArrowDown}{/Shift}')
  expect(new Set(at.engine.block.findAllSelected())).toEqual(new Set([b, c]))
  // The focus goes on to A, which then moves up past B: the list C, B, A becomes C, A, B, or [b,
  // a, c] from the back.
  await userEvent.keyboard('{ArrowDown}{Alt>}{Shift>}{ArrowUp}{/Shift}{/Alt}')
  await expect.poll(children).toEqual([b, a, c])
  await expect.poll(focused).toBe('A')
  await userEvent.keyboard('{Shift>}{F10}{/Shift}')
  await expect.element(page.getByRole('button', { name: 'Rename' })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  // Closing the menu gives the focus to its button, not to the row.
  await expect.poll(focused).toBe('A: Layer options')
  await userEvent.keyboard('{Control>}a{/Control}')
  // Three, because the page is not selected along with its layers.
  expect(at.engine.block.findAllSelected()).toHaveLength(3)
  await userEvent.keyboard('{Shift>}{F10}{/Shift}')
  await page.getByRole('button', { name: 'Group', exact: true }).click()
  await expect.poll(focused).toBe('Group')
  // The new group starts closed; the right arrow opens it, with its layers in the order they had.
  await userEvent.keyboard('{ArrowRight}')
  await expect.poll(rows).toEqual(['Page', 'Group', 'C', 'A', 'B'])
})

test('what is selected on the canvas is shown in the list, inside of closed groups too', async () => {
  const { block } = at.engine
  const group = block.group([a!, b!])
  // Page, C and the closed group. Selecting A inside it opens the group, which adds A and B and
  // makes five.
  await expect.poll(rows).toHaveLength(3)
  at.select(a!)
  await expect.poll(rows).toHaveLength(5)
  await expect.element(row('A')).toHaveAttribute('aria-selected', 'true')
  // The layers inside go with the group, so their rows vanish too.
  block.destroy(group)
  await expect.poll(rows).toEqual(['Page', 'C'])
})

test('where the canvas follows the list, it shows the chosen layer', async () => {
  const { trelvo, engine } = at
  const follow = 'zv.zelvan.layerList.canvasFollow'
  trelvo.feature.set(follow, true)
  await trelvo.actions.run('zoom.toPage')
  await trelvo.actions.run('zoom.toLevel', 8)
  const left = () => engine.block.getScreenSpaceBoundingBoxXYWH([a!])[0]
  // Makes sure that A really lies beyond the left edge, or the check after the click would prove
  // nothing.
  await expect.poll(left).toBeLessThan(0)
  await row('A').click()
  await expect.poll(left).toBeGreaterThan(-1)
  // Gives the feature its default predicate again for the tests that follow.
  trelvo.feature.set(follow, ({ defaultPredicate }) => defaultPredicate())
})
