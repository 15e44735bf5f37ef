import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isTrackBlock } from 'editor-kit/ui/design-rules'

type Blocks = Pick<TrelvoEngine, 'block'>

const emptyTransitionType = '//zv.zelvan.ozm/transition/none'

export function getClipTrack(engine: Blocks, clip: BlockId): BlockId | undefined {
  const parent = engine.block.getParent(clip)
  return parent !== null && engine.block.isValid(parent) && isTrackBlock(engine, parent) ? parent : undefined
}

export function getNextClip(engine: Blocks, clip: BlockId): BlockId | undefined {
  const track = getClipTrack(engine, clip)
  if (track === undefined) return undefined
  const clips = engine.block.getChildren(track)
  return clips[clips.indexOf(clip) + 1]
}

/** The clips of a clip's track between which and the next one a transition can stand. */
export function getTransitionClips(engine: Blocks, clip: BlockId): BlockId[] {
  const track = getClipTrack(engine, clip)
  const clips = track === undefined ? [] : engine.block.getChildren(track)
  return clips.filter(
    (each, index) =>
      index < clips.length - 1 && [each, clips[index + 1]!].every((id) => engine.block.supportsTransition(id)),
  )
}

export function canHaveTransition(engine: Blocks, clip: BlockId): boolean {
  const { block } = engine
  if (!block.isValid(clip) || !block.supportsTransition(clip)) return false
  const next = getNextClip(engine, clip)
  return next !== undefined && block.supportsTransition(next)
}

export function hasTransition({ block }: Blocks, clip: BlockId): boolean {
  if (!block.isValid(clip)) return false
  const transition = block.getTransition(clip)
  return block.isValid(transition) && block.getType(transition) !== emptyTransitionType
}

/** Seconds during which a clip and the next one are seen together. */
export function getTransitionOverlap(engine: Blocks, clip: BlockId): number {
  const { block } = engine
  if (!hasTransition(engine, clip) || !canHaveTransition(engine, clip)) return 0
  const longest = Math.min(block.getDuration(clip), block.getDuration(getNextClip(engine, clip)!)) / 2
  return Math.max(0, Math.min(block.getDuration(block.getTransition(clip)), longest))
}
