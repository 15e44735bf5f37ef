import { useEffect, useState } from 'react'
import type { Time } from 'renderer/bridge'

const minute = 60_000

/** The present time, for labels such as "5 min ago". */
export function useMinuteClock(): Time {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), minute)
    return () => clearInterval(timer)
  }, [])
  return now
}
