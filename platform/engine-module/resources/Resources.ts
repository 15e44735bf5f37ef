import type { Settings } from '../editor'
import type { Frame } from '../frame'
import type { Host } from '../module/Host'
import { Failure } from '../native/Failure'
import { Buffers } from './Buffers'
import { readDataAddress } from './dataAddress'
import { type FetchOptions, HostFetches, shortened } from './HostFetches'
import { KeptFiles } from './KeptFiles'
import { Polling } from './Polling'
import { Resolver } from './Resolver'
import { StagedFiles } from './StagedFiles'

/**
 * The files behind addresses: fonts, pictures, media, scenes. `read` is all that most parts need; nobody may change the bytes
 * that it gives.
 */
export class Resources {
  readonly buffers = new Buffers()
  readonly resolver: Resolver
  readonly polling = new Polling()
  private readonly host: Host
  private readonly fetches: HostFetches
  private readonly staged: StagedFiles
  private readonly kept = new KeptFiles()
  private readonly reads = new Map<string, Promise<Uint8Array>>()
  /** Where addresses led when they were last read. */
  private readonly resolved = new Map<string, string>()
  private readonly sizes = new Map<string, number>()
  private readonly failed = new Set<string>()

  constructor(host: Host, settings: Settings, frame: Frame) {
    this.host = host
    this.resolver = new Resolver(settings)
    this.fetches = new HostFetches(host, this.polling, settings)
    this.staged = new StagedFiles(host, this.polling)
    frame.on('work', () => this.polling.look())
  }

  /** Rejects with a sentence. A failed file is read anew by the next call. */
  async read(uri: string, options: FetchOptions = {}): Promise<Uint8Array> {
    const here = this.readInside(uri)
    if (here) return here
    const address = await this.resolver.resolve(uri)
    this.resolved.set(uri, address)
    const known = this.readInside(address) ?? this.kept.get(address) ?? this.reads.get(address)
    if (known) return known
    const read = this.readOutside(address, options)
    this.reads.set(address, read)
    try {
      const bytes = await read
      this.kept.set(address, bytes)
      this.sizes.set(uri, bytes.length)
      this.failed.delete(uri)
      return bytes
    } catch (error) {
      this.failed.add(uri)
      throw error
    } finally {
      this.reads.delete(address)
    }
  }

  /** The bytes when they are at hand. */
  peek(uri: string): Uint8Array | undefined {
    const address = this.resolved.get(uri) ?? uri
    return this.readInside(uri) ?? this.readInside(address) ?? this.kept.get(address)
  }

  /** In bytes; 0 for what has never been read. */
  sizeOf(uri: string): number {
    return this.sizes.get(uri) ?? this.buffers.get(uri)?.length ?? 0
  }

  /** The last time that somebody wanted to read it. */
  hasFailed(uri: string): boolean {
    return this.failed.has(uri)
  }

  /** Gives what is known of one address to another, which then needs no reading. */
  move(from: string, to: string): void {
    const bytes = this.peek(from)
    if (!bytes || this.readInside(to)) return
    this.resolved.set(to, to)
    this.kept.set(to, bytes)
  }

  end(): void {
    this.polling.stop()
    this.staged.end()
    this.host.call('importFetchClear')
  }

  /** Nothing for addresses that lead out of the engine. */
  private readInside(uri: string): Uint8Array | undefined {
    if (uri.startsWith('data:')) return readDataAddress(uri)
    if (uri.startsWith('buffer:')) return this.buffers.need(uri)
    if (!uri.startsWith('bundle:')) return undefined
    const file = this.host.files.get(uri)
    if (!file) throw new Failure(`The engine has no file "${shortened(uri)}".`)
    return file
  }

  private readOutside(address: string, options: FetchOptions): Promise<Uint8Array> {
    return address.startsWith('opfs:') ? this.staged.read(address, options) : this.fetches.read(address, options)
  }
}
