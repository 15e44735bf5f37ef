/*
 * Draws a small page in one shared engine and judges effects and blurs by what the export holds.
 * Each test first builds its own page of 100 by 100, without a fill, with a square from 20 to 80
 * on both axes, so it is known which pixels lie inside the block. One test compares whole exports
 * byte by byte with a plain one, one reads single pixels, and one only asks that the export
 * succeeds.
 */
import { beforeAll, expect, test } from 'vitest'
import { rgba } from '../schema'
import { blurKinds, effectKinds } from '../schema/partFields'
import { exportPicture, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
beforeAll(async () => {
  engine = await startEngine()
})

/** A clear page with a square in its middle. */
function buildPage({ run }: TestEngine, type: string) {
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 100, 100, undefined, false)
  // A filled page would be opaque around the square, and the alpha of a soft edge could not be
  // read there.
  run.setFillEnabled(page, false)
  const block = run.create('graphic')
  const fill = run.createFill(type)
  run.setShape(block, run.createShape('rect'))
  run.setFill(block, fill)
  run.appendChild(page, block)
  run.setSize(block, 60, 60, undefined, false)
  run.setPositionX(block, 20)
  run.setPositionY(block, 20)
  return { page, block, fill }
}

async function pixelsOf(page: number) {
  const pixels = await exportPicture(engine.native, page, 'application/octet-stream')
  // Four bytes for each pixel, in rows of 100: (19, 50) starts at byte (50 * 100 + 19) * 4 =
  // 20076. This holds only for a page that is exported 100 pixels wide.
  return (x: number, y: number) => [...pixels.subarray((y * 100 + x) * 4, (y * 100 + x) * 4 + 4)]
}

test('every effect and blur changes the picture, and nothing does once it is switched off', async () => {
  const { native, run } = engine
  const { page, block, fill } = buildPage(engine, 'gradient/linear')
  run.setGradientColorStops(fill, 'fill/gradient/colors', [
    { color: rgba(0, 1, 0), stop: 0 },
    { color: rgba(0.9, 0.3, 0.6), stop: 0.8 },
    { color: rgba(1, 1, 1), stop: 1 },
  ])
  run.setFloat(fill, 'fill/gradient/linear/startPointX', 0)
  const plain = await exportPicture(native, page)
  const unchanged: string[] = []
  for (const kind of Object.keys(effectKinds)) {
    const effect = run.createEffect(kind)
    run.appendEffect(block, effect)
    // Collected instead of asserted, so that the check at the end can name the kinds that do
    // nothing by themselves.
    if (Buffer.compare(await exportPicture(native, page), plain) === 0) unchanged.push(kind)
    run.setEffectEnabled(effect, false)
    expect(Buffer.compare(await exportPicture(native, page), plain), kind).toBe(0)
    // Leaves the list empty again: the next kind is compared without this one, and index 0 is once
    // more the effect just added.
    run.removeEffect(block, 0)
  }
  for (const kind of Object.keys(blurKinds)) {
    run.setBlur(block, run.createBlur(kind))
    if (Buffer.compare(await exportPicture(native, page), plain) === 0) unchanged.push(kind)
  }
  // New ones have no table and nothing to adjust yet.
  expect(unchanged).toEqual(['lut_filter', 'adjustments'])
})

test('edges grow soft in their own colour, and a blurred picture ends with its frame', async () => {
  const { run } = engine
  const { page, block, fill } = buildPage(engine, 'color')
  run.setColorRGBA(fill, 'fill/color/value', 1, 0, 0, 1)
  run.setBlur(block, run.createBlur('uniform'))
  // The square begins at 20, so column 19 is the first one outside it and shows only what the blur
  // has spread.
  const soft = (await pixelsOf(page))(19, 50)
  expect(soft.slice(0, 3)).toEqual([255, 0, 0])
  expect(soft[3]).toBeGreaterThan(60)
  expect(soft[3]).toBeLessThan(200)

  const picture = run.createFill('image')
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"><path fill="red" d="M0 0h1v1H0z"/></svg>'
  run.setString(picture, 'fill/image/imageFileURI', `data:image/svg+xml,${encodeURIComponent(drawing)}`)
  run.setFill(block, picture)
  const at = await pixelsOf(page)
  expect([at(19, 50), at(20, 50)]).toEqual([
    [0, 0, 0, 0],
    [255, 0, 0, 255],
  ])
  // So soft that it is worked out with larger pixels, the last of which lie half outside.
  run.setSize(block, 79, 79, undefined, false)
  const strong = run.createBlur('radial')
  run.setFloat(strong, 'blur/radial/blurRadius', 100)
  run.setBlur(block, strong)
  // The block now ends at 20 + 79 = 99, so 98 is its last pixel on both axes and must still be
  // fully opaque.
  expect((await pixelsOf(page))(98, 98)).toEqual([255, 0, 0, 255])
})

test('a block that goes on for ever is drawn with its effects as far as it is seen', async () => {
  const { run } = engine
  const { page, block, fill } = buildPage(engine, 'color')
  run.setColorRGBA(fill, 'fill/color/value', 1, 0, 0, 1)
  run.setSize(block, 1e9, 60, undefined, false)
  run.setDropShadowEnabled(block, true)
  run.setDropShadowBlurRadiusX(block, 1e9)
  run.appendEffect(block, run.createEffect('liquid'))
  await expect(exportPicture(engine.native, page)).resolves.toBeInstanceOf(Uint8Array)
})
