import type { BlockId } from 'editor-kit/module'
import type { BlockAPI } from '../../block/BlockAPI'

export const scaleProperty = 'caption/scale'

export const isScale = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0

/** Changes a caption as a whole by this factor: text, outline and shadow. */
export function scaleCaption(block: BlockAPI, caption: BlockId, factor: number): void {
  const [fontSize] = block.getTextFontSizes(caption)
  block.setTextFontSize(caption, Math.round(fontSize * factor))
  if (block.isStrokeEnabled(caption)) block.setStrokeWidth(caption, block.getStrokeWidth(caption) * factor)
  if (!block.isDropShadowEnabled(caption)) return
  block.setDropShadowOffsetX(caption, block.getDropShadowOffsetX(caption) * factor)
  block.setDropShadowOffsetY(caption, block.getDropShadowOffsetY(caption) * factor)
  block.setDropShadowBlurRadiusX(caption, block.getDropShadowBlurRadiusX(caption) * factor)
  block.setDropShadowBlurRadiusY(caption, block.getDropShadowBlurRadiusY(caption) * factor)
}
