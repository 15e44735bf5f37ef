/*
 * Reads time, duration and playing state of the current page from the engine and draws the play
 * head from them. Time goes two ways: playback moves the head and, through an effect, the scroll
 * position, while dragging writes the time to the engine and nudges the scroll position at the
 * edges.
 */
import { stopAllPagePlayback } from 'editor-kit/ui/design-rules'
import { TimelinePlayHead } from 'editor-kit/ui/design-system'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef } from 'react'
import { useTimelineView } from './TimelineView'

/** Where the page is in time. While it plays, the view turns its pages to follow. */
export const PlayHead = followsDesign(function PlayHead({ engine }) {
  const t = useTranslate()
  const { pixelRatio, scrollContainer, metrics } = useTimelineView()
  const { block, editor, scene } = engine
  const page = scene.getCurrentPage()
  const time = page === null ? 0 : block.getPlaybackTime(page)
  const duration = page === null ? 0 : block.getDuration(page)
  const isPlaying = page !== null && block.isPlaying(page)
  // The way back to the beginning of a film that loops is no movement.
  const former = useRef(time)
  // In a film of 10 seconds, a step from 9.95 to 0.02 gives 0.07, which counts as a jump. The
  // former time is replaced only in the effect, after this comparison.
  const isLoopJump = Math.abs(time - former.current + duration) < 0.15
  useEffect(() => {
    former.current = time
    if (!isPlaying || !scrollContainer) return
    const { clientWidth, scrollLeft } = scrollContainer
    const seen = (clientWidth - metrics.zeroPointOffset) / pixelRatio
    // With 10 seconds in sight from second 20, the page turns after 29.2. Scrolling to time *
    // pixelRatio then leaves the head zeroPointOffset from the left edge.
    const [first, last] = [scrollLeft / pixelRatio, scrollLeft / pixelRatio + 0.92 * seen]
    if (time < first || time > last) scrollContainer.scrollLeft = time * pixelRatio
  }, [time, isPlaying, scrollContainer, pixelRatio, metrics])

  const seek = (seconds: number) => {
    if (page === null || !block.isValid(page)) return
    block.setPlaybackTime(page, seconds)
    if (scrollContainer) scrollContainer.scrollLeft += scrollAtEdge(seconds, scrollContainer)
  }
  const scrollAtEdge = (seconds: number, { scrollLeft, clientWidth }: HTMLElement) => {
    const first = (scrollLeft - metrics.zeroPointOffset) / pixelRatio
    const last = first + clientWidth / pixelRatio
    // Pixels to scroll for each drag event, more the further the pointer is out: half a second
    // past the edge gives 3 + 5 = 8.
    if (seconds > last - 0.1) return 3 + 10 * Math.abs(seconds - last)
    return seconds < first + 0.05 ? -3 - 10 * Math.abs(first - seconds) : 0
  }
  return (
    <TimelinePlayHead
      ariaLabel={t('component.timeline.playhead')}
      pixelRatio={pixelRatio}
      zeroPointOffset={metrics.zeroPointOffset}
      totalDuration={duration}
      playbackTime={time}
      isPlaying={isPlaying}
      animateValue={editor.getEditMode() === 'Playback' && !isLoopJump}
      animationDuration={0.1}
      onDragStart={() => stopAllPagePlayback(engine)}
      onDrag={seek}
    />
  )
})
