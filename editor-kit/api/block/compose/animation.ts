/*
 * Turns plain options into animation blocks and attaches them to the slots of a block. All parts
 * are checked together before the first one is made, so a malformed `loop` can't leave a new `in`
 * behind.
 */
import type { BlockId } from 'editor-kit/module'
import { object, optional, type Struct } from 'superstruct'
import { checkArgument } from '../../frame/checkArgument'
import { type Animation, animation, blockId } from '../../values/schemas'
import type { Blocks } from '../Blocks'

export interface AnimationOptions {
  readonly in?: Animation
  readonly loop?: Animation
  readonly out?: Animation
}

export const animationOptions: Struct<AnimationOptions, unknown> = object({
  in: optional(animation),
  loop: optional(animation),
  out: optional(animation),
})

/**
 * Pairs each option with the method that attaches it. The literal types let `blocks[attach]` be
 * checked as a call.
 */
const slots = [
  ['in', 'setInAnimation'],
  ['out', 'setOutAnimation'],
  ['loop', 'setLoopAnimation'],
] as const

/** Makes an animation for each part that is given; the others stay. */
export function applyAnimation(blocks: Blocks, block: BlockId, animations: AnimationOptions = {}): void {
  checkArgument('block', block, blockId)
  checkArgument('animation', animations, animationOptions)
  for (const [slot, attach] of slots) {
    const wanted = animations[slot]
    if (!wanted) continue
    const made = blocks.createAnimation(wanted.type)
    blocks[attach](block, made)
    blocks.setDuration(made, wanted.duration)
    // An easing that this animation or the engine doesn't know is passed over without an error,
    // and the animation keeps the one it was created with.
    if (wanted.easing && knowsEasing(blocks, made, wanted.easing)) blocks.setEnum(made, easingProperty, wanted.easing)
  }
}

const easingProperty = 'animationEasing'

const knowsEasing = (blocks: Blocks, made: BlockId, easing: string) =>
  blocks.findAllProperties(made).includes(easingProperty) && blocks.getEnumValues(easingProperty).includes(easing)
