import { classNames } from 'basics/react'
import type { ComponentPropsWithRef } from 'react'
import styles from './ResizeHandle.module.css'

interface ResizeHandleProps extends ComponentPropsWithRef<'div'> {
  /** The way in which it is moved. */
  readonly orientation?: 'horizontal' | 'vertical'
  readonly currentValue?: number
  readonly minValue?: number
  readonly maxValue?: number
}

/** A small bar by which an edge is moved. */
export function ResizeHandle({ orientation = 'horizontal', className, ...props }: ResizeHandleProps) {
  const { currentValue, minValue, maxValue, ...attributes } = props
  return (
    // biome-ignore lint/a11y/useSemanticElements: a line can't be moved
    <div
      {...attributes}
      role="separator"
      tabIndex={0}
      aria-valuenow={currentValue}
      aria-valuemin={minValue}
      aria-valuemax={maxValue}
      className={classNames(styles.block, orientation === 'vertical' && styles.vertical, className)}
    />
  )
}
ResizeHandle.displayName = 'designsystem/ResizeHandle'
