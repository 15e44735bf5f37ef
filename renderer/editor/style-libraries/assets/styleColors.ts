/*
 * Turns a style document's swatches into colour assets, and works out for each scheme the plain
 * RGB colours that texts and shapes take on a page. The assets come in three groups: light, dark,
 * and then whatever neither scheme used. The scheme colours fall back step by step, so one that
 * can't be read gives way to a broader one or ends as null. A swatch that isn't a hex colour is
 * left out and reported through the callback.
 */
import type { AssetDefinition } from 'editor-kit/module'
import type { StyleDocument, StyleScheme, Swatch, TextStyle } from 'renderer/bridge'
import { colorUseOf, sortByTier } from 'renderer/style/document'
import { hexToRgb } from './hexToRgb'
import type { NoteOmission, RGB, SchemeColors } from './StyleLibraries'

/** The colours that designs use in each scheme, most used first, and then all the others. */
export function styleColorAssets(document: StyleDocument, omit: NoteOmission): readonly AssetDefinition[] {
  const swatches = new Map(document.swatches.map((swatch) => [swatch.id, swatch]))
  const used = new Set<string>()
  // A swatch may serve both schemes and so reach assetOf twice; this keeps its omission from being
  // reported twice.
  const refused = new Set<string>()
  const assetOf = (swatch: Swatch | undefined, group: string, roles: Swatch['semanticRoles']): AssetDefinition[] => {
    if (!swatch) return []
    const color = hexToRgb(swatch.hex)
    if (!color) {
      if (!refused.has(swatch.id)) omit(swatch.name, 'not a hex colour')
      refused.add(swatch.id)
      return []
    }
    return [
      {
        id: `${group}.${swatch.id}`,
        label: { en: swatch.name },
        tags: { en: [...new Set(roles.map(({ role }) => role))] },
        groups: [group],
        payload: { color: { colorSpace: 'sRGB', ...color } },
      },
    ]
  }
  const ofSchemes = ['light', 'dark'].flatMap((scheme) => {
    const families = sortByTier(colorUseOf(document, scheme)).filter(({ tier }) => tier !== 'available')
    // One swatch may stand in several families, and a second copy in the same group would repeat
    // its asset id.
    const ids = new Set(families.flatMap(({ colors }) => colors))
    return [...ids].flatMap((id) => {
      // Marked while the scheme groups are built, which has to happen before the others are
      // filtered, and even if the swatch proves unreadable. Otherwise it would come up again under
      // "more".
      used.add(id)
      const swatch = swatches.get(id)
      return assetOf(swatch, scheme, swatch?.semanticRoles.filter((role) => role.scheme === scheme) ?? [])
    })
  })
  const others = document.swatches.filter(({ id }) => !used.has(id))
  return [...ofSchemes, ...others.flatMap((swatch) => assetOf(swatch, 'more', swatch.semanticRoles))]
}

/** Text styles that say something of their own. */
export const ownTextStyles = ({ textStyles }: StyleDocument): readonly TextStyle[] =>
  textStyles.filter(({ stated, sameAs }) => stated && !sameAs)

/** A scheme's colours by any role name that a document may hold. */
export const schemeColor = ({ colors }: StyleScheme, role: string): string | undefined =>
  (colors as Readonly<Record<string, string | undefined>>)[role]

/** What texts and shapes are coloured with where they land on a page of each scheme. */
export function styleSchemeColors(document: StyleDocument): readonly SchemeColors[] {
  const keyColor = (scheme: string, wanted: string) => {
    const key = colorUseOf(document, scheme).find(({ tier }) => tier === wanted)?.key
    return hexToRgb(document.swatches.find(({ id }) => id === key)?.hex)
  }
  return document.schemes.map((scheme) => {
    const { id, colors } = scheme
    const text = hexToRgb(colors.foreground)
    // A style with a role ignores its own colour: what it states for this scheme comes first, then
    // the scheme's colour of that role. Whatever can't be read ends at the text colour, and if
    // that is null too, the style gets no entry in roles.
    const roleColor = ({ color, colorRole, roleColors }: TextStyle): RGB | null =>
      hexToRgb(colorRole ? (roleColors?.[id] ?? schemeColor(scheme, colorRole)) : color) ?? text
    const roles = ownTextStyles(document).flatMap((style) => {
      const color = roleColor(style)
      return color ? [[style.id, color] as const] : []
    })
    return {
      id,
      background: hexToRgb(colors.background),
      text,
      shape: hexToRgb(colors.accent) ?? keyColor(id, 'accent') ?? keyColor(id, 'main'),
      roles: Object.fromEntries(roles),
    }
  })
}
