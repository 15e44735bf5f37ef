/*
 * Adds, removes and changes text styles and swaps typefaces. Other text styles, highlights and
 * buttons refer to a text style by its role, so a removal also clears up these references.
 */
import type { CtaVariant, StyleEffect } from 'renderer/bridge'
import { textStyleOf } from 'renderer/style/document'
import { found } from '../refusals'
import type { HostEditTable } from './HostEditTable'
import { withoutUnusedHighlight } from './highlightEdits'
import { newTextStyle, withClearedPaints, withNewDetails } from './textStyles'

export const textStyleEdits: HostEditTable<
  'textStyle' | 'textStyleAdd' | 'textStyleRemove' | 'fontSwap' | 'textDetail'
> = {
  textStyle: withClearedPaints,
  textStyleAdd: (document, { role }) => {
    if (textStyleOf(document, role)) return document
    return { ...document, textStyles: [...document.textStyles, newTextStyle(document, role)] }
  },
  textStyleRemove: (document, { role }) => {
    const { highlight } = found(document.textStyles, ({ id }) => id === role, 'text style')
    const without = (roles: readonly string[] | null | undefined) => roles?.filter((id) => id !== role)
    const unnamed = (effect: StyleEffect) => ({
      ...effect,
      appliesTo: without(effect.appliesTo),
      usedIn: without(effect.usedIn),
    })
    // A button set in the removed role falls back to 'body'.
    const ctaOf = (cta: CtaVariant | null) => cta && (cta.role === role ? { ...cta, role: 'body' } : cta)
    const changed = {
      ...document,
      textStyles: document.textStyles
        .filter(({ id }) => id !== role)
        .map((style) => ({
          ...style,
          ...(style.alsoFor && { alsoFor: without(style.alsoFor) }),
          ...(style.sameAs === role && { sameAs: undefined }),
        })),
      highlights: document.highlights.map(unnamed),
      cta: { primary: ctaOf(document.cta.primary), secondary: ctaOf(document.cta.secondary) },
    }
    // Checked on the changed document, because in the old one the removed style would still count
    // as a user of its highlight.
    return highlight === null ? changed : withoutUnusedHighlight(changed, highlight)
  },
  fontSwap: (document, { from, to }) => {
    const fontOf = (face: string) => found(document.fonts, (font) => font.face === face, 'typeface')
    const [first, second] = [fontOf(from), fontOf(to)]
    // The typefaces trade face names, and text styles keep theirs: with A as display and B as
    // body, the list then holds B as display and A as body, and headlines set in display get B.
    // The family noted in text styles and buttons isn't updated here; withFontFacts derives it
    // from the fonts.
    const fonts = document.fonts.map((font) => {
      if (font === first) return { ...second, face: from }
      return font === second ? { ...first, face: to } : font
    })
    return { ...document, fonts }
  },
  textDetail: withNewDetails,
}
