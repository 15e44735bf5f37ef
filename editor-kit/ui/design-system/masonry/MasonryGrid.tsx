import { classNames } from 'basics/react'
import { type CSSProperties, type ReactNode, useContext } from 'react'
import { ThemeContext, useThemePixelToken } from '../theme'
import styles from './MasonryGrid.module.css'

interface MasonryGridProps {
  /** What the grid may take, in pixels. */
  readonly width: number
  readonly columnCount: number
  readonly className?: string
  readonly children: (measures: { readonly columnWidth: number; readonly gap: number }) => ReactNode
}

/**
 * Packs items of different heights into equal columns, in their order and without measuring any: its rows have no height but
 * their gaps, and an item spans as many gaps as it is high.
 */
export function MasonryGrid({ width, columnCount, className, children }: MasonryGridProps) {
  const { columnWidth, gap } = useMasonryColumns(width, columnCount)
  if (!(columnWidth > 0)) return null
  return (
    <div
      className={classNames(styles.block, className)}
      style={{ gap, gridTemplateColumns: `repeat(${columnCount}, ${columnWidth}px)` }}
    >
      {children({ columnWidth, gap })}
    </div>
  )
}
/** The measures of equal columns in a width, in pixels. */
export function useMasonryColumns(width: number, columnCount: number): { columnWidth: number; gap: number } {
  const { scale } = useContext(ThemeContext)
  const gap = Math.max(useThemePixelToken(scale === 'modern' ? '--ozm-margin-xs' : '--ozm-margin-s', 4), 1)
  return { columnWidth: Math.floor((width - gap * (columnCount - 1)) / columnCount), gap }
}

MasonryGrid.displayName = 'designsystem/MasonryGrid'
MasonryGrid.Item = MasonryItem

interface MasonryItemProps {
  readonly children?: ReactNode
  readonly height: number
  readonly width: number
  readonly gap: number
  readonly style?: CSSProperties
}

function MasonryItem({ children, height, width, gap, style }: MasonryItemProps) {
  const gaps = Math.ceil(height / gap)
  return <div style={{ ...style, height: gaps * gap, width, gridRowEnd: `span ${gaps + 1}` }}>{children}</div>
}
