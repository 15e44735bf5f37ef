/** The asset library: what it offers, how it is browsed, and how its assets come into the design. */
export { addDefaultAssetLibraryEntries } from './entries/addDefaultAssetLibraryEntries'
export type { AssetSourcePlugin } from './sources/AssetSourcePlugin'
export * from './sources/contentSources'
export { ImageColorsAssetSource } from './sources/image-colors/ImageColorsAssetSource'
export { UploadAssetSources, type UploadSourceOptions } from './sources/UploadAssetSources'
