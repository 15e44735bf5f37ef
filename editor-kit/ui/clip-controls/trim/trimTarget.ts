import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { findVideoFill, MIN_CLIP_DURATION } from 'editor-kit/ui/clips'
import type { NumberSpec } from 'editor-kit/ui/design-system'
import type { BlockSubject, FindSubject } from 'editor-kit/ui/frame'

type MediumKind = 'audio' | 'video'

/** `block` is the medium: a sound, or the video that fills a clip. */
export interface TrimSubject extends BlockSubject {
  /** The clip that plays it. */
  readonly selectedBlock: BlockId
  readonly i18nBlockType: MediumKind
}

export const trimLengthSpec = (total: number, offset: number): NumberSpec => ({
  min: MIN_CLIP_DURATION,
  max: total - offset,
  step: 0.1,
})

export const findTrimmed: FindSubject<TrimSubject> = ({ engine, isEnabled }) => {
  const [selectedBlock] = engine.block.findAllSelected()
  if (selectedBlock === undefined || !isEnabled('zv.zelvan.trim')) return undefined
  const video = findVideoFill(engine, selectedBlock)
  const block = video ?? selectedBlock
  if (!engine.block.supportsTrim(block)) return undefined
  return { block, selectedBlock, i18nBlockType: video === undefined ? 'audio' : 'video' }
}

/** A medium that is still loading has no times yet; one that is switched off is not to be worked on. */
export function isTrimDisabled({ block: api }: TrelvoEngine, { block, selectedBlock }: TrimSubject): boolean {
  const isOff = api.supportsFill(selectedBlock) && !api.isFillEnabled(selectedBlock)
  return isOff || !api.unstable_isAVResourceLoaded(block) || api.getAVResourceTotalDuration(block) === 0
}
