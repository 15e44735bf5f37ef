import { afterEach, expect, test, vi } from 'vitest'
import { fakeModule } from '../FakeModule'
import { fileEntries } from './fileEntries'

const megabyte = 1 << 20
const folder = 'fileEntriesTest'

afterEach(async () => {
  const root = await navigator.storage.getDirectory()
  await root.removeEntry(folder, { recursive: true }).catch(() => {})
})

function setUp() {
  const { module, link } = fakeModule(8 * megabyte)
  const entries = fileEntries(link, undefined)
  const buffer = module._malloc(5 * megabyte)
  const uri = (name: string) => link.newText(`opfs://${folder}/${name}`)
  return { module, entries, buffer, uri }
}

test('a file written in pieces and closed at once reads back equal', async () => {
  const { module, entries, buffer, uri } = setUp()
  const file = uri('large.bin')
  const pieces = 5
  const fill = (piece: number) =>
    module.bytes.subarray(buffer, buffer + 5 * megabyte).forEach((_, index, bytes) => {
      bytes[index] = (index * (piece + 3)) >> 4
    })
  for (let piece = 0; piece < pieces; piece++) {
    fill(piece)
    entries.importWriteOpfs(file, piece * 5 * megabyte, 0, 5 * megabyte, buffer)
  }
  expect(entries.importOpfsPendingWrites(file)).toBe(pieces)
  entries.importCloseOpfsWriter(file)

  await vi.waitFor(() => expect(entries.importOpfsPendingWrites(file)).toBe(0), 10_000)
  expect(entries.importOpfsWriterFailed(file)).toBe(false)
  await vi.waitFor(() => expect(entries.importOpfsFileSize(file)).toBe(BigInt(pieces * 5 * megabyte)))
  const expected = new Uint8Array(5 * megabyte)
  for (let piece = 0; piece < pieces; piece++) {
    fill(piece)
    expected.set(module.bytes.subarray(buffer, buffer + 5 * megabyte))
    module.bytes.fill(0, buffer, buffer + 5 * megabyte)
    const range = [file, piece * 5 * megabyte, 0, 5 * megabyte] as const
    await vi.waitFor(() => expect(entries.importEnsureOpfsChunks(...range)).toBe(true), 10_000)
    expect(entries.importReadOpfs(...range, buffer)).toBe(5 * megabyte)
    const read = module.bytes.subarray(buffer, buffer + 5 * megabyte)
    expect(read.every((byte, index) => byte === expected[index])).toBe(true)
  }
  expect(entries.importReadOpfs(file, pieces * 5 * megabyte, 0, 10, buffer)).toBe(0)

  entries.importReleaseOpfsFile(file)
  expect(entries.importOpfsReleaseDone(file)).toBe(false)
  await vi.waitFor(() => expect(entries.importOpfsReleaseDone(file)).toBe(true))
  await vi.waitFor(() => expect(entries.importOpenOpfsWriter(file)).toBe(true))
  entries.importCloseOpfsWriter(file)
})

test('a missing file fails until it is forgotten and there', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { entries, buffer, uri } = setUp()
  const file = uri('late.bin')
  expect(entries.importOpfsFileSize(file)).toBe(-1n)
  await vi.waitFor(() => expect(entries.importOpfsOpenFailed(file)).toBe(true))
  expect(log).toHaveBeenCalledTimes(1)
  entries.importWriteOpfs(file, 0, 0, 3, buffer)
  entries.importCloseOpfsWriter(file)
  await vi.waitFor(() => {
    entries.importForgetFailedOpfsFile(file)
    expect(entries.importOpfsFileSize(file)).toBe(3n)
  })
  log.mockRestore()
})
