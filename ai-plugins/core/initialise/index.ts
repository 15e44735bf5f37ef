/** Makes providers ready for an editor. */
export { addIconSetOnce } from './addIconSetOnce'
export {
  type InitializationOptions,
  initializeProviders,
  type KindInitializationResult,
  type ProviderCollection,
} from './initializeProviders'
export { aiAppsTranslations } from './texts'
