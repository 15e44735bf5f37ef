/** Lengths go from unit to unit through points. A unit that isn't known leaves them as they are. */

const pointsPerInch = 72
const millimetersPerInch = 25.4

export function toPoints(length: number, unit: string, dpi: number): number {
  switch (unit) {
    case 'Pixel':
      return (pointsPerInch * length) / dpi
    case 'Millimeter':
      return (pointsPerInch * length) / millimetersPerInch
    case 'Inch':
      return pointsPerInch * length
    default:
      return length
  }
}

export function fromPoints(points: number, unit: string, dpi: number): number {
  switch (unit) {
    case 'Pixel':
      return (points * dpi) / pointsPerInch
    case 'Millimeter':
      return (millimetersPerInch * points) / pointsPerInch
    case 'Inch':
      return points / pointsPerInch
    default:
      return points
  }
}
