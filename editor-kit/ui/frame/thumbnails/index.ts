export { BlockThumbnailRenderer, type ThumbnailJob } from './BlockThumbnailRenderer'
export { ThumbnailCacheContext, useBlockThumbnailRenderer } from './useBlockThumbnailRenderer'
