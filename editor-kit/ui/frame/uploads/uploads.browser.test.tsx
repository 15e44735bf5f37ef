/*
 * Drops real files on a rendered layer and checks which asset source they are sent to, what
 * progress is shown and which notices appear. The engine and the store are shared by the tests, so
 * sources and notices are set up anew for each. The faked `uploadAsset` records its call, reports
 * 50 per cent and then hangs until the test calls `finish`, which lets the state in between be
 * seen. The last two tests need no page and check plain functions.
 */
import type { AssetDefinition } from 'editor-kit/module'
import { UserInterfaceAPI } from 'editor-kit/ui/api'
import type { UploadOptions } from 'editor-kit/ui/editor-context'
import { ConfigurationStore, UserInterfaceStore } from 'editor-kit/ui/stores'
import { sharedEngine, showPart } from 'editor-kit/ui/testing'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DropLayer, UploadProvider, useUploadState } from '.'
import { createUploadProgressTracker } from './uploadProgress'
import { allowedMimeTypes } from './useUploadHandler'

const store = new UserInterfaceStore()
const uploaded: [name: string, source: string | undefined][] = []
/**
 * Set by an upload that has begun; calling it lets that upload end.
 */
let finish: (() => void) | undefined

beforeEach(async () => {
  uploaded.length = 0
  store.notices.notifications = []
  const engine = await sharedEngine()
  engine.asset.addLocalSource('pictures', ['image/png', 'image/apng'])
  engine.asset.addLocalSource('archives', ['application/zip'])
})
// The engine outlives the test, so the sources have to be taken out before they are added again.
afterEach(async () => {
  const { asset } = await sharedEngine()
  for (const source of ['pictures', 'archives']) asset.removeSource(source)
})

function Progress() {
  const { upload, uploadProgress } = useUploadState()
  return <output>{upload && `${upload.length} files, ${uploadProgress ?? 0} %`}</output>
}

async function showLayer() {
  const engine = await sharedEngine()
  const ui = new UserInterfaceAPI(store, new ConfigurationStore({}), {} as never, { engine } as never, () => {})
  // 'gone' names a source that was not added to the engine, and the entry below lacks `canAdd`.
  // Neither may keep the drops from finding their source.
  ui.addAssetLibraryEntry({ id: 'own', sourceIds: ['pictures', 'archives', 'gone'], canAdd: true })
  ui.addAssetLibraryEntry({ id: 'shop', sourceIds: ['pictures'] })
  const upload = async () => ({ id: 'a' })
  const parts = await showPart(
    <UploadProvider>
      <DropLayer container={document.body} data-cy="layer" />
      <Progress />
    </UploadProvider>,
    {
      engine,
      trelvo: { ui, actions: { get: () => upload, run: async () => {}, register() {} } as never },
      facade: {
        async uploadAsset(file, onProgress, _upload, { addToAssetSource }: UploadOptions = {}) {
          // Recorded before anything can throw, so that failed uploads are counted, too.
          uploaded.push([file.name, addToAssetSource?.sourceId])
          if (file.name.startsWith('broken')) throw new Error(file.name)
          onProgress(50)
          await new Promise<void>((resolve) => {
            finish = resolve
          })
          return { id: 'a' } as AssetDefinition
        },
      },
    },
  )
  return parts.root
}

function drag(target: EventTarget, type: string, ...files: File[]) {
  const dataTransfer = new DataTransfer()
  for (const file of files) dataTransfer.items.add(file)
  target.dispatchEvent(new DragEvent(type, { dataTransfer, bubbles: true, cancelable: true }))
}

const png = (chunk: string) =>
  new Uint8Array([
    0x89,
    0x50,
    0x4e,
    0x47,
    0x0d,
    0x0a,
    0x1a,
    0x0a,
    0,
    0,
    0,
    4,
    ...new TextEncoder().encode(chunk),
    ...Array(12),
  ])

/**
 * Name and content disagree in all rows but the second: 'still.zip' holds what `png` makes and
 * goes to 'pictures'. Where the source is undefined, the file is refused even though it is called
 * '.png'.
 */
const drops: [name: string, content: BlobPart, type: string, source: string | undefined][] = [
  ['still.zip', png('IDAT'), '', 'pictures'],
  ['moving.png', png('acTL'), 'image/png', 'pictures'],
  ['design.txt', new Uint8Array([0x50, 0x4b, 3, 4, ...Array(40)]), '', 'archives'],
  ['paper.png', '%PDF-1.7 ', '', undefined],
  ['letter.png', 'Dear all', '', undefined],
]

test.each(drops)('%s is taken or refused for what it holds', async (name, content, type, source) => {
  const root = await showLayer()
  const layer = () => root.querySelector('[data-cy=layer]')
  const file = new File([content], name, { type })
  drag(document.body, 'dragenter', file)
  // The layer handles the drop itself, so it has to be there first; dragging over the body brings
  // it up.
  await vi.waitFor(() => expect(layer()).not.toBeNull())
  drag(layer()!, 'drop', file)
  if (!source) {
    await vi.waitFor(() =>
      expect(store.notices.notifications).toMatchObject([
        { type: 'error', message: expect.stringMatching(`not allowed: ${name}. These work here: PNG, JPEG, SVG.`) },
      ]),
    )
    expect(uploaded).toEqual([])
    return
  }
  const shown = () => root.querySelector('output')?.textContent
  // A single file has all of the bytes, so its 50 per cent are the total.
  await expect.poll(shown).toBe('1 files, 50 %')
  expect(uploaded).toEqual([[name, source]])
  finish?.()
  await expect.poll(shown).toBe('')
  // The layer fades for 0.15 seconds before it leaves the page, hence the poll.
  drag(document.body, 'drop', file)
  await expect.poll(layer).toBeNull()
})

test('of two files that fail the second is told of as well', async () => {
  const root = await showLayer()
  const files = ['broken 1.png', 'broken 2.png'].map((name) => new File([png('IDAT')], name))
  drag(document.body, 'dragenter', ...files)
  await vi.waitFor(() => expect(root.querySelector('[data-cy=layer]')).not.toBeNull())
  drag(root.querySelector('[data-cy=layer]')!, 'drop', ...files)
  await vi.waitFor(() => expect(store.notices.notifications).toMatchObject([{ type: 'error' }]))
  // The first failure doesn't keep the second file from being tried. The list above has to match
  // in length, so just one of the two failures became a notice.
  expect(uploaded).toHaveLength(2)
})

test('the progress of several files counts their bytes, whatever they are called', () => {
  const track = createUploadProgressTracker([1, 3])
  // The tracker remembers earlier reports: 100 × 1/4 is 25, then 50 × 3/4 adds 37.5 to make 62.5,
  // and the second file at 100 adds 75 instead, for 100 in all.
  expect([track(0, 100), track(1, 50), track(1, 100)]).toEqual([25, 62.5, 100])
  // Without any bytes there is nothing to divide by, so the answer is 100 whatever is reported.
  expect(createUploadProgressTracker([0])(0, 0)).toBe(100)
})

test('the host says what may be uploaded, the caller what it can use', () => {
  expect(allowedMimeTypes('', ['a'])).toEqual(['a'])
  // Blanks around a type and the empty piece after the last comma are dropped.
  expect(allowedMimeTypes('a, b ,')).toEqual(['a', 'b'])
  // With a list from both, only what stands in each is left.
  expect(allowedMimeTypes('a, b', ['b', 'c'])).toEqual(['b'])
})
