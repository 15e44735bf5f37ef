import { expect, test } from 'vitest'
import { detectMimeType } from './detectMimeType'
import { storeUploadInOpfs } from './storeUploadInOpfs'

const chunk = (type: string, length: number) => [
  0,
  0,
  0,
  length,
  ...new TextEncoder().encode(type),
  ...Array(length + 4),
]
const png = (...chunks: readonly number[][]) =>
  new Uint8Array([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a, ...chunk('IHDR', 13), ...chunks.flat()])

test('files are known by what they say they are, else by how they begin', async () => {
  const still = png(chunk('IDAT', 8), chunk('acTL', 8))
  const moving = png(chunk('acTL', 8), chunk('IDAT', 8))
  const cases: readonly (readonly [content: Uint8Array<ArrayBuffer>, type: string, detected: string | undefined])[] = [
    [still, 'image/png', 'image/png'],
    [moving, 'image/png', 'image/apng'],
    [still, '', 'image/png'],
    [new Uint8Array([0x50, 0x4b, 3, 4, ...Array(40)]), '', 'application/zip'],
    [new Uint8Array(4), 'application/x-zip-compressed', 'application/zip'],
    [new Uint8Array(4), '', undefined],
  ]
  for (const [content, type, detected] of cases)
    expect(await detectMimeType(new Blob([content], { type })), detected).toBe(detected)
})

test('an upload is stored in slices, or leaves no file behind', async () => {
  const root = await navigator.storage.getDirectory()
  const trelvo = await root.getDirectoryHandle('trelvo', { create: true })
  const folder = await trelvo.getDirectoryHandle('uploads', { create: true })
  const names = async () => {
    const found: string[] = []
    for await (const name of folder.keys()) found.push(name)
    return found
  }
  const before = await names()
  await expect(storeUploadInOpfs(new Blob(['a'], { type: 'text/css' }))).rejects.toThrow('Unsupported MIME type')
  const stop = () => {
    throw new Error('Enough.')
  }
  const video = (size: number) => new Blob([new Uint8Array(size)], { type: 'video/mp4' })
  await expect(storeUploadInOpfs(video(4), stop)).rejects.toThrow('Enough.')
  expect(await names()).toEqual(before)

  const file = video(33 * 1024 * 1024)
  const percents: number[] = []
  const uri = await storeUploadInOpfs(file, (percent) => percents.push(percent))
  expect(percents).toEqual([96, 100])
  const name = uri.replace('opfs://trelvo/uploads/', '')
  const stored = await folder.getFileHandle(name)
  expect((await stored.getFile()).size).toBe(file.size)
  await folder.removeEntry(name)
})
