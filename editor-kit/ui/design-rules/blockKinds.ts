/*
 * Builds the tests that tell what kind a block is from its engine type. One factory makes tests
 * for single blocks, the other makes tests for tracks out of those, by asking about every clip.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = Pick<TrelvoEngine, 'block'>

const isOneOf =
  (...types: readonly string[]) =>
  ({ block }: Blocks, id: BlockId): boolean =>
    types.includes(block.getType(id))

export const isPageBlock = isOneOf('//zv.zelvan.ozm/page')
export const isGroupBlock = isOneOf('//zv.zelvan.ozm/group')
export const isAudioBlock = isOneOf('//zv.zelvan.ozm/audio')
export const isTextBlock = isOneOf('//zv.zelvan.ozm/text')
export const isCaptionBlock = isOneOf('//zv.zelvan.ozm/caption')
/** Texts and captions are written alike. */
export const isWrittenBlock = isOneOf('//zv.zelvan.ozm/text', '//zv.zelvan.ozm/caption')
export const isTrackBlock = isOneOf('//zv.zelvan.ozm/track')
/**
 * Caption tracks have a type of their own, so isTrackBlock is false for them.
 */
export const isCaptionTrack = isOneOf('//zv.zelvan.ozm/captionTrack')
export const isVisualBlock = isOneOf('//zv.zelvan.ozm/graphic', '//zv.zelvan.ozm/text', '//zv.zelvan.ozm/group')

const isTrackOf =
  (isKind: (engine: Blocks, id: BlockId) => boolean) =>
  (engine: Blocks, id: BlockId): boolean => {
    if (!isTrackBlock(engine, id)) return false
    const clips = engine.block.getChildren(id)
    // every is true for an empty list, so without the length check an empty track would be both
    // audio and visual. A track that mixes audio and text is neither.
    return clips.length > 0 && clips.every((clip) => isKind(engine, clip))
  }

export const isAudioTrack = isTrackOf(isAudioBlock)
export const isVisualTrack = isTrackOf(isVisualBlock)
