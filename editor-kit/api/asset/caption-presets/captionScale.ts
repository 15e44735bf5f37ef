import { itemAt } from 'basics/lists'
import type { BlockId } from 'editor-kit/module'
import type { BlockAPI } from '../../block/BlockAPI'

export const scaleProperty = 'caption/scale'

export const isScale = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0

/** Where the lengths of a caption's looks stand, by what switches them on. */
const lengths = {
  'stroke/enabled': ['stroke/width'],
  'dropShadow/enabled': [
    'dropShadow/offset/x',
    'dropShadow/offset/y',
    'dropShadow/blurRadius/x',
    'dropShadow/blurRadius/y',
  ],
  'backgroundColor/enabled': [
    'backgroundColor/paddingTop',
    'backgroundColor/paddingBottom',
    'backgroundColor/paddingLeft',
    'backgroundColor/paddingRight',
    'backgroundColor/cornerRadius',
  ],
}

/** Changes a caption as a whole by this factor: text, outline, shadow and what lies behind it. */
export function scaleCaption(block: BlockAPI, caption: BlockId, factor: number): void {
  const fontSize = itemAt(block.getTextFontSizes(caption), 0)
  // Whole numbers would lead astray over the many small steps of a slider.
  block.setTextFontSize(caption, Math.round(fontSize * factor * 100) / 100)
  for (const [isOn, paths] of Object.entries(lengths)) {
    if (!block.getBool(caption, isOn)) continue
    for (const path of paths) block.setFloat(caption, path, block.getFloat(caption, path) * factor)
  }
}
