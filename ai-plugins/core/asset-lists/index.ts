/** Sources of assets that are lists in memory, such as styles to choose from. */
export { findListedAssets } from './findListedAssets'
export { ListedAssetSource } from './ListedAssetSource'
