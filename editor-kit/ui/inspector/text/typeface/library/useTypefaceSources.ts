import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { sourceIdsOf } from 'editor-kit/ui/stores'

export const documentTypefaces = 'zv.zelvan.document-typefaces'

/** Where typefaces come from, besides those that the design has already. To be read by an observer. */
export function useTypefaceSources() {
  const trelvo = useEditorSDK()
  const entry = trelvo.ui.getAssetLibraryEntry('zv.zelvan.typefaces')
  const sourceIds = useEngineSelector(trelvo.engine, (engine) =>
    sourceIdsOf(entry?.sourceIds, { engine, trelvo, currentIds: [] }).filter((id) => id !== documentTypefaces),
  )
  return { sourceIds, showsGroups: entry?.showGroupOverview ?? false }
}
