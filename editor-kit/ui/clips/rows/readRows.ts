import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  isAudioBlock,
  isAudioTrack,
  isCaptionTrack,
  isLooping,
  isTrackBlock,
  isVisualBlock,
  isVisualTrack,
} from 'editor-kit/ui/design-rules'
import { findVideoFill } from '../medium'
import { getTransitionLength } from '../transitions/transitions'
import { type ClipElement, type ClipRow, frontFirst, type RowsFrontFirst } from './ClipRow'

type Blocks = Pick<TrelvoEngine, 'block'>

/** Nothing is known of a medium that still loads or that is missing, and one that loops has no end. */
function timesOfMedium(engine: Blocks, medium: BlockId | undefined): Pick<ClipElement, 'maxDuration' | 'trimOffset'> {
  const { block } = engine
  if (medium === undefined || !block.unstable_isAVResourceLoaded(medium) || isLooping(engine, medium)) return {}
  const total = block.getAVResourceTotalDuration(medium)
  if (total === 0) return {}
  return { maxDuration: total / block.getPlaybackSpeed(medium), trimOffset: block.getTrimOffset(medium) }
}

/** A clip that is its own medium, as sounds are. */
const audioTimelineElement = (engine: Blocks, id: BlockId): ClipElement => ({
  id,
  start: engine.block.getTimeOffset(id),
  duration: engine.block.getDuration(id),
  ...timesOfMedium(engine, id),
})

/** A clip that may be filled with a video. */
const fillTimelineElement = (engine: Blocks, id: BlockId): ClipElement => ({
  id,
  start: engine.block.supportsTimeOffset(id) ? engine.block.getTimeOffset(id) : 0,
  duration: engine.block.getDuration(id),
  transition: getTransitionLength(engine, id),
  ...timesOfMedium(engine, findVideoFill(engine, id)),
})

export const timelineElement = (engine: Blocks, id: BlockId): ClipElement =>
  isAudioBlock(engine, id) ? audioTimelineElement(engine, id) : fillTimelineElement(engine, id)

interface TimelineSnapshot {
  readonly tracks: RowsFrontFirst
  /** All clips of the rows, row by row. */
  readonly clips: readonly BlockId[]
}

/** The rows of a page's children, given in the order in which the page has them. */
export function snapshotTimeline(engine: Blocks, blocks: readonly BlockId[]): TimelineSnapshot {
  const tracks = frontFirst(blocks.toReversed().map((id) => rowOf(engine, id)))
  return { tracks, clips: tracks.flatMap(({ elements }) => elements.map(({ id }) => id)) }
}

function rowOf(engine: Blocks, id: BlockId): ClipRow {
  if (!isTrackBlock(engine, id) && !isCaptionTrack(engine, id)) return { id, elements: [timelineElement(engine, id)] }
  const read = isAudioTrack(engine, id) ? audioTimelineElement : fillTimelineElement
  return { id, elements: engine.block.getChildren(id).map((clip) => read(engine, clip)) }
}

const isForegroundRow = (engine: Blocks, id: BlockId) =>
  !engine.block.isPageDurationSource(id) &&
  [isAudioBlock, isAudioTrack, isVisualBlock, isVisualTrack].some((isKind) => isKind(engine, id))

/** The rows of everything that lies over a page's background track, but its captions. */
export const pageTimelineTracks = (engine: Blocks, page: BlockId): RowsFrontFirst =>
  snapshotTimeline(
    engine,
    engine.block.getChildren(page).filter((id) => isForegroundRow(engine, id)),
  ).tracks

export const findTrackIndexOfElement = (rows: readonly ClipRow[], id: BlockId): number =>
  rows.findIndex(({ elements }) => elements.some((element) => element.id === id))
