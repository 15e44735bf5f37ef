import type { ReadableValue } from '../../observables'

declare global {
  /** Read by the engine module: what it draws needs no screen then. */
  var ozm_browserTabHidden: boolean | undefined
}

// In the window and in every worker, until an export there hears otherwise.
globalThis.ozm_browserTabHidden = true

/** Notices when an export has stopped getting anywhere. Time in which the page is hidden doesn't count: browsers slow it down. */
export class ActivityWatch {
  private lastActivity: number | undefined
  private readonly stopWatching: () => void

  constructor(
    private readonly visibility: ReadableValue<boolean>,
    private readonly timeout: number,
  ) {
    this.stopWatching = visibility.subscribe((visible) => {
      if (this.lastActivity !== undefined) this.touch()
      globalThis.ozm_browserTabHidden = !visible
    })
  }

  /** Something came out. Until the first time there is nothing to miss. */
  touch(): void {
    this.lastActivity = Date.now()
  }

  get timedOut(): boolean {
    if (this.lastActivity === undefined || !this.visibility.value()) return false
    return Date.now() - this.lastActivity > this.timeout
  }

  stop(): void {
    this.stopWatching()
  }
}
