import { TrelvoEngine } from 'editor-kit'
import { storeUploadInOpfs } from 'editor-kit/ui'
import { expect, onTestFinished, test, vi } from 'vitest'
import { saveSceneWithResources } from './saveSceneWithResources'

const pixel =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

test('a file that was uploaded into this window is kept with the design that shows it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const upload = await storeUploadInOpfs(await (await fetch(pixel)).blob())
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', upload)
  block.setFill(page, fill)

  const store = vi.fn(async (_: string) => 'workspace://assets/kept.png')
  await saveSceneWithResources(engine, store)
  expect(store.mock.calls).toEqual([[pixel]])
})
