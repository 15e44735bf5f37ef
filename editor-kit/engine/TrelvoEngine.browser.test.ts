/*
 * Tests in a real browser what needs layout, animation frames and DOM events: the size and
 * sharpness of the canvas, the place of the camera and the clean-up on dispose. The tests put
 * their element or canvas into the page, wait for frames and remove it at the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { TrelvoEngine } from './TrelvoEngine'

/**
 * Resolves at the next animation frame, after the callbacks that were requested before it.
 */
const frame = () => new Promise(requestAnimationFrame)
const baseURL = '/assets/'

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => vi.restoreAllMocks())

test('the engine draws into an element of its own, as sharp as the screen', async () => {
  const engine = await TrelvoEngine.init({ baseURL })
  const element = engine.element!
  Object.assign(element.style, { position: 'fixed', width: '300px', height: '200px' })
  document.body.append(element)
  expect(element.dataset.shortcutScope).toBe('zv.zelvan.scope.canvas')
  const page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  engine.scene.setZoomLevel(0.5)
  await frame()
  await frame()
  const { settings, zoomLevel } = engine._camera
  expect(settings.value()).toEqual({ width: 300, height: 200, pixelRatio: 1 })

  // `devicePixelRatio` is mocked through its getter. At 2, the 300 × 200 element needs a 600 × 400
  // canvas; the engine's zoom becomes 0.5 × 2 = 1, while the camera's own `zoomLevel` stays at
  // 0.5.
  vi.spyOn(window, 'devicePixelRatio', 'get').mockReturnValue(2)
  await frame()
  await frame()
  const canvas = element.getInternalCanvas()
  expect([canvas.width, canvas.height, engine.scene.getZoomLevel(), zoomLevel.value()]).toEqual([600, 400, 1, 0.5])
  engine.dispose()
  element.remove()
})

test('a view that is held over the scene stays where the first picture shows it', async () => {
  const engine = await TrelvoEngine.init({ baseURL })
  const element = engine.element!
  Object.assign(element.style, { position: 'fixed', width: '1500px', height: '900px' })
  engine._camera.clampCamera = true
  document.body.append(element)
  const { block, editor, scene } = engine
  const page = block.create('page')
  block.setWidth(page, 800)
  block.appendChild(scene.create(), page)
  editor.setSafeAreaInsets({ left: 400 })
  const left = () => block.getPositionX(block.findByType('camera')[0]!)
  await frame()
  // Taken after a single frame, so that a camera that settles only later would differ from it
  // below.
  const first = left()
  await frame()
  await frame()
  expect(left()).toBe(first)
  engine.dispose()
  element.remove()
})

test('a disposed engine leaves no frame, listener or element behind', async () => {
  const host = document.body.appendChild(document.createElement('div'))
  const canvas = host.appendChild(document.createElement('canvas'))
  // Must come before `init`, or the listeners added there would be missed.
  const listeners = watchListeners([canvas, document, window])
  const engine = await TrelvoEngine.init({ baseURL, canvas })
  expect(engine.element).toBeUndefined()
  engine.editor.setEditMode('Text')
  // Text mode adds a textarea beside the canvas; the single child after dispose shows that it is
  // gone.
  expect(host.querySelector('textarea')).not.toBeNull()
  canvas.dispatchEvent(new PointerEvent('pointerdown', { pointerType: 'touch' }))
  // Without this, the empty list after dispose would also pass if nothing had been recorded.
  expect(listeners.length).toBeGreaterThan(10)

  engine.dispose()
  expect(listeners).toEqual([])
  expect(host.children).toHaveLength(1)
  // Spied on only after dispose, so just the later requests count. 50 ms leave room for several
  // frames at usual rates.
  const asked = vi.spyOn(window, 'requestAnimationFrame')
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(asked).not.toHaveBeenCalled()
  host.remove()
})

/** The listeners that these targets have from now on. */
function watchListeners(targets: readonly EventTarget[]): readonly unknown[] {
  const present: [type: string, listener: unknown][] = []
  for (const target of targets) {
    // The real methods, taken before the spies replace them; calling `target.addEventListener`
    // inside the mock would call the mock again.
    const { addEventListener, removeEventListener } = target
    vi.spyOn(target, 'addEventListener').mockImplementation((...given) => {
      present.push([given[0], given[1]])
      addEventListener.apply(target, given)
    })
    vi.spyOn(target, 'removeEventListener').mockImplementation((...given) => {
      // Matched by type and listener only, without the options. A removal that matches nothing
      // changes nothing here but still goes on to the real method.
      const index = present.findIndex(([type, listener]) => type === given[0] && listener === given[1])
      if (index >= 0) present.splice(index, 1)
      removeEventListener.apply(target, given)
    })
  }
  // The live array and not a copy: the caller sees later additions and removals in it.
  return present
}
