/*
 * Carries the look of a preset block over to a caption, one property at a time. Most values go
 * through `copyProperty`; typeface and text colour take setters of their own. `setTextColor` is
 * exported as well, and may end text editing as a side effect.
 */
import { itemAt } from 'basics/lists'
import type { BlockId } from 'editor-kit/module'
import { copyProperty } from '../../block/compose/typedProperty'
import type { EngineFaces } from '../../EngineFaces'
import type { Color } from '../../values/color'

/** What makes the look of a caption. `{{blockType}}` is the type of the block that has the property. */
const copiedProperties = [
  'backgroundColor/enabled',
  'backgroundColor/color',
  'backgroundColor/cornerRadius',
  'backgroundColor/paddingBottom',
  'backgroundColor/paddingLeft',
  'backgroundColor/paddingRight',
  'backgroundColor/paddingTop',
  'blend/mode',
  'dropShadow/enabled',
  'dropShadow/color',
  'dropShadow/offset/x',
  'dropShadow/offset/y',
  'dropShadow/blurRadius/x',
  'dropShadow/blurRadius/y',
  'dropShadow/clip',
  'fill/enabled',
  'fill/solid/color',
  'opacity',
  'stroke/enabled',
  'stroke/color',
  'stroke/width',
  'stroke/style',
  'stroke/position',
  'stroke/cornerGeometry',
  '{{blockType}}/typeface',
  '{{blockType}}/fontSize',
  '{{blockType}}/horizontalAlignment',
  '{{blockType}}/verticalAlignment',
  '{{blockType}}/letterSpacing',
  '{{blockType}}/lineHeight',
  '{{blockType}}/automaticFontSizeEnabled',
  '{{blockType}}/maxAutomaticFontSize',
  '{{blockType}}/minAutomaticFontSize',
  '{{blockType}}/paragraphSpacing',
]

/** From a text or caption block to a caption. */
export function copyCaptionStyle(engine: EngineFaces, preset: BlockId, caption: BlockId): void {
  const { block } = engine
  // Any type that doesn't end in `/text` is read as a caption. From a text block, `text/fontSize`
  // is thus written to `caption/fontSize`, while names without the token stay the same on both
  // sides.
  const presetType = block.getType(preset).endsWith('/text') ? 'text' : 'caption'
  for (const property of copiedProperties) {
    const from = property.replace('{{blockType}}', presetType)
    const to = property.replace('{{blockType}}', 'caption')
    // The first text colour stands for all: a preset with several colours gives the caption one.
    if (property === 'fill/solid/color') setTextColor(engine, caption, itemAt(block.getTextColors(preset), 0))
    else if (property === '{{blockType}}/typeface') block.setTypeface(caption, block.getTypeface(preset))
    else copyProperty(block, preset, from, caption, to)
  }
}

/** A text colour is that of the whole text only while nobody edits it. */
export function setTextColor({ block, editor }: EngineFaces, caption: BlockId, color: Color): void {
  block.setColor(caption, 'fill/solid/color', color)
  // This has to come before `setTextColor`, which would otherwise run while the text is still
  // being edited. Edit modes other than `Text` are left as they are.
  if (editor.getEditMode() === 'Text') editor.setEditMode('Transform')
  block.setTextColor(caption, color)
}
