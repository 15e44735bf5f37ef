/*
 * Binds the adjustments of a block's effect stack to a control and a panel, for a selected block
 * that supports effects. The control reads its state from the effect through the helpers in
 * adjustmentValues, and the panel content edits the same effect. Both share one panel id, by which
 * the control refers to the panel.
 */
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  selectedBlock,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { EffectControl, useEffectStack } from '../effects'
import { AdjustmentsPanelContent, adjustmentsPanelId } from './AdjustmentsPanelContent'
import { adjustmentsSummaryLabel, isInUse } from './adjustmentValues'

/** Tones of a block's picture, such as its brightness. */
export const AdjustmentsInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.adjustment', (api, block) => api.supportsEffects(block)),
  scope: 'appearance/adjustments',
  Control: followsDesign<BlockSubject & ControlProps>(function AdjustmentsControls({ engine, block, ...control }) {
    const t = useTranslate()
    // A control is rendered for each adjustments slot of the stack, keyed by the slot and not by
    // the effect.
    return useEffectStack(engine, block).adjustments.map(({ slotIndex, effectId }) => {
      // An effect whose values are all 0 counts as unused, which disables the toggle.
      const isUsed = isInUse(engine.block, effectId)
      return (
        <EffectControl
          {...control}
          key={slotIndex}
          effectId={effectId}
          panelId={adjustmentsPanelId}
          name="adjustments"
          icon="@zelvan/Adjustments"
          label={t('input.adjustments')}
          description={t('input.adjustments.tooltip')}
          valueLabel={adjustmentsSummaryLabel(engine.block, effectId, t)}
          isActive={control.inBar ? isUsed : undefined}
          isToggleDisabled={!isUsed}
        />
      )
    })
  }),
  PanelContent: AdjustmentsPanelContent,
  panel: { id: adjustmentsPanelId, 'data-cy': 'adjustments-subinspector-panel' },
})
