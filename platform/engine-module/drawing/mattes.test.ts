/*
 * Cuts a red block by a group of a white and a black rectangle, exports the page in each matte
 * mode and checks single raw pixels. It then tries a matte inside itself, a matte in both
 * directions, and the removal of the red block.
 */
import type { MatteMode } from 'editor-kit/module'
import { expect, test } from 'vitest'
import { exportPicture, startEngine } from '../testing/startEngine'

test('a block shows where its matte lets it, and the matte is seen nowhere else', async () => {
  const { native, run } = await startEngine()
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 40, 10, undefined, false)
  const add = (color: readonly [number, number, number], width: number) => {
    const block = run.create('graphic')
    run.appendChild(page, block)
    run.setShape(block, run.createShape('rect'))
    run.setFill(block, run.createFill('color'))
    run.setFillColorRGBA(block, ...color, 1)
    run.setSize(block, width, 10, undefined, false)
    return block
  }
  const red = add([1, 0, 0], 40)
  // White ends up over x 0 to 10 and black over 10 to 30; from 30 on the matte is empty.
  const matte = run.group([add([1, 1, 1], 10), add([0, 0, 0], 20)])
  const [white, black] = run.getChildren(matte) as [number, number]
  run.setPositionX(black, 10)
  run.setPositionX(white, 0)
  /** On white, on black and beside the matte. */
  const isRedAt = async () => {
    const pixels = await exportPicture(native, page, 'application/octet-stream')
    // The green byte in row 5, byte 821 for x = 5. Red has none, but neither has black, so a matte
    // left visible at x = 20 would show up too.
    return [5, 20, 35].map((x) => pixels[(5 * 40 + x) * 4 + 1] === 0)
  }
  const seen: Record<string, readonly boolean[]> = {}
  for (const mode of ['Alpha', 'AlphaInverted', 'Luma', 'LumaInverted'] satisfies MatteMode[]) {
    run.setMatte(red, matte, mode)
    seen[mode] = await isRedAt()
  }
  expect(seen).toEqual({
    Alpha: [true, true, false],
    AlphaInverted: [false, false, true],
    Luma: [true, false, false],
    LumaInverted: [false, true, true],
  })
  expect(() => run.setMatte(white, matte, 'Alpha')).toThrow(
    'cannot be cut out by itself or by something that it stands in',
  )
  // The last round made the group red's matte; now red is asked to be the group's.
  run.setMatte(matte, red, 'Alpha')
  expect(await isRedAt()).toEqual([false, false, false])
  run.destroy(red)
  const left = await exportPicture(native, page, 'application/octet-stream')
  // The red byte at x = 20: zero, as the black rectangle is drawn again.
  expect(left[(5 * 40 + 20) * 4]).toBe(0)
})
