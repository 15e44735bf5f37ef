/*
 * Checks how keyframes move things, first by calling `valueAt` alone and then through a whole
 * engine. The engine tests share one mover that goes 50 units to the right per second, so each
 * expected place can be worked out by head. They read the block's box on the page at chosen
 * playhead times, then edit, save, load, cut or spoil the scene and read again.
 */
import type { Keyframe } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { rgba } from '../schema'
import { exportPicture, loadScene, saveScene, startEngine } from '../testing/startEngine'
import { valueAt } from './course'

const point = (time: number, value: number, easing?: Keyframe['easing']): Keyframe => ({
  time,
  value: { type: 'Float', value },
  ...(easing && { easing }),
})

// Time 3 lies a quarter of the way from the point at 2 to the point at 6. The last curve has x =
// t³, so a quarter of the time gives t ≈ 0.63, and y = 1 − (1 − t)³ ≈ 0.95, which is 9.5 of 10.
test.each<[Keyframe['easing'], number]>([
  [undefined, 2.5],
  [{ type: 'Hold' }, 0],
  [{ type: 'Preset', preset: 'EaseIn' }, 0.16],
  [{ type: 'Bezier', out: { x: 0, y: 0 }, in: { x: 1, y: 1 } }, 2.5],
  [{ type: 'Bezier', out: { x: 0, y: 1 }, in: { x: 0, y: 1 } }, 9.5],
])('a quarter of the way by %o', (easing, expected) => {
  const points = [point(2, 0, easing), point(6, 10)]
  const at = (time: number) => valueAt(points, time, (color) => color).value
  // Time 9 has no later point, so `findIndex` gives −1 and the last point's value is expected.
  expect([at(0), at(9)]).toEqual([0, 10])
  expect(at(3)).toBeCloseTo(expected, 0)
})

/**
 * The block begins at page time 1 and its points count from there: x is 50 · (time − 1) until page
 * time 5, and 200 afterwards.
 */
async function startWithMover() {
  const engine = await startEngine()
  const { run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 400, 100, undefined, false)
  run.setDuration(page, 10)
  const block = run.create('graphic')
  run.appendChild(page, block)
  run.setSize(block, 20, 20, undefined, false)
  run.setTimeOffset(block, 1)
  run.setDuration(block, 8)
  run.setKeyframes(block, 'position/x', [point(0, 0), point(4, 200)], 'Absolute')
  // Leaves the playhead where it read, and the edits that follow a call start from that moment.
  const leftAt = (time: number, of = block) => {
    run.setPlaybackTime(page, time)
    run.update()
    return Math.round(run.getGlobalBoundingBoxX(of))
  }
  return { engine, run, page, block, leftAt }
}

test('a block moves from its beginning on, and whoever moves it moves its whole way', async () => {
  const { engine, run, page, block, leftAt } = await startWithMover()
  expect([1, 2, 3, 8].map((time) => leftAt(time))).toEqual([0, 50, 100, 200])
  // The playhead stands at 8, where the block is seen at 200, yet its own position still reads 0.
  expect([run.getPositionX(block), run.getAnimatedProperties(block)]).toEqual([0, ['position/x']])

  // The playhead is no part of the design.
  run.addUndoStep()
  const text = await saveScene(engine)
  const canUndo = run.canUndo()
  leftAt(3)
  run.addUndoStep()
  expect([await saveScene(engine), run.canUndo()]).toEqual([text, canUndo])

  // At 3 the block is at 100 and its right place is 400 − 20 = 380. The whole way shifts by 280,
  // so its beginning goes from 0 to 280.
  run.alignHorizontally([block], 'Right')
  expect([leftAt(3), leftAt(1)]).toEqual([380, 280])
  const other = run.duplicate(block, true)
  const group = run.group([block, other])
  run.setPositionX(group, run.getPositionX(group) - 80)
  expect([leftAt(3), leftAt(1), leftAt(1, other)]).toEqual([300, 200, 200])
  run.addUndoStep()
  // Aligning, duplicating, grouping and moving all came after the last undo step, so one undo
  // takes back all of them.
  run.undo()
  expect([leftAt(3), leftAt(1)]).toEqual([100, 0])
  run.removeKeyframes(block, 'position/x')
  expect(leftAt(3)).toBe(0)

  const second = await startEngine()
  await loadScene(second, text)
  const [loaded = 0] = second.run.findByType('graphic')
  second.run.setPlaybackTime(second.run.getPages()[0] ?? 0, 2)
  expect(second.run.getGlobalBoundingBoxX(loaded)).toBe(50)
  expect(run.getPlaybackTime(page)).toBe(3)
})

test('a clip that is cut in two moves on, and lengths follow the unit', async () => {
  const { run, block, leftAt } = await startWithMover()
  const options = { attachToParent: true, createParentTrackIfNeeded: false, selectNewBlock: false }
  const second = run.split(block, 2, options)
  // Page time 4 is 3 seconds after the uncut clip began, so the second half has to be at 150
  // instead of starting over at 0.
  expect([leftAt(2), leftAt(4, second)]).toEqual([50, 150])
  run.setDesignUnit(run.findByType('scene')[0] ?? 0, 'Inch')
  leftAt(4)
  // Read without `leftAt`, whose rounding would lose the fraction: 150 / 72 is about 2.08 inches.
  expect(run.getGlobalBoundingBoxX(second) * 72).toBeCloseTo(150)
})

test('what cannot move, or not in this way, is refused with a sentence', async () => {
  const { run, block } = await startWithMover()
  run.setFill(block, run.createFill('color'))
  const animatable = [
    'opacity',
    'stroke/color',
    'fill/solid/color',
    'rotation',
    'includedInExport',
    'playback/duration',
  ]
  // The order of the list matters: the first four can move, the last two can't.
  expect(animatable.filter((path) => run.isPropertyAnimatable(block, path))).toEqual(animatable.slice(0, 4))
  const refusals = [
    ['includedInExport', [], 'Absolute', 'The property "includedInExport" of this block cannot move by keyframes.'],
    ['opacity', [point(0, 1)], 'Added', 'Keyframes are "Absolute". There is no mode "Added".'],
    ['opacity', [{ time: 0, value: { type: 'Color', value: rgba(1, 0, 0) } }], 'Absolute', 'values of type Float'],
    ['opacity', [point(0, 1, { type: 'Preset', preset: 'Jump' })], 'Absolute', 'There is no easing "Jump".'],
  ] as const
  // `toThrow` looks for a part of the message, so the third row gives only the end of its
  // sentence.
  for (const [path, points, mode, message] of refusals)
    expect(() => run.setKeyframes(block, path, points, mode)).toThrow(message)
})

test('a scene with keyframes that mean nothing here opens, and stands still', async () => {
  const { engine, run } = await startWithMover()
  const scene = atob((await saveScene(engine)).slice(4))
  // The first name is a real property, but of colours, while the kept points hold numbers. The
  // second names no property, and the third is a key that plain objects treat in a special way.
  for (const name of ['stroke/color', 'no/such', '__proto__']) {
    await loadScene(engine, `OZM1${btoa(scene.replace('position/x', name))}`)
    const [page = 0] = run.getPages()
    run.setPlaybackTime(page, 3)
    run.update()
    // Followed, the points would give 100 at this time.
    expect(run.getGlobalBoundingBoxX(run.findByType('graphic')[0] ?? 0)).toBe(0)
    await expect(exportPicture(engine.native, page)).resolves.toBeInstanceOf(Uint8Array)
  }
})
