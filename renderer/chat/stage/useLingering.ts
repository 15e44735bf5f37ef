import { useEffect, useState } from 'react'

/** The value, and for this many milliseconds after it is gone the last one, so that a closing part doesn't go blank. */
export function useLingering<Value>(value: Value | undefined, milliseconds: number): Value | undefined {
  const [last, setLast] = useState(value)
  if (value !== undefined && value !== last) setLast(value)
  useEffect(() => {
    if (value !== undefined || last === undefined) return
    const timer = setTimeout(() => setLast(undefined), milliseconds)
    return () => clearTimeout(timer)
  }, [value, last, milliseconds])
  return value ?? last
}
