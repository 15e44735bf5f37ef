/*
 * Keeps assets in memory and answers queries on them. A query first gets the assets in the wanted
 * order, then runs one combined test over them, counts the matches and copies out one page. Sorted
 * orders are cached by key and dropped whenever an asset is added or removed.
 */
import type { AssetDefinition, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import type { AssetSource } from './AssetSource'
import { inLanguage } from './inLanguage'
import { distinctValues, isWanted } from './query'
import { SearchTexts } from './SearchTexts'
import { sorted } from './sorted'

/**
 * Assets that the engine keeps itself. Libraries may have a hundred thousand of them: texts to search in and sorted lists are
 * made once, until the assets change.
 */
export class LocalSource implements AssetSource {
  private readonly byId = new Map<string, AssetDefinition>()
  private readonly typefaces = new Map<string, AssetDefinition>()
  /**
   * Needs no clearing on a change: its texts hang on the asset objects, and an asset that is added
   * again is a new object.
   */
  private readonly texts = new SearchTexts()
  private readonly orders = new Map<string, readonly AssetDefinition[]>()

  constructor(
    private readonly id: string,
    readonly apply?: AssetSource['apply'],
    readonly applyToBlock?: AssetSource['applyToBlock'],
    private readonly acceptedTypes: readonly string[] = [],
  ) {}

  mimeTypes = (): readonly string[] => this.acceptedTypes

  /** An asset of the same id gives way. */
  add = (asset: AssetDefinition): void => {
    // The copy keeps later changes to the caller's object out of the stored asset, whose search
    // text and place in an order may already be cached.
    const kept = structuredClone(asset)
    // An asset that replaces another of its id keeps the former place in the order of insertion,
    // as a map does not move a key that it has.
    this.byId.set(asset.id, kept)
    const family = kept.payload?.typeface?.name
    if (family !== undefined) this.typefaces.set(family, kept)
    this.orders.clear()
  }

  remove = (assetId: string): void => {
    const asset = this.byId.get(assetId)
    if (!asset) return
    this.byId.delete(assetId)
    const family = asset.payload?.typeface?.name
    // Several assets may name the same family, and the last one added holds the entry. Removing an
    // earlier one must leave that entry alone.
    if (family !== undefined && this.typefaces.get(family) === asset) this.typefaces.delete(family)
    this.orders.clear()
  }

  typeface = (family: string): AssetDefinition | undefined => this.typefaces.get(family)

  find(query: AssetQuery): AssetResult {
    const { facets, locale, page, perPage } = query
    const assets = this.ordered(query)
    const wanted = isWanted(query, (asset) => this.texts.of(asset, locale))
    const first = page * perPage
    const shown: AssetDefinition[] = []
    const matching: AssetDefinition[] = []
    let total = 0
    for (const asset of assets) {
      if (!wanted(asset)) continue
      // The total counts matches before this one. With 10 per page, page 2 starts at 20: the match
      // that finds the total at 20 is the first shown. The loop runs on after the page is full,
      // since the total covers every match.
      if (total >= first && shown.length < perPage) shown.push(asset)
      if (facets.length > 0) matching.push(asset)
      total++
    }
    // With 25 matches and 10 per page, page 1 ends at 20 and names 2 as the next; page 2 would end
    // at 30, so it answers -1.
    return {
      assets: shown.map((asset) => this.result(asset, locale)),
      total,
      currentPage: page,
      nextPage: perPage > 0 && first + perPage < total ? page + 1 : -1,
      ...(facets.length > 0 && {
        facets: Object.fromEntries(facets.map((path) => [path, distinctValues(matching, path)])),
      }),
    }
  }

  fetch(assetId: string, locale: string): ResultAsset | undefined {
    const asset = this.byId.get(assetId)
    return asset && this.result(asset, locale)
  }

  groups(): readonly string[] {
    const groups = new Set<string>()
    for (const asset of this.byId.values()) for (const group of asset.groups ?? []) groups.add(group)
    return [...groups]
  }

  private result(asset: AssetDefinition, locale: string): ResultAsset {
    // Copied again, so that a caller who changes a result does not change the stored asset.
    return { ...inLanguage(structuredClone(asset), locale), active: false, context: { sourceId: this.id } }
  }

  private ordered(query: AssetQuery): readonly AssetDefinition[] {
    const { locale, sortingOrder, sortKey } = query
    // Labels differ by language, so an order by label has the locale in its key, as in "Descending
    // label de".
    const key = sortingOrder === 'None' ? '' : `${sortingOrder} ${sortKey} ${sortKey === 'label' ? locale : ''}`
    const known = this.orders.get(key)
    if (known) return known
    const order = sorted([...this.byId.values()], query)
    this.orders.set(key, order)
    return order
  }
}
