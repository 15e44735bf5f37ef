/*
 * Offers the opacity of the first selected block as a slider. Reading and writing the number is
 * left to `PropertySlider`; what is decided here is whether the row appears and whether it can be
 * used.
 */
import { SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { followsDesign } from '../family'
import { PropertySlider } from '../values'

export const OpacityRow = followsDesign(function OpacityRow({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  if (block === undefined || !api.supportsOpacity(block) || !feature.isEnabled('zv.zelvan.opacity')) return null
  // Steps of 0.01 from 0 to 1 give 101 positions.
  return (
    <SectionRow>
      <PropertySlider
        block={block}
        property="opacity"
        label={t('common.opacity')}
        min={0}
        max={1}
        step={0.01}
        isDisabled={!api.isAllowedByScope(block, 'layer/opacity')}
      />
    </SectionRow>
  )
})
