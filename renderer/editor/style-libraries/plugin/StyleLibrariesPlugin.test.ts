import { TrelvoEngine } from 'editor-kit'
import type { AssetDefinition, DesignUnit } from 'editor-kit/module'
import { sampleStyle, sampleTextStyle } from 'renderer/style/testing/sampleStyle'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { mapStyleToLibraries, styleFileUrlOf } from '../assets/mapStyleToLibraries'
import { presetFontSize } from './presetFontSize'
import { createStyleLibrariesPlugin } from './StyleLibrariesPlugin'
import { styleSources } from './sources'

// The rows cover the limits as well. Ratio 0.3 stops at 13.5, half of the 27 for ratio 1, and
// ratio 20 stops at 270, ten times as much. A page of 100 pixels gets 8, though scaling 27 down
// would give 2.5.
test.each<[number, number, DesignUnit, number, number]>([
  [1080, 1920, 'Pixel', 1, 27],
  [1080, 1920, 'Pixel', 0.3, 13.5],
  [1080, 1920, 'Pixel', 20, 270],
  [100, 100, 'Pixel', 1, 8],
  [210, 297, 'Millimeter', 1, 4.2],
])('on %d × %d %s, a text of ratio %d is %d large', (width, height, unit, ratio, size) => {
  expect(presetFontSize(width, height, unit, ratio)).toBeCloseTo(size)
})

// The void matters: Vitest takes a function returned from beforeEach for a cleanup, and a spy is a
// function.
beforeEach(() => void vi.spyOn(console, 'log').mockImplementation(() => {}))

/**
 * The id goes into the file addresses, so two styles made here differ in their addresses but not
 * in their content.
 */
const librariesOf = (id: string) =>
  mapStyleToLibraries(
    { id, name: id },
    {
      ...sampleStyle,
      textStyles: [
        sampleTextStyle('heading', { font: 'display', family: 'Fraunces', ratio: 2, size: 32 }),
        sampleTextStyle('body', { ratio: 1, size: 16 }),
      ],
    },
    styleFileUrlOf(id),
  )

async function openPage() {
  const engine = await TrelvoEngine.init({})
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setSize(page, 1080, 1080)
  // Every editor has typefaces of its own, and one may have the same name.
  const own = { name: 'Fraunces', fonts: [{ uri: 'own.ttf', subFamily: 'Black', weight: 'heavy', style: 'normal' }] }
  // This typeface shares its name with the style's display font, so a test can tell by the font's
  // address which of the two a text received.
  engine.asset.addLocalSource('own')
  engine.asset.addAssetToSource('own', { id: 'own', payload: { typeface: own } } as AssetDefinition)
  // Numbers each URL by the calls so far, so that no two are alike and a repeated load shows up in
  // the count.
  const createObjectURL = vi.fn((_: Blob) => `blob:${createObjectURL.mock.calls.length}`)
  const plugin = createStyleLibrariesPlugin({
    // The content is the address without the part that names the style. The same file in two
    // styles therefore has equal bytes and should share one URL.
    read: async (address) => new Blob([address.replace(/^.*brand\/\w+/, '')]),
    createObjectURL,
    revokeObjectURL: () => {},
  })
  // Has to come before the plugin is added, since it checks that set refuses to work without an
  // engine.
  await expect(plugin.set(null)).rejects.toThrow('is not added to an engine')
  await engine.addPlugin(plugin)
  return { engine, page, plugin, createObjectURL }
}

test('of two styles in a row only the second comes in, and equal files are loaded once', async () => {
  const { engine, plugin, createObjectURL } = await openPage()
  const counts = { colors: 7, typeface: 2, installedTypeface: 0, text: 2, image: 3 }
  // Both calls start before either ends. The first is overtaken and gives null, and only the
  // second reports counts.
  const both = await Promise.all([plugin.set(librariesOf('first')), plugin.set(librariesOf('second'))])
  expect(both).toEqual([null, counts])
  const loaded = createObjectURL.mock.calls.length
  await plugin.set(librariesOf('third'))
  // The third style has new addresses but known content, so the number of URLs must not grow.
  expect(createObjectURL).toHaveBeenCalledTimes(loaded)
  expect((await engine.asset.findAssets(styleSources.colors, { perPage: 20 })).total).toBe(7)
  await plugin.set(null)
  expect((await engine.asset.findAssets(styleSources.colors, { perPage: 20 })).total).toBe(0)
})

test('texts of the style and of the kit take the look that the style wants on their page', async () => {
  const { engine, page, plugin } = await openPage()
  const { asset, block } = engine
  await plugin.set(librariesOf('tide'))
  const fill = block.createFill('color')
  block.setFill(page, fill)
  block.setFillEnabled(page, true)
  // The scheme is chosen by the page's plain fill, so the page needs this dark colour before any
  // text is added.
  block.setColor(fill, 'fill/color/value', { r: 0, g: 0.1, b: 0.2, a: 1 })
  const kitText: AssetDefinition = {
    id: 'zv.zelvan.text.default.headline',
    meta: { blockType: '//zv.zelvan.ozm/text' },
  }
  asset.addLocalSource('zv.zelvan.text')
  asset.addAssetToSource('zv.zelvan.text', kitText)
  for (const [source, id] of [
    [styleSources.text, 'heading'],
    ['zv.zelvan.text', kitText.id],
  ] as const) {
    // The text of the previous round may still be selected, and applying a preset would then
    // restyle it rather than add a new one.
    block.findAllSelected().forEach((selected) => void block.setSelected(selected, false))
    const text = (await asset.apply(source, (await asset.fetchAsset(source, id))!))!
    const { name, fonts } = block.getTypeface(text)
    expect([name, fonts[0]?.uri]).toEqual(['Fraunces', expect.stringMatching(/^blob:/)])
    // A page of 1080 gives 27 for ratio 1, and the heading has ratio 2, hence 54. The kit's
    // headline has to match it.
    expect(block.getTextFontSizes(text, { unit: 'Pixel' })[0]).toBeCloseTo(54)
    // The page is dark, so the light ink of the dark scheme.
    expect(block.getTextColors(text)[0]).toMatchObject({ r: expect.closeTo(0xf6 / 255) })
  }

  const [selected] = block.findAllSelected()
  block.replaceText(selected!, 'My words')
  const body = (await asset.fetchAsset(styleSources.text, 'body'))!
  // With a text selected, the preset goes to that block: the same id comes back, the words stay
  // and only the look changes.
  expect(await asset.apply(styleSources.text, body)).toBe(selected)
  expect([block.getString(selected!, 'text/text'), block.getTypeface(selected!).name]).toEqual(['My words', 'DM Sans'])
})

test.each([
  ['white', 'the accent', 1, 1, 1, 0x17],
  ['the accent itself', 'the colour of texts', 0x17 / 255, 0x61 / 255, 0x6b / 255, 0x0e],
])('on a page of %s a shape of the kit takes %s', async (_page, _shape, r, g, b, red) => {
  const { engine, page, plugin } = await openPage()
  const { asset, block } = engine
  const libraries = librariesOf('tide')
  // With a single scheme left, the page's colour can't lead to another one, and the expected
  // values hold for both rows.
  await plugin.set({ ...libraries, schemes: libraries.schemes.slice(0, 1) })
  const fill = block.createFill('color')
  block.setFill(page, fill)
  block.setFillEnabled(page, true)
  block.setColor(fill, 'fill/color/value', { r, g, b, a: 1 })
  const source = 'zv.zelvan.vector.shape'
  asset.addLocalSource(source)
  const [blockType, shapeType, fillType] = ['graphic', 'shape/rect', 'fill/color'].map(
    (type) => `//zv.zelvan.ozm/${type}`,
  )
  asset.addAssetToSource(source, { id: 'square', meta: { blockType, shapeType, fillType } })
  const shape = (await asset.apply(source, (await asset.fetchAsset(source, 'square'))!))!
  // Red alone tells the two colours apart. On white the accent lies about 1.55 away in squared
  // distance, far above the limit of 0.005, and is kept; on its own colour the distance is 0, so
  // the shape takes the text colour.
  expect(block.getFillSolidColor(shape).r).toBeCloseTo(red / 255)
})
