import type { CSSProperties } from 'react'
import styles from './Notification.module.css'

/** Each about a pixel of the ring. */
const stepsOfHalf = 40

/**
 * The ring around a notice's close button, full when the notice goes. Its halves turn one after the other, which the browser does
 * without painting.
 */
export const DismissCountdown = ({ delay }: { readonly delay: number }) => (
  <span
    key={delay}
    ref={turnInSteps}
    aria-hidden="true"
    className={styles.countdown}
    style={{ '--ozm_internal-countdown': `${delay}ms` } as CSSProperties}
  >
    <span className={styles.countdownHalf} />
    <span className={styles.countdownHalf} />
  </span>
)

/** Otherwise the browser computes styles anew in each frame that the canvas draws. Steps in the stylesheet don't keep it from that. */
function turnInSteps(ring: HTMLElement | null): void {
  for (const { effect } of ring?.getAnimations({ subtree: true }) ?? [])
    effect?.updateTiming({ easing: `steps(${stepsOfHalf})` })
}
