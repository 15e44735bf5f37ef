/*
 * Saves scenes with pictures as archives and as texts, opens them again, and checks that the
 * pictures are still there. The scenes come from `buildScene`, which uses one picture twice and
 * adds an address with nothing behind it, so that sharing and missing files are covered each time.
 * Exports from before and after are compared byte by byte. One engine is shared by the tests, and
 * some of them load a scene into it, so each builds its own first.
 */
import { strToU8, unzipSync, zipSync } from 'fflate'
import { beforeAll, expect, test } from 'vitest'
import { lettersOf } from '../scene-form'
import { exportPicture, later, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
beforeAll(async () => {
  engine = await startEngine()
})

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10"><circle fill="#088" cx="5" cy="5" r="4"/></svg>`

/** A page that shows the same picture twice, and one that is missing. */
function buildScene({ run }: TestEngine, ...others: readonly string[]) {
  const scene = run.createScene('Free')
  const page = run.create('page')
  run.appendChild(scene, page)
  const picture = run.createBuffer()
  run.setBufferData(picture, 0, new TextEncoder().encode(drawing))
  // The index sets the frames side by side, 30 apart. Further addresses follow the missing one.
  for (const [index, uri] of [picture, picture, 'buffer://gone', ...others].entries()) {
    const frame = run.create('graphic')
    const fill = run.createFill('image')
    run.setShape(frame, run.createShape('rect'))
    run.setFill(frame, fill)
    run.setString(fill, 'fill/image/imageFileURI', uri)
    run.setPositionX(frame, index * 30)
    run.setSize(frame, 30, 30, undefined, false)
    run.appendChild(page, frame)
  }
  // A variable refers to the picture outside any block, so its address has to be carried along
  // separately.
  run.setVariableImage('cover', picture)
  return { scene, page, picture }
}

/**
 * The callback receives either the bytes or an error; the error becomes a rejection with its
 * public message.
 */
const archive = ({ native }: TestEngine, scene: number): Promise<Uint8Array> =>
  new Promise((resolve, reject) =>
    native.saveSceneToArchive(
      scene,
      (result) => (result instanceof Uint8Array ? resolve(result) : reject(new Error(result.error.publicMessage()))),
      {},
    ),
  )

test('an archive carries its pictures into another engine, also when one of them is missing', async () => {
  const { scene, page } = buildScene(engine, `data:image/svg+xml;utf8,${drawing}`)
  const before = await exportPicture(engine.native, page)
  const bytes = await archive(engine, scene)
  // One file for the buffer, used twice, and the data address: files are named by the hash of
  // their bytes, and these are the same. The missing picture adds none.
  expect(Object.keys(unzipSync(bytes))).toEqual(['scene.scene', expect.stringMatching(/^assets\/[\da-f]{64}\.svg$/)])

  const other = await startEngine()
  const { run, native } = other
  const file = run.createBuffer()
  run.setBufferData(file, 0, bytes)
  const progress: number[] = []
  await later<number>((done) => native.loadScene(file, done, false, true, (part) => void progress.push(part)))
  expect([progress[0], progress.at(-1)]).toEqual([0, 100])
  expect(Buffer.compare(await exportPicture(native, run.getPages()[0]!), before)).toBe(0)
  // Opened again, it takes no more room.
  const buffers = run.cloneBuffers().length
  await later<number>((done) => native.loadSceneFromArchiveURL(file, done, false, false))
  // Buffers are kept under the hash of their content, so reading the same files again finds the
  // names already taken.
  expect(run.cloneBuffers()).toHaveLength(buffers)
  expect(run.getVariableImage('cover')).toMatch(/^buffer:/)
  native.delete()
})

test('a text takes along what lies in memory alone, unless its caller keeps that', async () => {
  const { scene, page } = buildScene(engine)
  const before = await exportPicture(engine.native, page)
  const saved = (schemes: readonly string[]) =>
    later<string>((done) => engine.native.saveSceneToString(scene, done, { resourceSchemesAllowed: schemes }))
  // The picture is written once, although two blocks and a variable use it.
  const { files } = JSON.parse(lettersOf(await saved(['https']))).scene
  expect(Object.values(files)).toEqual([btoa(drawing)])
  // Once the caller allows the `buffer` scheme, the text carries no files.
  expect(lettersOf(await saved(['buffer']))).not.toContain('"files"')

  const { run, native } = await startEngine()
  const text = await saved(['https'])
  await later<number>((done) => native.loadSceneFromString(text, done, false, true))
  expect(Buffer.compare(await exportPicture(native, run.getPages()[0]!), before)).toBe(0)
  native.delete()
})

test('archives of earlier engines still open with their pictures', async () => {
  const { run, native } = engine
  const { scene, page } = buildScene(engine)
  const before = await exportPicture(native, page)
  const text = await later<string>((done) =>
    native.saveSceneToString(scene, done, {
      resourceSchemesAllowed: [],
      persistenceCallback: (uri, _hash, answer) => answer(uri, uri.replace(/.*\//, 'resources/'), undefined),
    }),
  )
  const [, name] = /buffer:\/\/(.*)/.exec(run.findAllMediaURIs()[0]!)!
  const file = run.createBuffer()
  // The missing picture gets no entry here either, so it stays missing and the two exports can
  // match.
  run.setBufferData(file, 0, zipSync({ 'scene.ozm': strToU8(text), [`resources/${name}`]: strToU8(drawing) }))
  await later<number>((done) => native.loadScene(file, done, false, true, () => {}))
  expect(Buffer.compare(await exportPicture(native, run.getPages()[0]!), before)).toBe(0)
})

test('whoever saves is asked once for each address that may not be kept, with a hash of what is there', async () => {
  const { run, native } = engine
  const { scene, picture } = buildScene(engine)
  const asked: [string, string][] = []
  const text = await later<string>((done) =>
    native.saveSceneToString(scene, done, {
      resourceSchemesAllowed: ['https'],
      persistenceCallback: (uri, hash, answer) => {
        asked.push([uri, hash])
        // An answer without an address keeps the old one. The last argument would be the message
        // of a failure.
        answer(uri, uri === picture ? 'https://kept.test/picture.svg' : undefined, undefined)
      },
    }),
  )
  // Hashes are worked out side by side, so the order of the questions isn't fixed and both lists
  // are sorted. Where nothing can be read, the hash is empty.
  expect(asked.toSorted()).toEqual(
    [
      [picture, expect.stringMatching(/^[\da-f]{64}$/)],
      ['buffer://gone', ''],
    ].toSorted(),
  )
  await later<number>((done) => native.loadSceneFromString(text, done, false, false))
  // The new address appears once, though two blocks use it, and the missing one was kept.
  expect(run.findAllMediaURIs()).toEqual(['https://kept.test/picture.svg', 'buffer://gone'])
})
