export { servedContent } from './servedContent'
export { fontFileName, type ShippedTypeface, shippedTypefaces, typefaceNamed } from './typefaces'
