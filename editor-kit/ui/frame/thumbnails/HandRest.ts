/** Two frames: pointers report once in each, while they move. */
const restMilliseconds = 34

const motions = ['pointermove', 'wheel', 'touchmove'] as const

/** Knows whether the person's hand moves, since nothing that can wait may take time from a frame that follows it. */
export class HandRest {
  private movedAt = Number.NEGATIVE_INFINITY
  private readonly listening = new AbortController()

  constructor(document: Document) {
    const note = () => {
      this.movedAt = performance.now()
    }
    const options = { capture: true, passive: true, signal: this.listening.signal }
    for (const motion of motions) document.addEventListener(motion, note, options)
  }

  /** Milliseconds to wait before the hand may be at rest; 0 when it is. */
  get remaining(): number {
    return Math.max(0, this.movedAt + restMilliseconds - performance.now())
  }

  dispose(): void {
    this.listening.abort()
  }
}
