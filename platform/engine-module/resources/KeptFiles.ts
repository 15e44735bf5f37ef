/** Files that may be asked for again soon. Larger ones are read anew. */
const ceiling = 128 * 1_048_576

/** The files that were read last, as many as fit. */
export class KeptFiles {
  /** The one that was not asked for the longest comes first. */
  private readonly files = new Map<string, Uint8Array>()
  private size = 0

  get(address: string): Uint8Array | undefined {
    const bytes = this.files.get(address)
    if (bytes) {
      this.files.delete(address)
      this.files.set(address, bytes)
    }
    return bytes
  }

  set(address: string, bytes: Uint8Array): void {
    this.delete(address)
    this.files.set(address, bytes)
    this.size += bytes.length
    for (const oldest of this.files.keys()) {
      if (this.size <= ceiling) return
      this.delete(oldest)
    }
  }

  private delete(address: string): void {
    this.size -= this.files.get(address)?.length ?? 0
    this.files.delete(address)
  }
}
