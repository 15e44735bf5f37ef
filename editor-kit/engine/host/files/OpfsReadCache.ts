import { OpfsWorker } from './OpfsWorker'
import { opfsFile } from './opfsFile'
import { readerScript } from './readerScript'

export const chunkSize = 10_485_760
/** Of one file: 20 chunks. */
const maxCacheSize = 209_715_200

let lastTag = 0

/**
 * What is held of one file so that it can be read without waiting. Chunks are loaded by a worker, since only those may read
 * synchronously, and the ones read least recently go first.
 */
export class OpfsReadCache {
  /** -1 until it is known. Taken once: growth afterwards isn't seen. */
  fileSize = -1
  openFailed = false
  /** Least recently used first. */
  private readonly chunks = new Map<number, Uint8Array>()
  private readonly loading = new Set<number>()
  private readonly failed = new Set<number>()
  private opening: Promise<void> | undefined
  private worker: OpfsWorker | undefined
  private workerOpening: Promise<OpfsWorker> | undefined

  constructor(
    private readonly uri: string,
    /** A writer keeps readers out, and only its end settles the size. */
    private readonly whenWritten: (uri: string) => Promise<void>,
  ) {}

  /** Finds the file and its size, once nobody writes it any more. A failure stays until the cache is given up. */
  open(): Promise<void> {
    this.opening ??= this.findFile()
    return this.opening
  }

  /** Whether the whole range is there. What is missing starts loading when asked for. */
  hasRange(offset: number, size: number, load = false): boolean {
    let complete = true
    for (const index of chunksOf(offset, size)) {
      if (this.touch(index)) continue
      complete = false
      if (!load) break
      void this.load(index)
    }
    return complete
  }

  hasFailedIn(offset: number, size: number): boolean {
    return chunksOf(offset, size).some((index) => this.failed.has(index))
  }

  /** Copies from the file into the target and answers how many bytes; -1 when some of them aren't there. */
  read(offset: number, size: number, target: Uint8Array): number {
    const end = Math.min(offset + size, this.fileSize)
    let position = offset
    while (position < end) {
      const index = Math.floor(position / chunkSize)
      const chunk = this.touch(index)
      if (!chunk) return -1
      const start = position - index * chunkSize
      const part = chunk.subarray(start, start + end - position)
      if (part.length === 0) break
      target.set(part, position - offset)
      position += part.length
    }
    return Math.max(position - offset, 0)
  }

  /** Gives the file back, for whoever wants to write it. */
  async release(): Promise<void> {
    this.chunks.clear()
    await this.workerOpening?.catch(() => {})
    await this.worker?.close()
    this.destroyWorker()
  }

  private async findFile(): Promise<void> {
    await this.whenWritten(this.uri)
    try {
      const handle = await opfsFile(this.uri, { create: false })
      this.fileSize = (await handle.getFile()).size
    } catch (error) {
      this.openFailed = true
      console.error(`[OPFS] Failed to open "${this.uri}":`, error)
      this.destroyWorker()
      throw error
    }
  }

  private async load(index: number): Promise<void> {
    if (this.openFailed || this.loading.has(index)) return
    this.failed.delete(index)
    this.loading.add(index)
    try {
      const worker = await this.openWorker()
      const tag = ++lastTag
      const answer = await worker.ask(tag, { read: { offset: index * chunkSize, size: chunkSize, tag } })
      if ('error' in answer && answer.error) throw new Error(answer.error)
      if (!('buf' in answer) || !answer.buf) throw new Error('No buffer received')
      this.chunks.set(index, new Uint8Array(answer.buf))
      this.dropOldChunks()
    } catch (error) {
      this.failed.add(index)
      if (!this.openFailed) console.error(`[OPFS] Failed to load chunk ${index} for "${this.uri}":`, error)
    } finally {
      this.loading.delete(index)
    }
  }

  /** Shared by all who need it; after a refusal the next one tries again. */
  private openWorker(): Promise<OpfsWorker> {
    this.workerOpening ??= this.startWorker().catch((error) => {
      this.workerOpening = undefined
      throw error
    })
    return this.workerOpening
  }

  private async startWorker(): Promise<OpfsWorker> {
    await this.open()
    // Somebody may have begun to write the file anew since its size was read.
    await this.whenWritten(this.uri)
    this.worker ??= new OpfsWorker(readerScript)
    await this.worker.open(this.uri, 'Failed to open OPFS worker handle')
    return this.worker
  }

  private destroyWorker(): void {
    if (!this.worker) return
    console.log('[OPFS Reader] Destroy worker')
    this.worker.terminate()
    this.worker = undefined
  }

  /** The chunk, which becomes the most recently used one. */
  private touch(index: number): Uint8Array | undefined {
    const chunk = this.chunks.get(index)
    if (chunk) {
      this.chunks.delete(index)
      this.chunks.set(index, chunk)
    }
    return chunk
  }

  private dropOldChunks(): void {
    for (const index of this.chunks.keys()) {
      if (this.chunks.size * chunkSize <= maxCacheSize) break
      this.chunks.delete(index)
    }
  }
}

/** The chunks of a range; one that ends on a boundary takes in the next chunk too. */
function chunksOf(offset: number, size: number): number[] {
  const first = Math.floor(offset / chunkSize)
  const last = Math.floor((offset + size) / chunkSize)
  return Array.from({ length: last - first + 1 }, (_, index) => first + index)
}
