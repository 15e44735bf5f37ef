/** How files of the person's come into the editor, and how that is told. */
export { DropLayer } from './DropLayer'
export { UploadProvider, useUploadActions, useUploadState } from './UploadProvider'
export { useDraggedTypes } from './useDraggedTypes'
export { useDroppedFilesUpload, useFilesOfTypes } from './useDroppedFilesUpload'
export { type UploadItem, useUploadAction, useUploadHandler } from './useUploadHandler'
