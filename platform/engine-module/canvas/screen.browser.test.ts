/*
 * Runs a whole engine in the browser and reads its canvas to check what is drawn, and when. Before
 * each test the scene is built anew: a white page of 300 × 200 with a red shape of 50 × 50 in its
 * corner, seen so that scene coordinates serve as canvas pixels. The tests change blocks through
 * the engine's interface and then read colours. `pixelsAt` first causes a picture, whereas
 * `drawnAt` sees just what the coming update draws by itself. `expectRight` compares the canvas
 * with a picture made from nothing.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

// Effects need pixels of their own, and there may be none left.
vi.mock('../effects/extrudeBlur', () => ({
  // Creating it succeeds; the function that it hands back throws, so that the failure comes when
  // it is used.
  extrudeBlur: () => () => {
    throw new Error('No pixels are left.')
  },
}))

let engine: TrelvoEngine
let element: HTMLElement
let page: number
let shape: number

const frames = async (count = 3) => {
  for (let index = 0; index < count; index++) await new Promise(requestAnimationFrame)
}

/** What can be seen in a part of the canvas, which shows the scene at its own scale. */
async function pixelsAt(x: number, y: number, width = 1, height = 1): Promise<readonly number[]> {
  // The canvas can be read right after it was drawn, and a written zoom level has it drawn.
  engine.scene.setZoomLevel(engine.scene.getZoomLevel())
  return drawnAt(x, y, width, height)
}

/** The same, and clear where the coming update draws nothing. */
async function drawnAt(x: number, y: number, width = 1, height = 1): Promise<readonly number[]> {
  const part = new OffscreenCanvas(width, height).getContext('2d')!
  await new Promise<void>((resolve) => {
    // The copy is taken within the callback, as the browser may clear a WebGL canvas once it has
    // shown it. Drawing at -x, -y brings the wanted part to the corner of the small canvas.
    const stop = engine.addPostUpdateCallback(() => {
      part.drawImage(engine.element!.getInternalCanvas(), -x, -y)
      stop()
      resolve()
    })
  })
  // Four numbers to a pixel, row by row: red, green, blue and alpha from 0 to 255. The whole
  // canvas of 400 × 300 gives 480,000.
  return [...part.getImageData(0, 0, width, height).data]
}

const red = [255, 0, 0, 255]
const white = [255, 255, 255, 255]
const clear = [0, 0, 0, 0]

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init({ baseURL: '/assets/' })
  element = engine.element!
  // At the window's corner, the client coordinates of a pointer count from the corner of the
  // canvas, too.
  Object.assign(element.style, { position: 'fixed', inset: '0', width: '400px', height: '300px' })
  document.body.append(element)
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setSize(page, 300, 200)
  shape = block.create('graphic')
  block.setShape(shape, block.createShape('rect'))
  const fill = block.createFill('color')
  block.setColor(fill, 'fill/color/value', { r: 1, g: 0, b: 0, a: 1 })
  block.setFill(shape, fill)
  block.setSize(shape, 50, 50)
  block.appendChild(page, shape)
  await frames()
  const [camera] = block.findByType('camera') as [number]
  // The camera looks at the middle of 400 × 300, which brings the scene's origin to the canvas's
  // corner. The shape then covers 0 to 50 both ways, and (350, 250) lies beside the page.
  block.setPositionX(camera, 200)
  block.setPositionY(camera, 150)
})
afterEach(() => {
  // One test has ended it already, and its members with it.
  if (engine.block) engine.dispose()
  element.remove()
  vi.restoreAllMocks()
})

test('a failed block has its mark, until something else comes over it', async () => {
  const { block } = engine
  block.setState(shape, { type: 'Error', error: 'Unknown' })
  expect(await pixelsAt(25, 15)).not.toEqual(red)
  const cover = block.duplicate(shape)
  // A state that came along with the copy would give the cover a mark of its own.
  block.setState(cover, { type: 'Ready' })
  // Exactly over the failed shape, so that red shows that the mark lies beneath the cover and not
  // over everything.
  block.setPositionX(cover, 0)
  block.setPositionY(cover, 0)
  expect(await pixelsAt(25, 15)).toEqual(red)
})

test('only what has changed something has the canvas drawn, such as another page that is shown alone', async () => {
  const { block, editor, scene } = engine
  const other = block.create('page')
  block.setSize(other, 300, 200)
  block.appendChild(scene.get()!, other)
  editor.setSetting('features/singlePageModeEnabled', true)
  scene.setCurrentPages([page])
  expect(await pixelsAt(25, 25)).toEqual(red)
  // After these frames nothing is new any more, so that the next update leaves the canvas alone
  // and it reads as clear.
  await frames()
  expect(await drawnAt(25, 25)).toEqual(clear)
  // Nothing but the change of page may cause this picture, hence `drawnAt`. The other page has no
  // shape, so its white shows.
  scene.setCurrentPages([other])
  expect(await drawnAt(25, 25)).toEqual(white)
})

test('a stand-in is seen in place of its block until it is hidden or gone', async () => {
  const { block } = engine
  block.createStandIns([shape])
  const standIn = block.getStandIn(shape)!
  // Green for 1 and black for 0. Neither is the red of the shape, so the colour tells which of the
  // two is drawn.
  const paint = (g: number) => block.setColor(block.getFill(standIn), 'fill/color/value', { r: 0, g, b: 0, a: 1 })
  paint(1)
  expect(await pixelsAt(25, 25)).toEqual([0, 255, 0, 255])
  block.setPositionX(shape, 175)
  paint(0)
  expect([await pixelsAt(25, 25), await pixelsAt(200, 25)]).toEqual([white, [0, 0, 0, 255]])
  block.setVisible(standIn, false)
  expect(await pixelsAt(200, 25)).toEqual(red)
  block.setVisible(standIn, true)
  expect(await pixelsAt(200, 25)).toEqual([0, 0, 0, 255])
  block.destroy(standIn)
  expect(await pixelsAt(200, 25)).toEqual(red)
})

test('a page stays in its place while something stands in for it', async () => {
  const { block, scene } = engine
  const stack = scene.create('VerticalStack')
  const pages = ['above', 'below'].map(() => {
    const id = block.create('page')
    block.appendChild(stack, id)
    block.setSize(id, 300, 100)
    return id
  })
  const [camera] = block.findByType('camera') as [number]
  block.setPositionX(camera, 200)
  block.setPositionY(camera, 150)
  const below = block.getGlobalBoundingBoxY(pages[1]!)
  expect([await pixelsAt(20, 5), await pixelsAt(20, below + 5)]).toEqual([white, white])
  block.createStandIns([pages[1]!])
  const fill = block.getFill(block.getStandIn(pages[1]!)!)
  block.setColor(fill, 'fill/color/value', { r: 1, g: 0, b: 0, a: 1 })
  expect([await pixelsAt(20, 5), await pixelsAt(20, below + 5)]).toEqual([white, red])
})

test('the canvas follows every change, and draws it where it was and where it is', async () => {
  const { block } = engine
  expect([await pixelsAt(25, 25), await pixelsAt(200, 100), await pixelsAt(350, 250)]).toEqual([red, white, clear])
  block.setPositionX(shape, 175)
  block.setPositionY(shape, 75)
  // The shape now covers 175 to 225 across and 75 to 125 down. (200, 100) is inside it, and its
  // former place must have been painted over.
  expect([await pixelsAt(25, 25), await pixelsAt(200, 100)]).toEqual([white, red])
  const group = block.group([shape, block.duplicate(shape)])
  block.setPositionX(group, 0)
  expect([await pixelsAt(25, 100), await pixelsAt(200, 100)]).toEqual([red, white])
  block.setVisible(group, false)
  expect(await pixelsAt(25, 100)).toEqual(white)
  block.setVisible(group, true)
  block.sendToBack(group)
  block.setPositionX(page, 100)
  // The page begins at 100 now: x = 25 is beside it, and x = 125 is 25 into the group.
  expect([await pixelsAt(25, 100), await pixelsAt(125, 100)]).toEqual([clear, red])
  block.destroy(group)
  expect(await pixelsAt(125, 100)).toEqual(white)
})

test('the canvas follows keyframes as the playhead moves, and a matte wherever it goes', async () => {
  const { block } = engine
  const [matte, other] = [block.duplicate(shape), block.duplicate(shape)]
  for (const copy of [matte, other]) block.setPositionY(copy, 0)
  block.setKeyframes(shape, 'position', [
    { time: 0, value: { type: 'Vec2', value: { x: 0, y: 0 } } },
    { time: 4, value: { type: 'Vec2', value: { x: 200, y: 0 } } },
  ])
  block.setPositionX(matte, 100)
  block.setPositionX(other, 100)
  block.setSize(other, 100, 50)
  block.setMatte(other, matte)
  const seen = async () => [await pixelsAt(25, 25), await pixelsAt(125, 25), await pixelsAt(175, 25)]
  // `other` covers 100 to 200, but its matte lets only 100 to 150 through: 125 is red and 175 is
  // not. The red at 25 is the shape at its first keyframe.
  expect(await seen()).toEqual([red, red, white])
  block.setPositionX(matte, 150)
  expect(await seen()).toEqual([red, white, red])
  // Halfway between the keyframes the shape is at x = 100 and covers 125 itself, while 175 is
  // still what the matte lets through.
  block.setPlaybackTime(page, 2)
  expect(await seen()).toEqual([white, red, red])
  block.setMatte(other, null)
  block.destroy(other)
  // Without a block to cut, the former matte is drawn as itself, which keeps 175 red.
  expect(await seen()).toEqual([white, red, red])
})

const canvas = () => pixelsAt(0, 0, 400, 300)

/** Whether the canvas shows what it would if it had just been opened. */
async function expectRight(): Promise<void> {
  const { editor } = engine
  const shown = await canvas()
  // A written setting makes `Screen` drop all that it has kept. Two changes of the clear colour,
  // each followed by a picture, end with the first colour and a design that owes nothing to the
  // earlier drawing.
  editor.setSettingColor('clearColor', { r: 0, g: 0, b: 0, a: 0.5 })
  await canvas()
  editor.setSettingColor('clearColor', { r: 0, g: 0, b: 0, a: 0 })
  const anew = await canvas()
  // Rounding may shift a channel by 1 of 255; a larger difference in a single one fails.
  expect(shown.filter((value, index) => Math.abs(value - anew[index]!) > 1).length).toBe(0)
}

/** Many on the page, with shadows. */
function scatterShapes(): void {
  const { block } = engine
  block.setDropShadowEnabled(shape, true)
  // Remainders spread the copies alike in every run: the fifth is at 335 % 290 = 45 and 205 % 190
  // = 15.
  for (let index = 1; index < 12; index++) {
    const copy = block.duplicate(shape)
    block.setPositionX(copy, (index * 67) % 290)
    block.setPositionY(copy, (index * 41) % 190)
    block.setRotation(copy, index)
  }
}

test('a scrolled canvas shows the same as one that is drawn anew', async () => {
  const { block } = engine
  scatterShapes()
  const [camera] = block.findByType('camera') as [number]
  // There must be a picture already, or the first step would have nothing to shift.
  await canvas()
  // Whole steps, two directions at once, fractions of a pixel, and a leap of 250 that keeps little
  // of a view 400 wide.
  for (const [x, y] of [
    [30, 0],
    [-12, 25],
    [0.4, -61.7],
    [-250, 10],
    [3, 3],
  ] as const) {
    block.setPositionX(camera, block.getPositionX(camera) + x)
    block.setPositionY(camera, block.getPositionY(camera) + y)
    // Also where something has moved in the same frame.
    block.setPositionX(shape, block.getPositionX(shape) + 9)
    // This ends with a picture drawn anew, so that each step starts from a right one and is judged
    // alone.
    await expectRight()
  }
})

test('a canvas that is zoomed step by step shows the same, whatever has changed before or between', async () => {
  const { block, scene } = engine
  scatterShapes()
  const line = block.createCutoutFromPath('M 0 0 H 40 V 40 Z')
  block.appendChild(page, line)
  // A frame for each level lets every step be drawn, and not just the last.
  const zoom = async (...levels: readonly number[]) => {
    for (const level of levels) {
      scene.setZoomLevel(level)
      await frames(1)
    }
    await frames()
  }
  // With one device pixel to a unit at zoom 1, `inSteps` gives these three the same resolution of
  // about 1.41. Below, 3 and 2.9 give 4, and 0.8 gives 1, so that both staying within a step and
  // leaving it are tried.
  await zoom(1.1, 1.2, 1.3)
  await expectRight()
  await zoom(1.1, 3, 2.9, 0.8)
  await expectRight()
  // Its width is another at each zoom, so that nothing could be kept.
  block.setVisible(line, false)
  await zoom(0.81, 0.82)
  // While only the view changes, `drawPart` goes through `drawWhole`. This move comes between two
  // such zooms and must still be seen.
  block.setPositionX(shape, 90)
  await zoom(0.83, 0.84)
  await expectRight()
})

// Each row holds a name, the width of the shape and the horizontal blur of its shadow.
test.each([
  ['long with a shadow', 20_000, 1],
  ['endless', 1e9, 1],
  ['with an endless shadow', 50, 1e9],
])('a block that takes more pixels than there are keeps the canvas going: %s', async (_, width, blur) => {
  const { block } = engine
  block.setWidth(shape, width)
  block.setDropShadowEnabled(shape, true)
  block.setDropShadowBlurRadiusX(shape, blur)
  // A vertical blur could tint the place that has to be plain white once the shape has left it.
  block.setDropShadowBlurRadiusY(shape, 0)
  expect(await pixelsAt(25, 25)).toEqual(red)
  block.setPositionY(shape, 100)
  expect([await pixelsAt(25, 25), await pixelsAt(25, 125)]).toEqual([white, red])
})

test('a block that cannot be drawn is missing alone, until it changes', async () => {
  const { block } = engine
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const other = block.duplicate(shape)
  block.setPositionX(other, 200)
  const effect = block.createEffect('extrude_blur')
  block.appendEffect(shape, effect)
  // Many frames, and then a change to another block, give the failure every chance to be told
  // again. Once is all that is allowed.
  await frames(12)
  block.setPositionY(other, 100)
  expect([await pixelsAt(25, 25), await pixelsAt(225, 125)]).toEqual([white, red])
  expect(told).toHaveBeenCalledTimes(1)
  // A change to the effect has the shape tried again, and without the effect it can be drawn.
  block.setEffectEnabled(effect, false)
  expect(await pixelsAt(25, 25)).toEqual(red)
})

test('a block is not drawn anew for how far it is, nor for how far what stands in for it is', async () => {
  const { block } = engine
  // Told each time that it is drawn, since it can't be.
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  block.appendEffect(shape, block.createEffect('extrude_blur'))
  const other = block.duplicate(shape)
  block.createStandIns([other])
  for (const id of [shape, block.getStandIn(other)!]) {
    block.setState(id, { type: 'Pending', progress: 0 })
    await frames(12)
    // The count runs on from the first block to the second, so it is compared only with itself:
    // progress from 0 to 0.5 must add nothing.
    const drawn = told.mock.calls.length
    expect(drawn).toBeGreaterThan(0)
    block.setState(id, { type: 'Pending', progress: 0.5 })
    await frames(12)
    expect(told).toHaveBeenCalledTimes(drawn)
  }
})

test('a path of thousands of crossing lines takes its time once, and not with every step of a drag', async () => {
  const { block } = engine
  const path = block.createShape('vector_path')
  // The same zigzag in every run, within 50 × 50: it goes to (37.31, 11.17), then to (24.62,
  // 22.34), as 74.62 % 50 is 24.62.
  const points = Array.from({ length: 20_000 }, (_, index) => `L ${(index * 37.31) % 50} ${(index * 11.17) % 50}`)
  block.setString(path, 'shape/vector_path/path', `M 0 0 ${points.join(' ')} Z`)
  block.setFloat(path, 'shape/vector_path/width', 50)
  block.setFloat(path, 'shape/vector_path/height', 50)
  // Counts until the picture is there, so the time includes the wait for an update.
  const timeOf = async (change: () => void) => {
    const start = performance.now()
    change()
    await pixelsAt(25, 25)
    return performance.now() - start
  }
  block.setStrokeEnabled(shape, true)
  const drawn = await timeOf(() => block.setShape(shape, path))
  await frames()
  const moved: number[] = []
  for (const x of [10, 20, 30]) moved.push(await timeOf(() => block.setPositionX(shape, x)))
  // The fastest of three moves is taken, so that one slow frame does not decide. If the first
  // drawing took 400 ms, one move has to stay below 100.
  expect(Math.min(...moved)).toBeLessThan(drawn / 4)
})

async function pictureOf(color: string): Promise<string> {
  const painted = new OffscreenCanvas(50, 50)
  const context = painted.getContext('2d')!
  context.fillStyle = color
  context.fillRect(0, 0, 50, 50)
  return URL.createObjectURL(await painted.convertToBlob())
}

test('a picture is on the canvas as soon as its resources are loaded, and stays until the next one is', async () => {
  const { block } = engine
  const photo = block.createFill('image')
  block.setString(photo, 'fill/image/imageFileURI', await pictureOf('#f00'))
  const frame = block.duplicate(shape)
  block.setFill(frame, photo)
  block.setPositionX(frame, 200)
  await block.forceLoadResources([page])
  expect(await pixelsAt(225, 25)).toEqual(red)
  block.setString(photo, 'fill/image/imageFileURI', await pictureOf('#0f0'))
  // Beside the mark in the middle.
  const seen = new Set<string>()
  // A set keeps the order in which values first came. The comparison thus asks for red, then
  // green, and nothing between them, such as an empty frame. Should green never come, the test
  // runs into its time limit.
  while (!seen.has('0,255,0,255')) seen.add(String(await pixelsAt(205, 5)))
  expect([...seen]).toEqual([String(red), '0,255,0,255'])
})

test('what has failed is marked, but only at the times at which it is shown', async () => {
  const { block } = engine
  block.setState(shape, { type: 'Error', error: 'Unknown' })
  // The mark has neither the colour of the shape nor that of the page.
  expect([red, white]).not.toContainEqual(await pixelsAt(25, 35))
  block.setDuration(page, 10)
  // The playhead is still at 0, and the shape now begins at 5, so neither it nor its mark may be
  // seen.
  block.setTimeOffset(shape, 5)
  expect(await pixelsAt(25, 35)).toEqual(white)
})

test('a lost graphics context comes back with the same picture', async () => {
  expect(await pixelsAt(25, 25)).toEqual(red)
  const canvas = engine.element!.getInternalCanvas()
  const context = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!
  const told = (name: string) => new Promise((resolve) => canvas.addEventListener(name, resolve, { once: true }))
  // Listened for before the context is lost, so that the event can't be missed.
  const lost = told('webglcontextlost')
  context.loseContext()
  await lost
  await frames()
  // Changed while there is no context: the picture that comes back has to show the new place, not
  // the last one drawn.
  engine.block.setPositionY(shape, 100)
  const restored = told('webglcontextrestored')
  context.restoreContext()
  await restored
  await frames()
  expect([await pixelsAt(25, 25), await pixelsAt(25, 125), await pixelsAt(200, 50)]).toEqual([white, red, white])
})

test('an engine that ends in the middle of a drag leaves nothing behind', async () => {
  // Watched only from here on, so that the listeners counted are those that the drag adds.
  const added = vi.spyOn(window, 'addEventListener')
  const removed = vi.spyOn(window, 'removeEventListener')
  const pointer = (type: string, x: number) =>
    element.dispatchEvent(new PointerEvent(type, { pointerType: 'mouse', clientX: x, clientY: 20, pointerId: 1 }))
  // The browser knows no active pointer for a made-up event, and the real method would throw.
  vi.spyOn(element, 'setPointerCapture').mockImplementation(() => {})
  pointer('pointerdown', 20)
  pointer('pointermove', 60)
  await frames()
  expect(engine.editor.unstable_isInteractionHappening()).toBe(true)
  expect(added.mock.calls.length).toBeGreaterThan(0)

  engine.dispose()
  const listener = ([type, listener]: readonly unknown[]) => [type, listener]
  // Each listener that was added must have been removed under the same type. Others may be removed
  // as well.
  expect(removed.mock.calls.map(listener)).toEqual(expect.arrayContaining(added.mock.calls.map(listener)))
  // A loop that had outlived the engine would ask for another frame well within these 100 ms.
  const asked = vi.spyOn(window, 'requestAnimationFrame')
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(asked).not.toHaveBeenCalled()
})

test('a photo has the colours that its profile gives it, on the canvas and in a file', async () => {
  const { block } = engine
  const painted = (colorSpace: PredefinedColorSpace) => {
    const context = new OffscreenCanvas(8, 8).getContext('2d', { colorSpace })!
    context.fillStyle = 'color(display-p3 0.8 0.3 0.2)'
    context.fillRect(0, 0, 8, 8)
    return context
  }
  // The browser's own conversion to sRGB is the measure. Reading the file without its profile
  // would give about 204, 77 and 51, which are 0.8, 0.3 and 0.2 of 255.
  const expected = [...painted('srgb').getImageData(0, 0, 1, 1).data]
  const photo = URL.createObjectURL(await painted('display-p3').canvas.convertToBlob())
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', photo)
  block.setFill(shape, fill)
  await block.forceLoadResources([shape])
  const file = await createImageBitmap(await block.export(shape))
  const read = new OffscreenCanvas(8, 8).getContext('2d')!
  read.drawImage(file, 0, 0)
  expect([await pixelsAt(25, 25), [...read.getImageData(4, 4, 1, 1).data]]).toEqual([expected, expected])
})
