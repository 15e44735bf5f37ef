/*
 * Checks through whole test hosts when a data folder gets samples and when it must not. The first
 * test starts two hosts on one sample folder, the second starts a host twice on one data folder.
 */
import { rm } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { TestWindow } from '../testing/TestWindow'
import { openTestWindow, startTestHost, testFolder } from '../testing/testHost'

test('hosts of one build share the samples, each with files and times of its own', async () => {
  // Nothing lies at this path yet, so the first host makes the samples and leaves a copy here. The
  // second finds `making.json` in it and copies instead.
  const sampleFolder = join(await testFolder(), 'samples')
  const first = await openTestWindow({ profile: 'ready', sampleFolder })
  const dataFolder = await testFolder()
  const second = await TestWindow.open(await startTestHost({ profile: 'ready', sampleFolder, dataFolder }))
  const { documents, packs } = await second.invoke('snapshot')
  expect(documents.map(({ title }) => title)).toEqual(first.snapshot.documents.map(({ title }) => title))
  expect(packs).toHaveLength(1)
  const newest = Math.max(...documents.map(({ lastMessageAt }) => lastMessageAt!))
  // The newest chat is 0.08 days old, about 1.9 hours. Times that weren't moved on would still
  // pass while the copy is fresh.
  expect(Date.now() - newest).toBeLessThan(3 * 3_600_000)

  // Designs that stand for themselves: the scene opens and the folder that came with the brief is there.
  const { id } = documents.find(({ title }) => title === 'Long Table')!
  const { scene, messages } = await second.invoke('open', { id })
  expect(scene).toMatch(/^OZM/)
  const folder = messages![0]!.attachments!.find(({ kind }) => kind === 'folder')!.file!
  // The record was written with the first host's inbox, so this holds only if the path was
  // rewritten on taking the samples.
  expect(folder.startsWith(dataFolder)).toBe(true)
  expect(await second.invoke('attachmentPreview', { path: folder })).toMatchObject({ kind: 'folder', count: 3 })
})

test('where the settings alone are gone no samples come between what the person has made', async () => {
  const dataFolder = await testFolder()
  const first = await startTestHost({ dataFolder })
  const { id } = await (await TestWindow.open(first)).invoke('create', { title: 'Mine' })
  await first.close()
  // The `designs` folder stays behind, and that alone tells the host that this isn't a first
  // start, even with the profile that asks for samples.
  await rm(join(dataFolder, 'settings.json'))
  const window = await TestWindow.open(await startTestHost({ dataFolder, profile: 'ready' }))
  expect((await window.invoke('snapshot')).documents.map((design) => design.id)).toEqual([id])
})
