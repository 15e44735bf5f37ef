/*
 * Draws a playhead over a track and lets pointer and keys move it. The measured width of the track
 * gives a scale in pixels per second, which places the head, turns a drag's travel into seconds
 * and tells when the time label must flip. The offset belongs to the caller: drag and keys only
 * report a new one through `setOffset`, and the head moves once that comes back as a prop.
 */
import { classNames } from 'basics/react'
import { clampBetween, formatDuration } from 'editor-kit/ui/design-rules'
import { type PointerEvent, type ReactNode, type Ref, useRef, useState } from 'react'
import { useBoundingRect } from '../react/useBoundingRect'
import styles from './MediaSeeker.module.css'
import { pixelsToSeconds, secondsToPixels } from './time'
import { useDrag } from './useDrag'
import { useSeekKeys } from './useSeekKeys'

interface SeekerProps {
  readonly ref?: Ref<HTMLDivElement>
  readonly className?: string
  readonly isGrabbing?: boolean
  readonly id?: string
  readonly ariaLabel?: string
  readonly ariaLabeledBy?: string
  readonly ariaValueNow?: number
  readonly ariaValueMin?: number
  readonly ariaValueMax?: number
  readonly ariaValueText?: string
}

/** A line with a head that stands at a time. */
export function Seeker({ ref, className, isGrabbing, ariaValueNow = 0, ...props }: SeekerProps) {
  // Focus and the slider role sit on this outer element, which is also where the ref points, so
  // `MediaSeeker` can tie its keys to it.
  return (
    <div
      ref={ref}
      id={props.id}
      role="slider"
      tabIndex={0}
      aria-label={props.ariaLabel}
      aria-labelledby={props.ariaLabeledBy}
      aria-valuenow={ariaValueNow}
      aria-valuemin={props.ariaValueMin}
      aria-valuemax={props.ariaValueMax}
      aria-valuetext={props.ariaValueText}
      className={classNames(styles.seeker, className)}
    >
      <div className={styles.bar} />
      <div className={classNames(styles.head, isGrabbing && styles.grabbing)}>
        <svg viewBox="0 0 8 12" aria-hidden="true">
          <path d="M1.5.5h5a1 1 0 0 1 1 1v6L4 11.5.5 7.5v-6a1 1 0 0 1 1-1Z" />
        </svg>
      </div>
    </div>
  )
}
Seeker.displayName = 'designsystem/Seeker'

interface MediaSeekerProps {
  readonly mediaDuration: number
  readonly offset: number
  readonly setOffset: (seconds: number) => void
  readonly min?: number
  readonly max?: number
  readonly showTime?: boolean
  readonly bigMode?: boolean
  readonly children?: ReactNode
  readonly className?: string
  readonly ariaLabel?: string
  /**
   * Pixels per second, used in place of the measured scale when the caller lays out the time
   * itself.
   */
  readonly pixelTimeRatio?: number
  readonly onStart?: (event: PointerEvent) => void
  readonly onStop?: (event: PointerEvent) => void
  readonly onKeyboardStep?: () => void
}

/** Lets one choose a time on a piece of media. */
export function MediaSeeker(props: MediaSeekerProps) {
  const { mediaDuration, offset, setOffset, min = 0, showTime = false, ariaLabel } = props
  // A `max` of 0 counts as not given and falls back to the whole duration.
  const max = props.max || mediaDuration
  // Held in state and not in a ref, so that the component renders again once the element exists
  // and its width can be read.
  const [track, setTrack] = useState<HTMLElement | null>(null)
  const seeker = useRef<HTMLDivElement>(null)
  const width = useBoundingRect(track)?.width ?? 0
  // A track of 600 pixels for 120 seconds gives 5 pixels per second. With no duration the scale is
  // 0, which avoids a division by zero.
  const scale = props.pixelTimeRatio ?? (mediaDuration > 0 ? width / mediaDuration : 0)
  const drag = useDrag({
    begin(event) {
      props.onStart?.(event)
      return offset
    },
    // Reckons from the offset at the start of the drag, not from the latest one, so pulling past a
    // limit and back brings the head under the pointer again.
    move: (start: number, travel) => setOffset(clampBetween(start + pixelsToSeconds(travel, scale), min, max)),
    end: props.onStop,
  })
  useSeekKeys(seeker, {
    name: 'seeker',
    time: offset,
    min,
    max,
    step: mediaDuration / 100,
    largeStep: { seconds: mediaDuration / 10, name: 'a tenth of the duration' },
    goTo(seconds) {
      props.onKeyboardStep?.()
      setOffset(seconds)
    },
  })
  const { timeString, periodString } = formatDuration(offset, true)
  // At 5 pixels per second and a duration of 120, an offset of 110 leaves 50 pixels and flips the
  // label, while 108 leaves 60 and doesn't.
  const isNearEnd = secondsToPixels(mediaDuration - offset, scale) < 56
  return (
    <div className={classNames(styles.block, props.bigMode && styles.big, props.className)}>
      <div ref={setTrack} className={styles.track}>
        {props.children}
      </div>
      <div
        {...drag.handlers}
        className={styles.overlay}
        style={{ transform: `translateX(${Math.round(secondsToPixels(offset, scale))}px)` }}
      >
        <Seeker
          ref={seeker}
          id="mediaseeker-element"
          isGrabbing={drag.isDragging}
          ariaLabel={ariaLabel}
          ariaLabeledBy={showTime ? 'mediaseeker-time' : undefined}
          ariaValueNow={offset}
          ariaValueMin={0}
          ariaValueMax={mediaDuration}
          ariaValueText={timeString}
        />
        {showTime && (
          <label
            id="mediaseeker-time"
            htmlFor="mediaseeker-element"
            className={classNames(styles.time, isNearEnd && styles.flipped)}
          >
            <time dateTime={periodString}>{timeString}</time>
          </label>
        )}
      </div>
    </div>
  )
}
MediaSeeker.displayName = 'designsystem/MediaSeeker'
