import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { cropRotation, toDegrees } from './cropRotation'

interface FilledCrop {
  readonly block: BlockId
  /** The scale that the person had given it. */
  readonly chosen: number
  /** What that became, for the turned picture to leave no corner empty. */
  readonly filled: number
}

const filledCrops = new WeakMap<TrelvoEngine, FilledCrop>()

/** The scale that a person chose. What turning has added isn't counted, so that turning back takes it away. */
function chosenScale(engine: TrelvoEngine, block: BlockId): number {
  const ratio = engine.block.getCropScaleRatio(block)
  const crop = filledCrops.get(engine)
  return crop?.block === block && Math.abs(crop.filled - ratio) < 1e-4 ? crop.chosen : ratio
}

export function rotateCrop(engine: TrelvoEngine, block: BlockId, degrees: number): void {
  const { block: api } = engine
  const isFilled = api.getContentFillMode(block) === 'Crop'
  const chosen = chosenScale(engine, block)
  api.setCropRotation(block, (degrees * Math.PI) / 180)
  if (!isFilled) return
  api.adjustCropToFillFrame(block, chosen)
  filledCrops.set(engine, { block, chosen, filled: api.getCropScaleRatio(block) })
}

export function scaleCrop({ block: api }: TrelvoEngine, block: BlockId, ratio: number): void {
  api.adjustCropToFillFrame(block, ratio)
  api.setCropScaleRatio(block, ratio)
  api.adjustCropToFillFrame(block, ratio)
}

/** Whether there is something that resetting would change. */
export function isCropChanged({ block: api }: TrelvoEngine, block: BlockId): boolean {
  const degrees = toDegrees(api.getCropRotation(block))
  return (
    api.getContentFillMode(block) !== 'Crop' ||
    cropRotation(degrees).straighten !== 0 ||
    Math.round(degrees) !== 0 ||
    api.getCropScaleX(block) < 1 ||
    api.getCropScaleY(block) < 1 ||
    api.getCropScaleRatio(block) !== 1 ||
    api.getCropTranslationX(block) !== 0 ||
    api.getCropTranslationY(block) !== 0
  )
}

export function resetCrop({ block: api }: TrelvoEngine, block: BlockId): void {
  api.resetCrop(block)
  if (api.supportsContentFillMode(block)) api.setContentFillMode(block, 'Crop')
}
