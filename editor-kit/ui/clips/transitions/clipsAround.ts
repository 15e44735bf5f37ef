import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getAbsoluteTimeRange } from '../groups/groupTimes'
import type { ClipElement } from '../rows/ClipRow'
import { timelineElement } from '../rows/readRows'
import { shownElement } from './shownRows'
import { getClipTrack } from './transitions'

type Blocks = Pick<TrelvoEngine, 'block'>

/** A clip between those before and after it on its track. */
export function clipsAround(
  engine: Blocks,
  clip: BlockId,
): readonly [before: ClipElement | undefined, clip: ClipElement, after: ClipElement | undefined] {
  const track = getClipTrack(engine, clip)
  const clips = track === undefined ? [] : engine.block.getChildren(track)
  const neighbour = (by: 1 | -1) => {
    const id = clips[clips.indexOf(clip) + by]
    return id === undefined ? undefined : timelineElement(engine, id)
  }
  return [neighbour(-1), timelineElement(engine, clip), neighbour(1)]
}

/** From when to when a page shows a clip, as its timeline does: up to the middle of its transitions. */
export function getShownTimeRange(engine: Blocks, clip: BlockId): { readonly start: number; readonly end: number } {
  const [hiddenStart, hiddenEnd] = shownElement(clipsAround(engine, clip), 1).hidden ?? [0, 0]
  const { start, end } = getAbsoluteTimeRange(engine, clip)
  return { start: start + hiddenStart, end: end - hiddenEnd }
}
