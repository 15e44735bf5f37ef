export { SectionMoreButton, type SectionMoreButtonProps } from './SectionMoreButton'
export { TypefaceListView, type TypefaceListViewProps, TypefaceVariantList } from './TypefaceListView'
export {
  fontKey,
  fontWeightNumber,
  type ListedTypeface,
  sortFontVariants,
  type TypefaceFont,
  type TypefaceSelection,
  typefaceLabelStyle,
} from './typefaces'
export { type ResolveFontUri, TypefaceFontLoader, useFontFaceLoader } from './useFontFaceLoader'
