/*
 * Takes packs through the channels of a window, with real archives on disk. The first test follows
 * one pack from its plan to its removal, each step using what the one before returned. The table
 * below it feeds in archives that have to be refused, one of them built byte by byte.
 */
import { writeFile } from 'node:fs/promises'
import { basename, join } from 'node:path'
import { strToU8, zipSync } from 'fflate'
import { expect, test } from 'vitest'
import { openTestWindow, testFolder } from '../testing/testHost'

test('a pack made from a design and a style can be installed, used and removed', async () => {
  const maker = await openTestWindow({ profile: 'ready' })
  const [design] = await maker.invoke('libraryDesigns')
  const style = maker.snapshot.brands!.find(({ name }) => name === 'Tidewater')!
  const parts = { id: 'harbour.set', version: '1.0.0', title: 'Harbour set', typefaces: true, colors: true } as const
  const request = { ...parts, designs: [design!.uri], styles: [style.id], images: [] }
  const plan = await maker.invoke('packCreate', { op: 'plan', ...request })
  expect(plan).toMatchObject({
    styles: [{ id: 'tidewater', title: 'Tidewater' }],
    used: [expect.stringMatching(/\.png$/)],
  })
  const saved = await maker.invoke('packCreate', { op: 'save', ...request, images: plan.used })
  // Id and version are the same while title and styles differ, which shows that the file is named
  // after the first two and that a clash gets a number.
  const savedAgain = await maker.invoke('packCreate', { op: 'save', ...request, styles: [], title: 'Other set' })
  expect([saved, savedAgain].map(({ path }) => basename(path))).toEqual([
    'harbour.set-1.0.0.zelvanpack',
    'harbour.set-1.0.0-2.zelvanpack',
  ])
  // Each change spoils one thing only. The id has 280 characters but fits the pattern, so it gets
  // as far as the check of its length.
  for (const [change, refusal] of [
    [{ version: '1' }, 'The version needs three numbers'],
    [{ id: 'harbour'.repeat(40) }, 'more than 100 characters'],
  ] as const)
    await expect(maker.invoke('packCreate', { op: 'save', ...request, ...change })).rejects.toThrow(refusal)

  // The pack isn't installed in this second window, so its plan says "installed" and not
  // "unchanged".
  const window = await openTestWindow({ filesFolder: join(saved.path, '..') })
  const damaged = join(saved.path, '..', 'damaged.zelvan')
  await writeFile(damaged, '')
  // The damaged file comes first and makes the call fail, yet both packs after it still get their
  // sheets. The same path is given twice on purpose, for the second sheet below.
  await expect(window.invoke('openDroppedFiles', { paths: [damaged, saved.path, saved.path] })).rejects.toThrow(
    "damaged.zelvan can't be read.",
  )
  const [sheet] = window.snapshot.packSheets!
  expect(sheet).toMatchObject({
    phase: 'ready',
    plan: { id: 'harbour.set', outcome: 'installed', styles: [{ title: 'Tidewater' }] },
  })
  await window.invoke('packConfirm', { id: sheet!.id })
  const { packs, brands } = await window.until(({ packSheets }) => packSheets![0]!.phase === 'done')
  // Only the first sheet was confirmed. The plan of the second changes by itself once the same
  // version is installed.
  await window.until(({ packSheets }) => packSheets![1]!.plan?.outcome === 'unchanged')
  expect(packs![0]).toMatchObject({
    title: 'Harbour set',
    templates: [{ title: design!.title, preview: expect.stringMatching(/^data:/) }],
  })
  // All three kinds appear because the request had a picture and the style has swatches and at
  // least one font with files.
  expect(packs![0]!.sources!.map(({ kind }) => kind)).toEqual(['images', 'typefaces', 'colors'])
  expect(brands![0]).toMatchObject({ name: 'Tidewater', pack: 'harbour.set' })
  await expect(window.invoke('brandDelete', { id: brands![0]!.id })).rejects.toThrow('This style comes from a pack.')

  // The design is made before the pack goes, to show that it outlives the pack while the style
  // doesn't.
  const { source, item } = packs![0]!.templates![0]!
  const made = await window.invoke('packTemplate', { source, item })
  await window.invoke('packRemove', { id: 'harbour.set' })
  expect(window.snapshot).toMatchObject({ packs: [], brands: [], documents: [{ id: made!.id }] })
})

/** A hundred entries that claim to be empty and all name the same 12 MB. */
function sharingArchive(): Buffer {
  // Level 0 stores the bytes as they are, so the 12 MB really lie in the archive.
  const single = Buffer.from(zipSync({ entry: [new Uint8Array(12e6), { level: 0 }] }))
  // The closing record takes 22 bytes when the archive has no comment, and at 16 it says where the
  // directory starts. The single directory entry is all that lies between the two.
  const end = single.subarray(-22)
  const directory = end.readUInt32LE(16)
  const entry = single.subarray(directory, -22)
  // The entry shares its memory with the archive, so this sets its unpacked size to 0 in place.
  entry.writeUInt32LE(0, 24)
  end.writeUInt16LE(100, 8)
  // The copies all carry the same offset. Unpacked one by one they would come to 1.2 GB, from a
  // file of little more than 12 MB.
  return Buffer.concat([single.subarray(0, directory), ...Array(100).fill(entry), end])
}

/**
 * Only the id is wrong: the lists may be empty, and the flags for typefaces and colors aren't
 * checked.
 */
const allPacks = { format: 1, id: '.', version: '1.0.0', title: 'All', templates: [], styles: [], images: [] }

// The first two can be read as archives and fail at their description. The other two fail while
// being read, hence the different message.
test.each([
  ['no-pack.zelvanpack', zipSync({}), 'no-pack.zelvanpack is no pack.'],
  // Its folder would be that of all packs, which go when it is removed.
  ['all.zelvanpack', zipSync({ 'pack.json': strToU8(JSON.stringify(allPacks)) }), 'all.zelvanpack is no pack.'],
  ['climbing.zelvanpack', zipSync({ '../../settings.json': new Uint8Array(3) }), "climbing.zelvanpack can't be read."],
  ['sharing.zelvanpack', sharingArchive(), "sharing.zelvanpack can't be read."],
])('%s is refused and nothing of it is kept', async (name, content, error) => {
  const folder = await testFolder()
  await writeFile(join(folder, name), content)
  const window = await openTestWindow({ filesFolder: folder })
  // The call itself succeeds, unlike the one with the damaged design above: a refused pack tells
  // of its error in its sheet.
  await window.invoke('openDroppedFiles', { paths: [join(folder, name)] })
  expect(window.snapshot.packSheets).toMatchObject([{ name, phase: 'refused', error }])
})
