/*
 * Renders the dock for one side of the canvas from the order of components registered there.
 * useDockOrder supplies that order, or all three sides joined for the bottom dock in a small
 * viewport. The configured looks go to OrderedComponents along with the builders. A disabled
 * feature or an empty order renders nothing, while a panel in front only hides the joined dock.
 */
import { Dock, isSmallViewport } from 'editor-kit/ui/design-system'
import {
  type HashedOrder,
  type PanelPosition,
  useConfigurationStore,
  useUserInterfaceStore,
} from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { OrderedComponents } from '../../builders/OrderedComponents'
import { useFeature } from '../../permissions'
import { ExperimentalDockBuilder } from '../builders/areaBuilders'
import { useAreaOrder } from '../useEditMode'
import { DockBuilder } from './DockBuilder'

interface EditorDockProps {
  readonly position: PanelPosition
  readonly className?: string
}

/** The entries beside the canvas that open libraries and panels. In a small editor the lower one holds them all. */
export const EditorDock = observer(function EditorDock({ position, className }: EditorDockProps) {
  const isEnabled = useFeature('zv.zelvan.dock')
  const { panels } = useUserInterfaceStore()
  const { dockIconSize, dockHideLabels } = useConfigurationStore()
  const t = useTranslate()
  const isForAll = isSmallViewport() && position === 'bottom'
  const order = useDockOrder(position, isForAll)
  const orientation = position === 'bottom' ? 'horizontal' : 'vertical'
  // Kept as one object until a value in it changes, so a mere render doesn't hand a new one to
  // OrderedComponents.
  const looks = useMemo(
    () => ({ hideLabels: dockHideLabels, iconSize: dockIconSize, orientation }) as const,
    [dockHideLabels, dockIconSize, orientation],
  )
  const isAside = isForAll && panels.isOneInFront
  // Checked on the order chosen above: in a small viewport the bottom dock appears even if only
  // the left side has entries.
  if (!isEnabled || !order.components.length) return null
  return (
    <Dock
      // It keeps the button that has opened the panel: the focus comes back to it.
      hidden={isAside}
      className={className}
      size={dockHideLabels ? 'small' : 'big'}
      hideLabels={dockHideLabels}
      horizontal={position === 'bottom'}
      position={position}
      role="region"
      aria-label={t(`component.dock.${position}`)}
      data-cy={`dock-${position}`}
      data-ozm-focus-region="dock"
    >
      <OrderedComponents
        order={order}
        builder={DockBuilder}
        experimentalBuilder={ExperimentalDockBuilder}
        looks={looks}
      />
    </Dock>
  )
})

function useDockOrder(position: PanelPosition, isForAll: boolean): HashedOrder {
  // All three are read whatever the position, since hooks can't be called conditionally.
  const left = useAreaOrder('zv.zelvan.dock', 'left')
  const right = useAreaOrder('zv.zelvan.dock', 'right')
  const bottom = useAreaOrder('zv.zelvan.dock', 'bottom')
  // The side's own order is returned as it is, hash included.
  if (!isForAll) return { left, right, bottom }[position]
  const orders = [left, right, bottom]
  // Entries follow as left, right, bottom. Hashes of 1, 2 and 0 combine to 1023, and 2, 1 and 0 to
  // 1953, so the sides can't be swapped unnoticed there.
  return {
    components: orders.flatMap(({ components }) => components),
    // What moves from one side to the other makes another hash, too.
    hash: orders.reduce((combined, { hash }) => Math.imul(combined, 31) + hash, 0),
  }
}
