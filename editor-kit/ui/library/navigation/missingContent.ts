import { askWhetherMeant } from 'basics/words'
import {
  type AssetLibraryEntry,
  type LibraryEntryReference,
  type SourceIdsContext,
  sourceIdsOf,
} from 'editor-kit/ui/stores'

/** For whoever builds a page and sees an empty library: which of its entries or of their sources nobody has added. */
export function missingContent(
  references: readonly LibraryEntryReference[],
  entries: Readonly<Record<string, AssetLibraryEntry>>,
  context: SourceIdsContext,
): string[] {
  const registered = context.engine.asset.findAllSources()
  return references.flatMap((reference) => {
    const id = typeof reference === 'string' ? reference : reference.entry
    const entry = entries[id]
    if (!entry) return [`The library has no entry '${id}'.${askWhetherMeant(id, Object.keys(entries))}`]
    const sources = sourceIdsOf(entry.sourceIds, context)
    if (sources.length === 0 || sources.some((source) => registered.includes(source))) return []
    const names = sources.map((source) => `'${source}'`).join(', ')
    return [`The library's entry '${id}' is empty, since no asset source is registered as ${names}.`]
  })
}
