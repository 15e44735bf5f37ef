import { useStableCallback } from 'basics/react'
import { useEffect, useMemo } from 'react'

/** Tells when the pointer has rested over one row; each row is told once until the pointer has been elsewhere. */
export function useDwellTimer(onDwell: (id: number) => void, delay = 600) {
  const tell = useStableCallback(onDwell)
  const timer = useMemo(() => {
    let armedFor: number | undefined
    let running: ReturnType<typeof setTimeout> | undefined
    const arm = (id: number | undefined) => {
      if (id === armedFor) return
      clearTimeout(running)
      armedFor = id
      if (id !== undefined) running = setTimeout(() => tell(id), delay)
    }
    return { arm, cancel: () => arm(undefined) }
  }, [tell, delay])
  useEffect(() => timer.cancel, [timer])
  return timer
}
