/*
 * Runs the pens to the end on small made-up pictures and checks the ink they leave, then checks
 * the snapping of colours on its own. A fixed seed makes each run repeat itself, so counts and
 * tones can be asserted. The pictures come from a function of the pixel position and are opaque
 * throughout.
 */
import { seededRandom } from 'basics/numbers'
import { expect, test } from 'vitest'
import { bottom, paletteInkTone, segmentFloats } from './InkBuffer'
import { simulatePens } from './simulatePens'
import { snapToAccent } from './snapToAccent'

const width = 160
const height = 100
type Color = readonly [red: number, green: number, blue: number]

function draw(colorAt: (x: number, y: number) => Color, palette = false) {
  const rgba = new Uint8ClampedArray(4 * width * height)
  for (let i = 0; i < width * height; i++) rgba.set([...colorAt(i % width, Math.floor(i / width)), 255], 4 * i)
  const pens = simulatePens(rgba, width, height, 1, palette, seededRandom(1))
  while (!pens.done) pens.advance(100)
  return pens.ink
}

const white: Color = [255, 255, 255]
const inSquare = (x: number, y: number) => x >= 20 && x < 60 && y >= 30 && y < 70

test('pens cover what is dark and leave the paper alone', () => {
  const ink = draw((x, y) => (inSquare(x, y) ? [20, 20, 20] : white))
  let near = 0
  for (let at = 0; at < ink.n * segmentFloats; at += segmentFloats) {
    // Undoes the scaling of stored segments, which count in picture heights from the centre: a
    // stored 0.1, -0.2 is pixel 90, 30.
    const [x, y] = [ink.segments[at]! * height + width / 2, (ink.segments[at + 1]! + 0.5) * height]
    // Six pixels of slack around the square, since strokes overshoot its edge.
    if (x > 14 && x < 66 && y > 24 && y < 76) near++
  }
  expect(ink.n).toBeGreaterThan(1000)
  expect(near / ink.n).toBeGreaterThan(0.97)
  expect(new Set(ink.pens.subarray(0, ink.n)).size).toBe(10)
})

test('an empty picture gives no ink and no lowest point', () => {
  const ink = draw(() => white)
  expect([ink.n, bottom(ink)]).toEqual([0, -1])
})

test('a picture that keeps its colours is drawn in shades of the accents and in ink', () => {
  const ink = draw((x, y) => (!inSquare(x, y) ? white : x < 40 ? [255, 120, 40] : [60, 60, 60]), true)
  // The tone is the eighth number of a segment. Strokes that stray onto the paper read a grey
  // there, so they add no third tone.
  const tones = new Set(Array.from({ length: ink.n }, (_, i) => ink.segments[i * segmentFloats + 7]!))
  const [red, green, blue] = snapToAccent(255, 120, 40)!
  expect([...tones].sort((a, b) => a - b)).toEqual([Math.fround(paletteInkTone), 4 + red * 65536 + green * 256 + blue])
})

test.each<[string, Color, Color | undefined]>([
  ['a grey has no accent', [120, 130, 140], undefined],
  ['a strong green', [0, 207, 160], [82, 183, 158]],
  ['a dark violet stays at least as light as two fifths', [40, 10, 90], [58, 47, 102]],
])('%s', (_, color, accent) => {
  expect(snapToAccent(...color)).toEqual(accent)
})
