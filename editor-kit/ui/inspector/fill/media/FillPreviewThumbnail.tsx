/*
 * Picks a preview by the type of a block's fill and shows an icon until there is an address to
 * show. Colours and gradients get nothing.
 */
import type { BlockId } from 'editor-kit/module'
import { Icon } from 'editor-kit/ui/design-system'
import { type BlockSubject, followsDesign } from 'editor-kit/ui/frame'
import { readFill } from '../fillProperties'
import styles from './FillPreviewThumbnail.module.css'
import { useImageFillPreview, useVideoFillPreview } from './useFillPreview'

interface ThumbnailProps {
  /** The fill itself. */
  readonly block: BlockId
  readonly size: number
}

/** A small picture of what a block is filled with. */
export const FillPreviewThumbnail = followsDesign<BlockSubject>(function FillPreviewThumbnail({ engine, block }) {
  const fill = readFill(engine.block, block)
  // 25 CSS pixels in device pixels, rounded up to stay sharp: a ratio of 1.5 gives 37.5, so 38.
  const size = Math.ceil(25 * window.devicePixelRatio)
  // The key is the fill's id, so a replaced fill starts with fresh state. Two components keep the
  // image and video hooks from being called conditionally.
  if (fill?.type === 'image') return <ImageThumbnail key={fill.id} block={fill.id} size={size} />
  if (fill?.type === 'video') return <VideoThumbnail key={fill.id} block={fill.id} size={size} />
  return null
})

const ImageThumbnail = followsDesign<ThumbnailProps>(function ImageThumbnail({ engine, block: fill, size }) {
  return <Thumbnail url={useImageFillPreview(engine, fill, size)} icon="@zelvan/Image" />
})

const VideoThumbnail = followsDesign<ThumbnailProps>(function VideoThumbnail({ engine, block: fill, size }) {
  return <Thumbnail url={useVideoFillPreview(engine, fill, size)} icon="@zelvan/Video" />
})

/**
 * The url is empty while the preview loads and after it has failed, so the icon covers both.
 */
const Thumbnail = ({ url, icon }: { readonly url: string; readonly icon: string }) =>
  url ? <img src={url} alt="" className={styles.thumbnail} /> : <Icon icon={icon} />
