/*
 * Offers the filters of a selected block, with one control for each place in its effect stack and
 * a panel to choose from. An effect doesn't carry its asset along, so control and panel both go
 * through `useCurrentFilter` to learn which asset it came from and how to label it. The panel
 * works on one slot: choosing a card makes a new effect and hands it to `insertEffect`, and both
 * the reset and a click on the current card end in `removeEffect`.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { CircularProgress } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  selectedBlock,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { EffectControl, type EffectControlProps } from '../looks/EffectControl'
import { StackedLookPanel } from '../looks/StackedLookPanel'
import { useLookAssets } from '../looks/useLookAssets'
import { useEffectStack } from '../stack/useEffectStack'
import { usePanelSlot } from '../stack/usePanelSlot'
import { FilterGrid } from './FilterGrid'
import { createFilter, filterLabel, findFilterAsset } from './filterAssets'

const panelId = '//zv.zelvan.panel/inspector/filters'
const scope = 'appearance/filter'
const sourceId = 'zv.zelvan.filter'

/** All filters, as soon as their source has answered, and the one that an effect was made of. */
function useCurrentFilter(engine: TrelvoEngine, effect: EffectControlProps['effectId']) {
  // Undefined until the source has answered, which the panel tells apart from an empty list.
  const assets = useLookAssets(engine, sourceId)
  // The effect may have been destroyed since its id was handed down, and the search reads its
  // properties, so its validity is checked first.
  const isKnown = assets && effect !== undefined && engine.block.isValid(effect)
  return { assets, current: isKnown ? findFilterAsset(engine, effect, assets) : undefined }
}

/** Filters colour a block's picture anew. */
export const FiltersInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.filter', (api, block) => api.supportsEffects(block)),
  scope,
  Control: followsDesign<BlockSubject & ControlProps>(function FilterControls({ engine, block, ...control }) {
    // The key is the place and not the effect, so a control stays mounted when its filter is
    // exchanged for another.
    return useEffectStack(engine, block).filters.map(({ slotIndex, effectId }) => (
      <FilterControl {...control} key={slotIndex} effectId={effectId} />
    ))
  }),
  PanelContent: followsDesign<BlockSubject>(function FiltersPanelContent({ engine, block }) {
    const t = useTranslate()
    const { slot, insertEffect, removeEffect } = usePanelSlot(engine, block, 'filters', panelId)
    // Reads the slot's effect anew on each render, so the marked card follows an exchange or an
    // undo.
    const { assets, current } = useCurrentFilter(engine, slot.effectId)
    // While the assets are awaited, a spinner takes the grid's place. The scope is checked for the
    // grid as well, so that cards can't be clicked where filters may not be changed.
    return (
      <StackedLookPanel
        block={block}
        slot={slot}
        scope={scope}
        name="filter"
        title={t('input.filter')}
        valueLabel={filterLabel(t, current)}
        onRemove={removeEffect}
      >
        {assets ? (
          <FilterGrid
            assets={assets}
            current={current}
            effectId={slot.effectId}
            isDisabled={!engine.block.isAllowedByScope(block, scope)}
            onChoose={(asset) => insertEffect(createFilter(engine, asset))}
            onRemove={removeEffect}
          />
        ) : (
          <CircularProgress />
        )}
      </StackedLookPanel>
    )
  }),
  panel: { id: panelId, 'data-cy': 'filters-subinspector-panel' },
})

/**
 * A component of its own, because the hook for the current filter has to run once for each effect
 * and can't be called inside the loop over the stack.
 */
const FilterControl = followsDesign<ControlProps & Pick<EffectControlProps, 'effectId'>>(function FilterControl({
  engine,
  effectId,
  ...control
}) {
  const t = useTranslate()
  return (
    <EffectControl
      {...control}
      effectId={effectId}
      panelId={panelId}
      name="filter"
      icon="@zelvan/Filter"
      label={t('input.filter')}
      description={t('input.filter.tooltip')}
      valueLabel={filterLabel(t, useCurrentFilter(engine, effectId).current)}
    />
  )
})
