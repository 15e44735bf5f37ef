/*
 * Checks the stroke code at two levels: the matching of styles and the parsing of dashes through
 * direct calls, and the inspector through real typing in a browser. The tests share one variable
 * for the editor, which is set again before each of them.
 */
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { parseDashArray } from './dashArray'
import { shownStrokeStyle } from './strokeStyles'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

function addOutlined(width = 2) {
  const { block } = at.engine
  const id = at.addRectangle()
  block.setStrokeEnabled(id, true)
  block.setStrokeWidth(id, width)
  return id
}

// At width 2 the Dashed lengths come to 4 and 4, with a tolerance of 0.004. A length of 4.003 is
// 0.003 off and still passes, while 4.01 is 0.01 off and fails. Round ends rule Dashed out even
// when the lengths fit.
test.each([
  [2, [4, 4], 'Butt', 'Dashed'],
  [2, [4.003, 4], 'Butt', 'Dashed'],
  [2, [4.01, 4], 'Butt', undefined],
  [2, [4, 4], 'Round', undefined],
  [3, [0, 6], 'Round', 'Dotted'],
] as const)('a stroke %d wide with dashes %j and ends %s looks %s', (width, dashes, cap, style) => {
  const { block } = at.engine
  const id = addOutlined(width)
  block.setStrokeDashArray(id, [...dashes])
  block.setStrokeDashStartCap(id, cap)
  block.setStrokeDashEndCap(id, cap)
  expect(shownStrokeStyle(at.engine, id)).toBe(style)
})

// A run of commas and spaces counts as one separator, but a comma at the end leaves an empty last
// piece, which parses to NaN and spoils the whole text.
test.each([
  ['  ', []],
  ['4,, 2.5', [4, 2.5]],
  ['4, 2,', undefined],
  ['4, -2', undefined],
])('the dashes %j are %j', (text, pattern) => expect(parseDashArray(text)).toEqual(pattern))

test('a pattern has at most 64 lengths', () => {
  expect(parseDashArray('1 '.repeat(64))).toHaveLength(64)
  expect(parseDashArray('1 '.repeat(65))).toBeUndefined()
})

test('width, style and dashes are changed by hand, each a step', async () => {
  const { trelvo, engine, steps } = at
  const { block } = engine
  const id = addOutlined()
  at.select(id)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector')
  await userEvent.fill(page.getByLabelText('Stroke width', { exact: false }).first(), '6')
  await userEvent.keyboard('{Enter}')
  expect(block.getStrokeWidth(id)).toBe(6)

  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/stroke/properties')
  const dashes = page.getByLabelText('Dash pattern', { exact: true })
  await dashes.click()
  await userEvent.keyboard('8, -4')
  expect(block.getStrokeDashArray(id)).toEqual([8, 4])
  // The dashes have changed by now, yet the list still holds just the width's step. Theirs follows
  // once Escape ends the edit.
  expect(steps).toEqual(['action.property.update'])
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => steps).toEqual(['action.property.update', 'action.strokeDashArray.change'])

  await dashes.click()
  // The last comma makes the text no pattern, so Enter brings back the former dashes and adds no
  // third step.
  await userEvent.keyboard('{End}, 3,')
  await userEvent.keyboard('{Enter}')
  await expect.element(dashes).toHaveValue('8, 4')
  expect(block.getStrokeDashArray(id)).toEqual([8, 4])
  expect(steps).toHaveLength(2)
})
