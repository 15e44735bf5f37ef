/**
 * What bars, panels and inspectors are made with: the undo step of a gesture, the ways to declare what they hold, who may do what,
 * and how files come in.
 */
export * from './areas'
export * from './builders'
export * from './canvas-menu'
export * from './color-selection'
export type { CustomIconSource } from './custom-icon'
export * from './editor-config'
export * from './focus'
export * from './hosts'
export * from './inspector-parts'
export * from './interface-events'
export { CanvasState, useFirstPicture } from './loading-view'
export * from './panel'
export * from './permissions'
export * from './recorded-edits'
export * from './registered-sources'
export * from './replacement'
export * from './resolved-uris'
export * from './thumbnails'
export * from './uploads'
