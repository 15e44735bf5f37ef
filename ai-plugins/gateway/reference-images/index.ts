/** Pictures that go with a prompt, for the kinds whose models take them. */
export { ImageUrl, type ImageUrlOptions } from './ImageUrl'
export { picturePrompt } from './picturePrompt'
export { referenceImageAttachments } from './referenceImageAttachments'
export { firstPicture, uploadLocalPictures, uploadLocalUri } from './uploads'
