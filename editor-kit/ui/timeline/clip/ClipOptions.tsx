/*
 * Draws the options button of a clip and, once opened, the menu behind it. The kind of clip picks
 * the menu's order, the order and a feature switch decide whether there is a button at all, and
 * clipPermissions decides whether it can be pressed. The rows come from ClipLaneContext and are
 * handed on to both the permission check and the menu.
 */
import type { BlockId } from 'editor-kit/module'
import { isCaptionBlock } from 'editor-kit/ui/design-rules'
import { TimelineClip } from 'editor-kit/ui/design-system'
import { useEditorContainer, useEditorSDK } from 'editor-kit/ui/editor-context'
import { findClipFocusTarget, followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useContext } from 'react'
import {
  type ClipContextMenuValue,
  ClipLaneContext,
  ClipOptionsMenu,
  useClipMenuOrder,
} from '../clip-menu/ClipContextMenu'
import { clipPermissions } from '../clip-menu/clipPermissions'
import { blockDisplayName } from './clipFacts'

interface Props {
  readonly block: BlockId
  readonly clipType?: ClipContextMenuValue['clipType']
}

/** The button for all that can be done with the selected clip. */
export const ClipOptions = followsDesign<Props>(function ClipOptions({ engine, block, clipType = 'overlay' }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const container = useEditorContainer()
  const lane = useContext(ClipLaneContext)
  // A caption block gets the caption menu whatever clipType was passed, so the order and the
  // opened menu must both use menuType.
  const menuType = isCaptionBlock(engine, block) ? 'caption' : clipType
  const order = useClipMenuOrder(menuType)
  const isWanted = trelvo.feature.isEnabled('zv.zelvan.video.timeline.clip.menu', { engine })
  // Stays below the hooks, since React needs them called in the same order on each render.
  if (!isWanted || order.components.length === 0) return null
  return (
    <TimelineClip.ContextMenu
      name="clip-options"
      aria-label={`${blockDisplayName(engine, trelvo, block)}: ${t('component.timeline.clip.options')}`}
      show="both"
      isDisabled={clipPermissions(trelvo, { ...lane, block })}
      closeOnWheel
      returnFocus={() => findClipFocusTarget(container, block) ?? false}
    >
      {({ closePopover }) => (
        <ClipOptionsMenu {...lane} block={block} clipType={menuType} closePopover={closePopover} />
      )}
    </TimelineClip.ContextMenu>
  )
})
