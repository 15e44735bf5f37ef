import type { StyleDocument, StyleFont } from 'renderer/bridge'
import { catalogueFont, isInCatalogue } from '../fontCatalogue'
import { decideFont, faceId } from '../fontRequests'
import type { StyleFolder } from '../StyleFolder'
import { newTextStyle, withFontFacts } from '../textStyles'
import { type Material, textOf } from './Material'

const named = /font-family\s*[:=]\s*["']?\s*["']?([^,;"'{}<>]+)/gi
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

const usualRoles = ['eyebrow', 'display', 'heading', 'body', 'quote'] as const
const ownLook = {
  display: { weight: 600, lineHeight: 1.05, tracking: -0.015, ratio: 3.6 },
  heading: { weight: 600, lineHeight: 1.15, ratio: 1.8 },
  eyebrow: { weight: 600, tracking: 0.08 },
  body: { size: 16, lineHeight: 1.5 },
} as const

function withUsualTexts(document: StyleDocument): StyleDocument {
  const textStyles = usualRoles.map((role) => ({
    ...newTextStyle(document, role, role === 'display' || role === 'heading' ? 'display' : 'body'),
    ...(role !== 'quote' && ownLook[role]),
  }))
  return withFontFacts({ ...document, textStyles })
}
