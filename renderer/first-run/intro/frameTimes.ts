const checkedFrames = 45
const startUpFrames = 5

export const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve))

/** The typical time between two frames in milliseconds; the first ones are still busy with the start. */
export function medianFrameTime(intervals: readonly number[]): number {
  const settled = intervals.slice(startUpFrames).sort((a, b) => a - b)
  return settled[Math.floor(settled.length / 2)] ?? 0
}

/** Watches the next frames; nothing when `isStopped` meanwhile. */
export async function measureFrames(isStopped: () => boolean): Promise<number | undefined> {
  const intervals: number[] = []
  let previous = await nextFrame()
  while (intervals.length < checkedFrames) {
    const now = await nextFrame()
    if (isStopped()) return undefined
    // A hidden window has few frames or none, whatever the machine can do.
    if (!document.hidden) intervals.push(now - previous)
    previous = now
  }
  return medianFrameTime(intervals)
}
