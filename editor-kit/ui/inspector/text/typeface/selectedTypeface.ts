/*
 * Reads which typeface and font the first selected block is set in. The hook runs the reader on
 * the engine, and the reader gives nothing without a selection, for a block that isn't written, or
 * where the engine names no typeface. The first typeface, weight and style stand for the block,
 * and further ones only raise the two flags.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { Font, Typeface } from 'editor-kit/module'
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { writingProperty } from '../writtenBlocks'

export interface SelectedTypeface {
  /** The first one where several are mixed. */
  readonly typeface: Typeface
  /**
   * Missing where typefaces are mixed, or where none of the typeface's fonts fits.
   */
  readonly font?: Font
  readonly hasMixedTypefaces: boolean
  readonly hasMixedStylesOrWeights: boolean
}

/** The typeface of the first selected block; of a text that is being written, that of the marked characters. */
export const useSelectedTypeface = (): SelectedTypeface | undefined =>
  useEngineSelector(useEditorEngine(), readSelectedTypeface)

function readSelectedTypeface({ block: api }: TrelvoEngine): SelectedTypeface | undefined {
  const [block] = api.findAllSelected()
  if (block === undefined || !isWrittenBlock({ block: api }, block)) return undefined
  const [typeface, ...otherTypefaces] = api.getTypefaces(block)
  if (!typeface) return undefined
  const [weight, ...otherWeights] = api.getTextFontWeights(block)
  const [style, ...otherStyles] = api.getTextFontStyles(block)
  const uri = api.getString(block, writingProperty(api, block, 'fontFileUri'))
  const hasMixedTypefaces = otherTypefaces.length > 0
  // Weight and style decide first; the block's font file counts only where no font has both.
  const font =
    typeface.fonts.find((each) => each.weight === weight && each.style === style) ??
    typeface.fonts.find((each) => each.uri === uri)
  return {
    typeface,
    font: hasMixedTypefaces ? undefined : font,
    hasMixedTypefaces,
    hasMixedStylesOrWeights: otherWeights.length > 0 || otherStyles.length > 0,
  }
}
