/*
 * Draws a scale of seconds with ticks, and passes on the pointer and mouse events by which a
 * caller seeks or shows a hover mark. The events go out as they are, so the caller turns positions
 * into times. Segments come from rulerSegments, fed with the props and the measured width. Marks
 * and shades here use one sum, seconds × pixelRatio + zeroPointOffset, which TimelineOverlay
 * repeats so that its shade starts at the same place as the ruler's.
 */
import { classNames } from 'basics/react'
import { type ComponentPropsWithRef, type MouseEvent, type PointerEvent, useMemo, useState } from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { useBoundingRect } from '../react/useBoundingRect'
import { rulerLabel, rulerSegments } from './rulerSegments'
import styles from './TimelineRuler.module.css'

interface TimelineRulerProps extends Pick<ComponentPropsWithRef<'div'>, 'ref' | 'className'> {
  /** Pixels a second. */
  readonly pixelRatio: number
  /**
   * In seconds. A mark is drawn for it whenever it is given, even at 0.
   */
  readonly minDuration?: number
  readonly maxDuration?: number
  readonly totalDuration?: number
  /** Pixels before the beginning of time. */
  readonly zeroPointOffset?: number
  readonly baseTickSpacing?: number
  readonly baseSecondSpacing?: number
  readonly hidden?: boolean
  /** From where to where it is seen, in pixels; all of it otherwise. */
  readonly seen?: readonly [from: number, to: number]
  readonly onSeek?: (event: PointerEvent) => void
  /**
   * Called without an event when the mouse leaves, which tells the caller to end the hover.
   */
  readonly onHover?: (event?: MouseEvent) => void
}

/** The scale over a timeline, by which one also goes to a time. */
export function TimelineRuler(rulerProps: TimelineRulerProps) {
  // What stays in `props` is handed to rulerSegments as it came; the defaults set in the next line
  // are not part of it.
  const { ref, className, hidden = false, onSeek, onHover, ...props } = rulerProps
  const { pixelRatio, minDuration, maxDuration, totalDuration = maxDuration, zeroPointOffset = 0 } = props
  // State rather than a ref, because the element's arrival must cause a render in which it can be
  // measured. Until then the width is 0.
  const [element, setElement] = useState<HTMLElement | null>(null)
  const width = useBoundingRect(element)?.width ?? 0
  // A new function at each render would make React detach and attach the ref again, setting the
  // state each time.
  const merged = useMemo(() => mergeRefs<HTMLDivElement>(setElement, ref), [ref])
  // At 80 pixels a second and an offset of 20, second 2 lies at 180.
  const xOf = (seconds: number) => seconds * pixelRatio + zeroPointOffset
  // The maximum goes first; the total counts only where there is none.
  const limit = maxDuration ?? totalDuration
  const seekWhileHeld = (event: PointerEvent<HTMLElement>) => {
    // Capture is held from press to release, so a pointer that merely passes over doesn't seek.
    if (event.currentTarget.hasPointerCapture(event.pointerId)) onSeek?.(event)
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the play head does the same by keys
    <div
      ref={merged}
      data-cy="timelineRuler"
      className={classNames(styles.block, hidden && styles.hidden, className)}
      onPointerDown={(event) => {
        // Lets the moves arrive here even after the pointer has left the narrow ruler.
        event.currentTarget.setPointerCapture(event.pointerId)
        onSeek?.(event)
      }}
      onPointerMove={seekWhileHeld}
      onPointerUp={(event) => {
        // Reports the place of release as well, which may differ from that of the last move.
        onSeek?.(event)
        event.currentTarget.releasePointerCapture(event.pointerId)
      }}
      onMouseMove={(event) => onHover?.(event)}
      onMouseLeave={() => onHover?.()}
    >
      {!hidden && (
        <>
          {rulerSegments({ ...props, width }).map((segment) => (
            <span
              key={segment.value}
              className={styles.second}
              data-second={rulerLabel(segment.value)}
              style={{ left: segment.offset, width: segment.width }}
            >
              {Array.from({ length: segment.ticks }, (_, tick) => (
                <span key={tick} className={styles.tick} />
              ))}
            </span>
          ))}
          {minDuration !== undefined && <span className={styles.minDuration} style={{ left: xOf(minDuration) }} />}
          <span className={styles.tickOverlay} style={{ left: 0, width: zeroPointOffset }} />
          {limit !== undefined && <span className={styles.tickOverlay} style={{ left: xOf(limit), right: 0 }} />}
        </>
      )}
    </div>
  )
}

interface OverlayProps {
  readonly className?: string
  readonly pixelRatio: number
  readonly maxDuration?: number
  readonly totalDuration?: number
  readonly zeroPointOffset?: number
}

/** Shades the time that is no part of the film any more. */
export function TimelineOverlay({
  className,
  pixelRatio,
  maxDuration,
  totalDuration,
  zeroPointOffset = 0,
}: OverlayProps) {
  // As in the ruler, the maximum wins over the total. A limit of 10 at 80 pixels a second with an
  // offset of 20 shades from 820 on; with neither value nothing is shaded.
  const limit = maxDuration ?? totalDuration
  return (
    <div className={classNames(styles.shaded, className)}>
      {limit !== undefined && <span className={styles.shade} style={{ left: limit * pixelRatio + zeroPointOffset }} />}
    </div>
  )
}
