/*
 * Gathers what a clip tells about itself in words and signs: its name, its icons, its speed and
 * whether its trimming has reached an end. The functions only read from the engine and keep
 * nothing, so callers have to ask again after a change. Visual clips are judged largely by their
 * fill, audio clips by the block itself.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillOf } from 'editor-kit/ui/design-rules'
import type { TimelineElement } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'

type Blocks = Pick<TrelvoEngine, 'block'>

/**
 * An empty name counts as none, so the generated one takes its place.
 */
export const blockDisplayName = ({ block }: Blocks, { utils }: EditorObject, id: BlockId): string =>
  block.getName(id) || utils.generateBlockName(id)

/**
 * Takes undefined so that a clip without a fill can be passed straight on. Support for playback is
 * asked before looping is read.
 */
const loops = ({ block }: Blocks, id: BlockId | undefined) =>
  id !== undefined && block.supportsPlaybackControl(id) && block.isLooping(id)

const iconsByType: Readonly<Record<string, string>> = {
  text: '@zelvan/Text',
  caption: '@zelvan/Caption',
  group: '@zelvan/Group',
}
const iconsByFill: Readonly<Record<string, readonly [icon: string, stickerKind: string]>> = {
  video: ['@zelvan/Video', 'animatedSticker'],
  image: ['@zelvan/Image', 'sticker'],
}

/**
 * 'a/b/video' gives 'video'. Without a slash, lastIndexOf gives -1 and the whole string is kept.
 */
const lastPart = (type: string) => type.slice(type.lastIndexOf('/') + 1)

/** The sign for what a clip shows. */
function kindIcon(engine: Blocks, id: BlockId, fill: BlockId | undefined): string | undefined {
  const { block } = engine
  // The block's own type wins over its fill: a text block gets the text icon even if it is filled
  // with an image.
  const type = iconsByType[lastPart(block.getType(id))]
  if (type) return type
  // The empty array lets the destructuring go through when there is no fill or its type isn't
  // listed; the shape is tried next.
  const [icon, stickerKind] = (fill !== undefined && iconsByFill[lastPart(block.getType(fill))]) || []
  if (icon) return block.getKind(id) === stickerKind ? '@zelvan/Sticker' : icon
  return block.supportsShape(id) && block.isValid(block.getShape(id)) ? '@zelvan/Shapes' : undefined
}

interface ClipFacts {
  readonly icons: readonly string[]
  /** Unless the clip plays as fast as it was taken. */
  readonly speed: string | undefined
}

/** What the corner of a clip that is seen tells, in its order. */
export function visualClipFacts(engine: Blocks, id: BlockId): ClipFacts {
  const { block } = engine
  const fill = fillOf(engine, id)
  const video = fill !== undefined && lastPart(block.getType(fill)) === 'video' ? fill : undefined
  // An animation counts only if its block is valid; one of the three is enough.
  const isAnimated =
    block.supportsAnimation(id) &&
    [block.getInAnimation(id), block.getOutAnimation(id), block.getLoopAnimation(id)].some((each) =>
      block.isValid(each),
    )
  // Without a video that can be played the speed is taken as 1, which shows no label.
  const speed = video !== undefined && block.supportsPlaybackControl(video) ? block.getPlaybackSpeed(video) : 1
  return {
    icons: [
      isAnimated && '@zelvan/Animation',
      loops(engine, fill) && '@zelvan/LoopClip',
      video !== undefined && block.isMuted(video) && '@zelvan/VolumeMute',
      kindIcon(engine, id, fill),
    ].filter((icon) => typeof icon === 'string'),
    speed: speed === 0 || speed === 1 ? undefined : `${speed.toFixed(2).replace('.00', '.0')}×`,
  }
}

export function audioClipFacts(engine: Blocks, id: BlockId): ClipFacts {
  const { block } = engine
  // One decimal here, two for visual clips: 1.5 reads 1.5× on audio but 1.50× on video, where only
  // a whole 2.00 is shortened to 2.0×.
  const speed = block.supportsPlaybackControl(id) ? block.getPlaybackSpeed(id) : 1
  return {
    icons: [loops(engine, id) && '@zelvan/LoopClip', block.isMuted(id) && '@zelvan/VolumeMute', '@zelvan/Audio'].filter(
      (icon) => typeof icon === 'string',
    ),
    speed: speed === 1 ? undefined : `${speed.toFixed(1)}×`,
  }
}

/** Whether there is no more of a clip's media on either side. */
export function reachedLimits(engine: Blocks, id: BlockId, element: TimelineElement) {
  const { duration, trimOffset, maxDuration } = element
  const isLooping = loops(engine, id) || loops(engine, fillOf(engine, id))
  // The right end can only be judged with both values. With a maxDuration of 10 and a trimOffset
  // of 2, it is reached at a duration of 8, give or take 0.0001 for rounding.
  const isFull = trimOffset !== undefined && maxDuration !== undefined
  return {
    limitReachedLeft: trimOffset === 0 || isLooping,
    limitReachedRight: isFull && Math.abs(duration - (maxDuration - trimOffset)) <= 0.0001,
  }
}
