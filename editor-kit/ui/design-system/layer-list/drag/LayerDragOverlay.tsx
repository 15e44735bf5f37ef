import { classNames } from 'basics/react'
import { type MotionValue, motion } from 'motion/react'
import type { ReactNode } from 'react'
import styles from '../LayerList.module.css'
import { LayerRowThumbnail } from '../row/LayerControls'
import type { LayerRowNode } from '../rows/LayerRowNode'
import type { LayerDropTarget, LayerGeometry } from './computeLayerDropTarget'

/** Shows where the dragged rows would go: a ring around a row that takes them in, or a line between two. */
export function DropIndicator({
  target,
  rowHeight,
  indentWidth,
  indentOffset,
}: LayerGeometry & { readonly target: LayerDropTarget }) {
  return target.kind === 'into' ? (
    <div className={styles.dropRing} style={{ top: target.rowIndex * rowHeight, height: rowHeight }} />
  ) : (
    <div
      className={styles.dropLine}
      style={{ top: target.gap * rowHeight, left: indentOffset + target.depth * indentWidth }}
    />
  )
}

interface GhostProps {
  /** The dragged rows, in the order of the list. */
  readonly nodes: readonly LayerRowNode[]
  readonly top: MotionValue<number>
  /** From the start edge, in pixels. */
  readonly start: number
  readonly renderContent: (node: LayerRowNode) => ReactNode
  readonly renderThumbnail?: (node: LayerRowNode) => ReactNode
}

/** The first of the dragged rows, on its way with the pointer. */
export function LayerDragGhost({ nodes, top, start, renderContent, renderThumbnail }: GhostProps) {
  const [first] = nodes
  if (!first) return null
  return (
    <motion.div
      aria-hidden="true"
      className={classNames(styles.ghost, nodes.length > 1 && styles.ghostStack)}
      style={{ y: top, insetInlineStart: start }}
    >
      {renderThumbnail && <LayerRowThumbnail>{renderThumbnail(first)}</LayerRowThumbnail>}
      {renderContent(first)}
      {nodes.length > 1 && <span className={styles.ghostCount}>{nodes.length}</span>}
    </motion.div>
  )
}
