import type { TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit } from 'editor-kit/module'
import { formatMeasure, getUnitSuffix } from 'editor-kit/ui/design-rules'
import { GenericLabel, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { followsDesign, InspectorSection } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

export const unitNames = {
  Pixel: 'common.pixel',
  Millimeter: 'common.millimeter',
  Inch: 'common.inch',
} as const satisfies Record<DesignUnit, string>

const Fact = ({ label, value }: { readonly label: string; readonly value: string }) => (
  <SectionRow>
    <GenericLabel>{label}</GenericLabel>
    <span>{value}</span>
  </SectionRow>
)

/** The pages' format to read, and the way to change it. */
export const PageSummary = followsDesign(function PageSummary({ engine }: { readonly engine: TrelvoEngine }) {
  const t = useTranslate()
  const { block, scene } = engine
  const root = scene.get()
  const pages = root === null ? [] : scene.getPages()
  if (root === null || pages.length === 0) return null
  const unit = scene.getDesignUnit()
  const common = (lengths: readonly number[]) =>
    lengths.every((length) => length === lengths[0])
      ? `${formatMeasure(lengths[0]!)} ${getUnitSuffix(unit)}`
      : t('common.mixed')
  return (
    <InspectorSection title={t('document.pageSettings')}>
      <Fact label={t('common.width')} value={common(pages.map((page) => block.getFrameWidth(page)))} />
      <Fact label={t('common.height')} value={common(pages.map((page) => block.getFrameHeight(page)))} />
      <SectionRow>
        <Separator />
      </SectionRow>
      <Fact label={t('common.unit')} value={t(unitNames[unit])} />
      {unit !== 'Pixel' && (
        <Fact label={t('common.resolution')} value={`${block.getFloat(root, 'scene/dpi')} ${t('common.dpi')}`} />
      )}
    </InspectorSection>
  )
})
