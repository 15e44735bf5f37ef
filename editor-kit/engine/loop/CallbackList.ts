/** Callbacks that run in the order in which they were added; the same one may stand there twice. */
export class CallbackList {
  private callbacks: readonly (() => void)[] = []

  add(callback: () => void): () => void {
    this.callbacks = [...this.callbacks, callback]
    return () => {
      const index = this.callbacks.indexOf(callback)
      if (index >= 0) this.callbacks = this.callbacks.toSpliced(index, 1)
    }
  }

  /** Those added or removed meanwhile count from the next time. */
  run(): void {
    for (const callback of this.callbacks) callback()
  }

  clear(): void {
    this.callbacks = []
  }
}
