/*
 * Plays a person's mouse and keys against a real engine that shows the sample scene, and checks
 * that the design follows. Each test gets a new engine, which fills the window from inside a host
 * element that also carries the shortcuts. Mouse events are dispatched on the canvas itself, while
 * keys go through the browser to whatever has the focus. The tests compare snapshots of the
 * shapes' boxes on screen, and a drag lets frames pass before anything looks at its outcome.
 */
import { TrelvoEngine } from 'editor-kit'
import { attachKeyboard } from 'editor-kit/ui'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { openSampleScene } from './sampleScene'

let engine: TrelvoEngine
let element: HTMLElement

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init({ baseURL: '/assets/' })
  element = engine.element!
  // The canvas starts at the window's corner, so the engine's screen boxes serve as clientX and
  // clientY without any conversion.
  Object.assign(element.style, { position: 'fixed', inset: '0' })
  const host = document.body.appendChild(document.createElement('main'))
  host.append(element)
  attachKeyboard(engine, host)
  await openSampleScene(engine)
  await updates()
})
afterEach(() => {
  engine.dispose()
  element.parentElement?.remove()
  vi.restoreAllMocks()
})

async function updates(count = 2): Promise<void> {
  for (let index = 0; index < count; index++) await new Promise(requestAnimationFrame)
}

type Place = readonly [number, number]

const pointer = (type: string, [clientX, clientY]: Place) =>
  element.dispatchEvent(new PointerEvent(type, { pointerType: 'mouse', pointerId: 1, clientX, clientY }))

/** From one place of the window to another. A press gives the canvas the keyboard. */
async function beginDrag(from: Place, to: Place): Promise<void> {
  // The browser knows no active pointer behind a dispatched event, and the real method throws for
  // an unknown pointerId.
  vi.spyOn(element, 'setPointerCapture').mockImplementation(() => {})
  pointer('pointerdown', from)
  // A dispatched press does not move the focus as a real one would, and the keys that follow need
  // it here.
  element.focus()
  pointer('pointermove', to)
  await updates()
}

async function drag(from: Place, to: Place): Promise<void> {
  await beginDrag(from, to)
  pointer('pointerup', to)
}

const boxOf = (blocks: readonly number[]) => engine.block.getScreenSpaceBoundingBoxXYWH([...blocks])
const selected = () => engine.block.findAllSelected()

/** All that a person sees of the design, and what is selected. */
const state = () => ({
  selected: selected(),
  places: engine.block
    .findByType('graphic')
    .toSorted((a, b) => a - b)
    .map((shape) => boxOf([shape]).map((value) => Math.round(value))),
})

/**
 * Leaves the star out. In page units the marquee runs from just outside the rectangle at 80, 90 to
 * a little past 340, 330, the corners of ellipse and polygon. It only touches those two, which is
 * enough to select them, while the star begins at x 560.
 */
const groupByMarquee = async () => {
  const [first, second, , fourth] = engine.block.findByType('graphic').map((shape) => boxOf([shape]))
  await drag([first![0] - 20, first![1] - 20], [second![0] + 30, fourth![1] + 30])
  await userEvent.keyboard('{Control>}g{/Control}')
}

test('three shapes are grouped, turned and nudged by hand, and every step is undone and done again', async () => {
  const [page] = engine.scene.getPages()
  const states = [state()]
  await groupByMarquee()
  expect(engine.block.getChildren(page!)).toHaveLength(2)
  expect(engine.block.getChildren(selected()[0]!)).toHaveLength(3)
  states.push(state())

  const [x, y, width, height] = boxOf(selected()) as [number, number, number, number]
  // Takes hold 26 pixels below the middle of the lower edge. Seen from the group's centre, the
  // pointer goes from straight below to the lower left: with a box 400 pixels high, by atan(150 /
  // 200), about 0.64 radians.
  await drag([x + width / 2, y + height + 26], [x + width / 2 - 150, y + height])
  expect(engine.block.getRotation(selected()[0]!)).toBeGreaterThan(0.3)
  states.push(state())
  for (const key of ['{ArrowRight}', '{Shift>}{ArrowDown}{/Shift}']) {
    // Each key changes one coordinate alone, so the sum of both serves either: 1 more in x, then
    // 10 more in y.
    const before = engine.block.getPositionX(selected()[0]!) + engine.block.getPositionY(selected()[0]!)
    await userEvent.keyboard(key)
    const after = engine.block.getPositionX(selected()[0]!) + engine.block.getPositionY(selected()[0]!)
    expect(after - before).toBeCloseTo(key === '{ArrowRight}' ? 1 : 10, 3)
    states.push(state())
  }

  const places = ({ places }: ReturnType<typeof state>) => places
  // Five states are four steps, walked back from the last but one to the first. Only the places
  // have to match here; doing the steps again must bring back the selection too.
  for (const earlier of states.slice(0, -1).reverse()) {
    await userEvent.keyboard('{Control>}z{/Control}')
    expect(places(state())).toEqual(places(earlier))
  }
  // Neither the marquee's selection nor the making of the scene counts as a step.
  expect(engine.editor.canUndo()).toBe(false)
  for (const later of states.slice(1)) {
    await userEvent.keyboard('{Control>}{Shift>}z{/Shift}{/Control}')
    expect(state()).toEqual(later)
  }
})

test('undoing takes back a drag that still runs, and keys are let go with the window', async () => {
  const [shape] = engine.block.findByType('graphic') as [number]
  const [x, y, width, height] = boxOf([shape]) as [number, number, number, number]
  const middle = [x + width / 2, y + height / 2] as const
  await drag(middle, [middle[0] + 60, middle[1] + 50])
  const moved = state()
  await beginDrag([middle[0] + 60, middle[1] + 50], middle)
  // Makes sure that the second drag had moved the shape before it is taken back.
  expect(state()).not.toEqual(moved)
  await userEvent.keyboard('{Control>}z{/Control}')
  pointer('pointerup', middle)
  await updates()
  // The undo used itself up on the running drag: the first drag still stands and can still be
  // undone, and the late release changed nothing.
  expect([state(), engine.editor.canUndo()]).toEqual([moved, true])

  const [left, top] = boxOf([shape])
  await beginDrag([left + width, top + height / 2], [left + width + 40, top + height / 2])
  const edge = () => Math.round(boxOf([shape])[0]!)
  await userEvent.keyboard('{Alt>}')
  await updates()
  // With Alt held, the opposite edge mirrors the drag: the right one went 40 pixels out, so the
  // left one does as well.
  expect(edge()).toBe(Math.round(left - 40))
  // A window that loses the focus gets no keyup, so Alt must count as released from here on, in
  // the middle of the drag.
  window.dispatchEvent(new Event('blur'))
  await updates()
  expect(edge()).toBe(Math.round(left))
  await userEvent.keyboard('{/Alt}')
  pointer('pointerup', [left + width + 40, top + height / 2])
})

test('the shortcuts leave the design alone while a person types elsewhere', async () => {
  await groupByMarquee()
  const before = state()
  const field = document.body.appendChild(document.createElement('input'))
  field.focus()
  await userEvent.keyboard('ab{ArrowLeft}{Backspace}{Delete}+-{Control>}zgd{/Control}')
  // The group is still selected, so a stray Delete would show. The places are in screen pixels, so
  // a changed zoom would too.
  expect(state()).toEqual(before)
  expect(engine.editor.canUndo()).toBe(true)
  field.remove()
  element.focus()
  await userEvent.keyboard('{Delete}')
  expect(state().places).toHaveLength(1)
})

test('what is typed is undone and done again while the text is edited, and the canvas has its keys back afterwards', async () => {
  const { block, editor, scene } = engine
  const text = block.create('text')
  block.appendChild(scene.getPages()[0]!, text)
  // Makes the new text a step of its own, so that undoing the letter leaves an empty text and not
  // none.
  editor.addUndoStep()
  block.select(text)
  editor.setEditMode('Text')
  const typed = () => block.getString(text, 'text/text')
  // One letter, since a pause between two would end the step.
  await userEvent.keyboard('H')
  expect(typed()).toBe('H')
  await userEvent.keyboard('{Control>}z{/Control}')
  expect(typed()).toBe('')
  await userEvent.keyboard('{Control>}{Shift>}z{/Shift}{/Control}')
  expect(typed()).toBe('H')
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => document.activeElement).toBe(element)
  await userEvent.keyboard('{Delete}')
  expect(block.isValid(text)).toBe(false)
})
