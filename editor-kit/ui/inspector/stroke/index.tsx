/*
 * Draws the inspector section for the outline of the first selected block and passes on the stroke
 * controls for use elsewhere. The section decides which controls appear, while the controls find
 * the selected block for themselves.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { StrokeColorInspector } from './StrokeColorInspector'
import { StrokePropertiesInspector } from './StrokePropertiesInspector'
import { StrokeStyleSelect, StrokeWidthInput } from './StrokeRows'
import { isColoredAsFill } from './selectedWithStroke'

export { StrokeColorInspector } from './StrokeColorInspector'
export { AdvancedStrokeRow, StrokePropertiesInspector } from './StrokePropertiesInspector'
export { LineWidthInput, StrokeStyleSelect, StrokeWidthInput } from './StrokeRows'
export { isColoredAsFill } from './selectedWithStroke'

/** The outline of the selected block. */
export const StrokeSection = followsDesign(function StrokeSection({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  // The check for an empty selection comes first, since supportsStroke needs a block to ask about.
  if (block === undefined || !feature.isEnabled('zv.zelvan.stroke') || !api.supportsStroke(block)) return null
  // A line coloured as a fill gets no colour control here, and its width and style show even while
  // its stroke is off. Other blocks show them once the stroke is enabled.
  const hasFillColor = isColoredAsFill(api, block, feature.isEnabled('zv.zelvan.fill'))
  const hasGap = !api.isLineOrigin(block)
  return (
    <InspectorSection title={t('input.stroke')}>
      {!hasFillColor && <StrokeColorInspector.Control />}
      {(hasFillColor || api.isStrokeEnabled(block)) && (
        <>
          <StrokeWidthInput hasGap={hasGap} />
          <StrokeStyleSelect hasGap={hasGap} />
          <StrokePropertiesInspector.Control />
        </>
      )}
    </InspectorSection>
  )
})
