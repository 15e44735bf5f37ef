import { useEffect, useRef, useState } from 'react'

/** A flag that falls by itself after `time` milliseconds, counted from when it was raised last. */
export function useFlag(time: number): readonly [isUp: boolean, raise: () => void, lower: () => void] {
  const [isUp, setUp] = useState(false)
  const timer = useRef(0)
  const lower = () => {
    clearTimeout(timer.current)
    setUp(false)
  }
  const raise = () => {
    clearTimeout(timer.current)
    setUp(true)
    timer.current = window.setTimeout(() => setUp(false), time)
  }
  useEffect(() => () => clearTimeout(timer.current), [])
  return [isUp, raise, lower]
}
