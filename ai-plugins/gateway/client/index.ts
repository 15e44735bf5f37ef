export { gatewayErrorMessageKey, gatewayErrorNotification } from './errorNotification'
export type { OutputEntry, OutputFilter } from './eventStream'
export {
  createGatewayClient,
  type GatewayClient,
  type ModelSchema,
  type UploadGrant,
} from './GatewayClient'
export { GatewayError, isGatewayError } from './GatewayError'
export { type GatewayClientOptions, getGatewayClient } from './getGatewayClient'
