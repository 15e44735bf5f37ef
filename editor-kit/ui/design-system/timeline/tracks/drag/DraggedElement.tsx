/*
 * Draws the held element as a floating copy, absent once its indices find no element in `tracks`.
 * Horizontally it follows `drag.elementX`, which the reducer has already snapped or bounded;
 * vertically it adds the pointer's travel since the press to the element's first position.
 */
import { classNames } from 'basics/react'
import { useMemo } from 'react'
import { movingClass } from '../../../motion/movingClass'
import styles from '../Timeline.module.css'
import { useTimeline } from '../TimelineContext'
import { endOf, type TimelineTrack } from '../TimelineTrack'
import type { MovingState } from './TimelineDragState'

interface Props {
  readonly drag: MovingState
  readonly tracks: readonly TimelineTrack[]
  readonly elementHeight: number
  /** It stays at the height of its row. */
  readonly isConfined: boolean
}

/** What is moved, under the pointer. */
export function DraggedElement({ drag, tracks, elementHeight, isConfined }: Props) {
  const { pxPerSec, renderContent } = useTimeline()
  const track = tracks[drag.trackIndex]
  const element = track?.elements[drag.elementIndex]
  const height = track?.height ?? elementHeight
  // Pointer movement is not among the dependencies, so moving restyles the wrapper without calling
  // `renderContent` again.
  const content = useMemo(
    () =>
      element &&
      renderContent({
        element,
        timeBegin: element.start,
        timeEnd: endOf(element),
        height,
        action: 'moving',
        detail: 'full',
      }),
    [renderContent, element, height],
  )
  // This has to come after `useMemo`, since React needs the same hooks in each render.
  if (!element) return null
  const style = {
    height,
    width: element.duration * pxPerSec,
    top: drag.initialElementY,
    transform: `translate(${drag.elementX}px, ${isConfined ? 0 : drag.currentMouseY - drag.initialMouseY}px)`,
  }
  return (
    <div className={classNames(styles.dragged, movingClass)} style={style}>
      {content}
    </div>
  )
}
