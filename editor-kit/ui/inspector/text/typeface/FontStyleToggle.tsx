/*
 * Offers a button that shows whether the text has a bold or italic mark and switches it. The
 * selection control finds the block, and the inner component reads the mark from the engine as it
 * renders. A click changes nothing by itself but runs an editor action, which gets no block and so
 * has to find its target on its own.
 */
import { canToggleTextMark, hasTextMark } from 'editor-kit/ui/design-rules'
import { Button, type ButtonProps, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, type ControlProps, followsDesign, selectionControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { selectedWriting } from '../writtenBlocks'

/**
 * The keys are also the mark names handed to hasTextMark and canToggleTextMark, so a further style
 * needs an entry here and support in both.
 */
const styles = {
  bold: { label: 'typography.bold', icon: '@zelvan/TextBold', action: 'text.toggleBold' },
  italic: { label: 'typography.italic', icon: '@zelvan/TextItalic', action: 'text.toggleItalic' },
} as const

interface FontStyleToggleProps {
  readonly type: keyof typeof styles
  /**
   * isDisabled can only add to the reasons for disabling: false here doesn't enable a button whose
   * text can't take the mark.
   */
  readonly buttonProps?: Pick<ButtonProps, 'variant' | 'isDisabled'>
}

/** Makes the selected texts bold or italic; of a text that is being written, the marked characters. */
export const FontStyleToggle = selectionControl<BlockSubject, FontStyleToggleProps>({
  findSubject: selectedWriting('zv.zelvan.text.fontStyle'),
  scope: 'text/character',
  Control: followsDesign<BlockSubject & FontStyleToggleProps & ControlProps>(function FontStyleButton({
    engine: { block: api },
    block,
    type,
    buttonProps,
    isDisabled,
  }) {
    const t = useTranslate()
    const { actions } = useEditorSDK()
    const { label, icon, action } = styles[type]
    return (
      <Tooltip label={t('input.fontStyle.toggle', { style: t(label) })}>
        <Button
          name={`font-style-toggle-${type}`}
          aria-label={t(label)}
          icon={icon}
          centered
          variant={buttonProps?.variant}
          isActive={hasTextMark(api, block, type)}
          isDisabled={isDisabled || buttonProps?.isDisabled || !canToggleTextMark(api, block, type)}
          onClick={() => void actions.run(action)}
        />
      </Tooltip>
    )
  }),
})
