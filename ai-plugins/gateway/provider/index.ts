export { createGatewayProvider } from './createGatewayProvider'
export type { CustomRenderers, GatewayKindSpec, GatewayProviderOptions, SchemaContext } from './GatewayKindSpec'
export { mergeSupportedQuickActions } from './mergeSupportedQuickActions'
export { promptLabel } from './promptLabel'
