/*
 * Checks which pixels count as foreground, mostly on pictures computed here from a colour for each
 * place, and on one decoded photo. `draw` turns such a colour function into pixels, `cutOut`
 * searches them with the network that is read once at the top, and the lookup it returns lets a
 * test probe the mask at chosen places: near 255 is thing, near 0 is ground. Where no subject can
 * be told, the result must be undefined, so those tests call `findForeground` directly.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import loadDrawingLibrary from 'canvaskit-wasm'
import { expect, test } from 'vitest'
import { findForeground, readNetwork } from '.'

/**
 * Less than the 400 pixels a side to which `findForeground` shrinks larger pictures, so these are
 * judged at their own size.
 */
const side = 160
const { resolve } = createRequire(import.meta.url)
const people = readNetwork(readFileSync(resolve('@mediapipe/selfie_segmentation/selfie_segmentation.tflite')))

type Channels = readonly [red: number, green: number, blue: number]

/** With some grain, as photos have. */
function draw(colorAt: (x: number, y: number) => Channels, mostGrain = 3) {
  // Filling with 255 first makes the picture opaque, because the loop writes just three of the
  // four bytes of a pixel.
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (let index = 0; index < side * side; index++) {
    // Computed from the index, so each run sees the same grain. With 3 the remainder of 7 gives -3
    // to 3: index 0 gets -3, index 1 gets -1. With 0 the remainder of 1 is 0 and the colours stay
    // exact.
    const grain = ((index * 7919) % (2 * mostGrain + 1)) - mostGrain
    const color = colorAt(index % side, Math.floor(index / side))
    data.set(
      color.map((value) => value + grain),
      index * 4,
    )
  }
  return { width: side, height: side, data }
}

/** A ring with a spoke of two pixels on a grey ground. */
const drawRing = (color: Channels, lightAt: (x: number, y: number) => number) =>
  draw((x, y) => {
    const radius = Math.hypot(x - 80, y - 80)
    const light = lightAt(x, y)
    // The spoke is rows 79 and 80, running through the whole hole from one side of the ring to the
    // other.
    return (radius > 40 && radius < 60) || (y > 78 && y < 81 && radius < 50) ? color : [light, light, light]
  })

const cutOut = async (picture: ReturnType<typeof draw>) => {
  // Without a subject the mask is undefined, and the first probe then throws, which fails the
  // test.
  const mask = findForeground(picture, people)!
  return (x: number, y: number) => mask[y * side + x]!
}

test.each<[string, Channels, (x: number, y: number) => number]>([
  ['dark on a ground that darkens to one side', [30, 110, 60], (x) => 240 - x / 2],
  ['light on a ground with a bright middle', [230, 90, 60], (x, y) => 150 - Math.hypot(x - 60, y - 50) / 4],
  ['before a wall and a table', [230, 90, 60], (_, y) => (y < 110 ? 220 : 120)],
])('%s: the thing stays, with its hole and its thin parts', async (_, color, lightAt) => {
  const at = await cutOut(drawRing(color, lightAt))
  // Two places on the ring at radius 50, then two on the spoke, 20 pixels from the centre. Among
  // the ground, (80, 60) and (80, 100) lie in the hole above and below the spoke.
  const thing = [at(30, 80), at(80, 130), at(60, 79), at(100, 80)]
  const ground = [at(2, 2), at(150, 150), at(80, 60), at(80, 100), at(80, 12), at(10, 110)]
  expect(Math.min(...thing)).toBeGreaterThan(225)
  expect(Math.max(...ground)).toBeLessThan(25)
})

test('a black thing on clear ground stays whole, and clear corners of a photo stay clear', async () => {
  const stamp = drawRing([8, 8, 8], () => 0)
  const rounded = drawRing([40, 60, 90], () => 230)
  for (let index = 0; index < side * side; index++) {
    const radius = Math.hypot((index % side) - 80, Math.floor(index / side) - 80)
    // Clears the spoke as well and leaves zeros in the colours, so clear ground and the nearly
    // black ring differ in little but their alpha.
    if (radius < 40 || radius > 60) stamp.data.fill(0, index * 4, index * 4 + 4)
    if (radius > 95) rounded.data.fill(0, index * 4, index * 4 + 4)
  }
  for (const picture of [stamp, rounded]) {
    const at = await cutOut(picture)
    expect([at(30, 80), at(80, 130)]).toEqual([255, 255])
    // In the second picture (80, 60) is opaque ground inside the ring, so this 0 has to come from
    // the search and not from the alpha.
    expect([at(0, 0), at(2, 2), at(80, 60)]).toEqual([0, 0, 0])
  }
})

test('a slit in the colour that the wall has elsewhere is no hole', async () => {
  const at = await cutOut(
    draw((x, y) => {
      // The wall is 225 at x = 30, but at x = 80 its slope has come down to 200. The slit thus
      // matches a colour of the wall, though not the one expected behind it.
      if (Math.abs(x - 80) < 4 && Math.abs(y - 80) < 25) return [225, 225, 225]
      const light = 240 - x / 2
      return Math.hypot(x - 80, y - 80) < 50 ? [150, 80, 40] : [light, light, light]
    }),
  )
  expect([at(80, 80), at(50, 80), at(10, 80)]).toEqual([255, 255, 0])
})

test('a shirt that reaches both sides of clear paper belongs to the face above it', async () => {
  const drawing = draw((_, y) => (y > 110 ? [60, 150, 80] : [225, 172, 140]))
  for (let index = 0; index < side * side; index++) {
    const [x, y] = [(index % side) - 80, Math.floor(index / side)]
    // Just the alpha goes to 0; the skin colour stays stored beneath it. The circle reaches down
    // to row 115, so the face touches the shirt that begins at row 111.
    if (y <= 110 && Math.hypot(x, y - 70) > 45) drawing.data[index * 4 + 3] = 0
  }
  const at = await cutOut(drawing)
  expect([at(80, 70), at(5, 150), at(5, 70)]).toEqual([255, 255, 0])
})

/** A mug in the colours of the wall behind it, with a light on that and a table before it, or an arch with a step. */
const paintRoom = (isArch: boolean) =>
  draw((x, y) => {
    // A soft spot: about 30 at its centre, 15 at 25 pixels from it, and soon nothing beyond.
    const light = 30 / (1 + Math.exp((Math.hypot(x - 110, y - 40) - 25) / 3))
    const wall: Channels = [200 - x / 20 + light, 170 - x / 20 + light, 150 - x / 20 + light]
    const table: Channels = [120, 80, 90]
    if (isArch && y > 130) return table
    if (isArch) return Math.abs(x - 80) < 40 && y > 40 ? [210, 120, 90] : wall
    // The upper part of the mug is paler than the rest, so one thing has two colours. This stands
    // before the table's line, as the mug covers the table down to row 129.
    if (Math.abs(x - 70) < 25 && y > 60 && y < 130) return y < 80 ? [235, 215, 200] : [190, 140, 110]
    const handle = Math.hypot(x - 95, y - 95)
    if (handle > 12 && handle < 20 && x > 90) return [190, 140, 110]
    return y > 110 ? table : wall
  }, 0)

test('in a painting outlines tell a thing from the light on the wall, and an arch from a thing', async () => {
  const at = await cutOut(paintRoom(false))
  expect([at(70, 70), at(70, 100), at(50, 120), at(111, 95)]).toEqual([255, 255, 255, 255])
  // The middle of the light, the hole in the handle (7 pixels from its centre, where the handle
  // starts beyond 12), the wall just above the table, and the table.
  expect([at(110, 40), at(102, 95), at(20, 110), at(70, 145)]).toEqual([0, 0, 0, 0])
  expect(findForeground(paintRoom(true), people)).toBeUndefined()
})

test('on a black ground nobody knows the pips of a die from holes', async () => {
  const drawDie = (ground: Channels) =>
    draw((x, y) => {
      if (Math.max(Math.abs(x - 80), Math.abs(y - 80)) > 45) return ground
      // The pattern repeats every 40 pixels, and four pips fall inside the die, around 60 and 100
      // each way.
      return Math.hypot((x % 40) - 20, (y % 40) - 20) < 7 ? [8, 8, 8] : [235, 230, 225]
    })
  expect(findForeground(drawDie([8, 8, 8]), people)).toBeUndefined()
  const at = await cutOut(drawDie([120, 40, 40]))
  expect([at(60, 60), at(80, 80), at(10, 80)]).toEqual([255, 255, 0])
})

test('of the sample photo all vases stay whole, the white one before the pale wall, too', async () => {
  const kit = await loadDrawingLibrary()
  // The path counts from the working directory, so the tests have to be started where `platform`
  // lies.
  const photo = kit.MakeImageFromEncoded(readFileSync('platform/content/samples/sample-photo.png'))!
  const { width, height } = photo.getImageInfo()
  const info = {
    width,
    height,
    colorType: kit.ColorType.RGBA_8888,
    alphaType: kit.AlphaType.Unpremul,
    colorSpace: kit.ColorSpace.SRGB,
  }
  const data = new Uint8ClampedArray(photo.readPixels(0, 0, info)!)
  const mask = findForeground({ width, height, data }, people)!
  // Needs the photo's own width; the lookup of `cutOut` counts rows by `side`.
  const at = (x: number, y: number) => mask[y * width + x]
  const vases = [320, 645, 970, 1285].flatMap((x) => [at(x - 80, 650), at(x, 650), at(x + 80, 650)])
  expect(vases).toEqual(vases.map(() => 255))
  expect([at(60, 100), at(1130, 400), at(1500, 650), at(800, 1000)]).toEqual([0, 0, 0, 0])
})

test('a person is known before a ground in the colours of their clothes', async () => {
  const at = await cutOut(
    draw((column, row) => {
      // Taking the distance from the middle column draws both halves of the person at once, so one
      // eye at x = 10 becomes two.
      const [x, y] = [Math.abs(column - 80), row - 80]
      const isFace = Math.hypot(x / 26, (y + 18) / 34) < 1 && y > -40
      if (isFace && (Math.hypot(x - 10, (y + 22) * 1.6) < 4 || (x < 9 && Math.abs(y + 1) < 2))) return [70, 40, 40]
      if (isFace || (x < 12 && y > 0 && y < 40)) return [225, 172, 140]
      // The hair's ellipse surrounds the face's, so it has to be asked after the face, or it would
      // cover it.
      if (Math.hypot(x / 31, (y + 28) / 36) < 1) return [60, 40, 30]
      if (Math.hypot(x / 62, (y - 80) / 52) < 1) return [180, 50, 50]
      return (column >> 4) % 2 === (row >> 4) % 2 ? [180, 50, 50] : [200, 190, 170]
    }),
  )
  expect([at(80, 30), at(80, 60), at(80, 140)]).toEqual([255, 255, 255])
  // (8, 8) and (150, 60) lie on squares in the very red of the clothes, so colour alone could not
  // tell them apart.
  expect([at(8, 8), at(20, 40), at(150, 60)]).toEqual([0, 0, 0])
})

test.each<[string, (x: number, y: number) => Channels]>([
  ['hills', (x, y) => (y > 80 + 15 * Math.sin(x / 20) ? [60, 120, 70] : [170, 200, 230])],
  ['tiles', (x, y) => ((x >> 4) % 2 === (y >> 4) % 2 ? [180, 50, 50] : [60, 90, 160])],
  ['an even colour', () => [200, 200, 200]],
])('%s: no subject is made up', async (_, colorAt) => {
  // Regions with clear borders are not enough: neither a skyline nor a chequered pattern may count
  // as a thing.
  expect(findForeground(draw(colorAt), people)).toBeUndefined()
})
