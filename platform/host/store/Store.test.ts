/*
 * Checks that what a store has answered for is what the next start reads, even after failed
 * writes, half-written log lines and clean-ups. The tests work in a real folder and open a second
 * Store on it, which shares no memory with the first, so a comparison shows what the disk holds.
 * Writes are made to fail by directories that lie where a record's file belongs. Several records
 * are longer than 32,768 characters on purpose, since shorter ones get no log.
 */
import { appendFile, mkdir, readdir, readFile, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { emptyStyle } from '../channels/emptyStyle'
import { cleanUp, removeUnfinishedCopies } from '../life/cleanUp'
import { initialSettings } from '../samples/initialSettings'
import { testFolder } from '../testing/testHost'
import { newDesign, newTab } from './changes'
import type { StoredDesign, StoredLibrary } from './records'
import { Store } from './Store'

test('a file that moves into a conversation is never lost between the two', async () => {
  const folder = await testFolder()
  // Long, so that a log says that it left.
  const file = { uri: 'design:1', title: 'Poster'.repeat(10_000) } as StoredLibrary['files'][number]
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const store = await open()
  await store.change((draft) => {
    draft.library = { files: [file], packs: [] }
  })

  const design = newDesign('Poster', newTab({ kind: 'design' }))
  await mkdir(join(folder, 'designs', design.id, 'design.json', 'in the way'), { recursive: true })
  // Designs are written before the library, so the blocked design stops the change before the log
  // line that takes the file out of the library counts. In the other order the file would be in
  // neither place.
  const moving = store.change((draft) => {
    draft.putDesign(design)
    draft.library = { files: [], packs: [] }
  })
  await expect(moving).rejects.toThrow()
  expect((await open()).records.library.files).toEqual([file])
})

test('a long record that is again what it once was stays so', async () => {
  const folder = await testFolder()
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const [long, short] = ['x'.repeat(50_000), 'x'].map(
    (title) => ({ uri: title, title }) as StoredLibrary['files'][number],
  )
  const put = (store: Store, files: readonly unknown[]) =>
    store.change((draft) => {
      draft.library = { files: files as StoredLibrary['files'], packs: [] }
    })
  const store = await open()
  await put(store, [long])
  // The record has about 100,000 characters, so this change becomes a log line, under a hash of
  // the text that has the long file alone.
  await put(store, [long, short])
  // A store that was just opened knows of no log and writes the record whole, with the very text
  // that the old log's first line names. That log has to go with it, or the next start would apply
  // its line again and bring the short file back.
  await put(await open(), [long])
  expect((await open()).records.library.files).toEqual([long])
})

test('a copy that broke off before its record was written goes, and nothing else', async () => {
  const folder = await testFolder()
  const store = await Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const design = newDesign('Poster', newTab({ kind: 'design' }))
  await store.change((draft) => draft.putDesign(design))
  // Of these three only the first has a record. The others hold nothing but assets, like a copy
  // that ended before its design.json.
  for (const id of [design.id, 'copy', 'damaged']) await store.keepFile({ design: id }, 'picture', 'png')
  // What remains of an unreadable record tells this folder from an unfinished copy, so its files
  // have to stay.
  await mkdir(join(folder, 'designs', 'damaged', 'design.json.unreadable-1'))
  await store.keepFile({ pack: 'removed' }, 'picture', 'png')
  await removeUnfinishedCopies(store)
  expect(await readdir(join(folder, 'packs'))).toEqual([])
  expect((await readdir(join(folder, 'designs'))).sort()).toEqual([design.id, 'damaged'].sort())
})

test('a design that was made while the clock was ahead is as old as this start, and one faulty step of its recording is left out', async () => {
  const folder = await testFolder()
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const tomorrow = Date.now() + 86_400_000
  const tab = newTab({ kind: 'design', updatedAt: tomorrow })
  const recording = [null, { do: 'say', at: tomorrow }] as unknown as StoredDesign['recording']
  const design = newDesign('Poster', tab, { lastMessageAt: tomorrow, recording })
  await (await open()).change((draft) => draft.putDesign(design))
  const { lastMessageAt, tabs, recording: steps } = (await open()).records.designs.get(design.id)!
  expect(Math.max(lastMessageAt!, tabs[0]!.updatedAt!)).toBeLessThanOrEqual(Date.now())
  // The lengths of arrays are compared too, so a null that was still in front would fail here.
  expect(steps).toMatchObject([{ do: 'say' }])
})

test('scenes and small pictures go once others took their place, and pictures stay for whoever may still ask', async () => {
  const folder = await testFolder()
  const store = await Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const design = newDesign('Poster', newTab({ kind: 'design' }))
  const shelf = { design: design.id }
  const keep = (ending: string) => (text: string) => store.keepFile(shelf, text, ending)
  // Promise.all keeps the order of its input, so the second name belongs to 'present' whichever
  // write ends first.
  const [, scene] = await Promise.all(['former', 'present'].map(keep('scene')))
  const [, file] = await Promise.all(['former', 'present'].map(keep('preview.png')))
  const picture = await keep('png')('paid')
  const thumbnail = { file: file!, revision: 1 }
  await store.change((draft) =>
    draft.putDesign({ ...design, tabs: design.tabs.map((tab) => ({ ...tab, scene, thumbnail })) }),
  )
  // A host's start makes this folder, but opening a store alone doesn't.
  await mkdir(join(folder, 'inbox'))
  const files = async () => (await readdir(store.filesFolder(shelf))).sort()
  await cleanUp(store)
  // A record may still be about to name the former ones.
  expect(await files()).toHaveLength(5)
  const next = await keep('scene')('next')
  await cleanUp(store)
  // The former scene and preview are gone, 5 - 2 + 1 = 4. The record names two of these, the
  // picture stays without being named, and the last was kept after the previous clean-up.
  expect(await files()).toEqual([scene, file, picture, next].sort())
})

test('of a long chat only what is new is written, and every start knows all that was stored', async () => {
  const folder = await testFolder()
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const message = (length: number) => ({ role: 'user', content: 'x'.repeat(length) }) as const
  const long = newDesign('Poster', newTab({ kind: 'design' }), {
    messages: Array.from({ length: 200 }, () => message(400)),
  })
  const record = join(folder, 'designs', long.id, 'design.json')
  const log = `${record}.log`
  let store = await open()
  await store.change((draft) => draft.putDesign(long))
  // Besides the new message, pinned flips and error comes and goes in turn, so the log also has to
  // tell of a field that disappears.
  const say = (length: number) =>
    store.change((draft) => {
      const design = draft.design(long.id)
      const messages = [...design.messages, message(length)]
      return draft.putDesign({
        ...design,
        messages,
        pinned: !design.pinned,
        error: design.pinned ? 'Stopped' : undefined,
      })
    })

  const before = await readFile(record)
  for (let count = 0; count < 10; count++) await say(100)
  expect(await readFile(record)).toEqual(before)
  expect((await stat(log)).size).toBeLessThan(5000)

  // Longer ones are folded in now and then; a killed host leaves half a line, and a start begins anew.
  for (let round = 0; round < 12; round++) {
    // After a reopening, the first change writes the whole record and removes the old log; further
    // ones in that round start a new log.
    let latest = await say(9000)
    for (let count = 0; count < round; count++) latest = await say(9000)
    await appendFile(log, '{"fields":{"title":{"now":"Half')
    // In odd rounds the same store goes on after the half line. It appends at the length it
    // counted itself, which leaves the half line out; in even rounds the reader drops it, as no
    // line break ends it.
    if (round % 2) latest = await say(10)
    store = await open()
    expect(store.records.designs.get(long.id)).toEqual(latest)
  }
})

test('what could not be written as a whole is in no log either', async () => {
  const folder = await testFolder()
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const store = await open()
  const design = newDesign('x'.repeat(50_000), newTab({ kind: 'design' }))
  await store.change((draft) => draft.putDesign(design))
  await mkdir(join(folder, 'library.json', 'in the way'), { recursive: true })
  const change = (title: string, isRefused: boolean) =>
    store.change((draft) => {
      draft.putDesign({ ...draft.design(design.id), documentName: title } as StoredDesign)
      // The store compares by identity, so a new object counts as a change even with equal
      // content, and its file is written after the design's.
      if (isRefused) draft.library = { files: [], packs: [] }
    })
  await change('first', false)
  await expect(change('refused', true)).rejects.toThrow()
  await change('third', false)
  await rm(join(folder, 'library.json'), { recursive: true })
  expect((await open()).records.designs.get(design.id)).toMatchObject({ documentName: 'third' })

  // Its folder can't be moved out of the way.
  const style = { ...emptyStyle('Bakery'), id: 's'.repeat(250) }
  await store.change((draft) => draft.putStyle(style))
  const removing = store.change((draft) => {
    draft.putDesign({ ...draft.design(design.id), pinned: true })
    draft.removeStyle(style.id)
  })
  await expect(removing).rejects.toThrow()
  // The refused change had already logged pinned as true, while memory still says false. A
  // difference from memory would not mention pinned, so the failure has to make the store forget
  // its logs and write this record whole.
  await change('last', false)
  expect((await open()).records.designs.get(design.id)).toMatchObject({ documentName: 'last', pinned: false })
})
