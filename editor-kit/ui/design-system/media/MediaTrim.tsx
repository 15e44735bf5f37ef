/*
 * Shows the whole media as a strip with a window on it, which can be moved as a whole or stretched
 * at either end. Drags and arrow keys both become a number of seconds, go through one of three
 * functions that compute the next trim within the limits, and end in `write`. Offset and length
 * belong to the caller and come back as props. `onUpdateTrimProperties` follows the end of a drag
 * or a key step, not each movement in between.
 */
import { classNames } from 'basics/react'
import { formatDuration } from 'editor-kit/ui/design-rules'
import { type ReactNode, useRef, useState } from 'react'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'
import { useBoundingRect } from '../react/useBoundingRect'
import { MediaStrip } from './MediaStrip'
import styles from './MediaTrim.module.css'
import { ResizeHandle } from './ResizeHandle'
import { moveTrim, moveTrimEnd, moveTrimStart, pixelsToSeconds, secondsToPixels } from './time'
import { useDrag } from './useDrag'

type Next = number | (() => number)

interface MediaTrimProps {
  readonly mediaDuration: number
  readonly trimOffset: number
  readonly setTrimOffset: (next: Next) => void
  readonly trimLength: number
  readonly setTrimLength: (next: Next) => void
  /** After each finished change. */
  readonly onUpdateTrimProperties?: () => void
  /** How much of the end its surroundings don't show. */
  readonly postContainedDuration?: number
  /**
   * Drawn in the outer strip only, so the picture stays in place while the window moves over it.
   */
  readonly renderBackground?: () => ReactNode
  readonly startHandleAriaLabel?: string
  readonly endHandleAriaLabel?: string
}

/** In pixels. */
const narrowest = 32

/** Chooses a part of a film or sound: a window over the whole of it. */
export function MediaTrim(props: MediaTrimProps) {
  const { mediaDuration, trimOffset, trimLength, setTrimOffset, setTrimLength, renderBackground } = props
  const { postContainedDuration = 0, onUpdateTrimProperties } = props
  // State and not a ref, so that the arrival of the element causes a render in which it can be
  // measured.
  const [box, setBox] = useState<HTMLElement | null>(null)
  const width = useBoundingRect(box)?.width ?? 0
  // Pixels per second. It is 0 until the box has a width, and the window then takes the full
  // width.
  const scale = mediaDuration > 0 ? width / mediaDuration : 0
  // The shortest trim is set by what can still be grasped on screen: 640 pixels for 100 seconds
  // are 6.4 per second, so 32 pixels make 5 seconds. A wider box allows a shorter trim.
  const limits = { mediaDuration, shortest: pixelsToSeconds(narrowest, scale) }
  const trim = { offset: trimOffset, length: trimLength }
  // Calls a setter only for what has changed, so moving the window without altering its length
  // leaves the length alone.
  const write = (next: typeof trim) => {
    if (next.length !== trimLength) setTrimLength(next.length)
    if (next.offset !== trimOffset) setTrimOffset(next.offset)
  }
  // The trim at the start of the drag is kept, and each movement is applied to that one. Applying
  // the travel to the latest trim would count earlier movement again.
  const dragOf = (change: typeof moveTrim) => ({
    begin: () => trim,
    move: (start: typeof trim, travel: number) => write(change(start, pixelsToSeconds(travel, scale), limits)),
    end: () => onUpdateTrimProperties?.(),
  })
  const whole = useDrag(dragOf(moveTrim))
  const start = useDrag(dragOf(moveTrimStart))
  const end = useDrag(dragOf(moveTrimEnd))

  const startHandle = useRef<HTMLDivElement>(null)
  const endHandle = useRef<HTMLDivElement>(null)
  const handles = { start: [startHandle, moveTrimStart], end: [endHandle, moveTrimEnd] } as const
  // Makes eight shortcuts: two handles, two directions, and a small or big step. All four key
  // combinations occur twice, and `when` decides by the focused handle which of the two applies.
  useKeyboardShortcuts(
    (['start', 'end'] as const).flatMap((side) =>
      [1, -1].flatMap((direction) =>
        [false, true].map((isBig) => ({
          keys: `${isBig ? 'Shift+' : ''}${direction > 0 ? 'ArrowRight' : 'ArrowLeft'}`,
          description: `Move the trim ${side} ${direction > 0 ? 'later' : 'earlier'}${isBig ? ' by a tenth of the duration' : ''}`,
          when: () => isFocusInside(handles[side][0]),
          run() {
            // The sign carries the direction. For 200 seconds of media, a plain left arrow moves
            // the edge by −2 seconds and one with Shift by −20, within the same limits as a drag.
            write(handles[side][1](trim, (direction * mediaDuration) / (isBig ? 10 : 100), limits))
            onUpdateTrimProperties?.()
          },
        })),
      ),
    ),
  )
  // The end is derived and not stored. It serves as the right handle's value and, less the
  // shortest length, as the furthest the left handle may go.
  const trimEnd = trimOffset + trimLength
  const textOf = (seconds: number) => formatDuration(seconds, true).timeString
  return (
    <div ref={setBox} className={styles.block}>
      <MediaStrip className={styles.outer} renderBackground={renderBackground}>
        <MediaStrip
          {...whole.handlers}
          data-cy="mediaTrimStrip"
          className={classNames(styles.inner, whole.isDragging && styles.grabbing)}
          style={{
            width: `${width > 0 ? (100 / width) * secondsToPixels(trimLength, scale) : 100}%`,
            maxWidth: width > 0 ? width - secondsToPixels(trimOffset, scale) : undefined,
            transform: `translateX(${secondsToPixels(trimOffset, scale)}px)`,
          }}
        >
          <div className={styles.beyond} style={{ width: secondsToPixels(postContainedDuration, scale) }} />
          <div className={styles.handleLeft} data-cy="mediaTrimHandleLeft" {...start.handlers}>
            <ResizeHandle
              ref={startHandle}
              currentValue={trimOffset}
              minValue={0}
              maxValue={trimEnd - limits.shortest}
              aria-label={props.startHandleAriaLabel}
              aria-valuetext={textOf(trimOffset)}
            />
          </div>
          <div className={styles.handleRight} data-cy="mediaTrimHandleRight" {...end.handlers}>
            <ResizeHandle
              ref={endHandle}
              currentValue={trimEnd}
              minValue={trimOffset + limits.shortest}
              maxValue={mediaDuration}
              aria-label={props.endHandleAriaLabel}
              aria-valuetext={textOf(trimEnd)}
            />
          </div>
        </MediaStrip>
      </MediaStrip>
    </div>
  )
}
MediaTrim.displayName = 'designsystem/MediaTrim'
