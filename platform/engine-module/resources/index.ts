export { contentHash } from './contentHash'
export { type FileState, KnownFiles } from './KnownFiles'
export { Resources } from './Resources'
export { addressesOf, changedAddresses } from './usedAddresses'
