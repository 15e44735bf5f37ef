/** A countdown that may be held as often as one likes: only the time in which it runs counts. */
export class DismissTimer {
  readonly #action: () => void
  #remaining: number | undefined
  #startedAt = 0
  #timer: ReturnType<typeof setTimeout> | undefined
  #isHeld = false

  constructor(action: () => void) {
    this.#action = action
  }

  /** Begins anew with the whole delay; without one there is nothing to wait for. */
  restart(delay: number | undefined): void {
    this.stop()
    this.#remaining = delay
    this.#start()
  }

  readonly pause = (): void => {
    this.#isHeld = true
    if (this.#timer === undefined || this.#remaining === undefined) return
    this.stop()
    this.#remaining -= Date.now() - this.#startedAt
  }

  readonly resume = (): void => {
    this.#isHeld = false
    this.#start()
  }

  stop(): void {
    clearTimeout(this.#timer)
    this.#timer = undefined
  }

  #start(): void {
    if (this.#isHeld || this.#timer !== undefined || this.#remaining === undefined) return
    this.#startedAt = Date.now()
    this.#timer = setTimeout(() => {
      this.#timer = undefined
      this.#remaining = undefined
      this.#action()
    }, this.#remaining)
  }
}
