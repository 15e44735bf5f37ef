import type { Block, Blocks } from '../../document'
import {
  type BlockValues,
  builtInFontUri,
  type CharacterLook,
  type ParagraphLook,
  plainLook,
  type TextFont,
  type TextRun,
} from '../../schema'
import { mergedRuns, runsOver } from './runs'

/** A text with its looks, apart from those that the whole block has. Positions are UTF-16 units, as in any string here. */
export interface TextContent {
  readonly text: string
  /** They cover the text exactly, and an empty text with one of no length: what is typed there looks like it. */
  readonly runs: readonly TextRun[]
  /** By index; paragraphs beyond the end follow the block. */
  readonly paragraphs: readonly ParagraphLook[]
}

export const contentOf = ({ values }: Block): TextContent => ({
  text: values['text/text'],
  runs: runsOver(values.textRuns, values['text/text'].length),
  paragraphs: values.textParagraphs,
})

export function writeContent(blocks: Blocks, block: Block, { text, runs, paragraphs }: TextContent): void {
  const merged = mergedRuns(runs)
  const isPlain = merged.every(({ look }) => isEmpty(look))
  blocks.write(block, 'text/text', text)
  blocks.write(block, 'textRuns', isPlain ? [] : merged)
  blocks.write(block, 'textParagraphs', paragraphs.every(isEmpty) ? [] : paragraphs)
}

export const isEmpty = (look: object): boolean => Object.keys(look).length === 0

const builtInTypeface: TextFont['typeface'] = {
  name: 'Inter',
  fonts: [{ uri: builtInFontUri, subFamily: 'Semi Bold', weight: 'semiBold', style: 'normal' }],
}

export const builtInFont: TextFont = {
  typeface: builtInTypeface,
  weight: 'semiBold',
  style: 'normal',
  uri: builtInFontUri,
}

/** The font of the block itself. Scenes made elsewhere may name a file and no more. */
function fontOf(values: BlockValues): TextFont {
  const uri = values['text/fontFileUri']
  const name = values['text/typeface']
  const known = values.textFont ?? (uri === builtInFontUri ? builtInFont : undefined)
  if (known)
    return known.uri === uri && known.typeface.name === name
      ? known
      : { ...known, uri, typeface: { ...known.typeface, name } }
  return {
    typeface: { name, fonts: [{ uri, subFamily: 'Regular', weight: 'normal', style: 'normal' }] },
    weight: 'normal',
    style: 'normal',
    uri,
  }
}

/** How the block's characters look where no run says otherwise. */
export const blockLook = ({ values }: Block): CharacterLook => ({
  ...plainLook,
  ...values.textLook,
  color: values['fill/solid/color'],
  font: fontOf(values),
  fontSize: values['text/fontSize'],
  textCase: values['text/case'],
})

export function writeBlockLook(blocks: Blocks, block: Block, change: Partial<CharacterLook>): void {
  const { color, font, fontSize, textCase, ...others } = change
  if (color) blocks.write(block, 'fill/solid/color', color)
  if (fontSize !== undefined) blocks.write(block, 'text/fontSize', fontSize)
  if (textCase) blocks.write(block, 'text/case', textCase)
  if (font) {
    blocks.write(block, 'text/typeface', font.typeface.name)
    blocks.write(block, 'text/fontFileUri', font.uri)
    blocks.write(block, 'textFont', font)
  }
  if (!isEmpty(others)) blocks.write(block, 'textLook', { ...block.values.textLook, ...others })
}
