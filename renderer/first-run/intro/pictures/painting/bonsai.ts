/*
 * Paints a bonsai in a glazed pot from a few hand-placed curves and ellipses. Limbs are rows of
 * overlapping discs along a curve, and leaf pads are clumps of small discs. Depth comes from
 * painting order alone, both between the parts and within each one. The given random source places
 * bark lines and leaves, while the limbs, the pot and the clumps stay put.
 */
import type { Random } from '../../curves'
import type { Painting } from './paint'
import { alongCurve, fillDisc, grey, type Point, shade } from './shapes'

interface Limb {
  readonly spine: readonly Point[]
  /**
   * Radii in pixels at the foot and at the tip, not full widths.
   */
  readonly thick: number
  readonly thin: number
  /** How much wider it stands in the soil. */
  readonly flare?: number
}

/** A flat cloud of leaves, itself made of round clumps. */
interface Pad extends Point {
  readonly width: number
  readonly height: number
}

/**
 * The spine runs from the soil upward: the flare is added at its first point.
 */
const trunk: Limb = {
  spine: [
    { x: 262, y: 384 },
    { x: 236, y: 326 },
    { x: 262, y: 268 },
    { x: 316, y: 222 },
    { x: 304, y: 158 },
    { x: 268, y: 96 },
  ],
  thick: 26,
  thin: 6,
  flare: 13,
}

const branches: readonly Limb[] = [
  {
    spine: [
      { x: 258, y: 276 },
      { x: 206, y: 254 },
      { x: 150, y: 260 },
      { x: 104, y: 236 },
    ],
    thick: 8,
    thin: 3,
  },
  {
    spine: [
      { x: 312, y: 230 },
      { x: 360, y: 220 },
      { x: 402, y: 232 },
      { x: 440, y: 212 },
    ],
    thick: 8,
    thin: 3,
  },
  {
    spine: [
      { x: 304, y: 164 },
      { x: 250, y: 166 },
      { x: 196, y: 146 },
    ],
    thick: 6,
    thin: 3,
  },
  {
    spine: [
      { x: 308, y: 176 },
      { x: 350, y: 146 },
      { x: 386, y: 140 },
    ],
    thick: 6,
    thin: 3,
  },
]

const pads: readonly Pad[] = [
  { x: 106, y: 222, width: 88, height: 34 },
  { x: 428, y: 196, width: 86, height: 34 },
  { x: 180, y: 128, width: 66, height: 28 },
  { x: 388, y: 114, width: 62, height: 27 },
  { x: 264, y: 62, width: 86, height: 40 },
]

export const bonsai: Painting = {
  name: 'bonsai',
  width: 528,
  height: 462,
  format: 'jpeg',
  // The trunk hides the feet of the branches, the pot hides the foot of the trunk, and the pads
  // cover the branch tips.
  paint(canvas, random) {
    for (const branch of branches) paintLimb(canvas, branch, random)
    paintLimb(canvas, trunk, random)
    paintPot(canvas)
    for (const pad of pads) paintPad(canvas, pad, random)
  },
}

function paintPot(canvas: CanvasRenderingContext2D) {
  // Spans exactly the rim's width, and the body below uses it too, so the bright streak near x 205
  // runs through both.
  const glaze = shade(canvas, { x: 146, y: 0 }, { x: 390, y: 0 }, [
    [0, 0.3],
    [0.14, 0.52],
    [0.24, 0.8],
    [0.36, 0.5],
    [0.7, 0.2],
    [1, 0.06],
  ])
  canvas.fillStyle = shade(canvas, { x: 0, y: 362 }, { x: 0, y: 380 }, [
    [0, 0.5],
    [1, 0.2],
  ])
  canvas.beginPath()
  // Half an ellipse from π to 2π is its upper half, as y grows downward: a mound of soil that
  // peaks at y 364.
  canvas.ellipse(266, 379, 96, 15, 0, Math.PI, 2 * Math.PI)
  canvas.fill()
  // Wipes out the trunk's foot, which reaches down to y 423. Without this it would show in the gap
  // between the rim's lower edge at 393 and the body at 398.
  canvas.fillStyle = grey(1)
  canvas.fillRect(146, 379, 244, 40)
  canvas.fillStyle = glaze
  canvas.fillRect(146, 379, 244, 14)
  canvas.beginPath()
  canvas.moveTo(160, 398)
  canvas.lineTo(376, 398)
  canvas.quadraticCurveTo(370, 440, 344, 445)
  canvas.lineTo(192, 445)
  canvas.quadraticCurveTo(166, 440, 160, 398)
  canvas.fill()
  canvas.fillStyle = grey(0.08)
  canvas.fillRect(196, 448, 36, 8)
  canvas.fillRect(304, 448, 36, 8)
}

/** Rounded by a light side, with bark that runs along it. */
function paintLimb(canvas: CanvasRenderingContext2D, { spine, thick, thin, flare = 0 }: Limb, random: Random) {
  // The trunk starts at 6 + 20 + 13 = 39 and is down to about 14.7 halfway up. The flare is gone
  // after the first sixth.
  const radiusAt = (t: number) => thin + (thick - thin) * (1 - t) ** 1.2 + flare * Math.max(0, 1 - 6 * t) ** 2
  const stroke = (offset: number, size: number, level: number, from = 0, to = 1) => {
    for (let t = from; t <= to; t += 0.004) {
      const { x, y } = alongCurve(spine, t)
      const ahead = alongCurve(spine, t + 0.01)
      // The 1 avoids a division by zero where both points coincide.
      const length = Math.hypot(ahead.x - x, ahead.y - y) || 1
      const radius = radiusAt(t)
      // Offsets count in radii, so shading narrows with the limb. On a limb going straight up, a
      // negative offset lies to the left.
      const side = offset * radius
      fillDisc(
        canvas,
        x - ((ahead.y - y) / length) * side,
        y + ((ahead.x - x) / length) * side,
        size * radius,
        grey(level),
      )
    }
  }
  // From dark to light, each pass narrower: the first covers -1 to 1 across the limb, the next
  // -0.93 to 0.43 and the last -0.78 to -0.06. The dark rim left over makes it look round.
  stroke(0, 1, 0.05)
  stroke(-0.25, 0.68, 0.4)
  stroke(-0.42, 0.36, 0.74)
  for (let line = 0; line < 12; line++) {
    const from = 0.8 * random()
    stroke(1.5 * random() - 0.9, 0.07, 0.08, from, from + 0.1 + 0.2 * random())
  }
}

function paintPad(canvas: CanvasRenderingContext2D, { x, y, width, height }: Pad, random: Random) {
  const clumps = Array.from({ length: 17 }, (_, i) => {
    // Multiples of a fixed fraction spread the clumps evenly without using random. The first has
    // across -1, room 0.39 and up -0.12.
    const across = ((i * 0.7549) % 1) * 2 - 1
    // The 0.92 keeps some room at the ends, so the outermost clumps don't all sit on one line.
    const room = Math.sqrt(1 - (0.92 * across) ** 2)
    // Highest first, so that lower clumps overlap those above them.
    return { across, up: room * (1.3 * ((i * 0.5698) % 1) - 0.3), size: 0.36 + 0.16 * room }
  }).sort((a, b) => b.up - a.up)
  for (const { across, up, size } of clumps) {
    const [clumpX, clumpY] = [x + across * width * 0.86, y - up * height * 0.8]
    const radius = size * height * 1.25
    // A dark disc, slightly larger and lower than the clump, sets it off from the clumps behind.
    fillDisc(canvas, clumpX, clumpY + 1.5, radius * 1.05, grey(0.06))
    for (let leaf = 0; leaf < 130; leaf++) {
      const angle = 2 * Math.PI * random()
      // The square root keeps leaves from crowding at the centre.
      const reach = Math.sqrt(random())
      const [dx, dy] = [Math.cos(angle) * reach, Math.sin(angle) * reach]
      // Lit from above and a little from the left: 0.64 at the centre and 0.18 at the lowest
      // point, each give or take 0.1.
      const light = 0.64 - 0.46 * dy - 0.2 * dx + 0.2 * (random() - 0.5)
      fillDisc(canvas, clumpX + dx * radius * 1.12, clumpY + dy * radius, 1.2 + 1.3 * random(), grey(light * 0.95))
    }
  }
}
