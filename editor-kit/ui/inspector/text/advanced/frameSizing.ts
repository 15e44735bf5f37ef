import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useRef } from 'react'

/** What a text's frame does as its text grows. */
export type FrameSizing = 'autoSize' | 'autoHeight' | 'fixedFrame'

/** Nothing for a frame that only grows sideways. */
export function readFrameSizing(api: TrelvoEngine['block'], block: BlockId): FrameSizing | undefined {
  const isWide = api.getWidthMode(block) === 'Auto'
  const isHigh = api.getHeightMode(block) === 'Auto'
  if (isWide) return isHigh ? 'autoSize' : undefined
  return isHigh ? 'autoHeight' : 'fixedFrame'
}

/** Tells of a change of the frame that the person made without choosing it, such as by a drag at a corner. */
export function useFrameSizingNotices(block: BlockId, isPanelOpen: boolean): void {
  const { ui } = useEditorSDK()
  const sizing = useEngineSelector(useEngineFacade().engine, ({ block: api }) =>
    api.isValid(block) ? readFrameSizing(api, block) : undefined,
  )
  const seenBlock = useRef<BlockId>(undefined)
  const told = useRef<FrameSizing | undefined>('autoHeight')
  // biome-ignore lint/correctness/useExhaustiveDependencies: a panel that closes has changed no frame.
  useEffect(() => {
    const isSameBlock = seenBlock.current === block
    seenBlock.current = block
    if (isPanelOpen || !isSameBlock || sizing === told.current) return
    told.current = sizing
    if (sizing) ui.showNotification(`action.text.${sizing}.notification`)
  }, [block, sizing])
}
