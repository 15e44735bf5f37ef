/*
 * Turns backdrops into boxes across the rows they name, placed by the start and duration that
 * their element has in the given tracks. The timeline renders it once before its rows and once
 * after them, and the look picks the class for each pass.
 */
import { classNames } from 'basics/react'
import styles from './Timeline.module.css'
import { useTimeline } from './TimelineContext'
import type { TimelineElementId, TimelineTrack } from './TimelineTrack'

/** Marks the time of an element behind the rows that belong to it. */
export interface TimelineBackdrop {
  readonly elementId: TimelineElementId
  readonly firstTrack: number
  readonly lastTrack: number
  readonly className: string | undefined
  /** For the same place once more, over the rows. */
  readonly overlayClassName?: string
}

interface Props {
  readonly backdrops: readonly TimelineBackdrop[]
  readonly tracks: readonly TimelineTrack[]
  readonly look: 'className' | 'overlayClassName'
}

export function TimelineBackdrops({ backdrops, tracks, look }: Props) {
  const { pxPerSec } = useTimeline()
  return backdrops.map(({ elementId, firstTrack, lastTrack, [look]: className }) => {
    const element = tracks.flatMap(({ elements }) => elements).find(({ id }) => id === elementId)
    // Without an overlay class, a backdrop is left out of the second pass.
    if (!element || !className) return null
    // Grid lines count from 1 and the end line is exclusive: tracks 1 to 2 give 2 / 4.
    const style = {
      gridRow: `${firstTrack + 1} / ${lastTrack + 2}`,
      left: element.start * pxPerSec,
      width: element.duration * pxPerSec,
    }
    return <div key={elementId} className={classNames(styles.backdrop, className)} style={style} />
  })
}
