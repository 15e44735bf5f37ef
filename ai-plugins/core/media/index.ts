/** Pictures and films as the core and the plugins read them. */
export { createVideoThumbnail } from './createVideoThumbnail'
export { enableForSingleImageBlock, getImageFillUri, hasImageFill } from './imageFills'
export { measureImageUri } from './measureImageUri'
export { readFile } from './objectAddress'
