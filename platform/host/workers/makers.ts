import { makers as gatewayMakers } from 'platform/gateway'

/** Whatever computes for long. It is made in workers, so it takes and gives only what can be sent to them. */
export const makers = { ...gatewayMakers }

export type Makers = typeof makers
