/** A page in time: its rows of clips, the controls above them, and what the menu of a clip does. */
export { type ClipContextMenuValue, ClipOptionsMenu, useClipContextMenu } from './clip-menu/ClipContextMenu'
export {
  canRestackClip,
  changePlaces,
  neighbourOf,
  restackClip,
  turnIntoClip,
  turnIntoOverlay,
} from './clip-menu/clipPlaces'
export { LoopToggle, PlaybackInfo, PlayPauseButton } from './controls/playback'
export { useIsNarrow as useIsTimelineControlsNarrow } from './controls/TimelineControlsContext'
export { TimelineSplitButton } from './controls/TimelineSplitButton'
export { TimelineToggle, TimelineZoom } from './controls/viewControls'
export { VideoTimelineRoot } from './view/VideoTimelineRoot'
