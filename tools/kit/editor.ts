/** `editor.js`: the design editor for a page, and the sources that fill its library. */
export { TrelvoEngine } from 'editor-kit'
export type * from 'editor-kit/module'
export * from 'editor-kit/ui/editor'
export type { BuilderRenderContext } from 'editor-kit/ui/frame'
export {
  BlurAssetSource,
  CaptionStylesAssetSource,
  ColorPaletteAssetSource,
  CropPresetsAssetSource,
  EffectsAssetSource,
  FiltersAssetSource,
  ImageColorsAssetSource,
  PagePresetsAssetSource,
  StickerAssetSource,
  TextAssetSource,
  TextComponentAssetSource,
  TypefaceAssetSource,
  UploadAssetSources,
  VectorShapeAssetSource,
} from 'editor-kit/ui/library'
