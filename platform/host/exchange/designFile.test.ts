/*
 * Drives the reading of design files from both sides. One test drops damaged, cut and oversized
 * archives on a test window and expects a refusal for each, then a whole one that opens. The other
 * sends a scene with one picture through the engine and back, and reads both archives with
 * readDesignFile.
 */
import { createHash } from 'node:crypto'
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { TrelvoEngine } from 'editor-kit'
import { strToU8, zipSync } from 'fflate'
import { appendChild, Blocks, findBlockType, sceneToText } from 'platform/engine-module/scene-form'
import { expect, onTestFinished, test } from 'vitest'
import { sceneAssets } from '../design/scene/sceneAssets'
import { openTestWindow, testFolder } from '../testing/testHost'
import { readDesignFile } from './designFile'

const blocks = new Blocks()
const scene = sceneToText(blocks, blocks.create(findBlockType('scene')!))
/**
 * Level 0 stores the text uncompressed, so a byte changed in the archive is a byte changed in the
 * scene.
 */
const withScene = (text: string) => zipSync({ 'scene.scene': strToU8(text) }, { level: 0 })

test('what no editor could open becomes no design', async () => {
  const folder = await testFolder()
  const window = await openTestWindow({ filesFolder: folder })
  const open = async (name: string, content: Uint8Array) => {
    await writeFile(join(folder, name), content)
    return window.invoke('openDroppedFiles', { paths: [join(folder, name)] })
  }
  const changed = withScene(scene)
  // The content starts after a 30-byte header and the 11 letters of the name, at 41, so byte 60
  // lies inside the scene. Sizes and names still fit; only the checksum no longer matches.
  changed[60]! ^= 1
  // 70,000,000 bytes exceed the scene limit of 64 * 1024 ** 2 = 67,108,864 but stay under the
  // archive's 1 GB, so designIn refuses, not readArchive.
  const tooLong = zipSync({ 'scene.scene': new Uint8Array(70e6) }, { level: 1 })
  for (const [name, content, refusal] of [
    ['changed.brsl', changed, "changed.brsl can't be read."],
    ['cut.brsl', withScene(scene.slice(0, -40)), "cut.brsl can't be opened. The scene cannot be read"],
    ['long.brsl', tooLong, 'The design in long.brsl is too large.'],
  ] as const)
    await expect(open(name, content)).rejects.toThrow(refusal)
  expect(window.snapshot.documents).toEqual([])
  // Without a design.json the file brings no config. The single event also shows that the refused
  // files raised none.
  await open('whole.brsl', withScene(scene))
  expect(window.events).toEqual(['chooseSetup'])
})

test('studio and engine open each other’s archives with their files, also those of earlier engines', async () => {
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const folder = await testFolder()
  const picture = strToU8('<svg xmlns="http://www.w3.org/2000/svg"/>')
  // Named by the hash of its content, as ownFiles names pictures from the older layout, so both
  // rounds can expect the same name.
  const named = `${createHash('sha256').update(picture).digest('hex')}.svg`
  const shown = new Blocks()
  const root = shown.create(findBlockType('scene')!)
  const fill = shown.create(findBlockType('fill/image')!)
  const frame = shown.create(findBlockType('graphic')!)
  shown.write(frame, 'fill', fill.id)
  appendChild(shown, root, frame)
  // The first layout keeps its asset names. The second has its picture under resources, and
  // reading must rename both the file and the address in the scene.
  for (const [scenePath, address, path] of [
    ['scene.scene', `workspace://assets/${named}`, `assets/${named}`],
    ['scene.ozm', 'resources/0123.svg', 'resources/0123.svg'],
  ] as const) {
    shown.write(fill, 'fill/image/imageFileURI', address)
    const file = join(folder, `${scenePath}.zelvan`)
    await writeFile(file, zipSync({ [scenePath]: strToU8(sceneToText(shown, root)), [path]: picture }))
    await engine.scene.load(pathToFileURL(file).href)
    const back = join(folder, 'back.zelvan')
    await writeFile(back, Buffer.from(await (await engine.scene.saveToArchive()).arrayBuffer()))
    // The archive written here and the one the engine saved must give the same result.
    for (const archive of [file, back]) {
      const { scene, assets } = await readDesignFile(archive)
      expect([sceneAssets(scene), [...assets.keys()]]).toEqual([[named], [`assets/${named}`]])
    }
  }
})
