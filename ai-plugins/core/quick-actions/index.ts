/** What AI does to selected blocks: its menu, its runs, and results that can be looked at before they stay. */
export { createQuickActionCanvasMenu } from './createQuickActionCanvasMenu'
export type { QuickActionMenuOptions } from './menu/readMenuEntries'
export { showUndecided } from './run/awaitDecision'
export { quickActionIn } from './run/QuickActionMetadata'
