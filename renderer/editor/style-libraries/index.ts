/** What a design's style and the installed packs bring into the editor's asset library. */
export type { StyleLibraries } from './assets/StyleLibraries'
export { EditorLibraries } from './EditorLibraries'
export { useTabStyle } from './useTabStyle'
