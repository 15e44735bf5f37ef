/** One line of a layer tree. Lines stand in the order they are shown: a parent right before its children. */
export interface LayerRowNode {
  /** The block that the line stands for. */
  readonly id: number
  /** 0 at the top. */
  readonly depth: number
  readonly kind: 'page' | 'group' | 'track' | 'leaf'
  /** There are lines below it once it is expanded. */
  readonly hasChildren: boolean
  readonly isExpanded: boolean
  readonly isLocked: boolean
  readonly isLockedByAncestor: boolean
  readonly isHiddenByAncestor: boolean
}

/** What a line shows of its block. */
export interface LayerAppearance {
  readonly icon: string
  /** The block's own name, which may be empty. */
  readonly label: string
  /** What such a block is called by default. */
  readonly typeLabel: string
  /** Shown in place of both. */
  readonly title?: string
  readonly isVisible: boolean
  readonly canHide: boolean
  readonly canLock: boolean
  /** The block always stays in front of the others, or behind them. */
  readonly fixed?: 'top' | 'bottom'
}

export const layerDisplayName = ({
  label,
  typeLabel,
  title,
}: Pick<LayerAppearance, 'label' | 'typeLabel' | 'title'>): string => title || label || typeLabel

export const isLayerLocked = (row: LayerRowNode): boolean => row.isLocked || row.isLockedByAncestor

/** Whether others can be dropped into a row or between its children. */
export const canHoldChildren = (row: LayerRowNode): boolean =>
  (row.kind === 'page' || row.kind === 'group') && !isLayerLocked(row)
