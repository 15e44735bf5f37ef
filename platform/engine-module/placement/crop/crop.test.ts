/*
 * Checks the numbers of a crop as the engine's getters report them, without drawing anything. The
 * tests share one engine, and each makes its own frame, which is put on no page. `makePicture`
 * waits until the picture has loaded, because the scales of a crop depend on its proportions. From
 * there the tests change the frame, the mode or single numbers of the crop and compare what
 * `cropOf` reads back, often with `covering`, the state of a new picture.
 */
import { beforeAll, expect, test } from 'vitest'
import { startEngine, type TestEngine } from '../../testing/startEngine'

let engine: TestEngine
beforeAll(async () => {
  engine = await startEngine()
})

const picture = (width: number, height: number) =>
  `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"/>`

/** A frame of 100 × 100 with a picture that is twice as wide as high. */
async function makePicture({ run }: TestEngine, uri = picture(400, 200)) {
  const fill = run.createFill('image')
  const frame = run.create('graphic')
  run.setFill(frame, fill)
  run.setString(fill, 'fill/image/imageFileURI', uri)
  await expect.poll(() => run.getState(frame).type).toBe('Ready')
  return { frame, fill }
}

const cropOf = ({ run }: TestEngine, frame: number) => ({
  mode: run.getContentFillMode(frame),
  scale: [run.getCropScaleX(frame), run.getCropScaleY(frame)],
  ratio: run.getCropScaleRatio(frame),
  rotation: run.getCropRotation(frame),
  translation: [run.getCropTranslationX(frame), run.getCropTranslationY(frame)],
})
const covering = { mode: 'Crop', scale: [2, 1], ratio: 1, rotation: 0, translation: [0, 0] }

test('a new picture covers its frame, whatever size that has', async () => {
  const { run } = engine
  const { frame } = await makePicture(engine)
  expect(cropOf(engine, frame)).toEqual(covering)
  run.setHeight(frame, 25, false)
  // The frame is now 4 : 1 and the picture 2 : 1, so the width just fits and the height is twice
  // that of the frame. At a height of 50 both have the same proportions and there is nothing to
  // revert.
  expect(cropOf(engine, frame)).toEqual({ ...covering, scale: [1, 2] })
  expect(run.canRevertToOriginalRatio(frame)).toBe(true)
  run.setHeight(frame, 50, false)
  expect(run.canRevertToOriginalRatio(frame)).toBe(false)
})

test('a turned picture is enlarged until it fills its frame, and moved back in where an edge shows', async () => {
  const { run } = engine
  const { frame } = await makePicture(engine)
  run.setCropRotation(frame, 7)
  run.setCropTranslationY(frame, 3)
  // What a square needs along the sides of a picture turned by 7 radians, about 1.41 of its own
  // side. The angle is more than a full turn and has to come back as it was written.
  const ratio = Math.abs(Math.cos(7)) + Math.abs(Math.sin(7))
  expect(run.adjustCropToFillFrame(frame, 1)).toBeCloseTo(ratio, 5)
  expect(cropOf(engine, frame)).toMatchObject({ ratio: expect.closeTo(ratio, 5), rotation: Math.fround(7) })
  // Along its height there is nothing to spare.
  const [x, y] = cropOf(engine, frame).translation as [number, number]
  // The offset along the picture's own height. The ratio makes that height exactly as large as
  // needed, so the 3 written above must be taken back in this direction.
  expect(y * Math.cos(7) - x * Math.sin(7)).toBeCloseTo(0, 5)
  run.resetCrop(frame)
  expect(cropOf(engine, frame)).toEqual(covering)

  // The next picture has nothing to do with how this one lay.
  run.setCropRotation(frame, 7)
  run.setFill(frame, run.createFill('image'))
  expect(cropOf(engine, frame)).toMatchObject({ ratio: 1, rotation: 0 })
})

test('a crop can be put back number by number, also on a picture that is still loading', async () => {
  const { run } = engine
  const { frame } = await makePicture(engine)
  run.setCropRotation(frame, 0.3)
  run.setCropScaleRatio(frame, 1.7)
  run.setCropTranslationX(frame, 0.123)
  const before = cropOf(engine, frame)
  const copy = run.create('graphic')
  run.setFill(copy, run.createFill('image'))
  run.setCropScaleX(copy, before.scale[0]!)
  run.setCropScaleY(copy, before.scale[1]!)
  run.setCropTranslationX(copy, before.translation[0]!)
  run.setCropRotation(copy, before.rotation)
  // Until now the two scales alone told the proportions, 3.4 to 1.7. This picture is smaller than
  // the first but also 2 : 1, so they still fit, and the ratio, which is not set on the copy,
  // follows as 3.4 / 2 = 1.7.
  run.setString(run.getFill(copy), 'fill/image/imageFileURI', picture(40, 20))
  await expect.poll(() => run.canRevertToOriginalRatio(copy)).toBe(true)
  expect(cropOf(engine, copy)).toEqual({ ...before, ratio: expect.closeTo(1.7, 5) })
})

test('`Cover` and `Contain` follow the alignments, and become a crop that looks the same', async () => {
  const { run } = engine
  const { frame } = await makePicture(engine)
  run.setContentFillMode(frame, 'Cover')
  run.setContentFillHorizontalAlignment(frame, 'Left')
  // Twice as wide as the frame, the picture has half a frame to spare on either side; moving it by
  // 0.5 brings its left edge to that of the frame.
  expect(cropOf(engine, frame)).toEqual({ ...covering, mode: 'Cover', translation: [0.5, 0] })
  run.setContentFillMode(frame, 'Contain')
  run.setContentFillVerticalAlignment(frame, 'Bottom')
  // At half the covering size the picture is as wide as the frame and half as high. A quarter of
  // the frame is free above and below, so 0.25 takes it to the bottom.
  expect(cropOf(engine, frame)).toMatchObject({ ratio: 0.5, scale: [1, 0.5], translation: [0, 0.25] })
  run.setCropRotation(frame, 0.5)
  expect(cropOf(engine, frame)).toEqual({
    mode: 'Crop',
    scale: [1, 0.5],
    ratio: 0.5,
    rotation: 0.5,
    translation: [0, 0.25],
  })

  // Lying on its side, the picture would leave a part of this frame empty.
  run.resetCrop(frame)
  run.setHeight(frame, 50, false)
  run.setContentFillMode(frame, 'Cover')
  run.setCropRotation(frame, Math.PI / 2)
  // The 100 × 50 picture lies across a frame of the same size: its height of 50 has to span 100,
  // hence the 2.
  expect(cropOf(engine, frame)).toMatchObject({ mode: 'Crop', ratio: 2 })
})

test('a frame may move over a picture that stays where it is', async () => {
  const { run } = engine
  const { frame } = await makePicture(engine)
  run.setCropTranslationX(frame, 0.5)
  // The picture's left edge lies on that of the frame, which now shows half as much of it.
  run.setWidth(frame, 50, true)
  // The picture stays 200 wide, which is 4 times the new frame. Its centre stays at 100, and 100 /
  // 50 - 0.5 = 1.5.
  expect(cropOf(engine, frame)).toMatchObject({ ratio: 1, scale: [4, 1], translation: [1.5, 0] })
  // Beyond the picture's right edge it must grow.
  run.setWidth(frame, 400, true)
  // At its old width of 200 the picture would have a ratio of 0.5 here; it is raised to 1 to fill
  // the 400.
  expect(cropOf(engine, frame)).toMatchObject({ ratio: 1, scale: [1, 2] })
})
