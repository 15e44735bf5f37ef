/*
 * Checks how variants are labelled, listed and put into the design, and how edits to one version
 * survive a switch to another. The first tests work on plain data; the later ones share one
 * engine, which is started once and gets a scene with the pages `first` and `second` before each
 * test. Page names are the main trace of what a replacement, an undo or a failure left behind, and
 * `names` reads them afresh from the scene. Tests that replace pages take their input from
 * `capturePages`, sometimes altered.
 */
import { TrelvoEngine } from 'editor-kit'
import type { DesignVariant } from 'renderer/bridge'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { PageClip } from '../canvas/shown-pages/PageClip'
import { markCaption, switchListingLocale, withTextsOnPages } from '../setup-scenes/listing/captions'
import { slideDeck } from '../setups/slideDeck'
import { storeListing } from '../setups/storeListing'
import { installVariants } from './installVariants'
import { currentVariantId, matchPages, replacePagesWithVariant } from './replacePagesWithVariant'
import { quietEditor } from './testing/quietEditor'
import { capturePages } from './VariantPage'
import { callsForLook, offeredVariants, variantAsset } from './variantList'

/**
 * The name equals the id unless a test overrides it, which matters because `offeredVariants`
 * compares names and notices quote them.
 */
const variant = (id: string, more: Partial<DesignVariant> = {}): DesignVariant => ({
  id,
  name: id,
  status: 'ready',
  batch: 'new',
  ...more,
})

// The scene has 4 pages in each row. Two thumbs are fewer than 4 and get counted, while four leave
// the bare name. A status that has a label comes before that count, and a `step` replaces the
// label, so one thumb while running still reads as the step.
test.each<[string, Partial<DesignVariant>]>([
  ['Warm', {}],
  ['Warm · 2 of 4 pages', { thumbs: ['1', '2'] }],
  ['Warm', { thumbs: ['1', '2', '3', '4'] }],
  ['Warm · Page 2 of 4', { status: 'running', step: 'Page 2 of 4', thumbs: ['1'] }],
  ['Warm · Waiting', { status: 'queued' }],
])('a card reads "%s"', (label, more) => {
  expect(variantAsset(variant('Warm', more), 4, false).label).toBe(label)
})

test('the library opens when a batch begins and when it has ended, and of older ones offers what can be picked', () => {
  const running = [variant('a', { status: 'running' }), variant('b')]
  const ended = running.map((each) => ({ ...each, status: 'ready' as const }))
  // With no former list the batch is new; the same running list twice changes nothing; once no
  // variant of the batch is in work any more, it has ended.
  expect([callsForLook(undefined, running), callsForLook(running, running), callsForLook(running, ended)]).toEqual([
    true,
    false,
    true,
  ])
  const old = { batch: 'old' }
  const list = [variant('1', { name: 'Warm' }), variant('2', { ...old, name: 'Warm' }), variant('3', old)]
  const failed = [variant('4', { status: 'failed' }), variant('5', { ...old, status: 'failed' })]
  // The first entry makes `new` the current batch. Variant 2 goes because 1 already has the name
  // `Warm`, 3 stays although it is old, and of the two failures only 4 belongs to the current
  // batch.
  expect(offeredVariants([...list, ...failed]).map(({ id }) => id)).toEqual(['1', '3', '4'])
})

const page = (purpose: string | null, width = 100, height = 100) => ({ purpose, width, height })

// The result holds, for each coming page, the index of the present page that it replaces. Sizes
// need not be equal to the last fraction: 300 finds 300.4. With three coming pages and two present
// ones, the third gets `undefined`.
test.each([
  ['its purpose, whatever the order', [page('story'), page('post')], [page('post'), page('story')], [1, 0]],
  ['its size', [page(null, 300), page(null)], [page(null), page(null, 300.4)], [1, 0]],
  ['what is left', [page(null, 7), page(null, 8), page(null, 9)], [page(null), page(null)], [0, 1, undefined]],
])('a page takes the place of one of %s', (_, coming, present, places) => {
  expect(matchPages(coming, present)).toEqual(places)
})

let engine: TrelvoEngine
beforeAll(async () => {
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

const names = () => engine.scene.getPages().map((id) => engine.block.getName(id))

beforeEach(() => {
  const { block, scene, editor } = engine
  const parent = scene.create()
  for (const name of ['first', 'second']) {
    const id = block.create('page')
    block.setName(id, name)
    block.appendChild(parent, id)
  }
  // Closes the set-up as a step of its own, so that an undo in a test does not take the two pages
  // away as well.
  editor.addUndoStep()
})

test('a variant takes the place of all pages in one step, and goes with it', async () => {
  const { block, scene, editor } = engine
  const [first] = scene.getPages()
  // The name is changed only for the capture and then put back, so the captured page can be told
  // apart from the one in the design.
  block.setName(first!, 'other')
  const pages = (await capturePages(engine)).slice(0, 1)
  block.setName(first!, 'first')
  editor.addUndoStep()

  await replacePagesWithVariant(engine, slideDeck, pages, 'warm')
  expect([names(), currentVariantId(engine)]).toEqual([['other'], 'warm'])
  // A single undo has to bring back both pages and clear the variant's id, so the two must change
  // within the same step.
  editor.undo()
  expect([names(), currentVariantId(engine)]).toEqual([['first', 'second'], null])
})

test('a variant that can’t be read whole leaves the design as it is', async () => {
  const [whole] = await capturePages(engine)
  // The damaged page comes second, after one that can be read, so a replacement that works page by
  // page would already have begun when it fails.
  const damaged = { ...whole!, scene: 'no page' }
  await expect(replacePagesWithVariant(engine, slideDeck, [whole!, damaged], 'warm')).rejects.toThrow()
  await expect(replacePagesWithVariant(engine, slideDeck, [], 'warm')).rejects.toThrow()
  expect(names()).toEqual(['first', 'second'])
  // Counts page blocks in the whole engine, since `names` would miss a page that was read in but
  // never attached to the scene.
  expect(engine.block.findByType('page')).toHaveLength(2)
})

test('a version of a listing brings its translations along, whatever language was seen when it was left', async () => {
  const { block, scene } = engine
  const [first, second] = scene.getPages()
  block.destroy(second!)
  const caption = block.create('text')
  block.appendChild(first!, caption)
  markCaption(engine, caption, 'listing_1_headline', '')
  // Looks the text block up at each call, because the page is read in again later and the
  // `caption` id belongs to the block from before.
  const text = () => block.getString(block.findByType('text')[0]!, 'text/text')
  const say = (words: string) => block.replaceText(caption, words)
  switchListingLocale(engine, 'de')
  say('Hallo')
  switchListingLocale(engine, 'en')
  say('Hello')
  // Captured while English is shown, so the German words can only come back if the capture carries
  // them too.
  const own = await withTextsOnPages(engine, () => capturePages(engine))

  // The blank page removes the caption from the design. The language is then switched while it is
  // gone, so the returning page has to show German rather than the English it was captured in.
  await replacePagesWithVariant(engine, storeListing, [{ ...own[0]!, scene: await blankPage() }], 'warm')
  switchListingLocale(engine, 'de')
  await replacePagesWithVariant(engine, storeListing, own)
  expect(text()).toBe('Hallo')
  switchListingLocale(engine, 'en')
  expect(text()).toBe('Hello')
})

/**
 * Gives the serialised form of an empty page. The block exists only for that and is destroyed, so
 * it doesn't stay behind in the engine.
 */
async function blankPage(): Promise<string> {
  const id = engine.block.create('page')
  const text = await engine.block.saveToString([id])
  engine.block.destroy(id)
  return text
}

test('what one makes of each version is found again, and one that can’t be kept is not left', async () => {
  const { block, scene, editor, asset } = engine
  const [plain] = await capturePages(engine)
  // The kept pages travel as a data URL holding a JSON list, so no file is needed. All three
  // variants point to the same single page and differ only by what the test does to them.
  const address = `data:application/json,${encodeURIComponent(JSON.stringify([plain]))}`
  const stored: (string | null)[] = []
  const clip = new PageClip(block)
  const notices: string[] = []
  let isStoring = true
  // Runs once during the next successful `keep` and is then reset, which lets the test act in the
  // middle of a switch.
  let meanwhile = () => {}
  const variants = installVariants(quietEditor(engine), {
    setup: slideDeck,
    notice: (text) => notices.push(text),
    around: (read) => clip.around(read),
    render: async () => null,
    async keep(id) {
      if (!isStoring) throw new Error('disk full')
      meanwhile()
      meanwhile = () => {}
      stored.push(id)
    },
  })
  const ready = { status: 'ready', kept: address, batch: 'b' } as const
  variants.set([variant('itself', { ...ready, original: true }), variant('warm', ready), variant('cold', ready)])
  const pick = async (id: string) => asset.apply('zv.zelvan.brisel.variants', { id })
  const rename = (name: string) => {
    block.setName(scene.getPages()[0]!, name)
    editor.addUndoStep()
  }

  rename('mine')
  await pick('warm')
  rename('warmer')
  await pick('itself')
  expect(names()).toEqual(['mine', 'second'])
  // How the canvas shows the pages is no change of them.
  clip.apply(scene.getPages(), true)
  await pick('warm')
  expect(names()).toEqual(['warmer'])
  // The first entry is `null` because the edits to `mine` were made before a variant was picked.
  // The last switch adds no third entry, although the clip had been applied.
  expect(stored).toEqual([null, 'warm'])

  // Written at once, and no step yet.
  await pick('cold')
  block.setName(scene.getPages()[0]!, 'colder')
  // Picking the version that is already there must not load its stored pages over the fresh edit.
  await pick('cold')
  expect(names()).toEqual(['colder'])
  await pick('warm')
  await pick('cold')
  expect(names()).toEqual(['colder'])
  await pick('warm')

  // Undone before it is there, it has never come.
  rename('warmest')
  meanwhile = () => editor.undo()
  await pick('cold')
  expect(names()).toEqual(['warmest'])

  // From here `keep` throws, so the switch must be given up with the edited page still in place
  // and a single notice that names the variant.
  isStoring = false
  await pick('cold')
  expect(names()).toEqual(['warmest'])
  expect(notices).toEqual(['Your changes could not be kept, so cold was not applied.'])
  variants.dispose()
})
