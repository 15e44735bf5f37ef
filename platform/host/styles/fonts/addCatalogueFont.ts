import type { StyleDocument, StyleFont } from 'renderer/bridge'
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
/** Headlines come first, whatever else the style has comes last. */
const placeOf = ({ face }: StyleFont) => (mainFaces as readonly string[]).indexOf(face) >>> 0

/** The typeface of headlines is the face `display`, that of the text `body`: whichever takes the place takes the name too. */
function withMainFaces(document: StyleDocument): StyleDocument {
  let result = document
  for (const main of mainFaces) {
    const used = result.textStyles.find(({ id }) => id === main)?.font
    const isFree = !result.textStyles.some(({ font }) => font === main)
    if (!used || !isFree || mainFaces.some((face) => face === used)) continue
    const renamed = <Face extends string | null>(face: Face) => (face === used ? main : face === main ? used : face)
    result = {
      ...result,
      // An open typeface that nothing uses any more can be had again at any time.
      fonts: result.fonts
        .filter(({ face, source }) => face !== main || source !== 'open')
        .map((font) => ({ ...font, face: renamed(font.face) }))
        .sort((a, b) => placeOf(a) - placeOf(b)),
      textStyles: result.textStyles.map((style) => ({ ...style, font: renamed(style.font) })),
      cta: {
        primary: result.cta.primary && { ...result.cta.primary, font: renamed(result.cta.primary.font) },
        secondary: result.cta.secondary && { ...result.cta.secondary, font: renamed(result.cta.secondary.font) },
      },
    }
  }
  return result
}
