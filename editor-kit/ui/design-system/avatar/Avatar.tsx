/*
 * Draws a picture, the children given in its place, or initials on a colour, in that order of
 * fallback reversed by one case: a picture that failed to load gives way to the initials. The
 * initials come from `alt`, and their last character picks the background, which in turn picks the
 * text colour.
 */
import { classNames } from 'basics/react'
import { type ReactNode, useState } from 'react'
import styles from './Avatar.module.css'
import { avatarColor, initialsColor, initialsOf } from './initials'

const Variant = { Rounded: 'rounded', Circle: 'circle' } as const

interface AvatarProps {
  readonly url?: string
  readonly alt?: string
  readonly variant?: (typeof Variant)[keyof typeof Variant]
  /** Stands in place of the picture. */
  readonly children?: ReactNode
  readonly className?: string
}

/** A person's picture, or initials on a colour of their own. */
export const Avatar = Object.assign(
  ({ url, alt = '', variant = Variant.Circle, children, className }: AvatarProps) => {
    const [failedUrl, setFailedUrl] = useState<string>()
    // The address that failed is kept instead of a plain flag, so a new `url` gets its own try
    // without any reset.
    const hasFailed = url !== undefined && failedUrl === url
    const classes = classNames(styles.block, variant === Variant.Circle && styles.circle, className)
    if (hasFailed || !(url || children)) {
      const initials = initialsOf(alt)
      const backgroundColor = avatarColor(initials)
      return (
        <span
          className={classNames(classes, styles.fallback)}
          style={{ backgroundColor, color: initialsColor(backgroundColor) }}
        >
          {initials}
        </span>
      )
    }
    // Children win over a `url` that hasn't failed.
    if (children) return <span className={classNames(classes, styles.background)}>{children}</span>
    return (
      <span className={classes}>
        <img src={url} alt={alt} crossOrigin="anonymous" className={styles.img} onError={() => setFailedUrl(url)} />
      </span>
    )
  },
  { Variant, displayName: 'designsystem/Avatar' },
)
