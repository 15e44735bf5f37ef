/** A hidden window gives no frames, and still has to go on. */
const frameAtLatestMs = 100

export const nextFrame = (): Promise<void> =>
  new Promise((resolve) => {
    const proceed = () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      resolve()
    }
    const frame = requestAnimationFrame(proceed)
    const timer = setTimeout(proceed, frameAtLatestMs)
  })
