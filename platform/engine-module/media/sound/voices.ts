import { type Block, type Blocks, childrenOf } from '../../document'
import type { Engine } from '../../Engine'
import { passageAfter, startOf, stretchOf } from '../../time'
import { isMedium, isVideoFill } from '../fileOfMedium'
import type { SoundTrack } from '../medium/Medium'

/** A medium that can be heard, and when. */
export interface Voice {
  /** The clip whose time counts, and the medium that it plays: the same for audio blocks. */
  readonly clip: Block
  readonly medium: Block
  /** Seconds since what is played began. */
  readonly from: number
  readonly to: number
  /** When the clip began, which may lie before `from`, and how fast its time goes. */
  readonly start: number
  readonly pace: number
}

/** One whose medium is known. */
export interface HeardVoice extends Voice {
  readonly track: SoundTrack
  /** Of the whole medium, in seconds. */
  readonly duration: number
}

type Stretch = Pick<Voice, 'from' | 'to' | 'start' | 'pace'>

/** Sound of videos that run faster than this is no pleasure to anybody. */
const fastestVideo = 3

export const isForceMuted = (medium: Block): boolean =>
  isVideoFill(medium) && medium.values.playbackSpeed > fastestVideo

/** Those of which there is something to hear. Media without sound are left out, and those that aren't known yet. */
export const audible = ({ media }: Engine, voices: readonly Voice[]): readonly HeardVoice[] =>
  voices.flatMap((voice) => {
    const known = media.of(voice.medium)
    const track = known?.sounds[voice.medium.values.soundTrack]
    return known && track ? [{ ...voice, duration: known.duration, track }] : []
  })

/** Everything to be heard in a page or a clip, which begins at 0. Who names it wants it, whether it goes along with others or not. */
const voicesIn = (blocks: Blocks, root: Block): readonly Voice[] => [
  ...voicesOf(blocks, root, { from: 0, to: root.values['playback/duration'], start: 0, pace: 1 }),
]

/** Seconds that something can be played, a medium in the stretch that its trims leave. */
export function playedLength({ media }: Engine, block: Block): number {
  const facts = isMedium(block) ? media.of(block) : undefined
  return facts ? stretchOf(block, facts.duration).length : block.values['playback/duration']
}

/** What is heard when a page, a clip or a medium is played by itself. */
export function voicesFor(engine: Engine, block: Block): readonly Voice[] {
  const { blocks } = engine
  if (!isMedium(block)) return voicesIn(blocks, block)
  const clip = blocks.get(block.values.host) ?? block
  return [{ clip, medium: block, from: 0, to: playedLength(engine, block), start: 0, pace: 1 }]
}

function* voicesOf(blocks: Blocks, block: Block, stretch: Stretch): Generator<Voice> {
  const { type, values } = block
  if (stretch.to <= stretch.from) return
  const fill = type.supports.has('Fill') && values['fill/enabled'] ? blocks.get(values.fill) : undefined
  const medium = type.name === 'audio' ? block : fill && isVideoFill(fill) ? fill : undefined
  if (medium && !medium.values.muted && !isForceMuted(medium)) yield { ...stretch, clip: block, medium }
  const pace = stretch.pace * (values['group/composition'] ? values.playbackSpeed : 1)
  for (const child of childrenOf(blocks, block))
    if (child.values.visible && child.values.includedInExport)
      yield* voicesOf(
        blocks,
        child,
        child.type.supports.has('TimeOffset') ? within(blocks, { ...stretch, pace }, child) : stretch,
      )
}

/** The time of a child in what is played, as far as its surroundings let it be heard and nothing has taken its place. */
function within(blocks: Blocks, { from, to, start, pace }: Stretch, child: Block): Stretch {
  const passage = passageAfter(blocks, child)
  const end = passage ? startOf(passage.next) + passage.duration : startOf(child) + child.values['playback/duration']
  const begin = start + startOf(child) / pace
  return { from: Math.max(from, begin), to: Math.min(to, start + end / pace), start: begin, pace }
}
