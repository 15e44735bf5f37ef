import type { CtaVariant, StyleDocument, StyleFont, TextStyle } from 'renderer/bridge'
import { nearestWeight } from 'renderer/style/document'
import { withLettersOf } from '../edits/buttons'
import { found } from '../refusals'
import type { StyleFolder } from '../StyleFolder'
import { catalogueFont } from './fontCatalogue'
import { faceId } from './fontRequests'

interface WantedFont {
  readonly family: string
  readonly weight?: number
  readonly italic?: boolean
  readonly role?: string
}

/** Takes a typeface of the catalogue, or one more of its weights, into a style and gives it to a text role. */
export async function addCatalogueFont(
  document: StyleDocument,
  { family, weight, italic, role }: WantedFont,
  folder: StyleFolder,
): Promise<StyleDocument> {
  if (role !== undefined) found(document.textStyles, ({ id }) => id === role, 'text style')
  const old = document.fonts.find((font) => font.family === family && !font.missing)
  const face = old?.face ?? faceId(document, family)
  const font = await catalogueFont(folder, face, family, { weight, italic }, old?.files)
  const fonts = old ? document.fonts.map((each) => (each === old ? font : each)) : [...document.fonts, font]
  if (role === undefined) return { ...document, fonts }
  // A weight that the family doesn't have can't be missed.
  const weightIn = (old: number | null) => old && (nearestWeight(old, font.catalogue?.weights ?? []) ?? old)
  const textStyles = document.textStyles.map((style) =>
    style.id === role
      ? {
          ...style,
          font: face,
          family,
          weight: weight ?? weightIn(style.weight),
          ...(italic !== undefined && { italic }),
        }
      : style,
  )
  return withMainFaces(withLettersOf({ ...document, fonts, textStyles }, role))
}

const mainFaces = ['display', 'body'] as const

export interface NewTypeface {
  readonly font: StyleFont
  readonly weight?: number
}

/** Sets the headlines, the text or both in other typefaces of the style, with all that went along with them before. */
export function setIn(
  document: StyleDocument,
  next: Readonly<Partial<Record<(typeof mainFaces)[number], NewTypeface>>>,
): StyleDocument {
  const [display, body] = mainFaces.map((role) => faceOf(document, role))
  const partOf = ({ id, font }: TextStyle) => {
    const isHeadline = display === body ? id === 'display' || id === 'heading' : font === display
    return isHeadline ? next.display : font === body ? next.body : undefined
  }
  const textStyles = document.textStyles.map((style) => {
    const typeface = partOf(style)
    if (!typeface) return style
    const { font, weight = style.weight } = typeface
    return { ...style, font: font.face, family: font.family, weight }
  })
  const roles = textStyles.flatMap(({ id }) => id)
  return withMainFaces(roles.reduce(withLettersOf, { ...document, textStyles }))
}

const faceOf = ({ textStyles }: StyleDocument, role: string) => textStyles.find(({ id }) => id === role)?.font

/** Headlines come first, whatever else the style has comes last. */
const placeOf = ({ face }: StyleFont) => (mainFaces as readonly string[]).indexOf(face) >>> 0

/** The typeface of headlines is the face `display`, that of the text `body`: whichever takes the place takes the name too. */
function withMainFaces(document: StyleDocument): StyleDocument {
  const isCrossed = faceOf(document, 'display') === 'body' && faceOf(document, 'body') === 'display'
  let result = isCrossed ? withNamesExchanged(document, 'display', 'body') : document
  for (const main of mainFaces) {
    const used = faceOf(result, main)
    const isFree = !result.textStyles.some(({ font }) => font === main)
    if (!used || !isFree || mainFaces.some((face) => face === used)) continue
    // An open typeface that nothing uses any more can be had again at any time.
    const fonts = result.fonts.filter(({ face, source }) => face !== main || source !== 'open')
    result = withNamesExchanged({ ...result, fonts }, main, used)
  }
  return result
}

function withNamesExchanged(document: StyleDocument, one: string, other: string): StyleDocument {
  const renamed = <Face extends string | null>(face: Face) => (face === one ? other : face === other ? one : face)
  const ctaOf = (cta: CtaVariant | null) => cta && { ...cta, font: renamed(cta.font) }
  return {
    ...document,
    fonts: document.fonts
      .map((font) => ({ ...font, face: renamed(font.face) }))
      .sort((a, b) => placeOf(a) - placeOf(b)),
    textStyles: document.textStyles.map((style) => ({ ...style, font: renamed(style.font) })),
    cta: { primary: ctaOf(document.cta.primary), secondary: ctaOf(document.cta.secondary) },
  }
}
