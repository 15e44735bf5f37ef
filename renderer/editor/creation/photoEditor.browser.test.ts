/*
 * Opens a photo editor without a stored scene and checks its first picture and the content behind
 * its tools.
 */
import { configForSetup } from 'configurations'
import { expect, onTestFinished, test, vi } from 'vitest'
import { createDesignEditor } from './createDesignEditor'

test('an empty photo editor begins with a photograph, and each of its tools has something to offer', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  // The editor's relative addresses start from here, so it comes before the creation.
  const base = document.head.appendChild(document.createElement('base'))
  base.href = '/'
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width:900px;height:700px'
  const controller = await createDesignEditor(host, configForSetup('photo-editor'))
  onTestFinished(() => {
    // The controller goes first, while its host is still in the document.
    controller.dispose()
    host.remove()
    base.remove()
  })
  const { asset, block, scene } = controller.engine
  const [page] = scene.getPages()
  // The picture is embedded as data, not linked.
  expect(block.getString(block.getFill(page!), 'fill/image/imageFileURI')).toMatch(/^data:image/)
  const tools = ['filter', 'effect', 'blur', 'crop.presets', 'text', 'vector.shape', 'sticker']
  // Asks for one entry at most, so a single result means that the source isn't empty. The tool's
  // name is shown if the check fails.
  for (const tool of tools)
    expect((await asset.findAssets(`zv.zelvan.${tool}`, { page: 0, perPage: 1 })).assets, tool).toHaveLength(1)
})
