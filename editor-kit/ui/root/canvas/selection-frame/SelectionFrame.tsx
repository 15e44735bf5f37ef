import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import type { MenuAnchor } from 'editor-kit/ui/frame'
import { CanvasFrame } from './CanvasFrame'
import { useEngineValue } from './useEngineValue'

const empty = { x: 0, y: 0, width: 0, height: 0 }

/** What the selection takes of the canvas, counted from where bars and panels leave that free. */
function selectionBox({ block, editor }: TrelvoEngine) {
  const selected = block.findAllSelected()
  if (!selected.length) return empty
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(selected)
  if (!Number.isFinite(width) || !Number.isFinite(height)) return empty
  const { left, top } = editor.getSafeAreaInsets()
  return { x: x - left, y: y - top, width, height }
}

interface SelectionFrameProps {
  /** Told of the box around what is selected. */
  readonly onMove?: MenuAnchor['onMove']
}

/** Lies over the selection, unseen, for what is to stand beside it. */
export function SelectionFrame({ onMove }: SelectionFrameProps) {
  const { engine } = useEngineFacade()
  const selected = useEngineSelector(engine, ({ block }) => block.findAllSelected()[0])
  useEngineValue(
    'ozm/designblocks/DesignBlockFrame',
    (facade) => selectionBox(facade.engine),
    (box) => onMove?.(box),
  )
  if (selected === undefined || !engine.block.isValid(selected)) return null
  const { x, y, width, height } = selectionBox(engine)
  return (
    <CanvasFrame
      width={width}
      height={height}
      rotation={0}
      position={{ x: x + width / 2, y: y + height / 2 }}
      isPage={isPageBlock(engine, selected)}
      // Nobody sees or measures it, so it needs no render to follow the selection.
      style={{ pointerEvents: 'none', display: 'none' }}
    />
  )
}
