export { contentHash, hashOf } from './contentHash'
export { mimeTypeOf } from './mimeTypes'
export { Resources } from './Resources'
export { addressesOf, changedAddresses } from './usedAddresses'
