/*
 * Draws the labelled list of blend modes for a selected layer and writes the choice to the engine.
 * The mode is read from the engine during render and the component keeps no copy, so the engine
 * holds the one current value.
 */
import { GenericLabel, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUIEventEmit } from '../../interface-events'
import { followsDesign } from '../family'
import { ChoiceSelect } from '../values'

/** As they are listed, with a line between the groups. */
const blendModeGroups = [
  ['PassThrough', 'Normal'],
  ['Darken', 'Multiply', 'ColorBurn', 'LinearBurn'],
  ['Lighten', 'Screen', 'ColorDodge', 'LinearDodge', 'LightenColor', 'DarkenColor'],
  ['Overlay', 'SoftLight', 'HardLight', 'VividLight', 'LinearLight', 'PinLight', 'HardMix'],
  ['Difference', 'Exclusion', 'Subtract', 'Divide'],
  ['Hue', 'Saturation', 'Color', 'Luminosity'],
] as const

/** How the first selected block mixes with what lies behind it. */
export const BlendModeSelect = followsDesign(function BlendModeSelect({ engine: { block: api } }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const [block] = api.findAllSelected()
  // With nothing selected `block` is undefined, and that is ruled out before the engine is asked
  // about it. An unsupported mode or a switched-off feature removes the row, whereas a missing
  // scope, looked up next, leaves it in view but disabled.
  if (block === undefined || !api.supportsBlendMode(block) || !feature.isEnabled('zv.zelvan.blendMode')) return null
  const isDisabled = !api.isAllowedByScope(block, 'layer/blendMode')
  const mode = api.getBlendMode(block)
  return (
    <SectionRow>
      <GenericLabel aria-hidden isDisabled={isDisabled}>
        {t('property.blendMode')}
      </GenericLabel>
      <ChoiceSelect
        name="BlendModeSelect"
        aria-label={t('property.blendMode.description', { mode: t(`property.blendMode.${mode}`) })}
        tooltip={t('property.blendMode.tooltip')}
        value={mode}
        groups={blendModeGroups.map((modes) =>
          modes.map((value) => ({ value, label: t(`property.blendMode.${value}`) })),
        )}
        isDisabled={isDisabled}
        onChange={(chosen) => {
          // The write comes before the event, so a listener that reads the block finds the new
          // mode.
          api.setBlendMode(block, chosen)
          emit('action.property.update')
        }}
      />
    </SectionRow>
  )
})
