import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { passageBetween } from 'editor-kit/transitions'
import { isGroupBlock } from 'editor-kit/ui/design-rules'
import { endOf, trimElementEnd, trimElementStart } from 'editor-kit/ui/design-system/timeline/elements'
import { MIN_CLIP_DURATION } from '../clipDuration'
import { getAbsoluteTimeRange } from '../groups/groupTimes'
import type { ClipElement } from '../rows/ClipRow'
import { applyTimelineElement } from '../rows/writeRows'
import { clipsAround, getShownTimeRange } from '../transitions/clipsAround'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Whether a time lies inside a clip as a timeline shows it, far enough from its ends that both parts can be. */
export function canSplitAt(engine: Blocks, clip: BlockId, time: number): boolean {
  const { start, end } = getShownTimeRange(engine, clip)
  return time > start + MIN_CLIP_DURATION && time < end - MIN_CLIP_DURATION
}

/** Makes two clips of one, at a time of the page. Everything else is seen when it was. */
export function splitClipAt(engine: Blocks, clip: BlockId, time: number): void {
  const { block } = engine
  if (block.getTimeOffset(clip) < 0) block.setTimeOffset(clip, 0)
  const { start } = getAbsoluteTimeRange(engine, clip)
  const [before, whole, after] = clipsAround(engine, clip)
  const [into, out] = [shorterPassage(engine, before, whole, time), shorterPassage(engine, whole, after, time)]
  let element = whole
  if (into) element = trimElementStart(into.start - element.start, element)
  if (out) element = trimElementEnd(out.end - endOf(element), element)
  if (element !== whole) applyTimelineElement(engine, clip, element)
  if (before && into) applyTimelineElement(engine, before.id, trimElementEnd(into.end - endOf(before), before))
  if (after && out) applyTimelineElement(engine, after.id, trimElementStart(out.start - after.start, after))

  const parent = block.getParent(clip)
  const isGrouped = parent !== null && isGroupBlock(engine, parent)
  const begin = start + element.start - whole.start
  block.split(clip, time - begin, { createParentTrackIfNeeded: !isGrouped })
}

/**
 * A part that is too short for a transition has a shorter one, around the same moment. Gives when the second clip begins then, and
 * the first one ends.
 */
function shorterPassage(
  engine: Blocks,
  first: ClipElement | undefined,
  second: ClipElement | undefined,
  cut: number,
): { readonly start: number; readonly end: number } | undefined {
  const passage = first && second && passageBetween(first, second)
  if (!passage || isGroupBlock(engine, first.id) || isGroupBlock(engine, second.id)) return undefined
  const middle = passage.start + passage.duration / 2
  // Half of the part belongs to it alone, and half of the transition lies beyond the middle.
  const duration = (Math.abs(cut - middle) * 2) / 3
  return duration < passage.duration ? { start: middle - duration / 2, end: middle + duration / 2 } : undefined
}
