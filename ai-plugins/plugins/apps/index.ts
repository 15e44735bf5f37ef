export { AiApps, type AiAppsConfiguration } from './AiApps'
export { DynamicAssetSource } from './DynamicAssetSource'
