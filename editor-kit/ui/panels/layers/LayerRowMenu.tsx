/*
 * Renders the options button of a layer row and the popover menu it opens. The row passes in
 * callbacks. When the popover draws its content, it asks for the blocks to act on and puts them in
 * a context with the node and the ways to rename and close. The entries drawn by ComponentOrder
 * can read that context through useLayerRowMenu, so they need no props of their own.
 */
import type { BlockId } from 'editor-kit/module'
import { LayerMenuTrigger, type LayerRowNode, Menu, Popover, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ComponentOrder, ContextMenuBuilder, followsDesign } from 'editor-kit/ui/frame'
import { cyrb53Hash } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { createContext, useContext, useMemo, useRef } from 'react'
import { layerRowName } from './LayerRow'

export interface LayerRowMenuContextValue {
  readonly node: LayerRowNode
  /** What the menu acts on: the whole selection where the row is part of it. */
  readonly blocks: readonly BlockId[]
  readonly startRename: () => void
  readonly closePopover: () => void
}

/**
 * The default is undefined so that the hook below can tell a missing provider from a real value.
 */
const LayerRowMenuContext = createContext<LayerRowMenuContextValue | undefined>(undefined)

export function useLayerRowMenu(): LayerRowMenuContextValue {
  const value = useContext(LayerRowMenuContext)
  if (!value) throw new Error('useLayerRowMenu must be used within LayerRowMenuContext')
  return value
}

interface LayerRowMenuProps {
  readonly node: LayerRowNode
  readonly isTabStop: boolean
  /**
   * A function, not a list: it is called while the popover's content renders, so the row need not
   * know the blocks beforehand.
   */
  readonly getBlocks: () => readonly BlockId[]
  readonly onStartRename: () => void
  readonly onOpen: () => void
}

/** What can be done with a layer, behind one button of its row. */
export const LayerRowMenu = followsDesign<LayerRowMenuProps>(function LayerRowMenu({
  engine,
  node,
  isTabStop,
  ...menu
}) {
  const t = useTranslate()
  const { feature, ui, utils } = useEditorSDK()
  // Groups, tracks and leaves share the order of 'layer'; pages alone have another.
  const rowKind = node.kind === 'page' ? 'page' : 'layer'
  const order = ui.getComponentOrder({ in: 'zv.zelvan.layerList.menu', when: { rowKind } })
  // Made from the ids in their sequence, so it changes when an entry is added, removed or moved.
  const hash = useMemo(() => cyrb53Hash(JSON.stringify(order.map(({ id }) => id))), [order])
  const trigger = useRef<HTMLElement>(null)
  const isThere = (id: BlockId) => engine.block.isValid(id)
  // This return has to stay below the hooks, which React needs to run in the same order at each
  // render. An empty order gives no button, rather than one that opens an empty menu.
  if (!feature.isEnabled('zv.zelvan.layerList.menu') || !isThere(node.id) || order.length === 0) return null
  const label = `${layerRowName({ engine, utils }, node)}: ${t('component.layerList.options')}`
  return (
    <Popover
      ref={trigger}
      placement="bottom-end"
      noContentPadding
      onOpen={menu.onOpen}
      returnFocus={(before) => trigger.current ?? before}
    >
      {(properties, { isOpen }) => (
        <Tooltip label={label} paused={isOpen}>
          <LayerMenuTrigger
            {...properties}
            aria-label={label}
            tabIndex={isTabStop ? 0 : -1}
            data-cy={`layer-row-${node.id}-menu`}
          />
        </Tooltip>
      )}
      {({ closePopover }) => {
        const blocks = menu.getBlocks()
        // Blocks can be gone by the time the content renders. One that is missing empties the
        // whole menu, so no entry is handed an id that is no longer valid.
        if (![node.id, ...blocks].every(isThere)) return null
        return (
          <LayerRowMenuContext value={{ node, blocks, startRename: menu.onStartRename, closePopover }}>
            <Menu.Container>
              <ComponentOrder order={order} hash={hash} builderType={ContextMenuBuilder} />
            </Menu.Container>
          </LayerRowMenuContext>
        )
      }}
    </Popover>
  )
})
