import { useEffect, useRef, useState } from 'react'
import { useStableCallback } from '../../react/useStableCallback'
import { idle, type TimelineDragState } from './TimelineDragState'
import { type TimelineDragEvent, type TimelineSurroundings, timelineDragReducer } from './timelineDragReducer'

/** The drag that goes on in a timeline, which follows the pointer wherever it goes until that is let go. */
export function useTimelineDrag(
  surroundings: TimelineSurroundings,
  commit: (drag: TimelineDragState) => void,
): readonly [TimelineDragState, (event: TimelineDragEvent) => void] {
  const [drag, setDrag] = useState(idle)
  // The pointer may be let go before its last movement is drawn.
  const current = useRef(drag)
  const send = useStableCallback((event: TimelineDragEvent) => {
    const next = timelineDragReducer(surroundings)(current.current, event)
    if (next === current.current) return
    current.current = next
    setDrag(next)
  })
  const release = useStableCallback(() => {
    const { state } = current.current
    if (state === 'moving' || state === 'trimming') commit(current.current)
    send({ type: 'pointerUp' })
  })
  const isActive = drag.state !== 'idle'
  useEffect(() => {
    if (!isActive) return
    const ended = new AbortController()
    const cancel = () => send({ type: 'pointerCancel' })
    const move = ({ clientX, clientY, pointerType, buttons }: PointerEvent) => {
      // Whatever lies around the page may have swallowed the release.
      if (pointerType === 'mouse' && buttons === 0) release()
      else send({ type: 'pointerMove', clientX, clientY })
    }
    window.addEventListener('pointermove', move, ended)
    window.addEventListener('pointerup', release, ended)
    // A finger's gesture may be taken over anywhere.
    window.addEventListener('pointercancel', cancel, ended)
    const takeKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      // It is meant for the drag alone, not for what is selected.
      event.stopPropagation()
      cancel()
    }
    window.addEventListener('keydown', takeKey, { signal: ended.signal, capture: true })
    return () => ended.abort()
  }, [isActive, release, send])
  return [drag, send]
}
