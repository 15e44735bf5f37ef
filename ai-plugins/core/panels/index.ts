/** The panels in which a person asks providers for something. */
export { isAnyProviderGenerating } from './isAnyProviderGenerating'
export { panelLabelKeys, providerDisplayName } from './providerLabels'
