/*
 * Puts the rows for the selected shape under a heading in the inspector. It asks `shapeOffers`
 * first, so that no heading stands there when the editor offers nothing.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, selectionControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ShapeRows, shapeOffers } from './ShapeRows'
import { type ShapeSubject, selectedShape } from './selectedShape'

/** The outline of the selected block. */
export const ShapeOptionsSection = selectionControl({
  findSubject: selectedShape,
  Control: followsDesign<ShapeSubject>(function ShapeOptionsSection({ engine, block, shape }) {
    const t = useTranslate()
    const { numbers, ...offers } = shapeOffers(useEditorSDK(), engine, { block, shape })
    // `numbers` is taken out and tested by its length, since an array is truthy even when empty
    // and would keep the section open.
    if (numbers.length === 0 && !Object.values(offers).some(Boolean)) return null
    return (
      <InspectorSection title={t('input.shape')}>
        <ShapeRows block={block} shape={shape} />
      </InspectorSection>
    )
  }),
})
