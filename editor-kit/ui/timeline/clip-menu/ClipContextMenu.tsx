import type { BlockId } from 'editor-kit/module'
import { ComponentOrder, ContextMenuBuilder } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { createContext, useContext } from 'react'

/** The rows among which a clip stands. */
interface ClipLane {
  /** In their order. */
  readonly clips: readonly BlockId[]
  /** The one in front first. */
  readonly tracks: readonly { readonly id: BlockId }[]
}

/** Read by what concerns the selected clip alone, so that a change of the rows doesn't draw every clip. */
export const ClipLaneContext = createContext<ClipLane>({ clips: [], tracks: [] })

export interface ClipContextMenuValue extends ClipLane {
  readonly block: BlockId
  readonly clipType: 'clip' | 'overlay' | 'caption'
  readonly closePopover: () => void
}

const ClipContextMenuContext = createContext<ClipContextMenuValue | undefined>(undefined)

export function useClipContextMenu(): ClipContextMenuValue {
  const value = useContext(ClipContextMenuContext)
  if (!value) throw new Error('useClipContextMenu must be used within ClipContextMenuProvider')
  return value
}

/** The order of the menu for a kind of clip. To be read by an observer. */
export const useClipMenuOrder = (clipType: ClipContextMenuValue['clipType']) =>
  useUserInterfaceStore().orders.get('zv.zelvan.video.clip.menu', { when: { clipType } })

/** What can be done with a clip, as the menu's order has it. */
export const ClipOptionsMenu = observer(function ClipOptionsMenu(clip: ClipContextMenuValue) {
  const order = useClipMenuOrder(clip.clipType)
  const entries = order.components.map((entry) => ({ ...entry, close: clip.closePopover }))
  return (
    <ClipContextMenuContext value={clip}>
      <ComponentOrder order={entries} hash={order.hash} builderType={ContextMenuBuilder} />
    </ClipContextMenuContext>
  )
})
