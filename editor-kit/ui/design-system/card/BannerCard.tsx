import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import styles from './BannerCard.module.css'
import { Card, type CardProps } from './Card'

const Label = ({ children }: { readonly children?: ReactNode }) => (
  <span className={styles.label} data-cy="bannerCardLabel">
    {children}
  </span>
)

/** A low, wide card with its name along the lower edge. */
export const BannerCard = Object.assign(
  ({ className, ...card }: CardProps) => <Card {...card} className={classNames(styles.block, className)} />,
  { Label, displayName: 'designsystem/BannerCard' },
)
