/*
 * Offers on and off for clipping the lines outside a text's frame. The row is disabled unless the
 * height mode is Absolute, in addition to whatever the caller disables.
 */
import { type BlockRowProps, type ButtonChoice, ChoiceRow, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { writingProperty } from '../writtenBlocks'

/**
 * The order matters: onChange takes the event name from index 0 for true and from index 1 for
 * false.
 */
const choices = [
  { value: true, name: 'clipLinesOn', text: 'common.on', label: 'input.clipLines.on.description' },
  { value: false, name: 'clipLinesOff', text: 'common.off', label: 'input.clipLines.off.description' },
] as const satisfies readonly ButtonChoice<boolean>[]

/** Whether lines that don't fit into the frame are shown. */
export const ClipLinesRow = followsDesign<BlockRowProps>(function ClipLinesRow({
  engine: { block: api },
  block,
  isDisabled,
}) {
  const emit = useUIEventEmit()
  const property = writingProperty(api, block, 'clipLinesOutsideOfFrame')
  const isClipped = api.getBool(block, property)
  return (
    <ChoiceRow
      label="input.clipLines"
      choices={choices}
      value={isClipped}
      isDisabled={isDisabled || api.getHeightMode(block) !== 'Absolute'}
      onChange={(chosen) => {
        // Choosing the current value again neither writes to the block nor emits an event.
        if (chosen === isClipped) return
        api.setBool(block, property, chosen)
        emit(choices[chosen ? 0 : 1].label)
      }}
    />
  )
})
