export { fuzzyMatch, type Match } from './fuzzyMatch'
export { SearchField, type SearchFieldProps } from './SearchField'
export { useAcceleratingDebounce } from './useAcceleratingDebounce'
