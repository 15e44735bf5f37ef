import { capitalized } from 'basics/words'
import type { CSSProperties } from 'react'
import type { StyleDocument, StyleGraphic } from 'renderer/bridge'
import { brandFileUrl, inkLogoUrl } from 'renderer/rules'
import { schemeColors } from '../../document'

export const graphicKindLabels: Readonly<Record<StyleGraphic['kind'], string>> = {
  icons: 'Icon set',
  pattern: 'Pattern',
  shape: 'Shape',
  texture: 'Texture',
  gradient: 'Gradient',
}

const roleLabels: Readonly<Record<string, string>> = { foreground: 'Text' }

/** "Text", "Accent", "Surface raised". */
export function semanticRoleLabel(role: string): string {
  const words = role.replace(/[-_]+/g, ' ')
  return roleLabels[role] ?? capitalized(words)
}

/** What the scheme's colours are named for, each once. */
export const semanticRolesOf = (document: StyleDocument, scheme: string): readonly string[] => [
  ...new Set(
    document.swatches.flatMap(({ semanticRoles }) =>
      semanticRoles.filter((entry) => entry.scheme === scheme).map(({ role }) => role),
    ),
  ),
]

/** The one colour that a graphic is drawn in; nothing when it is drawn as it is. */
export function graphicColor(document: StyleDocument, { colorRole, mono }: StyleGraphic, scheme: string) {
  const { foreground } = schemeColors(document, scheme)
  if (!colorRole) return mono ? foreground : undefined
  const named = document.swatches.find(({ semanticRoles }) =>
    semanticRoles.some((entry) => entry.scheme === scheme && entry.role === colorRole),
  )
  return named?.hex ?? foreground
}

/** The address of a graphic's file, in the scheme's letters when it is an ink drawing. */
export function graphicFile(
  document: StyleDocument,
  kitId: string,
  { ink }: StyleGraphic,
  file: string,
  scheme: string,
): string {
  const address = brandFileUrl(kitId, file)
  return ink ? inkLogoUrl(address, schemeColors(document, scheme).foreground) : address
}

export const gradientCss = ({ angle, stops }: Pick<StyleGraphic, 'angle' | 'stops'>): CSSProperties => ({
  background: `linear-gradient(${angle ?? 180}deg, ${(stops ?? []).join(', ')})`,
})
