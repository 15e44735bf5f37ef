/*
 * Defines the inspector for the effects of a block: a row for each place in the effects group, and
 * the panel that edits one of them. Both read the stack through useEffectStack, the panel by way
 * of usePanelSlot, which finds its place from the panel's payload. Choosing an effect creates it
 * in the engine and then puts it into that place.
 */
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  selectedBlock,
} from 'editor-kit/ui/frame'
import { type Translate, useTranslate } from 'editor-kit/ui/translations'
import { EffectControl } from '../looks/EffectControl'
import { lookLabel } from '../looks/lookLabels'
import { StackedLookPanel } from '../looks/StackedLookPanel'
import { useEffectStack } from '../stack/useEffectStack'
import { usePanelSlot } from '../stack/usePanelSlot'
import { EffectList } from './EffectList'

/**
 * Rows, usePanelSlot and the panel's registration have to use the same id, or the panel would look
 * for its payload elsewhere.
 */
const panelId = '//zv.zelvan.panel/inspector/effects'
const scope = 'appearance/effect'

/**
 * A place without an effect has no type and asks for a choice instead.
 */
const effectLabel = (t: Translate, type: string | undefined) =>
  type === undefined ? t('common.select') : lookLabel(t, type)

/** What is done to a block's picture, such as a glow. */
export const EffectsInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.effect', (api, block) => api.supportsEffects(block)),
  scope,
  Control: followsDesign<BlockSubject & ControlProps>(function EffectControls({ engine, block, ...control }) {
    const t = useTranslate()
    // Has at least one entry, so an empty stack still shows a row. Keyed by place, not by effect,
    // so that a row stays when its effect is exchanged.
    return useEffectStack(engine, block).effects.map(({ slotIndex, effectId, effectType }) => (
      <EffectControl
        {...control}
        key={slotIndex}
        effectId={effectId}
        panelId={panelId}
        name="effect"
        icon="@zelvan/Effects"
        label={t('input.effect')}
        description={t('input.effect.tooltip')}
        valueLabel={effectLabel(t, effectType)}
      />
    ))
  }),
  PanelContent: followsDesign<BlockSubject>(function EffectsPanelContent({ engine, block }) {
    const t = useTranslate()
    const { slot, insertEffect, removeEffect } = usePanelSlot(engine, block, 'effects', panelId)
    return (
      <StackedLookPanel
        block={block}
        slot={slot}
        scope={scope}
        name="effect"
        title={t('input.effect')}
        valueLabel={effectLabel(t, slot.effectType)}
        onRemove={removeEffect}
      >
        <EffectList
          effectId={slot.effectId}
          isDisabled={!engine.block.isAllowedByScope(block, scope)}
          onChoose={(type) => insertEffect(engine.block.createEffect(type))}
          onRemove={removeEffect}
        />
      </StackedLookPanel>
    )
  }),
  panel: { id: panelId, 'data-cy': 'effects-subinspector-panel' },
})
