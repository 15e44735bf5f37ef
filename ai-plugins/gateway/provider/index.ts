export { createGatewayProvider } from './createGatewayProvider'
export type {
  CustomRenderers,
  GatewayKindSpec,
  GatewayProviderOptions,
  QuickActions,
  SchemaContext,
} from './GatewayKindSpec'
export { mergeSupportedQuickActions } from './mergeSupportedQuickActions'
export { promptLabel } from './promptLabel'
export { buildGatewaySchemaDocument } from './schemaDocument'
