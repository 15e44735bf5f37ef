/** One number for each pixel of a picture, row by row. */
export interface Plane<Values = Float32Array> {
  readonly width: number
  readonly height: number
  /**
   * May hold several numbers for each pixel, side by side: three for colours. The count is not
   * stored, and users work it out as length / (width × height).
   */
  readonly values: Values
}

/** A yes or no (1 or 0) for each pixel. */
export type Region = Plane<Uint8Array>

export const regionOf = ({ width, height }: Plane<unknown>, isInside: (index: number) => boolean): Region => {
  const values = new Uint8Array(width * height)
  for (let index = 0; index < values.length; index++) values[index] = isInside(index) ? 1 : 0
  return { width, height, values }
}

/** In pixels. */
export const sizeOf = ({ values }: Region): number => values.reduce((sum, isInside) => sum + isInside, 0)

/**
 * In whole pixels, and it has to lie within the plane: framed does not clip it, and a row that
 * runs over the right side would go on in the next one.
 */
export interface Frame {
  readonly left: number
  readonly top: number
  readonly width: number
  readonly height: number
}

/** What lies within a frame, with as many numbers for each pixel as the plane has. */
export function framed<Values extends Float32Array | Uint8Array>(
  plane: Plane<Values>,
  { left, top, width, height }: Frame,
): Plane<Values> {
  const depth = plane.values.length / (plane.width * plane.height)
  // Slicing is only a way to get an array of the same type and the right length. The loop
  // overwrites all of it.
  const values = plane.values.slice(0, width * height * depth) as Values
  for (let row = 0; row < height; row++) {
    const start = ((top + row) * plane.width + left) * depth
    values.set(plane.values.subarray(start, start + width * depth), row * width * depth)
  }
  return { width, height, values }
}

/** Every pixel that has one of the region within `radius` steps sideways and up or down. */
export function grown(region: Region, radius: number): Region {
  const { width, height } = region
  const wide = new Uint8Array(region.values.length)
  // First along the rows, then down the columns of that result. Together they reach a square of 2
  // × radius + 1 pixels a side, corners included.
  for (let row = 0; row < height; row++) spread(region.values, wide, row * width, 1, width, radius)
  const values = new Uint8Array(region.values.length)
  for (let column = 0; column < width; column++) spread(wide, values, column, width, height, radius)
  return { width, height, values }
}

/**
 * Grows what is outside and keeps the rest. Nothing beyond the picture counts as outside, so a
 * region is not eaten away from the picture's border: one that fills the picture stays whole.
 */
export function shrunk(region: Region, radius: number): Region {
  const outside = grown(
    regionOf(region, (index) => region.values[index] === 0),
    radius,
  )
  return regionOf(region, (index) => outside.values[index] === 0)
}

function spread(from: Uint8Array, to: Uint8Array, start: number, step: number, count: number, radius: number): void {
  // The last place that a set pixel seen so far still covers. With radius 2 and a single pixel at
  // 5, place 3 sees it ahead and moves this to 7, so 3 to 7 are set. The work does not grow with
  // the radius for each pixel.
  let reach = -1
  // The main loop looks only at place + radius and beyond, so the first pixels of the line are
  // read here.
  for (let place = 0; place < Math.min(radius, count); place++) if (from[start + place * step]) reach = place + radius
  for (let place = 0; place < count; place++) {
    const ahead = place + radius
    if (ahead < count && from[start + ahead * step]) reach = ahead + radius
    if (place <= reach) to[start + place * step] = 1
  }
}

export interface Piece {
  readonly pixels: Uint32Array
  readonly touchesEdge: boolean
}

/** The connected pieces of a region, by sides alone. */
export function piecesOf({ width, height, values }: Region): Piece[] {
  // A copy, since pixels are crossed off as they are found and the caller's region must stay as it
  // is.
  const unseen = Uint8Array.from(values)
  // Serves as queue and as result. A pixel is crossed off when it enters, so it enters once and
  // the space is enough.
  const found = new Uint32Array(values.length)
  const pieces: Piece[] = []
  let end = 0
  const take = (index: number) => {
    if (!unseen[index]) return
    unseen[index] = 0
    found[end++] = index
  }
  for (let start = 0; start < values.length; start++) {
    if (!unseen[start]) continue
    const first = end
    let touchesEdge = false
    take(start)
    // `end` moves on while neighbours are added, and the piece is complete when the loop catches
    // up with it.
    for (let next = first; next < end; next++) {
      const index = found[next]!
      const column = index % width
      // Without the checks on the column, a pixel at the end of a row would join the first of the
      // next.
      if (column > 0) take(index - 1)
      if (column < width - 1) take(index + 1)
      if (index >= width) take(index - width)
      if (index < values.length - width) take(index + width)
      touchesEdge ||= column === 0 || column === width - 1 || index < width || index >= width * (height - 1)
    }
    // A view into the shared array, not a copy. Pieces come in the order of their first pixels,
    // row by row.
    pieces.push({ pixels: found.subarray(first, end), touchesEdge })
  }
  return pieces
}
