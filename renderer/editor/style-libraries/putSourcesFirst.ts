import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** Lets a collection of the asset library begin with these sources, in the place of those that it began with before. */
export function putSourcesFirst(
  { ui }: Pick<TrelvoEditorSDK, 'ui'>,
  entry: string,
  sources: readonly string[],
  former: readonly string[],
): void {
  const gone = new Set([...former, ...sources])
  const arranged = (ids: readonly string[]) => [...sources, ...ids.filter((id) => !gone.has(id))]
  ui.updateAssetLibraryEntry(entry, (current) => {
    const ids = current?.sourceIds ?? []
    return { sourceIds: typeof ids === 'function' ? ({ currentIds }) => arranged(currentIds) : arranged(ids) }
  })
}
