import type { StyleDocument, StyleFont, TextStyle } from 'renderer/bridge'
import { fileWeights, nearestWeight } from 'renderer/style/document'
import { newTextStyle, withFontFacts } from '../edits/textStyles'
import { type NewTypeface, setIn } from '../fonts/addCatalogueFont'
import { catalogueFamily, catalogueFont, closestMatch } from '../fonts/fontCatalogue'
import { isSameFamily } from '../fonts/fontNames'
import { decideFont, faceId } from '../fonts/fontRequests'
import type { StyleFolder } from '../StyleFolder'
import { type Material, textOf } from './Material'
import { type MainFace, type NamedTypeface, typefacesIn } from './typefacesIn'

const openPair = ['Fraunces', 'DM Sans'] as const
const mostFamilies = 3

/** The typefaces that lie in the sources or are named there; without any, two open ones. They carry the usual texts. */
export async function readTypography(
  document: StyleDocument,
  material: readonly Material[],
  folder: StyleFolder,
): Promise<StyleDocument> {
  let result = document
  for (const file of material) {
    if (file.kind !== 'font') continue
    const sources = { folder, files: [file], lyingAbout: [] }
    // A file that is no font keeps nothing from the others.
    result = await decideFont(result, { action: 'drop', paths: [file.path] }, sources).catch(() => result)
  }
  const named = await typefacesNamed(material)
  for (const typeface of named) if (!fontNamed(result, typeface)) result = await withNamedFont(result, typeface, folder)
  const typefaceFor = (face: MainFace) => {
    // What is said of headlines alone goes before what is said of all texts.
    const [typeface] = named.filter(({ faces }) => faces.includes(face)).sort((a, b) => a.faces.length - b.faces.length)
    const font = typeface && fontNamed(result, typeface)
    return font && { font, weight: typeface.weights[face] }
  }
  const [display, body] = [typefaceFor('display'), typefaceFor('body')]
  if (result.textStyles.length > 0) return display || body ? setIn(result, { display, body }) : result
  if (!result.fonts.length) {
    const fonts = await Promise.all(openPair.map((family) => catalogueFont(folder, faceId(result, family), family)))
    result = { ...result, fonts }
  }
  return withUsualTexts({ ...result, fonts: mainFontsFirst(result.fonts, display, body) }, { display, body })
}

/** Whether the sources say anything about typefaces. */
export const saysTypefaces = async (material: readonly Material[]): Promise<boolean> =>
  material.some(({ kind }) => kind === 'font') || (await typefacesNamed(material)).length > 0

const typefacesNamed = async (material: readonly Material[]): Promise<readonly NamedTypeface[]> =>
  // The letters of a logo are a drawing.
  typefacesIn((await Promise.all(material.filter(({ kind }) => kind !== 'logo').map(textOf))).join('\n}\n'))
    .toSorted((a, b) => Number(b.faces.length > 0) - Number(a.faces.length > 0))
    .slice(0, mostFamilies)

const fontNamed = ({ fonts }: StyleDocument, { family }: Pick<NamedTypeface, 'family'>): StyleFont | undefined =>
  fonts.find((font) => isSameFamily(font.family, family))

async function withNamedFont(
  document: StyleDocument,
  { family, others }: NamedTypeface,
  folder: StyleFolder,
): Promise<StyleDocument> {
  const known = catalogueFamily(family)
  if (known)
    return { ...document, fonts: [...document.fonts, await catalogueFont(folder, faceId(document, known), known)] }
  const request = { family, state: 'missing' as const, match: closestMatch(family, others), usedFor: [] }
  const asking = { ...document, missingFonts: [...document.missingFonts, request] }
  return decideFont(asking, { action: 'match', family, use: true }, { folder, files: [], lyingAbout: [] })
}

/** Typefaces that are named for nothing follow in their order, the first for headlines and the next for the text. A single one does both. */
function mainFontsFirst(fonts: readonly StyleFont[], display?: NewTypeface, body?: NewTypeface): readonly StyleFont[] {
  const free = fonts.filter((font) => font !== display?.font && font !== body?.font)
  const first = display?.font ?? free.shift() ?? body?.font
  const second = body?.font ?? free.shift() ?? first
  return first && second ? [{ ...first, face: 'display' }, { ...second, face: 'body' }, ...free] : []
}

const bodySize = 16

/** What every style begins with, from the line above a headline to a quotation. */
const usualTexts = [
  { role: 'eyebrow', face: 'body', look: { weight: 700, tracking: 0.08, lineHeight: 1.3 } },
  { role: 'display', face: 'display', look: { weight: 600, ratio: 3.6, lineHeight: 1.05, tracking: -0.015 } },
  { role: 'heading', face: 'display', look: { weight: 600, ratio: 1.8, lineHeight: 1.15 } },
  { role: 'body', face: 'body', look: { size: bodySize, lineHeight: 1.5 } },
  { role: 'quote', face: 'display', look: { italic: false, ratio: 1.5, lineHeight: 1.35 } },
] as const

function withUsualTexts(
  document: StyleDocument,
  named: Readonly<Partial<Record<MainFace, NewTypeface>>>,
): StyleDocument {
  const textStyles = usualTexts.map(({ role, face, look }): TextStyle => {
    const weights = document.fonts.find((font) => font.face === face)?.files.flatMap(fileWeights) ?? []
    const plain = newTextStyle(document, role, face)
    // As large as the scale makes it: without a size a text can't be placed in a design.
    const size = Math.round(bodySize * (('ratio' in look ? look.ratio : plain.ratio) ?? 1) * 100) / 100
    const stated = role === 'eyebrow' || role === 'quote' ? undefined : named[face]?.weight
    const style: TextStyle = { ...plain, size, ...look, ...(stated && { weight: stated }) }
    return { ...style, weight: style.weight && (nearestWeight(style.weight, weights) ?? style.weight) }
  })
  return withFontFacts({ ...document, textStyles })
}
