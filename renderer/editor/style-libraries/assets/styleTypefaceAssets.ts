import type { Font, Typeface } from 'editor-kit/module'
import type { FontFile, StyleDocument, StyleFont, SystemFont } from 'renderer/bridge'
import { subFamilyOf, weightName, weightsOfFile } from './fontWeights'
import type { NoteOmission, StyleFileUrl, TypefaceAsset } from './StyleLibraries'

export interface StyleTypefaces {
  /** Those whose files the style holds. */
  readonly own: readonly TypefaceAsset[]
  readonly installed: readonly TypefaceAsset[]
  /** By what text styles name: a face of the document. */
  readonly byFace: ReadonlyMap<string, Typeface>
  readonly byFamily: ReadonlyMap<string, Typeface>
}

/** One typeface a family, with a font for every weight that the family's files can show. */
export function styleTypefaceAssets(
  { fonts }: StyleDocument,
  fileUrl: StyleFileUrl,
  installedFonts: readonly SystemFont[],
  omit: NoteOmission,
): StyleTypefaces {
  const families = new Map<string, { readonly name: string; readonly isInstalled: boolean; readonly fonts: Font[] }>()
  const byFace = new Map<string, Typeface>()
  for (const entry of fonts) {
    const name = entry.local || (entry.missing && entry.match?.family) || entry.family
    const files = entry.local ? installedFiles(entry, installedFonts) : heldFiles(entry)
    if (!name || !files.length) {
      const reason = entry.local
        ? 'used from this computer, with no file a design can load'
        : 'the style holds no file of it'
      omit(entry.family, reason)
      continue
    }
    const typeface = families.get(name) ?? { name, isInstalled: !!entry.local, fonts: [] }
    families.set(name, typeface)
    byFace.set(entry.face, typeface)
    for (const file of files) addFonts(typeface.fonts, file, fileUrl(file.file))
  }
  const assetsOf = (isInstalled: boolean) =>
    [...families.values()]
      .filter((typeface) => typeface.isInstalled === isInstalled)
      .map(({ name, fonts }) => ({ id: name, label: { en: name }, payload: { typeface: { name, fonts } } }))
  return { own: assetsOf(false), installed: assetsOf(true), byFace, byFamily: families }
}

function heldFiles({ missing, match, files }: StyleFont): readonly FontFile[] {
  if (!missing) return files
  return match?.use ? match.files : []
}

function installedFiles({ local, localDesigns }: StyleFont, installed: readonly SystemFont[]): readonly FontFile[] {
  const font = localDesigns ? installed.find(({ family }) => family === local) : undefined
  if (!font) return []
  return font.files.map(({ index, weight, italic }) => ({
    file: `@system/${font.key}/${index}`,
    weight,
    style: italic ? 'italic' : 'normal',
  }))
}

/** The first file of a weight is the one that shows it. */
function addFonts(fonts: Font[], { weight, range, style }: FontFile, uri: string): void {
  for (const shown of weightsOfFile(weight, range)) {
    const name = weightName(shown)
    if (fonts.some((font) => font.weight === name && font.style === style)) continue
    fonts.push({ uri, weight: name, style, subFamily: subFamilyOf(shown, style === 'italic') })
  }
}
