/** The AI plugins of an editor. `AiApps` adds them all. */
export * from './apps'
export * from './audio'
export * from './image'
export * from './sticker'
export * from './text'
export * from './video'
