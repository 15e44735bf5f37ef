import type { StyleDocument, StyleFont, TextStyle } from 'renderer/bridge'
import { fileWeights, nearestWeight } from 'renderer/style/document'
import { newTextStyle, withFontFacts } from '../edits/textStyles'
import { catalogueFont, isInCatalogue } from '../fonts/fontCatalogue'
import { decideFont, faceId } from '../fonts/fontRequests'
import type { StyleFolder } from '../StyleFolder'
import { type Material, textOf } from './Material'

const named = /font-family\s*[:=][\s"']*([^,;"'{}<>]+)/gi
const general =
  /^(?:serif|sans-serif|monospace|cursive|system-ui|ui-[\w-]+|inherit|initial|unset|var\(.*|-apple-system)$/i

/** What stands in for a typeface that nobody may copy. */
const standIn = 'DM Sans'
const openPair = ['Fraunces', 'DM Sans'] as const

/** The typefaces that lie in the sources or are named there; without any, two open ones. They carry the usual texts. */
export async function readTypography(
  document: StyleDocument,
  material: readonly Material[],
  folder: StyleFolder,
): Promise<StyleDocument> {
  let result = document
  for (const { path, kind } of material) {
    if (kind !== 'font') continue
    const sources = { folder, files: [path], lyingAbout: [] }
    // A file that is no font keeps nothing from the others.
    result = await decideFont(result, { action: 'drop', paths: [path] }, sources).catch(() => result)
  }
  for (const family of await familiesIn(material)) {
    if (!result.fonts.some((font) => font.family.toLowerCase() === family.toLowerCase()))
      result = await withNamedFont(result, family, folder)
  }
  if (result.textStyles.length) return result
  if (!result.fonts.length) {
    const fonts = await Promise.all(openPair.map((family) => catalogueFont(folder, faceId(result, family), family)))
    result = { ...result, fonts }
  }
  return withUsualTexts({ ...result, fonts: withMainFaces(result.fonts) })
}

/** Whether the sources say anything about typefaces. */
export const saysTypefaces = async (material: readonly Material[]): Promise<boolean> =>
  material.some(({ kind }) => kind === 'font') || (await familiesIn(material)).length > 0

const mostFamilies = 3

async function familiesIn(material: readonly Material[]): Promise<readonly string[]> {
  const families: string[] = []
  for (const file of material) {
    for (const [, name = ''] of (await textOf(file)).matchAll(named)) {
      const family = name.trim()
      if (family && !general.test(family) && !families.includes(family)) families.push(family)
    }
  }
  return families.slice(0, mostFamilies)
}

async function withNamedFont(document: StyleDocument, family: string, folder: StyleFolder): Promise<StyleDocument> {
  if (isInCatalogue(family))
    return { ...document, fonts: [...document.fonts, await catalogueFont(folder, faceId(document, family), family)] }
  const request = { family, state: 'missing' as const, match: standIn, usedFor: ['Text in the sources'] }
  const asking = { ...document, missingFonts: [...document.missingFonts, request] }
  return decideFont(asking, { action: 'match', family, use: true }, { folder, files: [], lyingAbout: [] })
}

/** The first typeface sets the headlines, the second one the text; a single one does both. */
const withMainFaces = ([first, second = first, ...others]: readonly StyleFont[]): readonly StyleFont[] =>
  first && second ? [{ ...first, face: 'display' }, { ...second, face: 'body' }, ...others] : []

const bodySize = 16

/** What every style begins with, from the line above a headline to a quotation. */
const usualTexts = [
  { role: 'eyebrow', face: 'body', look: { weight: 700, tracking: 0.08, lineHeight: 1.3 } },
  { role: 'display', face: 'display', look: { weight: 600, ratio: 3.6, lineHeight: 1.05, tracking: -0.015 } },
  { role: 'heading', face: 'display', look: { weight: 600, ratio: 1.8, lineHeight: 1.15 } },
  { role: 'body', face: 'body', look: { size: bodySize, lineHeight: 1.5 } },
  { role: 'quote', face: 'display', look: { italic: false, ratio: 1.5, lineHeight: 1.35 } },
] as const

function withUsualTexts(document: StyleDocument): StyleDocument {
  const textStyles = usualTexts.map(({ role, face, look }): TextStyle => {
    const weights = document.fonts.find((font) => font.face === face)?.files.flatMap(fileWeights) ?? []
    const plain = newTextStyle(document, role, face)
    // As large as the scale makes it: without a size a text can't be placed in a design.
    const size = Math.round(bodySize * (('ratio' in look ? look.ratio : plain.ratio) ?? 1) * 100) / 100
    const style: TextStyle = { ...plain, size, ...look }
    return { ...style, weight: style.weight && (nearestWeight(style.weight, weights) ?? style.weight) }
  })
  return withFontFacts({ ...document, textStyles })
}
