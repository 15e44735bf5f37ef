import type { BlockId } from 'editor-kit/module'
import { LayerMenuTrigger, type LayerRowNode, Menu, Popover } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ComponentOrder, ContextMenuBuilder } from 'editor-kit/ui/frame'
import { cyrb53Hash } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { createContext, useContext, useMemo } from 'react'

export interface LayerRowMenuContextValue {
  readonly node: LayerRowNode
  /** What the menu acts on: the whole selection where the row is part of it. */
  readonly blocks: readonly BlockId[]
  readonly startRename: () => void
  readonly closePopover: () => void
}

const LayerRowMenuContext = createContext<LayerRowMenuContextValue | undefined>(undefined)

export function useLayerRowMenu(): LayerRowMenuContextValue {
  const value = useContext(LayerRowMenuContext)
  if (!value) throw new Error('useLayerRowMenu must be used within LayerRowMenuContext')
  return value
}

interface Props {
  readonly node: LayerRowNode
  readonly isTabStop: boolean
  /** What the row is called. */
  readonly name: string
  readonly onStartRename: () => void
  readonly onOpen: () => void
}

/** What can be done with a layer, behind one button of its row. */
export function LayerRowMenu({ node, isTabStop, name, onStartRename, onOpen }: Props) {
  const t = useTranslate()
  const { ui, engine } = useEditorSDK()
  const rowKind = node.kind === 'page' ? 'page' : 'layer'
  const order = ui.getComponentOrder({ in: 'zv.zelvan.layerList.menu', when: { rowKind } })
  const hash = useMemo(() => cyrb53Hash(JSON.stringify(order.map(({ id }) => id))), [order])
  if (order.length === 0) return null
  const blocks = () => {
    const selected = engine.block.findAllSelected()
    return selected.includes(node.id) ? selected : [node.id]
  }
  return (
    <Popover placement="bottom-end" noContentPadding onOpen={onOpen}>
      {(trigger) => (
        <LayerMenuTrigger
          {...trigger}
          aria-label={`${name}: ${t('component.layerList.options')}`}
          tabIndex={isTabStop ? 0 : -1}
          data-cy={`layer-row-${node.id}-menu`}
        />
      )}
      {({ closePopover }) => (
        <LayerRowMenuContext value={{ node, blocks: blocks(), startRename: onStartRename, closePopover }}>
          <Menu.Container>
            <ComponentOrder order={order} hash={hash} builderType={ContextMenuBuilder} />
          </Menu.Container>
        </LayerRowMenuContext>
      )}
    </Popover>
  )
}
