/*
 * Finds the name to show for an entry, a source, a group or a whole location. `locationLabel`
 * picks the parts that matter for the view, and `resolveLibraryLabelKey` turns them into a list of
 * translation keys, which it hands to `t` with the most particular first.
 */
import type { Translate } from 'editor-kit/ui/translations'
import type { LibraryEntry } from './LibraryEntry'
import type { AssetLibraryLocation } from './locations'

interface Labelled {
  readonly entry: Pick<LibraryEntry, 'id' | 'title'>
  readonly sourceId?: string
  readonly group?: string
}

export const libraryLabelKey = (id: string) => `libraries.${id}.label` as const

/** From the most particular to the most general. */
function labelKeys({ entry: { id }, sourceId, group }: Labelled): readonly string[] {
  // For entry `images`, source `stock` and group `cats` this gives `images.stock.cats`,
  // `stock.cats`, `images.cats`; the caller wraps each as `libraries.….label`.
  if (sourceId && group) return [`${id}.${sourceId}.${group}`, `${sourceId}.${group}`, `${id}.${group}`]
  if (group) return [`${id}.${group}`]
  return sourceId ? [`${id}.${sourceId}`, sourceId, id] : [id]
}

/** What an entry, one of its sources or a group is called. */
export function resolveLibraryLabelKey(t: Translate, labelled: Labelled, defaultValue?: string): string {
  const { entry, sourceId, group } = labelled
  const title = typeof entry.title === 'function' ? entry.title({ group, sourceId }) : entry.title
  // A title replaces the whole list and is used as a key just as it stands, without the
  // `libraries.` prefix. An empty title counts as none.
  const keys: readonly string[] = title ? [title] : labelKeys(labelled).map(libraryLabelKey)
  return t(keys, { defaultValue })
}

export function locationLabel(t: Translate, location: AssetLibraryLocation): string {
  // An empty label falls through to the one derived from the view.
  if (location.label) return location.label
  switch (location.view) {
    case 'entriesOverview':
      return t('component.library.breadcrumbRoot')
    case 'sourcesOverview':
      return resolveLibraryLabelKey(t, { entry: location.entry })
    case 'groupsOverview':
      return resolveLibraryLabelKey(t, { entry: location.entry, sourceId: location.source.id })
    case 'grid':
      return resolveLibraryLabelKey(t, {
        entry: location.entry,
        sourceId: location.source.id,
        group: location.group,
      })
  }
}
