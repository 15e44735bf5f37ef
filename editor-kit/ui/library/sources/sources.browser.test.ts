/*
 * Tests the library's source plugins in a browser with a real engine: content files, uploads and
 * the colours of pictures. Before each test the stores and the trelvo object are made anew, while
 * the engine comes from sharedEngine(). Plugins hand their clean-up to onReset, and the tests that
 * add sources call reset() to run it and check what is left. What a person would see in an entry
 * is read through shown().
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { contentFolder } from 'editor-kit/module'
import { ExperimentalUserInterfaceAPI, UserInterfaceAPI } from 'editor-kit/ui/api'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  ConfigurationStore,
  ExperimentalUserInterfaceStore,
  type SourceIdsContext,
  sourceIdsOf,
  UserInterfaceStore,
} from 'editor-kit/ui/stores'
import { sharedEngine } from 'editor-kit/ui/testing'
import { beforeEach, expect, test } from 'vitest'
import { addDefaultAssetLibraryEntries } from '../entries/addDefaultAssetLibraryEntries'
import * as contentSources from './contentSources'
import { ImageColorsAssetSource } from './image-colors/ImageColorsAssetSource'
import { UploadAssetSources } from './UploadAssetSources'

/**
 * Resolved against the test page, since the content folder may be a relative path.
 */
const baseURL = new URL(contentFolder, document.baseURI).href

let engine: TrelvoEngine
let trelvo: EditorObject
let reset: () => void

beforeEach(async () => {
  engine = await sharedEngine()
  const resets: (() => void)[] = []
  // Stands in for the editor's reset: runs what the plugins have registered, in the order they did
  // so.
  reset = () => {
    for (const callback of resets) callback()
  }
  const experimental = new ExperimentalUserInterfaceAPI(new ExperimentalUserInterfaceStore())
  // The interface needs the editor object and the editor object needs the interface. So the API
  // gets this object first, and Object.assign() below adds ui to the very same one.
  const base = { engine, getBaseURL: () => '', onReset: (callback: () => void) => resets.push(callback) }
  const ui = new UserInterfaceAPI(
    new UserInterfaceStore(),
    new ConfigurationStore({}),
    experimental,
    base as never,
    () => {},
  )
  // Returning the key counts as a missing translation, which is why a nameless picture is expected
  // as "Image 1" further down.
  trelvo = Object.assign(base, { ui, i18n: { translate: (key: string) => key } }) as unknown as EditorObject
  addDefaultAssetLibraryEntries(trelvo, engine, trelvo.i18n.translate, 'assets/')
})

/**
 * Starts from an empty list, so the result holds just what the entry's own rules put in.
 */
const shown = (entry: string) =>
  sourceIdsOf(trelvo.ui.getAssetLibraryEntry(entry)?.sourceIds, { engine, trelvo, currentIds: [] } as SourceIdsContext)

test('every content file fills its source, which stands in its entries until the editor is reset', async () => {
  // Taken before any plugin runs, to compare with the sources left after the reset.
  const before = engine.asset.findAllSources()
  for (const [name, Plugin] of Object.entries(contentSources)) {
    // The surplus slashes check that a base address needn't be tidy.
    const plugin = new Plugin({ baseURL: `${baseURL}///` })
    await plugin.initialize({ engine, trelvo })
    for (const id of plugin.addedAssetSourceIds) {
      const { assets, total } = await engine.asset.findAssets(id, { perPage: 200, locale: 'en' })
      // The plugin's name is passed along so that a failure in this loop tells which one it was.
      expect(total, name).toBeGreaterThan(3)
      expect(assets.map(({ label }) => label)).not.toContain(undefined)
      for (const entry of plugin.getAssetLibraryEntries(id)) expect(shown(entry)).toContain(id)
    }
  }
  expect(shown('zv.zelvan.text')).toEqual([
    'zv.zelvan.text',
    'zv.zelvan.text.styles',
    'zv.zelvan.text.components',
    'zv.zelvan.text.curves',
  ])
  reset()
  expect(shown('zv.zelvan.sticker')).toEqual([])
  expect(engine.asset.findAllSources()).toEqual(before)
})

test('a plugin without a place to load from says so', async () => {
  const basePath = engine.editor.getSetting('basePath')
  engine.editor.setSetting('basePath', '')
  const loading = new contentSources.BlurAssetSource().initialize({ engine })
  // Put back before the promise is awaited, so a failing expectation can't leave the path empty
  // for other tests. This relies on initialize() reading the setting before it first waits.
  engine.editor.setSetting('basePath', basePath)
  await expect(loading).rejects.toThrow('Cannot determine baseURL')
})

test.each([
  ['all', undefined, { image: 8, video: 7, audio: 4 }],
  ['one of them', ['zv.zelvan.image.upload'], { image: 8 }],
  [
    'all, one changed and one more',
    [{ id: 'zv.zelvan.audio.upload', mimeTypes: ['audio/ogg'] }, { id: 'zv.zelvan.notes.upload' }],
    { image: 8, video: 7, audio: 1, notes: 0 },
  ],
])('sources for uploads: %s', async (_, include, expected) => {
  await new UploadAssetSources({ include }).initialize({ engine, trelvo })
  // Pairs each kind with its number of file types: "zv.zelvan.image.upload" splits into parts of
  // which the third is "image". Comparing the whole object also catches a source too many or too
  // few.
  const types = engine.asset
    .findAllSources()
    .filter((id) => id.endsWith('.upload'))
    .map((id) => [id.split('.')[2], engine.asset.getSupportedMimeTypes(id).length])
  expect(Object.fromEntries(types)).toEqual(expected)
  // The additional notes source exists in the engine but isn't expected in the entry, which shows
  // the three standard kinds.
  expect(shown('zv.zelvan.upload')).toEqual(
    ['image', 'video', 'audio'].filter((kind) => kind in expected).map((kind) => `zv.zelvan.${kind}.upload`),
  )
  reset()
  expect(shown('zv.zelvan.upload')).toEqual([])
})

/**
 * The picture is carried in its own address, so nothing is loaded from elsewhere, and the same
 * fill gives the same address.
 */
const picture = (fill: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><rect width="40" height="40" fill="${fill}"/></svg>`)}`

test('the colours of the page’s pictures are found by picture, and again after a change', async () => {
  const { asset, block, editor, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const plugin = new ImageColorsAssetSource()
  await plugin.initialize({ engine, trelvo })
  const source = plugin.addedSourceId!
  // The page has no pictures yet, so the entry leaves the source out.
  expect(shown('zv.zelvan.colors')).not.toContain(source)

  // An empty name counts as none.
  const add = (fill: string, name = '') => {
    const id = block.create('graphic')
    block.setShape(id, block.createShape('rect'))
    const content = block.createFill('image')
    block.setString(content, 'fill/image/imageFileURI', picture(fill))
    block.setFill(id, content)
    block.setName(id, name)
    block.appendChild(page, id)
  }
  // The second picture has the first one's address and is skipped. The blue one is then the second
  // Hero, and the green one the first without a name.
  add('#ff8000', 'Hero')
  add('#ff8000', 'The same again')
  add('#0040ff', 'Hero')
  add('#208020')
  editor.addUndoStep()
  expect(shown('zv.zelvan.colors')).toContain(source)
  expect(await asset.getGroups(source)).toEqual(['Hero', 'Hero (2)', 'Image 1'])
  const search = async (query: string) =>
    (await asset.findAssets(source, { query, perPage: 9 })).assets.map(({ groups }) => groups?.[0])
  // Blue, #0040ff, contains "ff" but not "ff8".
  expect(await search('ff8')).toEqual(['Hero'])
  expect(await search('hero 2')).toEqual(['Hero (2)'])

  add('#800080', 'Plum')
  editor.addUndoStep()
  // Polled because the palette may still answer from its cache until the history notice has
  // reached it.
  await expect.poll(() => asset.getGroups(source)).toContain('Plum')
  reset()
  expect(asset.findAllSources()).not.toContain(source)
})
