export { useResolvedUri, useResolvedUris } from './useResolvedUris'
