import type { Block, Blocks } from '../document'

/** How long two neighbours of a track are seen together while the first one's transition leads to the second. */
export function transitionOverlap(blocks: Blocks, clip: Block, next: Block | undefined): number {
  const transition = blocks.get(clip.values.transition)
  if (!transition || transition.type.name === 'transition/none' || !next?.type.supports.has('Transition')) return 0
  const length = ({ values }: Block) => values['playback/duration']
  return Math.max(0, Math.min(length(transition), length(clip) / 2, length(next) / 2))
}
