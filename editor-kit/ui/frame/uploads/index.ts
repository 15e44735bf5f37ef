/** How files of the person's come into the editor, and how that is told. */
export { DropLayer } from './DropLayer'
export {
  type UploadActions,
  UploadProvider,
  type UploadState,
  useUploadActions,
  useUploadState,
} from './UploadProvider'
export { useDraggedTypes } from './useDraggedTypes'
export { filterFilesByMimeType, useDroppedFilesUpload } from './useDroppedFilesUpload'
export { useUploadableSources } from './useUploadableSources'
export { type UploadItem, useUploadAction, useUploadHandler } from './useUploadHandler'
