/*
 * Tests assets from the outside: searching local sources, reading content files, turning assets
 * into blocks, host sources, and the sources fed by the design itself. Each test gets a fresh
 * engine. Calls that answer at once go through run; those with a done callback go through native,
 * wrapped by later into a promise that can be awaited.
 */
import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import { beforeEach, expect, test } from 'vitest'
import { later, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
beforeEach(async () => {
  engine = await startEngine()
})

/**
 * Filters nothing and keeps the source's order, so each case below names only what it is about.
 */
const everything: AssetQuery = {
  perPage: 10,
  page: 0,
  query: '',
  tags: [],
  groups: [],
  excludeGroups: [],
  locale: 'en',
  sortingOrder: 'None',
  sortKey: '',
  sortActiveFirst: false,
  filter: [],
  facets: [],
}
const find = ({ native }: TestEngine, source: string, query: Partial<AssetQuery> = {}) =>
  later<AssetResult>((done) => native.findAssetSourceAssets(source, { ...everything, ...query }, done))

/**
 * The entries differ where sorting and searching could go wrong: insertedAt is text whose order by
 * letters is not that by number, c9 has none, c10 has no English label, and "cup" stands in a
 * label of one asset and in a tag of another.
 */
const library: readonly AssetDefinition[] = [
  { id: 'a', label: { en: 'Blue cup', de: 'Blaue Tasse' }, groups: ['things'], meta: { insertedAt: '30' } },
  { id: 'b', label: { en: 'Café' }, tags: { en: ['cup', 'house'] }, groups: ['places'], meta: { insertedAt: '200' } },
  { id: 'c10', label: { de: 'Apfel' }, meta: { languages: 'de,fr', insertedAt: '1000' } },
  { id: 'c9', label: { en: 'Zoo' }, groups: ['places'], meta: { languages: 'en' } },
]

test('local assets are searched, filtered, sorted and paged', async () => {
  const { run } = engine
  run.addLocalAssetSource('library', ['image/png'], null, null)
  for (const asset of library) run.addAssetToSource('library', asset)
  // Searching ignores case and accents, and every word has to be found, though not in the same
  // place: "cafe cup" matches b by its label and its tag, but not a, which lacks the first word.
  // Several groups widen the result, so an unknown one among them does no harm.
  const cases: readonly (readonly [query: Partial<AssetQuery>, ids: string])[] = [
    [{ query: 'CUP' }, 'a b'],
    [{ query: 'cafe cup' }, 'b'],
    [{ query: 'tasse', locale: 'de' }, 'a'],
    [{ tags: ['house'] }, 'b'],
    [{ groups: ['places', 'nowhere'] }, 'b c9'],
    [{ excludeGroups: ['places'] }, 'a c10'],
    [{ filter: [{ property: 'groups', equals: 'things' }] }, 'a'],
    [{ filter: [{ property: 'meta.languages', contains: 'fr' }] }, 'c10'],
    [{ sortKey: 'label', sortingOrder: 'Ascending' }, 'c10 a b c9'],
    [{ sortKey: 'id', sortingOrder: 'Descending' }, 'c10 c9 b a'],
    [{ sortKey: 'insertedAt', sortingOrder: 'Descending' }, 'c10 b a c9'],
    [{ sortingOrder: 'Descending' }, 'c9 c10 b a'],
    [{ page: 1, perPage: 3 }, 'c9'],
  ]
  // Sorting by id puts c10 above c9, so digits count as numbers. By label, c10 takes part with its
  // German "Apfel" and comes first. By insertedAt the order is 1000, 200, 30, and c9, which has no
  // value, comes last. Descending without a key reverses the order of adding. Pages count from 0,
  // so page 1 of three each holds just the fourth asset.
  for (const [query, ids] of cases) {
    const { assets } = await find(engine, 'library', query)
    expect(assets.map(({ id }) => id).join(' '), JSON.stringify(query)).toBe(ids)
  }
  // A page of no assets still counts the matches and collects the facets. Each value is listed
  // once and whole, so "de,fr" is not split, and assets without the property add nothing.
  expect(await find(engine, 'library', { perPage: 0, facets: ['meta.languages'] })).toEqual({
    assets: [],
    total: 4,
    currentPage: 0,
    nextPage: -1,
    facets: { 'meta.languages': [{ value: 'de,fr' }, { value: 'en' }] },
  })
  // A regional locale falls back to its language: de-AT finds the label for de, and the result
  // names the locale that was really used.
  expect((await find(engine, 'library', { perPage: 1, locale: 'de-AT' })).assets[0]).toMatchObject({
    label: 'Blaue Tasse',
    locale: 'de',
    active: false,
    context: { sourceId: 'library' },
  })
})

test('content files name their place by a token, and bring what their matcher takes', async () => {
  const { run } = engine
  // The token occurs twice in one string and once deep inside a list, to show that every
  // occurrence is replaced, at any depth, while numbers stay numbers.
  const asset = (id: string): AssetDefinition => ({
    id,
    meta: { thumbUri: '{{base_url}}/x/{{base_url}}.png', width: 3 },
    payload: { sourceSet: [{ uri: '{{base_url}}/a.png', width: 1, height: 1 }] },
  })
  // Only the star in the matcher is a wildcard. The dot stands for itself, which is why "oneXa"
  // stays out along with "two.a".
  const text = JSON.stringify({ version: '1', id: 'content', assets: [asset('one.a'), asset('two.a'), asset('oneXa')] })
  expect(run.addLocalAssetSourceFromJSONString(text, 'https://x.test/', ['one.*'])).toBe('content')
  const { assets } = await find(engine, 'content')
  expect(assets).toMatchObject([
    {
      id: 'one.a',
      meta: { thumbUri: 'https://x.test/x/https://x.test.png', width: 3 },
      payload: { sourceSet: [{ uri: 'https://x.test/a.png' }] },
    },
  ])
  // The file has an id but no assets. It is refused as a whole, and the check further down shows
  // that no source is left behind under its id.
  expect(() => run.addLocalAssetSourceFromJSONString('{"id":"broken"}', null, undefined)).toThrow(
    'Invalid content.json for assets: broken',
  )
  expect(run.findAllAssetSources()).toContain('content')
  expect(run.findAllAssetSources()).not.toContain('broken')
})

test('assets become blocks that suit their page, or go into blocks that are there', async () => {
  const { run, native } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 1000, 500, undefined, false)
  // Without a centre the placement is null, and the engine picks the place itself.
  const apply = (asset: Partial<ResultAsset>, center?: { x: number; y: number }) =>
    later<number | null | undefined>((done) =>
      native.defaultApplyAsset({ id: 'x', ...asset }, center ? { center } : null, done),
    ) as Promise<number>
  const applyTo = (block: number, asset: Partial<ResultAsset>) =>
    later((done) => native.defaultApplyAssetToBlock({ id: 'x', ...asset }, block, done))
  const frame = (id: number) => [run.getPositionX(id), run.getPositionY(id), run.getWidth(id), run.getHeight(id)]

  const photo = await apply({ meta: { kind: 'image', uri: 'buffer://a', width: '400', height: 400 } })
  // The picture lands in the middle of the page: (1000 - 400) / 2 = 300 and (500 - 400) / 2 = 50.
  // Its width was given as text and counts all the same.
  expect(frame(photo)).toEqual([300, 50, 400, 400])
  expect(run.findAllSelected()).toEqual([photo])
  // Gives the next asset a crop to reset; the rotation must be back at 0 once the picture is
  // replaced.
  run.setCropRotation(photo, 1)
  await applyTo(photo, {
    meta: { mimeType: 'image/png', uri: 'buffer://b', kind: 'sticker' },
    payload: { sourceSet: [{ uri: 'buffer://c', width: 2, height: 1 }] },
  })
  expect([run.getCropRotation(photo), run.getKind(photo)]).toEqual([0, 'sticker'])
  expect(run.findAllMediaURIs()).toEqual(['buffer://c'])
  await applyTo(photo, { payload: { transformPreset: { type: 'FixedAspectRatio', width: 1, height: 2 } } })
  // The ratio 1 to 2 fits into 400 by 400 as 200 by 400, and the crop stays centred: 300 + (400 -
  // 200) / 2 = 400.
  expect(frame(photo)).toEqual([400, 50, 200, 400])
  expect(run.isCropAspectRatioLocked(photo)).toBe(true)

  // Neither a kind nor a MIME type is given, so the content has to tell: SVG markup becomes an
  // image, plain words become no block at all.
  const unnamed = await apply({
    meta: { uri: 'data:,%3Csvg xmlns="http://www.w3.org/2000/svg" width="2" height="1"/%3E' },
  })
  expect(run.getKind(unnamed)).toBe('image')
  expect(await apply({ meta: { uri: 'data:,Words' } })).toBeUndefined()

  const shape = await apply(
    {
      meta: { shapeType: '//zv.zelvan.ozm/shape/star', width: 10, height: 10 },
      payload: { properties: [{ property: 'shape/star/points', type: 'Int', value: 7 }] },
    },
    { x: 0, y: 0 },
  )
  expect(run.getInt(run.getShape(shape), 'shape/star/points')).toBe(7)
  // The given centre is the middle of the block, not its corner: half of 175 is 87.5 on either
  // side of 0. The 10 by 10 in meta does not become the size of the block.
  expect(frame(shape)).toEqual([-87.5, -87.5, 175, 175])
  // A colour without alpha is written as an opaque one.
  await applyTo(shape, { payload: { color: { colorSpace: 'sRGB', r: 1, g: 0, b: 0 } } })
  expect(run.getFillSolidColor(shape)).toEqual({ r: 1, g: 0, b: 0, a: 1 })

  const text = await apply({
    label: 'Headline',
    payload: { properties: [{ property: 'text/letterSpacing', type: 'Float', value: 0.5 }] },
    meta: { blockType: 'text' },
  })
  // The label becomes the words of the text, since the asset brings no others.
  expect([run.getString(text, 'text/text'), run.getFloat(text, 'text/letterSpacing')]).toEqual(['Headline', 0.5])
  // A colour can be applied to a block, but does not make one.
  expect(await apply({ payload: { color: { colorSpace: 'sRGB', r: 1, g: 0, b: 0 } } })).toBeUndefined()

  await applyTo(page, {
    payload: { transformPreset: { type: 'FixedSize', width: 210, height: 297, designUnit: 'Millimeter' } },
  })
  // On a page the scene changes its unit, and 210 by 297 arrive without conversion.
  expect([run.getDesignUnit(run.findByType('scene')[0]!), ...frame(page)]).toEqual(['Millimeter', 0, 0, 210, 297])
  expect(engine.undeleted()).toEqual({})
})

test('a host answers for its own sources, and its words for a failure reach whoever asked', async () => {
  // Stands for the optional callbacks between find and apply, which this host leaves out.
  const { run, native } = engine
  const nothing = [null, null, null, null, null] as const
  run.addAssetSource(
    'host',
    ({ query }, answer) =>
      answer.invoke(query ? 'The library is closed.' : { assets: [{ id: 'one' }], total: 1, currentPage: 0 }),
    ...nothing,
    (_asset, answer) => answer.invoke(77),
    null,
    null,
    null,
    null,
  )
  expect(await find(engine, 'host')).toMatchObject({ assets: [{ id: 'one', context: { sourceId: 'host' } }] })
  await expect(find(engine, 'host', { query: 'x' })).rejects.toThrow('The library is closed.')
  // The host's own function replaces the default, so its 77 is handed on although no such block
  // was made.
  expect(
    await later<number | null | undefined>((done) => native.applyAssetSourceAsset('host', { id: 'one' }, null, done)),
  ).toBe(77)
})

test('colours, typefaces and animations of the design are assets, too', async () => {
  const { run, native } = engine
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  const texts = ['One', 'Two'].map((words) => {
    const text = run.create('text')
    run.replaceText(text, words, -1, -1)
    run.appendChild(page, text)
    return text
  })
  run.setSpotColorRGB('Brand', 0, 0, 1)
  run.setColorSpot(texts[0]!, 'fill/solid/color', 'Brand', 0.5)
  expect((await find(engine, 'zv.zelvan.scene.colors')).assets.map(({ payload }) => payload?.color)).toEqual([
    { colorSpace: 'sRGB', r: 1, g: 1, b: 1, a: 1 },
    {
      colorSpace: 'SpotColor',
      name: 'Brand',
      externalReference: '',
      representation: { colorSpace: 'sRGB', r: 0, g: 0, b: 1 },
    },
    { colorSpace: 'sRGB', r: 0, g: 0, b: 0, a: 1 },
  ])
  // Two texts share one typeface, which is listed once.
  expect((await find(engine, 'zv.zelvan.document-typefaces')).assets.map(({ id }) => id)).toEqual(['Inter'])

  const source = 'zv.zelvan.animations'
  const heard: string[] = []
  native.subscribeToAssetSourceUpdated((id) => void heard.push(id))
  // Lets the news of the setup arrive first, so that the list, emptied next, holds only what
  // applying the animation causes.
  native.update()
  heard.length = 0
  const animation = async (name: string) =>
    (await find(engine, source, { perPage: 100 })).assets.find(({ id }) => id.endsWith(name))
  // With nothing selected there is no text that could take this animation, so it is not on offer.
  expect(await animation('in/typewriter_text')).toBeUndefined()
  for (const text of texts) run.setSelected(text, true)
  await later((done) =>
    native.applyAssetSourceAsset(source, { id: 'zv.zelvan.animations.in/typewriter_text' }, null, done),
  )
  native.update()
  // Both texts change, yet each source is announced just once per update.
  expect(heard).toEqual([source, 'zv.zelvan.transitions'])
  expect(run.getType(run.getInAnimation(texts[1]!))).toContain('animation/typewriter_text')
  const carried = await animation('in/typewriter_text')
  expect(carried?.active).toBe(true)
  const duration = carried!.payload!.properties!.find(({ property }) => property === 'playback/duration')!
  // The changed property is sent back as a copy of the one that find delivered, and it reaches the
  // animation in the block.
  await later((done) => native.applyAssetSourceProperty(source, carried!, { ...duration, value: 2 }, done))
  expect(run.getDuration(run.getInAnimation(texts[0]!))).toBe(2)
  // The entry "none" removes the animation instead of adding one.
  await later((done) => native.applyAssetSourceAsset(source, { id: 'zv.zelvan.animations.in/none' }, null, done))
  expect(run.isValid(run.getInAnimation(texts[0]!))).toBe(false)
})
