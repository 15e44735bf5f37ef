/*
 * Shows the curve of the selected text as a control that opens the path panel, with the icon and
 * label of a preset where one fits.
 */
import { type BlockSubject, type ControlProps, followsDesign, PanelControl, textPathCurves } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

export const textPathPanelId = '//zv.zelvan.panel/inspector/text/path'

export const TextPathControl = followsDesign<BlockSubject & ControlProps>(function TextPathControl({
  engine,
  block,
  ...control
}) {
  const t = useTranslate()
  const path = engine.block.getTextOnPath(block) || null
  // Presets match by their exact path, so a curve changed at a single point gets the general icon
  // and the label 'common.custom'.
  const curve = textPathCurves.find((each) => each.path === path)
  return (
    <PanelControl
      {...control}
      panelId={textPathPanelId}
      name="text-path"
      buttonName="text-path-inspector"
      icon={path && curve ? curve.icon : '@zelvan/VectorBend'}
      label={t('input.text.path')}
      valueLabel={t(curve?.label ?? 'common.custom')}
      description={t('input.text.path.tooltip')}
      describesRow
      isActive={path !== null}
    />
  )
})
