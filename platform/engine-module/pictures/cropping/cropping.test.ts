/*
 * Plays pointer gestures on one picture that is twice as wide as its frame, and compares frame and
 * crop with numbers worked out by hand. Each case is undone, so that the next starts from the same
 * state. Then come gestures that must change nothing, and two ways in which the mode ends.
 */
import type { Vec2 } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { middleOf, movePointer, press, release, startEngine } from '../../testing'

test('in the crop mode the pointer moves, scales and turns the picture, or pulls its frame over it', async () => {
  const engine = await startEngine()
  const { native, run } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 1000, 1000, 'Absolute', false)
  const [camera] = run.findByType('camera') as [number]
  for (const side of ['width', 'height']) run.setFloat(camera, `camera/resolution/${side}`, 1000)
  // A picture of 400 × 200 in a frame of 200 × 200.
  const picture = run.create('graphic')
  run.setShape(picture, run.createShape('rect'))
  run.setFill(picture, run.createFill('image'))
  const uri = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="400" height="200"/>'
  run.setString(run.getFill(picture), 'fill/image/imageFileURI', uri)
  run.setSize(picture, 200, 200, 'Absolute', false)
  run.appendChild(page, picture)
  run.setPositionX(picture, 400)
  run.setPositionY(picture, 400)
  await expect.poll(() => run.getState(picture).type).toBe('Ready')
  run.select(picture)
  // The state to which each undo in the loop below returns.
  run.addUndoStep()

  const seen = () => ({
    frame: [run.getPositionX(picture), run.getPositionY(picture), run.getWidth(picture), run.getHeight(picture)],
    ratio: run.getCropScaleRatio(picture),
    translation: [run.getCropTranslationX(picture), run.getCropTranslationY(picture)],
    rotation: run.getCropRotation(picture),
  })
  /** Places count from the middle of the frame. */
  const drag = (from: Vec2, to: Vec2) => {
    // Read before the press, since a drag can move the middle of the frame itself.
    const { x, y } = middleOf(engine, picture)
    press(engine, { x: x + from.x, y: y + from.y })
    movePointer(engine, { x: x + to.x, y: y + to.y })
    release(engine, { x: x + to.x, y: y + to.y })
    return seen()
  }
  const before = { frame: [400, 400, 200, 200], ratio: 1, translation: [0, 0], rotation: 0 }
  const side = { x: -100, y: 0 }
  // The corners of the picture have their handles a little further out.
  const corner = { x: 216, y: 108 }
  // The handle for turning, 26 below the lower edge of the frame.
  const below = { x: 0, y: 126 }
  // Moving by 40 of 200 gives 0.2, while the picture is just as high as the frame and cannot go
  // down. To the right it stops at (400 - 200) / 2 = 100, which is 0.5. Pulling the left side in
  // puts the frame's middle at 550 while the picture's stays at 500: -50 / 100 = -0.5. Pulling the
  // corner by the picture's whole diagonal doubles it and moves its middle by 200 and 100. From
  // straight below to straight left is a quarter turn.
  const cases: readonly (readonly [from: Vec2, to: Vec2, seen: object])[] = [
    [{ x: 10, y: 10 }, { x: 50, y: 60 }, { translation: [Math.fround(0.2), 0] }],
    [{ x: 10, y: 10 }, { x: 900, y: 10 }, { translation: [0.5, 0] }],
    [side, { x: 0, y: 0 }, { frame: [500, 400, 100, 200], translation: [-0.5, 0] }],
    [corner, { x: 216 + 400, y: 108 + 200 }, { ratio: 2, translation: [1, 0.5] }],
    [below, { x: -126, y: 0 }, { rotation: Math.fround(Math.PI / 2), ratio: 1 }],
  ]
  for (const [from, to, changed] of cases) {
    run.setEditMode('Crop', '')
    // Whatever a case does not name must still be as before.
    expect(drag(from, to), JSON.stringify(to)).toMatchObject({ ...before, ...changed })
    run.undo()
    expect(seen()).toEqual(before)
  }

  // There is nothing of the picture above its frame or below it, so nothing moves, and nothing is to be undone.
  run.setName(picture, 'Photo')
  run.addUndoStep()
  // Had this drag left an undo step of its own, the undo would take that back and the name would
  // still be there.
  drag({ x: 10, y: 10 }, { x: 10, y: 90 })
  run.undo()
  expect(run.getName(picture)).toBe('')

  run.setEditMode('Crop', '')
  // Frame and picture both end 100 above the middle, so this press hits neither.
  drag({ x: 0, y: -300 }, { x: 0, y: -300 })
  expect(run.getEditMode()).toBe('Transform')
  run.select(picture)
  run.setEditMode('Crop', '')
  // Without a selected picture there is nothing to crop, and the mode ends without a click.
  run.setSelected(picture, false)
  expect(run.getEditMode()).toBe('Transform')
  native.delete()
})
