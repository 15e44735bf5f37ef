import { type PointerEvent, useCallback } from 'react'
import { classNames } from '../../react/classNames'
import { applyDragStateToTrack } from './commitTimelineDrag'
import { ghostPlace, isTrackDropTarget } from './dropPlaces'
import styles from './Timeline.module.css'
import { useTimeline } from './TimelineContext'
import { isMoving } from './TimelineDragState'
import { endOf, type TimelineElement, type TimelineTrack } from './TimelineTrack'

interface RowProps {
  readonly track: TimelineTrack
  readonly index: number
  readonly className?: string
}

/** A row of a timeline with its elements, as the hand leaves them at this moment. */
export function TimelineRow({ track, index, className }: RowProps) {
  const timeline = useTimeline()
  const { tracks, dragState, pxPerSec, elementHeight, allowDropOnNewTrack, renderElementSeam, updateState } = timeline
  const { elements } = applyDragStateToTrack(track, dragState, 'dragging', timeline, tracks)
  if (elements.length === 0) return null
  const height = track.height ?? elementHeight
  const ghost = ghostPlace(tracks, dragState, index)
  const aim = ({ currentTarget, clientY }: PointerEvent) => {
    if (dragState.state === 'idle') return
    const { top } = currentTarget.getBoundingClientRect()
    const share = (clientY - top) / height
    const edge = share <= 0.1 ? 'top' : share >= 0.9 ? 'bottom' : 'middle'
    updateState({ type: 'videoTrackPointerMove', trackIndex: index, position: allowDropOnNewTrack ? edge : 'middle' })
  }
  return (
    <div
      data-track-id={track.id}
      className={classNames(styles.row, className, isTrackDropTarget(tracks, dragState, index) && styles.dropping)}
      style={{ height, minWidth: Math.max(...elements.map(endOf)) * pxPerSec, gridRow: index + 1 }}
      onPointerMove={aim}
    >
      {ghost && (
        <div
          className={styles.ghost}
          style={{ height, width: ghost.duration * pxPerSec, transform: `translateX(${ghost.start * pxPerSec}px)` }}
        />
      )}
      {elements.map((element, elementIndex) => (
        <TimelineElementBox
          key={element.id}
          element={element}
          elementIndex={elementIndex}
          trackIndex={index}
          height={height}
        />
      ))}
      {renderElementSeam &&
        elements.slice(1).map((after, at) => {
          const before = elements[at]!
          const seam = renderElementSeam({ before, after, pxPerSec, height })
          const left = ((endOf(before) + after.start) / 2) * pxPerSec
          return (
            seam && (
              <div key={`${before.id} ${after.id}`} className={styles.seam} style={{ left }}>
                {seam}
              </div>
            )
          )
        })}
    </div>
  )
}

interface BoxProps {
  readonly element: TimelineElement
  readonly elementIndex: number
  readonly trackIndex: number
  readonly height: number
}

function TimelineElementBox({ element, elementIndex, trackIndex, height }: BoxProps) {
  const { dragState: drag, pxPerSec, renderContent } = useTimeline()
  const isDragged = drag.state !== 'idle' && drag.elementId === element.id
  const press = usePressRefs(element, elementIndex, trackIndex)
  if (isDragged && drag.state === 'moving') return null
  const makesRoom =
    isMoving(drag) &&
    drag.insertMode === 'element' &&
    drag.toTrackIndex === trackIndex &&
    elementIndex >= drag.dropElementIndex &&
    !isDragged
  const left = (element.start + (makesRoom ? drag.dropOverflow : 0)) * pxPerSec
  return (
    <div
      className={styles.element}
      style={{ height, width: element.duration * pxPerSec, transform: `translate3d(${left}px, 0, 0)` }}
    >
      {renderContent({
        element,
        timeBegin: element.start,
        timeEnd: endOf(element),
        pxPerSec,
        height,
        action: isDragged ? drag.state : 'idle',
        ...press,
      })}
    </div>
  )
}

/** Attaches the start of a gesture to whatever nodes the element's content has for it. */
function usePressRefs(element: TimelineElement, elementIndex: number, trackIndex: number) {
  const { updateState, onRelease } = useTimeline()
  const attach = (initiator: 'move' | 'trimStart' | 'trimEnd') => (node: HTMLElement | null) => {
    if (!node) return undefined
    const press = (event: globalThis.PointerEvent) => {
      if (event.button !== 0) return
      // The rows below the pointer are to hear of it.
      if (node.hasPointerCapture(event.pointerId)) node.releasePointerCapture(event.pointerId)
      const box = node.closest(`.${styles.element}`)?.getBoundingClientRect()
      updateState({
        type: 'pointerDown',
        initiator,
        trackIndex,
        elementIndex,
        elementId: element.id,
        elementStart: element.start,
        elementDuration: element.duration,
        clientX: event.clientX,
        clientY: event.clientY,
        elementX: box?.x ?? 0,
        elementY: box?.y ?? 0,
      })
    }
    node.addEventListener('pointerdown', press)
    node.addEventListener('pointerup', onRelease)
    return () => {
      node.removeEventListener('pointerdown', press)
      node.removeEventListener('pointerup', onRelease)
    }
  }
  const known = [element, elementIndex, trackIndex, updateState, onRelease]
  return {
    trimLeftRef: useCallback(attach('trimStart'), known),
    trimRightRef: useCallback(attach('trimEnd'), known),
    moveRef: useCallback(attach('move'), known),
  }
}
