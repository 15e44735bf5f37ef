/** What a design's style and the installed packs bring into the editor's asset library. */
export type { StyleLibraries } from './assets/StyleLibraries'
export { installPackLibraries, type PackLibrariesHandle, packSourcesOf } from './installPackLibraries'
export { installStyleLibraries, type StyleLibrariesHandle } from './installStyleLibraries'
export { useTabStyle } from './useTabStyle'
