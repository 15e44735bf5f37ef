import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fullOverlap, overlapOf } from 'editor-kit/transitions'
import { getParentTrack, isGreaterWithTolerance, isGroupBlock } from 'editor-kit/ui/design-rules'
import { clampToBounds, trimElementEnd, trimElementStart } from 'editor-kit/ui/design-system/timeline/elements'
import { MIN_CLIP_DURATION } from '../clipDuration'
import type { ClipElement } from '../rows/ClipRow'
import { ancestorGroupsOf, visibleTrackRowsFor } from '../rows/groupRows'
import { findTrackIndexOfElement, timelineElement } from '../rows/readRows'
import { applyTimelineDiff, applyTimelineElement } from '../rows/writeRows'
import { getNextClip } from '../transitions/transitions'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Lets a clip begin or end so many seconds later, as far as it stays a clip and its medium lasts. */
export function trimClipEdgeByStep(
  engine: Blocks,
  page: BlockId | null,
  clip: BlockId,
  step: number,
  edge: 'in' | 'out',
): boolean {
  const { block } = engine
  if (page === null || !block.isValid(clip) || isGroupBlock(engine, clip)) return false
  if (ancestorGroupsOf(engine, [clip]).size === 0) {
    const trimmed = trimElement(engine, timelineElement(engine, clip), step, edge)
    if (trimmed) applyTimelineElement(engine, clip, trimmed)
    return trimmed !== undefined
  }
  const rows = visibleTrackRowsFor(engine, page, clip)
  const index = findTrackIndexOfElement(rows, clip)
  const row = rows[index]
  const element = row?.elements.find(({ id }) => id === clip)
  const trimmed = element && trimElement(engine, element, step, edge)
  if (row && trimmed) applyTimelineDiff(engine, rows, rows.with(index, { ...row, elements: [trimmed] }))
  return trimmed !== undefined
}

const endless = Number.POSITIVE_INFINITY

function trimElement(engine: Blocks, element: ClipElement, step: number, edge: 'in' | 'out'): ClipElement | undefined {
  const { start, duration, trimOffset, maxDuration = endless, minStart = 0 } = element
  const isPlacedByTrack = isPlaced(engine, element.id)
  const nextId = isPlacedByTrack ? undefined : getNextClip(engine, element.id)
  const next = nextId === undefined ? undefined : timelineElement(engine, nextId)
  const earliest = isPlacedByTrack ? -endless : minStart - start
  // Also where it goes over into the next one, it begins before that.
  const latest = next ? next.start - MIN_CLIP_DURATION - start : endless
  const behindNext = next && element.transition ? overlapOf(element, next) - fullOverlap(element, next) : -endless
  const change =
    edge === 'out'
      ? clampToBounds(
          // What lies behind the next clip isn't seen, so it goes along with the first step.
          step < 0 ? step - Math.max(0, behindNext) : step,
          [MIN_CLIP_DURATION - duration],
          [maxDuration - duration - (trimOffset ?? 0), Math.max(0, -behindNext)],
        )
      : clampToBounds(step, [-(trimOffset ?? endless), earliest], [duration - MIN_CLIP_DURATION, Math.max(0, latest)])
  if (!isGreaterWithTolerance(Math.abs(change), 0)) return undefined
  const trimmed = edge === 'out' ? trimElementEnd(change, element) : trimElementStart(change, element)
  // The medium may have been replaced by one that ends before the clip begins in it.
  return trimmed.duration > 0 ? trimmed : undefined
}

/** Whether the track sees to when its clips begin. */
function isPlaced(engine: Blocks, clip: BlockId): boolean {
  const track = getParentTrack(engine, clip)
  return track !== undefined && engine.block.getBool(track, 'track/automaticallyManageBlockOffsets')
}
