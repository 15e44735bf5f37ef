/** A page in time: its controls, and what its clips offer. */
export { type ClipContextMenuValue, ClipOptionsMenu, useClipContextMenu } from './clip-menu/ClipContextMenu'
export { LoopToggle, PlaybackInfo, PlayPauseButton } from './controls/playback'
export { useIsNarrow as useIsTimelineControlsNarrow } from './controls/TimelineControlsContext'
export { TimelineSplitButton } from './controls/TimelineSplitButton'
export { VideoTimelineControls } from './controls/VideoTimelineControls'
export { TimelineToggle, TimelineZoom } from './controls/viewControls'
