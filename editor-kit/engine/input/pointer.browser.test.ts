/*
 * Drives canvas input with synthetic DOM events and checks what reaches the engine's side, such as
 * command records and wheel calls, and the cursor that the canvas shows. Each test gets a fresh
 * element fixed at (100, 50) and 200 pixels square, so expected positions can be worked out by
 * hand. Commands pile up in one shared list, which the tests empty between steps, and the
 * detachers run before the element is removed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { attachAssetDrop } from './attachAssetDrop'
import { attachCanvasCursor } from './attachCanvasCursor'
import { attachPointerInput } from './attachPointerInput'
import { startAssetDrag } from './startAssetDrag'
import { WheelInput } from './WheelInput'

let target: HTMLElement
let sent: [command: string, record: Record<string, unknown>][]
const internal = {
  execute: ((command: string, record: Record<string, unknown>) => {
    sent.push([command, record])
    return Promise.resolve()
  }) as never,
}
const detachers: (() => void)[] = []

beforeEach(() => {
  sent = []
  target = document.createElement('div')
  Object.assign(target.style, { position: 'fixed', left: '100px', top: '50px', width: '200px', height: '200px' })
  document.body.append(target)
})
afterEach(() => {
  // Taking the entries out with splice keeps a detacher from running again after the next test.
  for (const detach of detachers.splice(0)) detach()
  target.remove()
  vi.restoreAllMocks()
})

/**
 * The events must be cancelable, because the wheel test reads from dispatchEvent whether
 * preventDefault was called.
 */
const at = (x: number, y: number) => ({ clientX: x, clientY: y, bubbles: true, cancelable: true })
const buttons = () => sent.filter(([name]) => name === 'ozm/inputs/mousebutton').map(([, record]) => record)

test('buttons, modifiers and positions reach the engine in its own terms', () => {
  vi.spyOn(window, 'devicePixelRatio', 'get').mockReturnValue(2)
  // The browser throws when asked to capture a pointer that is not active, and a synthetic event
  // has no active pointer behind it.
  vi.spyOn(target, 'setPointerCapture').mockImplementation(() => {})
  const afterRelease = vi.fn()
  detachers.push(attachPointerInput(target, internal, afterRelease))
  const fire = (type: string, init: PointerEventInit) =>
    target.dispatchEvent(new PointerEvent(type, { pointerType: 'mouse', ...at(110, 60), ...init }))

  fire('pointerdown', { button: 2, metaKey: true })
  fire('pointerup', { button: 2, shiftKey: true })
  fire('pointerdown', { button: 0, pointerType: 'touch' })
  // The browser's button 2 arrives as 1, and the position is (110 - 100) * 2 and (60 - 50) * 2.
  // The list has to match in length too, so the touch press must add no button record.
  expect(buttons()).toMatchObject([
    { button: 1, state: 1, commandIsHeld: true, shiftIsHeld: false, position: { x: 20, y: 20 }, cancelled: false },
    { button: 1, state: 0, commandIsHeld: false, shiftIsHeld: true },
  ])
  expect(afterRelease).toHaveBeenCalledTimes(1)

  fire('pointerdown', { button: 0 })
  fire('pointerdown', { button: 1 })
  sent = []
  // Losing the capture releases both held buttons, the browser's 1 being sent as 2. The second
  // event adds nothing, since no button is held any more.
  fire('lostpointercapture', {})
  fire('lostpointercapture', {})
  expect(buttons().map(({ button, state }) => [button, state])).toEqual([
    [0, 0],
    [2, 0],
  ])

  sent = []
  // Without a related target the leave sends nothing; with one, the pointer is moved infinitely
  // far away.
  fire('pointerleave', {})
  expect(sent).toEqual([])
  fire('pointerleave', { relatedTarget: document.body })
  expect(sent[0]?.[1].position).toEqual({ x: Number.POSITIVE_INFINITY, y: Number.POSITIVE_INFINITY })
})

test('an asset dragged over the canvas is told by phases and dropped with its ids', () => {
  detachers.push(attachAssetDrop(target, internal))
  // One DataTransfer serves the start and all later events, which is how the asset's ids get from
  // the drag to the drop.
  const dataTransfer = new DataTransfer()
  const start = new DragEvent('dragstart', { dataTransfer, bubbles: true })
  const asset = { id: 'tree', context: { sourceId: 'photos' }, meta: { mimeType: 'image/png' } }
  startAssetDrag({ event: start, asset })
  document.body.dispatchEvent(start)
  const fire = (type: string, init: DragEventInit = {}) =>
    target.dispatchEvent(new DragEvent(type, { dataTransfer, ...at(110, 60), ...init }))
  const phases = () => sent.splice(0).map(([, { phase, contentKind, assetID }]) => [phase, contentKind, assetID])

  fire('dragenter')
  fire('dragover')
  // The element's box spans 100 to 300 across and 50 to 250 down, so this point is inside and the
  // next one outside. The two leaves must yield a single phase 2.
  fire('dragleave', at(150, 100))
  fire('dragleave', at(500, 60))
  fire('dragend')
  expect(phases()).toEqual([
    [0, 1, ''],
    [1, 1, ''],
    [2, 1, ''],
    [4, 1, ''],
  ])
  fire('dragenter')
  fire('drop')
  // The asset's id comes only with the drop, in phase 3; on entering it is still empty.
  expect(phases()).toEqual([
    [0, 1, ''],
    [3, 1, 'tree'],
  ])
  expect(() => startAssetDrag({ event: start, asset: { id: 'tree' } })).toThrow('asset.drag: pass { event, asset }')
})

test('the wheel is listened to only while a setting allows it, and held back only when the engine uses it', () => {
  const settings: Record<string, boolean> = {}
  let settingsChanged = () => {}
  const editor = {
    getSettingBool: (key: string) => settings[key] ?? false,
    onSettingsChanged: (callback: () => void) => {
      settingsChanged = callback
      return () => {}
    },
  }
  const mouseWheel = vi.fn(() => true)
  const wheel = new WheelInput(editor, { mouseWheel })
  detachers.push(wheel.initialize(target))
  const turn = (element: Element) => element.dispatchEvent(new WheelEvent('wheel', { deltaY: 5, ...at(110, 60) }))

  // dispatchEvent returns true when nobody prevented the default, so true here means that the page
  // keeps its scrolling.
  expect([turn(target), mouseWheel.mock.calls.length]).toEqual([true, 0])
  settings['mouse/enableScroll'] = true
  settingsChanged()
  expect([turn(target), mouseWheel.mock.calls.length]).toEqual([false, 1])

  const restore = wheel.setTarget(document.body)
  expect(turn(document.body)).toBe(false)
  // The event now comes from the body, yet its position is still measured from the first element:
  // 110 - 100 and 60 - 50.
  expect(mouseWheel.mock.lastCall).toMatchObject([{ position: { x: 10, y: 10 }, deltaY: 5 }])
  mouseWheel.mockReturnValue(false)
  restore()
  expect(turn(target)).toBe(true)
})

test('the cursor follows the engine unless somebody else shows it', () => {
  let type = 'Move'
  let changed = () => {}
  const editor = {
    onStateChanged: (callback: () => void) => {
      changed = callback
      return () => {}
    },
    getCursorType: () => type,
    getCursorRotation: () => Math.PI / 2,
  }
  detachers.push(attachCanvasCursor(target, editor as never))
  const announced = vi.fn()
  target.addEventListener('trelvo-cursor', announced)
  // The cursor type is the same at the second call, so the change is announced once.
  changed()
  changed()
  expect([target.style.cursor, announced.mock.calls.length]).toEqual(['move', 1])
  type = 'Resize'
  changed()
  // The engine's rotation of π/2 is 90 degrees, and the picture is turned 45 degrees further.
  expect(target.style.cursor).toMatch(/^url\("data:image\/svg.*rotate\(135deg\).*\) 12 12, pointer$/)
  target.addEventListener('trelvo-cursor', (event) => event.preventDefault())
  type = 'Text'
  changed()
  // The listener that prevents the default keeps the text cursor off the element, so the resize
  // picture stays.
  expect(target.style.cursor).toMatch(/^url/)
})
