import type { CSSProperties } from 'react'
import styles from './Notification.module.css'

/** The ring around a notice's close button, full when the notice goes. */
export const DismissCountdown = ({ delay }: { readonly delay: number }) => (
  <svg
    key={delay}
    aria-hidden="true"
    viewBox="0 0 32 32"
    className={styles.countdown}
    style={{ '--ozm_internal-countdown': `${delay}ms` } as CSSProperties}
  >
    <circle className={styles.countdownTrack} cx={16} cy={16} r={13} />
    <circle className={styles.countdownArc} cx={16} cy={16} r={13} pathLength={1} transform="rotate(-90 16 16)" />
  </svg>
)
