/*
 * Turns one entry of the alignments table into a button. The name picks the text, the icon and the
 * function that changes the blocks; pressing it runs that function and then emits an interface
 * event.
 */
import { Button, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUIEventEmit } from '../../interface-events'
import { followsDesign } from '../family'
import { type AlignmentName, alignments } from './alignment'

interface AlignButtonProps {
  readonly name: AlignmentName
  readonly isDisabled: boolean
  /** Its name shows only as a tooltip. */
  readonly iconOnly?: boolean
}

/** Aligns the whole selection, or spreads it. */
export const AlignButton = followsDesign<AlignButtonProps>(function AlignButton({
  engine,
  name,
  isDisabled,
  iconOnly = false,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  // Some entries have a description beside the label. It ends up in texts and is used for the
  // tooltip and the accessible name; the others fall back to the label.
  const { label, icon, align, ...texts } = alignments[name]
  const description = 'description' in texts ? t(texts.description) : t(label)
  const button = (
    <Button
      name={name}
      variant="plain"
      icon={icon}
      aria-label={iconOnly ? description : undefined}
      centered={iconOnly}
      isDisabled={isDisabled}
      onClick={() => {
        // The selection is read at the press, not taken from the render. The event follows the
        // change and carries the untranslated label.
        align(engine.block, engine.block.findAllSelected())
        emit(label)
      }}
    >
      {!iconOnly && t(label)}
    </Button>
  )
  return iconOnly ? <Tooltip label={description}>{button}</Tooltip> : button
})
