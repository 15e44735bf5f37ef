import { classNames } from 'basics/react'
import type { CSSProperties, ReactNode } from 'react'
import { CircularProgress } from '../progress'
import styles from './Icon.module.css'

interface IconProps {
  /** The id of a symbol in one of the editor's icon sheets, such as `@zelvan/Plus`. */
  readonly icon?: string
  readonly iconSize?: 'normal' | 'large'
  readonly width?: number
  readonly height?: number
  readonly style?: CSSProperties
  readonly className?: string
}

const nominalSizes = { normal: 16, large: 24 }

export function Icon({ icon, iconSize = 'normal', width, height, style, className }: IconProps) {
  if (!icon) return null
  const followsScale = width === undefined && height === undefined
  const classes = classNames(styles.block, followsScale && styles[iconSize], className)
  if (icon === '@zelvan/LoadingSpinner') return <CircularProgress strokeWidth={2} className={classes} style={style} />
  const size = { width: width ?? nominalSizes[iconSize], height: height ?? nominalSizes[iconSize] }
  return (
    <svg aria-hidden="true" viewBox={`0 0 ${size.width} ${size.height}`} {...size} className={classes} style={style}>
      <use href={`#${icon}`} {...size} />
    </svg>
  )
}

/** For parts that take an icon's id or something to draw in its place. */
export const drawIcon = (icon: ReactNode, iconSize?: IconProps['iconSize']): ReactNode =>
  typeof icon === 'string' ? <Icon icon={icon} iconSize={iconSize} /> : icon
