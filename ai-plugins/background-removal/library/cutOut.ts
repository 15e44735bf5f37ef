import type { PicturePixels } from './BackgroundRemovalConfiguration'

/** From here on a pixel shows nothing of the ground. */
const opaque = 250

/** Gives a picture the mask as its opacity. Pixels at the edge are mixed with the ground's colour, and take the thing's own instead. */
export function cutOut(picture: PicturePixels, maskAt: (pixel: number) => number): PicturePixels {
  const { width, height, data } = picture
  const count = width * height
  for (let pixel = 0; pixel < count; pixel++) data[pixel * 4 + 3] = maskAt(pixel)
  takeOutGround(picture)
  return picture
}

/** Leads the colours of opaque pixels outwards, step by step, over all that are partly clear. */
function takeOutGround({ width, height, data }: PicturePixels): void {
  const count = width * height
  const known = new Uint8Array(count)
  const isEdge = (pixel: number) => data[pixel * 4 + 3] > 0 && data[pixel * 4 + 3] < opaque
  for (let pixel = 0; pixel < count; pixel++) if (data[pixel * 4 + 3] >= opaque) known[pixel] = 1
  const eachNeighbour = (pixel: number, visit: (neighbour: number) => void) => {
    const column = pixel % width
    if (column > 0) visit(pixel - 1)
    if (column < width - 1) visit(pixel + 1)
    if (pixel >= width) visit(pixel - width)
    if (pixel < count - width) visit(pixel + width)
  }

  let ring: number[] = []
  for (let pixel = 0; pixel < count; pixel++) {
    if (!isEdge(pixel)) continue
    let isNext = false
    eachNeighbour(pixel, (neighbour) => {
      isNext ||= known[neighbour] === 1
    })
    if (isNext) ring.push(pixel)
  }
  // The colour that spreads, apart from the one that is shown, which keeps its own share.
  const led = new Map<number, readonly [number, number, number]>()
  const colorOf = (pixel: number) => led.get(pixel) ?? [data[pixel * 4], data[pixel * 4 + 1], data[pixel * 4 + 2]]
  while (ring.length > 0) {
    const colors = ring.map((pixel) => {
      const sum = [0, 0, 0]
      let neighbours = 0
      eachNeighbour(pixel, (neighbour) => {
        if (!known[neighbour]) return
        const color = colorOf(neighbour)
        for (let channel = 0; channel < 3; channel++) sum[channel] += color[channel]
        neighbours++
      })
      return sum.map((value) => value / neighbours) as [number, number, number]
    })
    const next = new Set<number>()
    for (const [place, pixel] of ring.entries()) {
      led.set(pixel, colors[place])
      known[pixel] = 1
    }
    for (const pixel of ring) {
      eachNeighbour(pixel, (neighbour) => {
        if (!known[neighbour] && isEdge(neighbour)) next.add(neighbour)
      })
    }
    ring = [...next]
  }
  for (const [pixel, color] of led) {
    const own = data[pixel * 4 + 3] / 255
    for (let channel = 0; channel < 3; channel++) {
      const place = pixel * 4 + channel
      data[place] = data[place] * own + color[channel] * (1 - own)
    }
  }
}
