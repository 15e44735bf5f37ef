import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import type { MenuAnchor } from 'editor-kit/ui/frame'
import { useLayoutEffect } from 'react'
import { CanvasFrame } from './CanvasFrame'
import { useEngineValue } from './useEngineValue'

const empty = { x: 0, y: 0, width: 0, height: 0 }

/** What the selection takes of the canvas. */
function selectionBox({ block }: TrelvoEngine) {
  const selected = block.findAllSelected()
  if (!selected.length) return empty
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(selected)
  return Number.isFinite(width) && Number.isFinite(height) ? { x, y, width, height } : empty
}

interface SelectionFrameProps {
  /** Told of the box around what is selected. */
  readonly onMove?: MenuAnchor['onMove']
}

/** Lies over the selection, unseen, for what is to stand beside it. */
export function SelectionFrame({ onMove }: SelectionFrameProps) {
  const { engine } = useEngineFacade()
  const selected = useEngineSelector(engine, ({ block }) => block.findAllSelected()[0])
  const { left, top } = useEngineSelector(engine, ({ editor }) => editor.getSafeAreaInsets())
  const box = useEngineValue('ozm/designblocks/DesignBlockFrame', (facade) => selectionBox(facade.engine))
  const { width, height } = box
  // Counted from where bars and panels leave the canvas free.
  const [x, y] = box === empty ? [0, 0] : [box.x - left, box.y - top]
  useLayoutEffect(() => onMove?.({ x, y, width, height }), [x, y, width, height, onMove])
  if (selected === undefined) return null
  return (
    <CanvasFrame
      position={{ x: x + width / 2, y: y + height / 2 }}
      width={width}
      height={height}
      rotation={0}
      isPage={isPageBlock(engine, selected)}
      style={{ pointerEvents: 'none' }}
    />
  )
}
