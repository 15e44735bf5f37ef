/*
 * Turns a function that lists assets into a source that stores none of them between calls.
 * Finding, fetching and listing groups each run that function anew and fill a short-lived
 * LocalSource, which does the searching, sorting and choice of language. Which assets are active
 * is tracked beside it and put into the answers afterwards.
 */
import type { AssetDefinition } from 'editor-kit/module'
import type { AssetSource } from '../sources/AssetSource'
import { LocalSource } from '../sources/LocalSource'

export interface ProvidedAsset extends AssetDefinition {
  /** The selected blocks carry it. */
  readonly isActive?: boolean
}

/** A source whose assets follow from the scene and the selection, as they are when somebody asks. */
export function providedSource(
  id: string,
  list: () => readonly ProvidedAsset[],
  apply: Pick<AssetSource, 'apply' | 'applyToBlock' | 'applyProperty'> = {},
): AssetSource {
  const present = () => {
    const source = new LocalSource(id)
    const active = new Set<string>()
    for (const { isActive, ...asset } of list()) {
      source.add(asset)
      if (isActive) active.add(asset.id)
    }
    return { source, active }
  }
  return {
    ...apply,
    find: (query) => {
      const { source, active } = present()
      const isActive = ({ id }: { readonly id: string }) => active.has(id)
      const { page, perPage, sortActiveFirst } = query
      // Asks for all matches on one page, because active assets must move to the front before the
      // page is cut. With 10 per page, page 1 then takes places 10 to 19 of the new order.
      const all = source.find({ ...query, page: 0, perPage: Number.MAX_SAFE_INTEGER })
      const ordered = sortActiveFirst
        ? [...all.assets.filter(isActive), ...all.assets.filter((asset) => !isActive(asset))]
        : all.assets
      const first = page * perPage
      return {
        ...all,
        assets: ordered.slice(first, first + perPage).map((asset) => ({ ...asset, active: isActive(asset) })),
        currentPage: page,
        nextPage: perPage > 0 && first + perPage < all.total ? page + 1 : -1,
      }
    },
    fetch: (assetId, locale) => {
      const { source, active } = present()
      const asset = source.fetch(assetId, locale)
      return asset && { ...asset, active: active.has(assetId) }
    },
    groups: () => present().source.groups(),
  }
}
