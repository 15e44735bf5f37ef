import { Failure } from '../native/Failure'

const pageBytes = 65_536
const alignment = 8

interface Span {
  readonly address: number
  readonly size: number
}

/**
 * The memory through which the engine and its host hand each other texts, files and samples. Addresses are real ones in the
 * memory that the loader reserved; it grows up to the loader's maximum.
 */
export class ExchangeMemory {
  private readonly memory: WebAssembly.Memory
  private readonly maximum: number
  private readonly used = new Map<number, number>()
  /** By address, never touching one another. */
  private free: Span[]

  constructor(memory: WebAssembly.Memory, maximum: number) {
    this.memory = memory
    this.maximum = maximum
    // Address 0 stands for nothing.
    this.free = [{ address: alignment, size: memory.buffer.byteLength - alignment }]
  }

  get bytes(): Uint8Array {
    return new Uint8Array(this.memory.buffer)
  }

  get words(): Uint32Array {
    return new Uint32Array(this.memory.buffer)
  }

  get floats(): Float32Array {
    return new Float32Array(this.memory.buffer)
  }

  get bytesUsed(): number {
    return this.memory.buffer.byteLength
  }

  get bytesLeft(): number {
    return this.maximum - this.bytesUsed
  }

  /** An address, or 0 when there is no room. */
  allocate(bytes: number): number {
    const size = Math.max(alignment, Math.ceil(bytes / alignment) * alignment)
    const findRoom = () => this.free.find((span) => span.size >= size)
    const found = findRoom() ?? (this.grow(size) ? findRoom() : undefined)
    if (!found) return 0
    const { address, size: room } = found
    this.free.splice(
      this.free.indexOf(found),
      1,
      ...(room > size ? [{ address: address + size, size: room - size }] : []),
    )
    this.used.set(address, size)
    return address
  }

  release(address: number): void {
    const size = this.used.get(address)
    if (size === undefined) return
    this.used.delete(address)
    this.giveBack({ address, size })
  }

  /** Up to a NUL, or as many bytes. */
  readText(address: number, maxBytes = Number.POSITIVE_INFINITY): string {
    if (address === 0) return ''
    const { bytes } = this
    const limit = Math.min(bytes.length, address + maxBytes)
    const end = bytes.indexOf(0, address)
    return new TextDecoder().decode(bytes.slice(address, end < 0 ? limit : Math.min(end, limit)))
  }

  /** A new NUL-terminated text, which the receiver frees. */
  writeText(text: string): number {
    const encoded = new TextEncoder().encode(text)
    const address = this.allocate(encoded.length + 1)
    if (address === 0) return 0
    const { bytes } = this
    bytes.set(encoded, address)
    bytes[address + encoded.length] = 0
    return address
  }

  /** Hands bytes over for the time of one call of the host. */
  lend<Answer>(bytes: Uint8Array, use: (address: number, length: number) => Answer): Answer {
    const address = this.allocate(bytes.length)
    if (address === 0) throw new Failure('There is not enough memory left.')
    try {
      this.bytes.set(bytes, address)
      return use(address, bytes.length)
    } finally {
      this.release(address)
    }
  }

  lendText<Answer>(text: string, use: (address: number, length: number) => Answer): Answer {
    return this.lend(new TextEncoder().encode(`${text}\0`), use)
  }

  private grow(size: number): boolean {
    const present = this.memory.buffer.byteLength
    const pages = Math.ceil(Math.max(size, present / 2) / pageBytes)
    const possible = Math.min(pages, Math.floor((this.maximum - present) / pageBytes))
    if (possible * pageBytes < size) return false
    try {
      this.memory.grow(possible)
    } catch {
      return false
    }
    this.giveBack({ address: present, size: possible * pageBytes })
    return true
  }

  private giveBack(span: Span): void {
    const merged: Span[] = []
    for (const next of [...this.free, span].sort((a, b) => a.address - b.address)) {
      const last = merged.at(-1)
      if (last && last.address + last.size === next.address)
        merged[merged.length - 1] = { address: last.address, size: last.size + next.size }
      else merged.push(next)
    }
    this.free = merged
  }
}
