import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isCaptionTrack, isLooping, isPageBlock, isTrackBlock, removeEmptyTracks } from 'editor-kit/ui/design-rules'
import { refitEnclosingGroups } from '../groups/groupTimes'
import { mediumOf } from '../medium'
import { type ClipElement, type ClipRow, type RowsBackFirst, type RowsFrontFirst, toBackFirst } from './ClipRow'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>
type Blocks = Pick<TrelvoEngine, 'block'>

/** Gives a clip the times of its element, counted from what holds it. */
export function applyTimelineElement(engine: Blocks, id: BlockId, element: ClipElement): void {
  const { block } = engine
  if (block.supportsTimeOffset(id)) block.setTimeOffset(id, element.start)
  block.setDuration(id, element.duration)
  applyTrim(engine, id, element)
}

function applyTrim(engine: Blocks, id: BlockId, { duration, trimOffset }: ClipElement): void {
  const { block } = engine
  const medium = mediumOf(engine, id)
  if (trimOffset === undefined || !block.supportsTrim(medium) || !block.unstable_isAVResourceLoaded(medium)) return
  if (isLooping(engine, medium)) {
    const total = block.getAVResourceTotalDuration(medium) / block.getPlaybackSpeed(medium)
    block.setTrimLength(medium, Math.min(duration, total))
  } else {
    block.setTrimOffset(medium, trimOffset)
    block.setTrimLength(medium, duration)
  }
}

/** Most of a film stays where it is when a clip is moved. */
function place({ block }: Blocks, id: BlockId, parent: BlockId, index: number): void {
  if (block.getChildren(parent)[index] !== id) block.insertChild(parent, id, index)
}

/** Puts the clips of a row into a track, in their order, or all at one place of their page. */
function applyTimelineTrack(engine: Blocks, { elements }: ClipRow, parent: BlockId, index?: number): void {
  const { block } = engine
  for (const [position, element] of elements.entries()) {
    const { id, start, duration } = element
    if (!isPageBlock(engine, id)) {
      place(engine, id, parent, index ?? position)
      block.setTimeOffset(id, start)
    }
    block.setDuration(id, duration)
    applyTrim(engine, id, element)
  }
}

/** Makes these rows the first layers of a page. Tracks that hold nothing any more go. */
export function updateTimelineTracks(engine: Design, page: BlockId, rows: RowsBackFirst): void {
  for (const [index, row] of rows.filter(({ elements }) => elements.length > 0).entries()) {
    const isTrack = isTrackBlock(engine, row.id) || isCaptionTrack(engine, row.id)
    if (!isTrack && row.elements.length === 1) applyTimelineTrack(engine, row, page, index)
    else {
      const track = isTrack ? row.id : createTrack(engine)
      place(engine, track, page, index)
      applyTimelineTrack(engine, row, track)
    }
  }
  removeEmptyTracks(engine)
}

/** A track whose clips stay where they are put. */
function createTrack({ block }: Blocks): BlockId {
  const track = block.create('track')
  block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
  return track
}

export const writeTimelineTracks = (engine: Design, page: BlockId, rows: RowsFrontFirst): void =>
  updateTimelineTracks(engine, page, toBackFirst(rows))

/**
 * Writes the clips that differ between two readings of the same rows, also those in groups, which follow them. The groups must still
 * have the times that they had `before`.
 */
export function applyTimelineDiff(engine: Blocks, before: readonly ClipRow[], after: readonly ClipRow[]): void {
  const { block } = engine
  const former = new Map(before.flatMap(({ elements }) => elements.map((element) => [element.id, element] as const)))
  for (const element of after.flatMap(({ elements }) => elements)) {
    const { id, start, duration, trimOffset } = element
    const was = former.get(id)
    const isReshaped = was?.duration !== duration || was.trimOffset !== trimOffset || duration !== block.getDuration(id)
    if (was?.start === start && was.duration === duration && was.trimOffset === trimOffset) continue
    const parent = block.getParent(id)
    if (parent === null) continue
    const offset = start - (former.get(parent)?.start ?? 0)
    if (isReshaped) applyTimelineElement(engine, id, { ...element, start: offset })
    else block.setTimeOffset(id, offset)
    refitEnclosingGroups(engine, id, { startsBeforeGroup: true })
  }
}
