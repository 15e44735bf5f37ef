const tickMilliseconds = 100
/** More than this never counts for one tick, however late it comes. */
const longestTick = 200

interface Deadline {
  readonly at: number
  due: boolean
  readonly onExpire: () => void
}

/**
 * Counts only time in which this thread really ran. A throttled window, a suspended machine or a busy thread therefore doesn't
 * make others run out of theirs. A deadline expires one tick after it was found due, so that an answer that waits in the queue
 * is still heard.
 */
export class RunClock {
  private counted = 0
  private lastTick = performance.now()
  private ended = false
  private readonly deadlines = new Set<Deadline>()
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor() {
    this.scheduleTick()
  }

  get stopped(): boolean {
    return this.ended
  }

  /** Calls back once so much time has been counted; the returned function calls it off. */
  deadline(milliseconds: number, onExpire: () => void): () => void {
    const deadline = { at: this.counted + milliseconds, due: false, onExpire }
    this.deadlines.add(deadline)
    return () => this.deadlines.delete(deadline)
  }

  /** Lets every remaining deadline expire at once. */
  stop(): void {
    this.ended = true
    clearTimeout(this.timer)
    for (const deadline of this.deadlines) this.expire(deadline)
  }

  private tick(): void {
    const now = performance.now()
    this.counted += Math.min(Math.max(now - this.lastTick, 0), longestTick)
    this.lastTick = now
    for (const deadline of [...this.deadlines]) {
      if (this.counted < deadline.at) continue
      if (deadline.due) this.expire(deadline)
      else deadline.due = true
    }
    if (!this.ended) this.scheduleTick()
  }

  private expire(deadline: Deadline): void {
    if (this.deadlines.delete(deadline)) deadline.onExpire()
  }

  private scheduleTick(): void {
    this.timer = setTimeout(() => this.tick(), tickMilliseconds)
  }
}
