/*
 * Draws the play head at its time multiplied by the pixels per second, and reports the times to
 * which pointer or keys would take it. The time belongs to the caller, who must pass it back as
 * playbackTime for the head to stay there. Only during a drag does a local time take its place, so
 * the head follows the pointer even if the caller answers late. The outer box starts at time zero,
 * and pointer positions are measured from its left edge.
 */
import { classNames, useDrawnElement } from 'basics/react'
import { clampBetween, formatDuration } from 'editor-kit/ui/design-rules'
import { type PointerEvent, useEffect, useRef, useState } from 'react'
import { useDrag } from '../media/useDrag'
import { useSeekKeys } from '../media/useSeekKeys'
import { movingClass } from '../motion/movingClass'
import styles from './TimelinePlayHead.module.css'

interface TimelinePlayHeadProps {
  readonly className?: string
  readonly ariaLabel?: string
  readonly ariaLabeledBy?: string
  /** Pixels a second. */
  readonly pixelRatio: number
  /**
   * In pixels. It shifts the whole box, so it needs no place in the sums between pixels and
   * seconds.
   */
  readonly zeroPointOffset?: number
  /**
   * Left out, it is 0, and then neither pointer nor keys have a range to move in.
   */
  readonly totalDuration?: number
  readonly playbackTime: number
  readonly isPlaying?: boolean
  /** Glides to its next place within so many seconds. */
  readonly animateValue?: boolean
  readonly animationDuration?: number
  readonly onDragStart?: () => void
  readonly onDrag?: (seconds: number) => void
  readonly onDragEnd?: (seconds: number) => void
}

const HeadGlyph = () => (
  <svg viewBox="0 0 10 14" className={styles.head} aria-hidden="true">
    <path d="M2 .5h6A1.5 1.5 0 0 1 9.5 2v7L5 13.5.5 9V2A1.5 1.5 0 0 1 2 .5Z" />
  </svg>
)

/** Where a film is at this moment. It is dragged, and moved by keys. */
export function TimelinePlayHead(props: TimelinePlayHeadProps) {
  const { pixelRatio, zeroPointOffset = 0, totalDuration = 0, playbackTime, isPlaying = false } = props
  const { animateValue = false, animationDuration = 0, onDrag, onDragStart, onDragEnd } = props
  const head = useRef<HTMLDivElement>(null)
  const box = useDrawnElement<HTMLDivElement>()
  // Nobody wants to hear the time all the while that a film plays.
  const announced = useRef(playbackTime)
  // While playing, the ref keeps the last time from before, and the slider's values for assistive
  // technology stand still; after a pause the next render brings them up to date.
  if (!isPlaying) announced.current = playbackTime
  const [dragged, setDragged] = useState(playbackTime)
  // Measured each time, since the view may scroll below the pointer.
  const secondsAt = ({ clientX }: PointerEvent) =>
    clampBetween((clientX - box.current.getBoundingClientRect().left) / pixelRatio, 0, totalDuration)
  // With the box at 100 and 80 pixels a second, a pointer at 260 means 2 seconds; far to the right
  // it means totalDuration, far to the left 0.
  const drag = useDrag({
    begin() {
      // Clears the place of the previous drag, to which the head would otherwise jump until the
      // first move.
      setDragged(playbackTime)
      onDragStart?.()
    },
    move(_start, _travel, event) {
      const seconds = secondsAt(event)
      setDragged(seconds)
      onDrag?.(seconds)
    },
    // Worked out from the closing event, so it doesn't depend on a state update that has yet to be
    // drawn.
    end: (event) => onDragEnd?.(secondsAt(event)),
  })
  useSeekKeys(head, {
    name: 'playhead',
    time: playbackTime,
    min: 0,
    max: totalDuration,
    step: 0.1,
    largeStep: { seconds: 1, name: 'a second' },
    // Keys report through onDrag alone; the calls for start and end belong to the pointer.
    goTo: (seconds) => onDrag?.(seconds),
  })
  useEffect(() => {
    // Keeps the browser from selecting text or moving the focus by itself on a press.
    const prevent = (event: MouseEvent) => event.preventDefault()
    const { current } = head
    current?.addEventListener('mousedown', prevent)
    return () => current?.removeEventListener('mousedown', prevent)
  }, [])
  // A transition during a drag would let the head trail behind the pointer.
  const glides = animateValue && !drag.isDragging
  return (
    <div
      ref={box}
      className={classNames(styles.block, props.className)}
      style={{ left: zeroPointOffset, width: totalDuration * pixelRatio }}
    >
      <div
        {...drag.handlers}
        ref={head}
        role="slider"
        tabIndex={0}
        aria-label={props.ariaLabel}
        aria-labelledby={props.ariaLabeledBy}
        aria-valuenow={announced.current}
        aria-valuetext={formatDuration(announced.current, true).timeString}
        aria-valuemin={0}
        aria-valuemax={totalDuration}
        className={classNames(styles.playHead, movingClass)}
        style={{
          transform: `translateX(${(drag.isDragging ? dragged : playbackTime) * pixelRatio}px)`,
          transition: glides ? `transform ${animationDuration}s linear` : undefined,
        }}
      >
        <HeadGlyph />
      </div>
    </div>
  )
}
TimelinePlayHead.displayName = 'designsystem/TimelinePlayHead'

/** Where a press on the ruler would lead. */
TimelinePlayHead.Ghost = function PlayHeadGhost({
  x,
  className,
}: {
  readonly x?: number
  readonly className?: string
}) {
  // Tested against undefined, since 0 is a place like any other.
  if (x === undefined) return null
  return (
    <div className={classNames(styles.ghost, className)} style={{ transform: `translateX(${x}px)` }}>
      <HeadGlyph />
    </div>
  )
}
