/*
 * Puts the writes of one disk file on a promise chain, so that callers get control back at once
 * while the bytes land in the order of the calls. The file is opened once, by whichever of an
 * early open or the first write comes first, and later writes wait for that same promise. Failures
 * aren't thrown to the caller; the first one stays in a field to be looked at.
 */
import type { FileHandle } from 'node:fs/promises'
import { messageOf } from 'basics/words'
import type { LocalFiles } from '../localFiles'
import type { StagedWriter } from './StagedWriter'

/** Writes a file of the operating system, where the engine runs in Node. The address names it after "opfs://". */
export class LocalFileWriter implements StagedWriter {
  pending = 0
  error: string | undefined
  isOpen = false
  private file: Promise<FileHandle> | undefined
  private written: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly uri: string,
    private readonly files: LocalFiles,
    private readonly onClosed: () => void,
  ) {}

  open(): void {
    // A failure is recorded.
    if (!this.error) this.openFile().catch(() => {})
  }

  write(offset: number, bytes: Uint8Array): void {
    this.pending++
    // Catches its own failures, so the chain goes on and the count comes down for every write.
    // With 7 bytes and a disk that takes 3 at a time, done goes 3, 6, 7.
    const write = async () => {
      try {
        const file = await this.openFile()
        // A write may end early; the next one then tells why.
        for (let done = 0; done < bytes.length; )
          done += (await file.write(bytes, done, bytes.length - done, offset + done)).bytesWritten
      } catch (error) {
        this.error ??= messageOf(error)
      }
      this.pending--
    }
    this.written = this.written.then(write)
  }

  close(): void {
    this.onClosed()
    const { file } = this
    void this.written.then(async () => (await file)?.close()).catch(() => {})
  }

  private openFile(): Promise<FileHandle> {
    this.file ??= this.createFile()
    return this.file
  }

  private async createFile(): Promise<FileHandle> {
    const { fs, path } = this.files
    const place = this.uri.replace(/^opfs:\/\//, '')
    try {
      await fs.promises.mkdir(path.dirname(place), { recursive: true })
      // This mode empties an existing file, so it must run once for each writer; openFile sees to
      // that by keeping the promise, even a rejected one.
      const file = await fs.promises.open(place, 'w+')
      this.isOpen = true
      return file
    } catch (error) {
      this.error ??= messageOf(error)
      throw error
    }
  }
}
