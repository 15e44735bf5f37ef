/*
 * Gathers the font files behind a document's fonts into one typeface a family, and offers them as
 * assets in two lists, by whether the files come with the style or from this computer. Entries are
 * first grouped by family, and only then are the typefaces built, so that several faces can add to
 * the same one. The maps lead from a face or a family to the same typeface objects that the assets
 * carry.
 */
import { need } from 'basics/records'
import type { Typeface } from 'editor-kit/module'
import type { FontFile, StyleDocument, StyleFont, SystemFont } from 'renderer/bridge'
import { fontVariants, seenFont } from 'renderer/style/document'
import { subFamilyOf, weightName } from './fontWeights'
import type { NoteOmission, StyleFileUrl, TypefaceAsset } from './StyleLibraries'

export interface StyleTypefaces {
  /** Those whose files the style holds. */
  readonly own: readonly TypefaceAsset[]
  /**
   * Families whose first entry with files came from this computer.
   */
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
  const files = new Map<string, FontFile[]>()
  const names = new Map<string, string>()
  const installed = new Set<string>()
  for (const entry of fonts) {
    const seen = seenFont(entry)
    const own = entry.local ? installedFiles(entry, installedFonts) : seen.files
    if (!own.length) {
      const reason = entry.local
        ? 'used from this computer, with no file a design can load'
        : 'the style holds no file of it'
      omit(entry.family, reason)
      // The face stays out of byFace as well, so a text style that relies on it finds no typeface
      // there.
      continue
    }
    const known = files.get(seen.family)
    // The first entry with files decides the list. If a local face comes first and a later one
    // brings files of the style, the family is still a single typeface and counts as installed.
    if (entry.local && !known) installed.add(seen.family)
    files.set(seen.family, [...(known ?? []), ...own])
    names.set(entry.face, seen.family)
  }
  const byFamily = new Map([...files].map(([name, own]) => [name, typefaceFrom(name, own, fileUrl)]))
  const assetsOf = (isInstalled: boolean) =>
    [...byFamily.values()]
      .filter(({ name }) => installed.has(name) === isInstalled)
      .map((typeface) => ({ id: typeface.name, label: { en: typeface.name }, payload: { typeface } }))
  // A face is only named after files were stored for its family, so the lookup can't miss.
  const byFace = new Map([...names].map(([face, name]) => [face, need(byFamily, name)]))
  return { own: assetsOf(false), installed: assetsOf(true), byFace, byFamily }
}

const typefaceFrom = (name: string, files: readonly FontFile[], fileUrl: StyleFileUrl): Typeface => ({
  name,
  fonts: fontVariants(files).map(({ file, weight, style }) => ({
    uri: fileUrl(file),
    weight: weightName(weight),
    style,
    subFamily: subFamilyOf(weight, style === 'italic'),
  })),
})

function installedFiles({ local, localDesigns }: StyleFont, installed: readonly SystemFont[]): readonly FontFile[] {
  // Without localDesigns no installed font is looked up, even if one of that name exists, and the
  // caller reports the entry as omitted.
  const font = localDesigns ? installed.find(({ family }) => family === local) : undefined
  if (!font) return []
  return font.files.map(({ index, weight, italic }) => ({
    file: `@system/${font.key}/${index}`,
    weight,
    style: italic ? 'italic' : 'normal',
  }))
}
