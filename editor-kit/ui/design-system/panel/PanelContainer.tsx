import { classNames } from 'basics/react'
import { type CSSProperties, type ReactNode, useContext } from 'react'
import { ThemeContext } from '../theme'
import styles from './Panel.module.css'

export interface PanelContainerProps {
  readonly children?: ReactNode | ((state: { animationComplete: boolean }) => ReactNode)
  readonly show?: boolean
  /** Lies over the canvas instead of taking room from it. */
  readonly floating?: boolean
  readonly position?: 'left' | 'right' | 'bottom'
  readonly animationDirection?: 'vertical' | 'horizontal'
  readonly borderLeft?: boolean
  readonly borderRight?: boolean
  /** A sheet at the bottom as high as the editor. */
  readonly fullHeight?: boolean
  readonly className?: string
  readonly style?: CSSProperties
  readonly 'data-cy'?: string
}

/** The surface of a panel at a side of the editor. Of several in one place only the last shows. */
export function PanelContainer({
  children,
  show = true,
  floating = false,
  position = 'left',
  animationDirection = position === 'bottom' ? 'vertical' : 'horizontal',
  borderLeft = false,
  borderRight = false,
  fullHeight = false,
  className,
  style,
  'data-cy': dataCy,
}: PanelContainerProps) {
  const { scale } = useContext(ThemeContext)
  if (!show) return null
  return (
    <div
      data-cy={dataCy}
      style={style}
      className={classNames(
        styles.block,
        styles[position],
        floating ? styles.floating : styles.fixed,
        borderLeft && styles.borderLeft,
        borderRight && styles.borderRight,
        animationDirection === 'vertical' && styles.verticalLayout,
        fullHeight && styles.fullHeight,
        scale === 'modern' && styles.modern,
        className,
      )}
    >
      {typeof children === 'function' ? children({ animationComplete: true }) : children}
    </div>
  )
}
