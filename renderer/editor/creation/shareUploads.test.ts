/*
 * Opens several engines side by side and checks that `shareUploads` carries additions and removals
 * between them.
 */
import { TrelvoEngine } from 'editor-kit'
import { afterAll, expect, test, vi } from 'vitest'
import { shareUploads } from './shareUploads'

const source = 'zv.zelvan.image.upload'
const closing: (() => void)[] = []
afterAll(() => closing.forEach((close) => void close()))

async function openDesign() {
  const engine = await TrelvoEngine.init()
  engine.asset.addLocalSource(source)
  // Sharing ends before its engine is disposed of, as `afterAll` runs these in order.
  closing.push(shareUploads(engine.asset), () => engine.dispose())
  return {
    asset: engine.asset,
    announce() {
      engine.asset.assetSourceContentsChanged(source)
      engine.editor._update()
    },
    offers: async () =>
      (await engine.asset.findAssets(source, { page: 0, perPage: 9 })).assets.map(({ label }) => label),
  }
}

test('a file brought into one design is offered in all, also in later ones, until it is removed', async () => {
  const [first, second] = [await openDesign(), await openDesign()]
  first.asset.addAssetToSource(source, { id: 'photo', label: { en: 'photo.jpg' }, meta: { uri: 'blob:photo' } })
  first.announce()
  // Polled, since the change may reach the other design a little later.
  await vi.waitFor(async () => expect(await second.offers()).toEqual(['photo.jpg']))
  // Opened after the upload, so it must be given what is already shared.
  const third = await openDesign()
  expect(await third.offers()).toEqual(['photo.jpg'])

  // Removed in a design that didn't bring the file in, which must work for all.
  third.asset.removeAssetFromSource(source, 'photo')
  third.announce()
  await vi.waitFor(async () => expect([await first.offers(), await second.offers()]).toEqual([[], []]))
})
