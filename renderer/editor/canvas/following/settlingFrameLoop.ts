const settledAfter = 20

interface FrameLoop {
  /** Something may have moved. */
  schedule(): void
  dispose(): void
}

/** Runs `draw` with every frame until it has given the same for a while. Nothing given ends it, too. */
export function settlingFrameLoop(draw: () => unknown): FrameLoop {
  let frame = 0
  let framesLeft = 0
  let last: unknown
  let isDisposed = false
  const request = () => {
    if (!frame && !isDisposed) frame = requestAnimationFrame(run)
  }
  const run = () => {
    frame = 0
    const value = draw()
    if (value === undefined) return
    framesLeft = value === last ? framesLeft - 1 : settledAfter
    last = value
    if (framesLeft > 0) request()
  }
  return {
    schedule() {
      framesLeft = settledAfter
      request()
    },
    dispose() {
      isDisposed = true
      cancelAnimationFrame(frame)
    },
  }
}
