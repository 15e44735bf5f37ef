/** What the interface knows of designs beside the engine's own API: units, tracks and groups, guides, modes. */
export {
  isAudioBlock,
  isAudioTrack,
  isCaptionBlock,
  isCaptionTrack,
  isGroupBlock,
  isPageBlock,
  isTextBlock,
  isTrackBlock,
  isVisualBlock,
  isVisualTrack,
  isWrittenBlock,
} from './blockKinds'
export { isGreaterWithTolerance, isLooping, setDurationAndClampTrim } from './clipDuration'
export * from './colors'
export { fillOf, fillTypeOf, hasMediaFill, mediumFileIn } from './fills'
export { formatDuration } from './formatDuration'
export { getGroupArrangeState } from './getGroupArrangeState'
export * from './gradients'
export { isAtStackEdge } from './isAtStackEdge'
export { pageOf } from './pageOf'
export { bleedMarginForUnit, fontSizes, pixelScales, resolutions } from './presetValues'
export { clampBetween, wrapToRange } from './ranges'
export {
  isDesignCapableMode,
  isLegacyDesignMode,
  isLegacyVideoMode,
  isModeUnrestricted,
  isVideoCapableMode,
  usesLegacySceneModeChecks,
} from './sceneModes'
export { getScreenZoomLevel, maxZoomLevel, minZoomLevel, setScreenZoomLevel } from './screenZoom'
export { siblingsOf } from './siblingsOf'
export { canToggleTextMark, hasTextMark, type TextMark } from './textMarks'
export {
  createBackgroundTrack,
  getPageDurationSourceTrack,
  getParentTrack,
  insertAfterLeadingAudio,
  isInBackgroundTrack,
  removeEmptyTracks,
  stopAllPagePlayback,
} from './tracks'
export { convertDesignUnit, convertLengthUnit, formatMeasure, getUnitSuffix, perInch } from './units'
