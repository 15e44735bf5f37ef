/*
 * Keeps a list of assets in memory and answers queries over it. A query localizes each asset,
 * translates its label and adds its active mark, then leaves filtering, sorting and paging to
 * queryAssets. The marks live in a set of ids apart from the assets, so changing one shows at the
 * next query.
 */
import type { AssetSource } from 'editor-kit/api'
import type { AssetDefinition, AssetQuery, AssetResult } from 'editor-kit/module'
import { type ListRules, localize, queryAssets } from './queryAssets'

/**
 * The search text is one phrase: "red car" finds "Red Cars" but not "car, red". Active assets lead
 * only among equal sort values, or throughout when the query has no sort key.
 */
const rules: ListRules = {
  wordsOf: (search) => [search],
  tags: 'some',
  withoutValue: 'last',
  first: 'value',
}

/** A source over a list of its own, some of whose assets may be marked as active. */
export class ListedAssetSource implements AssetSource {
  private assets: readonly AssetDefinition[]
  private readonly activeIds = new Set<string>()

  constructor(
    readonly id: string,
    assets: readonly AssetDefinition[] = [],
    private readonly look: { readonly translateLabel?: (label: string) => string } = {},
  ) {
    this.assets = assets
  }

  getCurrentAssets(): readonly AssetDefinition[] {
    return this.assets
  }

  findAssets(query: AssetQuery): AssetResult {
    const { locale } = query
    const { translateLabel = (label) => label } = this.look
    const assets = this.getCurrentAssets().map((asset) => {
      const { label = '', ...localized } = localize(asset, locale)
      return { ...localized, label: translateLabel(label), locale, active: this.isAssetActive(asset.id) }
    })
    return queryAssets(assets, query, rules)
  }

  async getGroups(): Promise<readonly string[]> {
    return [...new Set(this.getCurrentAssets().flatMap(({ groups = [] }) => groups))]
  }

  getSupportedMimeTypes(): readonly string[] {
    return ['image/jpeg', 'image/png', 'image/svg+xml', 'image/webp', 'video/mp4', 'audio/mpeg']
  }

  /**
   * The id is not checked against the list, so an asset can be marked before it is added.
   */
  setAssetActive(id: string): void {
    this.activeIds.add(id)
  }
  setAssetInactive(id: string): void {
    this.activeIds.delete(id)
  }
  clearActiveAssets(): void {
    this.activeIds.clear()
  }
  isAssetActive(id: string): boolean {
    return this.activeIds.has(id)
  }

  /** Takes the place of the asset with the same id. */
  addAsset(asset: AssetDefinition): void {
    const isKnown = this.assets.some(({ id }) => id === asset.id)
    // A replacement keeps its position and its active mark. A new array is built each time, so the
    // one given to the constructor is not changed.
    this.assets = isKnown ? this.assets.map((old) => (old.id === asset.id ? asset : old)) : [...this.assets, asset]
  }
  removeAsset(id: string): void {
    this.assets = this.assets.filter((asset) => asset.id !== id)
    // Without this, an asset added later under the same id would start out active.
    this.setAssetInactive(id)
  }
}
