export { TimelineClip, type TimelineClipProps } from './TimelineClip'
export { TimelinePlayHead, type TimelinePlayHeadProps } from './TimelinePlayHead'
export { TimelineOverlay, TimelineRuler, type TimelineRulerProps } from './TimelineRuler'
export * from './tracks'
