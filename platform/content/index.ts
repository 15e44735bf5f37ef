export { clothColors } from './clothColors'
export { samplePicture } from './samplePicture'
export { servedContent } from './servedContent'
export { fontFileName, installedFont, type ShippedTypeface, shippedTypefaces, subFamilyOf } from './typefaces'
