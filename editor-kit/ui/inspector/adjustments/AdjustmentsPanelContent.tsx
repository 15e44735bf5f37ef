/*
 * Shows a slider for each adjustment of a block, with a switch and a reset for all of them.
 * Sliders need an effect to write to, so opening the panel creates one when the block has none,
 * and closing it removes an effect that changes nothing. The panel then renders from the effect in
 * its slot.
 */
import { useStableCallback } from 'basics/react'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, followsDesign, InspectorSection, useUIEventEmit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useRef } from 'react'
import { effectTypePrefix, LookPanel, PropertySliderRow, usePanelSlot } from '../effects'
import {
  adjustmentLabel,
  adjustmentProperties,
  adjustmentsSummaryLabel,
  allAdjustments,
  isInUse,
} from './adjustmentValues'

export const adjustmentsPanelId = '//zv.zelvan.panel/inspector/adjustments'

/** Adjustments live while their panel is open, for the sliders to hold on to, and as long as they change something. */
function useLiveAdjustments(
  { block: api }: TrelvoEngine,
  block: BlockId,
  effect: BlockId | undefined,
  insert: (effect: BlockId) => void,
): void {
  const isOpen = useEditorSDK().ui.isPanelOpen(adjustmentsPanelId)
  // The effect that the cleanup below will judge, kept in a ref so that a new effect doesn't rerun
  // that cleanup.
  const held = useRef<BlockId>(undefined)
  // Keeps a stable identity, so a new `insert` on a later render doesn't run the effect again.
  const latestInsert = useStableCallback(insert)
  useEffect(() => {
    held.current = effect
    // Also runs when the effect disappears while the panel is open, and then a new one is created.
    if (!isOpen || effect !== undefined) return
    held.current = api.createEffect(`${effectTypePrefix}adjustments`)
    latestInsert(held.current)
  }, [api, block, isOpen, effect])
  // Cleans up when the panel closes, the block changes or the component unmounts. React runs
  // cleanups before the new effects of a commit, so `held` still names the old block's effect
  // here.
  useEffect(() => {
    if (!isOpen) return
    return () => {
      const own = held.current
      // The block may have been deleted meanwhile, and an effect with a value other than 0 has to
      // stay.
      if (own === undefined || !api.isValid(block) || isInUse(api, own)) return
      // The index is looked up now because other effects may have moved it; -1 means it has
      // already left the block.
      const index = api.getEffects(block).indexOf(own)
      if (index >= 0) api.removeEffect(block, index)
    }
  }, [api, block, isOpen])
}

export const AdjustmentsPanelContent = followsDesign<BlockSubject>(function AdjustmentsPanelContent({ engine, block }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { slot, insertEffect } = usePanelSlot(engine, block, 'adjustments', adjustmentsPanelId)
  useLiveAdjustments(engine, block, slot.effectId, insertEffect)

  const api = engine.block
  const effect = slot.effectId
  const isOn = effect !== undefined && api.isEffectEnabled(effect)
  const isIdle = !api.isAllowedByScope(block, 'appearance/adjustments') || !isInUse(api, effect)
  return (
    <LookPanel
      name="adjustments"
      title={t('input.adjustments')}
      valueLabel={adjustmentsSummaryLabel(api, effect, t)}
      isOff={effect !== undefined && !isOn}
      setEnabled={(isEnabled) => effect !== undefined && api.setEffectEnabled(effect, isEnabled)}
      isToggleDisabled={isIdle}
      isResetDisabled={isIdle || !isOn}
      onReset={() => {
        if (effect === undefined) return
        // The effect stays in place for the sliders, at 0 throughout. It then counts as unused, so
        // Reset is disabled and closing the panel removes it. One event follows the twelve writes.
        for (const path of allAdjustments) api.setFloat(effect, path, 0)
        emit('action.property.reset')
      }}
    >
      {effect !== undefined &&
        Object.entries(adjustmentProperties).map(([section, properties]) => (
          <InspectorSection key={section} title={t(`input.adjustments.${section}` as string)}>
            {properties.map((property) => (
              <PropertySliderRow
                key={property}
                block={effect}
                property={property}
                label={adjustmentLabel(t, property)}
                centered
                isDisabled={!api.isAllowedByScope(block, 'appearance/adjustments')}
              />
            ))}
          </InspectorSection>
        ))}
    </LookPanel>
  )
})
