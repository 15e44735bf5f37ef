/*
 * Builds whole editors in a real browser and looks at what a person would find in them.
 * `openEditor` prepares the page, creates the editor without a stored scene and registers the
 * cleanup, so each test gets an engine of its own.
 */
import { configForSetup, type EditorConfig } from 'configurations'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page as browser } from 'vitest/browser'
import { createDesignEditor } from './createDesignEditor'

async function openEditor(setup: EditorConfig['setup']) {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  // Must be in place before the editor is created, as its relative addresses for assets and
  // content are resolved against it.
  const base = document.head.appendChild(document.createElement('base'))
  base.href = '/'
  const host = document.body.appendChild(document.createElement('div'))
  host.style.cssText = 'width:900px;height:700px'
  const controller = await createDesignEditor(host, configForSetup(setup))
  onTestFinished(() => {
    controller.dispose()
    host.remove()
    base.remove()
  })
  return controller.engine
}

test('an empty photo editor begins with a photograph, and each of its tools has something to offer', async () => {
  const { asset, block, scene } = await openEditor('photo-editor')
  const [page] = scene.getPages()
  // A data address shows that the picture lies in the scene itself and needs no file.
  expect(block.getString(block.getFill(page!), 'fill/image/imageFileURI')).toMatch(/^data:image/)
  // With `perPage` 1, a length of 1 means at least one entry.
  const tools = ['filter', 'effect', 'blur', 'crop.presets', 'text', 'vector.shape', 'sticker']
  for (const tool of tools)
    expect((await asset.findAssets(`zv.zelvan.${tool}`, { page: 0, perPage: 1 })).assets, tool).toHaveLength(1)
})

test('an animated picture gives its place to another picture where there are no clips', async () => {
  const { block, scene } = await openEditor('filmstrip')
  const [page] = scene.getPages()
  const picture = block.create('graphic')
  block.setShape(picture, block.createShape('rect'))
  // The video fill makes this block ask for the video library, which `addKitContent` exchanges for
  // the image library in setups that aren't for film.
  block.setFill(picture, block.createFill('video'))
  block.appendChild(page!, picture)
  block.setSelected(picture, true)
  await browser.getByRole('button', { name: 'Replace' }).first().click()
  await expect.element(browser.getByText('Add File').first()).toBeVisible()
})
