import { classNames, useStableCallback } from 'basics/react'
import { useContext, useLayoutEffect } from 'react'
import { ThemeContext } from '../theme'
import styles from './LayerList.module.css'
import type { LayerListProps } from './LayerListProps'
import { LayerTree } from './LayerTree'

/** The tree of a design's layers. What it shows is its owner's, and so is every change; it only says what the person asks for. */
export function LayerList(props: LayerListProps) {
  const { scale } = useContext(ThemeContext)
  const className = classNames(styles.list, scale === 'modern' && styles.isModern, props.className)
  const isRenamedRowGone = props.editingId !== undefined && !props.nodes.some(({ id }) => id === props.editingId)
  const changeEditingId = useStableCallback(props.onEditingIdChange)
  useLayoutEffect(() => {
    // Else no key or press would reach the list, and the name would be open again when the row comes back.
    if (isRenamedRowGone) changeEditingId(undefined)
  }, [isRenamedRowGone, changeEditingId])
  if (props.nodes.length > 0 || !props.emptyState) return <LayerTree {...props} className={className} />
  return (
    <div role="tree" aria-label={props['aria-label']} tabIndex={0} className={className}>
      <p className={styles.empty}>{props.emptyState}</p>
    </div>
  )
}
LayerList.displayName = 'designsystem/LayerList'
