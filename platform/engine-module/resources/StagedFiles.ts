import type { Host } from '../module/Host'
import { Failure } from '../native/Failure'
import type { FetchOptions } from './HostFetches'
import type { Polling } from './Polling'

/** Few enough to be copied within a frame or two. The host keeps several of these at the same time. */
const pieceBytes = 10 * 1_048_576

/** Files of the origin-private file system, which uploads and exports go through. The host reads them ahead in chunks. */
export class StagedFiles {
  /** Where the names of those stand that are being read. */
  private readonly reading = new Set<number>()

  constructor(
    private readonly host: Host,
    private readonly polling: Polling,
  ) {}

  async read(uri: string, { onProgress }: Pick<FetchOptions, 'onProgress'> = {}): Promise<Uint8Array<ArrayBuffer>> {
    const { host, polling } = this
    if (!host.has('importOpfsFileSize')) throw new Failure(`There is no "${uri}" here.`)
    const name = host.memory.writeText(uri)
    if (name === 0) throw new Failure(`"${uri}" is too large.`)
    this.reading.add(name)
    try {
      // A file that is being given back can't be opened yet.
      await polling.until(() => (host.call('importOpfsReleaseDone', name) ? true : undefined))
      const size = await polling.until(() => {
        const known = Number(host.call('importOpfsFileSize', name))
        if (known < 0 && host.call('importOpfsOpenFailed', name)) throw new Failure(`There is no "${uri}".`)
        return known < 0 ? undefined : known
      })
      const bytes = new Uint8Array(size)
      for (let start = 0; start < size; start += pieceBytes) {
        const piece = await this.readPiece(name, uri, start, Math.min(pieceBytes, size - start))
        bytes.set(piece, start)
        onProgress?.((start + piece.length) / size)
      }
      return bytes
    } finally {
      host.call('importForgetFailedOpfsFile', name)
      host.call('importReleaseOpfsFile', name)
      host.memory.release(name)
      this.reading.delete(name)
    }
  }

  /** Reads under way never end now, and the host would hold their files open for good. */
  end(): void {
    for (const name of this.reading) this.host.call('importReleaseOpfsFile', name)
  }

  private async readPiece(name: number, uri: string, start: number, size: number): Promise<Uint8Array> {
    const { host, polling } = this
    const [low, high] = [start % 2 ** 32, Math.floor(start / 2 ** 32)]
    await polling.until(() => {
      if (host.call('importOpfsChunksFailed', name, low, high, size)) throw new Failure(`"${uri}" could not be read.`)
      return host.call('importEnsureOpfsChunks', name, low, high, size) ? true : undefined
    })
    const target = host.memory.allocate(size)
    if (target === 0) throw new Failure(`"${uri}" is too large.`)
    try {
      const read = host.need('importReadOpfs', name, low, high, size, target)
      if (read !== size) throw new Failure(`"${uri}" could not be read.`)
      return host.memory.bytes.slice(target, target + size)
    } finally {
      host.memory.release(target)
    }
  }
}
