import { replacePanelId, type UploadItem, useUploadHandler } from 'editor-kit/ui/frame'
import type { UploadFiles } from '../uploads/LocalSourceUpload'

/** What becomes of a file that is put into a panel: it is kept, and in the replace panel used at once. */
export const uploadUse = (panelId: string): Pick<UploadItem, 'applyAssetAfterUpload' | 'applyAssetTarget'> =>
  panelId === replacePanelId
    ? { applyAssetAfterUpload: true, applyAssetTarget: 'replace' }
    : { applyAssetAfterUpload: false }

export function useAssetUpload(panelId: string): readonly [upload: UploadFiles] {
  const { uploadHandler } = useUploadHandler()
  return [
    (files, { sourceId, group }) =>
      uploadHandler()(
        files.map((file) => ({
          file,
          ...(sourceId && { addToAssetSource: { sourceId, group } }),
          ...uploadUse(panelId),
        })),
      ),
  ]
}
