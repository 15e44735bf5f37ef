/*
 * Lays the previews over a style document and returns the result, for the sheet to draw before any
 * edit is stored. Each preview that is set makes a changed copy from the result of the one before,
 * in the order colour, highlight, text, logo. The document passed in is never changed, and with no
 * preview it comes back as the same object.
 */
import type { StyleDocument, StyleEffect, TextStyle } from 'renderer/bridge'
import type { EffectReference } from '../../document'
import { applyEffectFields } from '../../edits'
import type { LogoPreview } from '../relations'

// What is being dragged or picked shows on the sheet before it is an edit.

export interface ColorPreview {
  /** Of the swatch. */
  readonly id: string
  readonly hex: string
}

export interface HighlightPreview extends EffectReference {
  readonly size: Partial<NonNullable<StyleEffect['size']>>
}

export interface TextPreview {
  readonly id: string
  readonly patch: Partial<TextStyle>
}

interface StylePreviews {
  readonly color: ColorPreview | null
  readonly highlight: HighlightPreview | null
  readonly text: TextPreview | null
  readonly logo: LogoPreview | null
}

export function previewedDocument(document: StyleDocument, previews: StylePreviews): StyleDocument {
  const { color, highlight, text, logo } = previews
  let shown = document
  if (color) shown = withSwatch(shown, color)
  if (highlight) shown = withEffectSize(shown, highlight)
  if (text) shown = { ...shown, textStyles: patched(shown.textStyles, ({ id }) => id === text.id, text.patch) }
  if (logo) {
    const logos = patched(shown.logo.logos, ({ file }) => file === logo.file, logo.patch)
    shown = { ...shown, logo: { ...shown.logo, logos } }
  }
  return shown
}

/**
 * Copies the list and replaces only the items that are meant; the others keep their identity.
 * `NoInfer` makes the list alone decide the item's type, so a patch with a foreign field is a type
 * error.
 */
const patched = <Item>(
  list: readonly Item[],
  isMeant: (item: Item) => boolean,
  patch: Partial<NoInfer<Item>>,
): readonly Item[] => list.map((item) => (isMeant(item) ? { ...item, ...patch } : item))

/**
 * A swatch that is no longer in the document leaves it as it is.
 */
function withSwatch(document: StyleDocument, { id, hex }: ColorPreview): StyleDocument {
  const swatch = document.swatches.find((candidate) => candidate.id === id)
  if (!swatch) return document
  return {
    ...document,
    swatches: patched(document.swatches, (candidate) => candidate === swatch, { hex }),
    schemes: document.schemes.map((scheme) => {
      // The schemes hold their own hex for each role, so changing the swatch alone wouldn't show
      // there. A swatch with the role `foreground` in one scheme overwrites `colors.foreground` in
      // that scheme and nothing in the others.
      const filled = swatch.roles.filter((role) => role.scheme === scheme.id).map(({ role }) => [role, hex])
      return { ...scheme, colors: { ...scheme.colors, ...Object.fromEntries(filled) } }
    }),
  }
}

function withEffectSize(document: StyleDocument, { index, role, size }: HighlightPreview): StyleDocument {
  // Effects are matched by their own `index` field, not by their place in the list. When the
  // fields can't be applied, the effect stays as it was.
  const resized = (effects: readonly StyleEffect[]) =>
    effects.map((effect) => (effect.index === index && applyEffectFields(document, effect, { size })) || effect)
  // Without a role the effect is one of the style's highlights; with one it belongs to that text
  // style.
  if (role === undefined) return { ...document, highlights: resized(document.highlights) }
  return {
    ...document,
    textStyles: document.textStyles.map((textStyle) =>
      textStyle.id === role && textStyle.effects ? { ...textStyle, effects: resized(textStyle.effects) } : textStyle,
    ),
  }
}
