import { type Frame, type Region, regionOf, shrunk, sizeOf } from '../Plane'

/** Of the picture's longer side. */
const closer = 1 / 20

/** In pixels: borders run there or a little beside. */
const borderDepth = 2

const shared = (one: Region, other: Region): number =>
  sizeOf(regionOf(one, (index) => one.values[index]! + other.values[index]! === 2))

/** Which part of both regions together they share. */
export const overlap = (one: Region, other: Region): number =>
  shared(one, other) / (sizeOf(one) + sizeOf(other) - shared(one, other))

/** Which part of another region lies in one. */
export const coverage = (one: Region, other: Region): number => shared(one, other) / sizeOf(other)

/** How much they differ beside the size of the first, but for their borders. */
export function difference(one: Region, other: Region): number {
  const [core, otherCore] = [one, other].map((region) => shrunk(region, borderDepth).values) as [Uint8Array, Uint8Array]
  const different = regionOf(one, (index) =>
    one.values[index] ? core[index]! > other.values[index]! : otherCore[index] === 1,
  )
  return sizeOf(different) / sizeOf(one)
}

/** The picture without a little of each side. It cuts into no thing that ends within the picture. */
export function closerFrame({ width, height, values }: Region): Frame {
  let [left, top, right, bottom] = [width, height, width, height]
  for (let index = 0; index < values.length; index++) {
    if (!values[index]) continue
    const [column, row] = [index % width, Math.floor(index / width)]
    left = Math.min(left, column)
    top = Math.min(top, row)
    right = Math.min(right, width - 1 - column)
    bottom = Math.min(bottom, height - 1 - row)
  }
  const most = Math.max(width, height) * closer
  const [x, y, x2, y2] = [left, top, right, bottom].map((room) =>
    Math.round(room > 0 ? Math.min(room / 2, most) : most),
  ) as [number, number, number, number]
  return { left: x, top: y, width: width - x - x2, height: height - y - y2 }
}
