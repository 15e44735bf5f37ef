import { useCallback, useEffect, useRef, useState } from 'react'

/** A flag that falls by itself after `time` milliseconds, counted from when it was raised last. */
export function useFlag(time: number): readonly [isUp: boolean, raise: () => void, lower: () => void] {
  const [isUp, setUp] = useState(false)
  const timer = useRef(0)
  const lower = useCallback(() => {
    clearTimeout(timer.current)
    setUp(false)
  }, [])
  const raise = useCallback(() => {
    clearTimeout(timer.current)
    setUp(true)
    timer.current = window.setTimeout(() => setUp(false), time)
  }, [time])
  useEffect(() => () => clearTimeout(timer.current), [])
  return [isUp, raise, lower]
}
