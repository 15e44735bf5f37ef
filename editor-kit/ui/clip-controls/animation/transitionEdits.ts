/*
 * Changes the transitions of a clip or of its whole track directly in the engine. A clip's own
 * leaving animation and the next clip's entering one give way to a transition, so copying to a
 * track clears them for each clip it reaches. Nothing here sets the clips' starts or announces a
 * change; the caller does both afterwards.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getNextClip, getTransitionClips } from 'editor-kit/ui/clips'

type Blocks = Pick<TrelvoEngine, 'block'>

/**
 * Tells whether there was something to destroy. Getters can hand out ids that are not valid, so
 * callers pass them on unchecked.
 */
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
  // Both removals are worked out before they are combined. Put straight into one "or", the second
  // would be skipped whenever the first had succeeded.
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
    // The clip is its own model. Without this its transition would be destroyed while the others
    // are still being copied from it.
    if (other === clip) continue
    // The former transition goes before the new one is set, so it does not stay behind in the
    // engine without a clip.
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
  // A property of a type outside the list is left at the new transition's own value. The found
  // name completes both the getter and the setter, so "Float" reads with getFloat and writes with
  // setFloat.
  const type = copiedTypes.find((copied) => copied === block.getPropertyType(path))
  if (type) block[`set${type}`](to, path, block[`get${type}`](from, path) as never)
}
