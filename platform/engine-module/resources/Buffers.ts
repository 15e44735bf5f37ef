import type { BufferCopy } from 'editor-kit/module'
import { Failure } from '../native/Failure'

/** Bytes that callers write themselves, under `buffer:` addresses. */
export class Buffers {
  private readonly byUri = new Map<string, Uint8Array>()

  create(): string {
    const uri = `buffer://${crypto.randomUUID()}`
    this.byUri.set(uri, new Uint8Array())
    return uri
  }

  has(uri: string): boolean {
    return this.byUri.has(uri)
  }

  need(uri: string): Uint8Array {
    const bytes = this.byUri.get(uri)
    if (!bytes) throw new Failure(`There is no buffer "${uri}".`)
    return bytes
  }

  destroy(uri: string): void {
    this.need(uri)
    this.byUri.delete(uri)
  }

  /** Bytes beyond the end make the buffer longer. */
  write(uri: string, offset: number, data: Uint8Array): void {
    if (!(offset >= 0)) throw new Failure(`A buffer cannot be written at ${offset}.`)
    if (offset + data.length > this.need(uri).length) this.resize(uri, offset + data.length)
    this.need(uri).set(data, offset)
  }

  resize(uri: string, length: number): void {
    if (!(length >= 0)) throw new Failure(`A buffer cannot be ${length} bytes long.`)
    const resized = new Uint8Array(length)
    resized.set(this.need(uri).subarray(0, length))
    this.byUri.set(uri, resized)
  }

  copies(): readonly BufferCopy[] {
    return [...this.byUri].map(([uri, data]) => ({ uri, data: data.slice() }))
  }

  restore(copies: readonly BufferCopy[]): void {
    for (const { uri, data } of copies) this.byUri.set(uri, data.slice())
  }
}
