export { servedContent } from './servedContent'
export { type ShippedTypeface, shippedTypefaces, typefaceNamed } from './typefaces'
