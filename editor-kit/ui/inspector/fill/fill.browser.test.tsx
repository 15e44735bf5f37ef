/*
 * Tries the fill inspectors in a real browser and then reads the result back from the engine. Most
 * tests click buttons or type into panels, while one calls changeFillType directly. The helpers
 * share the editor in `at`, which beforeEach sets, so they work only once a test has begun.
 * Colours given in set-up are written to the engine itself, past the UI.
 */
import type { BlockId } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { changeFillType, type FillKind } from './changeFillType'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
})

const blue = { r: 0, g: 0, b: 0.5, a: 1 }
const red = { r: 1, g: 0, b: 0, a: 1 }
const white = { r: 1, g: 1, b: 1, a: 1 }
const button = (name: string) => page.getByRole('button', { name, exact: true })

/**
 * Filling replaces the whole text of the field, so what stood there before doesn't matter.
 */
async function typeHex(color: string) {
  await userEvent.fill(page.getByRole('textbox', { name: /^Hex/ }), color)
  await userEvent.keyboard('{Enter}')
}

function openFill(id: BlockId) {
  at.select(id)
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/fill')
}

function addBlue(): BlockId {
  const { block } = at.engine
  const id = at.addRectangle()
  block.setColor(block.getFill(id), 'fill/color/value', blue)
  return id
}

const stopsOf = (id: BlockId) => {
  const { block } = at.engine
  return block.getGradientColorStops(block.getFill(id), 'fill/gradient/colors')
}

test('a typed colour, a gradient and the way back are a step each, which undo takes back', async () => {
  const { engine, steps } = at
  const { block, editor } = engine
  const id = addBlue()
  // Closes the set-up as a step of its own, so that the undos below take back UI actions and not
  // the blue.
  editor.addUndoStep()
  openFill(id)

  await button('Use a radial gradient fill').click()
  // The brightness of this blue is 0.114 * 0.5 = 0.057, not above 0.5, so fadeTo sets white
  // against it. The block's own colour goes to the last stop.
  expect(stopsOf(id)).toEqual([
    { color: white, stop: 0 },
    { color: blue, stop: 1 },
  ])
  const radial = block.getFill(id)
  for (const name of ['centerPointX', 'centerPointY', 'radius'])
    expect(block.getFloat(radial, `fill/gradient/radial/${name}`)).toBe(0.5)

  await button('Use an angular gradient fill').click()
  expect(stopsOf(id).map(({ stop }) => stop)).toEqual([0, 1])
  await typeHex('ff0000')
  // Typing recolours the first stop and leaves the last alone. That is why the way back to a solid
  // fill, which takes the last stop, gives blue and not red.
  expect(stopsOf(id).map(({ color }) => color)).toEqual([red, blue])
  await button('Use a solid fill color').click()
  expect(block.getColor(block.getFill(id), 'fill/color/value')).toEqual(blue)
  expect(steps).toEqual(Array(4).fill('action.property.update'))

  // The four steps are radial, angular, red and solid. Two undos take back solid and red, which
  // leaves the angular gradient with its white first stop.
  editor.undo()
  editor.undo()
  expect(stopsOf(id)[0]).toEqual({ color: white, stop: 0 })
})

test('a picture that becomes a colour loses its looks and its kind, and the same type again is no change', () => {
  const { block } = at.engine
  const id = at.addRectangle()
  // With CMYK asked for, the 'tint' expected at the end shows that the new colour was converted.
  const change = (kind: FillKind) => changeFillType(at.engine, id, kind, { colorMode: 'CMYK', allowsVideo: true })
  // The second call finds an image fill already there and returns before it creates or destroys
  // anything.
  expect([change('image'), change('image')]).toEqual([true, false])
  expect(block.getKind(id)).toBe('image')
  block.appendEffect(id, block.createEffect('adjustments'))
  const picture = block.getFill(id)

  expect(change('color')).toBe(true)
  expect(block.getKind(id)).toBe('shape')
  expect(block.getEffects(id)).toEqual([])
  // changeFillType destroys the old fill once the new one is set, so an id kept from before is no
  // longer valid.
  expect(block.isValid(picture)).toBe(false)
  expect(block.getColor(block.getFill(id), 'fill/color/value')).toHaveProperty('tint')
})

test('the colour of a line is that of its stroke, until it gets a gradient', async () => {
  const { block } = at.engine
  const id = addBlue()
  block.setShape(id, block.createShape('line'))
  // The fill is switched off while it still holds blue, so the test can tell the stroke's colour
  // from the fill's.
  block.setFillEnabled(id, false)
  block.setStrokeEnabled(id, true)
  openFill(id)
  await typeHex('ff0000')
  expect(block.getStrokeColor(id)).toEqual(red)
  expect(block.getColor(block.getFill(id), 'fill/color/value')).toEqual(blue)

  // The gradient is built from the fill's own blue, not from the red stroke, and setColorMode
  // switches the fill on because it was off.
  await button('Use a linear gradient fill').click()
  expect(block.isFillEnabled(id)).toBe(true)
  expect(stopsOf(id).at(-1)?.color).toEqual(blue)
})

test('the background of a page is changed while something else is selected', async () => {
  const { trelvo, engine, steps } = at
  // A rectangle is selected, so the red can reach the page only if the inspector finds it without
  // the selection.
  at.select(addBlue())
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/background/color')
  await typeHex('ff0000')
  expect(engine.block.getColor(engine.block.getFill(at.page), 'fill/color/value')).toEqual(red)
  await expect.poll(() => steps).toEqual(['action.property.update'])
})

test('a picture may go as soon as it has got another file, and the next one has its button', async () => {
  const { trelvo, engine } = at
  const { block } = engine
  const bar = { in: 'zv.zelvan.inspector.bar' } as const
  trelvo.ui.setComponentOrder(bar, ['zv.zelvan.fill.inspectorBar'])
  // This runs even when an expectation fails, so the bar's order doesn't leak into a later test.
  onTestFinished(() => trelvo.ui.setComponentOrder(bar, []))
  const addPicture = () => {
    const id = at.addRectangle()
    block.setFill(id, block.createFill('image'))
    at.select(id)
    return id
  }
  const picture = addPicture()
  await expect.element(button('Fill')).toBeVisible()
  block.setString(block.getFill(picture), 'fill/image/imageFileURI', 'data:image/png,')
  // The button has heard of it, and isn't drawn again yet.
  await new Promise(requestAnimationFrame)
  // Destroying the block here hits the moment between the news of the change and the next drawing,
  // when the button still holds the old id.
  block.destroy(picture)
  await expect.poll(() => button('Fill').query()).toBeNull()
  addPicture()
  await expect.element(button('Fill')).toBeVisible()
})
