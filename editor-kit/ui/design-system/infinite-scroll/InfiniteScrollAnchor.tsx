import { classNames, useDrawnElement, useStableCallback } from 'basics/react'
import { useInView } from 'motion/react'
import { useEffect, useState } from 'react'
import { CircularProgress } from '../progress'
import styles from './InfiniteScrollAnchor.module.css'

interface InfiniteScrollAnchorProps {
  readonly onLoad: () => void
  readonly hasMoreToLoad: boolean
  readonly isLoading: boolean
}

/** Stands at the end of a list and asks for more before the end comes into sight. */
export function InfiniteScrollAnchor({ onLoad, hasMoreToLoad, isLoading }: InfiniteScrollAnchorProps) {
  const anchor = useDrawnElement<HTMLDivElement>()
  const isInView = useInView(anchor)
  const load = useStableCallback(onLoad)
  /** A page may come so fast that it is never seen loading. */
  const [askedPages, setAskedPages] = useState(0)
  useEffect(() => {
    if (!hasMoreToLoad || isLoading) return
    // One for each page: it begins by telling where the anchor stands once that page is there.
    const observer = new IntersectionObserver((reports) => {
      if (!reports.at(-1)?.isIntersecting) return
      observer.disconnect()
      load()
      setAskedPages(askedPages + 1)
    })
    observer.observe(anchor.current)
    return () => observer.disconnect()
  }, [hasMoreToLoad, isLoading, load, askedPages])
  return (
    <div className={classNames(styles.block, !hasMoreToLoad && styles.noMoreItems)}>
      <div ref={anchor} className={styles.anchor} />
      {isInView && isLoading && <CircularProgress strokeWidth={2} className={styles.progress} />}
    </div>
  )
}
InfiniteScrollAnchor.displayName = 'designsystem/InfiniteScrollAnchor'
