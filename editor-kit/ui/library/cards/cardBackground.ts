/*
 * Chooses a card's background from the data of its asset, by dotted paths tried in the entry's
 * order.
 */
import type { ResultAsset } from 'editor-kit/module'
import type { CardBackground } from 'editor-kit/ui/stores'
import type { LibraryEntry } from '../navigation/LibraryEntry'

/**
 * A missing step gives undefined for the whole path instead of throwing.
 */
const valueAt = (asset: ResultAsset, path: string): unknown =>
  path.split('.').reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], asset)

/** What a card shows: the first of the entry's preferences that the asset has. */
export function cardBackground(
  { cardBackgroundPreferences: preferences }: Pick<LibraryEntry, 'cardBackgroundPreferences'>,
  asset: ResultAsset,
): CardBackground | undefined {
  if (typeof preferences === 'function') return preferences(asset)
  for (const { path, type } of preferences) {
    const value = valueAt(asset, path)
    // An empty text counts as missing, so the next preference gets its turn.
    if (typeof value !== 'string' || !value) continue
    if (type === 'image') return { type, url: value }
    // An asset of 24 by 16 gets the viewBox 0 0 24 16; without lengths it is 0 0 24 24.
    const { width = 24, height = 24 } = asset.meta ?? {}
    return { type, viewBox: `0 0 ${width} ${height}`, d: value, width: '60%', height: '60%' }
  }
  return undefined
}
