import type { StyleDocument, StyleEdit, TextStyle } from 'renderer/bridge'
import { roleColorForScheme, schemeColors, textColorRoleLabel } from '../../document'

// The three colours of a text role: of its letters, of their outline and of the ground behind them.

export type PaintPart = 'fill' | 'stroke' | 'background'

interface ShownPaint {
  readonly hex: string
  /** The swatch that it came from. */
  readonly ref: string | null | undefined
  /** The scheme's role that it follows. */
  readonly role?: string | null
  readonly caption?: string
  readonly enabled: boolean
}

export function shownPaint(canvas: StyleDocument, textStyle: TextStyle, scheme: string, part: PaintPart): ShownPaint {
  const { stroke, background, colorRole: role, colorRef, fill } = textStyle
  switch (part) {
    case 'fill': {
      const { foreground = '#1c1917' } = schemeColors(canvas, scheme)
      return {
        hex: roleColorForScheme(textStyle, scheme).color ?? foreground,
        ref: role ? null : colorRef,
        role,
        caption: role ? textColorRoleLabel(role) : undefined,
        enabled: fill !== false,
      }
    }
    case 'stroke':
      return { hex: stroke?.color ?? '#ababab', ref: stroke?.colorRef, enabled: !!stroke?.enabled }
    case 'background':
      return { hex: background?.color ?? '#aaaaaa', ref: background?.colorRef, enabled: !!background?.enabled }
  }
}

type TextFields = Omit<Extract<StyleEdit, { readonly op: 'textStyle' }>, 'op' | 'role'>

/** `color`: a swatch, a role of the scheme, any colour, or nothing for the text colour. */
export const paintEdit = (part: PaintPart, color: string | null): TextFields =>
  (part === 'fill' ? { color } : { [part]: { color } }) as TextFields

export const paintSwitch = (part: PaintPart, enabled: boolean): TextFields =>
  part === 'fill' ? { fill: enabled } : { [part]: { enabled } }

/** The text style while a colour is being picked. */
export function paintPreview(part: PaintPart, hex: string, { stroke }: TextStyle): Partial<TextStyle> {
  const paint = { color: hex, colorRef: null, enabled: true }
  // A colour that follows the scheme would go on showing.
  if (part === 'fill') return { color: hex, colorRole: null }
  return part === 'stroke' ? { stroke: { ...paint, width: stroke?.width ?? 0.03 } } : { background: paint }
}
