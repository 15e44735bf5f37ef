/*
 * Tests the history sources in a browser with an engine, IndexedDB and object addresses. Each
 * openHistory call starts a new engine with a new source, while the database beneath stays, and
 * that stands for opening the window again. Assets are written in the background, so the tests
 * poll until a search shows the change.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { addToHistory, createAggregatedHistorySource, createHistoryAssetSource } from '.'

// Vitest runs a function returned from beforeEach as cleanup, and a spy is a function, so void
// drops it.
beforeEach(() => void vi.spyOn(console, 'log').mockReturnValue())

/** As a window has it that was opened just now. */
async function openHistory(id = 'painter') {
  const engine = await TrelvoEngine.init({ baseURL: 'assets/' })
  onTestFinished(() => engine.dispose())
  const output = { history: '@zelvan/indexedDB', generate: async () => undefined } as const
  // While the id is free in the new engine, the source is named after the provider alone, so later
  // calls reach the same database.
  const source = createHistoryAssetSource({ id, kind: 'image', output }, engine)!
  const find = async (query = {}, from = source) =>
    (
      await engine.asset.findAssets(from, {
        perPage: 9,
        locale: 'en',
        sortKey: 'insertedAt',
        sortingOrder: 'Descending',
        ...query,
      })
    ).assets
  return { engine, source, find }
}

const file = (text: string) => URL.createObjectURL(new Blob([text]))
const read = async (uri: string | undefined) => (await fetch(uri!)).text()

test('past results outlive the window with their files, which go with the last result that has them', async () => {
  const { engine, source, find } = await openHistory()
  const shared = file('shared')
  const gone = file('gone')
  // Revoked before it is added, so this file can't be read and the whale has to be kept without
  // it.
  URL.revokeObjectURL(gone)
  for (const [id, label, meta] of [
    ['whale', 'A blue whale', { uri: shared, thumbUri: gone }],
    ['fish', 'A fish', { uri: shared, thumbUri: file('thumb') }],
  ] as const)
    addToHistory(engine, source, { id, label, meta })
  // The failed read is logged asynchronously, so silencing it after the calls is early enough.
  vi.spyOn(console, 'error').mockReturnValue()
  await expect.poll(async () => (await find()).length).toBe(2)
  // From here on the text can only come from the stored file.
  URL.revokeObjectURL(shared)

  const later = await openHistory()
  const whale = (await later.find({ query: 'blue  WHALE' }))[0]!
  expect(await read(whale.meta?.uri)).toBe('shared')
  // The fish still names the shared file, so the file has to survive this removal, which the next
  // window checks.
  later.engine.asset.removeAssetFromSource(source, whale.id)
  await expect.poll(async () => (await later.find()).length).toBe(1)

  const last = await openHistory()
  const fish = (await last.find())[0]!
  expect(await Promise.all([read(fish.meta?.uri), read(fish.meta?.thumbUri)])).toEqual(['shared', 'thumb'])
  last.engine.asset.removeAssetFromSource(source, fish.id)
  await expect.poll(async () => (await last.find()).length).toBe(0)
})

test("a kind's history shows the newest of all providers first, at once", async () => {
  const { engine, find } = await openHistory()
  const trelvo = { engine } as EditorObject
  const assetSourceIds = ['painter.one', 'painter.two']
  for (const id of assetSourceIds) engine.asset.addLocalSource(id)
  const all = createAggregatedHistorySource({ kind: 'image', trelvo, assetSourceIds })
  const updated = vi.fn()
  engine.asset.onAssetSourceUpdated(updated)
  for (const [index, id] of ['a', 'b', 'c', 'd', 'e'].entries()) {
    // addToHistory reads the clock once for both the id and insertedAt, so the ids run from 1000-a
    // to 1004-e.
    vi.spyOn(Date, 'now').mockReturnValueOnce(1000 + index)
    addToHistory(engine, assetSourceIds[index % 2]!, { id })
  }
  await expect.poll(() => updated.mock.calls.flat()).toContain(all)
  expect((await find({ perPage: 2 }, all)).map(({ id }) => id)).toEqual(['1004-e', '1003-d'])
  // Pages count from zero: with five results and two on a page, page 2 starts at index 4 and holds
  // only the oldest.
  expect((await find({ perPage: 2, page: 2 }, all)).map(({ id }) => id)).toEqual(['1000-a'])
})
