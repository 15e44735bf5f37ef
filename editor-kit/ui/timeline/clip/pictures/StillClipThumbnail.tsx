/*
 * Shows a single picture at the beginning of a clip. A plan is worked out from the block's
 * proportions, the hook turns it into a picture when the probe element is in sight, and the style
 * is taken from the plan the picture was made with, which may be older than the current one.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isGroupBlock } from 'editor-kit/ui/design-rules'
import { LoadingShimmer, TimelineClip } from 'editor-kit/ui/design-system'
import { followsDesign } from 'editor-kit/ui/frame'
import { useRef } from 'react'
import styles from './ClipAtlas.module.css'
import { frameWidthOf } from './frameWidthOf'
import { groupFrameCount } from './groupFrameCount'
import type { PicturePlan } from './makePicture'
import { useClipPicture } from './useClipPicture'

interface StillProps {
  readonly block: BlockId
  readonly height: number
}

/** One picture at the beginning of a clip; that of a group shows all of its members. */
export const StillClipThumbnail = followsDesign<StillProps>(function StillClipThumbnail({ engine, block, height }) {
  const probe = useRef<HTMLDivElement>(null)
  const plan = stillPlan(engine, block, height)
  const [picture, isMaking] = useClipPicture(block, plan, probe)
  // The width is capped here as well, since a picture cannot be lower than one pixel: at 1000:1
  // that pixel is 1000 wide, while a clip 40 high allows 320.
  const style = picture && {
    backgroundImage: picture.image,
    backgroundColor: picture.image ? undefined : 'var(--ozm_internal-clip-failure)',
    width: Math.min(picture.plan.frameWidth, widest * height),
    ...(picture.plan.height < height && lineStyle(picture.plan)),
  }
  return (
    <>
      <TimelineClip.Atlas>
        <div ref={probe} className={styles.probe} aria-hidden="true" />
        {isMaking && <LoadingShimmer isLoading />}
      </TimelineClip.Atlas>
      <TimelineClip.Thumbnail>
        <div className={styles.thumbnail} style={style} />
      </TimelineClip.Thumbnail>
    </>
  )
})

/**
 * So many times as wide as a clip is high. Lines are pictured lower: at its full height they would fill it, or be too wide for any
 * canvas.
 */
const widest = 8

const lineStyle = ({ height }: PicturePlan) => ({ backgroundSize: `100% ${height}px`, backgroundPosition: 'center' })

function stillPlan(engine: TrelvoEngine, id: BlockId, clipHeight: number): PicturePlan | undefined {
  const fullWidth = frameWidthOf(engine, id, clipHeight)
  // A block of 100:1 in a clip 40 high would be 4000 wide. 8 * 40² / 4000 gives 3.2, so it is
  // pictured 3 high and 300 wide. With ordinary proportions the result exceeds the clip's height,
  // which then holds.
  const height = Math.min(clipHeight, Math.max(1, Math.round((widest * clipHeight ** 2) / fullWidth)))
  const frameWidth = frameWidthOf(engine, id, height)
  if (frameWidth === 0) return undefined
  const isGroup = isGroupBlock(engine, id)
  // Frames of a group are painted over one another, as the plan is no strip.
  const frameCount = isGroup ? groupFrameCount(engine, id) : 1
  return {
    signature: [height, frameWidth, frameCount].join(':'),
    height,
    frameWidth,
    frameCount,
    begin: 0,
    end: engine.block.getDuration(id),
    isStrip: false,
  }
}
