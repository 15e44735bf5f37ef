import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { send, startEngine, type TestEngine } from '../testing'

let engine: TestEngine
let page: number

/** A picture of 40 by 40 in a row, the first one at 10. */
function addPicture(index: number, uri: string): number {
  const { run } = engine
  const picture = run.create('graphic')
  run.setShape(picture, run.createShape('rect'))
  run.setFill(picture, run.createFill('image'))
  run.setString(run.getFill(picture), 'fill/image/imageFileURI', uri)
  run.setSize(picture, 40, 40, 'Absolute', false)
  run.setPositionX(picture, 10 + 50 * index)
  run.setPositionY(picture, 10)
  run.appendChild(page, picture)
  return picture
}

/** The middle of a picture on the canvas. */
function middleOf(block: number) {
  const [x, y, width, height] = engine.run.getScreenSpaceBoundingBoxXYWH([block])
  return { x: x + width / 2, y: y + height / 2 }
}

const pictureOf = (block: number): string => engine.run.getString(engine.run.getFill(block), 'fill/image/imageFileURI')

beforeEach(async () => {
  vi.useFakeTimers()
  engine = await startEngine()
  const { run } = engine
  page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 200, 100, 'Absolute', false)
})
afterEach(() => {
  vi.useRealTimers()
  engine.native.delete()
})

test('a dropped asset goes to the picture below it, or to its place on the page', () => {
  const { run } = engine
  const picture = addPicture(0, 'a:1')
  const fixed = addPicture(1, 'a:2')
  run.setScopeEnabled(fixed, 'fill/change', false)
  run.setGlobalScope('fill/change', 'Defer')
  run.setScopeEnabled(picture, 'fill/change', true)
  const drops: object[] = []
  run.actionsRegister(
    'asset.drop',
    (json) => (drops.push(...JSON.parse(json)), 'null'),
    () => {},
  )
  const drop = (block: number, contentKind: number, assetID = 'cup') =>
    send(engine, 'ozm/inputs/drag', { phase: 3, position: middleOf(block), contentKind, sourceID: 'things', assetID })

  drop(picture, 1)
  drop(picture, 0)
  drop(fixed, 1)
  drop(fixed, 1, '')
  const asset = { sourceId: 'things', assetId: 'cup' }
  expect(drops).toEqual([
    { ...asset, target: picture, page, pageX: 30, pageY: 30 },
    { ...asset, page, pageX: 30, pageY: 30 },
    { ...asset, page, pageX: 80, pageY: 30 },
  ])
})

test('pictures in locked frames change places after a long press', () => {
  const { native, run } = engine
  const [first, second, free] = [addPicture(0, 'a:1'), addPicture(1, 'a:2'), addPicture(2, 'a:3')]
  for (const block of [first, second]) run.setTransformLocked(block, true)
  run.setCropRotation(first, 0.5)
  run.addUndoStep()
  const keys = { shiftIsHeld: false, commandIsHeld: false, altIsHeld: false }
  const pointer = (position: object) => ({ position, isTouch: false, timestamp: 0 })
  const button = (block: number, state: 0 | 1) =>
    send(engine, 'ozm/inputs/mousebutton', { ...pointer(middleOf(block)), ...keys, button: 0, state, cancelled: false })
  const drag = (from: number, to: number, held: number) => {
    button(from, 1)
    expect(native.getPendingLongPressBlock()).toBe(from === free ? undefined : from)
    vi.advanceTimersByTime(held)
    send(engine, 'ozm/inputs/mousemove', pointer(middleOf(to)))
    native.update()
    return native.getDragPreviewSource()?.block
  }

  expect(drag(first, second, 100)).toBeUndefined()
  button(second, 0)
  expect(drag(first, free, 600)).toBe(first)
  button(free, 0)
  expect(drag(first, second, 600)).toBe(first)
  native.cancelDragToSwapFills()
  button(second, 0)
  expect([first, second, free].map(pictureOf)).toEqual(['a:1', 'a:2', 'a:3'])

  drag(first, second, 600)
  button(second, 0)
  expect(native.getDragPreviewSource()).toBeUndefined()
  expect([first, second].map(pictureOf)).toEqual(['a:2', 'a:1'])
  expect([first, second].map((block) => run.getCropRotation(block))).toEqual([0, 0.5])
  run.undo()
  expect([first, second].map(pictureOf)).toEqual(['a:1', 'a:2'])
})
