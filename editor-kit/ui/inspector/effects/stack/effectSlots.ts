import type { BlockId } from 'editor-kit/module'
import { type EffectGroup, effectGroupOf } from './effectTable'

/** One place of a group, as inspectors show it: an effect, or where one would go. */
export interface EffectSlot {
  readonly id: string
  /** Within its group. */
  readonly slotIndex: number
  /** Within all effects of the block. */
  readonly effectStackIndex: number
  readonly effectGroup: EffectGroup
  readonly effectId?: BlockId
  readonly effectType?: string
  readonly isPlaceholder: boolean
}

interface StackedEffect {
  readonly id: BlockId
  readonly type: string
}

export type EffectSlots = Readonly<Record<EffectGroup, readonly [EffectSlot, ...EffectSlot[]]>>

export const placeholder = (
  slotIndex: number,
  effectStackIndex: number,
  effectGroup: EffectGroup,
  id = `empty-${effectGroup}`,
): EffectSlot => ({ id, slotIndex, effectStackIndex, effectGroup, isPlaceholder: true })

/** Whether the effect that a placeholder was left by is back, such as after an undo. */
export const hasReturned = (stack: readonly StackedEffect[], { effectStackIndex, id }: EffectSlot): boolean =>
  String(stack[effectStackIndex]?.id) === id

/** Sorts the effects of a block into groups, with the places that removed ones have left. Each group has at least one place. */
export function groupIntoSlots(stack: readonly StackedEffect[], left: readonly EffectSlot[] = []): EffectSlots {
  const groups: Record<EffectGroup, EffectSlot[]> = { filters: [], adjustments: [], effects: [] }
  stack.forEach(({ id, type }, effectStackIndex) => {
    const effectGroup = effectGroupOf(type)
    if (!effectGroup) return
    const slotIndex = groups[effectGroup].length
    groups[effectGroup].push({
      id: String(id),
      slotIndex,
      effectStackIndex,
      effectGroup,
      effectId: id,
      effectType: type,
      isPlaceholder: false,
    })
  })
  for (const slot of left) if (!hasReturned(stack, slot)) groups[slot.effectGroup].splice(slot.slotIndex, 0, slot)
  const at = (slotIndex: number, slot: EffectSlot) => (slot.slotIndex === slotIndex ? slot : { ...slot, slotIndex })
  const numbered = (group: EffectGroup): EffectSlots[EffectGroup] => {
    const [first = placeholder(0, stack.length, group), ...others] = groups[group]
    return [at(0, first), ...others.map((slot, index) => at(index + 1, slot))]
  }
  return { filters: numbered('filters'), adjustments: numbered('adjustments'), effects: numbered('effects') }
}

/** Where in the stack an effect goes that is put into a place: before the next one of its group. */
export function insertionIndex(group: readonly EffectSlot[], slot: EffectSlot, stackLength: number): number {
  const next = group.find(({ slotIndex, isPlaceholder }) => slotIndex > slot.slotIndex && !isPlaceholder)
  return next?.effectStackIndex ?? Math.min(slot.effectStackIndex, stackLength)
}
