import type { ScriptStyle } from 'editor-kit/module'
import type { CharacterLook } from '../../schema'

/** How large small characters are, and how far they stand above the line, in parts of the font size. */
const forms: Readonly<Record<ScriptStyle, { readonly size: number; readonly rise: number }>> = {
  Normal: { size: 1, rise: 0 },
  Superscript: { size: 0.6, rise: 0.35 },
  Subscript: { size: 0.6, rise: -0.16 },
}

export const drawnSize = ({ scriptStyle }: Pick<CharacterLook, 'scriptStyle'>, fontSize: number): number =>
  fontSize * forms[scriptStyle].size

/** How far characters stand above their line. The drawing library knows but one height for all. */
export const riseOf = (
  { scriptStyle, baselineShift }: Pick<CharacterLook, 'scriptStyle' | 'baselineShift'>,
  fontSize: number,
): number => fontSize * (forms[scriptStyle].rise + baselineShift)
