import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { useContext } from 'react'
import { Button, type ButtonProps } from '../button'
import { drawIcon } from '../icon'
import { useScrollFadeMarkers } from '../scroll-fade'
import { ThemeContext } from '../theme'
import styles from './Dock.module.css'

export interface DockProps extends Pick<ComponentPropsWithRef<'div'>, 'ref' | 'role' | 'aria-label' | 'hidden'> {
  readonly children?: ReactNode
  readonly className?: string
  /** One of its entries is open. */
  readonly hasSelected?: boolean
  readonly size?: 'big' | 'small'
  /** Lies along the bottom of the editor rather than stands at a side. */
  readonly horizontal?: boolean
  readonly hideLabels?: boolean
  readonly position?: 'left' | 'right' | 'bottom'
  readonly 'data-cy'?: string
  readonly 'data-ozm-focus-region'?: string
}

/** The strip of buttons beside the canvas. Its styles decide which separators show. */
export function Dock({
  children,
  className,
  hasSelected = false,
  size = 'big',
  horizontal = false,
  hideLabels = false,
  position,
  ...attributes
}: DockProps) {
  const { scale } = useContext(ThemeContext)
  const scroller = useScrollFadeMarkers(horizontal ? 'inline' : 'block')
  return (
    <div
      {...attributes}
      className={classNames(
        styles.block,
        scale === 'modern' && styles.modern,
        styles[size],
        hasSelected && styles.hasSelected,
        horizontal && styles.horizontal,
        hideLabels && styles.hideLabels,
        position === 'right' && styles.right,
        className,
      )}
    >
      <div ref={scroller} className={styles.scroller}>
        {children}
      </div>
    </div>
  )
}
Dock.displayName = 'designsystem/Dock'

Dock.Panel = function DockPanel({ children }: { readonly children?: ReactNode }) {
  return <div>{children}</div>
}

/** A button with its icon above the label. While it loads, the caller draws the progress as its icon. */
Dock.Button = function DockButton({
  children,
  icon,
  variant = 'plain',
  isLoading = false,
  isDisabled = false,
  loadingProgress: _,
  className,
  ...props
}: ButtonProps) {
  return (
    <Button
      {...props}
      variant={variant}
      isDisabled={isDisabled || isLoading}
      className={classNames(styles.button, className)}
    >
      <div className={styles.buttonLabel}>
        {drawIcon(icon, 'large')}
        {children && <span>{children}</span>}
      </div>
    </Button>
  )
}
