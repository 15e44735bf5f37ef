import { newId } from 'editor-kit/ids'
import type { BufferCopy } from 'editor-kit/module'
import { Failure } from '../native/Failure'

/** Where a file lies that has the name of its content. */
export const bufferNamed = (hash: string): string => `buffer://${hash}`

/** Bytes that callers write themselves, under `buffer:` addresses. */
export class Buffers {
  /** Told of each buffer that holds something else than before. */
  readonly onChange = new Set<(uri: string) => void>()
  private readonly byUri = new Map<string, Uint8Array>()

  create(): string {
    const uri = `buffer://${newId()}`
    this.byUri.set(uri, new Uint8Array())
    return uri
  }

  /** For files that stay as they are: equal ones have one address, however often they are opened. */
  keep(hash: string, bytes: Uint8Array): string {
    const uri = bufferNamed(hash)
    if (!this.byUri.has(uri)) this.byUri.set(uri, bytes)
    return uri
  }

  get(uri: string): Uint8Array | undefined {
    return this.byUri.get(uri)
  }

  need(uri: string): Uint8Array {
    const bytes = this.byUri.get(uri)
    if (!bytes) throw new Failure(`There is no buffer "${uri}".`)
    return bytes
  }

  destroy(uri: string): void {
    this.need(uri)
    this.byUri.delete(uri)
    this.announce(uri)
  }

  /** Bytes beyond the end make the buffer longer. */
  write(uri: string, offset: number, data: Uint8Array): void {
    if (!(offset >= 0)) throw new Failure(`A buffer cannot be written at ${offset}.`)
    if (!(data instanceof Uint8Array)) throw new Failure('A buffer takes nothing but bytes.')
    const bytes = this.need(uri)
    const written = withLength(bytes, Math.max(bytes.length, offset + data.length))
    written.set(data, offset)
    this.put(uri, written)
  }

  resize(uri: string, length: number): void {
    if (!(length >= 0)) throw new Failure(`A buffer cannot be ${length} bytes long.`)
    const bytes = this.need(uri)
    const changed = withLength(bytes, length)
    changed.fill(0, Math.min(bytes.length, length))
    this.put(uri, changed)
  }

  copies(): readonly BufferCopy[] {
    return [...this.byUri].map(([uri, data]) => ({ uri, data: data.slice() }))
  }

  restore(copies: readonly BufferCopy[]): void {
    for (const { uri, data } of copies) this.put(uri, data.slice())
  }

  private put(uri: string, bytes: Uint8Array): void {
    this.byUri.set(uri, bytes)
    this.announce(uri)
  }

  private announce(uri: string): void {
    for (const listener of this.onChange) listener(uri)
  }
}

/** In the same memory while that has room: files are written piece by piece. */
function withLength(bytes: Uint8Array, length: number): Uint8Array {
  if (length <= bytes.buffer.byteLength - bytes.byteOffset)
    return new Uint8Array(bytes.buffer, bytes.byteOffset, length)
  const larger = new Uint8Array(Math.max(length, bytes.length * 2))
  larger.set(bytes)
  return larger.subarray(0, length)
}
