export { NewTimeline, type NewTimelineProps } from './NewTimeline'
export { reconcileTimelineCovers } from './reconcileTimelineCovers'
export type { TimelineContentProps, TimelineSeamProps } from './TimelineContext'
export type { TimelineElement, TimelineTrack } from './TimelineTrack'
