import init, { type CanvasKit, type Image, type Surface } from 'canvaskit-wasm/full'

const kit = await (init as unknown as () => Promise<CanvasKit>)()

/** Sides of the squares whose mean colours are compared, in pixels. */
const tile = 8
/** Programs put letters onto whole pixels, each in its own way. */
const slack = 2
const steps = [-slack, -slack / 2, 0, slack / 2, slack]
const shifts = steps.flatMap((right) => steps.map((down) => [right, down] as const))

export interface Difference {
  /** Of 255. */
  readonly amount: number
  /** In pixels. */
  readonly x: number
  readonly y: number
}

/** In a fraction of its size, if there is one. */
export function readPicture(file: Uint8Array, part = 1): Image {
  const image = kit.MakeImageFromEncoded(file)
  if (!image) throw new Error('This is no picture.')
  if (part === 1) return image
  const [width, height] = [Math.round(image.width() * part), Math.round(image.height() * part)]
  const surface = surfaceOf(width, height)
  const frame = kit.XYWHRect(0, 0, width, height)
  const { FilterMode, MipmapMode } = kit
  const copies = image.makeCopyWithDefaultMipmaps()
  surface.getCanvas().drawImageRectOptions(copies, wholeOf(image), frame, FilterMode.Linear, MipmapMode.Linear)
  const reduced = surface.makeImageSnapshot()
  for (const thing of [copies, image, surface]) thing.delete()
  return reduced
}

/** Where two pictures differ the most. */
export function greatestDifference(one: Image, other: Image): Difference {
  const [width, height] = [one.width(), one.height()]
  const [first, second] = [one, other].map((image) => sumsOf(image, width, height)) as [Sums, Sums]
  let greatest: Difference = { amount: 0, x: 0, y: 0 }
  for (let y = slack; y + tile + slack <= height; y += tile)
    for (let x = slack; x + tile + slack <= width; x += tile) {
      const own = first(x, y)
      const amounts = shifts.map(([right, down]) => {
        const theirs = second(x + right, y + down)
        return Math.max(...own.map((sum, channel) => Math.abs(sum - theirs[channel]!))) / tile ** 2
      })
      const amount = Math.min(...amounts)
      if (amount > greatest.amount) greatest = { amount, x, y }
    }
  return greatest
}

/** Of each colour, in the square that begins at a place. */
type Sums = (x: number, y: number) => readonly [red: number, green: number, blue: number]

function sumsOf(image: Image, width: number, height: number): Sums {
  const pixels = pixelsOf(image, width, height)
  const row = (width + 1) * 3
  // Each place has the sum of all that lies above and to the left of it.
  const sums = new Float64Array(row * (height + 1))
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      for (let channel = 0; channel < 3; channel++) {
        const at = (y + 1) * row + (x + 1) * 3 + channel
        sums[at] = sums[at - 3]! + sums[at - row]! - sums[at - row - 3]! + pixels[(y * width + x) * 4 + channel]!
      }
  return (x, y) => {
    const sum = (channel: number) => {
      const [from, to] = [y * row + x * 3 + channel, (y + tile) * row + x * 3 + channel]
      return sums[to + tile * 3]! - sums[to]! - sums[from + tile * 3]! + sums[from]!
    }
    return [sum(0), sum(1), sum(2)]
  }
}

function surfaceOf(width: number, height: number): Surface {
  const surface = kit.MakeSurface(width, height)
  if (!surface) throw new Error(`There is no room for a picture of ${width} × ${height} pixels.`)
  return surface
}

/** On white, as all programs show pages. */
function pixelsOf(image: Image, width: number, height: number): Uint8Array {
  const surface = surfaceOf(width, height)
  const canvas = surface.getCanvas()
  canvas.clear(kit.WHITE)
  canvas.drawImageRect(image, wholeOf(image), kit.XYWHRect(0, 0, width, height), new kit.Paint())
  const form = {
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Unpremul,
    colorSpace: kit.ColorSpace.SRGB,
  }
  const pixels = canvas.readPixels(0, 0, { width, height, ...form }) as Uint8Array
  surface.delete()
  return pixels
}

const wholeOf = (image: Image) => kit.XYWHRect(0, 0, image.width(), image.height())

/** How much of a picture is shown around a place, and how large. */
const view = { side: 160, scale: 2, gap: 8 }

export interface Pair {
  readonly pictures: readonly [Image, Image]
  readonly at: Difference
}

/** Shows pairs of pictures around the places where they differ, two pairs in a row, as a PNG. */
export function showPairs(pairs: readonly Pair[]): Uint8Array {
  const step = view.side * view.scale + view.gap
  const surface = surfaceOf(step * 4 + view.gap, step * Math.ceil(pairs.length / 2))
  const canvas = surface.getCanvas()
  canvas.clear(kit.Color4f(1, 0, 1, 1))
  for (const [index, { at, pictures }] of pairs.entries())
    for (const [place, image] of pictures.entries()) {
      const left = (index % 2) * (2 * step + view.gap) + place * step
      const frame = kit.XYWHRect(left, Math.floor(index / 2) * step, view.side * view.scale, view.side * view.scale)
      const from = kit.XYWHRect(at.x - view.side / 2, at.y - view.side / 2, view.side, view.side)
      const white = new kit.Paint()
      white.setColor(kit.WHITE)
      canvas.drawRect(frame, white)
      canvas.drawImageRect(image, from, frame, white)
    }
  return surface.makeImageSnapshot().encodeToBytes()!
}
