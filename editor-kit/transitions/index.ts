/** What a transition between two neighbouring clips means: editing, timeline and playback all ask here. */
export {
  durationBefore,
  fullOverlap,
  isLaidTogether,
  overlapOf,
  passageBetween,
  type TimedClip,
  touchTolerance,
} from './passage'
