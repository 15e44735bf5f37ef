import type { EventSource } from 'editor-kit/engine'
import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import styles from './Notification.module.css'

/** Each about two pixels of the ring: the browser arranges its layers anew for every one. */
const stepsOfHalf = 20

interface DismissCountdownProps {
  /** Milliseconds. */
  readonly delay: number
  /** Each begins anew. */
  readonly retold?: EventSource
}

/**
 * The ring around a notice's close button, full when the notice goes. Its halves turn one after the other, which the browser does
 * without painting.
 */
export function DismissCountdown({ delay, retold }: DismissCountdownProps) {
  const ring = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const turns = ring.current?.getAnimations({ subtree: true }) ?? []
    // Otherwise the browser computes styles anew in each frame that the canvas draws. Steps in the stylesheet don't keep it from that.
    for (const { effect } of turns) effect?.updateTiming({ easing: `steps(${stepsOfHalf})` })
    return retold?.(() => {
      for (const turn of turns) turn.currentTime = 0
    })
  }, [delay, retold])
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
