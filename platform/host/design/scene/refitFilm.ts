import { type Block, childrenOf, isTrack, TrackTimes, workspaceFile } from 'platform/engine-module/scene-form'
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
  const clipsNow = () => (main ? childrenOf(blocks, main) : [])
  const whole = lengthOf(page)
  const former = turnsOf(clipsNow(), whole)
  planned.exchange()
  times.settle()
  const clips = clipsNow().map((clip) => ({ clip, most: longestOf(open, clip, before, after) }))
  const endNow = () => Math.max(...clips.map(({ clip }) => endOf(clip)))
  // Clips that are as long as they can be leave the rest to the others, and how long neighbours overlap follows from their lengths.
  for (let round = 0; clips.length > 0 && round < 12; round++) {
    const missing = partOf(whole * factor, endNow())
    for (const { clip, most } of clips) setLength(open, clip, Math.min(most, lengthOf(clip) * missing))
    times.settle()
  }
  const end = clips.length > 0 ? endNow() : whole * factor
  const turns = turnsOf(clipsNow(), end)
  const moved = (time: number): number => {
    const place = former.findIndex(({ to }) => time <= to)
    const [was, is] = [former[place], turns[place]]
    if (!was || !is || time >= whole) return partOf(time * end, whole)
    return is.from + partOf(time - was.from, was.to - was.from) * (is.to - is.from)
  }
  blocks.write(page, 'playback/duration', end)
  const others = parts.flatMap((part) => (part === main ? [] : isTrack(part) ? childrenOf(blocks, part) : [part]))
  for (const block of others.filter(({ id }) => blocks.get(id))) {
    if (block.type.name === 'audio' && !isOurs(block, before)) {
      keepWhole(open, block, moved(block.values.timeOffset), end)
      continue
    }
    const own = planned.times.get(block)
    const share = end / (whole * factor)
    const from = own ? own.from * share : moved(block.values.timeOffset)
    const to = own ? (own.from + own.seconds) * share : moved(endOf(block))
    const length = Math.min(to - from, longestOf(open, block, before, after))
    stretchInside(open, block, partOf(length, lengthOf(block)))
    blocks.write(block, 'timeOffset', from)
    setLength(open, block, length)
  }
  times.settle()
}

/** Somebody may have left a clip without any length. */
const partOf = (part: number, whole: number): number => (whole > 0 ? part / whole : 0)

/** When each picture is the one that is seen: from the middle of one passage to that of the next. */
const turnsOf = (clips: readonly Block[], end: number): readonly { readonly from: number; readonly to: number }[] =>
  clips.length === 0
    ? [{ from: 0, to: end }]
    : clips.map((clip, index) => {
        const [before, next] = [clips[index - 1], clips[index + 1]]
        return {
          from: before ? (endOf(before) + clip.values.timeOffset) / 2 : 0,
          to: next ? (endOf(clip) + next.values.timeOffset) / 2 : end,
        }
      })

/** Pictures and words last as long as one likes, what is played no longer than it is. */
function longestOf(open: OpenScene, block: Block, before: Media, after: Media): number {
  const { blocks } = open
  const fill = blocks.get(block.values.fill)
  const medium = block.type.name === 'audio' ? block : fill?.type.name === 'fill/video' ? fill : undefined
  if (!medium || medium.values.looping) return Number.POSITIVE_INFINITY
  if (isOurs(medium, before)) return Number.POSITIVE_INFINITY
  const { trimOffset, playbackSpeed } = medium.values
  const clip = after.clips?.[pictureOf(open, block, before.clips) ?? pictureOf(open, block, after.clips) ?? '']
  // Nobody here knows how long somebody else's film is: it was as long as it is now at least.
  return clip ? clip.seconds / playbackSpeed - trimOffset : lengthOf(block)
}

/** Sounds that were made for the film are made anew, as long as it is. */
const isOurs = ({ values }: Block, { recordings = {} }: Media): boolean =>
  Object.values(recordings).some(
    ({ file, ownSeconds }) => !ownSeconds && workspaceFile(file) === values['audio/fileURI'],
  )

/** What somebody says is heard to its end, if need be from earlier on. */
function keepWhole(open: OpenScene, sound: Block, from: number, end: number): void {
  const length = Math.min(lengthOf(sound), end)
  open.blocks.write(sound, 'timeOffset', Math.min(from, end - length))
  if (length < lengthOf(sound)) setLength(open, sound, length)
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
