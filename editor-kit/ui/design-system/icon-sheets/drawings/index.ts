export type { Drawing, Step } from './Drawing'
export { fileIcons } from './fileIcons'
export { generalIcons } from './generalIcons'
export { pluginIcons } from './pluginIcons'
