export { fuzzyMatch } from './fuzzyMatch'
export { SearchField } from './SearchField'
export { useAcceleratingDebounce } from './useAcceleratingDebounce'
