/*
 * Saves scenes from a real engine with saveSceneWithResources and loads them again to see which
 * addresses their pictures have then. Each test starts with one page and a buffer that holds the
 * bytes of `pixel`, so the same picture can be shown under several addresses. A mocked `store`
 * plays the part that keeps files and answers with a lasting address.
 */
import { TrelvoEngine } from 'editor-kit'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { WholeDesign } from './readDurably'
import { forgetStored, saveSceneWithResources } from './saveSceneWithResources'
import { workspaceResourcesPlugin } from './workspaceResources'

const pixel =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
/**
 * Serves both as an address that a save leaves alone and as the answer of `store`.
 */
const kept = `workspace://assets/${'a'.repeat(64)}.png`
const font = 'bundle://zv.zelvan.trelvo/fonts/Inter.woff2'

/** The pixel as a file. */
const picture = 'resource.png, image/png, 70 bytes'
/**
 * Makes strings and files comparable by plain equality: a data URL stays as it is, a file becomes
 * its name, type and size.
 */
const toldOf = (resource: string | File) =>
  typeof resource === 'string' ? resource : `${resource.name}, ${resource.type}, ${resource.size} bytes`

let engine: TrelvoEngine
let buffer: string

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  engine.block.appendChild(engine.scene.create(), engine.block.create('page'))
  buffer = engine.editor.createBuffer()
  engine.editor.setBufferData(buffer, 0, new Uint8Array(Buffer.from(pixel.split(',')[1]!, 'base64')))
})
afterEach(() => {
  engine.dispose()
  vi.restoreAllMocks()
})

function showPictures(...addresses: string[]): void {
  const { block, scene } = engine
  for (const address of addresses) {
    const graphic = block.create('graphic')
    const fill = block.createFill('image')
    block.setString(fill, 'fill/image/imageFileURI', address)
    block.setFill(graphic, fill)
    block.appendChild(scene.getPages()[0]!, graphic)
  }
}

/** The pictures of a saved scene, in their order. */
async function picturesIn(scene: string): Promise<string[]> {
  const { block, scene: scenes } = engine
  // Replaces the engine's scene, so pictures shown afterwards join the loaded ones.
  await scenes.loadFromString(scene)
  return block.findByType('graphic').map((id) => block.getString(block.getFill(id), 'fill/image/imageFileURI'))
}

test('a saved scene names nothing that goes with the window, and each address is stored once', async () => {
  showPictures(buffer, `${buffer}#part`, pixel, kept, font)
  // Without a `store` the buffer is embedded as a data URL, and the fragment of its address is
  // carried over.
  expect(await picturesIn(await saveSceneWithResources(engine))).toEqual([pixel, `${pixel}#part`, pixel, kept, font])

  // The loaded scene has five pictures already, its buffers now being data URLs; these two make
  // seven.
  showPictures(buffer, buffer)
  const store = vi.fn(async (_: string | File) => kept)
  const stored = await picturesIn(await saveSceneWithResources(engine, store))
  expect(stored).toEqual([kept, kept, kept, kept, font, kept, kept])
  // Seven pictures need three calls: `pixel` and the buffer are each shown twice but stored once,
  // and the workspace and bundle addresses are not stored at all. Sorting keeps the order of the
  // calls out of the comparison.
  expect(store.mock.calls.map(([resource]) => toldOf(resource)).toSorted()).toEqual([pixel, `${pixel}#part`, picture])
})

test('a picture that was brought into this window is stored once, however often its design is saved, and before it is read', async () => {
  showPictures(URL.createObjectURL(await (await fetch(pixel)).blob()))
  let isBeingRead = false
  // A call during the reading gets a wrong address, which would then turn up in the saved scene.
  const store = vi.fn(async (_: string | File) => (isBeingRead ? 'too early' : kept))
  const whole: WholeDesign = (read) => {
    isBeingRead = true
    return read().finally(() => {
      isBeingRead = false
    })
  }
  const save = () => saveSceneWithResources(engine, store, whole)
  await save()
  await save()
  // The second save finds what the first one stored for the same blob address.
  expect(store.mock.calls.map(([file]) => toldOf(file))).toEqual([picture])
  // Files of the design may have gone.
  forgetStored(engine.editor)
  // With that forgotten, the third save stores the picture anew, hence two calls in all.
  expect(await picturesIn(await save())).toEqual([kept])
  expect(store).toHaveBeenCalledTimes(2)
})

test('a picture that cannot be kept fails the save', async () => {
  showPictures(buffer)
  const refuse = () => Promise.reject(new Error('The disk is full.'))
  await expect(saveSceneWithResources(engine, refuse)).rejects.toThrow('The disk is full.')
  // The new buffer has no bytes. With no `store` given it has to be embedded, and reading it
  // throws.
  showPictures(engine.editor.createBuffer())
  await expect(saveSceneWithResources(engine)).rejects.toThrow(/^Cannot save an empty engine resource: buffer:/)
})

test('an editor without a design says which file it cannot find, and goes on', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  await engine.addPlugin(workspaceResourcesPlugin(undefined))
  // The address comes back unchanged and nothing is thrown; the reason is the second argument of
  // the logged error.
  expect(await engine.editor.getAbsoluteURI(kept)).toBe(kept)
  expect(String(log.mock.calls[0]?.[1])).toContain('this editor holds no design.')
})
