export { NewTimeline, type NewTimelineProps } from './NewTimeline'
export { reconcileTimelineCovers } from './reconcileTimelineCovers'
export type { TimelineBackdrop } from './TimelineBackdrops'
export type { TimelineContentProps, TimelineSeamProps } from './TimelineContext'
export {
  isSameTimelineElement,
  isSameTimelineTrack,
  type TimelineElement,
  type TimelineElementId,
  type TimelineTrack,
} from './TimelineTrack'
