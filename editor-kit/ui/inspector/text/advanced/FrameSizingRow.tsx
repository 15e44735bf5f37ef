/*
 * Shows how a text's frame adapts to its content and switches between three ways of doing so. The
 * current one is derived from the width and height modes, and a change goes through the engine
 * facade instead of the block api.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type BlockRowProps, type ButtonChoice, ChoiceRow, followsDesign } from 'editor-kit/ui/frame'
import { type FrameSizing, readFrameSizing } from './frameSizing'

const sizings: readonly ButtonChoice<FrameSizing>[] = [
  {
    value: 'autoSize',
    name: 'autoSize',
    icon: '@zelvan/TextAutoSize',
    label: 'property.autoSize.autoSize.description',
  },
  {
    value: 'autoHeight',
    name: 'autoHeight',
    icon: '@zelvan/TextAutoHeight',
    label: 'property.autoSize.autoHeight.description',
  },
  {
    value: 'fixedFrame',
    name: 'fixedFrame',
    icon: '@zelvan/TextFixedSize',
    label: 'property.autoSize.fixedFrame.description',
  },
]

export const FrameSizingRow = followsDesign<BlockRowProps>(function FrameSizingRow({
  engine: { block: api },
  block,
  isDisabled,
}) {
  const facade = useEngineFacade()
  // Keyed by the values of the choices, so a new sizing needs an entry here as well. A frame with
  // automatic width but fixed height reads as undefined, which matches none of them.
  const set = {
    autoSize: () => facade.setTextFrameSizingAuto(block),
    autoHeight: () => facade.setTextFrameHeightAuto(block),
    fixedFrame: () => facade.setTextFrameSizingFixed(block),
  }
  return (
    <ChoiceRow
      label="property.autoSize"
      choices={sizings}
      value={readFrameSizing(api, block)}
      isDisabled={isDisabled}
      onChange={(sizing) => set[sizing]()}
    />
  )
})
