/*
 * Puts the timeline together in three layers. The outer one owns the view and the height, decides
 * from the enabled features whether there are lanes or just controls, and hands the view down by
 * context. The middle one renders the scrolling box, whose ref gives the element to the view;
 * being observed, this brings a new render, after which the content is mounted. The innermost
 * draws ruler, play head, lanes and marquee, and connects gestures, keys and focus to the
 * scrolling box.
 */
import { classNames } from 'basics/react'
import { isSmallViewport, movingClass, useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEditorEngine, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { useDeferredValue, useEffect, useState } from 'react'
import { useClipKeys } from '../clip/useClipKeys'
import { VideoTimelineControls } from '../controls/VideoTimelineControls'
import { TimelineHeight } from '../frame/TimelineHeight'
import { TimelineResizeContainer } from '../frame/TimelineResizeContainer'
import { BackgroundTrack } from '../lanes/BackgroundTrack'
import { CaptionLanes } from '../lanes/CaptionLanes'
import { VideoForegroundTracks } from '../lanes/VideoForegroundTracks'
import { BackgroundTrackAddButton } from './BackgroundTrackAddButton'
import { PlayHead } from './PlayHead'
import { TimelineDropLayer } from './TimelineDropLayer'
import { TimelineView, TimelineViewContext, useTimelineView } from './TimelineView'
import { TimeRuler } from './TimeRuler'
import { useGroundGestures } from './useGroundGestures'
import { useKeptClipFocus } from './useKeptClipFocus'
import { useRevealedSelection } from './useRevealedSelection'
import { useTimelineMetrics } from './useTimelineMetrics'
import styles from './VideoTimeline.module.css'
import { visibleTrackIds } from './visibleTrackIds'
import { useTimelineZoom } from './zoom/useTimelineZoom'

/** A page over time: the bar by which it is played, and its clips below. */
export const VideoTimeline = observer(function VideoTimeline() {
  const metrics = useTimelineMetrics()
  // Made once and kept, since everything below observes this very object. Later metrics are
  // therefore written into it by the effect, not passed to a new view, which would lose zoom level
  // and scroll container.
  const [view] = useState(() => new TimelineView(metrics))
  const [height] = useState(() => new TimelineHeight())
  const isSmall = isSmallViewport()
  useEffect(() => view.setMetrics(metrics), [view, metrics])
  const { timelineTrackVisibility } = useConfigurationStore()
  const zoom = useTimelineZoom(view, height)
  // Beside both, nothing would be left of the canvas.
  const givesWay = useUserInterfaceStore().panels.isOneInFront && isSmall
  const isOn = useTimelineFeatures()
  // Captions don't count here: if they are the only lanes enabled, just the controls are shown.
  const hasLanes = ['clips', 'overlays', 'audio'].some((name) => isOn(`timeline.${name}`))
  // Zooming and expanding are handed over only when there are lanes that have room. Otherwise the
  // spread value is false, which adds no props.
  const controls = isOn('timeline.controls') && (
    <VideoTimelineControls
      {...(hasLanes && !givesWay && { ...zoom, toggleExpanded: height.toggle })}
      isExplicitlyCollapsed={height.isCollapsed || givesWay}
    />
  )
  // If the controls are off too, this is false and React draws nothing.
  if (!hasLanes) return controls
  return (
    <TimelineViewContext value={view}>
      <TimelineResizeContainer
        height={height}
        header={controls}
        disableResize={timelineTrackVisibility === 'active'}
        givesWay={givesWay}
      >
        <ScrolledTimeline />
      </TimelineResizeContainer>
    </TimelineViewContext>
  )
})

/**
 * The names that can be asked for, short of their common prefix: 'clips' becomes 'timeline.clips'
 * here and is looked up as 'zv.zelvan.video.timeline.clips'.
 */
const parts = ['clips', 'overlays', 'audio', 'controls', 'clip.expand'].map((name) => `timeline.${name}`)

/**
 * Gathers the enabled names in one engine selector, so that a component needs one subscription for
 * all its questions. A name that is missing from the list is answered with false even if its
 * feature is enabled, so a new one has to be added there first.
 */
function useTimelineFeatures() {
  const { feature } = useEditorSDK()
  const shown = useEngineSelector(useEditorEngine(), (engine) =>
    ['caption', ...parts].filter((name) => feature.isEnabled(`zv.zelvan.video.${name}`, { engine })),
  )
  return (name: string) => shown.includes(name)
}

const ScrolledTimeline = observer(function ScrolledTimeline() {
  const view = useTimelineView()
  const { scrollContainer, isStretched } = view
  // Dragging is listened for on the whole editor, while the drop layer itself covers the scrolling
  // box.
  const editorContainer = useEditorContainer()
  // The many clips of a long film are made between frames.
  const isReady = useDeferredValue(scrollContainer !== null)
  return (
    <>
      <div
        ref={view.follow}
        id="timeline-scroll-container"
        className={classNames(styles.scrollContainer, isStretched && styles.isStretched)}
      >
        {isReady && <TimelineContent />}
      </div>
      <TimelineDropLayer container={scrollContainer} dragListenContainer={editorContainer} />
    </>
  )
})

/**
 * Mounted only after the scrolling box has reached the view, because the gestures and the focus
 * keeping below work on that element.
 */
const TimelineContent = observer(function TimelineContent() {
  const view = useTimelineView()
  const engine = useEditorEngine()
  const isOn = useTimelineFeatures()
  const { timelineTrackVisibility } = useConfigurationStore()
  const simplified = timelineTrackVisibility === 'active'
  // The engine is asked for visible tracks only in simplified mode. Otherwise the lanes get
  // undefined as their track ids.
  const visible = useEngineSelector(engine, () => (simplified ? visibleTrackIds(engine) : undefined))
  const reveal = useRevealedSelection(view)
  // The marquee is measured from the corner of the element that carries the handlers, so both must
  // stay on the same wrapper for the rectangle to lie under the pointer.
  const { marquee, handlers } = useGroundGestures(view.scrollContainer)
  useKeptClipFocus(view.scrollContainer)
  useClipKeys()
  // The same offset that the ruler and the play head add to their positions, so that second 0 of
  // the clips lies below second 0 of the scale.
  const indent = { marginInlineStart: view.metrics.zeroPointOffset }
  return (
    <div {...handlers} className={classNames(styles.timelineWrapper, view.isStretched && movingClass)}>
      <TimeRuler />
      <PlayHead />
      <div className={styles.foregroundTracks} style={indent}>
        {isOn('caption') && <CaptionLanes simplified={simplified} visibleCaptionTrackId={visible?.caption} />}
        {(isOn('timeline.overlays') || isOn('timeline.audio')) && (
          <VideoForegroundTracks
            simplified={simplified}
            expandableGroups={!simplified && isOn('timeline.clip.expand')}
            visibleVideoTrackId={visible?.video}
            onSelectionRevealed={reveal}
          />
        )}
      </div>
      {isOn('timeline.clips') && (
        <div className={styles.backgroundTracks} data-timeline-fixed>
          <div className={styles.backgroundClips} style={indent}>
            <BackgroundTrack />
            <BackgroundTrackAddButton />
          </div>
        </div>
      )}
      {marquee && (
        <div
          className={styles.marquee}
          style={{ left: marquee.x, top: marquee.y, width: marquee.width, height: marquee.height }}
        />
      )}
    </div>
  )
})
