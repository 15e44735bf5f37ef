/*
 * Drives PageThumbnails and pageContentKey with a real engine, while the host's `invoke` is
 * stubbed. The first test swaps the page list behind the `wanted` callback and calls renew() after
 * each swap, so the order of swap and renewal is what it checks. The second compares the content
 * keys of one page before and after an edit.
 */
import { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { expect, onTestFinished, test, vi } from 'vitest'
import { PageThumbnails } from './PageThumbnails'
import { pageContentKey } from './pageContentKey'

test('the pages of another revision look like those before them until they are drawn', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init()
  const invoke = async (_: string, { keys }: { keys: readonly string[] }) =>
    Object.fromEntries(keys.map((key) => [key, `${key}.png`]))
  vi.stubGlobal('window', { brisel: { invoke } })
  const { block, scene } = engine
  const root = scene.create()
  // Each page gets a width of its own, so no two keys are equal and a picture can be traced to its
  // page.
  const addPage = (width: number) => {
    const page = block.create('page')
    block.setWidth(page, width)
    block.appendChild(root, page)
    return page
  }
  let pages: readonly BlockId[] = [addPage(100), addPage(200)]
  let shown: readonly (string | undefined)[] = []
  const thumbnails = new PageThumbnails(
    { engine, noteRendering() {} },
    () => ({ pages, designId: 'd', variant: 'small', options: () => null, enabled: true }),
    (urls) => {
      // `pages` is read when the call comes, so `shown` follows the present list, with undefined
      // for a page without a picture.
      shown = pages.map((page) => urls.get(page))
    },
  )
  onTestFinished(() => {
    thumbnails.dispose()
    engine.dispose()
    vi.unstubAllGlobals()
  })

  thumbnails.renew()
  await vi.waitFor(() => expect(shown).toEqual([expect.any(String), expect.any(String)]))
  const before = shown
  for (const page of pages) block.destroy(page)
  pages = []
  // With no pages the former places are kept. If they were overwritten here, the new pages would
  // find nothing to take over.
  thumbnails.renew()
  pages = [addPage(300), addPage(400), addPage(500)]
  thumbnails.renew()
  // Holds without waiting, since renew() hands over the old pictures before its timer starts. Two
  // pages stood before, so the third new one has none.
  expect(shown).toEqual([...before, undefined])
  await vi.waitFor(() => expect(shown).not.toContain(undefined))
  expect(shown).not.toContain(before[0])
})

test('a page needs no other picture while the canvas shows another one', async () => {
  const engine = await TrelvoEngine.init()
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const key = () => pageContentKey(engine, page, 'small')
  const before = await key()
  block.setVisible(page, false)
  expect(await key()).toBe(before)
  block.setWidth(page, 300)
  expect(await key()).not.toBe(before)
})
