/*
 * Combines squares through the engine's operations and checks the place, size, colour and stacking
 * of the result, then the messages of the refused cases. Squares sit at the upper edge of one
 * page, so only x and size matter.
 */
import { expect, test } from 'vitest'
import { startEngine } from '../testing/startEngine'

test('shapes are combined in the place and with the look of the one at the back', async () => {
  const { run } = await startEngine()
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  run.setSize(page, 500, 500, undefined, false)
  const square = (x: number, size = 100) => {
    const block = run.create('graphic')
    run.setShape(block, run.createShape('rect'))
    run.setFill(block, run.createFill('color'))
    run.appendChild(page, block)
    run.setSize(block, size, size, undefined, false)
    run.setPositionX(block, x)
    return block
  }
  const ground = square(0)
  const [left, right] = [square(100), square(150)]
  run.setFillSolidColor(left, 1, 0, 0, 1)
  // A quarter turn leaves the square's box at 150 to 250, so the union with 100 to 200 is 150
  // wide.
  run.setRotation(right, Math.PI / 2)
  expect(run.isCombinable([left, page])).toBe(false)
  // Given front first, to show that the scene's order and not the list's decides which look is
  // kept.
  const made = run.combine([right, left], 'Union')
  expect(run.getChildren(page)).toEqual([ground, made])
  expect([run.getPositionX(made), run.getWidth(made), run.getHeight(made)]).toEqual([100, 150, 100])
  expect(run.getFillSolidColor(made).r).toBe(1)
  expect(run.isValid(left) || run.isValid(right)).toBe(false)

  // `far` doesn't touch `ground`, and `inner` lies wholly within it.
  const far = square(400, 20)
  const inner = square(10, 20)
  const refusals = [
    [[ground, far], 'Intersection', 'Result is an empty shape.'],
    [[ground, far], 'Difference', 'Difference has no visible effect.'],
    [[ground, inner], 'Union', 'Union has no visible effect.'],
    [[ground, inner], 'Add' as 'Union', 'Blocks cannot be combined by "Add".'],
  ] as const
  for (const [ids, operation, message] of refusals) expect(() => run.combine(ids, operation)).toThrow(message)
})
