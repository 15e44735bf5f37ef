import type { Reactor } from './Reactor'
import type { ReadCall } from './ReadCall'

/** Somebody who wants to hear when engine values that they read have changed. */
export class Reaction {
  dirty = true
  /** How many flushes there were before its reads. */
  trackedAfter = 0
  readCalls = new Set<ReadCall>()
  private updateHandler: (() => void) | undefined

  constructor(
    private reactor: Reactor | undefined,
    readonly debugName?: string,
  ) {}

  /** Runs the function and follows every engine read made during it, in place of those followed before. */
  track<T>(run: () => T): T {
    // Far cheaper than clearing the old one: a cleared set grows anew step by step.
    this.readCalls = new Set()
    if (!this.reactor) return run()
    return this.reactor.trackFor(this, run)
  }

  subscribe(updateHandler: () => void): () => void {
    this.updateHandler = updateHandler
    this.reactor?.register(this)
    return () => {
      this.updateHandler = undefined
      this.reactor?.unregister(this)
    }
  }

  update(): void {
    this.updateHandler?.()
  }

  dispose(): void {
    this.updateHandler = undefined
    this.reactor?.unregister(this)
    this.reactor = undefined
  }
}
