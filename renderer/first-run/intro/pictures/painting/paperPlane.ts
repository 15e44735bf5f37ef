/*
 * Paints a folded plane as four shaded triangles behind which a looping trail of dots leads up.
 * The triangles share named corners, so moving one corner keeps neighbouring facets joined. No
 * random numbers are used.
 */
import type { Painting } from './paint'
import { alongCurve, fillDisc, fillPolygon, grey, type Point, shade } from './shapes'

const nose = { x: 530, y: 26 }
const leftTip = { x: 176, y: 140 }
const leftFold = { x: 302, y: 200 }
const keel = { x: 318, y: 322 }
const rightFold = { x: 350, y: 222 }
const rightTip = { x: 452, y: 290 }

const trail: readonly Point[] = [
  { x: 14, y: 352 },
  { x: 92, y: 372 },
  { x: 178, y: 336 },
  { x: 196, y: 270 },
  { x: 140, y: 252 },
  { x: 128, y: 312 },
  { x: 196, y: 352 },
  { x: 292, y: 330 },
]

export const paperPlane: Painting = {
  name: 'paper plane',
  width: 545,
  height: 386,
  format: 'jpeg',
  paint(canvas) {
    const dots = 58
    for (let i = 0; i < dots; i++) {
      // Dots are evenly spaced in the curve's parameter and stop one step short of its last point,
      // growing from radius 1.6 to nearly 3.8.
      const { x, y } = alongCurve(trail, i / dots)
      fillDisc(canvas, x, y, 1.6 + (2.2 * i) / dots, grey(0.3))
    }
    // The grey runs from `start` at `from` to `end` at `to`, which gives each facet its own fall
    // of light.
    const facet = (corners: readonly Point[], from: Point, to: Point, start: number, end: number) =>
      fillPolygon(
        canvas,
        corners,
        shade(canvas, from, to, [
          [0, start],
          [1, end],
        ]),
      )
    facet([nose, leftFold, keel], nose, keel, 0.2, 0.02)
    facet([nose, rightFold, keel], nose, keel, 0.34, 0.14)
    facet([nose, leftTip, leftFold], leftTip, nose, 0.8, 0.42)
    facet([nose, rightFold, rightTip], rightTip, nose, 0.72, 0.3)
  },
}
