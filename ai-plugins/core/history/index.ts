/** What providers have made before, and what blocks remember of it. */
export { addToHistory } from './addToHistory'
export { BlockMetadataStore } from './BlockMetadataStore'
export { addHistoryLibraryEntry, createAggregatedHistorySource, createHistoryAssetSource } from './historySources'
export { IndexedDBAssetSource } from './IndexedDBAssetSource'
