/*
 * Turns a sheet's trim and bleed boxes into PDF path operators for its printer's marks. Where
 * marks begin on each side is settled first, and crop lines and crossed circles then reach
 * outwards from there. No colour is set, so the strokes take the one in force.
 */
import { numbers } from './pathOperators'
import type { Sheet } from './Sheet'

/** How far a circle's control points reach, in parts of its radius. */
const roundness = 0.5523

/** Lines that tell where to cut, and crossed circles that show whether all inks lie on each other. */
export function markOperators({ bleed, trim, marks }: Sheet): string {
  if (!marks) return ''
  const { crop, registration, length, offset, width } = marks
  const [left, right] = [trim.x, trim.x + trim.width]
  const [bottom, top] = [trim.y, trim.y + trim.height]
  /** Where marks begin beyond each side. */
  const start = {
    left: Math.min(bleed.x, left - offset),
    right: Math.max(bleed.x + bleed.width, right + offset),
    bottom: Math.min(bleed.y, bottom - offset),
    top: Math.max(bleed.y + bleed.height, top + offset),
  }
  const line = (x1: number, y1: number, x2: number, y2: number) => `${numbers(x1, y1)} m ${numbers(x2, y2)} l S`
  const lines = [`${numbers(width)} w`]
  if (crop) {
    for (const x of [left, right])
      lines.push(line(x, start.bottom, x, start.bottom - length), line(x, start.top, x, start.top + length))
    // With the trim's left edge at 20, the bleed's at 10 and an offset of 6, marks start at 10
    // rather than 14, clear of the bleed.
    for (const y of [bottom, top])
      lines.push(line(start.left, y, start.left - length, y), line(start.right, y, start.right + length, y))
  }
  if (registration) {
    const [middleX, middleY] = [(left + right) / 2, (bottom + top) / 2]
    for (const [x, y] of [
      [middleX, start.bottom - length / 2],
      [middleX, start.top + length / 2],
      [start.left - length / 2, middleY],
      [start.right + length / 2, middleY],
    ] as const) {
      // Centres lie half a length out, so arms of that half end where marks begin.
      const arm = length / 2
      lines.push(line(x - arm, y, x + arm, y), line(x, y - arm, x, y + arm), circle(x, y, length * 0.3))
    }
  }
  return lines.join('\n')
}

function circle(x: number, y: number, radius: number): string {
  const pull = radius * roundness
  // Takes unit directions from the centre, a quarter turn counterclockwise apart; other pairs
  // would bend the curve wrongly.
  const quarter = (fromX: number, fromY: number, toX: number, toY: number) =>
    `${numbers(
      x + fromX * radius - fromY * pull,
      y + fromY * radius + fromX * pull,
      x + toX * radius + toY * pull,
      y + toY * radius - toX * pull,
      x + toX * radius,
      y + toY * radius,
    )} c`
  // `c` continues from the current point, so each quarter must begin where the previous one ended.
  return `${numbers(x + radius, y)} m ${quarter(1, 0, 0, 1)} ${quarter(0, 1, -1, 0)} ${quarter(-1, 0, 0, -1)} ${quarter(0, -1, 1, 0)} S`
}
