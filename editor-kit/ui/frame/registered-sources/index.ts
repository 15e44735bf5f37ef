export { cacheNameOf } from './cacheNameOf'
export { useRegisteredSources } from './useRegisteredSources'
