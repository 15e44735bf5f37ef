/** The frame of the last report, and two more: pointers report once in each, while they move. */
const framesOfMotion = 3
/** Milliseconds. A hand that has moved before then rests. */
const lately = 1000

const motions = ['pointermove', 'wheel', 'touchmove'] as const

/** Knows whether the person's hand moves, since nothing that can wait may take time from a frame that follows it. */
export class HandRest {
  private movedAt = Number.NEGATIVE_INFINITY
  private framesLeft = 0
  private readonly listening = new AbortController()

  constructor(
    document: Document,
    private readonly onRest: () => void,
  ) {
    const note = () => {
      this.movedAt = performance.now()
      if (this.framesLeft > 0) this.framesLeft = framesOfMotion
    }
    const options = { capture: true, passive: true, signal: this.listening.signal }
    for (const motion of motions) document.addEventListener(motion, note, options)
  }

  /** Whether what can wait has to. `onRest` is called when the hand rests: its frames are watched only for those who wait. */
  mustWait(): boolean {
    if (this.framesLeft === 0 && performance.now() - this.movedAt < lately) {
      this.framesLeft = framesOfMotion
      requestAnimationFrame(this.passFrame)
    }
    return this.framesLeft > 0
  }

  dispose(): void {
    this.listening.abort()
  }

  /** Counted in frames, since a busy machine takes long for each. */
  private readonly passFrame = () => {
    if (this.listening.signal.aborted) return
    this.framesLeft--
    if (this.framesLeft > 0) {
      requestAnimationFrame(this.passFrame)
      return
    }
    this.movedAt = Number.NEGATIVE_INFINITY
    this.onRest()
  }
}
