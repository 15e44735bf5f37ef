/*
 * Draws the layer section of the inspector: the row for aligning and arranging, if position is
 * enabled, then rotation, flips and the way to position and size, with opacity and blend mode in
 * between.
 */
import { SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  AlignAndArrangeSectionRow,
  BlendModeSelect,
  followsDesign,
  InspectorSection,
  OpacityRow,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { Transform } from './Transform'

/**
 * What may stand below the separator. With none of these enabled the separator is left out, since
 * it would divide nothing.
 */
const rowFeatures = [
  'transform.position',
  'transform.size',
  'transform.rotation',
  'transform.flip',
  'opacity',
  'blendMode',
]

/** How a block lies on its page, among its layers and over them. */
export const LayerSection = followsDesign(function LayerSection() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  return (
    <InspectorSection title={t('input.layer')}>
      {feature.isEnabled('zv.zelvan.position') && (
        <>
          <AlignAndArrangeSectionRow />
          {rowFeatures.some((id) => feature.isEnabled(`zv.zelvan.${id}`)) && (
            <SectionRow>
              <Separator />
            </SectionRow>
          )}
        </>
      )}
      <Transform>
        <OpacityRow />
        <BlendModeSelect />
      </Transform>
    </InspectorSection>
  )
})
