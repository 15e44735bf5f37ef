import { useEffect, useState } from 'react'
import type { Time } from 'renderer/bridge'

/** The time now, read again each second while `running`. */
export function useClock(running: boolean): Time {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    if (!running) return
    const read = () => setNow(Date.now())
    read()
    const timer = setInterval(read, 1000)
    return () => clearInterval(timer)
  }, [running])
  return now
}
