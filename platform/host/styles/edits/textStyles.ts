/*
 * Makes text styles, edits their paints and details, and brings up to date what they say of
 * typefaces. The font list is the source for the latter: withFontFacts copies from it into text
 * styles and buttons, and requestsOf recounts the requests for missing fonts against it. Paint and
 * detail edits leave ordinary fields to applyStyleEdit and do the rest around that call: clearing
 * colours, starting a surface, and keeping the list of coloured words.
 */
import type {
  CtaVariant,
  FontRequest,
  StyleDocument,
  StyleFont,
  TextDetailEdit,
  TextStyle,
  TextStyleEdit,
} from 'renderer/bridge'
import {
  defaultRatio,
  isItalic,
  schemeColors,
  schemeIds,
  seenFont,
  shownWeight,
  textStyleLabel,
} from 'renderer/style/document'
import { applyStyleEdit, detailPaint } from 'renderer/style/edits'
import { Refusal } from '../../Refusal'
import { found, refuse } from '../refusals'

/** A text style that states nothing. */
export const plainTextStyle = {
  stated: true,
  weight: null,
  shownWeight: null,
  italic: null,
  case: null,
  tracking: null,
  lineHeight: null,
  ratio: null,
  size: null,
  fluid: false,
  paragraphSpacing: null,
  color: null,
  colorRef: null,
  highlight: null,
}

export const newTextStyle = (document: StyleDocument, role: string, face = 'body'): TextStyle => ({
  ...plainTextStyle,
  id: role,
  font: face,
  family: document.fonts.find((font) => font.face === face)?.family ?? null,
  ratio: defaultRatio(role),
})

/** What text styles, buttons and requests say of typefaces, as the style has them now. */
export function withFontFacts(document: StyleDocument): StyleDocument {
  // Where no font has the face, a text style stays as it is and a button keeps the family it had.
  const fontOf = (face: string | null) => document.fonts.find((font) => font.face === face)
  const ctaOf = (cta: CtaVariant | null) => cta && { ...cta, family: fontOf(cta.font)?.family ?? cta.family }
  return {
    ...document,
    missingFonts: requestsOf(document),
    textStyles: document.textStyles.map((style): TextStyle => {
      const font = fontOf(style.font)
      if (!font) return style
      // These marks are taken off and set again just where they still hold; otherwise a typeface
      // that has come since would stay marked as missing. The old shownIn is kept for a missing
      // font that has no files.
      const { missing: _, local: __, shownIn, ...plain } = style
      const { family, files } = seenFont(font)
      // Stated just where it differs from the wanted weight: a style of 600 that is shown in 700
      // says 700, one shown in 600 says null. With a missing font it is null too.
      const shown = style.weight === null ? null : shownWeight(files, style.weight, isItalic(style))
      return {
        ...plain,
        family: font.family,
        shownWeight: font.missing || shown === style.weight ? null : shown,
        ...(font.local && { local: font.local }),
        ...(font.missing && { missing: true, shownIn: files.length > 0 ? family : shownIn }),
      }
    }),
    cta: { primary: ctaOf(document.cta.primary), secondary: ctaOf(document.cta.secondary) },
  }
}

/** A typeface is missed for as long as texts are set in it. */
function requestsOf({ fonts, missingFonts, textStyles }: StyleDocument): readonly FontRequest[] {
  const usesOf = ({ face }: StyleFont) => textStyles.filter(({ font }) => font === face).map(textStyleLabel)
  const missed = fonts.filter((font) => font.missing && usesOf(font).length > 0)
  const known = missingFonts.flatMap((request): FontRequest[] => {
    // Requests are matched by family, uses by face. A request whose family isn't among the fonts
    // stays with the uses it had; one whose font is missing goes when no text is set in it.
    const font = fonts.find(({ family }) => family === request.family)
    const usedFor = font ? usesOf(font) : (request.usedFor ?? [])
    return font?.missing && usedFor.length === 0 ? [] : [{ ...request, usedFor }]
  })
  // A missing font in use that no request names gets a new one, such as when a text returns to a
  // typeface whose request was dropped.
  const again = missed.filter(({ family }) => !known.some((request) => request.family === family))
  return [
    ...known,
    ...again.map((font): FontRequest => {
      const { family, match } = font
      return { family, state: match?.use ? 'match' : 'missing', match: match?.family, usedFor: usesOf(font) }
    }),
  ]
}

/** A colour that is cleared takes nothing with it: the outline or the ground keeps its other settings. */
export function withClearedPaints(document: StyleDocument, edit: TextStyleEdit): StyleDocument {
  const { stroke, background } = edit
  // The null colours become undefined here, so applyStyleEdit gets just the other settings; the
  // clearing is done on its result.
  const rest = {
    ...edit,
    ...(stroke?.color === null && { stroke: { ...stroke, color: undefined } }),
    ...(background?.color === null && { background: { ...background, color: undefined } }),
  }
  // An edit that clears no colour is refused here, as is one for which applyStyleEdit gives
  // nothing.
  const changed = (stroke?.color === null || background?.color === null) && applyStyleEdit(document, rest)
  if (!changed) return refuse()
  // The reference has to go with the colour, or the paint would still point at a colour of the
  // style.
  const cleared = { color: null, colorRef: null }
  return {
    ...changed,
    textStyles: changed.textStyles.map((style) =>
      style.id === edit.role
        ? {
            ...style,
            ...(stroke?.color === null && style.stroke && { stroke: { ...style.stroke, ...cleared } }),
            ...(background?.color === null && style.background && { background: { ...style.background, ...cleared } }),
          }
        : style,
    ),
  }
}

const mostRuns = 4

export function withNewDetails(document: StyleDocument, edit: TextDetailEdit): StyleDocument {
  const textStyle = found(document.textStyles, ({ id }) => id === edit.role, 'text style')
  const { run, surface, ...others } = edit
  if (run) {
    const runs = textStyle.details?.runs ?? []
    const rest = runs.filter(({ name }) => name !== run.name)
    // A null colour removes the words of that name. When none are left, null is passed on so that
    // withDetails drops the key instead of keeping an empty list.
    if (run.color === null) return withDetails(document, edit.role, { runs: rest.length ? rest : null })
    const old = runs.find(({ name }) => name === run.name)
    const color = detailPaint(document, old?.color, run.color, edit.scheme) ?? refuse()
    // The limit concerns new names: with four in place a fifth is refused, while each of the four
    // can still be recoloured.
    if (!old && runs.length >= mostRuns) throw new Refusal(`A text style has at most ${mostRuns} colours for words.`)
    // A recoloured entry keeps its place in the list, a new one goes to the end.
    const next = old ? runs.map((each) => (each === old ? { ...old, color } : each)) : [...runs, { ...run, color }]
    return withDetails(document, edit.role, { runs: next })
  }
  if (!surface?.kind) return refuse()
  const { kind, ...fields } = surface
  const border = kind === 'outlined' ? paintOfRole(document, 'border') : null
  // Any earlier surface is replaced by the defaults of the kind, and the other fields of the edit
  // must come after that, or the defaults would overwrite them. A pill starts with an accent fill
  // and radius 1, an outlined one with a border of 0.0625 and radius 0.25.
  const made = withDetails(document, edit.role, {
    surface: {
      kind,
      fill: kind === 'pill' ? paintOfRole(document, 'accent') : null,
      border,
      borderWidth: border ? 0.0625 : 0,
      radius: kind === 'pill' ? 1 : 0.25,
      padding: { x: 0.6, y: 0.2 },
    },
  })
  return applyStyleEdit(made, { ...others, surface: fields }) ?? refuse()
}

/** The role of the schemes that state it; the colour that is shown for it where none does. */
const paintOfRole = (document: StyleDocument, role: 'accent' | 'border') =>
  detailPaint(document, null, role) ??
  Object.fromEntries(
    schemeIds(document).map((scheme) => {
      const colors = schemeColors(document, scheme)
      // A role colour that isn't written with '#' gives way to the foreground of the scheme, and a
      // scheme without a foreground gets the fixed dark colour below.
      const color = colors[role]?.startsWith('#') ? colors[role] : colors.foreground
      return [scheme, { hex: color ?? '#1c1917', alpha: 1, ref: null, role: null }]
    }),
  )

function withDetails(document: StyleDocument, role: string, change: NonNullable<TextStyle['details']>): StyleDocument {
  return {
    ...document,
    textStyles: document.textStyles.map((style) => {
      if (style.id !== role) return style
      // Null in the change removes a detail and leaves the others alone. If nothing remains, the
      // style loses the details key altogether.
      const details = Object.fromEntries(
        Object.entries({ ...style.details, ...change }).filter(([, value]) => value != null),
      )
      const { details: _, ...plain } = style
      return Object.keys(details).length ? { ...plain, details } : plain
    }),
  }
}
