/*
 * Draws the inspector section for the typography of the first selected block: typeface, weight,
 * size and alignment, then the way into the advanced settings. Feature flags decide which parts
 * appear, and the section vanishes when nothing is selected or all its features are off. FontInput
 * draws the font rows and is handed the block, whereas the alignment row and the advanced control
 * get no block from here.
 */
import { GenericLabel, LabeledGroup, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, followsDesign, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { AdvancedTextInspector } from './advanced'
import { HorizontalAlignmentRow } from './alignment/HorizontalAlignmentRow'
import { FontSize } from './size/FontSize'
import { FontSizeRange } from './size/FontSizeRange'
import { FontStyleToggle } from './typeface/FontStyleToggle'
import { TypefaceSelect } from './typeface/library'

/**
 * These names complete the feature ids that isOn builds. FontInput spells three of the ids out
 * again, so a renamed feature has to change in both places.
 */
const rows = ['typeface', 'fontStyle', 'fontSize', 'alignment'] as const

/** How the letters of the selected text or caption look. */
export const CharacterSection = followsDesign(function CharacterSection({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  const isOn = (row: string) => feature.isEnabled(`zv.zelvan.text.${row}`)
  const hasRows = rows.some(isOn)
  const isAdvancedOn = isOn('advanced')
  // With just the advanced feature on, hasRows is false but the section still shows, without a
  // separator because there would be nothing above it to set apart.
  if (block === undefined || !(hasRows || isAdvancedOn)) return null
  return (
    <InspectorSection title={t('input.character')}>
      <FontInput block={block} />
      <HorizontalAlignmentRow />
      {isAdvancedOn && hasRows && <Separator />}
      <AdvancedTextInspector.Control />
    </InspectorSection>
  )
})

const FontInput = followsDesign<BlockSubject>(function FontInput({ engine: { block: api }, block }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // This state reaches the typeface label and the weight group. TypefaceSelect, the style toggles
  // and the size fields are passed no such state here.
  const isDisabled = !api.isAllowedByScope(block, 'text/character')
  return (
    <>
      {feature.isEnabled('zv.zelvan.text.typeface') && (
        <SectionRow>
          <GenericLabel aria-hidden isDisabled={isDisabled}>
            {t('typography.typeface')}
          </GenericLabel>
          <TypefaceSelect />
        </SectionRow>
      )}
      {feature.isEnabled('zv.zelvan.text.fontStyle') && (
        <SectionRow>
          <LabeledGroup label={t('typography.weight')} isDisabled={isDisabled}>
            <FontStyleToggle type="bold" />
            <FontStyleToggle type="italic" />
          </LabeledGroup>
        </SectionRow>
      )}
      {feature.isEnabled('zv.zelvan.text.fontSize') && (
        <>
          <SectionRow>
            <FontSize />
          </SectionRow>
          <FontSizeRange />
        </>
      )}
    </>
  )
})
