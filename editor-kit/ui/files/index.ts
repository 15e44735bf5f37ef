export { detectMimeType } from './detectMimeType'
export { extensionForMimeType, isOpfsEligibleMimeType, mimeTypeAliases, mimeTypeExtensions } from './mimeTypes'
export { storeUploadInOpfs } from './storeUploadInOpfs'
