export { builtPages } from './server/pages/builtPages'
export type { PageSource } from './server/pages/PageSource'
export { type HostSettings, settingsFrom } from './settings'
export { type RunningHost, startHost } from './startHost'
