/*
 * Sends made-up presses, moves, keys and pinches to a real engine and compares where the blocks
 * end up on screen with numbers worked out by hand. Before each test a new engine gets one page of
 * 800 by 600, and a camera placed so that a spot on the canvas has the same coordinates in the
 * scene. Tests put shapes on that page, act through drag, click or single events, and read the
 * result with boxOf or selected. Where a test undoes its work between cases, it first closes an
 * undo step, so that undo comes back to exactly that arrangement.
 */
import type { Vec2 } from 'editor-kit/module'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { middleOf, movePointer, press, release, send, startEngine, type TestEngine } from '../testing'

type Keys = Parameters<typeof press>[2]

let engine: TestEngine
let page: number
/**
 * Goes on from test to test and is never set back. Each press made with it comes 1000 after the
 * one before, so it counts as a click of its own; a press only 50 later reaches into a group.
 */
let clock = 0

/** A rectangle on the page, in the scene's coordinates, which are those of the canvas. */
function addShape(x: number, y: number, width = 100, height = 50, parent = page): number {
  const { run } = engine
  const shape = run.create('graphic')
  run.setShape(shape, run.createShape('rect'))
  run.setFill(shape, run.createFill('color'))
  run.setSize(shape, width, height, 'Absolute', false)
  run.setPositionX(shape, x)
  run.setPositionY(shape, y)
  run.appendChild(parent, shape)
  return shape
}

/**
 * The upright box around the block on screen as x, y, width and height, turned or not. Rounded to
 * hundredths, so that what sines and cosines leave behind does not break toEqual.
 */
const boxOf = (block: number): number[] =>
  engine.run.getScreenSpaceBoundingBoxXYWH([block]).map((value) => Math.round(value * 100) / 100)

/**
 * Goes by way of the halfway point, so the engine sees two moves before the release. The keys are
 * told with the press alone and hold for the whole drag.
 */
function drag(from: Vec2, to: Vec2, keys: Keys = {}): void {
  press(engine, from, { timestamp: (clock += 1000), ...keys })
  movePointer(engine, { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 })
  movePointer(engine, to)
  release(engine, to)
  engine.run.update()
}

function click(place: Vec2, keys: Keys = {}): void {
  press(engine, place, { timestamp: (clock += 1000), ...keys })
  release(engine, place)
  engine.run.update()
}

const selected = () => engine.run.findAllSelected()

beforeEach(async () => {
  engine = await startEngine()
  const { run } = engine
  page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 800, 600, 'Absolute', false)
  const [camera] = run.findByType('camera') as [number]
  run.setFloat(camera, 'camera/resolution/width', 1000)
  // The camera stands at half its resolution, 500 of 1000 and 400 of 800, which puts the scene's
  // origin in the canvas's top left corner. Change one of these without the other and the places
  // in the tests miss their blocks.
  run.setFloat(camera, 'camera/resolution/height', 800)
  run.setPositionX(camera, 500)
  run.setPositionY(camera, 400)
})
afterEach(() => engine.native.delete())

test('a block follows the pointer, whatever it stands in, and is one undo step', () => {
  const { run } = engine
  const [one, two] = [addShape(100, 100), addShape(400, 300)]
  const group = run.group([one, two])
  // Turned and mirrored, the group has axes that differ from the screen's. Adding 37 to the
  // block's own x would send it elsewhere, so the way of the pointer has to be converted.
  run.setRotation(group, 0.7)
  run.setFlipHorizontal(group, true)
  run.update()
  // Closes the setup as a step of its own. Without it the undo below would take back the shapes
  // together with the drag.
  run.addUndoStep()
  const before = boxOf(two)

  const { x, y } = middleOf(engine, two)
  click({ x, y })
  expect(selected()).toEqual([group])
  // Only 50 after the click that chose the group, so this one goes a level deeper and chooses the
  // block in it.
  press(engine, { x, y }, { timestamp: clock + 50 })
  release(engine, { x, y })
  expect(selected()).toEqual([two])
  // The command key switches snapping off; otherwise a nearby edge could change the 37 and 21 that
  // are expected.
  drag({ x, y }, { x: x + 37, y: y - 21 }, { commandIsHeld: true })
  expect(boxOf(two)).toEqual([before[0]! + 37, before[1]! - 21, before[2], before[3]])
  run.undo()
  expect(boxOf(two)).toEqual(before)
  // The setup is still there to be undone, so the drag was a step apart from it.
  expect(run.canUndo()).toBe(true)
})

test('handles scale, resize and turn about what stands still', () => {
  const { run } = engine
  const shape = addShape(200, 200, 200, 100)
  run.select(shape)
  run.addUndoStep()
  const [left, right, top, bottom] = [200, 400, 200, 300]
  const middle = { x: 300, y: 250 }
  // The shape spans 200 to 400 across and 200 to 300 down. With alt the middle stands still, so 50
  // by 25 at a corner counts twice: 200 + 100 wide, 100 + 50 high, from 150, 175. With shift a
  // side keeps the ratio: 300 wide makes 150 high, spread evenly about y 250. The last case pulls
  // the turning handle, 26 below the shape, from straight down to almost straight left; these 88
  // degrees settle at 90, and width and height change places.
  const cases: readonly (readonly [from: Vec2, to: Vec2, keys: Keys, box: readonly number[]])[] = [
    [{ x: right, y: bottom }, { x: right + 100, y: bottom + 50 }, {}, [200, 200, 300, 150]],
    [{ x: left, y: top }, { x: left + 100, y: top + 50 }, {}, [300, 250, 100, 50]],
    [{ x: right, y: bottom }, { x: right + 50, y: bottom + 25 }, { altIsHeld: true }, [150, 175, 300, 150]],
    [{ x: right, y: middle.y }, { x: right + 60, y: 0 }, {}, [200, 200, 260, 100]],
    [{ x: middle.x, y: top }, { x: 0, y: top - 60 }, {}, [200, 140, 200, 160]],
    [{ x: right, y: middle.y }, { x: right + 100, y: middle.y }, { shiftIsHeld: true }, [200, 175, 300, 150]],
    // No smaller than a person could get hold of again.
    [{ x: right, y: middle.y }, { x: left - 300, y: middle.y }, {}, [200, 200, 8, 100]],
    [{ x: middle.x, y: bottom + 26 }, { x: middle.x - 300, y: middle.y + 10 }, {}, [250, 150, 100, 200]],
  ]
  for (const [from, to, keys, box] of cases) {
    drag(from, to, keys)
    expect(boxOf(shape), JSON.stringify({ from, to })).toEqual(box)
    // Every case starts from the same box, so their order does not matter.
    run.undo()
  }
  expect(boxOf(shape)).toEqual([200, 200, 200, 100])
})

test('what several blocks are pulled by stays under the pointer, and the opposite side where it is', () => {
  const { run } = engine
  const [turned, other, text] = [addShape(100, 100, 200, 100), addShape(500, 300, 100, 100), run.create('text')]
  run.setRotation(turned, 0.5)
  run.replaceText(
    text,
    'So many words that they need more than two lines, and one more when there is less room',
    -1,
    -1,
  )
  run.appendChild(page, text)
  run.setPositionX(text, 300)
  run.setPositionY(text, 100)
  // A fixed width with automatic height: less room means more lines, which is what the height is
  // checked for below.
  run.setWidth(text, 250, false)
  run.setHeightMode(text, 'Auto')
  const group = run.group([turned, other, text])
  run.update()
  const [x, y, width, height] = boxOf(group) as [number, number, number, number]
  const [textTop, textHeight] = [boxOf(text)[1]!, run.getHeight(text)]
  run.addUndoStep()
  const pull = () => {
    // Pulls the middle of the right side 200 to the left and also upwards. The upward part must
    // have no effect, as a side moves along one axis only.
    drag({ x: x + width, y: y + height / 2 }, { x: x + width - 200, y }, { commandIsHeld: true })
    const [left, , across] = boxOf(group) as [number, number, number]
    // Compares whole pixels. The left side must not have moved, and the right one must be where
    // the pointer let go.
    expect([left, left + across].map(Math.round)).toEqual([x, x + width - 200].map(Math.round))
    expect(boxOf(text)[1]).toBeCloseTo(textTop, 1)
    expect(run.getHeight(text)).toBeGreaterThan(textHeight)
    run.undo()
  }
  run.select(group)
  pull()
  // The same three blocks, now selected one by one instead of as their group, have to give the
  // same result.
  run.setSelected(group, false)
  for (const block of [turned, other, text]) run.setSelected(block, true)
  pull()
})

test('arrow keys move blocks as they are seen, and pages only where they may be moved', async () => {
  const { run } = engine
  const [one, two] = [addShape(100, 100), addShape(400, 300)]
  // In a group turned by one radian, a step along the block's own axis would show as a slanted
  // one. The box must move by 5 to the right and by nothing downwards.
  run.setRotation(run.group([one, two]), 1)
  run.update()
  const nudge = () =>
    new Promise<string>((resolve, reject) => run.actionsRun('nudge', '[{"dx":5,"dy":0}]', resolve, reject))
  const before = boxOf(one)
  run.select(one)
  await nudge()
  expect(boxOf(one)).toEqual([before[0]! + 5, ...before.slice(1)])
  run.select(page)
  await nudge()
  // The nudge succeeds but leaves the page at 0, as pages move only once the setting below is on.
  expect(run.getPositionX(page)).toBe(0)
  run.setSettingBool('page/allowMoveInteraction', true)
  await nudge()
  expect(run.getPositionX(page)).toBe(5)
})

test('a pointer that rests shows what lies under it now, and keeps its hold while the view moves', () => {
  const { run } = engine
  const shape = addShape(100, 100)
  // Changes something without moving the pointer, so a new cursor can only come from the update.
  const cursorAfter = (change: () => void) => {
    change()
    run.update()
    return run.getCursorType()
  }
  movePointer(engine, { x: 150, y: 125 })
  expect(run.getCursorType()).toBe('Arrow')
  expect(cursorAfter(() => run.select(shape))).toBe('Move')
  expect(cursorAfter(() => run.setPositionX(shape, 400))).toBe('Arrow')

  press(engine, middleOf(engine, shape), { timestamp: (clock += 1000), commandIsHeld: true })
  movePointer(engine, { x: 500, y: 300 })
  // Moving the camera by 70 slides the scene to the left under a pointer that stays at 500, 300.
  // The held block has to make up for these 70 in the scene to remain under it.
  run.setPositionX(run.findByType('camera')[0]!, 570)
  run.update()
  expect(middleOf(engine, shape)).toEqual({ x: 500, y: 300 })
  release(engine, { x: 500, y: 300 }, { cancelled: true })
})

test('a single line of text is wrapped by its side', () => {
  const { run } = engine
  const text = run.create('text')
  run.replaceText(text, 'Several words', -1, -1)
  run.setTextFontSize(text, 24, -1, -1)
  run.appendChild(page, text)
  run.setWidth(text, 300, false)
  run.setHeightMode(text, 'Auto')
  run.select(text)
  const line = run.getHeight(text)
  // Makes sure that the text starts as one line, since the ratio at the end is counted in such
  // lines.
  expect(line).toBeLessThan(40)
  drag({ x: 300, y: line / 2 }, { x: 120, y: line / 2 }, { commandIsHeld: true })
  // Twice the height at 120 wide means that the words were wrapped. Had the text been scaled down,
  // the height would have shrunk.
  expect([run.getWidth(text), run.getHeight(text) / line]).toEqual([120, 2])
})

test('a small block can be moved by its middle, and a drag that comes back to where it began is no step', () => {
  const { run } = engine
  const shape = addShape(200, 200, 22, 44)
  run.setRotation(shape, 0.3)
  run.select(shape)
  run.addUndoStep()
  const middle = middleOf(engine, shape)
  drag(middle, { x: middle.x + 60, y: middle.y }, { commandIsHeld: true })
  // The width is checked as well: on a block only 22 wide the handles are close to the middle, and
  // the drag must not have taken hold of one.
  expect([run.getPositionX(shape), run.getWidth(shape)]).toEqual([260, 22])
  run.undo()
  // The top left corner, 11 left of the middle and 22 above it, turned by 0.3 about that middle.
  const corner = {
    x: middle.x - 11 * Math.cos(0.3) + 22 * Math.sin(0.3),
    y: middle.y - 11 * Math.sin(0.3) - 22 * Math.cos(0.3),
  }
  press(engine, corner, { timestamp: (clock += 1000), commandIsHeld: true })
  movePointer(engine, { x: 100, y: 100 })
  // Shows that the corner really was pulled; without this, a press that missed it would pass the
  // test too.
  expect(run.getWidth(shape)).toBeGreaterThan(22)
  release(engine, corner)
  // The newest step is still the one that made it.
  run.undo()
  // Undo removed the shape itself. Had the drag left a step, undo would have taken back that one
  // and the shape would still exist.
  expect(run.isValid(shape)).toBe(false)
})

test('edges and middles snap to what stands around them, and rotations to eighths of a turn', () => {
  const { run } = engine
  const [shape] = [addShape(100, 100), addShape(400, 300)]
  run.select(shape)
  const from = { x: 150, y: 125 }
  const at = (x: number, y: number): Vec2 => ({ x: from.x + x, y: from.y + y })
  // Moved by 297, the left edge comes to 397 and snaps to the other shape's edge at 400; with
  // command it stays at 397. Moved by 248, the shape's middle comes to 398 and snaps to the page's
  // at 400, so x is 350. With shift only the longer direction counts: 60 across, and the 20 down
  // are dropped.
  const cases: readonly (readonly [to: Vec2, keys: Keys, x: number, y: number])[] = [
    [at(297, 53), {}, 400, 153],
    [at(297, 53), { commandIsHeld: true }, 397, 153],
    // The middle of the page.
    [at(248, 148), {}, 350, 250],
    [at(60, 20), { shiftIsHeld: true }, 160, 100],
  ]
  run.addUndoStep()
  for (const [to, keys, x, y] of cases) {
    drag(from, to, keys)
    expect(boxOf(shape).slice(0, 2), JSON.stringify(to)).toEqual([x, y])
    run.undo()
    run.select(shape)
  }
  const handle = { x: 150, y: 176 }
  // Leads the handle around the shape's middle at 150, 125. It hangs straight below, at 90 degrees
  // on a screen whose y runs downwards, so the turn is added to 90.
  const turned = (degrees: number, keys?: Keys) => {
    const angle = ((90 + degrees) * Math.PI) / 180
    drag(handle, { x: 150 + 300 * Math.cos(angle), y: 125 + 300 * Math.sin(angle) }, keys)
    const rotation = (run.getRotation(shape) * 180) / Math.PI
    run.undo()
    return Math.round(rotation)
  }
  // 42 is near enough to 45 to snap, 20 is not near any eighth. Shift takes 20 to 15, and command
  // leaves 42 as it is.
  expect([turned(42), turned(20), turned(20, { shiftIsHeld: true }), turned(42, { commandIsHeld: true })]).toEqual([
    45, 20, 15, 42,
  ])
})

test('the edge that is pulled snaps, whichever way the block is turned', () => {
  const { run } = engine
  // A square, so that its box on screen is the same after every quarter turn, while the side that
  // faces right is another one of its own each time.
  const shape = addShape(100, 100, 60, 60)
  addShape(400, 300)
  run.select(shape)
  for (const quarters of [0, 1, 2, 3]) {
    run.setRotation(shape, (quarters * Math.PI) / 2)
    // Closed after turning, so that undo takes back the pull and keeps the turn.
    run.addUndoStep()
    drag({ x: 160, y: 130 }, { x: 397, y: 130 })
    expect(boxOf(shape), `${quarters} quarter turns`).toEqual([100, 100, 300, 60])
    run.undo()
  }
})

test('what is selected by a click, with keys, in groups and by a marquee', () => {
  const { run } = engine
  const [one, two, three] = [addShape(100, 100), addShape(300, 100), addShape(500, 400)]
  const group = run.group([one, two])
  const onOne = { x: 150, y: 125 }
  const onThree = { x: 550, y: 425 }
  const ground = { x: 700, y: 50 }
  const beside = { x: 900, y: 700 }
  const shift = { shiftIsHeld: true }
  // Each case goes on from the selection that the one before it left, so their order matters. A
  // click on a block in a group selects the group, and shift adds or removes. The marquee to 540,
  // 410 touches only the third shape and adds it. Button 1 keeps a selection that contains the
  // block under it, and otherwise selects that block.
  const cases: readonly (readonly [act: () => void, selected: readonly number[]])[] = [
    [() => click(onOne), [group]],
    [() => click(onThree, shift), [group, three]],
    [() => click(onOne, shift), [three]],
    [() => click(ground), [page]],
    [() => click(beside), []],
    [() => drag(ground, { x: 350, y: 120 }), [group]],
    [() => drag(ground, { x: 540, y: 410 }, shift), [group, three]],
    [() => press(engine, onThree, { button: 1 }), [group, three]],
    [() => click(beside), []],
    [() => press(engine, onThree, { button: 1 }), [three]],
  ]
  for (const [index, [act, expected]] of cases.entries()) {
    act()
    expect(selected(), `case ${index}`).toEqual(expected)
  }
  // Selecting alone makes no undo step.
  expect(run.canUndo()).toBe(false)

  run.setSelectionEnabled(three, false)
  click(onThree)
  // The click passes through to the page that lies below.
  expect(selected()).toEqual([page])

  // A template may leave only a part of a group to others.
  run.setRole('Adopter')
  // The group itself may not be selected in this role, so the first click already reaches the one
  // block that may.
  run.setScopeEnabled(one, 'editor/select', true)
  click(onOne)
  expect(selected()).toEqual([one])
})

test('locks, scopes, a cancelled press and a vanished block leave everything in its place', () => {
  const { run } = engine
  const [shape, other] = [addShape(100, 100), addShape(300, 300)]
  run.addUndoStep()
  const from = { x: 150, y: 125 }
  const to = { x: 250, y: 325 }
  run.setTransformLocked(shape, true)
  drag(from, to)
  run.setTransformLocked(shape, false)
  run.setGlobalScope('layer/move', 'Deny')
  drag(from, to)
  run.setGlobalScope('layer/move', 'Allow')
  expect(boxOf(shape)).toEqual([100, 100, 100, 50])

  run.select(other)
  press(engine, from, { timestamp: (clock += 1000) })
  movePointer(engine, to)
  // Here the right edge meets the other shape's left edge at 300 and the tops are level, so
  // snapping has nothing to add to the 100 and 200.
  expect(boxOf(shape)).toEqual([200, 300, 100, 50])
  expect(run.unstable_isInteractionHappening()).toBe(true)
  release(engine, to, { cancelled: true })
  // Cancelling also gives back the selection from before the press, not only the place.
  expect([boxOf(shape), selected(), run.unstable_isInteractionHappening()]).toEqual([
    [100, 100, 100, 50],
    [other],
    false,
  ])

  const steps = run.canUndo()
  press(engine, from, { timestamp: (clock += 1000) })
  movePointer(engine, to)
  // The block goes while it is being dragged. The move and the release that follow must neither
  // throw nor bring it back.
  run.destroy(shape)
  movePointer(engine, from)
  release(engine, from)
  expect([run.isValid(shape), run.canUndo()]).toEqual([false, steps])
})

test('a block goes over to the page on which it is dropped, and keeps to its constraints', () => {
  const { run } = engine
  run.setSize(page, 400, 600, 'Absolute', false)
  const second = run.create('page')
  run.setSize(second, 400, 600, 'Absolute', false)
  run.setPositionX(second, 450)
  run.appendChild(run.getParent(page), second)
  const shape = addShape(100, 100)
  // Its former page would cut it off.
  press(engine, { x: 150, y: 125 }, { timestamp: (clock += 1000) })
  // One drag, over to the second page and back again: the parent changes during the moves, not
  // only at the drop.
  for (const [x, parent] of [
    [651, second],
    [151, page],
  ] as const) {
    movePointer(engine, { x, y: 313 })
    expect(run.getParent(shape)).toBe(parent)
  }
  release(engine, { x: 150, y: 125 }, { cancelled: true })
  drag({ x: 150, y: 125 }, { x: 651, y: 313 })
  // The pointer went 501 across and 188 down, so the box goes from 100, 100 to 601, 288. It is
  // measured on screen, so the new page's own offset of 450 does not show.
  expect([run.getParent(shape), boxOf(shape)]).toEqual([second, [601, 288, 100, 50]])

  run.setMovementConstraint([], 0)
  // Half the block may stick out. The pointer asks for x 940, but the page ends at 850, so the
  // block stops at 800 with 50 of its 100 outside.
  run.setMovementConstraint(['graphic'], 0.5)
  drag({ x: 651, y: 313 }, { x: 990, y: 313 }, { commandIsHeld: true })
  expect(boxOf(shape)).toEqual([800, 288, 100, 50])
  // Now no part of this block may leave the page. The pointer asks for y -325 and the block stops
  // at 0; with one half allowed it would have been -25.
  run.setMovementConstraint([shape], 0)
  drag({ x: 850, y: 313 }, { x: 651, y: -300 }, { commandIsHeld: true })
  expect(boxOf(shape)).toEqual([601, 0, 100, 50])
})

test('a finger moves blocks, and scrolls on those that are locked', () => {
  const { run } = engine
  const shape = addShape(300, 300)
  const swipe = () => {
    drag(middleOf(engine, shape), { x: 450, y: 325 }, { isTouch: true, commandIsHeld: true })
    // The place on screen and the place in the scene: both grow when the block moves, only the
    // first when the view scrolls.
    return [boxOf(shape)[0], run.getPositionX(shape)]
  }
  expect(swipe()).toEqual([400, 400])
  run.setTransformLocked(shape, true)
  run.setPositionX(shape, 300)
  expect(swipe()).toEqual([400, 300])
})

test('two fingers scale and turn what lies between them, and else zoom the view', () => {
  const { run } = engine
  const shape = addShape(300, 300)
  run.select(shape)
  run.addUndoStep()
  const fingers = (x: number, y: number) => [
    { x: x - 20, y },
    { x: x + 20, y },
  ]
  const pinch = (place: Vec2, scale: number) => {
    // The change to 1.2 only sets where measuring begins, and the next one is compared with it:
    // 2.4 / 1.2 gives 2. With a single change nothing would be scaled.
    for (const [state, measured] of [
      [0, 1],
      [1, 1.2],
      [1, 1.2 * scale],
      [2, 1.2 * scale],
    ]) {
      send(engine, 'ozm/inputs/touchpinch', {
        timestamp: 0,
        state,
        scale: measured,
        touchPoints: fingers(place.x, place.y),
      })
      run.update()
    }
  }
  pinch({ x: 350, y: 325 }, 2)
  // Twice the size about the middle at 350, 325, which stays where it is.
  expect(boxOf(shape)).toEqual([250, 275, 200, 100])
  run.undo()
  // These fingers are off the shape, so the view zooms about 700, 200. The shape's corner goes to
  // 700 - 2 * 400 = -100 and 200 + 2 * 100 = 400.
  pinch({ x: 700, y: 200 }, 2)
  expect([boxOf(shape), run.getZoomLevel(run.findByType('scene')[0]!)]).toEqual([[-100, 400, 200, 100], 2])
})
