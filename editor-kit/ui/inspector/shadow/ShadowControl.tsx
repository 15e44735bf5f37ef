/*
 * Draws the shadow's entry in the inspector, which pairs a way to its panel with an on/off toggle.
 * The props that the frame hands in are spread first, so the ones named here win over them.
 */
import { type BlockSubject, type ControlProps, followsDesign, PanelControl } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { switchShadow } from './switchShadow'

export const shadowPanelId = '//zv.zelvan.panel/inspector/shadow'

export const ShadowControl = followsDesign<BlockSubject & ControlProps>(function ShadowControl({
  engine,
  block,
  ...control
}) {
  const t = useTranslate()
  return (
    <PanelControl
      {...control}
      panelId={shadowPanelId}
      name="shadow"
      icon="@zelvan/DropShadow"
      label={t('input.shadow.label')}
      valueLabel={t('input.shadow.valueLabel')}
      description={t('input.shadow.description')}
      toggle={{
        isEnabled: engine.block.isDropShadowEnabled(block),
        // Goes through `switchShadow` and not straight to the engine, so that a shadow switched on
        // here is sized like one switched on in the panel.
        setEnabled: (isEnabled) => switchShadow(engine.block, block, isEnabled),
      }}
    />
  )
})
