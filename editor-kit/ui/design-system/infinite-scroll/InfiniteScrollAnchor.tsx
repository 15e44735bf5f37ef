import { useInView } from 'motion/react'
import { useEffect, useRef, useState } from 'react'
import { CircularProgress } from '../progress'
import { classNames } from '../react/classNames'
import { useStableCallback } from '../react/useStableCallback'
import styles from './InfiniteScrollAnchor.module.css'

export interface InfiniteScrollAnchorProps {
  readonly onLoad: () => void
  readonly hasMoreToLoad: boolean
  readonly isLoading: boolean
}

/** Stands at the end of a list and asks for more before the end comes into sight. */
export function InfiniteScrollAnchor({ onLoad, hasMoreToLoad, isLoading }: InfiniteScrollAnchorProps) {
  const anchor = useRef<HTMLDivElement>(null)
  const isInView = useInView(anchor)
  const load = useStableCallback(onLoad)
  /** A page may come so fast that it is never seen loading. */
  const [askedPages, setAskedPages] = useState(0)
  useEffect(() => {
    // Also when a page has come that leaves the anchor in sight, which is known only after the next frame.
    if (!isInView || !hasMoreToLoad || isLoading) return
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => {
        load()
        setAskedPages(askedPages + 1)
      })
    })
    return () => cancelAnimationFrame(frame)
  }, [isInView, hasMoreToLoad, isLoading, load, askedPages])
  return (
    <div className={classNames(styles.block, !hasMoreToLoad && styles.noMoreItems)}>
      <div ref={anchor} className={styles.anchor} />
      {isInView && isLoading && <CircularProgress strokeWidth={2} className={styles.progress} />}
    </div>
  )
}
InfiniteScrollAnchor.displayName = 'designsystem/InfiniteScrollAnchor'
