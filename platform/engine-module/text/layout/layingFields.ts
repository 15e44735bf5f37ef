import type { FieldName } from '../../schema'

/** What a text is laid out from, beside its frame. */
export const layingFields: ReadonlySet<FieldName> = new Set([
  'text/text',
  'text/typeface',
  'text/fontFileUri',
  'text/fontSize',
  'text/automaticFontSizeEnabled',
  'text/minAutomaticFontSize',
  'text/maxAutomaticFontSize',
  'text/horizontalAlignment',
  'text/letterSpacing',
  'text/lineHeight',
  'text/paragraphSpacing',
  'text/case',
  'fill/solid/color',
  'textFont',
  'textLook',
  'textRuns',
  'textParagraphs',
  'textOnPath',
])
