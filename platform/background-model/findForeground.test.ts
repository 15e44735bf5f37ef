import { expect, test } from 'vitest'
import { findForeground } from '.'

const side = 160

/** A ring with a spoke of two pixels on a ground that grows darker, with some grain. */
function drawRing(color: readonly number[], lightAt: (x: number, y: number) => number) {
  const data = new Uint8ClampedArray(side * side * 4)
  for (let index = 0; index < side * side; index++) {
    const [x, y] = [index % side, Math.floor(index / side)]
    const radius = Math.hypot(x - 80, y - 80)
    const isThing = (radius > 40 && radius < 60) || (y > 78 && y < 81 && radius < 50)
    const grain = ((index * 7919) % 7) - 3
    for (let channel = 0; channel < 3; channel++)
      data[index * 4 + channel] = (isThing ? color[channel] : lightAt(x, y)) + grain
    data[index * 4 + 3] = 255
  }
  return { width: side, height: side, data }
}

test.each<[string, readonly number[], (x: number, y: number) => number]>([
  ['dark on a ground that darkens to one side', [40, 60, 90], (x) => 240 - x / 2],
  ['light on a ground with a bright middle', [230, 90, 60], (x, y) => 150 - Math.hypot(x - 60, y - 50) / 2],
])('%s: the thing stays, with its hole and its thin parts', (_, color, lightAt) => {
  const mask = findForeground(drawRing(color, lightAt))
  const at = (x: number, y: number) => mask[y * side + x]
  const thing = [at(30, 80), at(80, 130), at(60, 79), at(100, 80)]
  const ground = [at(2, 2), at(150, 150), at(80, 60), at(80, 110), at(80, 12)]
  expect(Math.min(...thing)).toBeGreaterThan(225)
  expect(Math.max(...ground)).toBeLessThan(25)
})

test('a black thing on clear ground stays whole, and clear corners of a photo stay clear', () => {
  const cutOut = drawRing([8, 8, 8], () => 0)
  const rounded = drawRing([40, 60, 90], () => 230)
  for (let index = 0; index < side * side; index++) {
    const radius = Math.hypot((index % side) - 80, Math.floor(index / side) - 80)
    if (radius < 40 || radius > 60) cutOut.data.fill(0, index * 4, index * 4 + 4)
    if (radius > 95) rounded.data.fill(0, index * 4, index * 4 + 4)
  }
  for (const picture of [cutOut, rounded]) {
    const mask = findForeground(picture)
    expect([mask[80 * side + 30], mask[130 * side + 80]]).toEqual([255, 255])
    expect([mask[0], mask[2 * side + 2], mask[60 * side + 80]]).toEqual([0, 0, 0])
  }
})
