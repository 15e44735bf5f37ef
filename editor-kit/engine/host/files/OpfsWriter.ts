/*
 * Sends writes to a worker that holds the file, and keeps counters that can be read without
 * waiting. A write first makes sure that the file is open, then posts its bytes and counts down
 * once the answer is in. Closing is held back until the waiting writes have been posted, so that
 * the worker gets them before the request to close. Beside this runs a deadline, renewed by
 * answers; when it passes, the worker is ended and the writer stays failed.
 */
import { messageOf } from 'basics/words'
import { RunClock } from '../clock/RunClock'
import { OpfsWorker } from './OpfsWorker'
import { opfsFile } from './opfsFile'
import type { StagedWriter } from './StagedWriter'
import { writerScript } from './writerScript'

/** Counted running time in which a busy worker has to answer something. */
const stallBudget = 30_000

let lastTag = 0

/** Writes a file of the origin-private file system through a worker, and gives up on a worker that no longer answers. */
export class OpfsWriter implements StagedWriter {
  pending = 0
  error: string | undefined
  private hasFile = false
  private worker: OpfsWorker | undefined
  private opening: Promise<void> | undefined
  /**
   * Ends an opening from outside, since a silent worker would leave its promise pending for good.
   */
  private rejectOpening: ((error: Error) => void) | undefined
  /** Accepted writes that wait for the file to open. */
  private unposted = 0
  private closing = false
  private stalled = false
  private clock: RunClock | undefined
  private cancelDeadline: (() => void) | undefined

  constructor(
    private readonly uri: string,
    private readonly onClosed: () => void,
  ) {}

  /** Not while it closes: who opens the file again then has to wait for the next writer. */
  get isOpen(): boolean {
    return this.hasFile && !this.closing
  }

  open(): void {
    // A failure is recorded.
    if (!this.hasFile && !this.closing && !this.error) this.openFile().catch(() => {})
  }

  write(offset: number, bytes: Uint8Array<ArrayBuffer>): void {
    if (!this.stalled) void this.writeBytes(offset, bytes)
  }

  close(): void {
    if (this.closing) return
    this.closing = true
    // With writes still waiting for the file, the last of them closes it instead, in writeBytes.
    if (this.unposted === 0) void this.closeFile()
  }

  /**
   * Posts the whole underlying buffer and moves it to the worker. The given array must therefore
   * span its buffer, and can't be used afterwards.
   */
  private async writeBytes(offset: number, { buffer }: Uint8Array<ArrayBuffer>): Promise<void> {
    this.pending++
    this.unposted++
    let answered: ReturnType<OpfsWorker['ask']> | undefined
    try {
      if (!this.hasFile) await this.openFile()
      const tag = ++lastTag
      answered = this.worker?.ask(tag, { write: { offset, buf: buffer, tag } }, [buffer])
    } catch (error) {
      this.fail(error)
    }
    // Counted down before the answer is awaited: closing needs the writes to be posted, not done.
    // The worker takes messages in order, so they are still written first.
    this.unposted--
    if (this.closing && this.unposted === 0) void this.closeFile()
    this.watch(false)
    const answer = await answered
    if (answer && 'error' in answer && answer.error) this.fail(answer.error)
    this.pending--
    this.watch(true)
  }

  private fail(error: unknown): void {
    console.error('[OPFS] writeChunk failed:', error)
    this.error ??= messageOf(error)
  }

  private openFile(): Promise<void> {
    if (!this.opening) {
      this.worker ??= new OpfsWorker(writerScript)
      this.opening = this.openWith(this.worker).finally(() => {
        this.opening = undefined
        this.rejectOpening = undefined
        this.watch(true)
      })
      this.watch(false)
    }
    return this.opening
  }

  private async openWith(worker: OpfsWorker): Promise<void> {
    const givenUp = new Promise<never>((_, reject) => {
      this.rejectOpening = reject
    })
    try {
      const opened = opfsFile(this.uri, { create: true }).then(() =>
        worker.open(this.uri, 'Failed to open OPFS writer handle'),
      )
      // If the worker is given up, the second promise rejects and whoever waits for the opening
      // goes on.
      await Promise.race([opened, givenUp])
      this.hasFile = true
    } catch (error) {
      this.error ??= messageOf(error)
      throw error
    }
  }

  private async closeFile(): Promise<void> {
    if (this.worker && !this.stalled) {
      const closed = this.worker.close()
      this.watch(false)
      await closed
    }
    this.end()
  }

  private end(): void {
    this.worker?.terminate()
    this.worker = undefined
    this.hasFile = false
    this.closing = false
    // The worker must be gone by now, so that this finds nothing busy and stops the clock.
    this.watch(true)
    this.onClosed()
  }

  /** Called after every request, and after every answer: only an answer gives the worker new time. */
  private watch(answered: boolean): void {
    const busy = this.worker !== undefined && (this.opening !== undefined || this.pending > 0 || this.closing)
    if (answered || !busy) {
      this.cancelDeadline?.()
      this.cancelDeadline = undefined
    }
    if (!busy) {
      this.clock?.stop()
      this.clock = undefined
      return
    }
    this.clock ??= new RunClock()
    // A running deadline is kept. With requests at 0 and 20,000 ms and no answer, time is up at
    // 30,000; an answer at 10,000 would move that to 40,000.
    this.cancelDeadline ??= this.clock.deadline(stallBudget, () => this.giveUp())
  }

  private giveUp(): void {
    this.cancelDeadline = undefined
    this.stalled = true
    this.hasFile = false
    this.error ??= `The staging worker did not answer for ${stallBudget} ms`
    console.error('[OPFS] The staging worker did not answer for', stallBudget, 'ms:', this.uri)
    this.worker?.terminate()
    this.worker = undefined
    this.clock?.stop()
    this.clock = undefined
    this.rejectOpening?.(new Error(this.error))
    // The worker can't confirm the closing any more, so it is reported here. Writes that waited
    // for the opening may lead to a second report through closeFile, which the callback has to
    // bear.
    if (this.closing) this.onClosed()
  }
}
