export { useRegisteredSources } from './useRegisteredSources'
