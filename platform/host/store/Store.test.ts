import { mkdir, readdir } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { initialSettings } from '../samples/initialSettings'
import { testFolder } from '../testing/testHost'
import { newDesign, newTab } from './changes'
import type { StoredLibrary } from './records'
import { Store } from './Store'

test('a file that moves into a conversation is never lost between the two', async () => {
  const folder = await testFolder()
  const file = { uri: 'design:1', title: 'Poster' } as StoredLibrary['files'][number]
  const open = () => Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  const store = await open()
  await store.change((draft) => {
    draft.library = { files: [file], packs: [] }
  })

  const design = newDesign('Poster', newTab({ kind: 'design' }))
  await mkdir(join(folder, 'designs', design.id, 'design.json', 'in the way'), { recursive: true })
  const moving = store.change((draft) => {
    draft.putDesign(design)
    draft.library = { files: [], packs: [] }
  })
  await expect(moving).rejects.toThrow()
  expect((await open()).records.library.files).toEqual([file])
})

test('what is in the trash already can be deleted again', async () => {
  const folder = await testFolder()
  const store = await Store.open(folder, { settings: initialSettings.new, library: { files: [], packs: [] } })
  await store.keepFile({ saved: '1' }, 'scene', 'scene')
  for (let time = 0; time < 2; time++) await store.trashShelf({ saved: '1' }, 'Poster')
  expect(await readdir(join(folder, 'trash'))).toEqual([expect.stringMatching(/ Poster$/)])
})
