import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getClipTrack, getNextClip, getTransitionClips, trimClipEdgeByStep } from 'editor-kit/ui/clips'
import { isGreaterWithTolerance } from 'editor-kit/ui/design-rules'

type Blocks = Pick<TrelvoEngine, 'block'>

function destroyIfValid({ block }: Blocks, id: BlockId): boolean {
  if (!block.isValid(id)) return false
  block.destroy(id)
  return true
}

/** A transition shows how a clip goes and the next one comes, which leaves no room for their own animations of that. */
export function removeAnimationsReplacedByTransition(engine: Blocks, clip: BlockId): boolean {
  const { block } = engine
  if (!block.isValid(clip) || !block.supportsTransition(clip)) return false
  const next = getNextClip(engine, clip)
  const out = block.supportsAnimation(clip) && destroyIfValid(engine, block.getOutAnimation(clip))
  const into = next !== undefined && block.supportsAnimation(next) && destroyIfValid(engine, block.getInAnimation(next))
  return out || into
}

/** Gives every clip of a clip's track the same transition, with all that is set of it. */
export function applyTransitionToTrack(engine: Blocks, clip: BlockId): void {
  const { block } = engine
  const model = block.getTransition(clip)
  const values = block.findAllProperties(model).filter(isTransitionProperty)
  for (const other of getTransitionClips(engine, clip)) {
    if (other === clip) continue
    destroyIfValid(engine, block.getTransition(other))
    const copy = block.createTransition(block.getType(model))
    for (const property of values) copyProperty(engine, model, copy, property)
    block.setTransition(other, copy)
    removeAnimationsReplacedByTransition(engine, other)
  }
}

export function removeTransitionsOfTrack(engine: Blocks, clip: BlockId): void {
  for (const each of getTransitionClips(engine, clip)) destroyIfValid(engine, engine.block.getTransition(each))
}

const isTransitionProperty = (path: string) =>
  path === 'playback/duration' || path === 'animationEasing' || path.startsWith('transition/')

const copiedTypes = ['Bool', 'Int', 'Float', 'Double', 'String', 'Color', 'Enum'] as const

function copyProperty({ block }: Blocks, from: BlockId, to: BlockId, path: string): void {
  const type = copiedTypes.find((copied) => copied === block.getPropertyType(path))
  if (type) block[`set${type}`](to, path, block[`get${type}`](from, path) as never)
}

/**
 * After a transition was changed: where clips lie end to end for as long as the film plays, but don't set its length, the last one takes
 * up the time that others share, so that the film ends with a picture. It is never cut short: what lies beyond the film's end may be meant
 * for a longer one.
 */
export function endWithPage(engine: Blocks, clip: BlockId): void {
  const { block } = engine
  const track = getClipTrack(engine, clip)
  const page = track === undefined ? null : block.getParent(track)
  if (track === undefined || page === null || block.isPageDurationSource(track)) return
  if (!block.getBool(track, 'track/automaticallyManageBlockOffsets')) return
  const clips = block.getChildren(track)
  const last = clips.at(-1)!
  const duration = block.getDuration(page)
  const filled = clips.reduce((sum, id) => sum + block.getDuration(id), 0)
  const missing = duration - block.getTimeOffset(last) - block.getDuration(last)
  if (missing > 0 && !isGreaterWithTolerance(duration, filled)) trimClipEdgeByStep(engine, page, last, missing, 'out')
}
