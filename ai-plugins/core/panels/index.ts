/** The panels in which a person asks providers for something. */
export { createProviderPanel } from './createProviderPanel'
export { isAnyProviderGenerating } from './isAnyProviderGenerating'
export { panelLabelKeys, providerDisplayName } from './providerLabels'
