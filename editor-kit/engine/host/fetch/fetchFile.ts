/*
 * Streams a local file into a fetch process, with the same progress and abort handling as a remote
 * body. No status code is set, so it stays -1.
 */
import { placeOfAsset } from '../../engineModule'
import { localFiles } from '../localFiles'
import type { FetchProcess } from './FetchProcess'
import { readChunks } from './readChunks'

/** Reads a `file:` address, which only works outside windows. */
export async function fetchFile(process: FetchProcess): Promise<void> {
  // The error ends up in the process, whose state then tells the module.
  if (!localFiles || typeof window !== 'undefined') throw new Error('There are no local files here')
  const { fs, stream } = localFiles
  const file = stream.Readable.toWeb(fs.createReadStream(new URL(await placeOfAsset(process.uri))))
  const body = await readChunks(file as ReadableStream<Uint8Array>, {
    signal: process.abortSignal,
    onProgress: (received) => {
      process.receivedLength = received
    },
  })
  process.finish(body)
}
