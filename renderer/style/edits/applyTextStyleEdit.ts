/*
 * Applies an edit of a text style's font, colour, size, outline and ground to a copy of the
 * document. Fields that need a lookup are resolved first, against the document as it was before
 * the edit, and the remaining stated ones are copied as they are. A font or colour that can't be
 * found gives undefined instead of a style with only some of the changes.
 */
import type { StyleDocument, TextStyle, TextStyleEdit } from 'renderer/bridge'
import { textStyleOf } from '../document/textRoles'
import { roleColor, styleColorLookup } from './colorValues'
import { stated, withTextStyle } from './replaced'

export function applyTextStyleEdit(document: StyleDocument, edit: TextStyleEdit): StyleDocument | undefined {
  const { op: _, role, font, color, stroke, background, ...plain } = edit
  return withTextStyle(document, role, (old) => {
    const face = font === undefined ? undefined : document.fonts.find((candidate) => candidate.face === font)
    const colored = color === undefined ? old : withColor(document, old, color)
    const outline = stroke && painted(document, old.stroke, stroke)
    const ground = background && painted(document, old.background, background)
    // For the outline and the ground undefined means not stated, which is fine; only null means
    // that the colour wasn't found.
    if ((font !== undefined && !face) || !colored || outline === null || ground === null) return undefined
    // Later spreads win, so the font's family and the computed size override what came from the
    // old style or the plain fields.
    return {
      ...colored,
      ...stated(plain),
      stated: true,
      ...(face && { font: face.face, family: face.family }),
      ...(edit.ratio !== undefined && sizeAt(document, old, edit.ratio)),
      ...(outline && { stroke: { ...outline, width: stroke?.width ?? old.stroke?.width ?? 0.03 } }),
      ...(ground && { background: ground }),
    }
  })
}

/** Pixels, where the body text states its own. Of the body text itself the ratio refers to what it would be at 1. */
function sizeAt(document: StyleDocument, { id, ratio: old }: TextStyle, ratio: number): { readonly size?: number } {
  // With a body of 16, a ratio of 2.5 gives 40. For the body itself at 20 with ratio 1.25, a new
  // ratio of 1.5 gives 20 / 1.25 × 1.5 = 24; without the division the old ratio would count twice.
  // A ratio of 0 or none counts as 1.
  const body = textStyleOf(document, 'body')?.size
  if (body == null) return {}
  return { size: Number((ratio * (id === 'body' ? body / (old || 1) : body)).toFixed(2)) }
}

function withColor(document: StyleDocument, old: TextStyle, value: string | null): TextStyle | undefined {
  // The old role goes first, as a swatch or plain colour brings no role fields that would replace
  // it.
  const { colorRole: _, roleColors: __, ...plain } = old
  if (value === null) return { ...plain, color: null, colorRef: null }
  const found = roleColor(document, value) ?? styleColorLookup(document, value)
  return found && { ...plain, ...found }
}

interface Painted {
  readonly enabled: boolean
  readonly color: string | null
  readonly colorRef: string | null
}

/** An outline or a ground with what the edit states; null when its colour can't be found. */
function painted(
  document: StyleDocument,
  old: Painted | null | undefined,
  { enabled, color }: { readonly enabled?: boolean; readonly color?: string | null },
): Painted | null {
  // An empty object passes the check below and keeps the old colour. Role names aren't looked up
  // here, only swatches and hex colours.
  const found = color === undefined ? {} : styleColorLookup(document, color)
  if (!found) return null
  const start = old ?? { enabled: false, color: null, colorRef: null }
  return { ...start, ...found, enabled: enabled ?? start.enabled }
}
