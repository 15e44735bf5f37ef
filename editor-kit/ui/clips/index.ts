/** Time on a page: the engine's clips as plain records, and what may be done with them. */
export { MIN_CLIP_DURATION } from './clipDuration'
export {
  collapseEmptyGroups,
  getAbsoluteTimeRange,
  getMaxDurationWithinGroups,
  refitEnclosingGroups,
  refitGroupTimeRanges,
} from './groups/groupTimes'
export { hasAnimatedProperties } from './groups/hasAnimatedProperties'
export { findVideoFill, mayChangeMedium, mediumOf } from './medium'
export { moveBlockToNewTrack } from './operations/moveBlockToNewTrack'
export { splitCaptionAt } from './operations/splitCaptionAt'
export {
  canHaveTransition,
  getNextClip,
  getTransitionClips,
  getTransitionOverlap,
  hasTransition,
} from './transitions/transitions'
export {
  applyTransitionHalves,
  shrinkByTransitionHalves,
  syncClipOffsetsWithTransitions,
  type TransitionHalves,
  transitionHalvesByElement,
} from './transitions/transitionTimes'
