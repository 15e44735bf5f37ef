/*
 * Answers what transition a clip has, whether it can have one and how long it really overlaps its
 * neighbour. A transition belongs to the earlier of two clips, so the questions go from a clip to
 * its track and from there to the next child. Length and overlap are kept apart: the first is what
 * the transition block says, the second what the times of both clips leave of it.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fullOverlap, overlapOf, passageBetween, type TimedClip, touchTolerance } from 'editor-kit/transitions'
import { isTrackBlock } from 'editor-kit/ui/design-rules'

type Blocks = Pick<TrelvoEngine, 'block'>

/**
 * A transition block of this type counts as no transition.
 */
const emptyTransitionType = '//zv.zelvan.ozm/transition/none'

/**
 * Undefined for a clip without a parent, with an invalid one, or with a parent that is no track.
 */
export function getClipTrack(engine: Blocks, clip: BlockId): BlockId | undefined {
  const parent = engine.block.getParent(clip)
  return parent !== null && engine.block.isValid(parent) && isTrackBlock(engine, parent) ? parent : undefined
}

export function getNextClip(engine: Blocks, clip: BlockId): BlockId | undefined {
  const track = getClipTrack(engine, clip)
  if (track === undefined) return undefined
  const clips = engine.block.getChildren(track)
  // For the last clip the index lies past the end, which gives undefined.
  return clips[clips.indexOf(clip) + 1]
}

/** The clips of a clip's track between which and the next one a transition can stand. */
export function getTransitionClips(engine: Blocks, clip: BlockId): BlockId[] {
  const track = getClipTrack(engine, clip)
  const clips = track === undefined ? [] : engine.block.getChildren(track)
  return clips.filter((each, index) => {
    const next = clips[index + 1]
    return next !== undefined && [each, next].every((id) => engine.block.supportsTransition(id))
  })
}

/**
 * Validity is checked first, so that the later calls get a valid id.
 */
export function canHaveTransition(engine: Blocks, clip: BlockId): boolean {
  const { block } = engine
  if (!block.isValid(clip) || !block.supportsTransition(clip)) return false
  const next = getNextClip(engine, clip)
  return next !== undefined && block.supportsTransition(next)
}

export function hasTransition({ block }: Blocks, clip: BlockId): boolean {
  if (!block.isValid(clip) || !block.supportsTransition(clip)) return false
  const transition = block.getTransition(clip)
  return block.isValid(transition) && block.getType(transition) !== emptyTransitionType
}

/** Seconds that a clip's transition would last; 0 without one. */
export const getTransitionLength = (engine: Blocks, clip: BlockId): number =>
  hasTransition(engine, clip) ? engine.block.getDuration(engine.block.getTransition(clip)) : 0

const timed = (engine: Blocks, clip: BlockId): TimedClip => ({
  start: engine.block.getTimeOffset(clip),
  duration: engine.block.getDuration(clip),
  transition: getTransitionLength(engine, clip),
})

/** Seconds during which a clip really goes over into the next one. */
export function getTransitionOverlap(engine: Blocks, clip: BlockId): number {
  // A clip can keep its transition without a fitting neighbour, so having one is not enough here.
  const next = hasTransition(engine, clip) && canHaveTransition(engine, clip) ? getNextClip(engine, clip) : undefined
  // A missing neighbour or passage becomes 0, which lets callers halve or subtract the result
  // unchecked.
  return (next !== undefined && passageBetween(timed(engine, clip), timed(engine, next))?.duration) || 0
}

/** Whether a clip that lasted so many seconds would lie over the next one, further than for its transition. */
export function overlapsNextClip(engine: Blocks, clip: BlockId, duration: number): boolean {
  const next = getNextClip(engine, clip)
  if (next === undefined) return false
  // Just the length is replaced; start and transition come from the engine, which isn't changed by
  // the question.
  const [first, second] = [{ ...timed(engine, clip), duration }, timed(engine, next)]
  return overlapOf(first, second) > fullOverlap(first, second) + touchTolerance
}
