export interface DebounceOptions {
  readonly minDelay?: number
  readonly maxDelay?: number
  /** How much of the time between two calls is added to the wait. */
  readonly acceleration?: number
}

/** Calls only the last of several calls in a row: soon after fast ones, later for whoever types slowly. */
export class AcceleratingDebounce {
  #timer: ReturnType<typeof setTimeout> | undefined
  #calledAt: number | undefined
  #isReady: boolean | null = false

  /** Whether the last call has run; null when it was taken back. */
  readonly isReady = (): boolean | null => this.#isReady

  readonly clear = (): void => {
    clearTimeout(this.#timer)
    this.#isReady = null
  }

  schedule(callback: () => void, { minDelay = 300, maxDelay = 1000, acceleration = 0.5 }: DebounceOptions): void {
    const now = Date.now()
    const elapsed = now - (this.#calledAt ?? now)
    this.#calledAt = now
    clearTimeout(this.#timer)
    this.#isReady = false
    this.#timer = setTimeout(
      () => {
        this.#isReady = true
        callback()
      },
      Math.min(minDelay + acceleration * elapsed, maxDelay),
    )
  }
}
