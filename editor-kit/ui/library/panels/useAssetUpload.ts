import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { replacePanelId, type UploadItem, useFilesOfTypes, useUploadHandler } from 'editor-kit/ui/frame'
import type { UploadFiles } from '../uploads/LocalSourceUpload'

/** What becomes of a file that is put into a panel: it is kept, and in the replace panel used at once. */
export const uploadUse = (panelId: string): Pick<UploadItem, 'applyAssetAfterUpload' | 'applyAssetTarget'> =>
  panelId === replacePanelId
    ? { applyAssetAfterUpload: true, applyAssetTarget: 'replace' }
    : { applyAssetAfterUpload: false }

/** Whatever the person picks in spite of the dialog, a source gets what it can show. */
export function useAssetUpload(panelId: string): readonly [upload: UploadFiles] {
  const { asset } = useEditorEngine()
  const { uploadHandler } = useUploadHandler()
  const filesOfTypes = useFilesOfTypes()
  return [
    async (files, { sourceId, group }) => {
      const types = asset.getSupportedMimeTypes(sourceId)
      const accepted = types.length === 0 ? files.map((file) => ({ file })) : await filesOfTypes(files, types)
      const items = accepted.map(({ file }) => ({ file, addToAssetSource: { sourceId, group }, ...uploadUse(panelId) }))
      await uploadHandler()(items)
    },
  ]
}
