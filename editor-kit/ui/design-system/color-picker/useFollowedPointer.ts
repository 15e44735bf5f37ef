import { useStableCallback } from 'basics/react'
import { type PointerEvent as ReactPointerEvent, useCallback, useEffect, useRef } from 'react'
import { flushSync } from 'react-dom'

/**
 * Starts to follow a pointer that is pressed, wherever it goes, until it is let go or taken away by the system. Answers whether it
 * does: other buttons and further fingers are no drag.
 */
export function useFollowedPointer(onMove: (event: PointerEvent) => void, onEnd: () => void) {
  const following = useRef<AbortController>(undefined)
  const move = useStableCallback(onMove)
  const end = useStableCallback(onEnd)
  useEffect(() => () => following.current?.abort(), [])

  return useCallback(
    ({ nativeEvent: press }: ReactPointerEvent): boolean => {
      if (press.button !== 0 || (following.current && !following.current.signal.aborted)) return false
      const { signal } = (following.current = new AbortController())
      const listen = (type: 'pointermove' | 'pointerup' | 'pointercancel', act: (event: PointerEvent) => void) =>
        window.addEventListener(type, (event) => event.pointerId === press.pointerId && act(event), { signal })
      const finish = () => {
        following.current?.abort()
        end()
      }
      // Drawn in the frame that the browser is about to paint, not in the next one.
      listen('pointermove', (event) => flushSync(() => move(event)))
      listen('pointerup', finish)
      listen('pointercancel', finish)
      return true
    },
    [move, end],
  )
}
