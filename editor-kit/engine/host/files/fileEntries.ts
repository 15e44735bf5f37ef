/*
 * Turns calls that carry text addresses and numbers into work on one reader and one writer for
 * each file address, made when first needed. Calls start work and return the present state;
 * promises stay inside, and the module learns the outcome by asking again. Readers wait for the
 * writer of the same file through a list of callbacks that its closing sets off. The other way
 * round nothing waits: the module releases a reader itself before it writes.
 */
import type { LocalFiles } from '../localFiles'
import { fileOffset, type ModuleLink } from '../ModuleLink'
import { LocalFileWriter } from './LocalFileWriter'
import { OpfsReadCache } from './OpfsReadCache'
import { OpfsWriter } from './OpfsWriter'
import type { StagedWriter } from './StagedWriter'

/** Files that the module reads and stages, by address. Every entry answers at once; the module asks again for the outcome. */
export function fileEntries(link: ModuleLink, localFiles: LocalFiles | undefined) {
  const readers = new Map<string, OpfsReadCache>()
  const releasing = new Set<string>()
  const writers = new Map<string, StagedWriter>()
  const awaitingWriter = new Map<string, (() => void)[]>()

  // Resolves at once without a writer; otherwise it joins those whom closed wakes.
  const whenWritten = (uri: string) =>
    new Promise<void>((resolve) => {
      if (!writers.has(uri)) resolve()
      else awaitingWriter.set(uri, [...(awaitingWriter.get(uri) ?? []), resolve])
    })
  const reader = (address: number) => {
    const uri = link.text(address)
    const known = readers.get(uri)
    if (known) return known
    const cache = new OpfsReadCache(uri, whenWritten)
    readers.set(uri, cache)
    return cache
  }
  const writer = (address: number) => {
    const uri = link.text(address)
    const known = writers.get(uri)
    if (known) return known
    const closed = () => {
      // One that was given up may say so once more, when another has its place.
      if (writers.get(uri) !== created) return
      // Removed before the waiting ones go on, so that they find no writer if they ask again.
      writers.delete(uri)
      for (const resolve of awaitingWriter.get(uri) ?? []) resolve()
      awaitingWriter.delete(uri)
    }
    const created: StagedWriter = localFiles
      ? new LocalFileWriter(uri, localFiles, closed)
      : new OpfsWriter(uri, closed)
    writers.set(uri, created)
    return created
  }

  return {
    importOpfsFileSize(uri: number) {
      const cache = reader(uri)
      // The failure is asked for by an entry of its own.
      cache.open().catch(() => {})
      // This is -1 on the first call, as the search for the file has only begun.
      return BigInt(cache.fileSize)
    },
    importOpfsOpenFailed: (uri: number) => reader(uri).openFailed,
    importForgetFailedOpfsFile(uri: number) {
      const address = link.text(uri)
      // A cache that works or is still opening stays; only a failed one makes room for a new
      // attempt.
      if (readers.get(address)?.openFailed) readers.delete(address)
    },
    // Asking here also loads what is missing, while importOpfsChunksCached only looks.
    importEnsureOpfsChunks: (uri: number, low: number, high: number, size: number) =>
      reader(uri).hasRange(fileOffset(low, high), size, true),
    importOpfsChunksCached: (uri: number, low: number, high: number, size: number) =>
      reader(uri).hasRange(fileOffset(low, high), size),
    importOpfsChunksFailed: (uri: number, low: number, high: number, size: number) =>
      reader(uri).hasFailedIn(fileOffset(low, high), size),
    importReadOpfs(uri: number, low: number, high: number, size: number, destination: number) {
      if (size <= 0) return 0
      // The target runs on to the end of the memory; read itself stops after size bytes.
      return reader(uri).read(fileOffset(low, high), size, link.module.bytes.subarray(destination))
    },
    importReleaseOpfsFile(uri: number) {
      const address = link.text(uri)
      const cache = readers.get(address)
      if (!cache) return
      // Taken out first, so that a request during the release gets a fresh cache instead of the
      // one being emptied.
      readers.delete(address)
      releasing.add(address)
      void cache.release().finally(() => releasing.delete(address))
    },
    importOpfsReleaseDone: (uri: number) => !releasing.has(link.text(uri)),

    // Meant to be called until it answers true; repeated calls don't empty a file that is already
    // open.
    importOpenOpfsWriter(uri: number) {
      const file = writer(uri)
      file.open()
      return file.isOpen
    },
    importWriteOpfs(uri: number, low: number, high: number, size: number, source: number) {
      if (size > 0) writer(uri).write(fileOffset(low, high), link.copyOut(source, size))
      // Says nothing about success: that shows in the pending count and the failure entry.
      return 0
    },
    importCloseOpfsWriter(uri: number) {
      writers.get(link.text(uri))?.close()
      return 0
    },
    importOpfsPendingWrites: (uri: number) => writers.get(link.text(uri))?.pending ?? 0,
    // The error goes away with its writer, so after the closing this is false whatever happened
    // before.
    importOpfsWriterFailed: (uri: number) => writers.get(link.text(uri))?.error !== undefined,
  }
}
