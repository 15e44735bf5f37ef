import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isLaidTogether } from 'editor-kit/transitions'
import { isGroupBlock } from 'editor-kit/ui/design-rules'
import { getAbsoluteTimeRange } from '../groups/groupTimes'
import type { ClipElement } from '../rows/ClipRow'
import { timelineElement } from '../rows/readRows'
import { shownElement } from './shownRows'
import { getClipTrack } from './transitions'

type Blocks = Pick<TrelvoEngine, 'block'>

type ClipsAround = readonly [before: ClipElement | undefined, clip: ClipElement, after: ClipElement | undefined]

/** A clip between those before and after it on its track, or in its group where these take turns with it. */
export function clipsAround(engine: Blocks, clip: BlockId): ClipsAround {
  const { block } = engine
  const parent = block.getParent(clip)
  const isGrouped = parent !== null && isGroupBlock(engine, parent)
  const holder = isGrouped ? parent : getClipTrack(engine, clip)
  const clips = holder === undefined ? [] : block.getChildren(holder)
  const element = timelineElement(engine, clip)
  const neighbour = (by: 1 | -1) => {
    const id = clips[clips.indexOf(clip) + by]
    if (id === undefined) return undefined
    const other = timelineElement(engine, id)
    const pair = by > 0 ? ([element, other] as const) : ([other, element] as const)
    const takesTurns = !isGrouped || (block.getType(id) === block.getType(clip) && isLaidTogether(...pair))
    return takesTurns ? other : undefined
  }
  return [neighbour(-1), element, neighbour(1)]
}

/** From when to when a page shows a clip, as its timeline does: up to the middle of its transitions. */
export function getShownTimeRange(engine: Blocks, clip: BlockId): { readonly start: number; readonly end: number } {
  const [hiddenStart, hiddenEnd] = shownElement(...clipsAround(engine, clip)).hidden ?? [0, 0]
  const { start, end } = getAbsoluteTimeRange(engine, clip)
  return { start: start + hiddenStart, end: end - hiddenEnd }
}
