/*
 * Builds the SVG path of a wavy closed ring from points around a centre, joined by cubic curves.
 * Equal arguments give an equal path, so a caller animates the ring by raising `time`.
 */
import type { Point } from 'basics/geometry'
import { inTurn } from 'basics/lists'

const pointCount = 64
const centre = 100

/** One closed ring, 200 units wide, as a hand might draw it at that time; a retrace runs a little beside its ring. */
export function inkRingPath(phase: number, time: number, retrace: boolean): string {
  const points = Array.from({ length: pointCount }, (_, i) =>
    pointAt((2 * Math.PI * i) / pointCount, phase, time, retrace),
  )
  // Each curve leaves and arrives along the line between its end's neighbours, which keeps the
  // joins smooth. The neighbours wrap around: point 0 needs index -1, point 63 needs 64 and 65.
  const curves = points.map((point, i) => {
    const [before, next, after] = [inTurn(points, i - 1), inTurn(points, i + 1), inTurn(points, i + 2)]
    const leaving = { x: point.x + (next.x - before.x) / 6, y: point.y + (next.y - before.y) / 6 }
    const arriving = { x: next.x - (after.x - point.x) / 6, y: next.y - (after.y - point.y) / 6 }
    return `C${write(leaving)} ${write(arriving)} ${write(next)}`
  })
  return `M${write(inTurn(points, 0))}${curves.join('')}Z`
}

function pointAt(angle: number, phase: number, time: number, retrace: boolean): Point {
  // Whole multiples of the angle make the ring meet itself after a turn. The radius stays below 85
  // + 9.5 + 2 = 96.5, inside the 200 unit square.
  const radius =
    85 +
    4.2 * Math.sin(3 * angle + phase + time) +
    3.3 * Math.sin(7 * angle - phase + 0.6 * time) +
    1.4 * Math.sin(13 * angle + 2 * phase) +
    0.6 * Math.sin(27 * angle + phase) +
    (retrace ? 1.3 * Math.sin(11 * angle + phase) + 0.7 : 0)
  return { x: centre + radius * Math.cos(angle), y: centre + radius * Math.sin(angle) }
}

const write = ({ x, y }: Point) => `${x.toFixed(2)} ${y.toFixed(2)}`
