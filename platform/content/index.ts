export { clothColors } from './clothColors'
export { samplePicture } from './samplePicture'
export { samplesFolder, servedContent } from './servedContent'
export { fontFileName, installedFont, type ShippedTypeface, shippedTypefaces, typefaceNamed } from './typefaces'
