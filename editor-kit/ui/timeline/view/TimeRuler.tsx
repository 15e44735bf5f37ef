/*
 * Draws the ruler, the overlay and a ghost play head from one shared scale, so that they agree on
 * where a second lies. Pointer positions are turned into pixels from the ruler's left edge, which
 * seeking converts to seconds and hovering keeps as they are for the ghost.
 */
import { useDrawnElement } from 'basics/react'
import { clampBetween, stopAllPagePlayback } from 'editor-kit/ui/design-rules'
import { TimelineOverlay, TimelinePlayHead, TimelineRuler } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import { type MouseEvent, type PointerEvent, useState } from 'react'
import { useTimelineView } from './TimelineView'
import styles from './VideoTimeline.module.css'

/** The time scale, by which one goes to a time, and a shade over the time in which the page has ended. */
export const TimeRuler = followsDesign(function TimeRuler({ engine }) {
  const { feature } = useEditorSDK()
  const { pixelRatio, metrics, seen } = useTimelineView()
  const { scaleBase, zeroPointOffset } = metrics
  const ruler = useDrawnElement<HTMLDivElement>()
  const [hoverX, setHoverX] = useState<number>()
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  const duration = page === null ? 0 : block.getDuration(page)

  const xOf = ({ clientX }: MouseEvent) => clientX - ruler.current.getBoundingClientRect().left
  const seek = (event: PointerEvent) => {
    // A page without duration has no time to go to, and its playback is left alone.
    if (page === null || duration === 0) return
    stopAllPagePlayback(engine)
    // At 50 pixels a second and an offset of 20, x = 120 gives second 2. A press before the zero
    // point goes to 0, one behind the end to the duration.
    block.setPlaybackTime(page, clampBetween((xOf(event) - zeroPointOffset) / pixelRatio, 0, duration))
  }
  const hover = (event?: MouseEvent) => {
    const x = event && xOf(event)
    // Without an event x is undefined, which takes the ghost away. The duration is asked for as
    // well, since with none the zero point itself would still pass as within the film.
    const isInFilm = x !== undefined && x >= zeroPointOffset && x <= zeroPointOffset + duration * pixelRatio
    setHoverX(isInFilm && duration > 0 ? x : undefined)
  }
  const time = { pixelRatio, zeroPointOffset, totalDuration: duration }
  return (
    <>
      <div className={styles.timeRuler} data-timeline-fixed>
        <TimelineRuler
          {...time}
          ref={ruler}
          baseTickSpacing={7.5 * scaleBase}
          baseSecondSpacing={50 * scaleBase}
          seen={seen}
          hidden={!feature.isEnabled('zv.zelvan.video.timeline.ruler', { engine })}
          onSeek={seek}
          onHover={hover}
        />
      </div>
      <TimelineOverlay {...time} />
      <TimelinePlayHead.Ghost x={hoverX} />
    </>
  )
})
