export { SectionMoreButton } from './SectionMoreButton'
export { TypefaceListView, type TypefaceListViewProps } from './TypefaceListView'
export { fontKey, type ListedTypeface, sortFontVariants, type TypefaceFont, type TypefaceSelection } from './typefaces'
