export { ShortcutScope } from './ShortcutScope'
export { useFocusActions } from './useFocusActions'
