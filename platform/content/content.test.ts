/*
 * Runs the editor engine against the content folder and checks that the assets load, can be placed
 * and find their files on disk. The first three tests share one engine, which is filled from the
 * local `content.json` files before they start. The second of them replaces the URI resolver on
 * that engine, and its resolver stays in place for the third. The last two tests start engines of
 * their own and load through `served`, which stands in for the network and reads from disk.
 */
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { CaptionPresetsAssetSource, loadDefaultAssetSources, loadDemoAssetSources } from 'editor-kit/api'
import { TrelvoEngine } from 'editor-kit/engine'
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest'
import { contentFolder, fileBehind } from './addresses'
import { servedContent } from './servedContent'
import { sources } from './sources'

let engine: TrelvoEngine
beforeAll(async () => {
  // Set before `init`, so that what the engine logs while starting stays out of the test output as
  // well.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  engine.editor.setURIResolver((uri, byDefault) => byDefault(uri))
  // The folder name is also the id by which the first test looks the source up, so the two have to
  // agree.
  for (const { id } of sources)
    await engine.asset.addLocalAssetSourceFromJSONURI(`file://${join(contentFolder, id, 'content.json')}`)
})
afterAll(() => engine.dispose())

test('every library loads, speaks English and German, and has all its files', async () => {
  for (const { id } of sources) {
    const { assets, total } = await engine.asset.findAssets(id, { perPage: 1000, locale: 'de' })
    // Both numbers agree only while a source fits on one page: with 1200 assets, 1000 would be
    // found against a total of 1200.
    expect(assets, id).toHaveLength(total)
    expect(total, id).toBeGreaterThan(1)
  }
  // Reads the definitions instead of the engine's results, because the checks need both languages
  // at once and addresses that still begin with `{{base_url}}`.
  for (const { assets } of sources)
    for (const { id, label, meta = {}, payload = {} } of assets) {
      // Typefaces have names of their own.
      if (!payload.typeface || payload.properties) expect(Object.keys(label ?? {}), id).toEqual(['en', 'de'])
      const uris = [
        meta.uri,
        meta.thumbUri,
        ...(payload.sourceSet ?? []).map(({ uri }) => uri),
        ...(payload.typeface?.fonts ?? []).map(({ uri }) => uri),
      ]
      // `fileBehind` gives undefined for an address without the placeholder, and `fileURLToPath`
      // then throws, so such an address fails the test too.
      for (const uri of uris) if (uri) expect(existsSync(fileURLToPath(fileBehind(uri)!)), uri).toBe(true)
    }
})

test('everything that can be placed is placed, and shows what it promises', async () => {
  const { asset, block, editor, scene } = engine
  const base = `file://${contentFolder}/`
  editor.setURIResolver((uri, byDefault) =>
    uri.startsWith(base) ? (fileBehind(`{{base_url}}/${uri.slice(base.length)}`) ?? uri) : byDefault(uri),
  )
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setSize(page, 1080, 1080)
  for (const id of ['text', 'text.styles', 'text.curves', 'text.components', 'vector.shape', 'sticker', 'image']) {
    const source = `zv.zelvan.${id}`
    for (const found of (await asset.findAssets(source, { perPage: 1000, locale: 'en' })).assets) {
      const made = await asset.apply(source, found)
      // Resources load asynchronously, so the state is read after this wait.
      await block.forceLoadResources([made!])
      expect(block.getState(made!), found.id).toEqual({ type: 'Ready' })
      // The page is 1080 wide, so a block that fills it exactly still passes.
      expect(block.getFrameWidth(made!), found.id).toBeLessThan(1081)
      block.destroy(made!)
    }
  }
})

test('every animation and transition of the engine has its card', async () => {
  const { asset, block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const text = block.create('text')
  block.appendChild(page, text)
  // Returns the kinds that have no picture instead of a yes or no, so that a failed comparison
  // names them.
  const missing = async (source: string, folder: string) => {
    const { assets } = await asset.findAssets(source, { perPage: 1000 })
    expect(assets.length).toBeGreaterThan(20)
    // The kind is what follows the last dot or slash: `a.b/slide` gives `slide`.
    const kinds = assets.map(({ id }) => id.split(/[./]/).at(-1)).filter((kind) => kind !== 'none')
    return kinds.filter((kind) => !existsSync(join(contentFolder, folder, 'thumbnails', `${kind}.png`)))
  }
  expect(await missing('zv.zelvan.animations', 'zv.zelvan.animation')).toEqual([])
  expect(await missing('zv.zelvan.transitions', 'zv.zelvan.transitions')).toEqual([])
  // The selection has to come before the second query of the same source, whose kinds are then
  // looked up among the text thumbnails.
  block.select(text)
  expect(await missing('zv.zelvan.animations', 'zv.zelvan.animation.text')).toEqual([])
})

/** Answers for the page that serves all this. */
async function served(address: string): Promise<Response> {
  const path = address.replace('https://a.test/', '')
  // The first place whose prefix fits and whose file exists wins; if the file is absent there, the
  // search goes on with the next place.
  for (const { address: place, from } of servedContent) {
    const file = `${from}${path.slice(place.length)}`
    if (path.startsWith(place) && existsSync(file)) return new Response(await readFile(file))
  }
  return new Response('', { status: 404, statusText: `No ${path}` })
}

/** An engine that has none of this yet. */
async function startEmptyEngine(): Promise<TrelvoEngine> {
  const started = await TrelvoEngine.init()
  // Registered right after the start, so the engine is disposed of even when the test fails later.
  onTestFinished(() => started.dispose())
  return started
}

test('hosts of earlier versions find every source that they ask for', async () => {
  const engine = await startEmptyEngine()
  const { asset, block, scene } = engine
  // One source has the colours of the design.
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.appendChild(page, block.create('text'))
  await loadDefaultAssetSources(engine, 'https://a.test/assets', [], served)
  await loadDemoAssetSources(asset, scene, { sceneMode: 'Video', fetch: served, baseURL: 'https://a.test/assets' })
  // A page size of 0 is enough, since only the total is compared.
  for (const id of asset.findAllSources())
    expect((await asset.findAssets(id, { perPage: 0 })).total, id).toBeGreaterThan(0)
})

test('captions take over a style in the size of their film, with its font', async () => {
  const engine = await startEmptyEngine()
  const { asset, block, scene } = engine
  const id = 'zv.zelvan.caption.presets'
  await CaptionPresetsAssetSource.create(engine, 'https://a.test/assets', served, id)
  const { assets } = await asset.findAssets(id, { perPage: 99, locale: 'en' })
  // The expected size is a twentieth of the shorter side: 1080 / 20 = 54 and 360 / 20 = 18,
  // whichever way the film is turned.
  for (const [width, height, size] of [
    [1920, 1080, 54],
    [360, 640, 18],
  ] as const) {
    scene.createVideo({ page: { size: { width, height } } })
    const track = block.create('captionTrack')
    block.appendChild(scene.getPages()[0]!, track)
    const caption = block.create('caption')
    block.appendChild(track, caption)
    for (const style of assets) await asset.applyToBlock(id, style, caption)
    expect(block.getTypeface(caption).fonts[0]!.uri).toMatch(/^https:\/\/a\.test\/assets\/zv\.zelvan\.typeface\/fonts/)
    // Applied last, after the loop has put the other styles on the same caption, so the size read
    // below is the one that this style leaves.
    await asset.applyToBlock(id, (await asset.fetchAsset(id, `${id}.outline`, { locale: 'en' }))!, caption)
    expect(block.getFloat(caption, 'caption/fontSize')).toBeCloseTo(size)
  }
})
