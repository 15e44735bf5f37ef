export { ColorLibraryContext, type ColorLibraryProps } from './ColorLibraryContext'
export { ColorSelection, type ColorSelectionProps } from './ColorSelection'
export type { GradientSelection } from './FillSection'
export { useColorModeMismatch } from './useColorModeMismatch'
