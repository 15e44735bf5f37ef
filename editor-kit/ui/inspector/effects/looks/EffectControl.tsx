import type { BlockId } from 'editor-kit/module'
import { followsDesign, PanelControl, type PanelControlProps } from 'editor-kit/ui/frame'

export interface EffectControlProps extends Omit<PanelControlProps, 'toggle' | 'payload' | 'describesRow'> {
  /** Nothing where one could be added. */
  readonly effectId: BlockId | undefined
  readonly isToggleDisabled?: boolean
}

/** The row or button of one place for an effect. Its panel opens with that effect. */
export const EffectControl = followsDesign<EffectControlProps>(function EffectControl({
  engine: { block: api },
  effectId,
  isToggleDisabled,
  ...control
}) {
  const effect = effectId !== undefined && api.isValid(effectId) ? effectId : undefined
  return (
    <PanelControl
      isActive={effect !== undefined}
      {...control}
      describesRow
      payload={{ effectId }}
      toggle={
        effect === undefined
          ? undefined
          : {
              label: control.valueLabel,
              isEnabled: api.isEffectEnabled(effect),
              setEnabled: (isEnabled) => api.setEffectEnabled(effect, isEnabled),
              isDisabled: isToggleDisabled,
            }
      }
    />
  )
})
