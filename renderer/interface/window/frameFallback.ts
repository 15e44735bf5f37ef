interface FrameTarget {
  requestAnimationFrame(callback: FrameRequestCallback): number
  cancelAnimationFrame(id: number): void
}

/**
 * A covered or hidden window gets no frames, yet work that waits for one has to go on. From now on a frame that doesn't
 * come within `interval` milliseconds is made up for by a timer; no callback runs twice.
 */
export function installFrameFallback(
  target: FrameTarget = window,
  interval = 250,
  report: (error: unknown) => void = reportError,
): void {
  const requestFrame = target.requestAnimationFrame.bind(target)
  const cancelFrame = target.cancelAnimationFrame.bind(target)
  let queued = new Map<number, FrameRequestCallback>()
  let running = new Map<number, FrameRequestCallback>()
  let lastId = 0
  let frame: number | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  let frameCame = false

  const run = (time: number) => {
    running = queued
    queued = new Map()
    // A map's walk skips what is deleted on the way, so one callback can still cancel the next.
    for (const callback of running.values()) {
      try {
        callback(time)
      } catch (error) {
        report(error)
      }
    }
  }

  const schedule = () => {
    frame ??= requestFrame((time) => {
      frame = undefined
      frameCame = true
      run(time)
    })
    if (timer !== undefined) return
    frameCame = false
    timer = setTimeout(() => {
      timer = undefined
      if (queued.size > 0 && !frameCame) {
        if (frame !== undefined) cancelFrame(frame)
        frame = undefined
        run(performance.now())
      }
      frameCame = false
      if (queued.size > 0) schedule()
    }, interval)
  }

  target.requestAnimationFrame = (callback) => {
    queued.set(++lastId, callback)
    schedule()
    return lastId
  }
  target.cancelAnimationFrame = (id) => {
    queued.delete(id)
    running.delete(id)
  }
}
