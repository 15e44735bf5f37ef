/*
 * Turns a style document into the contents of an asset library. Colours, typefaces, texts, images
 * and schemes each have a builder of their own, and all but the one for schemes report what they
 * leave out to one shared list.
 */
import type { StyleDocument, SystemFont } from 'renderer/bridge'
import { brandFileUrl, inkLogoUrl } from 'renderer/rules'
import type { Omission, StyleFileUrl, StyleLibraries } from './StyleLibraries'
import { styleColorAssets, styleSchemeColors } from './styleColors'
import { styleImageAssets } from './styleImageAssets'
import { styleTextPresets } from './styleTextPresets'
import { styleTypefaceAssets } from './styleTypefaceAssets'

export const styleFileUrlOf =
  (styleId: string): StyleFileUrl =>
  (path, ink) =>
    inkLogoUrl(brandFileUrl(styleId, path), ink)

/** What an asset library can offer of a style. What it can't is told with the reason. */
export function mapStyleToLibraries(
  { id, name }: { readonly id: string; readonly name: string },
  document: StyleDocument,
  fileUrl: StyleFileUrl,
  installedFonts: readonly SystemFont[] = [],
): StyleLibraries {
  const omitted: Omission[] = []
  // Binds the library's name, so that a builder passes only the name and the reason; void drops
  // the number that push returns.
  const omitFrom = (library: Omission['library']) => (name: string, reason: string) =>
    void omitted.push({ library, name, reason })
  const colors = styleColorAssets(document, omitFrom('colors'))
  const typefaces = styleTypefaceAssets(document, fileUrl, installedFonts, omitFrom('typefaces'))
  // Needs the typefaces from the step before, since a text whose typeface is not available gets no
  // preset. The order of these calls is also the order of the omissions.
  const text = styleTextPresets(document, typefaces, omitFrom('text'))
  const images = styleImageAssets(document, fileUrl, omitFrom('images'))
  const schemes = styleSchemeColors(document)
  return {
    id,
    name,
    colors,
    typefaces: typefaces.own,
    installedTypefaces: typefaces.installed,
    text,
    images,
    schemes,
    omitted,
  }
}
