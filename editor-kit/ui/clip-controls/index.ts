/** What a selected clip, sound or animated element offers to bars, menus and inspectors. */
export { AnimationSubInspector } from './animation/AnimationSubInspector'
export { TransitionSubInspector } from './animation/TransitionSubInspector'
export { CaptionPanel } from './captions/CaptionPanel'
export { addCaption, mergeCaptionWithPrevious } from './captions/captionEdits'
export { registerCaptionPanelComponents } from './captions/captionParts'
export { PlaybackSpeedControl } from './speed/PlaybackSpeedControl'
export { TrimInspector } from './trim'
export { VolumeControl } from './volume/VolumeControl'
