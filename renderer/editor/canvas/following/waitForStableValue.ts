import { dequal } from 'dequal'

/** Ends when a value has stayed the same for some frames, and at the latest after a while: a hidden window has no frames. */
export function waitForStableValue(read: () => unknown, { frames = 3, maxMs = 600 } = {}): Promise<void> {
  return new Promise((resolve) => {
    let last = read()
    let same = 0
    let frame = 0
    const finish = () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      resolve()
    }
    const timer = setTimeout(finish, maxMs)
    const step = () => {
      const value = read()
      same = dequal(value, last) ? same + 1 : 0
      last = value
      if (same >= frames) finish()
      else frame = requestAnimationFrame(step)
    }
    frame = requestAnimationFrame(step)
  })
}
