import type { BlockId } from 'editor-kit/module'
import { Menu } from 'editor-kit/ui/design-system'
import { ComponentOrder, ContextMenuBuilder } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { createContext, useContext } from 'react'

export interface ClipContextMenuValue {
  readonly block: BlockId
  readonly clipType: 'clip' | 'overlay' | 'caption'
  /** Those of the lane, in their order. */
  readonly clips: readonly BlockId[]
  /** The rows of the timeline, the one in front first. */
  readonly tracks: readonly { readonly id: BlockId }[]
  readonly closePopover: () => void
}

export const ClipContextMenuContext = createContext<ClipContextMenuValue | undefined>(undefined)

export function useClipContextMenu(): ClipContextMenuValue {
  const value = useContext(ClipContextMenuContext)
  if (!value) throw new Error('useClipContextMenu must be used within ClipContextMenuProvider')
  return value
}

/** What can be done with a clip, as the menu's order has it. */
export const ClipOptionsMenu = observer(function ClipOptionsMenu(clip: ClipContextMenuValue) {
  const order = useUserInterfaceStore().orders.get('zv.zelvan.video.clip.menu', { when: { clipType: clip.clipType } })
  const entries = order.components.map((entry) => ({ ...entry, close: clip.closePopover }))
  return (
    <ClipContextMenuContext value={clip}>
      <Menu.Container>
        <ComponentOrder order={entries} hash={order.hash} builderType={ContextMenuBuilder} />
      </Menu.Container>
    </ClipContextMenuContext>
  )
})
