import { isSameList } from 'basics/lists'
import { classNames, useDrawnElement, useStableCallback } from 'basics/react'
import { type PointerEvent, type ReactNode, useEffect, useMemo } from 'react'
import { applyDragStateToTrack, commitTimelineDrag, type TimelineLimits } from './drag/commitTimelineDrag'
import { DraggedElement } from './drag/DraggedElement'
import { isTrackDropTarget, rowDuringDrag } from './drag/dropPlaces'
import type { TimelineDragState } from './drag/TimelineDragState'
import { tracksDuringDrag } from './drag/tracksDuringDrag'
import { useTimelineDrag } from './drag/useTimelineDrag'
import { ElementSight } from './ElementSight'
import styles from './Timeline.module.css'
import { type TimelineBackdrop, TimelineBackdrops } from './TimelineBackdrops'
import {
  type TimelineContentProps,
  TimelineContext,
  type TimelineContextValue,
  type TimelineSeamProps,
} from './TimelineContext'
import { TimelineRow } from './TimelineRow'
import { isSameTimelineTrack, type TimelineTrack } from './TimelineTrack'

export interface NewTimelineProps extends TimelineLimits {
  readonly tracks: readonly TimelineTrack[]
  readonly pxPerSec: number
  readonly elementHeight: number
  readonly backdrops?: readonly TimelineBackdrop[]
  readonly getTrackClassName?: (track: TimelineTrack) => string | undefined
  /** Elements may get a row of their own. */
  readonly allowDropOnNewTrack?: boolean
  /** The scrolling box around: scrolling takes a dragged element along, and what is out of its sight is told so. */
  readonly scrollContainer?: Element | null
  /** Times worth meeting, asked for at each press. */
  readonly snapTimes?: () => readonly number[]
  /** Must stay the same function while the elements are to look the same, as must the next one. */
  readonly renderContent?: (props: TimelineContentProps) => ReactNode
  readonly renderElementSeam?: (props: TimelineSeamProps) => ReactNode
  /** Gets all rows after a gesture that has changed some; what spans others still has its former times. */
  readonly onChange?: (tracks: readonly TimelineTrack[]) => void
  readonly onActionChange?: (action: TimelineDragState['state']) => void
}

const nameElement = ({ element }: TimelineContentProps) => `Element ${element.id}`
const noBackdrops: readonly TimelineBackdrop[] = []

/** Rows of elements over time, which are moved and trimmed by hand. */
export function NewTimeline(props: NewTimelineProps) {
  const { tracks, pxPerSec, elementHeight, backdrops = noBackdrops, allowDropOnNewTrack = false } = props
  const { packed, maxTotalDuration, minElementDuration, isConfined = false, scrollContainer } = props
  const { snapTimes = () => (maxTotalDuration === undefined ? [0] : [0, maxTotalDuration]) } = props
  const limits = useMemo<TimelineLimits>(
    () => ({ packed, maxTotalDuration, minElementDuration, isConfined }),
    [packed, maxTotalDuration, minElementDuration, isConfined],
  )
  const block = useDrawnElement<HTMLDivElement>()
  const zeroX = () => block.current.getBoundingClientRect().left
  const [drag, send] = useTimelineDrag(
    { tracks, pxPerSec, snapTimes, allowDropOnNewTrack, isConfined, zeroX },
    (dropped) => {
      const next = commitTimelineDrag(tracks, dropped, limits)
      if (!isSameList(tracks, next, isSameTimelineTrack)) props.onChange?.(next)
    },
    scrollContainer,
  )
  const { state } = drag
  const tell = useStableCallback(props.onActionChange)
  useEffect(() => tell?.(state), [state, tell])
  const context = useContextValue(props, state, send)
  const shown = useMemo(() => tracksDuringDrag(tracks, drag, limits), [tracks, drag, limits])

  const newRow = tracks.length
  const aim = (event: PointerEvent) => {
    const place = rowUnder(event, newRow)
    if (!place) return
    const { trackIndex, part } = place
    send({ type: 'videoTrackPointerMove', trackIndex, position: allowDropOnNewTrack ? part : 'middle' })
  }
  const cancel = () => send({ type: 'pointerCancel' })
  /** An element is let go above and below its row. Who leaves it at its beginning or end wants to go that far. */
  const leaveRow = ({ clientY, currentTarget }: PointerEvent) => {
    const { top, bottom } = currentTarget.getBoundingClientRect()
    if (clientY < top || clientY >= bottom) cancel()
  }
  let nextTop = 0
  return (
    <TimelineContext value={context}>
      <div
        ref={block}
        className={styles.block}
        onPointerMove={state === 'idle' ? undefined : aim}
        onPointerCancel={cancel}
        onPointerLeave={isConfined ? leaveRow : undefined}
      >
        <TimelineBackdrops backdrops={backdrops} tracks={shown} look="className" />
        {shown.map((track, index) => {
          const height = track.height ?? elementHeight
          const top = nextTop
          nextTop += height
          return (
            <TimelineRow
              key={track.id}
              track={applyDragStateToTrack(track, drag, 'dragging', limits, tracks)}
              index={index}
              height={height}
              top={top}
              className={props.getTrackClassName?.(track)}
              drag={rowDuringDrag(tracks, drag, index)}
            />
          )
        })}
        <TimelineBackdrops backdrops={backdrops} tracks={shown} look="overlayClassName" />
        {allowDropOnNewTrack && (
          <div
            data-row={newRow}
            className={classNames(styles.newRow, isTrackDropTarget(tracks, drag, newRow) && styles.dropping)}
            style={{ gridRow: newRow + 1 }}
          />
        )}
        {(state === 'moving' || state === 'trimming') &&
          tracks.map(({ id }, index) => (
            <div key={id} data-row={index} className={styles.target} style={{ gridRow: index + 1 }} />
          ))}
        {drag.state === 'moving' && (
          <DraggedElement drag={drag} tracks={tracks} elementHeight={elementHeight} isConfined={isConfined} />
        )}
      </div>
    </TimelineContext>
  )
}
NewTimeline.displayName = 'designsystem/NewTimeline'

function useContextValue(
  { pxPerSec, scrollContainer, renderContent = nameElement, renderElementSeam }: NewTimelineProps,
  state: TimelineDragState['state'],
  send: TimelineContextValue['send'],
): TimelineContextValue {
  const sight = useMemo(() => (scrollContainer ? new ElementSight(scrollContainer) : undefined), [scrollContainer])
  useEffect(() => () => sight?.dispose(), [sight])
  // The window hears of releases first: those on nodes that stop them are sent on to it.
  const onRelease = useStableCallback((event: globalThis.PointerEvent) => {
    if (state === 'idle') return
    event.stopPropagation()
    window.dispatchEvent(new PointerEvent('pointerup', { clientX: event.clientX, clientY: event.clientY }))
  })
  return useMemo(
    () => ({ pxPerSec, sight, send, onRelease, renderContent, renderElementSeam }),
    [pxPerSec, sight, send, onRelease, renderContent, renderElementSeam],
  )
}

/** @param newRow The place for a new row, which has no parts. */
function rowUnder({ target, clientY }: PointerEvent, newRow: number) {
  const row = (target as Element).closest<HTMLElement>('[data-row]')
  if (!row) return undefined
  const { top, height } = row.getBoundingClientRect()
  const trackIndex = Number(row.dataset.row)
  const share = trackIndex === newRow ? 0 : (clientY - top) / height
  return { trackIndex, part: share <= 0.1 ? 'top' : share >= 0.9 ? 'bottom' : 'middle' } as const
}
