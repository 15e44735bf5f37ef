import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import type { MenuAnchor } from 'editor-kit/ui/frame'
import { useLayoutEffect } from 'react'
import { CanvasFrame } from './CanvasFrame'
import { useEngineValue } from './useEngineValue'

const empty = { position: { x: 0, y: 0 }, width: 0, height: 0 }

/** What the selection takes on the canvas, without the part that bars and panels cover. */
function selectionBox({ block, editor }: TrelvoEngine) {
  const selected = block.findAllSelected()
  if (!selected.length) return empty
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(selected)
  if (!Number.isFinite(width) || !Number.isFinite(height)) return empty
  const { left, top } = editor.getSafeAreaInsets()
  return { position: { x: x + width / 2 - left, y: y + height / 2 - top }, width, height }
}

interface SelectionFrameProps {
  /** Told of the box around what is selected. */
  readonly onMove?: MenuAnchor['onMove']
}

/** Lies over the selection, unseen, for what is to stand beside it. */
export function SelectionFrame({ onMove }: SelectionFrameProps) {
  const { engine } = useEngineFacade()
  const selected = useEngineSelector(engine, ({ block }) => block.findAllSelected()[0])
  const box = useEngineValue('ozm/designblocks/DesignBlockFrame', (facade) => selectionBox(facade.engine))
  useLayoutEffect(() => {
    const { position, width, height } = box
    onMove?.({ x: position.x - width / 2, y: position.y - height / 2, width, height })
  }, [box, onMove])
  if (selected === undefined) return null
  return <CanvasFrame {...box} rotation={0} isPage={isPageBlock(engine, selected)} style={{ pointerEvents: 'none' }} />
}
