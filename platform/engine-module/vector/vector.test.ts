/*
 * Plays mouse events into a started engine and reads positions, path strings and modes back
 * through its public calls, so that input, path editing and the block's placement are tested
 * together. Each test opens its own triangle, which is already selected and in the vector mode.
 * Places given to the drags are those of the scene.
 */
import { expect, test } from 'vitest'
import { startEngine, type TestEngine } from '../testing/startEngine'
import { nearestOn } from './editPath'
import { corner } from './VectorPath'

/** A triangle of 100 × 100 at 50, 50 under a view in which the scene's origin is the middle of the canvas. */
async function openTriangle() {
  const engine = await startEngine()
  const { run } = engine
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.setSize(page, 400, 400, undefined, false)
  const block = run.create('graphic')
  const shape = run.createShape('vector_path')
  // With the block at 50, 50 the corners lie at (50, 50), (150, 50) and (50, 150) in the scene,
  // which is where the tests press.
  run.setString(shape, 'shape/vector_path/path', 'M0 0L100 0L0 100Z')
  run.setShape(block, shape)
  run.setFill(block, run.createFill('color'))
  run.appendChild(page, block)
  run.setPositionX(block, 50)
  run.setPositionY(block, 50)
  const [camera] = run.findByType('camera') as [number]
  for (const side of ['width', 'height']) run.setFloat(camera, `camera/resolution/${side}`, 400)
  run.setPositionX(camera, 0)
  run.setPositionY(camera, 0)
  run.select(block)
  run.setEditMode('Vector', '')
  // Closes the set-up as a step of its own, so that an undo in a test takes back the drag and not
  // the triangle.
  run.addUndoStep()
  return { engine, block, shape }
}

/** Presses at a place of the scene, and lets go there or at another one. */
function drag({ native, run }: TestEngine, from: readonly [number, number], to = from): void {
  const internal = run.getInternalAPI()
  // Half of the camera's resolution of 400 leads from the scene to the canvas: (50, 50) is pressed
  // at (250, 250).
  const record = ([x, y]: readonly [number, number], state: 0 | 1) => ({
    position: { x: x + 200, y: y + 200 },
    isTouch: false,
    timestamp: 0,
    button: 0,
    state,
    shiftIsHeld: false,
    commandIsHeld: false,
    altIsHeld: false,
    cancelled: false,
  })
  const send = (name: string, argument: unknown) => internal.ozmExecute(name, argument, (result) => result.delete())
  // Without a second place the move covers no distance, and the three events amount to a click.
  for (const [name, argument] of [
    ['ozm/inputs/mousebutton', record(from, 1)],
    ['ozm/inputs/mousemove', record(to, 1)],
    ['ozm/inputs/mousebutton', record(to, 0)],
  ] as const) {
    send(name, argument).delete()
    // Lets the engine work off each event before the next one is sent.
    native.update()
  }
  internal.delete()
}

test('a node that is pulled takes the frame with it, and the rest of the path stays on the page', async () => {
  const { engine, block, shape } = await openTriangle()
  const { run } = engine
  expect(run.hasSelectedVectorNode()).toBe(false)
  drag(engine, [50, 50], [30, 70])
  expect(run.hasSelectedVectorNode()).toBe(true)
  const frame = () => [run.getPositionX(block), run.getPositionY(block), run.getWidth(block), run.getHeight(block)]
  // The corners are now (30, 70), (150, 50) and (50, 150), so the frame spans 30 to 150 across and
  // 50 to 150 down. In the path everything is counted from the frame's new corner: (30, 70)
  // becomes 0 20, and (150, 50) becomes 120 0.
  expect(frame()).toEqual([30, 50, 120, 100])
  expect(run.getString(shape, 'shape/vector_path/path')).toBe('M0 20L120 0L20 100L0 20Z')
  run.undo()
  expect(frame()).toEqual([50, 50, 100, 100])
})

test('a node that is taken hold of a little beside does not jump, and long lines are met everywhere', async () => {
  const { engine, block } = await openTriangle()
  const { run } = engine
  // The press is 5 pixels from the node, within reach. The node moves by the pointer's way, -20
  // and 20, and lands on x 30; had it jumped to the pointer, x would be 34 and the width 116.
  drag(engine, [54, 47], [34, 67])
  expect([run.getPositionX(block), run.getPositionY(block), run.getWidth(block)]).toEqual([30, 50, 120])
  const line = [{ nodes: [corner({ x: 0, y: 0 }), corner({ x: 1000, y: 0 })], isClosed: false }]
  // The nearest place is straight across at x 515. Being off by 0.2 along the line would already
  // give a distance of 3.01.
  const { distance, on } = nearestOn(line, { x: 515, y: 3 })
  expect([distance.toFixed(2), on.x.toFixed(0)]).toEqual(['3.00', '515'])
})

test('other shapes become paths with their first change, and their corners nodes', async () => {
  const { engine, block } = await openTriangle()
  const { run } = engine
  run.setShape(block, run.createShape('polygon'))
  expect(run.getType(run.getShape(block))).toContain('polygon')
  // The polygon's top corner is in the middle of the frame's upper edge.
  drag(engine, [100, 50], [100, 30])
  const shape = run.getShape(block)
  expect(run.getType(shape)).toContain('vector_path')
  // Five corners: the last L leads back to the start before Z.
  expect(run.getString(shape, 'shape/vector_path/path').match(/[A-Z]/g)!.join('')).toBe('MLLLLLZ')
})

test('clicks add, round and remove nodes by the tool that is chosen', async () => {
  const { engine, shape } = await openTriangle()
  const { run } = engine
  // The closing line counts as well, so the untouched triangle would read MLLL.
  const nodes = () => run.getString(shape, 'shape/vector_path/path').match(/[MLC]/g)!.join('')
  run.setVectorEditAddMode(true)
  // The middle of the upper edge is 50 away from both corners, so the line is hit and not a node.
  drag(engine, [100, 50])
  expect([run.getVectorEditAddMode(), run.hasSelectedVectorNode(), nodes()]).toEqual([true, true, 'MLLLL'])
  run.setVectorEditBendMode(true)
  drag(engine, [50, 150])
  // Rounding a node gives it handles on both sides, which turns the two lines that meet in it into
  // curves.
  expect([run.getVectorEditAddMode(), nodes()]).toEqual([false, 'MLLCC'])
  expect(run.getSelectedVectorNodeMirrorMode()).toBe(1)
  run.setVectorEditDeleteMode(true)
  drag(engine, [100, 50])
  expect(nodes()).toEqual('MLCC')
  // Beside the path but within the block's frame: the click only drops the selection, and mode and
  // tool stay.
  drag(engine, [120, 120])
  expect([run.getEditMode(), run.getVectorEditDeleteMode()]).toEqual(['Vector', true])
  // Outside the frame the path takes no press; the mode ends, and the tool with it.
  drag(engine, [190, 190])
  expect([run.getEditMode(), run.getVectorEditDeleteMode()]).toEqual(['Transform', false])
})
