/** The asset library: what it offers, how it is browsed, and how its assets come into the design. */

export { assetDragState } from './cards/drag/assetDragState'
export { ColorLibrary } from './colors/ColorLibrary'
export { addDefaultAssetLibraryEntries } from './entries/addDefaultAssetLibraryEntries'
export { AssetLibraryPanel } from './panels/AssetLibraryPanel'
export { LibraryView } from './panels/LibraryView'
export { ReplacePanel } from './panels/ReplacePanel'
export { UploadModal } from './panels/UploadModal'
export * from './sources/contentSources'
export { ImageColorsAssetSource } from './sources/image-colors/ImageColorsAssetSource'
export { UploadAssetSources } from './sources/UploadAssetSources'
