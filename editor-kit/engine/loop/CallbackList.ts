/**
 * Callbacks that run in the order in which they were added; the same one may stand there twice. One that fails keeps none of the
 * others from running.
 */
export class CallbackList {
  private callbacks: readonly (() => void)[] = []
  private readonly failing = new WeakSet<() => void>()

  add(callback: () => void): () => void {
    this.callbacks = [...this.callbacks, callback]
    return () => {
      const index = this.callbacks.indexOf(callback)
      if (index >= 0) this.callbacks = this.callbacks.toSpliced(index, 1)
    }
  }

  /** Those added or removed meanwhile count from the next time. */
  run(): void {
    for (const callback of this.callbacks) {
      try {
        callback()
        this.failing.delete(callback)
      } catch (error) {
        // It may go on failing with every frame.
        if (!this.failing.has(callback)) console.error(error)
        this.failing.add(callback)
      }
    }
  }

  clear(): void {
    this.callbacks = []
  }
}
