import { colorDistance, contrast } from 'basics/colors'
import type { LogoKind, StyleDocument, StyleLogo } from 'renderer/bridge'
import { schemeColors, schemeIds } from './schemes'

// Which logo stands on a ground, and how it is drawn there. A style's page, its designs and the lists of styles all read it here.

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

/** What a colour needs to be told from its ground: orange shines on white, while green is lost on black. */
const enoughOn = (ground: string) => (contrast(ground, '#ffffff') > 4.5 ? 3 : 2.3)

/** Whether all of a logo can be told from a ground that it meets in these colours. */
export const readsOn = ([leading, ...others]: readonly string[], ground: string): boolean =>
  (!leading || contrast(leading, ground) > enoughOn(ground)) &&
  others.every((color) => contrast(color, ground) > 1.5 || colorDistance(color, ground) > 160)

/** How a logo is drawn on a ground: as it is, unless this says otherwise. */
export interface LogoLook {
  /** All of its shape is painted in this. */
  readonly ink?: string
  /** It stands on a plate of this colour, since the ground would swallow a part of it. */
  readonly plate?: string
}

type LogoPaint = Pick<StyleLogo, 'colors' | 'mono' | 'currentColor' | 'ink'>

const plates = ['#ffffff', '#16151a'] as const

/** The first ground on which a logo with these colours can be read, among those of its style if possible. */
export const plateFor = (colors: readonly string[], grounds: readonly string[] = []): string =>
  [...grounds, ...plates].find((plate) => readsOn(colors, plate)) ?? plates[0]

/** One in a single colour keeps it where it can be read, and else takes that of the text. `grounds` are those of its style. */
export function logoLook(
  { colors, mono, currentColor, ink }: LogoPaint,
  ground: string,
  text: string,
  grounds: readonly string[] = [],
): LogoLook {
  if (ink || currentColor || (mono && !colors?.length)) return { ink: text }
  const isClear = !colors || readsOn(colors, ground)
  if (mono) return { ink: (isClear && colors?.[0]) || text }
  return isClear ? {} : { plate: plateFor(colors, grounds) }
}

/** How a logo is drawn in one of its style's schemes. */
export function logoInScheme(document: StyleDocument, logo: StyleLogo, scheme: string): LogoLook {
  const { background = '#ffffff', foreground = '#000000' } = schemeColors(document, scheme)
  const look = logoLook(logo, background, foreground, groundsOf(document))
  // Of logos from before only the schemes are known in which they can be read.
  const better = logo.colors || look.ink ? scheme : logoScheme(document, logo, scheme)
  return better === scheme ? look : { plate: schemeColors(document, better).background }
}

/** How a logo is drawn in lists, which show it on paper: in the colour of the text around, or as it is, perhaps on a plate. */
export function logoOnPaper(logo: LogoPaint): { readonly takesText: boolean; readonly plate?: string } {
  const { ink, plate } = logoLook(logo, '#f5f1f0', 'text')
  return { takesText: ink === 'text', plate }
}

/** What a style's logos usually stand on. */
export const groundsOf = (document: StyleDocument): readonly string[] =>
  schemeIds(document).flatMap((id) => schemeColors(document, id).background ?? [])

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
