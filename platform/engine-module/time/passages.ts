import { isLaidTogether, passageBetween, type TimedClip } from 'editor-kit/transitions'
import { type Block, type Blocks, isTrack, parentOf } from '../document'
import { noBlock } from '../schema'

/** Nothing begins before its surroundings do. */
export const startOf = ({ values }: Block): number => Math.max(0, values.timeOffset)

export function timedClip(blocks: Blocks, clip: Block, next?: Block): TimedClip {
  const transition = next?.type.supports.has('Transition') ? blocks.get(clip.values.transition) : undefined
  return {
    start: startOf(clip),
    duration: clip.values['playback/duration'],
    transition: transition && transition.type.name !== 'transition/none' ? transition.values['playback/duration'] : 0,
  }
}

/** Two clips of which one goes over into the other. */
export interface Passage {
  readonly clip: Block
  readonly next: Block
  /** Seconds, from when the next one begins. */
  readonly duration: number
}

/** How a clip comes from the one before it. */
export const passageBefore = (blocks: Blocks, clip: Block): Passage | undefined => {
  const former = siblingOf(blocks, clip, -1)
  return former && passageFrom(blocks, former, clip)
}

/** How a clip goes over into the one after it. */
export const passageAfter = (blocks: Blocks, clip: Block): Passage | undefined => {
  const next = clip.values.transition === noBlock ? undefined : siblingOf(blocks, clip, 1)
  return next && passageFrom(blocks, clip, next)
}

/** Clips follow each other on tracks, and in groups when they did so before they were grouped. */
function siblingOf(blocks: Blocks, clip: Block, by: 1 | -1): Block | undefined {
  const holder = parentOf(blocks, clip)
  if (!holder || !(isTrack(holder) || holder.type.name === 'group')) return undefined
  const { children } = holder.values
  const sibling = children[children.indexOf(clip.id) + by]
  return sibling === undefined ? undefined : blocks.get(sibling)
}

function passageFrom(blocks: Blocks, clip: Block, next: Block): Passage | undefined {
  if (clip.values.transition === noBlock) return undefined
  const [first, second] = [timedClip(blocks, clip, next), timedClip(blocks, next)]
  // Whatever else lies over a clip in a group doesn't follow it.
  const followsInGroup = next.type === clip.type && isLaidTogether(first, second)
  const holder = parentOf(blocks, clip)
  if (!(holder && isTrack(holder)) && !followsInGroup) return undefined
  const passage = passageBetween(first, second)
  return passage && { clip, next, duration: passage.duration }
}
