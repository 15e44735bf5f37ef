import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useUIEventEmit } from 'editor-kit/ui/frame'
import { useEffect, useState } from 'react'
import {
  type EffectSlot,
  type EffectSlots,
  groupIntoSlots,
  hasReturned,
  insertionIndex,
  placeholder,
} from './effectSlots'

const eventNames = { effects: 'effect', filters: 'filter', adjustments: undefined } as const

interface EffectStack extends EffectSlots {
  /** Puts an effect into a place, instead of the one that is there. */
  readonly insertEffect: (effect: BlockId, slot: EffectSlot) => void
  readonly removeEffect: (slot: EffectSlot) => void
}

const noPlaces: readonly EffectSlot[] = []

/**
 * The effects of a block by groups, to be read by a part that follows the design. A place whose effect is removed stays in this view,
 * so that the next choice takes it.
 */
export function useEffectStack({ block: api }: Pick<TrelvoEngine, 'block'>, block: BlockId): EffectStack {
  const emit = useUIEventEmit()
  const [left, setLeft] = useState({ block, places: noPlaces })
  const places = left.block === block ? left.places : noPlaces
  const setPlaces = (next: readonly EffectSlot[]) => setLeft({ block, places: next })
  const stack = api.getEffects(block).map((id) => ({ id, type: api.getType(id) }))
  const slots = groupIntoSlots(stack, places)

  const open = places.filter((slot) => !hasReturned(stack, slot))
  useEffect(() => {
    if (open.length < places.length) setPlaces(open)
  })

  const record = ({ effectGroup }: EffectSlot, change: 'add' | 'remove') => {
    const name = eventNames[effectGroup]
    if (name) emit(`action.${name}.${change}`)
  }
  return {
    ...slots,
    insertEffect(effect, slot) {
      if (slot.isPlaceholder) {
        setPlaces(places.filter(({ id }) => id !== slot.id))
        const index = insertionIndex(slots[slot.effectGroup], slot, api.getEffects(block).length)
        api.insertEffect(block, effect, index)
      } else {
        api.removeEffect(block, slot.effectStackIndex)
        api.insertEffect(block, effect, slot.effectStackIndex)
      }
      record(slot, 'add')
    },
    removeEffect(slot) {
      if (slot.isPlaceholder) return
      const { slotIndex, effectStackIndex, effectGroup, id } = slot
      if (slots[effectGroup].length > 1)
        setPlaces(
          [...places, placeholder(slotIndex, effectStackIndex, effectGroup, id)].sort(
            (a, b) => a.slotIndex - b.slotIndex,
          ),
        )
      api.removeEffect(block, effectStackIndex)
      record(slot, 'remove')
    },
  }
}
