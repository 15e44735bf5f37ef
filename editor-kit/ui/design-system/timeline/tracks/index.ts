export { NewTimeline, type NewTimelineProps, type TimelineBackdrop } from './NewTimeline'
export { reconcileTimelineCovers } from './reconcileTimelineCovers'
export type { TimelineContentProps, TimelineSeamProps } from './TimelineContext'
export {
  isSameTimelineElement,
  isSameTimelineTrack,
  type TimelineElement,
  type TimelineElementId,
  type TimelineTrack,
} from './TimelineTrack'
