/*
 * Paints two koi between ripples at the left and right of the picture. A fish is given as a curved
 * spine and a breadth; paintFish makes from them a function that maps places along and across the
 * body to canvas points, so body, side fins, scales and head follow the bend without knowing the
 * curve. Later shapes cover earlier ones, so the order matters: ripples first, then for each fish
 * the fins, tail, body, scales and head. Both fish draw on one random sequence, a number for each
 * scale.
 */
import type { Random } from '../../curves'
import type { Painting } from './paint'
import { alongCurve, fillDisc, grey, type Point, shade } from './shapes'

interface Fish {
  /** From the mouth to the root of the tail. */
  readonly spine: readonly Point[]
  /**
   * Half the body's width where it is widest, because `across` runs from -1 to 1.
   */
  readonly breadth: number
  /** Where dark patches lie: along the body, across it, and their size. */
  readonly patches: readonly (readonly [along: number, across: number, size: number])[]
  /** Lightness of the scales. */
  readonly skin: number
}

/**
 * The second spine is the first after a half turn about the picture's centre: (200, 150) becomes
 * (735 - 200, 520 - 150) = (535, 370). Moving a point of one needs the same turn for the other to
 * keep them matched.
 */
const fish: readonly Fish[] = [
  {
    spine: [
      { x: 200, y: 150 },
      { x: 284, y: 114 },
      { x: 386, y: 122 },
      { x: 472, y: 172 },
      { x: 536, y: 236 },
    ],
    breadth: 47,
    patches: [
      [0.2, 0.3, 0.8],
      [0.42, -0.25, 0.9],
      [0.66, 0.2, 0.75],
      [0.86, -0.1, 0.6],
    ],
    skin: 0.93,
  },
  {
    spine: [
      { x: 535, y: 370 },
      { x: 451, y: 406 },
      { x: 349, y: 398 },
      { x: 263, y: 348 },
      { x: 199, y: 284 },
    ],
    breadth: 45,
    patches: [],
    skin: 0.5,
  },
]

export const koi: Painting = {
  name: 'koi',
  width: 735,
  height: 520,
  format: 'jpeg',
  paint(canvas, random) {
    paintRipples(canvas)
    for (const one of fish) paintFish(canvas, one, random)
  },
}

function paintRipples(canvas: CanvasRenderingContext2D) {
  // Stays set for the later strokes too, so fin rays and gill lines also get round ends.
  canvas.lineCap = 'round'
  // Angles are in radians, clockwise from the right: the first two arcs lie around π, at the left,
  // the others around 0, at the right.
  for (const [x, y, radius, from, to] of [
    [368, 260, 352, 2.62, 3.5],
    [368, 260, 330, 2.74, 3.36],
    [368, 260, 352, -0.52, 0.36],
    [368, 260, 330, -0.4, 0.22],
  ]) {
    canvas.strokeStyle = grey(0.5)
    canvas.lineWidth = 4
    canvas.beginPath()
    canvas.ellipse(x, y, radius, radius * 0.7, 0, from, to)
    canvas.stroke()
  }
}

/** A place on the fish: `along` 0 at the mouth, 1 at the tail; `across` -1 to 1 between its sides. */
type Place = (along: number, across: number) => Point

/**
 * The share of the full breadth at a place: 0 at the mouth, 1 near 0.3 and about 0.32 at the tail.
 * The snout factor rounds off the first tenth. `along` must not be negative, as its fractional
 * power would be NaN.
 */
function breadthAt(along: number): number {
  const snout = Math.sqrt(1 - Math.max(0, 1 - along / 0.1) ** 2)
  return snout * (0.2 + 0.8 * Math.sin(Math.PI * Math.min(1, 0.22 + 0.74 * along ** 0.8)) ** 0.9)
}

function paintFish(canvas: CanvasRenderingContext2D, { spine, breadth, patches, skin }: Fish, random: Random) {
  const place: Place = (along, across) => {
    const here = alongCurve(spine, along)
    // The direction of the spine comes from two points close by. At the mouth and tail alongCurve
    // clamps one of them, which still leaves a usable direction.
    const [back, ahead] = [alongCurve(spine, along - 0.01), alongCurve(spine, along + 0.01)]
    const length = Math.hypot(ahead.x - back.x, ahead.y - back.y) || 1
    const side = across * breadth * breadthAt(along)
    return { x: here.x - ((ahead.y - back.y) / length) * side, y: here.y + ((ahead.x - back.x) / length) * side }
  }
  // Fins go under the body, which hides their roots at 0.85; an `across` beyond 1 reaches out into
  // the water.
  for (const side of [-1, 1]) {
    paintFan(canvas, place(0.29, 0.85 * side), place(0.4, 2.25 * side), place(0.49, 1.45 * side))
    paintFan(canvas, place(0.64, 0.85 * side), place(0.75, 2.1 * side), place(0.8, 1.5 * side))
  }
  paintTail(canvas, spine, breadth)
  paintBody(canvas, place, skin)
  // A patch has a wavy edge with five lobes: with size 0.8 and breadth 47 its radius swings
  // between about 19.6 and 27.1. Without patches this is false everywhere and the fish keeps its
  // plain skin.
  const dark = (x: number, y: number) =>
    patches.some(([along, across, size]) => {
      const centre = place(along, across)
      return (
        Math.hypot(x - centre.x, y - centre.y) <
        size * breadth * (0.62 + 0.1 * Math.sin(5 * Math.atan2(y - centre.y, x - centre.x)))
      )
    })
  paintScales(canvas, place, (x, y) => (dark(x, y) ? 0.1 : skin), breadth, random)
  paintHead(canvas, place, breadth, skin)
}

/** A fin that opens from its root to a round edge, on rays. */
function paintFan(canvas: CanvasRenderingContext2D, root: Point, from: Point, to: Point) {
  const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }
  const edge = (t: number) => {
    // The chord between the two corners is pushed away from the root, by nothing at its ends and
    // by 1.225 times in the middle.
    const bulge = 1 + 0.9 * t * (1 - t)
    const x = from.x + (to.x - from.x) * t
    const y = from.y + (to.y - from.y) * t
    return { x: root.x + (x - root.x) * bulge, y: root.y + (y - root.y) * bulge }
  }
  canvas.fillStyle = shade(canvas, root, middle, [
    [0, 0.5],
    [1, 0.76],
  ])
  canvas.beginPath()
  canvas.moveTo(root.x, root.y)
  for (let i = 0; i <= 16; i++) corner(canvas, edge(i / 16))
  canvas.fill()
  canvas.strokeStyle = grey(0.12)
  canvas.lineWidth = 2.2
  for (let ray = 0; ray <= 5; ray++) {
    const end = edge(ray / 5)
    canvas.beginPath()
    canvas.moveTo(root.x, root.y)
    canvas.lineTo(root.x + 0.94 * (end.x - root.x), root.y + 0.94 * (end.y - root.y))
    canvas.stroke()
  }
}

function paintTail(canvas: CanvasRenderingContext2D, spine: readonly Point[], breadth: number) {
  const root = alongCurve(spine, 0.985)
  const before = alongCurve(spine, 0.92)
  // The tail continues the direction in which the spine ends, so it turns with the fish.
  const angle = Math.atan2(root.y - before.y, root.x - before.x)
  for (const side of [-1, 1]) {
    const at = (reach: number, turn: number) => ({
      x: root.x + reach * breadth * Math.cos(angle + side * turn),
      y: root.y + reach * breadth * Math.sin(angle + side * turn),
    })
    // Two mirrored lobes; their inner corners lie 0.06 radians either side of the axis, which
    // leaves a narrow notch.
    paintFan(canvas, root, at(2.5, 0.62), at(1.5, 0.06))
  }
}

function paintBody(canvas: CanvasRenderingContext2D, place: Place, skin: number) {
  // Goes down one side to the tail and back up the other, filling with the colour set before the
  // call.
  const outline = (scale: number) => {
    canvas.beginPath()
    for (let i = 0; i <= 60; i++) corner(canvas, place(i / 60, scale))
    for (let i = 60; i >= 0; i--) corner(canvas, place(i / 60, -scale))
    canvas.closePath()
    canvas.fill()
  }
  canvas.fillStyle = grey(0.05)
  // The dark shape must come first: the narrower light one leaves its edge as an outline.
  outline(1.07)
  canvas.fillStyle = grey(skin)
  outline(0.94)
}

/**
 * The first lineTo after beginPath only sets the starting point, so outlines need no moveTo.
 */
const corner = (canvas: CanvasRenderingContext2D, { x, y }: Point) => canvas.lineTo(x, y)

function paintScales(
  canvas: CanvasRenderingContext2D,
  place: Place,
  levelAt: (x: number, y: number) => number,
  breadth: number,
  random: Random,
) {
  const rows = 19
  // From tail to head, so that each row overlaps the one behind it.
  for (let row = rows; row >= 0; row--) {
    const along = 0.24 + (0.74 * row) / rows
    const count = 7
    for (let column = 0; column < count; column++) {
      // Odd rows shift by half a column, so scales sit between those of the next row: even rows
      // start at about -0.85, odd ones at -0.72.
      const across = ((column + (row % 2) / 2 + 0.25) / count) * 1.84 - 0.92
      if (Math.abs(across) > 0.9) continue
      const { x, y } = place(along, across)
      const radius = 0.2 * breadth * (0.35 + 0.65 * breadthAt(along))
      fillDisc(canvas, x, y, radius, grey(0.12))
      // The lighter, smaller disc sits slightly toward the head and leaves a dark crescent on the
      // tail side.
      const lit = place(along - 0.008, across)
      const shade = 1 - 0.3 * Math.abs(across) ** 2
      // The level is looked up at the scale's centre, so a scale is wholly dark or light, and it
      // dims toward the flanks.
      fillDisc(canvas, lit.x, lit.y, radius * 0.84, grey((levelAt(x, y) + 0.06 * random()) * shade))
    }
  }
}

function paintHead(canvas: CanvasRenderingContext2D, place: Place, breadth: number, skin: number) {
  canvas.fillStyle = grey(skin)
  canvas.beginPath()
  // Covers the front of the first row of scales, which starts at the same 0.24.
  for (let i = 0; i <= 20; i++) corner(canvas, place((0.24 * i) / 20, 0.93))
  for (let i = 20; i >= 0; i--) corner(canvas, place((0.24 * i) / 20, -0.93))
  canvas.fill()
  canvas.strokeStyle = grey(0.08)
  canvas.lineWidth = 3
  canvas.beginPath()
  // The gill line bows toward the tail: 0.245 along in the middle, 0.195 at both ends.
  for (let i = -10; i <= 10; i++) corner(canvas, place(0.245 - 0.05 * (i / 10) ** 2, 0.093 * i))
  canvas.stroke()
  for (const side of [-1, 1]) {
    const eye = place(0.1, 0.68 * side)
    fillDisc(canvas, eye.x, eye.y, 0.12 * breadth, grey(0.03))
    const [from, to, end] = [place(0.01, 0.5 * side), place(0.0, 1.2 * side), place(0.05, 1.6 * side)]
    canvas.beginPath()
    canvas.moveTo(from.x, from.y)
    canvas.quadraticCurveTo(to.x, to.y, end.x, end.y)
    canvas.stroke()
  }
}
