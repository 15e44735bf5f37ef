import type { AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import { startEngine } from 'platform/engine-module/testing/startEngine'
import { expect, test, vi } from 'vitest'
import { BlockAPI } from '../../block/BlockAPI'
import { EditorAPI } from '../../editor/EditorAPI'
import { SceneAPI } from '../../scene/SceneAPI'
import type { AssetAPI } from '../AssetAPI'
import type { AssetSource } from '../AssetSource'
import { completeQuery } from '../completeQuery'
import { CaptionPresetsAssetSource } from './CaptionPresetsAssetSource'

const red = { r: 1, g: 0, b: 0, a: 1 }
const scaleProperty = { property: 'caption/scale', type: 'Float', value: 1 } as const

/** A page with two captions of 3 seconds, and presets that point to a text and to a graphic. */
async function start() {
  const { native } = await startEngine()
  const [block, scene, editor] = [new BlockAPI(native), new SceneAPI(native), new EditorAPI(native)]
  scene.createVideo({ page: { size: 1000 } })
  const track = block.create('captionTrack')
  block.appendChild(scene.getPages()[0]!, track)
  const captions = ['One', 'Two'].map((text) => {
    const caption = block.create('caption')
    block.appendChild(track, caption)
    block.replaceText(caption, text)
    block.setDuration(caption, 3)
    return caption
  })
  const text = block.create('text')
  block.replaceText(text, 'Preset')
  block.setTextFontSize(text, 20)
  block.setTextColor(text, red)
  // Fades of 2 seconds in and out come to 4, one more than a caption lasts, so applying the preset
  // has to shorten them.
  for (const set of ['setInAnimation', 'setOutAnimation'] as const) {
    const animation = block.createAnimation('fade')
    block[set](text, animation)
    block.setDuration(animation, 2)
  }
  const graphic = block.create('graphic')
  const saved: Record<string, string> = {
    text: await block.saveToString([text]),
    graphic: await block.saveToString([graphic]),
  }
  // The originals go once their strings are made, so a text block found after applying a preset is
  // a leftover of that.
  for (const id of [text, graphic]) block.destroy(id)

  // `text` has four letters and lands in group `short`, `graphic` has seven and lands in `long`.
  const assets = Object.keys(saved).map((id) => ({
    id,
    label: { en: id },
    groups: [id.length > 4 ? 'long' : 'short'],
    meta: { uri: `{{base_url}}/${id}` },
    payload: { properties: [scaleProperty] },
  }))
  let source: AssetSource | undefined
  const asset = {
    addSource: (added: AssetSource) => {
      source = added
    },
    assetSourceContentsChanged: vi.fn(),
  } as unknown as AssetAPI
  // Addresses other than the `.json` one are answered by their last part: one that ends in `/text`
  // gives the saved text block.
  const serve = async (address: string) =>
    address.endsWith('.json') ? Response.json({ assets }) : new Response(saved[address.split('/').at(-1) ?? ''])
  await CaptionPresetsAssetSource.create({ asset, block, scene, editor }, 'https://a.test', serve)
  const presets = source as AssetSource
  // The `perPage` of 0 from `completeQuery` would give an empty page, hence 9, which a query can
  // still override.
  const find = async (query: Partial<AssetQuery>) =>
    (await presets.findAssets(completeQuery({ perPage: 9, ...query }))) as AssetResult
  const ids = async (query: Partial<AssetQuery>) => (await find(query)).assets.map(({ id }) => id)
  return { block, captions: captions as [number, number], presets, find, ids }
}

test('a preset gives captions its look, and leaves nothing else in the scene', async () => {
  const { block, captions, presets, find, ids } = await start()
  const before = block.findAll().length
  const [text, graphic] = (await find({})).assets as [ResultAsset, ResultAsset]
  // A graphic has no look to give: the block count must stay the same and no preset may become
  // active.
  await presets.applyAssetToBlock?.(graphic, captions[0])
  expect([block.findAll().length, (await find({})).assets.some(({ active }) => active)]).toEqual([before, false])

  await presets.applyAssetToBlock?.(text, captions[0])
  // Applied to the first caption, the preset has to reach its neighbour on the track too.
  for (const caption of captions) {
    expect([block.getTextFontSizes(caption), block.getTextColors(caption)]).toEqual([[20], [red]])
  }
  const animations = captions.flatMap((caption) => [block.getInAnimation(caption), block.getOutAnimation(caption)])
  // Two fades of 2 seconds share the caption's 3 seconds: 2 * 3 / 4 = 1.5 each.
  expect(animations.map((id) => block.getDuration(id))).toEqual([1.5, 1.5, 1.5, 1.5])
  expect(block.findByType('text')).toEqual([])

  expect(await ids({ sortKey: 'label', sortingOrder: 'Ascending' })).toEqual(['graphic', 'text'])
  // The applied text preset moves ahead of `graphic`, though its label sorts behind it.
  expect(await ids({ sortKey: 'label', sortingOrder: 'Ascending', sortActiveFirst: true })).toEqual(['text', 'graphic'])
  expect(await ids({ excludeGroups: ['long'] })).toEqual(['text'])
  // Spaces and case in the words don't count, and `total` tells of the match even when the page
  // has no room for it.
  expect(await find({ query: ' GRA ', perPage: 0 })).toEqual({ assets: [], total: 1, currentPage: 0 })
})

test('captions are scaled as a whole, by sizes that make sense, and stay so with another look', async () => {
  const { block, captions, presets, find } = await start()
  const preset = (await find({})).assets[0]!
  const sizes = () => captions.flatMap((caption) => block.getTextFontSizes(caption))
  for (const caption of captions) block.setTextFontSize(caption, 30)
  // The 2 doubles 30 to 60; 0 and NaN are no scales and must leave the 60 alone.
  for (const value of [2, 0, Number.NaN]) {
    await presets.applyAssetProperty?.(preset, { ...scaleProperty, value })
    expect(sizes()).toEqual([60, 60])
  }
  const slideTo = async (from: number, to: number) => {
    for (let step = 1; step <= 30; step++)
      await presets.applyAssetProperty?.(preset, { ...scaleProperty, value: from + ((to - from) * step) / 30 })
  }
  // Thirty small steps from 2 to 1.1 should end near 60 * 1.1 / 2 = 33, which rounding to whole
  // sizes at each step could miss.
  await slideTo(2, 1.1)
  expect(sizes()[0]).toBeCloseTo(33, 0)
  await slideTo(1.1, 2)
  await presets.applyAssetToBlock?.(preset, captions[0])
  // The preset's own size of 20 comes in at the scale of 2 that the slider was left at.
  expect(sizes()).toEqual([40, 40])
  const scales = (await find({})).assets.map(({ payload }) => payload?.properties?.[0]?.value)
  expect(scales).toEqual([2, 2])
})
