import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import styles from './Notification.module.css'

/** Each about a pixel of the ring. */
const stepsOfHalf = 40

interface DismissCountdownProps {
  /** Milliseconds. */
  readonly delay: number
  /** Another one begins anew. */
  readonly times?: number
}

/**
 * The ring around a notice's close button, full when the notice goes. Its halves turn one after the other, which the browser does
 * without painting.
 */
export function DismissCountdown({ delay, times }: DismissCountdownProps) {
  const ring = useRef<HTMLSpanElement>(null)
  const turns = useRef<readonly Animation[]>([])
  useLayoutEffect(() => {
    turns.current = ring.current?.getAnimations({ subtree: true }) ?? []
    // Otherwise the browser computes styles anew in each frame that the canvas draws. Steps in the stylesheet don't keep it from that.
    for (const { effect } of turns.current) effect?.updateTiming({ easing: `steps(${stepsOfHalf})` })
  }, [delay])
  useLayoutEffect(() => {
    for (const turn of turns.current) turn.currentTime = 0
  }, [times])
  return (
    <span
      key={delay}
      ref={ring}
      aria-hidden="true"
      className={styles.countdown}
      style={{ '--ozm_internal-countdown': `${delay}ms` } as CSSProperties}
    >
      <span className={styles.countdownHalf} />
      <span className={styles.countdownHalf} />
    </span>
  )
}
