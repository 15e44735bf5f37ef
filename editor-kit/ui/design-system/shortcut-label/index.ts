export { detectOperatingSystem } from './detectOperatingSystem'
export { KeyboardShortcut } from './KeyboardShortcut'
