/*
 * Shows each typeface of a style with a glyph sample, its name, the text styles set in it, their
 * weights and its origin. The name is a button that opens the picker through `onOpen`, but only
 * where a stated text style uses the face, since the picker works on those.
 */
import type { StyleFont, TextStyle } from 'renderer/bridge'
import { IkMenuButton } from 'renderer/inspector-kit'
import {
  distinctAscending,
  fontSourceLabels,
  missingFontShownIn,
  styleFontStack,
  textRoleLabel,
  weightName,
} from '../../document'
import type { CardInputs } from '../CardInputs'

interface TypefacesProps extends CardInputs {
  readonly stated: readonly TextStyle[]
  readonly onOpen: (face: string) => void
}

/** The style's typefaces, each with what it is used for and where it came from. */
export function Typefaces({ kitId, canvas, busy, stated, onOpen }: TypefacesProps) {
  return (
    <div className="style-type-families">
      {canvas.fonts.map((font) => {
        const { face, family, missing } = font
        const users = stated.filter((style) => style.font === face)
        // Null weights turn into empty lists and drop out. The first that remains sets the glyph
        // sample, or 400 if there is none.
        const weights = distinctAscending(users.flatMap(({ weight }) => weight ?? []))
        const fontFamily = styleFontStack(kitId, face, font)
        // An asterisk marks a font that is missing, and `origin` then says what it is shown in.
        const name = `${family}${missing ? '*' : ''}`
        return (
          <div key={face} className="style-specimen ik">
            <span className="style-specimen-glyphs" style={{ fontFamily, fontWeight: weights[0] ?? 400 }}>
              Aa
            </span>
            {users.length ? (
              <IkMenuButton
                label={`Typeface for ${family}`}
                disabled={busy}
                style={{ fontFamily }}
                onClick={() => onOpen(face)}
              >
                {name}
              </IkMenuButton>
            ) : (
              <b>{name}</b>
            )}
            <span>{users.map(({ id }) => textRoleLabel(id)).join(', ') || 'No text style uses it'}</span>
            <small>
              {[...weights.map((weight) => weightName(weight) ?? weight), origin(font)].filter(Boolean).join(' · ')}
            </small>
          </div>
        )
      })}
    </div>
  )
}

/**
 * Being missing comes before the source: such a font is described by what stands in for it, even
 * if its source is known. Undefined is filtered out by the caller, so no stray separator appears.
 */
function origin({ missing, match, source, licence }: StyleFont): string | undefined {
  if (missing) return `shown in ${match?.use ? match.family : missingFontShownIn()}`
  if (!source) return undefined
  // An open font without a stated licence gets the general label of its source.
  return source === 'open' && licence ? `open licence (${licence})` : fontSourceLabels[source]
}
