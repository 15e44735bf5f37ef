import type { TimelineElementId, TimelineTrack } from '../TimelineTrack'
import { isMoving, type TimelineDragState } from './TimelineDragState'

interface Place {
  readonly start: number
  readonly duration: number
}

/** What a row shows of the drag that goes on. */
export interface RowDuringDrag {
  readonly dragged?: { readonly id: TimelineElementId; readonly action: TimelineDragState['state'] }
  /** Where the dragged element was, or will be. */
  readonly ghost?: Place
  /** From this element on, the others make so many seconds of room. */
  readonly room?: { readonly from: number; readonly seconds: number }
  /** A new row would come to stand above this one. */
  readonly isDropTarget?: boolean
}

const untouched: RowDuringDrag = {}

export function rowDuringDrag(tracks: readonly TimelineTrack[], drag: TimelineDragState, index: number): RowDuringDrag {
  if (drag.state === 'idle') return untouched
  const isSource = drag.trackIndex === index
  const makesRoom = isMoving(drag) && drag.insertMode === 'element' && drag.toTrackIndex === index
  return {
    dragged: isSource ? { id: drag.elementId, action: drag.state } : undefined,
    ghost: ghostPlace(tracks, drag, index),
    room:
      makesRoom && drag.dropOverflow !== 0 ? { from: drag.dropElementIndex, seconds: drag.dropOverflow } : undefined,
    isDropTarget: isTrackDropTarget(tracks, drag, index),
  }
}

/** Whether the only element of a row is put beside its own row, which changes nothing. */
function staysAlone(tracks: readonly TimelineTrack[], drag: TimelineDragState): boolean {
  if (!isMoving(drag) || tracks[drag.trackIndex]?.elements.length !== 1) return false
  return drag.toTrackIndex === drag.trackIndex || drag.toTrackIndex === drag.trackIndex + 1
}

export const isTrackDropTarget = (tracks: readonly TimelineTrack[], drag: TimelineDragState, index: number): boolean =>
  isMoving(drag) && drag.insertMode === 'track' && drag.toTrackIndex === index && !staysAlone(tracks, drag)

function ghostPlace(tracks: readonly TimelineTrack[], drag: TimelineDragState, index: number): Place | undefined {
  if (drag.state === 'trimming' && drag.trackIndex === index)
    return { start: drag.elementStart, duration: drag.elementDuration }
  if (drag.state !== 'moving') return undefined
  const place = { start: drag.dropStart, duration: drag.elementDuration }
  if (drag.insertMode === 'track') return drag.trackIndex === index && staysAlone(tracks, drag) ? place : undefined
  const typeId = tracks[index]?.typeId
  const suits = !typeId || !drag.sourceTypeId || typeId === drag.sourceTypeId
  return drag.toTrackIndex === index && suits ? place : undefined
}
