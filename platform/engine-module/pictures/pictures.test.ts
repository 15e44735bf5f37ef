/*
 * Checks pictures mainly by the pixels that a page exports, so that loading, cropping and drawing
 * are tested together. The tests share one engine; `buildPage` gives each drawing test a scene of
 * its own in which the frame covers the whole page, and `colorsAt` reads single places from the
 * raw export. The drawings have a hard border between two colours, so a wrong offset or mirroring
 * shows as another colour. The last two tests open a saved scene in a second engine and make
 * scenes straight from a picture or a film.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { beforeAll, expect, test } from 'vitest'
import { exportPicture, later, loadScene, saveScene, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
beforeAll(async () => {
  engine = await startEngine()
})

/** Twice as wide as high: one colour on the left, another on the right. */
const drawing = (left: string, right: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10"><path fill="${left}" d="M0 0h10v10H0z"/><path fill="${right}" d="M10 0h10v10H10z"/></svg>`,
  )}`

function buildPage({ run }: TestEngine) {
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 100, 100, undefined, false)
  const frame = run.create('graphic')
  const fill = run.createFill('image')
  run.setShape(frame, run.createShape('rect'))
  run.setFill(frame, fill)
  run.appendChild(page, frame)
  run.setSize(frame, 100, 100, undefined, false)
  return { page, frame, fill }
}

/** The colours of some places of a page, as `r,g,b`. */
async function colorsAt({ native }: TestEngine, page: number, places: readonly (readonly [x: number, y: number])[]) {
  const pixels = await exportPicture(native, page, 'application/octet-stream')
  // Four bytes for each pixel and 100 pixels for each row: the place 10, 50 starts at byte (50 *
  // 100 + 10) * 4 = 20040. The fourth byte, alpha, is left out.
  return places.map(([x, y]) => [...pixels.subarray((y * 100 + x) * 4, (y * 100 + x) * 4 + 3)].join())
}

const [red, blue, lime, white] = ['255,0,0', '0,0,255', '0,255,0', '255,255,255']

test('pictures lie in their frames as they are cropped, mirrored and fitted', async () => {
  const { run } = engine
  const { page, frame, fill } = buildPage(engine)
  run.setString(fill, 'fill/image/imageFileURI', drawing('red', 'blue'))
  // Covering the frame, the drawing is 200 × 100 and its colours meet at x = 50. The third place
  // lies on that border, so it is compared only under `Contain`.
  const places = [
    [10, 50],
    [90, 50],
    [50, 10],
  ] as const
  expect((await colorsAt(engine, page, places)).slice(0, 2)).toEqual([red, blue])
  run.flipCropHorizontal(frame)
  expect((await colorsAt(engine, page, places)).slice(0, 2)).toEqual([blue, red])
  run.setContentFillMode(frame, 'Contain')
  // Fitted, the picture is 100 × 50 and reaches from y = 25 to 75, which leaves y = 10 white. The
  // mirroring holds in this mode, too.
  expect(await colorsAt(engine, page, places)).toEqual([blue, red, white])
  run.resetCrop(frame)
  // The reset has also taken back the mirroring. Half a frame to the left puts the picture's
  // centre at x = 0, so the frame shows its right half alone.
  run.setCropTranslationX(frame, -0.5)
  expect((await colorsAt(engine, page, places)).slice(0, 2)).toEqual([blue, blue])
})

test('of a set of pictures the widest is exported; a preview stands in for what is missing, and for nothing else', async () => {
  const { run } = engine
  const { page, frame, fill } = buildPage(engine)
  run.setString(fill, 'fill/image/previewFileURI', drawing('lime', 'lime'))
  // A preview alone is not exported: where no picture is asked for, none is missing.
  expect(await colorsAt(engine, page, [[10, 50]])).toEqual([white])
  run.setString(fill, 'fill/image/imageFileURI', 'data:image/png;base64,AAAA')
  expect(await colorsAt(engine, page, [[10, 50]])).toEqual([lime])
  expect(run.getState(frame).type).toBe('Error')
  // The set wins over the broken picture that is still named beside it. 200 pixels would be enough
  // for this frame, yet the export takes the 2000.
  run.setSourceSet(fill, 'fill/image/sourceSet', [
    { uri: drawing('blue', 'blue'), width: 2000, height: 1000 },
    { uri: drawing('red', 'red'), width: 200, height: 100 },
  ])
  expect(await colorsAt(engine, page, [[10, 50]])).toEqual([blue])
  expect(run.getState(frame).type).toBe('Ready')
})

test('a picture keeps its own proportions, whatever size was announced for it', async () => {
  const { run } = engine
  const { page, frame, fill } = buildPage(engine)
  run.setSourceSet(fill, 'fill/image/sourceSet', [{ uri: drawing('red', 'blue'), width: 512, height: 512 }])
  run.setContentFillMode(frame, 'Contain')
  const places = [
    [10, 50],
    [10, 10],
  ] as const
  // Were the announced square believed, the picture would fill the frame and the second place
  // would be red.
  expect(await colorsAt(engine, page, places)).toEqual([red, white])
})

test('a page with a cropped picture looks the same, to the pixel, when it is opened again', async () => {
  const { run, native } = engine
  const { page, frame, fill } = buildPage(engine)
  run.setString(fill, 'fill/image/imageFileURI', drawing('red', 'blue'))
  run.setCropRotation(frame, 0.4)
  run.adjustCropToFillFrame(frame, 1.3)
  run.setCropTranslationX(frame, 0.1)
  const before = await exportPicture(native, page)
  const text = await saveScene(engine)
  const other = await startEngine()
  await loadScene(other, text)
  expect(Buffer.compare(await exportPicture(other.native, other.run.getPages()[0]!), before)).toBe(0)
  // Loading must not change a stored value, or the second save would differ from the first.
  expect(await saveScene(other)).toBe(text)
  other.native.delete()
})

test('a scene is made for a picture or a video, in its size and length', async () => {
  const { run, native } = engine
  const measures = (scene: number) => {
    // Pages are asked of the engine, not of `scene`, so a scene has to be measured before the next
    // one is made.
    const [page] = run.getPages() as [number]
    const size = [run.getWidth(page), run.getHeight(page)]
    return { mode: run.getSceneMode(scene), size, length: Math.round(run.getDuration(page)) }
  }
  const picture = drawing('red', 'blue')
  const pictured = await later<number>((done) => native.createSceneFromImage(picture, 300, 0.5, 'Free', 0, false, done))
  expect(measures(pictured)).toMatchObject({ mode: 'Design', size: [40, 20] })
  const film = await readFile(join(import.meta.dirname, '../../content/samples/clips/wide.mp4'), 'base64')
  const clip = `data:video/mp4;base64,${film}`
  const filmed = await later<number>((done) => native.createSceneFromVideo(clip, done))
  expect(measures(filmed)).toEqual({ mode: 'Video', size: [640, 360], length: 4 })
  await expect(later((done) => native.createSceneFromVideo(picture, done))).rejects.toThrow('cannot be played')
  const withGap = (gap: number) =>
    later((done) => native.createSceneFromImage(picture, 300, 1, 'VerticalStack', gap, false, done))
  await expect(withGap(Number.NaN)).rejects.toThrow('finite')
  // The failed calls before this have left the scene of the film in place.
  expect(run.isValid(filmed)).toBe(true)
})
