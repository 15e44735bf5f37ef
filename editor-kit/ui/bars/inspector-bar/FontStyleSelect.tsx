/*
 * Renders a select for the weight and slant of the first selected block's text. The choices are
 * built from the fonts of the block's first typeface, while the value on show comes from the
 * selected typeface, which also tells whether the text is mixed. A pick arrives as a font key, is
 * looked up among those fonts again, and its weight and style are written to the block before the
 * update event goes out.
 */
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { fontKey, sortFontVariants } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { useSelectedTypeface } from 'editor-kit/ui/inspector'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'

/** Weight and slant of the selected text, as its typeface has them. */
export const FontStyleSelect = followsDesign<BarItemProps>(function FontStyleSelect({
  engine,
  deniedByScopeBehavior = 'disable',
}) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const { block: api } = engine
  const [block] = api.findAllSelected()
  const chosen = useSelectedTypeface()
  // The hooks above have to run on every render, so this return must stay below them.
  if (block === undefined || !api.isValid(block) || !isWrittenBlock(engine, block)) return null
  const isDenied = !api.isAllowedByScope(block, 'text/character')
  if (!feature.isEnabled('zv.zelvan.text.fontStyle') || (isDenied && deniedByScopeBehavior === 'hide')) return null

  // A block without typefaces leaves `fonts` empty; both groups are then empty too and get
  // filtered out.
  const [typeface] = api.getTypefaces(block)
  const fonts = sortFontVariants(typeface?.fonts ?? [])
  const choiceOf = (font: (typeof fonts)[number]) => ({
    value: fontKey(font),
    label: font.subFamily || t('typography.weight.400'),
  })
  const isMixed = !!chosen && (chosen.hasMixedTypefaces || chosen.hasMixedStylesOrWeights)
  const label = isMixed ? t('common.mixed') : chosen?.font?.subFamily || t('typography.weight.400')
  const description = t('input.fontSelect', { font: label })
  return (
    <ChoiceSelect
      name="FontSelect"
      data-cy="FontSelect"
      variant="plain"
      aria-label={description}
      tooltip={description}
      isDisabled={isDenied || !chosen?.font || chosen.hasMixedTypefaces}
      value={isMixed || !chosen?.font ? undefined : fontKey(chosen.font)}
      groups={[
        fonts.filter(({ style }) => style !== 'italic').map(choiceOf),
        fonts.filter(({ style }) => style === 'italic').map(choiceOf),
      ].filter((group) => group.length > 0)}
      onChange={(key) => {
        // biome-ignore lint/style/noNonNullAssertion: one of those in the groups.
        const { weight = 'normal', style = 'normal' } = fonts.find((font) => fontKey(font) === key)!
        const setWeight = () => api.setTextFontWeight(block, weight)
        const setStyle = () => api.setTextFontStyle(block, style)
        // Not every typeface has what lies between the former font and the new one.
        try {
          // If either call throws, both are repeated the other way round. Take a typeface with
          // bold, bold italic and italic but no regular: from bold to italic, weight first passes
          // through the missing regular, style first through bold italic.
          setWeight()
          setStyle()
        } catch {
          setStyle()
          setWeight()
        }
        // Reached only once both writes went through; an error in the second order leaves the
        // handler before it.
        emit('action.property.update')
      }}
    />
  )
})
