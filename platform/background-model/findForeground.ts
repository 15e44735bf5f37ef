import { type Colors, difference, filledColors, type Picture, readBetween, shrunkColors } from './Colors'
import { groundAtEdges, sameGround } from './groundAtEdges'
import { groundBehind } from './groundBehind'
import { grown, type Piece, piecesOf, type Region, regionOf, shrunk } from './Plane'

/** What stands where is decided on a picture of at most this many pixels a side; only edges are looked at in full size. */
const longestSide = 720

/** In pixels of that picture: how far an edge in focus is a mixture of both sides, and how far hair and fur reach beyond it. */
const sharpEdge = 2
const wisps = 7

/**
 * How much each pixel belongs to what stands before the ground, 0 to 255. The ground may change softly; it is known from the
 * picture's edges, and followed inwards from there. What is clear already stays clear.
 */
export function findForeground(given: Picture): Uint8Array {
  const picture = laidOnGreen(given)
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  const width = Math.max(1, Math.round(picture.width * scale))
  const height = Math.max(1, Math.round(picture.height * scale))
  const colors = shrunkColors(picture, width, height)
  const ground = followGround(colors)
  return coverEdges(picture, colors, withoutSpecks(ground)).map((own, index) =>
    Math.min(own, given.data[index * 4 + 3]),
  )
}

/** Clear pixels are stored as black, like many a thing. Hardly one is as green as this. */
function laidOnGreen({ width, height, data: given }: Picture): Picture {
  const data = new Uint8ClampedArray(given)
  for (let from = 0; from < data.length; from += 4) {
    if (data[from + 3] === 255) continue
    const share = data[from + 3] / 255
    data[from] *= share
    data[from + 1] = data[from + 1] * share + 255 * (1 - share)
    data[from + 2] *= share
  }
  return { width, height, data }
}

/** The ground from the edges inwards, as long as its colour stays what the ground around lets expect; then the holes that show it. */
function followGround(colors: Colors): Region {
  let ground = groundAtEdges(colors)
  for (let round = 0; round < 5; round++) {
    const reach = round === 0 ? sameGround * 2 : sameGround * 1.5
    const alike = piecesOf(looksLike(ground, colors, reach))
    const reached = alike.filter(
      ({ touchesEdge, pixels }) => touchesEdge && pixels.some((index) => ground.values[index]),
    )
    ground = joined(
      regionOf(ground, () => false),
      reached,
    )
  }
  // Inside of a thing a large hole shows the ground; what is small there may as well be an eye or a letter, but not near the ground.
  const large = ground.values.length / 2000
  ground = joined(
    ground,
    piecesOf(looksLike(ground, colors, sameGround)).filter(({ pixels }) => pixels.length >= large),
  )
  const nearby = grown(ground, wisps * 2).values
  return joined(
    ground,
    piecesOf(looksLike(ground, colors, sameGround * 1.5)).filter(({ pixels }) =>
      pixels.every((index) => nearby[index]),
    ),
  )
}

/** Where the picture has the colour that the ground around lets expect. Its outermost pixels are mixed with what stands before it. */
function looksLike(ground: Region, colors: Colors, reach: number): Region {
  const expected = groundBehind(colors, shrunk(ground, sharpEdge))
  return regionOf(colors, (index) => difference(colors.values, expected.values, index) < reach)
}

function joined(region: Region, pieces: readonly Piece[]): Region {
  const values = Uint8Array.from(region.values)
  for (const { pixels } of pieces) for (const index of pixels) values[index] = 1
  return { ...region, values }
}

/** Dust on the ground belongs to it: whatever is tiny beside the largest thing. */
function withoutSpecks(ground: Region): Region {
  const things = piecesOf(regionOf(ground, (index) => !ground.values[index]))
  const largest = things.reduce((most, { pixels }) => Math.max(most, pixels.length), 0)
  return joined(
    ground,
    things.filter(({ pixels }) => pixels.length < largest / 100),
  )
}

/**
 * The mask in full size. Where the two meet, a pixel is a mixture of the ground's colour and the thing's, both known from around:
 * its distance to the ground says how much of the thing is in it, down to single hairs.
 */
function coverEdges(picture: Picture, colors: Colors, ground: Region): Uint8Array {
  const { width, height } = ground
  const thing = regionOf(ground, (index) => !ground.values[index])
  const inner = shrunk(thing, sharpEdge)
  const behind = groundBehind(colors, shrunk(ground, wisps))
  const before = filledColors(colors, fullyCovered(colors, behind, thing, inner))
  const isSeam = grown(thing, wisps).values
  const core = inner.values

  const mask = new Uint8Array(picture.width * picture.height)
  const ground3 = [0, 0, 0]
  const thing3 = [0, 0, 0]
  const own = new Float32Array(3)
  const expectedGround = new Float32Array(3)
  const expectedThing = new Float32Array(3)
  for (let row = 0; row < picture.height; row++) {
    const y = ((row + 0.5) * height) / picture.height - 0.5
    const near = Math.min(height - 1, Math.max(0, Math.round(y))) * width
    for (let column = 0; column < picture.width; column++) {
      const x = ((column + 0.5) * width) / picture.width - 0.5
      const place = near + Math.min(width - 1, Math.max(0, Math.round(x)))
      const index = row * picture.width + column
      if (core[place]) mask[index] = 255
      else if (isSeam[place]) {
        readBetween(behind.values, width, height, x, y, ground3)
        readBetween(before.values, width, height, x, y, thing3)
        own[0] = picture.data[index * 4]
        own[1] = picture.data[index * 4 + 1]
        own[2] = picture.data[index * 4 + 2]
        expectedGround.set(ground3)
        expectedThing.set(thing3)
        const whole = Math.max(sameGround * 2, difference(expectedThing, expectedGround, 0))
        const noise = sameGround / 2
        const share = (difference(own, expectedGround, 0) - noise) / (whole * 0.92 - noise)
        mask[index] = Math.round(255 * Math.max(0, Math.min(1, share)))
      }
    }
  }
  return mask
}

/** Inner pixels, and in thin things, which have none, those that differ from the ground as much as any around them. */
function fullyCovered(colors: Colors, behind: Colors, thing: Region, inner: Region): Region {
  const nearInner = grown(inner, sharpEdge + 1).values
  const { width, height } = colors
  const apart = new Float32Array(thing.values.length)
  for (let index = 0; index < apart.length; index++) {
    if (thing.values[index]) apart[index] = difference(colors.values, behind.values, index)
  }
  const most = highestAround(apart, width, height, wisps)
  return regionOf(
    colors,
    (index) =>
      inner.values[index] === 1 ||
      (!nearInner[index] && apart[index] > sameGround * 2 && apart[index] >= most[index] * 0.9),
  )
}

function highestAround(values: Float32Array, width: number, height: number, radius: number): Float32Array {
  const pass = (from: Float32Array, lines: number, length: number, lineStep: number, step: number) => {
    const to = new Float32Array(from.length)
    for (let line = 0; line < lines; line++) {
      for (let place = 0; place < length; place++) {
        let highest = 0
        const end = Math.min(length - 1, place + radius)
        for (let near = Math.max(0, place - radius); near <= end; near++) {
          highest = Math.max(highest, from[line * lineStep + near * step])
        }
        to[line * lineStep + place * step] = highest
      }
    }
    return to
  }
  return pass(pass(values, height, width, width, 1), width, height, 1, width)
}
