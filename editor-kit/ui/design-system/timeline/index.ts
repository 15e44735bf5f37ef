export { TimelineClip } from './TimelineClip'
export { TimelinePlayHead } from './TimelinePlayHead'
export { TimelineOverlay, TimelineRuler } from './TimelineRuler'
export * from './tracks'
