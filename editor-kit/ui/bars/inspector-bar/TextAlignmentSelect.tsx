/*
 * Renders a select for the horizontal alignment of the first selected text block. The value is
 * read through `readHorizontalAlignment` and written through `writeHorizontalAlignment`, followed
 * by the update event. When there is no single value, a 'Mixed' entry joins the choices so that
 * the select has something to show.
 */
import type { TextHorizontalAlignment } from 'editor-kit/module'
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { horizontalAlignments, readHorizontalAlignment, writeHorizontalAlignment } from 'editor-kit/ui/inspector'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'

interface Props extends BarItemProps {
  /**
   * Disables the select even where the scope allows a change; it never hides it.
   */
  readonly isDisabled?: boolean
}

/** Aligns the selected text, or the paragraphs in work. */
export const TextAlignmentSelect = followsDesign<Props>(function TextAlignmentSelect({
  engine,
  deniedByScopeBehavior = 'disable',
  isDisabled,
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const { block: api } = engine
  const [block] = api.findAllSelected()
  if (block === undefined || !api.isValid(block) || !isWrittenBlock(engine, block)) return null
  const isDenied = !api.isAllowedByScope(block, 'text/character')
  if (!feature.isEnabled('zv.zelvan.text.alignment') || (isDenied && deniedByScopeBehavior === 'hide')) return null

  // An undefined `value` means the alignment is mixed. `isAutomaticRight` merely swaps the icon of
  // 'Auto'.
  const { value, isAutomaticRight } = readHorizontalAlignment(api, block)
  // Text on a path isn't offered 'Justify'; null means that it has no path.
  const isOnPath = api.getTextOnPath(block) !== null
  const choices = horizontalAlignments
    .filter((choice) => choice.value !== 'Justify' || !isOnPath)
    .map((choice) => ({
      value: choice.value,
      label: t(choice.label),
      icon: choice.value === 'Auto' && isAutomaticRight ? '@zelvan/AutoTextAlignRight' : choice.icon,
    }))
  const description = t('property.textAlignment.horizontal.description')
  // 'Mixed' exists for display alone and isn't an alignment. `as const` keeps its value a literal,
  // as the type parameter of the select asks.
  const mixed = { value: 'Mixed', label: t('common.mixed'), icon: '@zelvan/TextAlignMixed' } as const
  return (
    <ChoiceSelect<TextHorizontalAlignment | 'Mixed'>
      name="textAlignmentSelect"
      variant="plain"
      aria-label={description}
      tooltip={description}
      hidesLabel
      isDisabled={isDenied || isDisabled}
      value={value ?? 'Mixed'}
      groups={[
        choices.filter((choice) => choice.value !== 'Auto'),
        choices.filter((choice) => choice.value === 'Auto'),
        ...(value === undefined ? [[mixed]] : []),
      ]}
      onChange={(chosen) => {
        // Keeps the display value from being written, and narrows `chosen` to a real alignment for
        // the next call.
        if (chosen === 'Mixed') return
        writeHorizontalAlignment(api, block, chosen)
        emit('action.property.update')
      }}
    />
  )
})
