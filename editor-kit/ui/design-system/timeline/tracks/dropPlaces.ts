import { isMoving, type TimelineDragState } from './TimelineDragState'
import type { TimelineTrack } from './TimelineTrack'

interface Place {
  readonly start: number
  readonly duration: number
}

/** Whether the only element of a row is put beside its own row, which changes nothing. */
function staysAlone(tracks: readonly TimelineTrack[], drag: TimelineDragState): boolean {
  if (!isMoving(drag) || tracks[drag.trackIndex]?.elements.length !== 1) return false
  return drag.toTrackIndex === drag.trackIndex || drag.toTrackIndex === drag.trackIndex + 1
}

/** Whether a new row would come to stand above this one. */
export const isTrackDropTarget = (tracks: readonly TimelineTrack[], drag: TimelineDragState, index: number): boolean =>
  isMoving(drag) && drag.insertMode === 'track' && drag.toTrackIndex === index && !staysAlone(tracks, drag)

/** What is shown in a row as the place where the dragged element was, or will be. */
export function ghostPlace(
  tracks: readonly TimelineTrack[],
  drag: TimelineDragState,
  index: number,
): Place | undefined {
  if (drag.state === 'trimming' && drag.trackIndex === index)
    return { start: drag.elementStart, duration: drag.elementDuration }
  if (drag.state !== 'moving') return undefined
  const place = { start: drag.dropStart, duration: drag.elementDuration }
  if (drag.insertMode === 'track') return drag.trackIndex === index && staysAlone(tracks, drag) ? place : undefined
  const typeId = tracks[index]?.typeId
  const suits = !typeId || !drag.sourceTypeId || typeId === drag.sourceTypeId
  return drag.toTrackIndex === index && suits ? place : undefined
}
