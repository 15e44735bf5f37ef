/*
 * Decides which view the library opens for an entry or a source, skipping overviews that would
 * offer no choice. Control runs from `resolveInitialLocation` through `locationOfEntry` to
 * `locationOfSource`, each going one level deeper when there is just one thing to pick. The `view`
 * field tells which other fields a location has.
 */
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'
import type { LibraryEntry } from './LibraryEntry'

/** A place in the library. */
export type AssetLibraryLocation = (
  | { readonly view: 'entriesOverview'; readonly entries: readonly LibraryEntry[] }
  | { readonly view: 'sourcesOverview'; readonly entry: LibraryEntry; readonly sources: readonly AssetSourceHandle[] }
  | {
      readonly view: 'groupsOverview'
      readonly entry: LibraryEntry
      readonly source: AssetSourceHandle
      readonly groups: readonly string[]
    }
  | {
      readonly view: 'grid'
      readonly entry: LibraryEntry
      readonly source: AssetSourceHandle
      /**
       * Left out when the grid was reached without choosing a group.
       */
      readonly group?: string
    }
) & {
  /** Instead of the one that its entry gives. */
  readonly label?: string
}

async function fetchEntryGroups(
  source: AssetSourceHandle,
  { includeGroups = [], excludeGroups = [] }: Pick<LibraryEntry, 'includeGroups' | 'excludeGroups'>,
): Promise<readonly string[]> {
  if (!source.getGroups) throw new Error(`Expected source ${source.id} to have getGroups method`)
  const groups = await source.getGroups()
  // Exclusion wins over inclusion, and an empty `includeGroups` admits all. With groups a, b, c,
  // including a and b and excluding b leaves a.
  return groups.filter(
    (group) => !excludeGroups.includes(group) && (includeGroups.length === 0 || includeGroups.includes(group)),
  )
}

/** Where a source begins: with its groups, or with all of its assets. */
export async function locationOfSource(
  entry: LibraryEntry,
  source: AssetSourceHandle,
  label?: string,
): Promise<AssetLibraryLocation> {
  // Groups are asked for only if the entry wants an overview of them, so a source without
  // `getGroups` works as long as `showGroupOverview` is false.
  const groups = entry.showGroupOverview ? await fetchEntryGroups(source, entry) : []
  // A single remaining group isn't worth an overview; the grid then opens without a `group`.
  if (groups.length > 1) return { view: 'groupsOverview', entry, source, groups }
  return { view: 'grid', entry, source, ...(label !== undefined && { label }) }
}

export async function locationOfEntry(entry: LibraryEntry): Promise<AssetLibraryLocation> {
  const sources = entry.getSources()
  if (sources.length > 1) return { view: 'sourcesOverview', entry, sources }
  if (!sources[0]) throw new Error(`No source defined for ${entry.id}`)
  return locationOfSource(entry, sources[0])
}

/** Where the library begins that shows these entries. */
export async function resolveInitialLocation(entries: readonly LibraryEntry[]): Promise<AssetLibraryLocation> {
  const [entry, ...others] = entries
  // Skips the overview of entries only for a lone entry that has at least one source. With no
  // entry, several entries or no source, `source` stays undefined and the overview is shown.
  const [source] = (others.length === 0 && entry?.getSources()) || []
  if (!entry || !source) return { view: 'entriesOverview', entries }
  // A source that can't even name its groups says so in its grid.
  return locationOfEntry(entry).catch(() => ({ view: 'grid', entry, source }))
}

export const entriesOf = (location: AssetLibraryLocation): readonly LibraryEntry[] =>
  location.view === 'entriesOverview' ? location.entries : [location.entry]
