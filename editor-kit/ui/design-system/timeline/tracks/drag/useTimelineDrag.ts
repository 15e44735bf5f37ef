import { useStableCallback } from 'basics/react'
import { dequal } from 'dequal'
import { useEffect, useRef, useState } from 'react'
import type { TimelineTrack } from '../TimelineTrack'
import { EdgeScroll } from './EdgeScroll'
import { idle, isMoving, type TimelineDragState } from './TimelineDragState'
import { type TimelineDragEvent, type TimelineSurroundings, timelineDragReducer } from './timelineDragReducer'

/** What else there is to an element may become known while it is held, as the length of a film that has loaded. */
const placesOf = (tracks: readonly TimelineTrack[]) =>
  tracks.map(({ id, elements }) => [id, elements.map(({ id, start, duration }) => [id, start, duration])])

/** The drag that goes on in a timeline, which follows the pointer wherever it goes until that is let go. */
export function useTimelineDrag(
  surroundings: TimelineSurroundings,
  commit: (drag: TimelineDragState) => void,
  /** The scrolling box around, which goes along with what is moved to its sides. */
  scroller?: Element | null,
): readonly [TimelineDragState, (event: TimelineDragEvent) => void] {
  const [drag, setDrag] = useState(idle)
  // The pointer may be let go before its last movement is drawn.
  const current = useRef(drag)
  const pointer = useRef({ clientX: 0, clientY: 0 })
  const pressedLeft = useRef(0)
  const send = useStableCallback((event: TimelineDragEvent) => {
    if ('clientX' in event) pointer.current = { clientX: event.clientX, clientY: event.clientY }
    const left = scroller?.getBoundingClientRect().left ?? 0
    if (event.type === 'pointerDown') pressedLeft.current = left
    // The press may close a panel beside the timeline, which then moves under a hand that hasn't.
    const isMove = event.type === 'pointerMove'
    const sent = isMove ? { ...event, clientX: event.clientX + left - pressedLeft.current } : event
    const next = timelineDragReducer(surroundings)(current.current, sent)
    if (next === current.current) return
    current.current = next
    setDrag(next)
  })
  const release = useStableCallback(() => {
    const { state } = current.current
    if (state === 'moving' || state === 'trimming') commit(current.current)
    send({ type: 'pointerUp' })
  })
  const { tracks } = surroundings
  const drawn = useRef(tracks)
  useEffect(() => {
    const former = drawn.current
    drawn.current = tracks
    if (current.current.state !== 'idle' && !dequal(placesOf(former), placesOf(tracks))) send({ type: 'tracksChanged' })
  }, [tracks, send])
  useEffect(() => {
    // At all times: who taps has let go before the press is drawn.
    window.addEventListener('pointerup', release)
    return () => window.removeEventListener('pointerup', release)
  }, [release])
  const isActive = drag.state !== 'idle'
  const follow = useStableCallback(() => send({ type: 'pointerMove', ...pointer.current }))
  const { pxPerSec } = surroundings
  const scale = useRef(pxPerSec)
  useEffect(() => {
    // What is held stays under a pointer that rests while the time below it moves.
    if (scale.current !== pxPerSec && isMoving(current.current)) follow()
    scale.current = pxPerSec
  }, [pxPerSec, follow])
  useEffect(() => {
    if (!isActive) return
    const ended = new AbortController()
    const cancel = () => send({ type: 'pointerCancel' })
    const edges = scroller ? new EdgeScroll(scroller, follow) : undefined
    const move = ({ clientX, clientY, pointerType, buttons }: PointerEvent) => {
      // Whatever lies around the page may have swallowed the release.
      if (pointerType === 'mouse' && buttons === 0) return release()
      send({ type: 'pointerMove', clientX, clientY })
      if (isMoving(current.current)) edges?.follow(clientX)
    }
    window.addEventListener('pointermove', move, ended)
    scroller?.addEventListener('scroll', () => isMoving(current.current) && follow(), ended)
    // A finger's gesture may be taken over anywhere.
    window.addEventListener('pointercancel', cancel, ended)
    const takeKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return
      // It is meant for the drag alone, not for what is selected.
      event.stopPropagation()
      cancel()
    }
    window.addEventListener('keydown', takeKey, { signal: ended.signal, capture: true })
    return () => {
      ended.abort()
      edges?.end()
    }
  }, [isActive, release, send, follow, scroller])
  return [drag, send]
}
