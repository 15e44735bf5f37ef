import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetDefinition, BlockId } from 'editor-kit/module'
import type { UploadOptions } from 'editor-kit/ui/editor-context'
import { ConfigurationStore, type EditorConfiguration, EngineStore } from 'editor-kit/ui/stores'
import { sharedEngine } from 'editor-kit/ui/testing'
import { createTranslator } from 'editor-kit/ui/translations'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { EngineFacade } from '../EngineFacade'
import { replaceAssetOnBlock } from './applyByPerson'

let engine: TrelvoEngine
let facade: EngineFacade
let page: BlockId
let events: string[]

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await sharedEngine()
  const configuration = { logger: () => {}, ui: {} } as unknown as EditorConfiguration
  facade = new EngineFacade(engine, {
    configuration,
    i18n: await createTranslator(),
    configurationStore: new ConfigurationStore(configuration),
    engineStore: new EngineStore(),
  })
  facade.getUIEventEmitter().addGlobalListener((told) => void events.push(...told.map(({ event }) => event)))
})
afterAll(() => facade.dispose())
beforeEach(() => {
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setDuration(page, 30)
  events = []
})

const addShape = () => {
  const id = engine.block.create('graphic')
  engine.block.appendChild(page, id)
  engine.block.setShape(id, engine.block.createShape('rect'))
  engine.block.setFill(id, engine.block.createFill('image'))
  return id
}

test('an upload is completed, kept in its source, and shown where that is asked for', async () => {
  const { asset, block } = engine
  asset.addLocalSource('uploads')
  const frame = [0x21, 0xf9, 4, 0, 50, 0, 0, 0, 0x2c, 0, 0, 0, 0, 5, 0, 3, 0, 0, 2, 1, 0x4c, 0]
  const bytes = new Uint8Array(
    [...'GIF89a'].map((letter) => letter.charCodeAt(0)).concat(5, 0, 3, 0, 0, 0, 0, frame, 0x3b),
  )
  const file = new File([bytes], 'wave.gif', { type: 'image/gif' })
  const store = async (): Promise<AssetDefinition> => ({ id: 'wave', label: { en: 'Wave' }, meta: { uri: 'data:,' } })
  const upload = (options?: UploadOptions) => facade.uploadAsset(file, () => {}, store, options)

  const moving = {
    width: 5,
    height: 3,
    duration: '0.5',
    kind: 'gif',
    looping: true,
    fillType: '//zv.zelvan.ozm/fill/video',
  }
  expect((await upload()).meta).toMatchObject(moving)
  expect(events).toEqual([])
  await upload({ addToAssetSource: { sourceId: 'uploads', group: 'mine' } })
  const { assets } = await asset.findAssets('uploads', { page: 0, perPage: 9, groups: ['mine'] })
  expect([assets.length, assets[0]?.meta?.mimeType, events.splice(0)]).toEqual([1, 'image/gif', ['element.register']])

  let isFirstThere = (_: unknown) => {}
  const later = upload({ addToAssetSource: { sourceId: 'uploads' }, after: new Promise((end) => (isFirstThere = end)) })
  await new Promise((wait) => setTimeout(wait, 50))
  expect(events).toEqual([])
  isFirstThere(undefined)
  await later
  expect(events.splice(0)).toEqual(['element.register'])

  const applied = vi.spyOn(asset, 'applyToBlock').mockResolvedValue()
  const replacing = {
    addToAssetSource: { sourceId: 'uploads' },
    skipRegister: true,
    applyAssetAfterUpload: true,
    applyAssetTarget: 'replace',
  } as const
  await upload(replacing)
  expect([applied.mock.calls.length, events]).toEqual([0, []])
  const target = addShape()
  block.select(target)
  await upload(replacing)
  expect(applied.mock.calls[0]).toMatchObject(['uploads', { id: 'wave', label: 'Wave', active: false }, target])
  expect(events).toEqual(['action.image.replace'])
  applied.mockRestore()

  const unknown = new File(['?'], 'note')
  await expect(facade.uploadAsset(unknown, () => {}, store)).rejects.toThrow('No mime type found')
  await expect(facade.uploadAsset(file, () => {}, undefined)).rejects.toThrow('No upload handler configured')
  asset.removeSource('uploads')
})

test('clips come where the playhead stands, or follow each other in the background', async () => {
  const { asset, block } = engine
  asset.addLocalSource('boxes')
  const place = async (playhead: number, clipType?: string) => {
    block.setPlaybackTime(page, playhead)
    const meta = {
      blockType: '//zv.zelvan.ozm/graphic',
      shapeType: '//zv.zelvan.ozm/shape/rect',
      fillType: '//zv.zelvan.ozm/fill/color',
    }
    const added = await asset.apply(
      'boxes',
      { id: 'box', label: 'Box', meta },
      clipType === undefined ? {} : { clipType },
    )
    return added as BlockId
  }
  const times = async (playhead: number) => {
    const clip = await place(playhead)
    return [block.getTimeOffset(clip), block.getDuration(clip)]
  }
  expect([await times(10), await times(28), await times(29.5)]).toEqual([
    [10, 5],
    [28, 2],
    [29, 1],
  ])
  const clip = await place(10, 'clip')
  expect(block.isPageDurationSource(block.getParent(clip)!)).toBe(true)
  expect(block.getDuration(clip)).toBe(5)
  asset.removeSource('boxes')
})

test('a picture takes the place of a picture, though it names the shape that it would be placed in', async () => {
  const { asset, block } = engine
  asset.addLocalSource('logos')
  const target = addShape()
  const uri = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'
  const meta = { uri, fillType: '//zv.zelvan.ozm/fill/image', shapeType: '//zv.zelvan.ozm/shape/ellipse' }
  await asset.applyToBlock('logos', { id: 'logo', meta }, target)
  expect(block.getString(block.getFill(target), 'fill/image/imageFileURI')).toBe(uri)
  expect(block.getType(block.getShape(target))).toBe('//zv.zelvan.ozm/shape/rect')
  asset.removeSource('logos')
})

test('a picture stays when its block takes another shape', async () => {
  const { block } = engine
  const target = addShape()
  block.setString(block.getFill(target), 'fill/image/imageFileURI', 'data:,photo')
  const meta = { shapeType: '//zv.zelvan.ozm/shape/star', fillType: '//zv.zelvan.ozm/fill/color', kind: 'shape' }
  expect(await replaceAssetOnBlock(facade, { id: 'star', meta }, target)).toBe(true)
  expect(block.getType(block.getShape(target))).toBe('//zv.zelvan.ozm/shape/star')
  expect(block.getString(block.getFill(target), 'fill/image/imageFileURI')).toBe('data:,photo')
})

test('a block takes another shape, and a clip is no longer than what it shows', async () => {
  const { asset, block } = engine
  const clip = addShape()
  block.setDuration(clip, 8)
  const star = {
    id: 'star',
    label: 'Star',
    meta: { shapeType: '//zv.zelvan.ozm/shape/star', kind: 'shape', duration: '3' },
  }
  await asset.applyToBlock('', star, clip)
  expect(block.getType(block.getShape(clip))).toBe('//zv.zelvan.ozm/shape/star')
  expect([block.getKind(clip), block.getMetadata(clip, 'fallback-name'), block.getDuration(clip)]).toEqual([
    'shape',
    'Star',
    3,
  ])
})
