/*
 * Paints three robots with a pencil and a brush between them, as flat grey shapes on a small
 * canvas. The robots share one routine and differ only in place and head; later shapes cover
 * earlier ones, so the order of calls within a figure matters.
 */
import type { Painting } from './paint'
import { fillDisc, fillPolygon, grey } from './shapes'

export const agents: Painting = {
  name: 'agents',
  width: 187,
  height: 116,
  format: 'png',
  // The figures keep clear of each other sideways: the first head ends at x 54, the pencil spans
  // 61 to 67 and the next head starts at 75.
  paint(canvas) {
    robot(canvas, 36, 44, 'round')
    robot(canvas, 93, 34, 'square')
    robot(canvas, 150, 44, 'wide')
    pencil(canvas, 64, 62)
    brush(canvas, 122, 60)
  },
}

type Head = 'round' | 'square' | 'wide'

function robot(canvas: CanvasRenderingContext2D, x: number, top: number, head: Head) {
  const [width, height, corner] = { round: [36, 34, 17], square: [36, 34, 7], wide: [42, 30, 12] }[head]
  // Each arcTo also draws the straight edge leading to its corner, and the last one ends where the
  // path began.
  const box = (left: number, y: number, w: number, h: number, radius: number, level: number) => {
    canvas.fillStyle = grey(level)
    canvas.beginPath()
    const [right, bottom] = [left + w, y + h]
    canvas.moveTo(left + radius, y)
    canvas.arcTo(right, y, right, bottom, radius)
    canvas.arcTo(right, bottom, left, bottom, radius)
    canvas.arcTo(left, bottom, left, y, radius)
    canvas.arcTo(left, y, right, y, radius)
    canvas.fill()
  }
  line(canvas, x, top, x, top - 10, 2, 0.05)
  fillDisc(canvas, x, top - 12, 3.4, grey(0.45))
  box(x - width / 2, top, width, height, corner, 0.05)
  // Lies on top of the dark head and leaves a frame of 4 at the sides and 7 above and below. The
  // eyes must follow it.
  box(x - width / 2 + 4, top + 7, width - 8, height - 14, corner * 0.6, 0.95)
  fillDisc(canvas, x - 6.5, top + height / 2, 2.9, grey(0.05))
  fillDisc(canvas, x + 6.5, top + height / 2, 2.9, grey(0.05))
  // The 116 is the painting's height, so the two must change together. Each body ends at y 114,
  // however high its head sits.
  box(x - 15, top + height + 3, 30, 116 - top - height - 5, 8, 0.5)
}

function pencil(canvas: CanvasRenderingContext2D, x: number, y: number) {
  line(canvas, x, y, x, y + 40, 6, 0.45)
  // As wide at its base as the shaft's line of 6, so the tip sits flush.
  fillPolygon(
    canvas,
    [
      { x: x - 3, y },
      { x: x + 3, y },
      { x, y: y - 9 },
    ],
    grey(0.05),
  )
}

function brush(canvas: CanvasRenderingContext2D, x: number, y: number) {
  line(canvas, x, y + 4, x, y + 42, 3, 0.05)
  canvas.fillStyle = grey(0.45)
  canvas.beginPath()
  canvas.moveTo(x, y - 13)
  // The control points are 8 off the axis, but the curve only bulges half as far, 4 on each side.
  // It ends at y + 4, where the handle starts.
  canvas.quadraticCurveTo(x + 8, y, x, y + 4)
  canvas.quadraticCurveTo(x - 8, y, x, y - 13)
  canvas.fill()
}

function line(
  canvas: CanvasRenderingContext2D,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  width: number,
  level: number,
) {
  canvas.strokeStyle = grey(level)
  canvas.lineWidth = width
  canvas.beginPath()
  canvas.moveTo(x0, y0)
  canvas.lineTo(x1, y1)
  canvas.stroke()
}
