/*
 * Checks against a running engine how the purpose of a page is found, written, narrowed and
 * offered. Starting the engine is shared by all tests, while each test gets a new scene with a
 * page of 1080 by 1920. The tests go through the exported functions and look at the stored entry
 * only where its exact text matters.
 */
import { TrelvoEngine } from 'editor-kit'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { pagePurposeOf, placementsOfPage, tickPlacement, writePagePurpose } from './pagePurposes'
import { purposeSelectState } from './purposeSelectState'

let engine: TrelvoEngine
let page: number

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
})
afterAll(() => engine.dispose())

beforeEach(() => {
  page = engine.block.create('page')
  engine.block.appendChild(engine.scene.create(), page)
  engine.block.setSize(page, 1080, 1920)
  // Marks the finished page as the state to return to. Without it, an undo in a test could also
  // take back the size or the page itself.
  engine.editor.addUndoStep()
})

const shortVideo = 'category:social-media/short-video'
const idsOf = (context = {}) => placementsOfPage(engine, page, context).map(({ id }) => id)

test('what a page says counts before what its job says, and can be undone in one step', () => {
  const context = { jobId: 'campaign-set' }
  expect(idsOf(context)).toEqual(['meta-story'])
  expect(writePagePurpose(engine, page, 'placement:tiktok')).toBe(true)
  expect(idsOf(context)).toEqual(['tiktok'])
  // The first is refused because the page says it already, the second because a bare id without
  // its kind can't be parsed.
  for (const refused of ['placement:tiktok', 'tiktok']) expect(writePagePurpose(engine, page, refused)).toBe(false)
  engine.editor.undo()
  expect(pagePurposeOf(engine, page, context)).toMatchObject({ purpose: { id: 'meta-story' }, from: 'job' })
})

test('an older tab lists its pages by their keys', () => {
  const lists = { pages: [{ key: 'cover', placements: ['tiktok'] }], placements: ['yt-vertical'] }
  expect(idsOf({ lists })).toEqual(['yt-vertical'])
  // Until now the page had no key, so the tab's general list applied. With the key, the page's own
  // list wins.
  engine.block.setMetadata(page, 'brisel.pageKey', 'cover')
  expect(idsOf({ lists })).toEqual(['tiktok'])
})

test('ticks narrow a category that came from the size, and the select counts them', () => {
  const context = { designType: 'video' }
  const shown = () => purposeSelectState(engine, page, context)?.value
  expect(shown()).toEqual({ id: shortVideo, label: 'Social media / Short video (3 of 4)' })
  expect(tickPlacement(engine, page, context, 'yt-vertical')).toBe(true)
  // Three placements were ticked, so taking one away leaves the two in brackets. The category
  // itself came from the size and is written down only now.
  expect(engine.block.getMetadata(page, 'brisel.pagePurpose')).toBe(`${shortVideo}[meta-vertical,tiktok]`)
  expect(tickPlacement(engine, page, context, 'all')).toBe(true)
  expect(shown()).toEqual({ id: shortVideo, label: 'Social media / Short video' })
  // Everything is ticked already, so there is nothing to write.
  expect(tickPlacement(engine, page, context, 'all')).toBe(false)
})

test('a page that fits nothing leaves no choice, and a deleted one is for nothing', () => {
  writePagePurpose(engine, page, 'placement:tiktok')
  engine.block.setSize(page, 1000, 1300)
  expect(purposeSelectState(engine, page, {})).toBeUndefined()
  engine.block.destroy(page)
  // The engine is still running but the id is no longer valid, which each function has to notice
  // before it asks for the size.
  expect([pagePurposeOf(engine, page, {}).from, idsOf(), tickPlacement(engine, page, {}, 'all')]).toEqual([
    'none',
    [],
    false,
  ])
})
