export { FeatureManagerPanel } from './FeatureManagerPanel'
export { featureSettingsGroups } from './featureSettings'
export { ManageFeaturesButton } from './ManageFeaturesButton'
