import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { usePanelPayload } from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import type { EffectSlot } from './effectSlots'
import type { EffectGroup } from './effectTable'
import { useEffectStack } from './useEffectStack'

interface PanelSlot {
  readonly slot: EffectSlot
  readonly insertEffect: (effect: BlockId) => void
  readonly removeEffect: () => void
}

/** The place that a panel was opened for, or the first of its group. The panel stays with it when its effect is exchanged. */
export function usePanelSlot(engine: TrelvoEngine, block: BlockId, group: EffectGroup, panelId: string): PanelSlot {
  const { panels } = useUserInterfaceStore()
  const { effectId } = usePanelPayload(panelId)
  const stack = useEffectStack(engine, block)
  const slots = stack[group]
  // A place that was left keeps the id of its effect.
  const slot = slots.find(({ id }) => id === String(effectId)) ?? slots[0]
  return {
    slot,
    insertEffect(effect) {
      stack.insertEffect(effect, slot)
      panels.setPanelState(panelId, { ...panels.getPanelState(panelId), payload: { effectId: effect } })
    },
    removeEffect: () => stack.removeEffect(slot),
  }
}
