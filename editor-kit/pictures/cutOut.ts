/** Red, green, blue and opacity of each pixel, row by row. */
export interface PicturePixels {
  readonly width: number
  readonly height: number
  readonly data: Uint8ClampedArray<ArrayBuffer>
}

/** From here on a pixel shows nothing of the ground. */
const opaque = 250

/**
 * Gives a picture the mask as its opacity. Pixels at the edge are mixed with the ground's colour, and take the thing's own instead:
 * that of the nearest opaque pixels.
 */
export function cutOut(picture: PicturePixels, maskAt: (pixel: number) => number): void {
  const { width, height, data } = picture
  const count = width * height
  const known = new Uint8Array(count)
  for (let pixel = 0; pixel < count; pixel++) {
    data[pixel * 4 + 3] = maskAt(pixel)
    if (data[pixel * 4 + 3]! >= opaque) known[pixel] = 1
  }
  const isEdge = (pixel: number) => !known[pixel] && data[pixel * 4 + 3]! > 0
  const neighbours = (pixel: number) => {
    const column = pixel % width
    return [
      column > 0 ? pixel - 1 : pixel,
      column < width - 1 ? pixel + 1 : pixel,
      pixel >= width ? pixel - width : pixel,
      pixel < count - width ? pixel + width : pixel,
    ]
  }

  // The colours are led outwards ring by ring, apart from those that are shown, which keep their own share.
  const led = new Map<number, readonly number[]>()
  let ring: number[] = []
  for (let pixel = 0; pixel < count; pixel++)
    if (isEdge(pixel) && neighbours(pixel).some((near) => known[near])) ring.push(pixel)
  while (ring.length > 0) {
    const colors = ring.map((pixel) => {
      const around = neighbours(pixel).filter((near) => known[near])
      const colorsAround = around.map((near) => led.get(near) ?? data.subarray(near * 4, near * 4 + 3))
      return [0, 1, 2].map((channel) => colorsAround.reduce((sum, color) => sum + color[channel]!, 0) / around.length)
    })
    for (const [place, pixel] of ring.entries()) {
      led.set(pixel, colors[place]!)
      known[pixel] = 1
    }
    ring = [...new Set(ring.flatMap((pixel) => neighbours(pixel).filter(isEdge)))]
  }
  for (const [pixel, color] of led) {
    const own = data[pixel * 4 + 3]! / 255
    for (let channel = 0; channel < 3; channel++) {
      const place = pixel * 4 + channel
      data[place] = data[place]! * own + color[channel]! * (1 - own)
    }
  }
}
