/*
 * Lays the frames of a film along its clip as one background image. The visible range of the
 * timeline is turned into pixels of the clip, from which the plan picks the frames to draw. The
 * finished strip is then scaled and shifted by what has changed since, so it stays in place during
 * zooming and trimming until a new one arrives.
 */
import type { BlockId } from 'editor-kit/module'
import type { ClipElement } from 'editor-kit/ui/clips'
import { LoadingShimmer, TimelineClip, type TimelineContentProps } from 'editor-kit/ui/design-system'
import { followsDesign } from 'editor-kit/ui/frame'
import { useRef } from 'react'
import { useTimelineView } from '../../view/TimelineView'
import styles from './ClipAtlas.module.css'
import { filmstripFrames } from './filmstripFrames'
import { frameWidthOf } from './frameWidthOf'
import type { PicturePlan } from './makePicture'
import { useClipPicture } from './useClipPicture'

interface FilmstripProps extends Pick<TimelineContentProps, 'element' | 'timeBegin' | 'timeEnd' | 'height' | 'action'> {
  readonly block: BlockId
}

/**
 * These two come back with the finished picture, because placing it needs the values it was made
 * with.
 */
interface StripPlan extends PicturePlan {
  readonly firstFrame: number
  /** At which the frames stand side by side. */
  readonly pixelRatio: number
}

/** The frames of a film, side by side along its clip. */
export const VideoClipFilmstrip = followsDesign<FilmstripProps>(function VideoClipFilmstrip(props) {
  const { engine, block, element, timeBegin, timeEnd, height, action } = props
  const [hiddenStart] = (element as ClipElement).hidden ?? [0]
  const {
    pixelRatio,
    seen: [from, to],
  } = useTimelineView()
  // Where the whole clip would begin, its hidden part included. With timeBegin 12, 2 seconds
  // hidden and 50 pixels a second this is 500, so a view from 0 to 800 becomes -500 to 300 within
  // the clip.
  const clipLeft = (timeBegin - hiddenStart) * pixelRatio
  const duration = engine.block.getDuration(block)
  const plan = stripPlan(frameWidthOf(engine, block, height), {
    height,
    duration,
    pixelRatio,
    seen: [from - clipLeft, to - clipLeft],
  })
  const probe = useRef<HTMLDivElement>(null)
  const [picture, isMaking] = useClipPicture(block, plan, probe)

  // The frames stay where they are while the beginning of the clip moves over them.
  const atRest = useRef({ timeBegin, timeEnd })
  // Still updated at start-trimming, so that trimming is measured from the last position before
  // it.
  if (action === 'idle' || action === 'start-trimming') atRest.current = { timeBegin, timeEnd }
  const isTrimmed =
    action === 'trimming' && (timeBegin !== atRest.current.timeBegin || timeEnd !== atRest.current.timeEnd)
  // Pulling the beginning from 12 to 13 seconds at 50 pixels a second shifts the strip by 50 to
  // the left, which cancels the clip's own way to the right.
  const pulled = action === 'trimming' ? timeBegin - atRest.current.timeBegin : 0
  const shift = -(hiddenStart + pulled) * pixelRatio
  return (
    <TimelineClip.Atlas>
      <div ref={probe} className={styles.probe} aria-hidden="true" />
      <div className={styles.videoAtlas} style={picture && stripStyle(picture, pixelRatio, shift)} />
      {(isMaking || isTrimmed) && <LoadingShimmer wrapperClassName={styles.shimmer} isLoading />}
    </TimelineClip.Atlas>
  )
})

interface Strip {
  readonly height: number
  readonly duration: number
  readonly pixelRatio: number
  readonly seen: readonly [from: number, to: number]
}

function stripPlan(frameWidth: number, { height, duration, pixelRatio, seen }: Strip): StripPlan | undefined {
  // Written as a negation so that NaN is turned away too.
  if (!(frameWidth > 0 && duration > 0)) return undefined
  const { first, count, total } = filmstripFrames({ width: duration * pixelRatio, frameWidth, seen })
  // 600 seconds at 50 pixels each, in frames 100 wide, make 300 frames of 2 seconds. Seen from
  // 5000 to 6200, frames 50 to 61 are drawn, from second 100 to 124.
  const step = duration / total
  return {
    signature: [height, frameWidth, duration, pixelRatio, first, count].join(':'),
    height,
    frameWidth,
    firstFrame: first,
    frameCount: count,
    begin: first * step,
    end: (first + count) * step,
    isStrip: true,
    pixelRatio,
  }
}

/** A strip that was made for another scale is stretched until the right one is there. */
function stripStyle(
  { image, plan }: { readonly image: string | undefined; readonly plan: StripPlan },
  pixelRatio: number,
  shift: number,
) {
  // Drawn at 50 pixels a second and shown at 100, a strip doubles: frame 50, 100 wide, then begins
  // at 10000 instead of 5000, before the shift.
  const stretch = pixelRatio / plan.pixelRatio
  return {
    backgroundImage: image,
    backgroundColor: image ? undefined : 'var(--ozm_internal-clip-failure)',
    backgroundSize: `${plan.frameCount * plan.frameWidth * stretch}px 100%`,
    backgroundPositionX: plan.firstFrame * plan.frameWidth * stretch + shift,
  }
}
