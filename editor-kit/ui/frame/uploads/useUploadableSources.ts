/*
 * Works out which asset sources can receive files and which MIME types each accepts, from the
 * library's entries and the engine's sources. The hook memoizes the result for the upload hooks
 * and flattens the types into one list without duplicates.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { sourceIdsOf } from 'editor-kit/ui/stores'
import { useMemo } from 'react'

/** The asset sources into which the library lets a person put files, with the types that each takes. */
function findUploadableSources(trelvo: EditorObject): ReadonlyMap<string, readonly string[]> {
  const { engine, ui } = trelvo
  const known = engine.asset.findAllSources()
  const sources = ui.findAllAssetLibraryEntries().flatMap((id) => {
    // An entry that isn't found counts like one without `canAdd` and is skipped.
    const { canAdd, sourceIds } = ui.getAssetLibraryEntry(id) ?? {}
    if (canAdd === undefined) return []
    return sourceIdsOf(sourceIds, { trelvo, engine, currentIds: [] }).filter(
      (source) => known.includes(source) && (typeof canAdd === 'function' ? canAdd(source) : canAdd),
    )
  })
  // A source named by two entries is kept once, at its first place. That order matters: dropped
  // files go to the first source that takes their type.
  return new Map(sources.map((source) => [source, engine.asset.getSupportedMimeTypes(source)]))
}

export function useUploadableSources() {
  const trelvo = useEditorSDK()
  // Joined into a string so that the memo compares the ids by value, not by array identity.
  const entries = trelvo.ui.findAllAssetLibraryEntries().join()
  return useMemo(() => {
    const sourcesSupportedMimeTypes = findUploadableSources(trelvo)
    return {
      hasUploadableEntries: sourcesSupportedMimeTypes.size > 0,
      sourcesSupportedMimeTypes,
      allSupportedMimeTypes: [...new Set([...sourcesSupportedMimeTypes.values()].flat())],
    }
  }, [trelvo, entries])
}
