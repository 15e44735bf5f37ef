export {
  type BlockThumbnailOptions,
  BlockThumbnailRenderer,
  type KeptPicture,
  type ThumbnailJob,
  type ThumbnailKey,
} from './BlockThumbnailRenderer'
export { ThumbnailCacheContext, useBlockThumbnailRenderer } from './useBlockThumbnailRenderer'
