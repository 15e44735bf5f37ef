/** The frame of the last report, and two more: pointers report once in each, while they move. */
const framesOfMotion = 3

const motions = ['pointermove', 'wheel', 'touchmove'] as const

/** Knows whether the person's hand moves, since nothing that can wait may take time from a frame that follows it. */
export class HandRest {
  private framesLeft = 0
  private readonly listening = new AbortController()

  constructor(
    document: Document,
    private readonly onRest: () => void,
  ) {
    const note = () => {
      if (this.framesLeft === 0) requestAnimationFrame(this.passFrame)
      this.framesLeft = framesOfMotion
    }
    const options = { capture: true, passive: true, signal: this.listening.signal }
    for (const motion of motions) document.addEventListener(motion, note, options)
  }

  get isMoving(): boolean {
    return this.framesLeft > 0
  }

  dispose(): void {
    this.listening.abort()
  }

  /** Counted in frames, since a busy machine takes long for each. */
  private readonly passFrame = () => {
    if (this.listening.signal.aborted) return
    this.framesLeft--
    if (this.framesLeft > 0) requestAnimationFrame(this.passFrame)
    else this.onRest()
  }
}
