import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  createBackgroundTrack,
  getPageDurationSourceTrack,
  isGroupBlock,
  isTrackBlock,
  removeEmptyTracks,
} from 'editor-kit/ui/design-rules'
import type { ClipContextMenuValue } from './ClipContextMenu'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>
type Place = Pick<ClipContextMenuValue, 'block' | 'clips' | 'tracks'>
/** Towards the beginning of its track, which is also the front. */
type Side = 'first' | 'last'

function trackOf(engine: Design, id: BlockId): BlockId | undefined {
  const parent = engine.block.getParent(id)
  return parent !== null && isTrackBlock(engine, parent) ? parent : undefined
}

const isAtEnd = (index: number, length: number, side: Side) => index === (side === 'first' ? 0 : length - 1)

/** A clip that is alone on its track moves with it among the rows. */
const movesWithTrack = ({ block }: Design, track: BlockId | undefined, { tracks }: Place): track is BlockId =>
  track !== undefined && block.getChildren(track).length === 1 && tracks.some(({ id }) => id === track)

function canMoveClip(engine: Design, place: Place, side: Side): boolean {
  const { block: clip, clips, tracks } = place
  const track = trackOf(engine, clip)
  if (movesWithTrack(engine, track, place)) {
    return !isAtEnd(
      tracks.findIndex(({ id }) => id === track),
      tracks.length,
      side,
    )
  }
  return track !== undefined || !isAtEnd(clips.indexOf(clip), clips.length, side)
}

/** The clip before a clip on its track, or the one after it. */
export function neighbourOf(engine: Design, clip: BlockId, by: 1 | -1): BlockId | undefined {
  const track = trackOf(engine, clip)
  const siblings = track === undefined ? [] : engine.block.getChildren(track)
  return siblings[siblings.indexOf(clip) + by]
}

/** With its neighbour, if it has one. */
export function changePlaces(engine: Design, clip: BlockId, by: 1 | -1): void {
  const [track, neighbour] = [trackOf(engine, clip), neighbourOf(engine, clip, by)]
  if (track === undefined || neighbour === undefined) return
  engine.block.insertChild(track, clip, engine.block.getChildren(track).indexOf(neighbour))
}

/** In a group, clips are one above the other, the last in front. */
export function canRestackClip(engine: Design, place: Place, towards: 'front' | 'back'): boolean {
  const parent = engine.block.getParent(place.block)
  if (parent === null || !isGroupBlock(engine, parent))
    return canMoveClip(engine, place, towards === 'front' ? 'first' : 'last')
  const siblings = engine.block.getChildren(parent)
  return siblings.at(towards === 'front' ? -1 : 0) !== place.block
}

export function restackClip(engine: Design, place: Place, towards: 'front' | 'back'): void {
  const track = trackOf(engine, place.block)
  const moved = movesWithTrack(engine, track, place) ? track : place.block
  engine.block[towards === 'front' ? 'bringForward' : 'sendBackward'](moved)
}

/** Takes a clip out of its track, to be seen over the others from the playhead on. */
export function turnIntoOverlay(engine: Design, page: BlockId, clip: BlockId): void {
  const { block } = engine
  const time = block.getPlaybackTime(page)
  block.appendChild(page, clip)
  block.setTimeOffset(clip, time)
  removeEmptyTracks(engine)
}

/** Puts an overlay at the end of the background, which it fills. */
export function turnIntoClip(engine: Design, page: BlockId, clip: BlockId): void {
  const { block } = engine
  const track = getPageDurationSourceTrack(engine, page) ?? createBackgroundTrack(engine, page)
  if (!block.isTransformLocked(clip)) block.fillParent(clip)
  block.appendChild(track, clip)
  removeEmptyTracks(engine)
}
