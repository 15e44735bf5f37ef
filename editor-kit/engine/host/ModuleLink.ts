import type { EngineModule } from 'editor-kit/module'

/**
 * The host library's way to the module that it serves. Its entries are handed over before the module exists, and the views of
 * the module's memory change whenever it grows, so both are looked up at each use.
 */
export class ModuleLink {
  private attached: EngineModule | undefined

  attach(module: EngineModule): void {
    this.attached = module
  }

  get module(): EngineModule {
    if (!this.attached) throw new Error('The engine module is not there yet')
    return this.attached
  }

  text(address: number, length?: number): string {
    return address === 0 ? '' : this.module.readText(address, length)
  }

  /** A copy, which stays when the module uses the place again. */
  copyOut(address: number, length: number): Uint8Array<ArrayBuffer> {
    return new Uint8Array(this.module.bytes.subarray(address, address + length))
  }

  /** A new block with these bytes, which the module frees; 0 when there is no room for it. */
  copyIn(bytes: Uint8Array): number {
    const { module } = this
    // An empty block has an address of its own too.
    const address = module._malloc(Math.max(bytes.length, 1))
    if (address !== 0) module.bytes.set(bytes, address)
    return address
  }

  /** A new NUL-terminated text, which the module frees; 0 when there is no room for it. */
  newText(text: string): number {
    return this.copyIn(new TextEncoder().encode(`${text}\0`))
  }

  /** Hands bytes over for the time of one call; false when there is no room for them. */
  lend(bytes: Uint8Array, use: (address: number, length: number) => void): boolean {
    const address = this.copyIn(bytes)
    if (address === 0) return false
    try {
      use(address, bytes.length)
    } finally {
      this.module._free(address)
    }
    return true
  }

  /** The answer of an entry that can fail: a handle or a code, and the text of an error. The module frees both. */
  newResult(handleOrCode: number, error?: unknown): number {
    const text = error === undefined ? 0 : this.newText(String(error))
    return this.copyIn(new Uint8Array(new Uint32Array([handleOrCode, text]).buffer))
  }
}

/** Offsets into files cross as two halves, since they may pass 4 GiB. */
export const fileOffset = (low: number, high: number): number => (high >>> 0) * 4_294_967_296 + (low >>> 0)
