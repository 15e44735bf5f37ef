/** The person's own files: which type they have, where they are kept, how they are picked, shown and given back. */
export { cleanupOpfsUploads } from './cleanupOpfsUploads'
export { createFileUri } from './createFileUri'
export { createLocalUploadAsset, type LocalUploadOptions } from './createLocalUploadAsset'
export { detectMimeType } from './detectMimeType'
export { extensionForMimeType, isOpfsEligibleMimeType, mimeTypeAliases, mimeTypeExtensions } from './mimeTypes'
export { type FileForms, openFilePicker } from './openFilePicker'
export { saveDataAsFile } from './saveDataAsFile'
export { storeUploadInOpfs } from './storeUploadInOpfs'
