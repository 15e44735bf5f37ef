import { dequal } from 'dequal'
import { type ReactNode, useEffect, useMemo, useReducer, useRef } from 'react'
import { classNames } from '../../react/classNames'
import { useStableCallback } from '../../react/useStableCallback'
import { commitTimelineDrag, type TimelineLimits } from './commitTimelineDrag'
import { isTrackDropTarget } from './dropPlaces'
import { reconcileTimelineCovers } from './reconcileTimelineCovers'
import styles from './Timeline.module.css'
import {
  type TimelineContentProps,
  TimelineContext,
  type TimelineContextValue,
  type TimelineSeamProps,
} from './TimelineContext'
import { idle, type TimelineDragState } from './TimelineDragState'
import { TimelineRow } from './TimelineRow'
import { endOf, isSameTimelineTrack, type TimelineElementId, type TimelineTrack } from './TimelineTrack'
import { type TimelineDragEvent, timelineDragReducer } from './timelineDragReducer'

/** Marks the time of an element behind the rows that belong to it. */
export interface TimelineBackdrop {
  readonly elementId: TimelineElementId
  readonly firstTrack: number
  readonly lastTrack: number
  readonly className: string
  /** For the same place once more, over the rows. */
  readonly overlayClassName?: string
}

export interface NewTimelineProps extends TimelineLimits {
  readonly tracks: readonly TimelineTrack[]
  readonly pxPerSec: number
  readonly elementHeight: number
  readonly backdrops?: readonly TimelineBackdrop[]
  readonly getTrackClassName?: (track: TimelineTrack) => string | undefined
  /** Elements may get a row of their own. */
  readonly allowDropOnNewTrack?: boolean
  /** Of the scrolling box around, so that scrolling takes a dragged element along. */
  readonly scrollXOffset?: number
  /** Times worth meeting, asked for at each press. */
  readonly snapTimes?: () => readonly number[]
  readonly renderContent?: (props: TimelineContentProps) => ReactNode
  readonly renderElementSeam?: (props: TimelineSeamProps) => ReactNode
  /** Gets all rows after a gesture that has changed some. */
  readonly onChange?: (tracks: readonly TimelineTrack[]) => void
  readonly onActionChange?: (action: TimelineDragState['state']) => void
}

const nameElement = ({ element }: TimelineContentProps) => `Element ${element.id}`

/** Rows of elements over time, which are moved and trimmed by hand. */
export function NewTimeline(props: NewTimelineProps) {
  const { tracks, pxPerSec, elementHeight, backdrops = [], allowDropOnNewTrack = false, scrollXOffset = 0 } = props
  const { packed, maxTotalDuration, minElementDuration, renderContent = nameElement, renderElementSeam } = props
  const { snapTimes = () => (maxTotalDuration === undefined ? [0] : [0, maxTotalDuration]) } = props
  const limits: TimelineLimits = { packed, maxTotalDuration, minElementDuration }
  const reduce = timelineDragReducer({ tracks, pxPerSec, snapTimes, allowDropOnNewTrack, scrollXOffset })
  const [dragState, updateState] = useReducer(
    (drag: TimelineDragState, event: TimelineDragEvent) => reduce(drag, event),
    idle,
  )
  const { state } = dragState
  useFollowedDrag(dragState, updateState, () => {
    const next = commitTimelineDrag(tracks, dragState, limits)
    const changed = dragState.state === 'idle' ? next : reconcileTimelineCovers(tracks, next, dragState.elementId)
    const isSame =
      changed.length === tracks.length && changed.every((track, at) => isSameTimelineTrack(track, tracks[at]!))
    if (!isSame) props.onChange?.(changed)
  })
  const tell = useStableCallback(props.onActionChange)
  useEffect(() => tell?.(state), [state, tell])
  useEffect(() => updateState({ type: 'tracksChanged' }), [tracks])

  const shown = useMemo(() => shownTracks(tracks, dragState, limits), [tracks, dragState])
  // The window hears of releases first: those on nodes that stop them are sent on to it.
  const onRelease = useStableCallback((event: PointerEvent) => {
    if (state === 'idle') return
    event.stopPropagation()
    window.dispatchEvent(new PointerEvent('pointerup', { clientX: event.clientX, clientY: event.clientY }))
  })
  const context: TimelineContextValue = {
    ...limits,
    pxPerSec,
    elementHeight,
    tracks,
    dragState,
    updateState,
    onRelease,
    allowDropOnNewTrack,
    renderContent,
    renderElementSeam,
  }
  const backdrop = (look: 'className' | 'overlayClassName') =>
    backdrops.map((each) => {
      const element = shown.flatMap(({ elements }) => elements).find(({ id }) => id === each.elementId)
      if (!element || !each[look]) return null
      const style = {
        gridRow: `${each.firstTrack + 1} / ${each.lastTrack + 2}`,
        left: element.start * pxPerSec,
        width: element.duration * pxPerSec,
      }
      return <div key={`${look} ${each.elementId}`} className={classNames(styles.backdrop, each[look])} style={style} />
    })
  const newRow = tracks.length
  return (
    <TimelineContext value={context}>
      <div className={styles.block} onPointerCancel={() => updateState({ type: 'pointerCancel' })}>
        {backdrop('className')}
        {shown.map((track, index) => (
          <TimelineRow key={track.id} track={track} index={index} className={props.getTrackClassName?.(track)} />
        ))}
        {backdrop('overlayClassName')}
        {allowDropOnNewTrack && (
          <div
            className={classNames(styles.newRow, isTrackDropTarget(tracks, dragState, newRow) && styles.dropping)}
            style={{ gridRow: newRow + 1 }}
            onPointerMove={() => updateState({ type: 'videoTrackPointerMove', trackIndex: newRow, position: 'top' })}
          />
        )}
        <DraggedElement {...context} />
      </div>
    </TimelineContext>
  )
}
NewTimeline.displayName = 'designsystem/NewTimeline'

/** Elements that span others follow them while they are still being dragged. */
function shownTracks(tracks: readonly TimelineTrack[], drag: TimelineDragState, limits: TimelineLimits) {
  const spans = tracks.some(({ elements }) => elements.some(({ covers }) => covers))
  if (drag.state === 'idle' || !spans) return tracks
  const preview = commitTimelineDrag(tracks, drag, limits)
  const before = new Set(preview.flatMap(({ elements }) => elements))
  const refitted = new Map(
    reconcileTimelineCovers(tracks, preview, drag.elementId)
      .flatMap(({ elements }) => elements)
      .filter((element) => !before.has(element))
      .map((element) => [element.id, element]),
  )
  if (refitted.size === 0) return tracks
  return tracks.map((track) => {
    const elements = track.elements.map((element) => refitted.get(element.id) ?? element)
    return dequal(elements, track.elements) ? track : { ...track, elements }
  })
}

/** Follows the pointer wherever it goes until it is let go, which counts once. */
function useFollowedDrag(
  drag: TimelineDragState,
  updateState: (event: TimelineDragEvent) => void,
  commit: () => void,
): void {
  const isActive = drag.state !== 'idle'
  const isCommitted = useRef(false)
  const release = useStableCallback(() => {
    if (!isCommitted.current && (drag.state === 'moving' || drag.state === 'trimming')) commit()
    isCommitted.current = true
    updateState({ type: 'pointerUp' })
  })
  useEffect(() => {
    if (!isActive) return
    isCommitted.current = false
    const ended = new AbortController()
    const move = ({ clientX, clientY }: PointerEvent) => updateState({ type: 'pointerMove', clientX, clientY })
    window.addEventListener('pointermove', move, ended)
    window.addEventListener('pointerup', release, ended)
    // A finger's gesture may be taken over anywhere.
    window.addEventListener('pointercancel', () => updateState({ type: 'pointerCancel' }), ended)
    return () => ended.abort()
  }, [isActive, release, updateState])
}

function DraggedElement({ tracks, dragState: drag, pxPerSec, elementHeight, renderContent }: TimelineContextValue) {
  if (drag.state !== 'moving') return null
  const track = tracks[drag.trackIndex]
  const element = track?.elements[drag.elementIndex]
  if (!element) return null
  const height = track.height ?? elementHeight
  const style = {
    height,
    width: element.duration * pxPerSec,
    left: drag.initialElementX + drag.deltaT * pxPerSec,
    top: drag.initialElementY + drag.currentMouseY - drag.initialMouseY,
  }
  return (
    <div className={styles.dragged} style={style}>
      {renderContent({
        element,
        timeBegin: element.start,
        timeEnd: endOf(element),
        pxPerSec,
        height,
        action: 'moving',
      })}
    </div>
  )
}
