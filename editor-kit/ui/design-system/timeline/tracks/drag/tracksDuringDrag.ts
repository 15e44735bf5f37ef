/*
 * Shows spanning elements at their new size during a drag by committing it to a throwaway preview
 * and copying back only what the reconciliation changed. The dragged element and its neighbours
 * otherwise keep their present times in the result.
 */
import { dequal } from 'dequal'
import { reconcileTimelineCovers } from '../reconcileTimelineCovers'
import type { TimelineTrack } from '../TimelineTrack'
import { commitTimelineDrag, type TimelineLimits } from './commitTimelineDrag'
import type { TimelineDragState } from './TimelineDragState'

/** Elements that span others follow them while they are still being dragged. */
export function tracksDuringDrag(
  tracks: readonly TimelineTrack[],
  drag: TimelineDragState,
  limits: TimelineLimits,
): readonly TimelineTrack[] {
  const spans = tracks.some(({ elements }) => elements.some(({ covers }) => covers))
  if (drag.state === 'idle' || !spans) return tracks
  const preview = commitTimelineDrag(tracks, drag, limits)
  // Compared by identity: the reconciliation makes new objects just for what it places.
  const before = new Set(preview.flatMap(({ elements }) => elements))
  const refitted = new Map(
    reconcileTimelineCovers(tracks, preview, drag.elementId)
      .flatMap(({ elements }) => elements)
      .filter((element) => !before.has(element))
      .map((element) => [element.id, element]),
  )
  if (refitted.size === 0) return tracks
  // Matching by id works even where the preview has reordered the rows.
  return tracks.map((track) => {
    const elements = track.elements.map((element) => refitted.get(element.id) ?? element)
    return dequal(elements, track.elements) ? track : { ...track, elements }
  })
}
