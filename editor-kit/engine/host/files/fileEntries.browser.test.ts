/*
 * Runs the entries against the browser's real origin-private file system, with a fake module whose
 * memory holds the bytes. As the entries answer at once, the tests ask again and again until the
 * expected state is there. They cover a round trip over several chunks, reading while a file is
 * rewritten, opening again during a close, and recovery from a missing file. Each test uses file
 * names of its own in one folder, which is removed after each.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeModule } from '../testing/fakeModule'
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

const pieceSize = 5 * megabyte

function noise(): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(pieceSize)
  // One call fills at most 65,536 bytes, so a piece takes 80 of them.
  for (let start = 0; start < pieceSize; start += 65_536) crypto.getRandomValues(bytes.subarray(start, start + 65_536))
  return bytes
}

// The 25 MiB lie in three chunks of 10 MiB, the last only half filled, so reading crosses from
// chunk to chunk and ends inside one.
test('a file written in pieces and closed at once reads back equal', async () => {
  const { module, entries, buffer, uri } = setUp()
  const file = uri('large.bin')
  const pieces = Array.from({ length: 5 }, noise)
  const memory = module.bytes.subarray(buffer, buffer + pieceSize)
  for (const [index, piece] of pieces.entries()) {
    // Each round overwrites the same memory before the earlier writes are done, so the file is
    // right only if the bytes were taken out during the call.
    memory.set(piece)
    entries.importWriteOpfs(file, index * pieceSize, 0, pieceSize, buffer)
  }
  // Exact without waiting, because a write is counted before its first await.
  expect(entries.importOpfsPendingWrites(file)).toBe(pieces.length)
  entries.importCloseOpfsWriter(file)

  await vi.waitFor(() => expect(entries.importOpfsPendingWrites(file)).toBe(0))
  expect(entries.importOpfsWriterFailed(file)).toBe(false)
  await vi.waitFor(() => expect(entries.importOpfsFileSize(file)).toBe(BigInt(pieces.length * pieceSize)))
  for (const [index, piece] of pieces.entries()) {
    const range = [file, index * pieceSize, 0, pieceSize] as const
    await vi.waitFor(() => expect(entries.importEnsureOpfsChunks(...range)).toBe(true))
    // Cleared so that bytes left from the writing can't pass for bytes that were read.
    memory.fill(0)
    expect(entries.importReadOpfs(...range, buffer)).toBe(pieceSize)
    // Compares the two as binary keys, byte by byte; 0 means equal.
    expect(indexedDB.cmp(memory, piece)).toBe(0)
  }
  // At the very end of the file nothing is left to copy, which gives 0 and not the -1 of a missing
  // chunk.
  expect(entries.importReadOpfs(file, pieces.length * pieceSize, 0, 10, buffer)).toBe(0)

  entries.importReleaseOpfsFile(file)
  // The release is noted during the call itself, so it can't look finished yet.
  expect(entries.importOpfsReleaseDone(file)).toBe(false)
  await vi.waitFor(() => expect(entries.importOpfsReleaseDone(file)).toBe(true))
  await vi.waitFor(() => expect(entries.importOpenOpfsWriter(file)).toBe(true))
  entries.importCloseOpfsWriter(file)
})

test('a file that is being written anew is read once that has ended', async () => {
  const { entries, buffer, uri } = setUp()
  const [file, other] = [uri('again.bin'), uri('other.bin')]
  const write = (address: number) => {
    entries.importWriteOpfs(address, 0, 0, 3, buffer)
    entries.importCloseOpfsWriter(address)
  }
  const isRead = (address: number) => entries.importEnsureOpfsChunks(address, 0, 0, 3)
  for (const address of [file, other]) {
    write(address)
    await vi.waitFor(() => expect(entries.importOpfsFileSize(address)).toBe(3n))
  }
  await vi.waitFor(() => expect(entries.importOpenOpfsWriter(file)).toBe(true))
  // Asking also starts the load, which then waits for the writer to end.
  expect(isRead(file)).toBe(false)
  // The other file has no writer and loads meanwhile, so one file's writer doesn't hold up
  // another's readers.
  await vi.waitFor(() => expect(isRead(other)).toBe(true))
  // Waiting for a writer doesn't count as a failure.
  expect(entries.importOpfsChunksFailed(file, 0, 0, 3)).toBe(false)
  write(file)
  await vi.waitFor(() => expect(isRead(file)).toBe(true))
  for (const address of [file, other]) {
    entries.importReleaseOpfsFile(address)
    await vi.waitFor(() => expect(entries.importOpfsReleaseDone(address)).toBe(true))
  }
})

test('a file that is opened anew while it is closed keeps what is written then', async () => {
  const { module, entries, buffer, uri } = setUp()
  const file = uri('twice.bin')
  const write = async (...bytes: number[]) => {
    // A closing writer says it isn't open, so this goes on until its successor has the file.
    await vi.waitFor(() => expect(entries.importOpenOpfsWriter(file)).toBe(true))
    module.bytes.set(bytes, buffer)
    entries.importWriteOpfs(file, 0, 0, bytes.length, buffer)
    entries.importCloseOpfsWriter(file)
  }
  await write(1, 2, 3)
  await write(4, 5)
  // Opening emptied the file: 2 bytes are left of the second write, not 3 with a remainder of the
  // first.
  await vi.waitFor(() => expect(entries.importOpfsFileSize(file)).toBe(2n))
  entries.importReleaseOpfsFile(file)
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
    // The first round drops the failed cache, and the size is then asked of a new one. Later
    // rounds drop nothing while that one waits for the writer.
    entries.importForgetFailedOpfsFile(file)
    expect(entries.importOpfsFileSize(file)).toBe(3n)
  })
  log.mockRestore()
})
