/*
 * Paints a raked garden in slight perspective: furrows across the field, rings around stones, then
 * the stones. One function of the height in the picture sets the distance between furrows, the
 * line width and the gap between rings, so all shrink together toward the back. Each layer covers
 * the one before.
 */
import type { Painting } from './paint'
import { fillPolygon, grey, type Point } from './shapes'

/** A stone in the sand, seen from a little above, and how many rings are raked around it. */
interface Stone extends Point {
  /**
   * Half the stone's breadth: its outline reaches from -0.98 to 1 times this.
   */
  readonly width: number
  /**
   * A unit for the outline, which reaches from -0.22 to 1.3 times this above its base.
   */
  readonly height: number
  readonly rings: number
}

const stones: readonly Stone[] = [
  { x: 150, y: 120, width: 47, height: 62, rings: 6 },
  { x: 218, y: 146, width: 26, height: 26, rings: 4 },
  { x: 356, y: 212, width: 38, height: 36, rings: 5 },
]

const flatness = 0.42
const field = { left: 8, right: 465, top: 78, bottom: 306 }

export const rakedSand: Painting = {
  name: 'raked sand',
  width: 473,
  height: 316,
  format: 'jpeg',
  paint(canvas) {
    rakeField(canvas)
    for (const stone of stones) rakeRings(canvas, stone)
    // A second pass, because the cleared ground around the second stone reaches over part of the
    // first.
    for (const stone of stones) paintStone(canvas, stone)
  },
}

/** The gap between two furrows: they close up toward the back of the garden. */
const gapAt = (y: number) => 5 + (9 * (y - field.top)) / (field.bottom - field.top)

function rakeField(canvas: CanvasRenderingContext2D) {
  // The step grows with y, from 5 at the top toward 14 at the bottom.
  for (let y = field.top; y < field.bottom; y += gapAt(y)) {
    // Narrows the field toward the back: 62 on both sides at the top, nearly nothing at the front.
    const inset = 62 * (1 - (y - field.top) / (field.bottom - field.top))
    canvas.beginPath()
    for (let x = field.left + inset; x <= field.right - inset; x += 3)
      canvas.lineTo(x, y + 2.4 * Math.sin(x / 34 + y / 60))
    furrow(canvas, y)
  }
}

/**
 * Strokes the path the caller has just built; `y` only sets its width.
 */
function furrow(canvas: CanvasRenderingContext2D, y: number) {
  canvas.lineCap = 'round'
  canvas.lineWidth = 0.3 * gapAt(y)
  canvas.strokeStyle = grey(0.36)
  canvas.stroke()
}

function rakeRings(canvas: CanvasRenderingContext2D, { x, y, width, rings }: Stone) {
  const gap = gapAt(y) * 1.15
  const ellipse = (radius: number) => {
    canvas.beginPath()
    canvas.ellipse(x, y, radius, radius * flatness, 0, 0, 2 * Math.PI)
  }
  // Clears the straight furrows to half a gap beyond the outermost ring. For the first stone the
  // gap is about 7.7, so the radius is 47 + 6.55 × 7.7, about 97.
  ellipse(width + (rings + 0.55) * gap)
  canvas.fillStyle = grey(1)
  canvas.fill()
  for (let ring = rings; ring > 0; ring--) {
    ellipse(width + ring * gap)
    furrow(canvas, y)
  }
}

function paintStone(canvas: CanvasRenderingContext2D, { x, y, width, height }: Stone) {
  // Canvas y grows downward, so `up` is subtracted.
  const at = (across: number, up: number) => ({ x: x + across * width, y: y + 0.3 * width * flatness - up * height })
  canvas.fillStyle = grey(0.12)
  canvas.beginPath()
  canvas.ellipse(x + 0.16 * width, y + 0.2 * width * flatness, 1.12 * width, 0.8 * width * flatness, 0, 0, 2 * Math.PI)
  canvas.fill()
  fillPolygon(
    canvas,
    [
      at(-0.98, 0),
      at(-0.9, 0.5),
      at(-0.42, 1.12),
      at(0.2, 1.3),
      at(0.72, 0.86),
      at(1, 0.24),
      at(0.84, -0.1),
      at(0.1, -0.22),
      at(-0.7, -0.14),
    ],
    grey(0.04),
  )
  // The lighter faces leave parts of the dark silhouette bare, which read as edges.
  fillPolygon(canvas, [at(-0.86, 0.46), at(-0.42, 1.04), at(0.16, 1.2), at(-0.06, 0.72)], grey(0.86))
  fillPolygon(
    canvas,
    [at(-0.88, 0.38), at(-0.08, 0.64), at(-0.16, -0.08), at(-0.68, -0.04), at(-0.9, 0.04)],
    grey(0.48),
  )
  fillPolygon(canvas, [at(0.02, 0.68), at(0.24, 1.14), at(0.66, 0.8), at(0.56, 0.5)], grey(0.56))
}
