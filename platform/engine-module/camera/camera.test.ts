/*
 * Drives the camera through engine calls and reads the outcome as the page's box on the screen, so
 * that position and zoom are checked together. Every test starts with a new engine holding one
 * scene and one page of 400 by 200, and most first give the view a size. Steps within a test build
 * on each other: each expected box depends on the view, insets, limits and zoom left by the lines
 * before it.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { later, send, startEngine, type TestEngine } from '../testing'

let engine: TestEngine
let scene: number
let page: number
let camera: number

/**
 * Sizes are device pixels, whereas boxes are read back divided by the pixel ratio: at a ratio of
 * 2, a view of 2000 by 1200 measures 1000 by 600 in them.
 */
function setView(width: number, height: number): void {
  engine.run.setFloat(camera, 'camera/resolution/width', width)
  engine.run.setFloat(camera, 'camera/resolution/height', height)
  engine.run.update()
}

const boxOf = (block: number) => engine.run.getScreenSpaceBoundingBoxXYWH([block]).map((value) => Math.round(value))

beforeEach(async () => {
  engine = await startEngine()
  const { run } = engine
  scene = run.createScene('Free')
  page = run.create('page')
  run.appendChild(scene, page)
  run.setSize(page, 400, 200, 'Absolute', false)
  camera = run.findByType('camera')[0]!
})
afterEach(() => engine.native.delete())

test('a block fills the view less insets and paddings, also when the view gets its size later', async () => {
  const { native, run } = engine
  run.setFloat(camera, 'camera/pixelRatio', 2)
  // The view has no size yet, and still the call has to report that it is done.
  await later((done) => native.zoomToBlock(page, 60, 10, 40, 20, done))
  setView(2000, 1200)
  run.setSafeAreaInsets(100, 0, 0, 0)
  await later((done) => native.zoomToBlock(page, 60, 10, 40, 20, done))
  // Left of the page lie 100 of inset and 60 of padding, right of it 40, which leaves 800 of 1000.
  // That is 2 for each design unit, or a zoom level of 4 in device pixels. The height of 400 is
  // centered in the 570 between the paddings: 10 + 85 = 95.
  expect([boxOf(page), run.getZoomLevel(scene)]).toEqual([[160, 95, 800, 400], 4])

  await new Promise<void>((done) => native.zoomToBlockWithAnimation(page, 0, 0, 0, 0, 0.01, 'EaseOut', true, done))
  // Only the inset is left: 900 / 400 = 2.25, so the height is 450 and (600 - 450) / 2 = 75
  // remains above.
  expect(boxOf(page)).toEqual([100, 75, 900, 450])
  expect(() => run.zoomToBlockWithAnimation(9999, 0, 0, 0, 0, 1, 'EaseOut', true, () => {})).toThrow('no block 9999')
})

test('a fit lasts until the person zooms, whatever changes its size', () => {
  const { run } = engine
  setView(800, 800)
  run.enableZoomAutoFit(page, 'Both', 0, 0, 0, 0)
  // Each change comes on top of the earlier ones. In the last step the inset leaves 400 by 200 for
  // a page of 400 by 800, so the height decides: a zoom of 0.25 gives 100 by 200, below the inset.
  const steps: readonly (readonly [change: () => void, box: readonly number[]])[] = [
    [() => {}, [0, 200, 800, 400]],
    [() => setView(400, 400), [0, 100, 400, 200]],
    [() => run.setHeight(page, 800, false), [100, 0, 200, 400]],
    [() => run.setSafeAreaInsets(0, 200, 0, 0), [150, 200, 100, 200]],
  ]
  for (const [change, box] of steps) {
    change()
    run.update()
    expect(boxOf(page)).toEqual(box)
  }
  expect([run.isZoomAutoFitEnabled(page), run.isZoomAutoFitEnabled(scene)]).toEqual([true, true])
  const wheel = { position: { x: 200, y: 200 }, isTouch: false, timestamp: 0, deltaX: 0, deltaMode: 0 }
  // With the modifier held the wheel zooms instead of scrolling, and that ends the fit.
  run.mouseWheel({ ...wheel, deltaY: -10, shiftIsHeld: false, ctrlOrMetaIsHeld: true })
  expect(run.isZoomAutoFitEnabled(page)).toBe(false)
})

test('what lies under the pointer stays there while a person zooms, and the wheel obeys its settings', () => {
  const { run } = engine
  setView(800, 600)
  const wheel = (details: object) =>
    run.mouseWheel({
      position: { x: 100, y: 50 },
      isTouch: false,
      timestamp: 0,
      deltaX: 0,
      deltaY: 0,
      deltaMode: 0,
      shiftIsHeld: false,
      ctrlOrMetaIsHeld: false,
      ...details,
    })
  run.setPositionX(camera, 300)
  run.setPositionY(camera, 250)
  // Scene and canvas coordinates are 100 and 50 apart from here on.
  expect(boxOf(page).slice(0, 2)).toEqual([100, 50])
  // The pointer at 100, 50 is exactly over the page's corner, so the corner must not move, however
  // far this zooms.
  expect(wheel({ deltaY: -40, ctrlOrMetaIsHeld: true })).toBe(true)
  expect(boxOf(page).slice(0, 2)).toEqual([100, 50])
  expect(run.getZoomLevel(scene)).toBeGreaterThan(1.2)
  // Mode 1 counts in lines. The three lines move the page up by 48, from 50 to 2, and the shift
  // key then turns 10 pixels of vertical wheel into a move to the left.
  wheel({ deltaY: 3, deltaMode: 1 })
  wheel({ deltaY: 10, shiftIsHeld: true })
  expect(boxOf(page).slice(0, 2)).toEqual([90, 2])
  run.setSettingBool('mouse/enableScroll', false)
  expect(wheel({ deltaY: 10 })).toBe(false)
  expect(boxOf(page).slice(0, 2)).toEqual([90, 2])
})

test('the view stays over the scene and over what it is bound to', () => {
  const { run } = engine
  setView(800, 600)
  const clamp = () =>
    send(engine, 'trelvo/clampCameraAndRender', { horizontalPaddingInPixels: 40, verticalPaddingInPixels: 40 })
  const look = (zoom: number, x: number, y: number) => {
    run.setZoomLevel(scene, zoom)
    run.setPositionX(camera, x)
    run.setPositionY(camera, y)
  }
  // Larger than the view: it can be scrolled to its padding. Smaller: it stays inside.
  look(4, -1000, 100)
  clamp()
  // Only the horizontal place was out of range, so the left edge stops at the padding of 40, while
  // the vertical one stays at 300 - 400 = -100.
  expect(boxOf(page)).toEqual([40, -100, 1600, 800])
  look(1, -1000, 1000)
  clamp()
  expect(boxOf(page)).toEqual([400, 0, 400, 200])

  // The padding of 10 on the right widens the area to 410. Center leaves (800 - 410) / 2 = 195 on
  // the left, Reverse lets the area go to the far edge at 800 - 410 = 390.
  for (const [mode, box] of [
    ['Center', [195, 200, 400, 200]],
    ['Reverse', [390, 0, 400, 200]],
  ] as const) {
    run.setSettingEnum('camera/clamping/overshootMode', mode)
    run.unstable_enableCameraPositionClamping([page], 0, 0, 10, 0, 0, 0, 0, 0)
    look(1, -1000, 1000)
    run.update()
    expect(boxOf(page), mode).toEqual(box)
  }
  // Another page far away is out of reach, so that nothing tells of it.
  const far = run.create('page')
  run.appendChild(scene, far)
  run.setPositionX(far, 100_000)
  expect(clamp()).toMatchObject({ sceneSize: { x: 410, y: 200 } })
  run.unstable_disableCameraPositionClamping(scene)
  run.unstable_enableCameraZoomClamping([], 0.5, 2, 0, 0, 0, 0)
  run.setZoomLevel(scene, 10)
  // A level that is set is limited at once. New limits reach the present zoom with the next
  // update, as below.
  expect(run.getZoomLevel(scene)).toBe(2)
  run.unstable_enableCameraZoomClamping([], -1, 1.5, 0, 0, 0, 0)
  run.update()
  expect(run.getZoomLevel(scene)).toBe(1.5)
})

test('what moves and holds the view ends with its scene', async () => {
  const { native, run } = engine
  setView(800, 600)
  run.unstable_enableCameraZoomClamping([page], 0.5, 2, 0, 0, 0, 0)
  // At 60 seconds the movement can't end by itself in time, so the promise is kept only if the new
  // scene ends it. Deleting the returned result must not silence the callback.
  const arrived = new Promise<void>((done) =>
    native.zoomToBlockWithAnimation(page, 0, 0, 0, 0, 60, 'Linear', false, done).delete(),
  )
  scene = run.createScene('Free')
  await arrived
  run.update()
  expect([run.getZoomLevel(scene), run.unstable_isCameraZoomClampingEnabled(scene)]).toEqual([1, false])
})

test('the nearest blocks are those of the scene, and only its pages can be shown alone', () => {
  const { run } = engine
  // Belongs to no scene, so it must be missing from the result.
  run.create('page')
  expect(run.findNearestToViewPortCenterByType(scene, 'page')).toEqual([page])
  expect(() => run.setCurrentPages([scene])).toThrow('no page')
  const other = run.create('page')
  run.appendChild(scene, other)
  run.setVisible(page, false)
  expect(run.getCurrentPage(scene)).toBe(other)
})
