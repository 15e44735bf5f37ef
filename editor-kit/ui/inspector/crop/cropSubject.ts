/*
 * Answers what can be cropped, whether it may be cropped now, and how large its frame is, for the
 * crop control and its panel.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { hasMediaFill } from 'editor-kit/ui/design-rules'
import type { BlockSubject, FindSubject } from 'editor-kit/ui/frame'

export const cropPanelId = '//zv.zelvan.panel/inspector/crop'

const features = ['size', 'rotation', 'flip', 'fillMode', 'fillAlignment', 'scale', 'position']

/** The selected block, if there is a picture in it and a way to crop it. */
export const findCropped: FindSubject<BlockSubject> = ({ engine, isEnabled }) => {
  // With several blocks selected, the first one counts.
  const [block] = engine.block.findAllSelected()
  // The main feature alone isn't enough: at least one of the single controls must be enabled too,
  // or the panel would have nothing to show.
  const isOffered = isEnabled('zv.zelvan.crop') && features.some((name) => isEnabled(`zv.zelvan.crop.${name}`))
  if (!isOffered || block === undefined) return undefined
  return engine.block.supportsCrop(block) && hasMediaFill(engine, block) ? { block } : undefined
}

export const isCropDisabled = ({ block: api }: TrelvoEngine, block: BlockId): boolean =>
  !api.supportsFill(block) || !api.isFillEnabled(block) || !api.isAllowedByScope(block, 'layer/crop')

/**
 * One decimal at most: 120.04 becomes "120" and 80.25 becomes "80.3".
 */
const rounded = (length: number) => String(Math.round(length * 10) / 10)

export const frameSizeLabel = ({ block: api }: TrelvoEngine, block: BlockId): string =>
  `${rounded(api.getFrameWidth(block))} × ${rounded(api.getFrameHeight(block))}`
