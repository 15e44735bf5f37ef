import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import loadDrawingLibrary from 'canvaskit-wasm'
import { expect, test } from 'vitest'
import { findForeground, readNetwork } from '.'

const side = 160
const { resolve } = createRequire(import.meta.url)
const people = readNetwork(readFileSync(resolve('@mediapipe/selfie_segmentation/selfie_segmentation.tflite')))

type Channels = readonly [red: number, green: number, blue: number]

/** With some grain. */
function draw(colorAt: (x: number, y: number) => Channels) {
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (let index = 0; index < side * side; index++) {
    const grain = ((index * 7919) % 7) - 3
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
    return (radius > 40 && radius < 60) || (y > 78 && y < 81 && radius < 50) ? color : [light, light, light]
  })

const cutOut = async (picture: ReturnType<typeof draw>) => {
  const mask = (await findForeground(picture, people))!
  return (x: number, y: number) => mask[y * side + x]!
}

test.each<[string, Channels, (x: number, y: number) => number]>([
  ['dark on a ground that darkens to one side', [30, 110, 60], (x) => 240 - x / 2],
  ['light on a ground with a bright middle', [230, 90, 60], (x, y) => 150 - Math.hypot(x - 60, y - 50) / 4],
  ['before a wall and a table', [230, 90, 60], (_, y) => (y < 110 ? 220 : 120)],
])('%s: the thing stays, with its hole and its thin parts', async (_, color, lightAt) => {
  const at = await cutOut(drawRing(color, lightAt))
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
    if (radius < 40 || radius > 60) stamp.data.fill(0, index * 4, index * 4 + 4)
    if (radius > 95) rounded.data.fill(0, index * 4, index * 4 + 4)
  }
  for (const picture of [stamp, rounded]) {
    const at = await cutOut(picture)
    expect([at(30, 80), at(80, 130)]).toEqual([255, 255])
    expect([at(0, 0), at(2, 2), at(80, 60)]).toEqual([0, 0, 0])
  }
})

test('a slit in the colour that the wall has elsewhere is no hole', async () => {
  const at = await cutOut(
    draw((x, y) => {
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
    if (y <= 110 && Math.hypot(x, y - 70) > 45) drawing.data[index * 4 + 3] = 0
  }
  const at = await cutOut(drawing)
  expect([at(80, 70), at(5, 150), at(5, 70)]).toEqual([255, 255, 0])
})

test('of the sample photo all vases stay whole, the white one before the pale wall, too', async () => {
  const kit = await loadDrawingLibrary()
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
  const mask = (await findForeground({ width, height, data }, people))!
  const at = (x: number, y: number) => mask[y * width + x]
  const vases = [320, 645, 970, 1285].flatMap((x) => [at(x - 80, 650), at(x, 650), at(x + 80, 650)])
  expect(vases).toEqual(vases.map(() => 255))
  expect([at(60, 100), at(1130, 400), at(1500, 650), at(800, 1000)]).toEqual([0, 0, 0, 0])
})

test('a person is known before a ground in the colours of their clothes', async () => {
  const at = await cutOut(
    draw((column, row) => {
      const [x, y] = [Math.abs(column - 80), row - 80]
      const isFace = Math.hypot(x / 26, (y + 18) / 34) < 1 && y > -40
      if (isFace && (Math.hypot(x - 10, (y + 22) * 1.6) < 4 || (x < 9 && Math.abs(y + 1) < 2))) return [70, 40, 40]
      if (isFace || (x < 12 && y > 0 && y < 40)) return [225, 172, 140]
      if (Math.hypot(x / 31, (y + 28) / 36) < 1) return [60, 40, 30]
      if (Math.hypot(x / 62, (y - 80) / 52) < 1) return [180, 50, 50]
      return (column >> 4) % 2 === (row >> 4) % 2 ? [180, 50, 50] : [200, 190, 170]
    }),
  )
  expect([at(80, 30), at(80, 60), at(80, 140)]).toEqual([255, 255, 255])
  expect([at(8, 8), at(20, 40), at(150, 60)]).toEqual([0, 0, 0])
})

test.each<[string, (x: number, y: number) => Channels]>([
  ['hills', (x, y) => (y > 80 + 15 * Math.sin(x / 20) ? [60, 120, 70] : [170, 200, 230])],
  ['tiles', (x, y) => ((x >> 4) % 2 === (y >> 4) % 2 ? [180, 50, 50] : [60, 90, 160])],
  ['an even colour', () => [200, 200, 200]],
])('%s: no subject is made up', async (_, colorAt) => {
  expect(await findForeground(draw(colorAt), people)).toBeUndefined()
})
