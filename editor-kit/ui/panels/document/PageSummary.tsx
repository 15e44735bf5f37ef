/*
 * Sums up the format of all pages: width, height, unit and, unless the unit is pixels, the
 * resolution. The values are read from the engine on each render and nothing is kept here.
 * Changing them is left to the resize panel, which the button opens for all pages at once.
 */
import { formatMeasure, getUnitSuffix } from 'editor-kit/ui/design-rules'
import { Button, GenericLabel, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { designUnits, pageResizePanelId } from '../page-format'

const Fact = ({ label, value }: { readonly label: string; readonly value: string }) => (
  <SectionRow>
    <GenericLabel>{label}</GenericLabel>
    <span>{value}</span>
  </SectionRow>
)

/** The pages' format to read, and the way to change it. */
export const PageSummary = followsDesign(function PageSummary({ engine }) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  const { block, scene } = engine
  const root = scene.get()
  const pages = root === null ? [] : scene.getPages()
  // Past this line there is a root to read the resolution from and at least one page. Without
  // pages, the `every` below would be true and offer a resize of nothing.
  if (root === null || pages.length === 0) return null
  const unit = scene.getDesignUnit()
  // The set folds equal lengths together: 600 and 600 leave one entry and show as a measure, 800
  // and 400 leave two and show as mixed. Lengths are compared before they are formatted, so even a
  // difference that rounding would hide counts as mixed.
  const common = (lengths: readonly number[]) => {
    const [length, ...others] = new Set(lengths)
    return length === undefined || others.length > 0
      ? t('common.mixed')
      : `${formatMeasure(length)} ${getUnitSuffix(unit)}`
  }
  // A single page that may not be resized hides the button, since the panel is opened for all
  // pages together.
  const mayResize =
    feature.isEnabled('zv.zelvan.page.resize') && pages.every((page) => block.isAllowedByScope(page, 'layer/resize'))
  return (
    <InspectorSection title={t('document.pageSettings')}>
      <Fact label={t('common.width')} value={common(pages.map((page) => block.getFrameWidth(page)))} />
      <Fact label={t('common.height')} value={common(pages.map((page) => block.getFrameHeight(page)))} />
      <SectionRow>
        <Separator />
      </SectionRow>
      <Fact label={t('common.unit')} value={t(designUnits[unit])} />
      {unit !== 'Pixel' && (
        <Fact label={t('common.resolution')} value={`${block.getFloat(root, 'scene/dpi')} ${t('common.dpi')}`} />
      )}
      {mayResize && (
        <SectionRow>
          <Button
            name="resize-all-pages"
            variant="regular"
            centered
            icon="@zelvan/PageResize"
            onClick={() => ui.openPanel(pageResizePanelId, { payload: { intent: 'allPages' } })}
          >
            {t(`component.pageResizePanel.${pages.length > 1 ? 'labelAllPages' : 'labelSinglePage'}`)}
          </Button>
        </SectionRow>
      )}
    </InspectorSection>
  )
})
