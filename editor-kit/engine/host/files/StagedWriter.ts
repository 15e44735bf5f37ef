/** Writes one file for a module that can't wait: it hands bytes over and looks at the counters. */
export interface StagedWriter {
  readonly isOpen: boolean
  /** Writes accepted and not yet done. */
  readonly pending: number
  /** The first failure; it stays until the writer is closed. */
  readonly error: string | undefined
  /** Empties the file, unless it is open, on the way or has failed. */
  open(): void
  write(offset: number, bytes: Uint8Array<ArrayBuffer>): void
  /** Comes after every write accepted before it. */
  close(): void
}
