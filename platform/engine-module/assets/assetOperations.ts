import type { AssetOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

/** The names of asset sources are kept; none of them has assets yet. */
export function assetOperations({ answers, events, tasks }: Engine): AssetOperations {
  const sources = new Set<string>()
  const add = (id: string) => {
    if (sources.has(id)) throw new Failure(`There is already an asset source "${id}".`)
    sources.add(id)
    events.assetSourceAdded.announce(id)
  }
  const addFromText = (text: string): string => {
    const { id } = JSON.parse(text) as { readonly id: string }
    add(id)
    return id
  }
  const nowhere = () => ({ name: '', url: '' })
  const unready = (): never => {
    throw new Failure('This engine cannot apply assets yet.')
  }
  return {
    ...answers.results({
      addAssetSource: (id) => add(id),
      addLocalAssetSource: (id) => add(id),
      addLocalAssetSourceFromJSONString: addFromText,
      removeAssetSource: (id) => {
        if (sources.delete(id)) events.assetSourceRemoved.announce(id)
      },
      getAssetSourceCredits: nowhere,
      getAssetSourceLicense: nowhere,
      addAssetToSource: () => {},
      removeAssetFromSource: () => {},
      assetSourceContentsChanged: (id) => events.assetSourceUpdated.announce(id),
    }),
    ...answers.resultLists({ getAssetSourceSupportedMimeTypes: () => [] }),
    ...answers.lists({ findAllAssetSources: () => [...sources] }),
    addLocalAssetSourceFromJSONURI: (_uri, _matcher, done) =>
      tasks.start('addLocalAssetSourceFromJSONURI', done, unready),
    findAssetSourceAssets: (_id, { page }, done) =>
      tasks.start('findAssetSourceAssets', done, () => ({ assets: [], total: 0, currentPage: page, nextPage: -1 })),
    fetchAssetSourceAsset: (_id, _asset, _options, done) => tasks.start('fetchAssetSourceAsset', done, () => undefined),
    getAssetSourceGroups: (_id, done) =>
      tasks.start('getAssetSourceGroups', done, () => answers.list('getAssetSourceGroups', [])),
    applyAssetSourceAsset: (_id, _asset, _placement, done) => tasks.start('applyAssetSourceAsset', done, unready),
    applyAssetSourceAssetToBlock: (_id, _asset, _block, done) =>
      tasks.start('applyAssetSourceAssetToBlock', done, unready),
    applyAssetSourceProperty: (_id, _asset, _property, done) => tasks.start('applyAssetSourceProperty', done, unready),
    defaultApplyAsset: (_asset, _placement, done) => tasks.start('defaultApplyAsset', done, unready),
    defaultApplyAssetToBlock: (_asset, _block, done) => tasks.start('defaultApplyAssetToBlock', done, unready),
  }
}
