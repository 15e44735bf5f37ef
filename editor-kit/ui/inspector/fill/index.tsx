/*
 * Joins the fill control and its panel into an inspector for the selected block, and wraps the
 * control in a titled section. Whether there is a subject and whether it may be edited are both
 * decided by the helpers of fillProperties.
 */
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, inspectorFamily, selectedBlock } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { FillControl, fillPanelId } from './FillControl'
import { FillPanelContent } from './FillPanelContent'
import { isFillEditable, readFill } from './fillProperties'

export { PageBackgroundColorInspector } from './PageBackgroundColorInspector'

/** What a block is filled with. Texts have colours of their own. */
export const FillInspector = inspectorFamily({
  findSubject: selectedBlock(
    'zv.zelvan.fill',
    (api, block) => !isWrittenBlock({ block: api }, block) && readFill(api, block) !== undefined,
  ),
  // This is wider than 'fill/change': a video fill whose block allows just 'layer/crop' still gets
  // its inspector.
  isAllowed: (api, { block }) => isFillEditable(api, block),
  Control: FillControl,
  PanelContent: FillPanelContent,
  panel: { id: fillPanelId, 'data-cy': 'fill-subinspector-panel' },
})

export const FillSection = followsDesign(function FillSection({ engine: { block: api } }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // Of several selected blocks the first decides; with none, block is undefined and the section is
  // left out.
  const [block] = api.findAllSelected()
  if (block === undefined || !feature.isEnabled('zv.zelvan.fill') || !api.supportsFill(block)) return null
  return (
    <InspectorSection title={t('component.contentFill')}>
      <FillInspector.Control />
    </InspectorSection>
  )
})
