/*
 * Runs the setups' scene builders against a real engine and checks what ends up in the blocks. The
 * engine is started once and shared, while each test begins with a new scene, so pages and stored
 * metadata don't carry over. Tests find blocks by the names that the builders give them, and
 * change them directly as a person would in the editor.
 */
import { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { buildStoryClips } from './buildStoryClips'
import { maintainCanvasBackground } from './canvasBackground'
import { applyShirtColor, buildProductMockupPages, garmentOf, type ShirtColor } from './garments'
import { buildListingPage } from './listing/buildListingPage'
import { flushListingCaptions, listingLocales, reapplyListingCaptions, switchListingLocale } from './listing/captions'
import { deviceVariants, pagesOfActiveVariant, setDeviceVariant, switchDeviceVariant } from './listing/deviceVariants'

let engine: TrelvoEngine
beforeAll(async () => {
  engine = await TrelvoEngine.init()
  // Where the sample pictures lie.
  vi.stubGlobal('document', { baseURI: 'http://studio.test/' })
})
afterAll(() => {
  vi.unstubAllGlobals()
  engine.dispose()
})
beforeEach(() => {
  engine.scene.create()
})

/**
 * The default width is the one that the listing's font sizes are meant for, so they are used there
 * unscaled.
 */
function addPage(width = 1080, height = 1920): BlockId {
  const { block, scene } = engine
  const page = block.create('page')
  block.setSize(page, width, height)
  block.appendChild(scene.get()!, page)
  return page
}

const named = (name: string) => engine.block.findByName(name)

test('a film’s page has its colour on the timeline for as long as it lasts, unless its own clips say how long that is', () => {
  const { block, scene } = engine
  scene.setMode('Video')
  const page = addPage()
  buildStoryClips(engine, page)
  maintainCanvasBackground(engine, page)
  // Looked up anew on each call, because the clip is destroyed and replaced in the course of the
  // test.
  const clip = () => named('Canvas background').find((id) => block.getType(id) === '//zv.zelvan.ozm/graphic')!
  const blue = { r: 0, g: 0, b: 1, a: 1 }
  block.setColor(block.getFill(page), 'fill/color/value', blue)
  maintainCanvasBackground(engine, page)
  expect(block.getColor(block.getFill(clip()), 'fill/color/value')).toEqual(blue)
  const red = { r: 1, g: 0, b: 0, a: 1 }
  // With the clip selected, the colour is expected to go the other way, from the clip to the page.
  block.select(clip())
  block.setColor(block.getFill(clip()), 'fill/color/value', red)
  maintainCanvasBackground(engine, page)
  expect(block.getColor(block.getFill(page), 'fill/color/value')).toEqual(red)

  block.destroy(clip())
  expect(block.getDuration(page)).toBe(0)
  maintainCanvasBackground(engine, page)
  expect([block.getDuration(page), block.getDuration(clip())]).toEqual([10, 10])

  // Leaves pieces of 4 and 6. Maintaining twice must neither add a clip nor stretch one, so the
  // page stays at 10 and falls to 4 without the second piece.
  const second = block.split(clip(), 4)
  maintainCanvasBackground(engine, page)
  maintainCanvasBackground(engine, page)
  expect(block.getDuration(page)).toBe(10)
  block.destroy(second)
  expect(block.getDuration(page)).toBe(4)

  const [own] = named('Story clips')
  // Once other clips set the page's duration, the background clip has to go. It comes back when
  // they are destroyed.
  block.setPageDurationSource(page, own!)
  maintainCanvasBackground(engine, page)
  expect([named('Canvas background'), block.getDuration(page)]).toEqual([[], 10])
  block.destroy(own!)
  maintainCanvasBackground(engine, page)
  expect(block.getDuration(clip())).toBe(10)
})

test('a shirt lies behind what is printed on it, in any of its colours and no other', () => {
  const { block, scene } = engine
  buildProductMockupPages(engine, () => addPage(1080, 1350))
  const pages = scene.getPages()
  const back = garmentOf(engine, 1)!
  const place = [block.getPositionX(back), block.getPositionY(back), block.getWidth(back), block.getHeight(back)]
  // The shirt is much larger than the page but centred across it: -682.5 + 2445 / 2 = 540, half of
  // 1080.
  expect([block.getHeight(pages[0]!), ...place]).toEqual([1080, -682.5, -582, 2445, 2844])
  const picture = () => block.getString(block.getFill(back), 'fill/image/imageFileURI')
  applyShirtColor(engine, pages, 'purple')
  // An unknown colour must change nothing, so the picture is still the purple one.
  applyShirtColor(engine, pages, 'plaid' as ShirtColor)
  expect(picture()).toMatch(/purple_back\.png$/)
})

test('a listing says in each language what was written there last', () => {
  const { block } = engine
  buildListingPage(engine, addPage(), 0)
  const [headline] = named('headline')
  const text = () => block.getString(headline!, 'text/text')
  // Changes the block alone. The stored texts learn of it when the switch reads the captions,
  // before it writes the other language.
  block.replaceText(headline!, 'Hello')
  switchListingLocale(engine, 'de')
  expect(text()).toBe('Ein Zuhause,\ndas mitwächst')
  block.replaceText(headline!, 'Hallo')
  switchListingLocale(engine, 'en')
  expect(text()).toBe('Hello')
  switchListingLocale(engine, 'de')
  expect(text()).toBe('Hallo')
})

test('the picture of a phone lies around screenshots for phones alone', () => {
  const { block } = engine
  buildListingPage(engine, addPage(), 0)
  const page = addPage(2064, 2752)
  // Has to come before the switch, which throws for a device that no page has.
  setDeviceVariant(engine, page, 'Tablet')
  switchDeviceVariant(engine, 'Tablet')
  buildListingPage(engine, page, 0)
  const [frame] = named('Tablet frame')
  expect([named('Phone frame').length, block.getParent(frame!)]).toEqual([1, page])
  // On a tablet the frame is a plain filled rectangle and would hide the screen if it lay above
  // it.
  expect(block.getChildren(page).indexOf(frame!)).toBeLessThan(block.getChildren(page).indexOf(named('Screen').at(-1)!))
})

test('a copy of a caption is a text of its own, in all languages', () => {
  const { block } = engine
  buildListingPage(engine, addPage(), 0)
  const [headline] = named('headline')
  const copy = block.duplicate(headline!)
  const texts = () => [headline!, copy].map((id) => block.getString(id, 'text/text'))
  block.replaceText(copy, 'Copied')
  // Both texts still share one key here, so only one of them can be stored under it. The next call
  // gives the copy a key of its own and takes each text from its block, which is why neither is
  // lost.
  flushListingCaptions(engine)
  reapplyListingCaptions(engine)
  expect(texts()).toEqual(['A home that\ngrows with you', 'Copied'])
  switchListingLocale(engine, 'de')
  block.replaceText(headline!, 'Hallo')
  switchListingLocale(engine, 'en')
  switchListingLocale(engine, 'de')
  // The copy took over the German text that was stored when it was separated, and what is written
  // into the original afterwards doesn't reach it.
  expect(texts()).toEqual(['Hallo', 'Ein Zuhause,\ndas mitwächst'])
})

test('a listing whose stored texts are damaged can be read and saved, with what stands on its pages', () => {
  const { block, scene } = engine
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  buildListingPage(engine, addPage(), 0)
  block.replaceText(named('headline')[0]!, 'By hand')
  // The first breaks off in the middle; the second is whole JSON but lacks `values`. Both make the
  // listing start from empty texts, which are filled again from the blocks.
  for (const damaged of ['{"locale":"en","val', '{"locale":"en"}']) {
    block.setMetadata(scene.get()!, 'brisel.listing.locales', damaged)
    reapplyListingCaptions(engine)
    flushListingCaptions(engine)
    expect(Object.values(listingLocales(engine).values.en)).toContain('By hand')
  }
  expect(warn).toHaveBeenCalled()
  warn.mockRestore()
})

test('one works on the screenshots of one device at a time', () => {
  const [phone, tablet] = [addPage(), addPage()]
  // Works without any preparation, because pages that carry no variant count as 'Phone'.
  switchDeviceVariant(engine, 'Phone')
  expect(deviceVariants(engine)).toEqual(['Phone'])
  expect(() => switchDeviceVariant(engine, 'Tablet')).toThrow('This device variant has not been prepared.')
  setDeviceVariant(engine, tablet, 'Tablet')
  // Giving a page another device doesn't switch to it: 'Phone' stays active as long as it has a
  // page.
  expect(pagesOfActiveVariant(engine)).toEqual([phone])
  switchDeviceVariant(engine, 'Tablet')
  expect(pagesOfActiveVariant(engine)).toEqual([tablet])
})
