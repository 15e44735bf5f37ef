import { type Block, childrenOf, isTrack, TrackTimes } from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import type { Stretch } from '../film/cut'
import type { DesignPlan } from '../plan/DesignPlan'
import { pictureOf } from './fills'
import type { OpenScene } from './OpenScene'

type Media = Pick<DesignPlan, 'clips' | 'recordings'>

const lengthOf = ({ values }: Block) => values['playback/duration']
const endOf = (block: Block) => block.values.timeOffset + lengthOf(block)

interface Planned {
  /** Brings more clips or takes some away; those that are there then share the time. */
  readonly exchange: () => void
  /** When those things are to be there that nobody has moved. */
  readonly times: ReadonlyMap<Block, Stretch>
}

/**
 * Makes a page of a film so many times as long with all that is on it. Words, captions and sounds stay with the pictures that they
 * came with, and no clip gets longer than what it plays: then the film ends earlier.
 */
export function refitFilm(
  open: OpenScene,
  page: Block,
  factor: number,
  [before, after]: readonly [Media, Media],
  planned: Planned,
): void {
  const { blocks } = open
  const times = new TrackTimes(blocks, () => undefined)
  const parts = childrenOf(blocks, page)
  const tracks = parts.filter(({ type }) => type.name === 'track')
  const main = tracks.toSorted((a, b) => childrenOf(blocks, b).length - childrenOf(blocks, a).length)[0]
  const whole = lengthOf(page)
  const former = cutsBetween(main ? childrenOf(blocks, main) : [], whole)
  planned.exchange()
  times.settle()
  const clips = main ? childrenOf(blocks, main) : []
  const mosts = clips.map((clip) => longestOf(open, clip, before, after))
  // How long neighbours overlap follows from their lengths.
  for (let round = 0; clips.length > 0 && round < 3; round++) {
    const overlap = clips.reduce((sum, clip) => sum + lengthOf(clip), 0) - endOf(clips.at(-1)!)
    const lengths = shared(clips.map(lengthOf), mosts, whole * factor + overlap)
    for (const [index, clip] of clips.entries()) setLength(open, clip, lengths[index]!)
    times.settle()
  }
  const end = clips.length > 0 ? endOf(clips.at(-1)!) : whole * factor
  const moved = follows(former, cutsBetween(clips, end))
  blocks.write(page, 'playback/duration', end)
  const others = parts.flatMap((part) => (part === main ? [] : isTrack(part) ? childrenOf(blocks, part) : [part]))
  for (const block of others) {
    const own = planned.times.get(block)
    const [from, to] = own
      ? ([own.from, own.from + own.seconds].map((time) => (time * end) / (whole * factor)) as [number, number])
      : [moved(block.values.timeOffset), moved(endOf(block))]
    const length = Math.min(to - from, longestOf(open, block, before, after))
    stretchInside(open, block, partOf(length, lengthOf(block)))
    blocks.write(block, 'timeOffset', from)
    setLength(open, block, length)
  }
  times.settle()
}

/** Somebody may have left a clip without any length. */
const partOf = (part: number, whole: number): number => (whole > 0 ? part / whole : 0)

/** Where one picture has half given way to the next, from the beginning to the end. */
const cutsBetween = (clips: readonly Block[], end: number): readonly number[] => [
  0,
  ...clips.slice(1).map((clip, index) => (endOf(clips[index]!) + clip.values.timeOffset) / 2),
  end,
]

/** The moment that a moment between the former cuts has become. */
const follows =
  (former: readonly number[], cuts: readonly number[]) =>
  (time: number): number => {
    const place = Math.max(
      1,
      former.findIndex((cut, index) => index > 0 && time <= cut),
    )
    if (time >= former.at(-1)!) return cuts.at(-1)!
    const [from, to] = [former[place - 1]!, former[place]!]
    const [begin, end] = [cuts[place - 1]!, cuts[place]!]
    return begin + partOf(time - from, to - from) * (end - begin)
  }

/** Lengths that together make the total and keep their proportions, none longer than it may be. */
function shared(lengths: readonly number[], mosts: readonly number[], total: number): readonly number[] {
  const full = new Set<number>()
  for (;;) {
    const sumOf = (are: boolean) =>
      lengths.reduce((sum, length, index) => (full.has(index) === are ? sum + (are ? mosts[index]! : length) : sum), 0)
    const factor = Math.max(0, total - sumOf(true)) / sumOf(false)
    const over = lengths.findIndex((length, index) => !full.has(index) && length * factor > mosts[index]!)
    if (over < 0) return lengths.map((length, index) => (full.has(index) ? mosts[index]! : length * factor))
    full.add(over)
  }
}

/** Pictures and words last as long as one likes, what is played no longer than it is. */
function longestOf(open: OpenScene, block: Block, before: Media, after: Media): number {
  const { blocks } = open
  const fill = blocks.get(block.values.fill)
  const medium = block.type.name === 'audio' ? block : fill?.type.name === 'fill/video' ? fill : undefined
  if (!medium || medium.values.looping) return Number.POSITIVE_INFINITY
  const isOurs = Object.values(before.recordings ?? {}).some(
    ({ file }) => workspaceFile(file) === medium.values['audio/fileURI'],
  )
  if (isOurs) return Number.POSITIVE_INFINITY
  const { trimOffset, playbackSpeed } = medium.values
  const clip = after.clips?.[pictureOf(open, block, before.clips) ?? pictureOf(open, block, after.clips) ?? '']
  // Nobody here knows how long somebody else's film is: it was as long as it is now at least.
  return clip ? clip.seconds / playbackSpeed - trimOffset : lengthOf(block)
}

function setLength({ blocks }: OpenScene, block: Block, seconds: number): void {
  blocks.write(block, 'playback/duration', seconds)
  const medium = block.type.name === 'audio' ? block : blocks.get(block.values.fill)
  if (medium && medium.values.trimLength >= 0) blocks.write(medium, 'trimLength', seconds)
}

/** What stands in a group has its times from there. */
function stretchInside(open: OpenScene, block: Block, factor: number): void {
  if (block.type.name !== 'group') return
  for (const part of childrenOf(open.blocks, block)) {
    open.blocks.write(part, 'timeOffset', part.values.timeOffset * factor)
    open.blocks.write(part, 'playback/duration', lengthOf(part) * factor)
    stretchInside(open, part, factor)
  }
}
