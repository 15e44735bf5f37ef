/*
 * Runs the upload helpers in a browser with its real storage, canvases and decoders; only the
 * click that opens a file picker is replaced. Small builders make the PNG bytes, the picture and
 * the sound, and a film is fetched. The tests pass these to type detection, storage and asset
 * creation. The storage tests share the origin's trelvo folder, so they compare with what was
 * there before or remove what they add.
 */
import { expect, test, vi } from 'vitest'
import { cleanupOpfsUploads } from './cleanupOpfsUploads'
import { createLocalUploadAsset } from './createLocalUploadAsset'
import { detectMimeType } from './detectMimeType'
import { openFilePicker } from './openFilePicker'
import { storeUploadInOpfs } from './storeUploadInOpfs'

/**
 * A PNG chunk: a big-endian length of four bytes, the type, the data and a four-byte checksum.
 * Just the last length byte is filled, so length must stay below 256. The empty array slots become
 * zeros in the Uint8Array, so the checksum is not a real one and these bytes serve for detection,
 * not for decoding.
 */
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
  // Both hold the same chunks. The order decides: acTL marks an animation only when it comes
  // before the first IDAT.
  const still = png(chunk('IDAT', 8), chunk('acTL', 8))
  const moving = png(chunk('acTL', 8), chunk('IDAT', 8))
  // The second case shows that content can refine a declared PNG to APNG. The last two have four
  // zero bytes that tell nothing, so the declared type decides, and without one the answer is
  // undefined.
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
  // Other runs may have left entries here, so the listing is compared with this one and not with
  // an empty list.
  const before = await names()
  await expect(storeUploadInOpfs(new Blob(['a'], { type: 'text/css' }))).rejects.toThrow('Unsupported MIME type')
  // Throws from inside the write loop, after the first slice was written, which is how a failure
  // midway is brought about.
  const stop = () => {
    throw new Error('Enough.')
  }
  const video = (size: number) => new Blob([new Uint8Array(size)], { type: 'video/mp4' })
  await expect(storeUploadInOpfs(video(4), stop)).rejects.toThrow('Enough.')
  expect(await names()).toEqual(before)

  // One MiB more than a slice, so it takes two writes: 32/33 is floored to 96 percent, then comes
  // 100.
  const file = video(33 * 1024 * 1024)
  const percents: number[] = []
  const uri = await storeUploadInOpfs(file, (percent) => percents.push(percent))
  expect(percents).toEqual([96, 100])
  const name = uri.replace('opfs://trelvo/uploads/', '')
  const stored = await folder.getFileHandle(name)
  expect((await stored.getFile()).size).toBe(file.size)
  await folder.removeEntry(name)
})

async function pictureFile() {
  const canvas = new OffscreenCanvas(1000, 500)
  // Only the left half is painted; the right half stays transparent.
  canvas.getContext('2d')!.fillRect(0, 0, 500, 500)
  return new File([await canvas.convertToBlob()], 'Wide.png', { type: 'image/png' })
}

/** Half a second that swings at full strength. */
function soundFile() {
  // Ten samples up and ten down make a period of 20, which is 400 Hz at 8000 samples a second.
  // 4000 samples last half a second.
  const samples = Int16Array.from({ length: 4000 }, (_, index) => (index % 20 < 10 ? 32767 : -32768))
  const header = new DataView(new ArrayBuffer(44))
  const texts = { 0: 'RIFF', 8: 'WAVE', 12: 'fmt ', 36: 'data' }
  for (const [at, text] of Object.entries(texts))
    for (const [index, letter] of [...text].entries()) header.setUint8(Number(at) + index, letter.charCodeAt(0))
  // The 32-bit fields of a WAV header by byte offset: the size of all that follows, the length of
  // the format block, the sample rate, the bytes per second (8000 times 2) and the length of the
  // data. The last argument writes them little-endian, as the format demands.
  const longs = { 4: 36 + samples.byteLength, 16: 16, 24: 8000, 28: 16_000, 40: samples.byteLength }
  for (const [at, value] of Object.entries(longs)) header.setUint32(Number(at), value, true)
  // The 16-bit fields: PCM, one channel, two bytes per frame, 16 bits per sample.
  for (const [at, value] of Object.entries({ 20: 1, 22: 1, 32: 2, 34: 16 })) header.setUint16(Number(at), value, true)
  return new File([header, samples], 'Beep.wav', { type: 'audio/wav' })
}

async function filmFile() {
  const clip = await (await fetch(new URL('samples/clips/wide.mp4', document.baseURI))).blob()
  return new File([clip], 'Hills.mp4', { type: 'video/mp4' })
}

test('an upload has a name, an address, a size and a picture of itself', async () => {
  // The size is the one in the source set, which is 0 by 0 for sound and film. The film has a
  // thumbnail of 256 by 144, and the sound's square waveform is not offered as a preview.
  const kinds: [make: () => File | Promise<File>, size: number[], thumbnail: number[], hasPreview: boolean][] = [
    [pictureFile, [1000, 500], [500, 250], true],
    [soundFile, [0, 0], [256, 256], false],
    [filmFile, [0, 0], [256, 144], true],
  ]
  for (const [make, [width, height], thumbnailSize, hasPreview] of kinds) {
    const file = await make()
    const asset = await createLocalUploadAsset(file, { context: { group: 'mine' } })
    const { uri, thumbUri } = asset.meta as Record<'uri' | 'thumbUri', string>
    expect(asset).toMatchObject({
      id: expect.stringContaining(`${file.name}/`),
      label: { en: file.name, de: file.name },
      groups: ['mine'],
      meta: { filename: file.name, previewUri: hasPreview ? thumbUri : undefined },
      payload: { sourceSet: [{ uri, width, height }] },
    })
    // Decoded again, so that the real pixels are measured and not a claimed size.
    const thumbnail = await createImageBitmap(await (await fetch(thumbUri)).blob())
    expect([thumbnail.width, thumbnail.height], file.name).toEqual(thumbnailSize)
  }
})

test('a damaged picture is refused, also where its size can still be read', async () => {
  const whole = await pictureFile()
  // The first 60 bytes hold the signature and the whole IHDR chunk, 33 bytes together, so width
  // and height are readable while the image data is cut off.
  const damaged = new File([whole.slice(0, 60)], whole.name, { type: whole.type })
  await expect(createLocalUploadAsset(damaged)).rejects.toThrow()
})

test('no drawing holds the page up or is refused, whether it can be drawn small or not', async () => {
  const upload = async (content: string) => {
    const text = `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20">${content}</svg>`
    const file = new File([text], 'Leaf.svg', { type: 'image/svg+xml' })
    const asset = await createLocalUploadAsset(file, { engine: { baseURL: new URL('assets/', document.baseURI).href } })
    expect(asset.payload?.sourceSet).toMatchObject([{ width: 40, height: 20 }])
    return asset.meta?.thumbUri as string
  }
  // Each level uses the one below ten times, so twelve levels ask for 10 to the 12th copies of one
  // path from a very short text.
  const tenTimes = (level: number) => `<g id="a${level}">${`<use href="#a${level - 1}"/>`.repeat(10)}</g>`
  const endless = `<path id="a0" d="M0 0h1v1z"/>${Array.from({ length: 12 }, (_, level) => tenTimes(level + 1)).join('')}`
  expect(await upload(endless)).toBe('')

  const written = '<foreignObject width="9" height="9"><p xmlns="http://www.w3.org/1999/xhtml">Hi</p></foreignObject>'
  const thumbnail = await fetch(await upload(`<path fill="#0000ff80" d="M0 0h40v20H0z"/>${written}`))
  const context = new OffscreenCanvas(40, 20).getContext('2d')!
  context.drawImage(await createImageBitmap(await thumbnail.blob()), 0, 0)
  // The point 30, 10 lies outside the 9 by 9 foreignObject, so it shows the blue alone, with the
  // alpha of 0x80, which is 128.
  expect([...context.getImageData(30, 10, 1, 1).data]).toEqual([0, 0, 255, 128])
})

test('a picked file comes in the form that was asked for, or the picker says why not', async () => {
  const choose = vi.spyOn(HTMLInputElement.prototype, 'click')
  // Each call prepares the answer to one click. It has to be a function and not an arrow, because
  // it needs the clicked input as this.
  const answerWith = (...files: File[]) =>
    choose.mockImplementationOnce(function (this: HTMLInputElement) {
      // An input accepts only a FileList, and a DataTransfer is a way to build one.
      const given = new DataTransfer()
      for (const file of files) given.items.add(file)
      this.files = given.files
      this.dispatchEvent(new Event(files.length > 0 ? 'change' : 'cancel'))
    })
  answerWith(new File(['Hello'], 'a.txt'))
  expect(await openFilePicker('.txt', 'text')).toBe('Hello')
  answerWith(new File([], 'a.txt'))
  await expect(openFilePicker('.txt', 'text')).rejects.toThrow('Failed to read file as text')
  answerWith()
  await expect(openFilePicker('.txt')).rejects.toThrow('Failed to read file')
  expect(document.querySelector('input[type=file]')).toBeNull()
  choose.mockRestore()
})

test('files named after a time are removed a week later, and no others', async () => {
  const root = await navigator.storage.getDirectory()
  const trelvo = await root.getDirectoryHandle('trelvo', { create: true })
  const buffer = await trelvo.getDirectoryHandle('buffer', { create: true })
  const day = 24 * 60 * 60 * 1000
  // Eight days is past the week and six is not. The third name is no plain number, so it must
  // survive at whatever age.
  const [old, recent, upload] = [`${Date.now() - 8 * day}.bin`, `${Date.now() - 6 * day}.bin`, '1a.bin']
  for (const name of [old, recent, upload]) await buffer.getFileHandle(name, { create: true })
  await cleanupOpfsUploads()
  await expect(buffer.getFileHandle(old)).rejects.toThrow()
  // Removing an entry that is gone would reject, so this tidies up and also proves that both were
  // kept.
  for (const name of [recent, upload]) await buffer.removeEntry(name)
})
