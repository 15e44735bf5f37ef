import type { CSSProperties } from 'react'
import styles from './Notification.module.css'

/**
 * The ring around a notice's close button, full when the notice goes. Its halves turn one after the other, which the browser does
 * without the page's thread; a line that grows would keep that awake for as long as any notice is there.
 */
export const DismissCountdown = ({ delay }: { readonly delay: number }) => (
  <span
    key={delay}
    aria-hidden="true"
    className={styles.countdown}
    style={{ '--ozm_internal-countdown': `${delay}ms` } as CSSProperties}
  >
    <span className={styles.countdownHalf} />
    <span className={styles.countdownHalf} />
  </span>
)
