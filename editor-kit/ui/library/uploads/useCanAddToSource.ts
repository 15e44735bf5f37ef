import { useEditorEngine } from 'editor-kit/ui/editor-context'
import type { LibraryEntry } from '../navigation/LibraryEntry'

/** Whether a person may put files of their own into what is shown, which has to be one source. */
export function useCanAddToSource({ canAdd }: LibraryEntry, sourceIds: readonly string[]): boolean {
  const { asset } = useEditorEngine()
  const [id, ...others] = sourceIds
  if (id === undefined || others.length > 0) return false
  return asset.canManageAssets(id) || ((typeof canAdd === 'function' ? canAdd(id) : canAdd) ?? false)
}
