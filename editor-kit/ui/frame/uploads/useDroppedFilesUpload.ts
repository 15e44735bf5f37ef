import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { typeOnceIn } from 'editor-kit/ui/files'
import { useUploadableSources } from './useUploadableSources'
import { type UploadItem, useUploadHandler } from './useUploadHandler'

interface TypedFile {
  readonly file: File
  readonly type: string
}

/** Those of the files whose content is of one of the types. Names say nothing. */
async function filterFilesByMimeType(files: readonly File[], mimeTypes: readonly string[]): Promise<TypedFile[]> {
  const typed = await Promise.all(files.map(async (file) => ({ file, type: await typeOnceIn(file) })))
  return typed.filter(({ type }) => mimeTypes.includes(type))
}

/** The same, but the person is told when there are none. */
export function useFilesOfTypes(): typeof filterFilesByMimeType {
  const { ui } = useEditorSDK()
  return async (files, mimeTypes) => {
    const accepted = await filterFilesByMimeType(files, mimeTypes)
    if (accepted.length === 0) ui.showNotification({ type: 'error', message: 'warning.invalidType' })
    return accepted
  }
}

/** Puts dropped files into the first source that takes their type, and into the design unless they are only to be kept. */
export function useDroppedFilesUpload(
  use: Pick<UploadItem, 'applyAssetAfterUpload' | 'applyAssetTarget'> = { applyAssetAfterUpload: true },
): (files: readonly File[]) => Promise<void> {
  const filesOfTypes = useFilesOfTypes()
  const { sourcesSupportedMimeTypes: sources, allSupportedMimeTypes } = useUploadableSources()
  const { uploadHandler, uploadEnabled, uploadOptions } = useUploadHandler(allSupportedMimeTypes)
  return async (files) => {
    if (files.length === 0 || !uploadEnabled) return
    const accepted = await filesOfTypes(files, uploadOptions.supportedMimeTypes ?? allSupportedMimeTypes)
    const items = accepted.map(({ file, type }): UploadItem => {
      const source = [...sources].find(([, types]) => types.includes(type))
      return { file, addToAssetSource: source && { sourceId: source[0] }, ...use }
    })
    await uploadHandler()(items)
  }
}
