/*
 * Tests how asset sources are filled, which of them are added, and how a template is applied.
 * `start` keeps sources in a map that stands in for the asset API, and its `addLocalSource` is a
 * mock, so tests can tell a source that was added from one that was merely filled. Content files
 * come from small fetch functions, without a network.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { expect, test, vi } from 'vitest'
import type { EngineFaces } from '../EngineFaces'
import type { SceneAPI } from '../scene/SceneAPI'
import type { AssetAPI } from './AssetAPI'
import {
  applyTemplateAsset,
  loadDefaultAssetSources,
  loadDemoAssetSources,
  loadLocalAssetSources,
} from './localSources'

function start(existing: string[] = []) {
  const sources = new Map<string, AssetDefinition[]>(existing.map((id) => [id, []]))
  const asset = {
    findAllSources: () => [...sources.keys()],
    addLocalSource: vi.fn((id: string, _types?: readonly string[]) => void sources.set(id, [])),
    // Entries for a source that nobody added are dropped, so adding too late would show as missing
    // assets.
    addAssetToSource: (id: string, entry: AssetDefinition) => void sources.get(id)?.push(entry),
  }
  return { sources, asset: asset as unknown as AssetAPI, added: asset.addLocalSource }
}

test('content files are read from their folders and say where their files lie', async () => {
  const { sources, asset, added } = start(['known'])
  const fetched: string[] = []
  const entry = {
    id: 'a',
    meta: { uri: '{{base_url}}/a.png', both: '{{base_url}} {{base_url}}', width: 5 },
    payload: { typeface: { name: 'A', fonts: [{ uri: '{{base_url}}/a.otf' }] } },
  }
  const serve = async (address: string) => {
    fetched.push(address)
    // `{}` is valid JSON without a list of assets, which has to be reported as invalid content.
    return address.includes('broken') ? new Response('{}') : Response.json({ assets: [entry] })
  }
  // `known` is there already and must be filled without being added again. The surplus slashes of
  // the base must show up neither in the fetched addresses nor in the placed ones.
  await loadLocalAssetSources(['known', 'new'], 'https://a.test/content///', serve, asset)
  expect(fetched).toEqual(['known', 'new'].map((id) => `https://a.test/content/${id}/content.json`))
  expect(added.mock.calls.map(([id]) => id)).toEqual(['new'])
  const placed = {
    id: 'a',
    meta: { uri: 'https://a.test/content/a.png', both: 'https://a.test/content https://a.test/content', width: 5 },
    payload: { typeface: { name: 'A', fonts: [{ uri: 'https://a.test/content/a.otf' }] } },
  }
  expect([sources.get('known'), sources.get('new')]).toEqual([[placed], [placed]])

  await expect(loadLocalAssetSources(['broken'], 'https://a.test', serve, asset)).rejects.toThrow(
    'Invalid content.json for assets: broken',
  )
  // The server's status text wins as the message; an empty one gives way to the kit's own, with id
  // and status.
  for (const [statusText, message] of [
    ['Not Found', 'Not Found'],
    ['', 'No content.json for assets: gone (404)'],
  ]) {
    const missing = async () => new Response('', { status: 404, statusText })
    await expect(loadLocalAssetSources(['gone'], 'https://a.test', missing, asset)).rejects.toThrow(message)
  }
})

test('whoever adds the default sources twice has them once', async () => {
  // With the caption presets present from the start, `addSource` must not be called in either
  // round.
  const { asset, added } = start(['zv.zelvan.captionPresets'])
  const addSource = vi.fn()
  const fetch = async () => Response.json({ assets: [] })
  for (const _ of [1, 2]) {
    await loadDefaultAssetSources(
      { asset: { ...asset, addSource } } as unknown as EngineFaces,
      'https://a.test',
      [],
      fetch,
    )
  }
  // One call for each of the twelve default sources: the second round finds them all and adds
  // none.
  expect(added).toHaveBeenCalledTimes(12)
  expect(addSource).not.toHaveBeenCalled()
})

test('uploads are taken as scenes of the mode can show them', async () => {
  const sourcesOf = async (sceneMode: 'Design' | 'Video') => {
    const { asset, added } = start(['zv.zelvan.textComponents'])
    const fetch = async () => Response.json({ assets: [] })
    // The excluded audio uploads and the existing text components must both be missing from the
    // added sources.
    const options = { sceneMode, withUploadAssetSources: true, fetch, excluded: ['zv.zelvan.audio.upload'] }
    await loadDemoAssetSources(asset, {} as SceneAPI, options)
    return added.mock.calls.map(([id, types]) => `${id}: ${types?.length ?? 0}`)
  }
  const samples = ['zv.zelvan.image: 0', 'zv.zelvan.video: 0', 'zv.zelvan.audio: 0']
  // In a design, uploads take five still and two moving picture types, 7 in all. Templates and
  // samples are added without types and count 0.
  expect(await sourcesOf('Design')).toEqual(['zv.zelvan.image.upload: 7', 'zv.zelvan.template: 0', ...samples])
  // Moving pictures change sides in a video scene: images keep the 5 still types, and videos have
  // five of their own and these two, again 7.
  expect(await sourcesOf('Video')).toEqual([
    'zv.zelvan.image.upload: 5',
    'zv.zelvan.video.upload: 7',
    'zv.zelvan.template: 0',
    'zv.zelvan.video.template: 0',
    ...samples,
  ])
})

test('a template counts as applied only when it is', async () => {
  const scene = {
    get: () => 1,
    applyTemplateFromString: vi.fn(async () => {}),
    applyTemplateFromURL: vi.fn(async () => {
      throw new Error('No such template.')
    }),
  }
  const apply = (uri?: string) => applyTemplateAsset(scene as unknown as SceneAPI, { id: 'a', meta: { uri } })
  // The text is recognised as a scene and applied directly, and the scene's id comes back.
  expect(await apply('OZM2text')).toBe(1)
  expect(scene.applyTemplateFromString).toHaveBeenCalledWith('OZM2text')
  // The failure has to reach the caller instead of ending in an id or `undefined`.
  await expect(apply('https://a.test/a.ozm')).rejects.toThrow('No such template.')
  // Without a `uri` there is nothing to apply, which gives `undefined` and no error.
  expect(await apply()).toBeUndefined()
})
