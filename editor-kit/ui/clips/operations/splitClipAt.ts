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
  const [before, whole, after] = clipsAround(engine, clip)
  // Clips count their time from what holds them.
  const cut = time - getAbsoluteTimeRange(engine, clip).start + whole.start
  const [into, out] = [shorterPassage(engine, before, whole, cut), shorterPassage(engine, whole, after, cut)]
  let element = whole
  if (into) element = trimElementStart(into.start - element.start, element)
  if (out) element = trimElementEnd(out.end - endOf(element), element)
  if (element !== whole) applyTimelineElement(engine, clip, element)
  if (before && into) applyTimelineElement(engine, before.id, trimElementEnd(into.end - endOf(before), before))
  if (after && out) applyTimelineElement(engine, after.id, trimElementStart(out.start - after.start, after))

  const parent = block.getParent(clip)
  const isGrouped = parent !== null && isGroupBlock(engine, parent)
  block.split(clip, cut - element.start, { createParentTrackIfNeeded: !isGrouped })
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
