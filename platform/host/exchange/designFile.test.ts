import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { strToU8, zipSync } from 'fflate'
import { Blocks, findBlockType, sceneToText } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { openTestWindow, testFolder } from '../testing/testHost'

const blocks = new Blocks()
const scene = sceneToText(blocks, blocks.create(findBlockType('scene')!))
const withScene = (text: string) => zipSync({ 'scene.scene': strToU8(text) }, { level: 0 })

test('what no editor could open becomes no design', async () => {
  const folder = await testFolder()
  const window = await openTestWindow({ filesFolder: folder })
  const open = async (name: string, content: Uint8Array) => {
    await writeFile(join(folder, name), content)
    return window.invoke('openDroppedFiles', { paths: [join(folder, name)] })
  }
  const changed = withScene(scene)
  changed[60]! ^= 1
  const tooLong = zipSync({ 'scene.scene': new Uint8Array(70e6) }, { level: 1 })
  for (const [name, content, refusal] of [
    ['changed.brsl', changed, "changed.brsl can't be read."],
    ['cut.brsl', withScene(scene.slice(0, -40)), "cut.brsl can't be opened. The scene cannot be read"],
    ['long.brsl', tooLong, 'The design in long.brsl is too large.'],
  ] as const)
    await expect(open(name, content)).rejects.toThrow(refusal)
  expect(window.snapshot.documents).toEqual([])
  await open('whole.brsl', withScene(scene))
  expect(window.events).toEqual(['chooseSetup'])
})
