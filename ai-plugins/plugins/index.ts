/** The AI plugins of an editor. `AiApps` adds them all. */
export * from './apps'
export * from './image'
export * from './sticker'
