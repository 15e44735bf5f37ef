import type { StyleFont } from 'renderer/bridge'

// How samples of a style name its typefaces.

/** The family under which the files of a face are registered in the window. */
export const styleFontFace = (styleId: string, face: string): string => `style-${styleId}-${face}`

interface FallBack {
  readonly missing?: boolean | null
  /** An installed family that stands in. */
  readonly local?: string | null
  readonly family?: string | null
}

export function styleFontStack(styleId: string, face: string, { missing, local, family }: FallBack): string {
  const own = JSON.stringify(styleFontFace(styleId, face))
  if (missing) return `${own}, "Helvetica", "Arial", sans-serif`
  const fallBack = local || family
  return fallBack ? `${own}, ${JSON.stringify(fallBack)}, sans-serif` : `${own}, sans-serif`
}

/** The stack of a face among a style's fonts. `family` is what the element itself names. */
export function faceFontStack(
  styleId: string,
  fonts: readonly StyleFont[] | undefined,
  face: string,
  family?: string | null,
): string {
  const font = fonts?.find((candidate) => candidate.face === face)
  return styleFontStack(styleId, face, {
    missing: font?.missing,
    local: font?.local,
    family: family === undefined ? font?.family : family,
  })
}

/** What a missing font is seen in when nothing else is named. */
export const missingFontShownIn = (): string =>
  /mac/i.test(globalThis.navigator?.platform ?? '') ? 'Helvetica' : 'Arial'
