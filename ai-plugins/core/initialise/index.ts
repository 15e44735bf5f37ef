/** Makes providers ready for an editor. */
export { addIconSetOnce } from './addIconSetOnce'
export { initializeProviders } from './initializeProviders'
export { aiAppsTranslations } from './texts'
