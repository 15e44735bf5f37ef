/** Sources of assets that are lists in memory, such as styles to choose from. */
export { ListedAssetSource } from './ListedAssetSource'
