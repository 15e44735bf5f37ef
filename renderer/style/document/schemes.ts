import { capitalized } from 'basics/words'
import type { SchemeColorRole, StyleDocument, Swatch } from 'renderer/bridge'

// The colours of a scheme: what a style states, completed so that everything can be painted.

export const schemeRoles = ['background', 'foreground', 'muted', 'accent', 'border'] as const

type SchemeColors = Readonly<Partial<Record<SchemeColorRole, string>>>

const defaultColors: Readonly<Record<string, SchemeColors>> = {
  light: { background: '#ffffff', foreground: '#1c1917', muted: '#77766d', accent: '#1c1917', border: '#dcd6cb' },
  dark: { background: '#1c1917', foreground: '#faf7f1', muted: '#aaa797', accent: '#faf7f1', border: '#49473d' },
}

const usualScheme = 'light'

/** A style without schemes has one, the light one. */
export const schemeIds = (document: StyleDocument | null | undefined): readonly string[] =>
  document?.schemes.length ? document.schemes.map(({ id }) => id) : [usualScheme]

/** The scheme that one has chosen to see, where the style has it. */
export function shownScheme(document: StyleDocument | null | undefined, chosen: string): string {
  const schemes = document?.schemes ?? []
  return schemes.some(({ id }) => id === chosen) ? chosen : (schemes[0]?.id ?? usualScheme)
}

export const schemeLabel = (scheme: string) => (scheme === 'light' ? 'Light' : 'Dark')

export const schemeRequestedNote = 'Made on request, not from a source'

export const schemeRequested = (document: StyleDocument, scheme: string): boolean =>
  !!document.schemes.find(({ id }) => id === scheme)?.requested

export function schemeColors(document: StyleDocument, scheme: string): SchemeColors {
  const stated = document.schemes.find(({ id }) => id === scheme)?.colors ?? {}
  const { foreground } = stated
  return {
    ...defaultColors[scheme],
    ...(foreground && {
      muted: `color-mix(in srgb, ${foreground} 55%, transparent)`,
      border: `color-mix(in srgb, ${foreground} 20%, transparent)`,
      accent: foreground,
    }),
    ...stated,
  }
}

/** The scheme's colours as `--sc-<role>`, for everything that is drawn in it. */
export const schemeVariables = (document: StyleDocument, scheme: string): Record<`--sc-${string}`, string> =>
  Object.fromEntries(Object.entries(schemeColors(document, scheme)).map(([role, color]) => [`--sc-${role}`, color]))

/** `<ramp>.<step>`, or the ramp alone for a single colour. */
export const swatchId = (ramp: string, step: string) => (step ? `${ramp}.${step}` : ramp)

/** Those that defaults may be taken from. */
export const activeSwatches = ({ swatches }: StyleDocument): readonly Swatch[] =>
  swatches.filter(({ status }) => !status)

export const swatchOfRole = (document: StyleDocument, scheme: string, role: string): Swatch | undefined =>
  activeSwatches(document).find(({ roles }) => roles.some((filled) => filled.scheme === scheme && filled.role === role))

export const swatchIdOfHex = (document: StyleDocument, hex: string | null | undefined): string | undefined =>
  activeSwatches(document).find((swatch) => swatch.hex === hex)?.id

const textColorRoles: Readonly<Record<string, string>> = { foreground: 'Text', muted: 'Muted', accent: 'Accent' }

export const textColorRoleLabel = (role: string): string => textColorRoles[role] ?? capitalized(role)
