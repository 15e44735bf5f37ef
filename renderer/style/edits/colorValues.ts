import { isHexColor } from 'basics/colors'
import { itemAt } from 'basics/lists'
import { ownValue } from 'basics/records'
import type { DetailPaint, PaintMap, SchemeColorRole, StyleDocument } from 'renderer/bridge'
import { schemeIds } from '../document/schemes'

// What the colour named by an edit stands for: a swatch, a plain colour, or a role of the schemes.

interface ReferredColor {
  readonly color: string
  /** The swatch that is followed. */
  readonly colorRef: string | null
}

export function styleColorLookup(document: StyleDocument, value: string | null): ReferredColor | undefined {
  const swatch = document.swatches.find(({ id }) => id === value)
  if (swatch) return { color: swatch.hex, colorRef: swatch.id }
  return isHexColor(value) ? { color: value.toLowerCase(), colorRef: null } : undefined
}

const schemeRoleOf: Readonly<Record<string, SchemeColorRole>> = {
  background: 'background',
  foreground: 'foreground',
  primary: 'accent',
  accent: 'accent',
  muted: 'muted',
  border: 'border',
}

interface RoleColor extends ReferredColor {
  readonly colorRole: string
  readonly roleColors: Readonly<Record<string, string>>
}

/** The colour of a role in every scheme that has one. A swatch of the same name comes first, and then it is no role. */
export function roleColor(document: StyleDocument, name: string | null): RoleColor | undefined {
  const role = name === null ? undefined : ownValue(schemeRoleOf, name)
  if (!role || name === null || document.swatches.some(({ id }) => id === name)) return undefined
  if (!document.schemes.some(({ colors }) => colors[role])) return undefined
  const roleColors = Object.fromEntries(
    document.schemes.flatMap(({ id, colors }) => {
      const color = colors[role] ?? colors.foreground
      return color ? [[id, color]] : []
    }),
  )
  return { color: itemAt(Object.values(roleColors), 0), colorRef: null, colorRole: name, roleColors }
}

/** A detail's colour by scheme. Of several schemes a plain colour changes only `scheme`, a role always all of them. */
export function detailPaint(
  document: StyleDocument,
  old: PaintMap | null | undefined,
  value: string,
  scheme?: string,
): PaintMap | undefined {
  const schemes = schemeIds(document)
  const role = roleColor(document, value)
  if (role) {
    return Object.fromEntries(
      schemes.flatMap((id) => {
        const hex = role.roleColors[id]
        return hex ? [[id, { hex, alpha: 1, ref: null, role: value }]] : []
      }),
    )
  }
  const found = styleColorLookup(document, value)
  if (!found) return undefined
  const paint: DetailPaint = { hex: found.color, alpha: 1, ref: found.colorRef, role: null }
  if (scheme && old && schemes.length > 1 && schemes.includes(scheme)) return { ...old, [scheme]: paint }
  return Object.fromEntries(schemes.map((id) => [id, paint]))
}
