import type { BlockId } from 'editor-kit/module'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEngineStore } from 'editor-kit/ui/stores'
import { type FocusEvent, memo, type RefObject } from 'react'

export interface LayerFocus {
  /** Keeps the button that stands for a block, while there is one. */
  readonly keep: (id: BlockId, button: HTMLButtonElement | null) => void
  readonly gained: () => void
  readonly lost: (event: FocusEvent) => void
}

interface CanvasLayerButtonProps {
  readonly id: BlockId
  readonly label: string | undefined
  /** While one element is worked on by itself, the others can't be reached. */
  readonly isDisabled: boolean
  readonly container: RefObject<HTMLElement | null>
  readonly focus: LayerFocus
}

/** Stands for an element of the design, for those who walk through it by keys or hear it read out. */
export const CanvasLayerButton = memo(function CanvasLayerButton({
  id,
  label,
  isDisabled,
  container,
  focus,
}: CanvasLayerButtonProps) {
  const store = useEngineStore()
  const { block } = useEngineFacade().engine
  const { utils } = useEditorSDK()

  const select = ({ currentTarget }: FocusEvent) => {
    focus.gained()
    // Many have the same label. Names are read for whom one has reached only, since there may be thousands.
    if (block.isValid(id)) currentTarget.ariaDescription = block.getName(id) || utils.generateBlockName(id)
    const selected = block.findAllSelected()
    const isRequested = store.requestFocusForDesignElementId === id
    if (isRequested) store.clearFocusRequest()
    // One that has just been deleted keeps its button for another moment.
    else if (selected.length <= 1 && selected[0] !== id && block.isValid(id)) block.select(id)
  }
  const activate = () => {
    const action = container.current?.querySelector<HTMLElement>('button[data-ozm-action="canvas-action"]')
    if (action) action.focus()
    else store.requestFocus(id)
  }
  return (
    <button
      ref={(button) => {
        focus.keep(id, button)
        return () => focus.keep(id, null)
      }}
      type="button"
      data-ozm-canvas-layer-id={id}
      aria-label={label}
      disabled={isDisabled}
      onFocus={select}
      onBlur={focus.lost}
      onClick={activate}
    />
  )
})
