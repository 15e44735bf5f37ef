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
  readonly engine: TrelvoEngine
  readonly block: BlockId
  readonly height: number
}

/** One picture at the beginning of a clip; that of a group shows all of its members. */
export const StillClipThumbnail = followsDesign(function StillClipThumbnail({ engine, block, height }: StillProps) {
  const probe = useRef<HTMLDivElement>(null)
  const plan = stillPlan(engine, block, height)
  const [picture, isMaking] = useClipPicture(block, plan, probe)
  const style = picture && {
    backgroundImage: picture.image,
    backgroundColor: picture.image ? undefined : 'var(--ozm_internal-clip-failure)',
    width: picture.plan.frameWidth,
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

function stillPlan(engine: TrelvoEngine, id: BlockId, height: number): PicturePlan | undefined {
  const frameWidth = frameWidthOf(engine, id, height)
  if (frameWidth === 0) return undefined
  const isGroup = isGroupBlock(engine, id)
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
