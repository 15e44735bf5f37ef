/*
 * Collects the size and crop values of a block into flat records, read from the engine at the
 * moment of the call. Each key starts with the block's id, so records of several blocks can be
 * merged without clashing.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { Snapshot } from '../../recorded-edits'

type Blocks = Pick<TrelvoEngine, 'block'>

/** What a gesture on a crop may change. */
export const cropStateSnapshot = ({ block: api }: Blocks, block: BlockId): Snapshot => ({
  [`${block}:crop/rotation`]: api.getCropRotation(block),
  [`${block}:crop/scaleRatio`]: api.getCropScaleRatio(block),
  [`${block}:crop/scaleX`]: api.getCropScaleX(block),
  [`${block}:crop/scaleY`]: api.getCropScaleY(block),
  [`${block}:crop/translationX`]: api.getCropTranslationX(block),
  [`${block}:crop/translationY`]: api.getCropTranslationY(block),
})

/** What a gesture on a size may change, the crop among it. */
export const blockSizeSnapshot = (engine: Blocks, block: BlockId): Snapshot => {
  const { block: api } = engine
  // Modes are kept beside lengths because a width of 0.5 means half the parent under 'Percent'.
  // Without crop support the spread adds nothing, leaving six entries instead of twelve.
  return {
    [`${block}:width`]: api.getWidth(block),
    [`${block}:height`]: api.getHeight(block),
    [`${block}:width/mode`]: api.getWidthMode(block),
    [`${block}:height/mode`]: api.getHeightMode(block),
    [`${block}:frame/width`]: api.getFrameWidth(block),
    [`${block}:frame/height`]: api.getFrameHeight(block),
    ...(api.supportsCrop(block) && cropStateSnapshot(engine, block)),
  }
}
