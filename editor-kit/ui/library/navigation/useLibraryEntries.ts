/*
 * Gives a function that resolves entry references into normalized entries, leaving out sources
 * that are excluded or don't fit the scene mode. Source ids and mode are read when that function
 * is called, while the hooks around it provide its dependencies and so decide when its identity
 * changes.
 */
import { dequal } from 'dequal'
import { useEditorEngine, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useLegacySceneModeChecks, useRegisteredSources } from 'editor-kit/ui/frame'
import {
  type AssetLibraryEntry,
  type LibraryEntryReference,
  type SourceIdsContext,
  sourceIdsOf,
  useUserInterfaceStore,
} from 'editor-kit/ui/stores'
import { useCallback, useRef } from 'react'
import { type LibraryEntry, normalizeAssetLibraryEntries } from './LibraryEntry'

/** The same value as long as nothing in it has changed. */
function useSettled<Value>(value: Value): Value {
  // Compares by content, so a caller may pass a new but equal array on each render without causing
  // a new callback.
  const settled = useRef(value)
  if (!dequal(settled.current, value)) settled.current = value
  return settled.current
}

/** Looks up the entries as they are at the moment of asking. Another function comes whenever the answer may have changed. */
export function useLibraryEntries(given: readonly LibraryEntryReference[]): () => readonly LibraryEntry[] {
  const references = useSettled(given)
  const trelvo = useEditorSDK()
  const engine = useEditorEngine()
  const { assetLibraryEntries } = useUserInterfaceStore()
  const registered = useRegisteredSources(engine)
  const followsMode = useLegacySceneModeChecks()

  return useCallback(() => {
    // Without a scene, or when modes aren't followed, `mode` stays undefined and `fits` lets
    // everything through.
    const mode = followsMode && engine.scene.get() !== null ? engine.scene.getMode() : undefined
    const fits = (sceneMode: unknown) => !mode || sceneMode === mode || sceneMode === 'All'
    const context: SourceIdsContext = { trelvo, engine, currentIds: [] }
    const found = references.flatMap((reference): AssetLibraryEntry[] => {
      const { entry: id, excludeSourceIds = [] } = typeof reference === 'string' ? { entry: reference } : reference
      const entry = assetLibraryEntries[id]
      if (!entry) return []
      const { sceneMode } = entry
      // A `sceneMode` function is asked for each source, whereas a string is judged once for the
      // whole entry below.
      const sourceIds = sourceIdsOf(entry.sourceIds, context).filter(
        (sourceId) =>
          !excludeSourceIds.includes(sourceId) && (typeof sceneMode !== 'function' || fits(sceneMode({ sourceId }))),
      )
      // An entry that has lost all its sources disappears instead of showing up empty.
      const isShown = sourceIds.length > 0 && (typeof sceneMode !== 'string' || fits(sceneMode))
      // The copy carries the filtered ids, so `getSources` later works from these and not from the
      // configured ones.
      return isShown ? [{ ...entry, sourceIds }] : []
    })
    return normalizeAssetLibraryEntries(found, trelvo, engine, registered)
  }, [references, assetLibraryEntries, registered, followsMode, trelvo, engine])
}
