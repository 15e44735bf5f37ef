/*
 * Draws the underline and strikethrough buttons of the advanced text panel, together in one
 * labelled row. Row and buttons are selection controls with the same finder and scope, so they
 * look for their subject under the same conditions. A click runs an editor action, while the
 * active look is read from the text's marks.
 */
import { hasTextMark } from 'editor-kit/ui/design-rules'
import { Button, type ButtonProps, LabeledGroup, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, type ControlProps, followsDesign, selectionControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { selectedWriting } from '../writtenBlocks'

/**
 * The keys are more than names for this table: they are the `type` of a toggle and are also passed
 * to hasTextMark as the mark to look for.
 */
const decorations = {
  underline: {
    name: 'textDecorationUnderline',
    icon: '@zelvan/TextUnderline',
    label: 'typography.underline',
    action: 'text.toggleUnderline',
  },
  strikethrough: {
    name: 'textDecorationStrikethrough',
    icon: '@zelvan/TextStrikethrough',
    label: 'typography.strikethrough',
    action: 'text.toggleStrikethrough',
  },
} as const

interface TextDecorationToggleProps {
  readonly type: keyof typeof decorations
  readonly variant?: ButtonProps['variant']
}

const findSubject = selectedWriting('zv.zelvan.text.decoration')

/** Draws a line under or through the selected texts; of a text that is being written, the marked characters. */
const TextDecorationToggle = selectionControl<BlockSubject, TextDecorationToggleProps>({
  findSubject,
  scope: 'text/character',
  Control: followsDesign<BlockSubject & TextDecorationToggleProps & ControlProps>(function TextDecorationButton({
    engine: { block: api },
    block,
    type,
    variant,
    isDisabled,
  }) {
    const t = useTranslate()
    // The toggle does not write to the block itself. It starts the action by its id and drops the
    // result with `void`, so the click handler waits for nothing.
    const { actions } = useEditorSDK()
    const { name, icon, label, action } = decorations[type]
    return (
      <Tooltip label={t(label)}>
        <Button
          name={name}
          aria-label={t(label)}
          icon={icon}
          centered
          variant={variant}
          isActive={hasTextMark(api, block, type)}
          isDisabled={isDisabled}
          onClick={() => void actions.run(action)}
        />
      </Tooltip>
    )
  }),
})

export const TextDecorationRow = selectionControl({
  findSubject,
  scope: 'text/character',
  // Takes no props, because the toggles inside find the block and check the scope on their own.
  Control: function TextDecorationRow() {
    const t = useTranslate()
    return (
      <SectionRow>
        <LabeledGroup label={t('property.decoration')}>
          <TextDecorationToggle type="underline" />
          <TextDecorationToggle type="strikethrough" />
        </LabeledGroup>
      </SectionRow>
    )
  },
})
