export { builtPages } from './server/builtPages'
export type { PageSource } from './server/PageSource'
export { type HostSettings, settingsFrom } from './settings'
export { type RunningHost, startHost } from './startHost'
