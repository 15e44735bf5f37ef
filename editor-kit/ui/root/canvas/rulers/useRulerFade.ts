/*
 * Turns a change of tick interval into a short run of animation frames. The effect remembers the
 * interval it last saw, lets progress run from 0 to 1 within 150 ms and ends on the shared
 * `settled` value.
 */
import { useEffect, useRef, useState } from 'react'
import type { RulerFade } from './drawRuler'

const duration = 150
const settled: RulerFade = { fadeProgress: 1 }

/** The change from one tick interval to another, frame by frame. */
export function useRulerFade(interval: number | undefined): RulerFade {
  const [fade, setFade] = useState(settled)
  const former = useRef(interval)
  useEffect(() => {
    const fadeFromInterval = former.current
    former.current = interval
    if (fadeFromInterval === undefined || interval === undefined || fadeFromInterval === interval) return undefined
    let frame = 0
    let start: number | undefined
    const step = (now: number) => {
      // Time counts from the first frame's own timestamp, so 75 ms after that frame progress is
      // 0.5.
      start ??= now
      const fadeProgress = Math.min(1, (now - start) / duration)
      setFade(fadeProgress < 1 ? { fadeFromInterval, fadeProgress } : settled)
      if (fadeProgress < 1) frame = requestAnimationFrame(step)
    }
    setFade({ fadeFromInterval, fadeProgress: 0 })
    frame = requestAnimationFrame(step)
    return () => cancelAnimationFrame(frame)
  }, [interval])
  return fade
}
