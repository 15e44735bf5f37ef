/*
 * Passes queries and group requests on to several sources by their ids and merges the answers. It
 * stores nothing itself, which is why adding and removing throw.
 */
import type { AssetSource } from 'editor-kit/api'
import type { AssetQuery, AssetResult } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { pageOf } from '../asset-lists/queryAssets'

/**
 * Spread after the caller's query, this overrides its paging. The page can only be cut once the
 * answers are merged, as the newest two may both come from one source. At most 9999 assets are
 * taken from each.
 */
const all = { page: 0, perPage: 9999 }

/** Shows what several sources hold as one list, the newest first. */
export class AggregatedAssetSource implements AssetSource {
  constructor(
    readonly id: string,
    private readonly trelvo: EditorObject,
    private readonly assetSourceIds: readonly string[],
  ) {}

  async findAssets(query: AssetQuery): Promise<AssetResult | undefined> {
    const { asset } = this.trelvo.engine
    try {
      const answers = await Promise.all(this.assetSourceIds.map((id) => asset.findAssets(id, { ...query, ...all })))
      const insertedAt = ({ meta }: AssetResult['assets'][number]) => Number(meta?.insertedAt ?? 0)
      // An asset without insertedAt counts as 0 and lands at the end.
      const assets = answers.flatMap(({ assets }) => assets).toSorted((a, b) => insertedAt(b) - insertedAt(a))
      return pageOf(assets, query)
    } catch (error) {
      console.error('Error finding assets:', error)
      return undefined
    }
  }

  async getGroups(): Promise<readonly string[]> {
    const { asset } = this.trelvo.engine
    const groups = await Promise.all(this.assetSourceIds.map((id) => asset.getGroups(id)))
    return [...new Set(groups.flat())]
  }

  addAsset(): never {
    throw new Error('AggregatedAssetSource does not support adding assets')
  }
  removeAsset(): never {
    throw new Error('AggregatedAssetSource does not support removing assets')
  }
}
