import type { TrelvoEngine } from 'editor-kit/engine'
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ChoiceSelect, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { useSelectedTypeface } from 'editor-kit/ui/inspector'
import { useTranslate } from 'editor-kit/ui/translations'
import type { BarItemProps } from './BarItemProps'

interface Props extends BarItemProps {
  readonly engine: TrelvoEngine
}

const weights = ['thin', 'extraLight', 'light', 'normal', 'medium', 'semiBold', 'bold', 'extraBold', 'heavy'] as const

/** Weight and slant of the selected text, as its typeface has them. */
export const FontStyleSelect = followsDesign(function FontStyleSelect({
  engine,
  deniedByScopeBehavior = 'disable',
}: Props) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const { block: api } = engine
  const [block] = api.findAllSelected()
  const chosen = useSelectedTypeface()
  if (block === undefined || !api.isValid(block) || !isWrittenBlock(engine, block)) return null
  const isDenied = !api.isAllowedByScope(block, 'text/character')
  if (!feature.isEnabled('zv.zelvan.text.fontStyle') || (isDenied && deniedByScopeBehavior === 'hide')) return null

  const [typeface] = api.getTypefaces(block)
  const fonts = (typeface?.fonts ?? []).toSorted(
    (a, b) => weights.indexOf(a.weight ?? 'normal') - weights.indexOf(b.weight ?? 'normal'),
  )
  const choiceOf = ({ uri, subFamily }: (typeof fonts)[number]) => ({
    value: uri,
    label: subFamily || t('typography.weight.400'),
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
      value={isMixed ? undefined : chosen?.font?.uri}
      groups={[
        fonts.filter(({ style }) => style !== 'italic').map(choiceOf),
        fonts.filter(({ style }) => style === 'italic').map(choiceOf),
      ].filter((group) => group.length > 0)}
      onChange={(uri) => {
        const { weight = 'normal', style = 'normal' } = fonts.find((font) => font.uri === uri)!
        const setWeight = () => api.setTextFontWeight(block, weight)
        const setStyle = () => api.setTextFontStyle(block, style)
        // Not every typeface has what lies between the former font and the new one.
        try {
          setWeight()
          setStyle()
        } catch {
          setStyle()
          setWeight()
        }
        emit('action.property.update')
      }}
    />
  )
})
