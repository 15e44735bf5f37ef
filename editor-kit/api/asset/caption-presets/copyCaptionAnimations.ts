/*
 * Replaces the in, loop and out animations of captions by duplicates of a preset's, so that no
 * caption shares one with the preset. Captions whose scope forbids it are skipped, and the others
 * have their durations fitted last, once the new animations are in place.
 */
import type { BlockId } from 'editor-kit/module'
import type { BlockAPI } from '../../block/BlockAPI'

const slots = [
  ['getInAnimation', 'setInAnimation'],
  ['getLoopAnimation', 'setLoopAnimation'],
  ['getOutAnimation', 'setOutAnimation'],
] as const

export const mayAnimate = (block: BlockAPI, id: BlockId) => block.isAllowedByScope(id, 'appearance/animation')

/** Gives captions the preset's animations, shortened where a caption is too short for them. */
export function copyCaptionAnimations(block: BlockAPI, preset: BlockId, captions: readonly BlockId[]): void {
  for (const caption of captions) {
    if (!mayAnimate(block, caption)) continue
    for (const [get, set] of slots) {
      const [old, wanted] = [block[get](caption), block[get](preset)]
      // The old animation goes even if the preset has none for this slot, so the caption then ends
      // up without one.
      if (block.isValid(old)) block.destroy(old)
      if (block.isValid(wanted)) block[set](caption, block.duplicate(wanted))
    }
    fitDurations(block, caption)
  }
}

function fitDurations(block: BlockAPI, caption: BlockId): void {
  // Loop animations don't count towards the time that has to fit.
  const animations = [block.getInAnimation(caption), block.getOutAnimation(caption)].filter((id) => block.isValid(id))
  const total = animations.reduce((sum, id) => sum + block.getDuration(id), 0)
  const available = block.getDuration(caption)
  if (total <= available) return
  // Both shrink by the same factor: 1 and 3 seconds in a caption of 2 become 0.5 and 1.5.
  for (const id of animations) block.setDuration(id, (block.getDuration(id) * available) / total)
}
