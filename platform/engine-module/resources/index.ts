export { contentHash } from './contentHash'
export { mimeTypeOf } from './mimeTypes'
export { Resources } from './Resources'
export { addressesOf } from './usedAddresses'
