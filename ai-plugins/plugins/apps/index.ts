export { AiApps, type AiAppsConfiguration } from './AiApps'
