/** Time on a page: the engine's clips as plain records, and what may be done with them. */
export { MIN_CLIP_DURATION } from './clipDuration'
export { collapseEmptyGroups, getAbsoluteTimeRange, refitEnclosingGroups } from './groups/groupTimes'
export { findVideoFill, mayChangeMedium, mediumOf } from './medium'
export { moveClipToAdjacentTrack, moveClipToNewTrack } from './operations/changeRow'
export { changeSpeed } from './operations/changeSpeed'
export { getClipsOfRow, keepStarts } from './operations/keepStarts'
export { moveBlockToNewTrack } from './operations/moveBlockToNewTrack'
export { insertPushClip, nudgeClipToFreeGap } from './operations/moveInTime'
export { splitCaptionAt } from './operations/splitCaptionAt'
export { canSplitAt, splitClipAt } from './operations/splitClipAt'
export { trimClipEdgeByStep } from './operations/trimClipEdgeByStep'
export { type ClipElement, type ClipRow, frontFirst } from './rows/ClipRow'
export { ancestorGroupsOf, type ExpandedGroup, expandGroupRows } from './rows/groupRows'
export { pageTimelineTracks, snapshotTimeline } from './rows/readRows'
export { applyTimelineDiff, writeTimelineTracks } from './rows/writeRows'
export { getShownTimeRange } from './transitions/clipsAround'
export { realRows } from './transitions/realRows'
export { shownRows } from './transitions/shownRows'
export {
  canHaveTransition,
  getNextClip,
  getTransitionClips,
  getTransitionOverlap,
  hasTransition,
} from './transitions/transitions'
