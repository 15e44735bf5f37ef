/*
 * Connects the generic NewTimeline to the editor: it draws clips and seams, supplies scale, scroll
 * container and snap times, and stops playback when a gesture begins. Rows come in through tracks
 * and leave through onChange, so this component keeps no copy of them. The clips and tracks of the
 * lane are also offered to descendants through ClipLaneContext.
 */
import type { BlockId } from 'editor-kit/module'
import { MIN_CLIP_DURATION } from 'editor-kit/ui/clips'
import { stopAllPagePlayback } from 'editor-kit/ui/design-rules'
import {
  NewTimeline,
  type NewTimelineProps,
  type TimelineContentProps,
  type TimelineSeamProps,
  type TimelineTrack,
} from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { observer } from 'mobx-react-lite'
import { useCallback, useMemo } from 'react'
import { VideoTimelineClip, type VideoTimelineClipProps } from '../clip/VideoTimelineClip'
import { ClipLaneContext } from '../clip-menu/ClipContextMenu'
import { useTimelineView } from '../view/TimelineView'
import { ClipSeam } from './ClipSeam'
import { snapTimes } from './snapTimes'

/**
 * Apart from tracks and onActionChange, which are taken out first, these props go on to
 * NewTimeline unchanged, and so does onChange.
 */
interface ClipLaneProps
  extends Pick<
    NewTimelineProps,
    | 'tracks'
    | 'elementHeight'
    | 'packed'
    | 'isConfined'
    | 'allowDropOnNewTrack'
    | 'backdrops'
    | 'getTrackClassName'
    | 'onActionChange'
  > {
  readonly className?: string
  readonly clipType: VideoTimelineClipProps['clipType']
  /** What some clips have besides; the same function as long as it answers the same. */
  readonly extrasOf?: (clip: BlockId) => Partial<VideoTimelineClipProps> | undefined
  /** Writes the rows as a gesture leaves them, and makes the undo step of it. */
  readonly onChange: (tracks: readonly TimelineTrack[]) => void
}

/** Rows of clips that are moved and trimmed by hand, with the seams between them. */
export const ClipLane = observer(function ClipLane(props: ClipLaneProps) {
  const { className, clipType, extrasOf, tracks, onActionChange, ...timeline } = props
  const engine = useEditorEngine()
  const { pixelRatio, scrollContainer } = useTimelineView()
  // Keeps its identity until clipType or extrasOf changes. An extrasOf created on each render
  // would make a new renderer each time.
  const renderClip = useCallback(
    (content: TimelineContentProps) => {
      // The order of the spreads matters: extras may override the content's props, but block and
      // clipType come last and win.
      const block = content.element.id as BlockId
      return <VideoTimelineClip {...content} {...extrasOf?.(block)} block={block} clipType={clipType} />
    },
    [clipType, extrasOf],
  )
  // Memoized so that consumers of the context aren't rendered again for an equal value. The clips
  // are listed row by row, in the order of their elements.
  const lane = useMemo(
    () => ({
      clips: tracks.flatMap(({ elements }) => elements.map(({ id }) => id as BlockId)),
      tracks: tracks as readonly { readonly id: BlockId }[],
    }),
    [tracks],
  )
  return (
    <div className={className}>
      <ClipLaneContext value={lane}>
        <NewTimeline
          {...timeline}
          tracks={tracks}
          pxPerSec={pixelRatio}
          minElementDuration={MIN_CLIP_DURATION}
          scrollContainer={scrollContainer}
          snapTimes={() => snapTimes(engine)}
          renderContent={renderClip}
          renderElementSeam={renderSeam}
          onActionChange={(action) => {
            // Playback stops before the caller hears of the action, so its handler runs after the
            // stop request.
            if (action === 'start-moving' || action === 'start-trimming') stopAllPagePlayback(engine)
            onActionChange?.(action)
          }}
        />
      </ClipLaneContext>
    </div>
  )
})

/**
 * Defined outside the component, so NewTimeline gets the same function on each render.
 */
const renderSeam = ({ before, after }: TimelineSeamProps) => <ClipSeam before={before} after={after} />
