import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react'

/** Pixels, and as many milliseconds of an animation that stands still. */
const reach = 1e5

/**
 * Moves an element that follows the picture frame by frame, as `transform` would. To set an animation to another time costs the browser
 * less than a changed style. With `will-change: transform` it doesn't put the page's layers together either.
 */
export function useMoveTo(element: RefObject<Element | null>): (x: number, y: number) => void {
  const moves = useRef<ReturnType<typeof startMoves>>(undefined)
  // Until then the browser keeps the element, and with it all that ever stood around it.
  useLayoutEffect(
    () => () => {
      for (const move of moves.current ?? []) move.cancel()
      moves.current = undefined
    },
    [],
  )
  return useCallback(
    (x, y) => {
      if (!element.current) return
      moves.current ??= startMoves(element.current)
      const [across, down] = moves.current
      wind(across, reach + x)
      wind(down, reach + y)
    },
    [element],
  )
}

/** To set the time that it has already takes as long as any other. */
function wind(animation: Animation, time: number): void {
  if (animation.currentTime !== time) animation.currentTime = time
}

const startMoves = (element: Element) => [startMove(element, 'translateX'), startMove(element, 'translateY')] as const

function startMove(element: Element, way: 'translateX' | 'translateY'): Animation {
  const transform = [`${way}(${-reach}px)`, `${way}(${reach}px)`]
  const animation = element.animate({ transform }, { duration: 2 * reach, composite: 'add' })
  animation.pause()
  return animation
}
