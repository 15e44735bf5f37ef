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

/** Gives the clips of a row their times, and puts them into its track in their order. */
function applyTimelineTrack(engine: Blocks, { elements }: ClipRow, track?: BlockId): void {
  const { block } = engine
  for (const [index, element] of elements.entries()) {
    const { id, start, duration } = element
    if (track !== undefined) place(engine, id, track, index)
    if (!isPageBlock(engine, id)) block.setTimeOffset(id, start)
    block.setDuration(id, duration)
    applyTrim(engine, id, element)
  }
}

/** Writes rows of a page, which become its layers in this order. Tracks that hold nothing any more go. */
export function updateTimelineTracks(engine: Design, page: BlockId, rows: RowsBackFirst): void {
  const before = engine.block.getChildren(page)
  const layers = rows.flatMap((row) => layerOf(engine, page, row) ?? [])
  removeEmptyTracks(engine)
  arrangeLayers(engine, page, before, layers)
}

/** The track of a row, or its only clip, as a layer of the page. */
function layerOf(engine: Design, page: BlockId, row: ClipRow): BlockId | undefined {
  const { block } = engine
  const [first, ...others] = row.elements
  if (!first) return undefined
  const isTrack = isTrackBlock(engine, row.id) || isCaptionTrack(engine, row.id)
  const hasTrack = isTrack || others.length > 0
  const layer = isTrack ? row.id : hasTrack ? createTrack(engine) : first.id
  if (layer !== page && block.getParent(layer) !== page) block.appendChild(page, layer)
  applyTimelineTrack(engine, row, hasTrack ? layer : undefined)
  return layer === page ? undefined : layer
}

/** What is none of these layers stays in front of the one that it lay in front of. */
function arrangeLayers(engine: Blocks, page: BlockId, before: readonly BlockId[], layers: readonly BlockId[]): void {
  const { block } = engine
  const others = new Map<BlockId, BlockId[]>(layers.map((layer) => [layer, []]))
  const behindAll: BlockId[] = []
  let inFront = behindAll
  for (const id of before) {
    const own = others.get(id)
    if (own) inFront = own
    else if (block.isValid(id) && block.getParent(id) === page) inFront.push(id)
  }
  const order = [...behindAll, ...[...others].flatMap(([layer, inFrontOfIt]) => [layer, ...inFrontOfIt])]
  for (const [index, id] of order.entries()) place(engine, id, page, index)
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
