/*
 * Drives Space panning, the notice about locked layouts and the hand-over of the keys while
 * typing, all with synthetic events against a real engine in a real page. The tests share one
 * engine, its canvas and a single page of 800 by 600, built once before them. Whatever a test
 * installs or adds to the document goes into `ends` as a function that undoes it. These run after
 * the test, so that its window listeners don't answer the events of the next.
 */
import { TrelvoEngine } from 'editor-kit'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { endTypingOutside } from './endTypingOutside'
import { installLockedMoveFeedback } from './lockedMove'
import { installSpacePan } from './spacePan'

let engine: TrelvoEngine
let canvas: HTMLElement
let page: number
const ends: (() => void)[] = []

beforeAll(async () => {
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width:900px;height:700px'
  engine = await TrelvoEngine.init({ baseURL: './assets/' })
  canvas = engine.element!
  // Without this class `closestAcrossShadow` finds no surface around the canvas, and everything in
  // it would count as outside the editor.
  host.className = 'brisel-editor-surface'
  host.append(canvas)
  const { block, scene } = engine
  page = block.create('page')
  block.setSize(page, 800, 600)
  block.appendChild(scene.create(), page)
  await new Promise(requestAnimationFrame)
  await scene.zoomToBlock(page)
  // Vitest runs a function returned from here once the last test is over.
  return () => {
    engine.dispose()
    host.remove()
  }
})
beforeEach(() => {
  // Only the clock is faked, for the pause between notices. Frames and timeouts stay real, since
  // the engine runs on.
  vi.useFakeTimers({ toFake: ['Date'] })
})
afterEach(() => {
  for (const end of ends.splice(0)) end()
  vi.useRealTimers()
})

/**
 * Answers what `dispatchEvent` does: false when a listener has called `preventDefault`, so false
 * means that Space was taken.
 */
const key = (type: 'keydown' | 'keyup', on: Element = canvas, keys: KeyboardEventInit = {}) =>
  on.dispatchEvent(new KeyboardEvent(type, { code: 'Space', bubbles: true, cancelable: true, composed: true, ...keys }))

/** On the canvas, from its middle. */
function pointer(type: string, x: number, y = 0): void {
  const { left, top, width, height } = canvas.getBoundingClientRect()
  const at = { clientX: left + width / 2 + x, clientY: top + height / 2 + y }
  // A move without a pressed button is ignored by the locked-layout feedback, so all but the
  // release report one.
  const held = { pointerId: 1, isPrimary: true, button: 0, buttons: type === 'pointerup' ? 0 : 1 }
  canvas.dispatchEvent(new PointerEvent(type, { ...at, ...held, bubbles: true, cancelable: true, composed: true }))
}

function cameraPlace() {
  const { block } = engine
  const [camera] = block.findByType('camera')
  return [block.getPositionX(camera!), block.getPositionY(camera!)] as const
}

// Bounds of 5000 exceed the host of 900 by 700, those of 100 fit. The camera goes against the
// drag: 30 pixels to the right bring it to -30.
test.each([
  ['a page that fits stays', [0, 0, 100, 100], [0, 0]],
  ['one that is only wider moves sideways', [0, 0, 5000, 100], [-30, 0]],
  ['one that is larger moves freely', [0, 0, 5000, 5000], [-30, -20]],
] as const)('Space held and dragged: %s', (_, bounds, pixels) => {
  const { block } = engine
  const onTap = vi.fn()
  ends.push(installSpacePan({ engine }, () => bounds, onTap))
  // Screen pixels per design unit, to turn the camera's way back into the pixels that were
  // dragged.
  const scale = block.getScreenSpaceBoundingBoxXYWH([page])[2]! / block.getWidth(page)
  const before = cameraPlace()
  key('keydown')
  expect(canvas.style.cursor).toBe('grab')
  pointer('pointerdown', 0)
  pointer('pointermove', 30, 20)
  expect(canvas.style.cursor).toBe('grabbing')
  // Letting go of Space ends the drag at once, so the later move to 90, 90 must not count.
  key('keyup')
  pointer('pointermove', 90, 90)
  pointer('pointerup', 90, 90)
  const after = cameraPlace()
  // Adding 0 turns a rounded -0 into 0, which `toEqual` tells apart.
  expect(after.map((value, axis) => Math.round((value - before[axis]!) * scale) + 0)).toEqual(pixels)
  expect([onTap.mock.calls.length, canvas.style.cursor.startsWith('grab')]).toEqual([0, false])
})

test('Space is a tap when nothing is dragged, and stays the key of what has the focus', () => {
  const onTap = vi.fn()
  ends.push(installSpacePan({ engine }, undefined, onTap))
  const press = (on: Element, keys?: KeyboardEventInit) => {
    const isLeftAlone = key('keydown', on, keys)
    key('keyup', on, keys)
    return isLeftAlone
  }
  const outside = document.body.appendChild(document.createElement('button'))
  const field = canvas.parentElement!.appendChild(document.createElement('input'))
  ends.push(
    () => outside.remove(),
    () => field.remove(),
  )
  // Shift doesn't matter, and a focused body counts as nothing focused.
  expect([press(canvas), press(canvas, { shiftKey: true }), press(document.body)]).toEqual([false, false, false])
  expect(onTap).toHaveBeenCalledTimes(3)
  // The pointer has not come to the canvas yet, so the outer button keeps Space. The field keeps
  // it because it is typed into, and Alt makes it another shortcut.
  expect([press(outside), press(field), press(canvas, { altKey: true })]).toEqual([true, true, true])
  // A button that was pressed to zoom keeps it only until the hand is back on the canvas.
  pointer('pointermove', 0)
  expect([press(outside), press(field)]).toEqual([false, true])
  // Tab marks the person as led by keys. Only a `pointerdown` takes that back, so the move below
  // changes nothing.
  outside.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }))
  expect(press(outside)).toBe(true)
  // Reached by keys, it is pressed by them, wherever the pointer is.
  pointer('pointermove', 0)
  expect(press(outside)).toBe(true)
  engine.editor.setEditMode('Text')
  expect(press(canvas)).toBe(true)
  engine.editor.setEditMode('Transform')
  key('keydown')
  window.dispatchEvent(new Event('blur'))
  key('keyup')
  // Three taps from above and the one on the outer button. Blur has reset the hold, so the last
  // `keyup` is no tap.
  expect(onTap).toHaveBeenCalledTimes(4)
})

test('who drags an element of a locked layout is told why it stays, now and then', () => {
  const { block } = engine
  const shape = block.create('graphic')
  block.setShape(shape, block.createShape('rect'))
  block.setSize(shape, block.getWidth(page) / 2, block.getHeight(page))
  block.appendChild(page, shape)
  const former = engine.editor.getGlobalScope('layer/move')
  const told = vi.fn()
  const ui = { showNotification: told } as unknown as TrelvoEditorSDK['ui']
  ends.push(
    installLockedMoveFeedback({ engine, ui }, () => true),
    () => engine.editor.setGlobalScope('layer/move', former),
  )
  const width = block.getScreenSpaceBoundingBoxXYWH([page])[2]!
  /** How often a drag from there was answered. */
  const drag = (from: number, distance: number) => {
    told.mockClear()
    // While something is selected only the selection is tested for a hit, so each drag starts
    // without one.
    for (const id of block.findAllSelected()) block.setSelected(id, false)
    pointer('pointerdown', from)
    for (const moved of [distance, distance]) pointer('pointermove', from + moved)
    pointer('pointerup', from + distance)
    return told.mock.calls.length
  }
  // The shape covers the left half of the page, which is centred in the view: a quarter to the
  // left hits it, a quarter to the right hits bare page.
  const [element, ground] = [-width / 4, width / 4]
  expect(drag(element, 6)).toBe(0)
  engine.editor.setGlobalScope('layer/move', 'Deny')
  // 5 pixels are still no drag, the ground is no element, the first 6 on the shape tell, and the
  // next fall into the pause because the clock stands still.
  expect([drag(element, 5), drag(ground, 6), drag(element, 6), drag(element, 6)]).toEqual([0, 0, 1, 0])
  vi.advanceTimersByTime(2500)
  expect(drag(element, 6)).toBe(1)
  block.setBool(shape, 'selectionEnabled', false)
  // The pause has to be over, or the 0 would prove nothing about `selectionEnabled`.
  vi.advanceTimersByTime(2500)
  expect(drag(element, 6)).toBe(0)
})

test('what stands around the editor takes the keys from a text that is being written, and its own buttons don’t', () => {
  const { block, editor } = engine
  const text = block.create('text')
  block.appendChild(page, text)
  block.select(text)
  const added: Element[] = []
  const add = <Tag extends 'div' | 'button'>(tag: Tag, place: Element = canvas.parentElement!) => {
    const element = place.appendChild(document.createElement(tag))
    added.push(element)
    return element
  }
  ends.push(endTypingOutside(engine), () => {
    for (const element of added) element.remove()
    block.destroy(text)
  })
  const menu = add('div')
  menu.className = 'control-menu-list'
  const slides = add('div')
  slides.dataset.shortcutScope = 'brisel.slides'
  editor.setEditMode('Text')
  // Text mode has put the focus into the engine's own input, which is held here for comparison.
  const field = document.activeElement as HTMLElement
  /** Whether the text still has the keys, and is still being written, after the focus has gone from it. */
  const after = (leave: () => void) => {
    leave()
    return [document.activeElement === field, editor.getEditMode()]
  }
  // Nothing outside was pressed, so the engine may take its focus back.
  expect(after(() => field.blur())).toEqual([true, 'Text'])
  // Something else is marked to be copied.
  document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  // The focus may go, but with no element receiving it the mode stays, and writing can go on after
  // copying.
  expect(after(() => field.blur())).toEqual([false, 'Text'])
  document.body.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }))
  field.focus()
  // A tool, a menu that is open, and the button to which it gives the focus when it closes.
  expect([add('button'), add('button', menu), add('button')].map((button) => after(() => button.focus()))).toEqual([
    [true, 'Text'],
    [false, 'Text'],
    [true, 'Text'],
  ])
  // The panel lies inside the surface and counts as outside by its scope, the body by having no
  // surface around it. Both end text mode, so it is set anew each round.
  for (const place of [slides, document.body]) {
    editor.setEditMode('Text')
    const button = add('button', place)
    expect(after(() => button.focus())).toEqual([false, 'Transform'])
  }
})
