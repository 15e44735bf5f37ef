import { paired } from 'basics/lists'
import type { SplitOptions } from 'editor-kit/module'
import { newBlock, select } from '../blocks'
import {
  allPartsOf,
  appendChild,
  type Block,
  childrenOf,
  copyBlock,
  destroy,
  insertChild,
  isTrack,
  type PartSlot,
  parentOf,
} from '../document'
import type { Engine } from '../Engine'
import { startWaysLater } from '../keyframes'
import { Failure } from '../native/Failure'
import { startOf } from './passages'

/** Cuts a clip in two, so many seconds after its start. Answers the second part, which plays on where the first one ends. */
export function split(engine: Engine, clip: Block, at: number, options: SplitOptions): Block {
  const { blocks } = engine
  const duration = clip.values['playback/duration']
  if (!(at > 0 && at < duration)) throw new Failure(`A clip of ${duration} s cannot be split at ${at} s.`)
  const second = copyBlock(blocks, clip)
  const parent = parentOf(blocks, clip)
  if (options.attachToParent && parent) {
    const track = options.createParentTrackIfNeeded && !isTrack(parent) ? ownTrack(engine, parent, clip) : parent
    insertChild(blocks, track, second, track.values.children.indexOf(clip.id) + 1)
  }
  blocks.write(second, 'timeOffset', startOf(clip) + at)
  share(engine, clip, second, at)
  if (options.selectNewBlock) select(blocks, [second])
  return second
}

/** Of two equal clips, the first keeps what is seen before a moment, and the second what comes then. */
function share(engine: Engine, first: Block, second: Block, at: number): void {
  const { blocks } = engine
  blocks.write(second, 'playback/duration', first.values['playback/duration'] - at)
  blocks.write(first, 'playback/duration', at)
  trimParts(engine, first, second, at)
  moveOn(engine, second, at)
  // What leads into the clip and out of it happens once.
  drop(engine, first, 'outAnimation')
  drop(engine, first, 'transition')
  drop(engine, second, 'inAnimation')
  if (first.type.name === 'group') shareMembers(engine, first, second, at)
}

function shareMembers(engine: Engine, first: Block, second: Block, at: number): void {
  const { blocks } = engine
  const moment = first.values['group/composition'] ? at * first.values.playbackSpeed : at
  for (const [member, copy] of paired(childrenOf(blocks, first), childrenOf(blocks, second))) {
    const own = moment - startOf(member)
    blocks.write(copy, 'timeOffset', Math.max(0, -own))
    if (own <= 0) destroy(blocks, member)
    else if (own >= member.values['playback/duration']) destroy(blocks, copy)
    else share(engine, member, copy, own)
  }
}

/** A track in the clip's place, in which it keeps its time. */
function ownTrack(engine: Engine, parent: Block, clip: Block): Block {
  const { blocks } = engine
  const track = newBlock(engine, 'track')
  blocks.write(track, 'track/automaticallyManageBlockOffsets', false)
  insertChild(blocks, parent, track, childrenOf(blocks, parent).indexOf(clip))
  appendChild(blocks, track, clip)
  return track
}

/** What moves by keyframes moves on where it was cut. */
function moveOn({ blocks }: Engine, second: Block, at: number): void {
  for (const part of [second, ...allPartsOf(blocks, second)])
    blocks.write(part, 'keyframes', startWaysLater(part.written.keyframes, at))
}

/** A medium that loops plays the whole of its stretch in both parts. */
function trimParts({ blocks }: Engine, clip: Block, second: Block, at: number): void {
  const mediumOf = (part: Block) => (part.type.supports.has('Trim') ? part : blocks.get(part.values.fill))
  const [first, last] = [mediumOf(clip), mediumOf(second)]
  if (!first?.type.supports.has('Trim') || !last || first.values.looping) return
  const { trimLength, trimOffset } = first.values
  blocks.write(first, 'trimLength', at)
  blocks.write(last, 'trimOffset', trimOffset + at)
  if (trimLength >= 0) blocks.write(last, 'trimLength', Math.max(0, trimLength - at))
}

function drop({ blocks }: Engine, clip: Block, slot: PartSlot): void {
  const part = blocks.get(clip.values[slot])
  if (part) destroy(blocks, part)
}
