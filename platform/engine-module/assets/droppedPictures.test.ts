/*
 * Tests what happens to pictures under the pointer: an asset dragged in from outside finds its
 * target, and two pictures in locked frames change places. Both tests use the same page of 200 by
 * 100 with a row of small pictures, and send input as the host would. Time is faked, so a long
 * press lasts exactly as long as the test says.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { middleOf, movePointer, press, release, send, startEngine, type TestEngine } from '../testing'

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
  // The pictures begin at 10, 60 and 110, so their middles lie at 30, 80 and 130.
  run.setPositionX(picture, 10 + 50 * index)
  run.setPositionY(picture, 10)
  run.appendChild(page, picture)
  return picture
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
  // Defer leaves the decision to each block, without which the two scopes set here would not
  // count.
  run.setGlobalScope('fill/change', 'Defer')
  run.setScopeEnabled(picture, 'fill/change', true)
  const drops: object[] = []
  run.actionsRegister(
    'asset.drop',
    (json) => {
      drops.push(...JSON.parse(json))
      return 'null'
    },
    () => {},
  )
  const drop = (block: number, contentKind: number, assetID = 'cup') =>
    send(engine, 'ozm/inputs/drag', {
      phase: 3,
      position: middleOf(engine, block),
      contentKind,
      sourceID: 'things',
      assetID,
    })

  // Only the first drop has a target: the second is of a kind that replaces nothing, the third
  // meets a picture that may not change, and the fourth names no asset and so never reaches the
  // action.
  drop(picture, 1)
  drop(picture, 0)
  drop(fixed, 1)
  drop(fixed, 1, '')
  const asset = { sourceId: 'things', assetId: 'cup' }
  // No waiting is needed, as the action is called before the drop command returns.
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
  // Sets the state that the undo at the end has to return to.
  run.addUndoStep()
  const drag = (from: number, to: number, held: number) => {
    press(engine, middleOf(engine, from))
    // Only a locked frame waits for a long press; the free picture is dragged in the ordinary way.
    expect(native.getPendingLongPressBlock()).toBe(from === free ? undefined : from)
    vi.advanceTimersByTime(held)
    movePointer(engine, middleOf(engine, to))
    return native.getDragPreviewSource()?.block
  }
  const drop = (on: number) => release(engine, middleOf(engine, on))

  // Three attempts that must change nothing: held for only 100 ms, dropped on a picture whose
  // frame is not locked, and cancelled before the release.
  expect(drag(first, second, 100)).toBeUndefined()
  drop(second)
  expect(drag(first, free, 600)).toBe(first)
  drop(free)
  expect(drag(first, second, 600)).toBe(first)
  native.cancelDragToSwapFills()
  drop(second)
  expect([first, second, free].map(pictureOf)).toEqual(['a:1', 'a:2', 'a:3'])

  drag(first, second, 600)
  drop(second)
  expect(native.getDragPreviewSource()).toBeUndefined()
  expect([first, second].map(pictureOf)).toEqual(['a:2', 'a:1'])
  // The crop travels with its picture, so the rotation of 0.5 is now in the second frame.
  expect([first, second].map((block) => run.getCropRotation(block))).toEqual([0, 0.5])
  // One step takes back the whole exchange, not just one of the two frames.
  run.undo()
  expect([first, second].map(pictureOf)).toEqual(['a:1', 'a:2'])
})
