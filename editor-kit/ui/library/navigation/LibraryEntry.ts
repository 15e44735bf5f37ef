/*
 * Turns configured entries into ones in which the display settings listed in `defaults` are always
 * set. Source ids are resolved once into `sourceIds` and again on each call of `getSources`, which
 * also leaves out those that aren't registered and wraps the rest in handles.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { createAssetSourceHandle } from 'editor-kit/ui/controller'
import type { AssetSourceHandle, EditorObject } from 'editor-kit/ui/editor-context'
import { type AssetLibraryEntry, type SourceIdsContext, sourceIdsOf } from 'editor-kit/ui/stores'

const defaults = {
  showGroupOverview: true,
  previewLength: 3,
  gridColumns: 3,
  gridItemHeight: 'square',
  previewBackgroundType: 'contain',
  gridBackgroundType: 'contain',
  cardBackgroundPreferences: [
    { path: 'meta.thumbUri', type: 'image' },
    { path: 'meta.vectorPath', type: 'svgVectorPath' },
  ],
  cardLabelPosition: () => 'inside',
  cardLabelTruncateLines: () => 'multi',
} as const satisfies Partial<AssetLibraryEntry>

type Complete = Required<Pick<AssetLibraryEntry, keyof typeof defaults>>

/** A collection as the library shows it. */
export interface LibraryEntry extends Omit<AssetLibraryEntry, keyof Complete | 'sourceIds'>, Complete {
  readonly sourceIds: readonly string[]
  /** Those that the engine has. */
  getSources(): readonly AssetSourceHandle[]
}

/** What the interface remembers of an entry may leave out almost everything. */
export function normalizeAssetLibraryEntries(
  entries: readonly AssetLibraryEntry[],
  trelvo: EditorObject,
  engine: TrelvoEngine,
  registered: readonly string[] = engine.asset.findAllSources(),
): readonly LibraryEntry[] {
  const context: SourceIdsContext = { trelvo, engine, currentIds: [] }
  return entries.flatMap((entry) => {
    // An entry without an id is dropped with a warning, and the others go on.
    if (!entry.id) {
      console.warn('Omitting entry without any id configured: ', entry)
      return []
    }
    // Spreading a key whose value is undefined would overwrite the default, so such keys go first:
    // `{ gridColumns: undefined }` still ends up with 3 columns.
    const given = Object.fromEntries(Object.entries(entry).filter(([, value]) => value !== undefined))
    const normalized: LibraryEntry = {
      ...defaults,
      ...(given as unknown as AssetLibraryEntry & Complete),
      sourceIds: sourceIdsOf(entry.sourceIds, context),
      // Checks against the `registered` list taken when the entry was normalized. A source that is
      // registered later shows up only after normalizing again with a newer list.
      getSources: () =>
        sourceIdsOf(entry.sourceIds, context)
          .filter((id) => registered.includes(id))
          .map((id) => createAssetSourceHandle(id, engine)),
    }
    return [normalized]
  })
}
