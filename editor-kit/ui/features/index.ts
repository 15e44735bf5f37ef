/** Which optional parts of the editor a design has a use for. */
export type { FeatureConfiguration } from './FeatureConfiguration'
export { hasPlaceholderSettings } from './placeholderFeatures'
export { setDefaultFeaturePredicates } from './setDefaultFeaturePredicates'
