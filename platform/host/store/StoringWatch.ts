import { statfs } from 'node:fs/promises'
import { join } from 'node:path'
import { sentenceFor } from '../Refusal'
import { draftFile } from './durableFiles'

/** Less room than this takes no scene with its pictures. */
const trial = Buffer.alloc(256 * 1024)
const pauseMs = 10_000
const ampleRoom = 16 * 1024 ** 2

/** Knows whether anything new can be stored in a folder: the disk may be full. While nothing can, it goes on trying. */
export class StoringWatch {
  /** Why nothing can, for the person. */
  fault: string | undefined
  private isTrying = false
  private next: NodeJS.Timeout | undefined

  constructor(
    private readonly folder: string,
    private readonly onNews: () => void,
  ) {}

  /** To be called at the start, and whenever something could not be stored. */
  async check(): Promise<void> {
    if (this.isTrying) return
    this.isTrying = true
    clearTimeout(this.next)
    const { fault } = this
    this.fault = await this.try()
    this.isTrying = false
    if (this.fault) this.next = setTimeout(() => void this.check(), pauseMs).unref()
    if (this.fault !== fault) this.onNews()
  }

  /** Whether something large can be stored, such as a picture. Where nobody knows, it is tried. */
  async hasRoom(): Promise<boolean> {
    const room = await statfs(this.folder).catch(() => undefined)
    return !this.fault && (!room || room.bavail * room.bsize > ampleRoom)
  }

  close(): void {
    clearTimeout(this.next)
  }

  private async try(): Promise<string | undefined> {
    try {
      const draft = await draftFile(join(this.folder, 'trial'), trial)
      await draft.discard()
      return undefined
    } catch (error) {
      return `Nothing new can be stored. ${sentenceFor(error, 'Brisel can’t write to its data folder.')}`
    }
  }
}
