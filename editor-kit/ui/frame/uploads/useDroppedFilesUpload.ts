import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { detectMimeType } from 'editor-kit/ui/files'
import { useUploadableSources } from './useUploadableSources'
import { type UploadItem, useUploadHandler } from './useUploadHandler'

interface TypedFile {
  readonly file: File
  readonly type: string
}

/** Those of the files whose content is of one of the types. Names say nothing. */
export async function filterFilesByMimeType(
  files: readonly File[],
  mimeTypes: readonly string[],
): Promise<readonly TypedFile[]> {
  const typed = await Promise.all(files.map(async (file) => ({ file, type: (await detectMimeType(file)) ?? '' })))
  return typed.filter(({ type }) => mimeTypes.includes(type))
}

/** Puts dropped files into the first source that takes their type, and into the design unless they are only to be kept. */
export function useDroppedFilesUpload(
  use: Pick<UploadItem, 'applyAssetAfterUpload' | 'applyAssetTarget'> = { applyAssetAfterUpload: true },
): (files: readonly File[]) => Promise<void> {
  const { ui } = useEditorSDK()
  const { sourcesSupportedMimeTypes: sources, allSupportedMimeTypes } = useUploadableSources()
  const { uploadHandler, uploadEnabled, uploadOptions } = useUploadHandler(allSupportedMimeTypes)
  return async (files) => {
    if (files.length === 0 || !uploadEnabled) return
    const accepted = await filterFilesByMimeType(files, uploadOptions.supportedMimeTypes ?? allSupportedMimeTypes)
    if (accepted.length === 0) {
      ui.showNotification({ type: 'error', message: 'warning.invalidType' })
      return
    }
    const items = accepted.map(({ file, type }): UploadItem => {
      const source = [...sources].find(([, types]) => types.includes(type))
      return { file, addToAssetSource: source && { sourceId: source[0] }, ...use }
    })
    await uploadHandler()(items)
  }
}
