import { classNames, useStableCallback } from 'basics/react'
import { dequal } from 'dequal'
import { memo, useCallback, useMemo, useState } from 'react'
import { movingClass } from '../../motion/movingClass'
import type { RowDuringDrag } from './drag/dropPlaces'
import type { TimelineDragState } from './drag/TimelineDragState'
import styles from './Timeline.module.css'
import { type TimelineDetail, useTimeline } from './TimelineContext'
import { endOf, type TimelineElement, type TimelineTrack } from './TimelineTrack'

interface RowProps {
  /** As the hand leaves it at this moment. */
  readonly track: TimelineTrack
  readonly index: number
  readonly height: number
  /** Where the row lies, about. */
  readonly top: number
  readonly className?: string
  readonly drag: RowDuringDrag
}

/** A row of a timeline with its elements. While something is dragged, only the rows that it concerns are drawn again. */
export const TimelineRow = memo(function TimelineRow({ track, index, height, top, className, drag }: RowProps) {
  const { pxPerSec } = useTimeline()
  const { elements } = track
  if (elements.length === 0) return null
  const { dragged, ghost, room, isDropTarget } = drag
  return (
    <div
      data-track-id={track.id}
      data-row={index}
      className={classNames(styles.row, className, isDropTarget && styles.dropping)}
      style={{ height, minWidth: Math.max(...elements.map(endOf)) * pxPerSec, gridRow: index + 1 }}
    >
      {ghost && (
        <div
          className={classNames(styles.ghost, movingClass)}
          style={{ height, width: ghost.duration * pxPerSec, transform: `translateX(${ghost.start * pxPerSec}px)` }}
        />
      )}
      {elements.map((element, elementIndex) => (
        <TimelineElementBox
          key={element.id}
          element={element}
          before={elements[elementIndex - 1]}
          elementIndex={elementIndex}
          trackIndex={index}
          height={height}
          top={top}
          action={dragged?.id === element.id ? dragged.action : 'idle'}
          shift={room && elementIndex >= room.from && dragged?.id !== element.id ? room.seconds : 0}
        />
      ))}
    </div>
  )
}, dequalProps)

/** Rows and elements keep their identity as long as they are the same. */
function dequalProps(before: RowProps, { drag, ...after }: RowProps): boolean {
  const names = Object.keys(after) as (keyof typeof after)[]
  return names.every((name) => after[name] === before[name]) && dequal(drag, before.drag)
}

/** Pixels beyond which what a clip begins with follows the view. For every one of many that would take a layer of its own. */
const widest = 400
/** Pixels below which a selected clip hasn't room for all that can be done with it, and for its signs. */
const shortest = 112
/** Pixels below which there is room for nothing but to take hold of a clip. */
const narrowest = 48
/** Pixels below which the signs of a clip are cut off, and only make the browser put more pieces together. */
const thinnest = 20

const sizeOf = (width: number) => {
  if (width < narrowest) return 'narrow'
  if (width < shortest) return 'short'
  return width > widest ? 'wide' : undefined
}

const detailOf = (width: number): TimelineDetail => {
  if (width < thinnest) return 'thin'
  return width < narrowest ? 'narrow' : 'full'
}

interface BoxProps {
  readonly element: TimelineElement
  readonly before: TimelineElement | undefined
  readonly elementIndex: number
  readonly trackIndex: number
  readonly height: number
  readonly top: number
  readonly action: TimelineDragState['state']
  /** By which it makes room for another one, in seconds. */
  readonly shift: number
}

/** Follows the scale by itself; what it holds is drawn again only when the element or what the hand does with it changes. */
const TimelineElementBox = memo(function TimelineElementBox({ element, before, height, top, shift, ...box }: BoxProps) {
  const { pxPerSec, renderContent, renderElementSeam } = useTimeline()
  const { action } = box
  const width = element.duration * pxPerSec
  const left = (element.start + shift) * pxPerSec
  const [detail, sightRef] = useDetail({ left, width, top })
  const press = usePressRefs(element, box)
  const isTaken = action === 'moving'
  const content = useMemo(
    () =>
      !isTaken &&
      renderContent({
        element,
        timeBegin: element.start,
        timeEnd: endOf(element),
        height,
        action,
        detail,
        ...press,
      }),
    [renderContent, element, height, action, isTaken, detail, press],
  )
  const seam = useMemo(
    () => before && detail !== 'none' && renderElementSeam?.({ before, after: element, height }),
    [renderElementSeam, before, element, height, detail],
  )
  if (isTaken) return null
  return (
    <>
      {before && seam && (
        <div className={styles.seam} style={{ left: ((endOf(before) + element.start) / 2) * pxPerSec }}>
          {seam}
        </div>
      )}
      <div
        ref={sightRef}
        className={styles.element}
        data-size={sizeOf(width)}
        data-detail={detail}
        style={{ height, width, left }}
      >
        {content}
      </div>
    </>
  )
})

/** Changes when the element's turn has come, not at once with its place. */
function useDetail(place: { readonly left: number; readonly width: number; readonly top: number }) {
  const { sight } = useTimeline()
  const inSight = detailOf(place.width)
  const [detail, setDetail] = useState<TimelineDetail>(() => (sight?.expects(place) ? inSight : 'none'))
  const watch = useCallback(
    (element: HTMLElement | null) =>
      element && sight ? sight.watch(element, (isInSight) => setDetail(isInSight ? inSight : 'none')) : undefined,
    [sight, inSight],
  )
  return [sight ? detail : inSight, watch] as const
}

/** Attaches the start of a gesture to whatever nodes the element's content has for it. */
function usePressRefs(element: TimelineElement, place: Pick<BoxProps, 'elementIndex' | 'trackIndex'>) {
  const { send, onRelease } = useTimeline()
  const cancel = useStableCallback(() => send({ type: 'pointerCancel' }))
  const press = useStableCallback(
    (initiator: 'move' | 'trimStart' | 'trimEnd', node: HTMLElement, event: globalThis.PointerEvent) => {
      if (event.button !== 0) return
      // The rows below the pointer are to hear of it, also below a finger.
      const pressed = event.target as Element
      if (pressed.hasPointerCapture(event.pointerId)) pressed.releasePointerCapture(event.pointerId)
      // A finger that scrolls after all lets go of what it pressed, which may have gone from the page by then.
      pressed.addEventListener('pointercancel', cancel)
      const box = node.closest(`.${styles.element}`)?.getBoundingClientRect()
      send({
        type: 'pointerDown',
        initiator,
        trackIndex: place.trackIndex,
        elementIndex: place.elementIndex,
        elementId: element.id,
        elementStart: element.start,
        elementDuration: element.duration,
        clientX: event.clientX,
        clientY: event.clientY,
        elementX: box?.x ?? 0,
        elementY: box?.y ?? 0,
      })
    },
  )
  const attach = useCallback(
    (initiator: 'move' | 'trimStart' | 'trimEnd') => (node: HTMLElement | null) => {
      if (!node) return undefined
      const start = (event: globalThis.PointerEvent) => press(initiator, node, event)
      node.addEventListener('pointerdown', start)
      node.addEventListener('pointerup', onRelease)
      return () => {
        node.removeEventListener('pointerdown', start)
        node.removeEventListener('pointerup', onRelease)
      }
    },
    [press, onRelease],
  )
  return useMemo(
    () => ({ trimLeftRef: attach('trimStart'), trimRightRef: attach('trimEnd'), moveRef: attach('move') }),
    [attach],
  )
}
