import { classNames } from 'basics/react'
import { type CSSProperties, type PointerEvent, type ReactNode, startTransition, useEffect, useState } from 'react'
import { Icon } from '../../icon'
import styles from '../LayerList.module.css'
import { isLayerLocked, type LayerAppearance, type LayerRowNode, layerDisplayName } from '../rows/LayerRowNode'
import { LayerDisclosure, LayerFixedMarker, LayerRowThumbnail, LayerToggleButton } from './LayerControls'
import { LayerName, LayerNameInput, type RenameOrigin } from './LayerName'

export interface LayerListLabels {
  readonly expand: string
  readonly collapse: string
  readonly hide: string
  readonly show: string
  readonly lock: string
  readonly unlock: string
  readonly fixedTop: string
  readonly fixedBottom: string
}

/** What the list knows of a row, and what the row tells the list. */
export interface LayerRowProperties {
  readonly labels: LayerListLabels
  readonly isSelected: boolean
  /** The rows before or after it aren't highlighted. */
  readonly isRunStart: boolean
  readonly isRunEnd: boolean
  readonly isTabStop: boolean
  readonly isInTrack: boolean
  readonly isDragging: boolean
  readonly isInActiveGroup: boolean
  readonly isEditing: boolean
  readonly isRenameEnabled: boolean
  readonly ariaPosInSet: number
  readonly ariaSetSize: number
  readonly renderMenu?: () => ReactNode
  /** Without it, rows have no frame for a picture. */
  readonly renderThumbnail?: () => ReactNode
  readonly onPointerDown: (event: PointerEvent<HTMLElement>) => void
  readonly onStartRename: () => void
  readonly onToggleExpand: () => void
  readonly onToggleVisible: (solo: boolean) => void
  readonly onToggleLocked: (solo: boolean) => void
  readonly onCommitName: (text: string, origin: RenameOrigin) => void
  readonly onCancelRename: () => void
}

interface LayerListRowProps extends LayerRowProperties {
  readonly node: LayerRowNode
  readonly appearance: LayerAppearance
  /** A name that is still being typed; once that has ended the former one is written again, before anything else is told. */
  readonly onWriteName?: (text: string) => void
}

export function LayerListRow({ node, appearance, onWriteName, ...row }: LayerListRowProps) {
  const { labels } = row
  const { isVisible, canHide, canLock, fixed } = appearance
  const menu = row.renderMenu?.()
  // Each button has its place from the end of the row, whether it shows or not; the name ends where the first that shows begins.
  const showsAtRest = [...(canHide ? [!isVisible] : []), ...(canLock ? [node.isLocked] : []), ...(menu ? [false] : [])]
  const firstAtRest = showsAtRest.indexOf(true)
  const placesAtRest = firstAtRest === -1 ? 0 : showsAtRest.length - firstAtRest
  const hasButtons = useSoon(row.isSelected || row.isTabStop || firstAtRest !== -1)
  const marker = fixed ? 1 : 0
  const measures = {
    '--layer-depth': node.depth,
    '--layer-rest-controls': marker + placesAtRest,
    '--layer-max-controls': marker + showsAtRest.length,
  } as CSSProperties
  return (
    <div
      role="treeitem"
      aria-label={layerDisplayName(appearance)}
      tabIndex={row.isTabStop ? 0 : -1}
      aria-level={node.depth + 1}
      aria-selected={row.isSelected}
      aria-posinset={row.ariaPosInSet}
      aria-setsize={row.ariaSetSize}
      aria-expanded={node.hasChildren ? node.isExpanded : undefined}
      data-layer-id={node.id}
      data-cy={`layer-row-${node.id}`}
      style={measures}
      className={classNames(
        styles.row,
        row.isSelected && styles.isSelected,
        row.isInActiveGroup && !row.isSelected && styles.isInActiveGroup,
        row.isRunStart && styles.isRunStart,
        row.isRunEnd && styles.isRunEnd,
        (!isVisible || node.isHiddenByAncestor) && styles.isHidden,
        (isLayerLocked(node) || row.isInTrack) && styles.isImmovable,
        row.isDragging && styles.isDragging,
      )}
      onPointerDown={row.onPointerDown}
    >
      {node.hasChildren ? (
        <LayerDisclosure
          label={node.isExpanded ? labels.collapse : labels.expand}
          isExpanded={node.isExpanded}
          onToggle={row.onToggleExpand}
        />
      ) : (
        <span className={styles.disclosureSpacer} />
      )}
      {row.renderThumbnail && <LayerRowThumbnail>{row.renderThumbnail()}</LayerRowThumbnail>}
      <Icon icon={appearance.icon} className={styles.typeIcon} />
      {row.isEditing ? (
        <LayerNameInput
          names={appearance}
          onWrite={onWriteName}
          onCommit={row.onCommitName}
          onCancel={row.onCancelRename}
        />
      ) : (
        <LayerName
          text={layerDisplayName(appearance)}
          onStartRename={row.isRenameEnabled ? row.onStartRename : undefined}
        />
      )}
      <span className={styles.toggles}>
        {fixed && <LayerFixedMarker fixed={fixed} label={fixed === 'top' ? labels.fixedTop : labels.fixedBottom} />}
        {hasButtons && canHide && (
          <LayerToggleButton
            label={isVisible ? labels.hide : labels.show}
            icon={isVisible ? '@zelvan/EyeOpen' : '@zelvan/EyeClosed'}
            isPressed={!isVisible}
            isTabStop={row.isTabStop}
            onToggle={row.onToggleVisible}
            data-cy={`layer-row-${node.id}-visibility`}
          />
        )}
        {hasButtons && canLock && (
          <LayerToggleButton
            label={node.isLocked ? labels.unlock : labels.lock}
            icon={node.isLocked ? '@zelvan/LockClosed' : '@zelvan/LockOpen'}
            isPressed={node.isLocked}
            isTabStop={row.isTabStop}
            onToggle={row.onToggleLocked}
            data-cy={`layer-row-${node.id}-lock`}
          />
        )}
        {hasButtons && menu}
      </span>
    </div>
  )
}
LayerListRow.displayName = 'designsystem/LayerListRow'

/** Milliseconds after the last row has come. Nobody reaches for a row's buttons before. */
const soon = 300
const waiting = new Set<() => void>()
let timer: ReturnType<typeof setTimeout>

/** Shows what many rows wait for in one go, so that the browser arranges the page once for all of them. */
function showSoon(show: () => void): () => void {
  waiting.add(show)
  clearTimeout(timer)
  timer = setTimeout(() => {
    startTransition(() => {
      for (const each of waiting) each()
    })
    waiting.clear()
  }, soon)
  return () => void waiting.delete(show)
}

/**
 * Whether it's time for what can't be seen yet: a moment after the rows have come, or at once where it is wanted. A list that jumps,
 * as undo makes it do, so draws much less in the frame that shows the design.
 */
function useSoon(isWanted: boolean): boolean {
  const [isTime, setTime] = useState(false)
  useEffect(() => showSoon(() => setTime(true)), [])
  return isWanted || isTime
}
