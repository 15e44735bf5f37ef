/*
 * Tries the shape controls in a running editor: radius limits, one radius for all corners, uniting
 * shapes and combining cutouts. Each test takes the shared editor that beforeEach puts into at,
 * and steps lists the undo steps made so far.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { combineCutouts } from './boolean/combineCutouts'
import { maxCornerRadius } from './corners/cornerRadii'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

// The limits fit a shorter side of 100: half of it is 50, and 100 / 5 / 2 * π is 31.4 for five
// corners, 15.7 for the star's ten, both rounded down.
test.each([
  ['rect', 50],
  ['polygon', 31],
  ['star', 15],
])('corners of a %s are rounded by %d at most', (kind, limit) => {
  const { block } = at.engine
  const id = at.addRectangle()
  block.setWidth(id, 200)
  block.setShape(id, block.createShape(kind as 'rect'))
  expect(maxCornerRadius(block, id, block.getShape(id))).toBe(limit)
})

test('all corners become alike, as one step', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const id = at.addRectangle()
  const corners = ['TL', 'TR', 'BL', 'BR'].map((corner) => `shape/rect/cornerRadius${corner}`)
  const shape = block.getShape(id)
  ;[4, 8, 0, 2].forEach((radius, index) => {
    block.setFloat(shape, corners[index]!, radius)
  })
  at.select(id)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector')
  const field = page.getByLabelText('Round corners', { exact: true }).first()
  // The field shows the largest of 4, 8, 0 and 2.
  await expect.element(field).toHaveValue('8')
  await userEvent.fill(field, '5')
  await userEvent.keyboard('{Enter}')
  expect(corners.map((corner) => block.getFloat(shape, corner))).toEqual([5, 5, 5, 5])
  expect(steps).toEqual(['action.property.update'])
})

test('shapes are united, and a union that changes nothing is refused with a reason', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const [large, small] = [at.addRectangle(), at.addRectangle(10, 10)]
  block.setWidth(small, 20)
  block.setHeight(small, 20)
  at.select(large, small)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector')
  const unite = page.getByRole('button', { name: 'Unite', exact: true })
  await unite.click()
  const refusal = page.getByRole('alertdialog')
  await refusal.getByRole('button', { name: 'Close' }).click()
  await expect.element(refusal).not.toBeInTheDocument()
  // The refused union has not emitted a step.
  expect(steps).toEqual([])

  // Now 20 wide from 90 on, it reaches to 110, so that it no longer lies within the large one.
  block.setPositionX(small, 90)
  await unite.click()
  await expect.poll(() => steps).toEqual(['input.booleanoperations'])
  expect(block.isValid(small)).toBe(false)
})

test('cutouts are combined with their siblings; the others stay', () => {
  const { block } = at.engine
  const cutout = (parent: number) => {
    const id = block.createCutoutFromPath('M 0 0 L 50 0 L 50 50 L 0 50 Z')
    block.appendChild(parent, id)
    return id
  }
  const second = block.create('page')
  block.appendChild(at.engine.scene.get()!, second)
  const [first, other, lone] = [cutout(at.page), cutout(at.page), cutout(second)]
  // The page holds two of the three and wins over the parent of lone, though its cutouts are not
  // next to each other in the list.
  const result = combineCutouts(at.engine, [first, lone, other], 'Union')
  expect(block.getParent(result)).toBe(at.page)
  expect([first, other, lone].map((id) => block.isValid(id))).toEqual([false, false, true])
})
