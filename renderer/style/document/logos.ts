import type { LogoKind, StyleDocument, StyleLogo } from 'renderer/bridge'
import { schemeIds } from './schemes'

export const logoReadableOn = ({ readableOn }: StyleLogo, scheme: string): boolean =>
  !readableOn || readableOn.includes(scheme)

/** Times the body text: the height that a logo is shown in when it states none. */
export const logoSize = ({ size, kind }: Pick<StyleLogo, 'size' | 'kind'>): number =>
  size ?? (kind === 'symbol' ? 2 : 1.6)

export const primaryLogo = ({ logo: { logos } }: StyleDocument): StyleLogo | undefined =>
  logos.find(({ primary }) => primary) ?? logos[0]

export function logoForScheme(document: StyleDocument, scheme: string): StyleLogo | undefined {
  const { logos } = document.logo
  const made = logos.find(({ backgrounds }) => backgrounds.includes(scheme))
  const main = primaryLogo(document)
  if (made || !main || logoReadableOn(main, scheme)) return made ?? main
  return logos.find((logo) => logo.kind === main.kind && logoReadableOn(logo, scheme)) ?? main
}

/** The scheme in which a logo is best looked at: the shown one where it can be read there. */
export function logoScheme(document: StyleDocument, logo: StyleLogo, shownScheme: string): string {
  if (logo.backgrounds.includes(shownScheme) || logoReadableOn(logo, shownScheme)) return shownScheme
  const schemes = schemeIds(document)
  return (
    schemes.find((scheme) => logo.backgrounds.includes(scheme)) ??
    schemes.find((scheme) => logoReadableOn(logo, scheme)) ??
    shownScheme
  )
}

export function logoKindFromAspect(aspect: number): LogoKind {
  if (aspect >= 2.5) return 'wordmark'
  return aspect <= 1.25 ? 'symbol' : 'combination'
}

export const logoKindLabels: Readonly<Record<LogoKind, string>> = {
  wordmark: 'Wordmark',
  symbol: 'Symbol',
  combination: 'Combination mark',
  monogram: 'Monogram',
  lockup: 'Lockup',
}

/** A file that is named by a hash tells nothing; its kind does. */
export const logoName = ({ name, kind }: Pick<StyleLogo, 'name' | 'kind'>): string =>
  /^[\da-f]{8,}$/i.test(name.trim()) ? (logoKindLabels[kind] ?? 'Logo') : name
