export { KeyboardShortcut } from './KeyboardShortcut'
