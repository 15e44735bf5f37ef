/*
 * Edits a block's rotation in degrees, while the engine takes it in radians. A typed angle is
 * converted, written within an edit and read back from the block, so the field shows the turn as
 * the engine has it.
 */
import { wrapToRange } from 'editor-kit/ui/design-rules'
import { NumberField } from 'editor-kit/ui/design-system'
import { type BlockSubject, followsDesign, useBlockEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

/** Within half a turn to either side. */
export const toDegrees = (radians: number): number => wrapToRange((radians * 180) / Math.PI, -180, 180)

export const RotationInput = followsDesign<BlockSubject & { readonly isDisabled?: boolean }>(function RotationInput({
  engine,
  block,
  isDisabled = false,
}) {
  const { block: api } = engine
  const label = useTranslate()('common.rotation.inUnit')
  const edit = useBlockEdit(engine, block, 'action.block.rotate', () => ({ rotation: api.getRotation(block) }))
  return (
    <NumberField
      name="transform-rotation"
      unit="°"
      tooltip={label}
      inputProps={{ id: 'transform-rotation', 'data-cy': 'transform-rotation', 'aria-label': label }}
      value={toDegrees(api.getRotation(block))}
      onWrite={(degrees) =>
        edit.write(() => {
          api.setRotation(block, (degrees * Math.PI) / 180)
          // A typed 190 comes back as -170, the same turn told from the other side.
          return toDegrees(api.getRotation(block))
        })
      }
      onChangeEnd={edit.end}
      isDisabled={isDisabled}
    />
  )
})
