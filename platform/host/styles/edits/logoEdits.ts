/*
 * Keeps the logos of a style: which file serves which background, which one is primary, and what
 * was measured of its picture. Logos are told apart by file, so adding and replacing both guard
 * against having one file twice. withLogoFacts separately derives from colours and schemes where a
 * logo can be read.
 */
import type { StyleDocument, StyleLogo } from 'renderer/bridge'
import { readsOn, schemeColors, schemeIds } from 'renderer/style/document'
import { Refusal } from '../../Refusal'
import type { MeasuredPicture } from '../pictures'
import { found, refuse } from '../refusals'
import type { HostEditTable } from './HostEditTable'

/** A logo of which nobody has said anything. */
export const plainLogo = {
  backgrounds: [],
  mono: false,
  currentColor: false,
  ink: false,
  size: null,
  clearSpace: null,
  minSize: null,
  usage: '',
  generated: false,
}

export const logoEdits: HostEditTable<'logo' | 'logoPrimary' | 'logoRemove' | 'logoAdd' | 'logoReplace'> = {
  logo: (document, { background, file, primary }) => {
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    return withLogos(document, (logo) => {
      // A background has one logo at a time: it is taken from all of them and given to the meant
      // one. If one logo has light and dark and another is given dark, the first keeps just light.
      const others = logo.backgrounds.filter((scheme) => scheme !== background)
      const isMeant = logo.file === file
      // With the primary flag the meant logo becomes the sole primary; without it the marks stay
      // as they are.
      return {
        ...logo,
        backgrounds: isMeant ? [...others, background] : others,
        primary: primary ? isMeant : logo.primary,
      }
    })
  },
  logoPrimary: (document, { file }) => {
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    return withLogos(document, (logo) => ({ ...logo, primary: logo.file === file }))
  },
  logoRemove: (document, { file }) => {
    const gone = found(document.logo.logos, (logo) => logo.file === file, 'logo')
    // If the primary goes, the first logo left takes over its mark. Removing the last logo leaves
    // an empty list.
    const [first, ...others] = document.logo.logos.filter((logo) => logo !== gone)
    const logos = first ? [gone.primary ? { ...first, primary: true } : first, ...others] : []
    return { ...document, logo: { ...document.logo, logos } }
  },
  logoAdd: (document, { file, kind }, picture) => {
    const { logos } = document.logo
    if (logos.some((logo) => logo.file === file)) return document
    const added: StyleLogo = {
      ...plainLogo,
      file,
      name: nameOfFile(file),
      kind: kind ?? 'combination',
      primary: logos.length === 0,
      ...factsOf(picture),
    }
    // Any logo but a symbol closes this gap, also one added without a kind, since that counts as a
    // combination.
    const gaps = document.gaps.filter(({ id }) => id !== 'logo.wordmark' || added.kind === 'symbol')
    return { ...document, gaps, logo: { ...document.logo, logos: [...logos, added] } }
  },
  logoReplace: (document, { file, next }, picture) => {
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    // A file may replace itself, which just takes over the new measurements.
    if (next !== file && document.logo.logos.some((logo) => logo.file === next))
      throw new Refusal('This file is a logo of the style already.')
    return withLogos(document, (logo) => (logo.file === file ? { ...logo, file: next, ...factsOf(picture) } : logo))
  },
}

/**
 * Both flags are reset before the measurements are spread, so a replaced logo doesn't keep those
 * of its former picture. Without a picture the edit is refused.
 */
const factsOf = (picture: MeasuredPicture | undefined) => ({
  mono: false,
  currentColor: false,
  ...(picture ?? refuse()),
})

/** On which grounds logos can be read: a scheme may still be to come. */
export function withLogoFacts(document: StyleDocument): StyleDocument {
  const schemes = [...new Set(['light', 'dark', ...schemeIds(document)])]
  return withLogos(document, (logo) => {
    // A logo without known colours keeps the readableOn it had.
    const { colors, mono } = logo
    if (!colors) return logo
    const isReadable = (scheme: string) =>
      mono || readsOn(colors, schemeColors(document, scheme).background ?? '#ffffff')
    const readableOn = schemes.filter(isReadable)
    // Stated just where it limits something: readable on light but not on dark gives ['light'], on
    // neither gives an empty list, on both gives undefined.
    return { ...logo, readableOn: readableOn.length < schemes.length ? readableOn : undefined }
  })
}

/** "My logo-2.svg" → "My logo 2". */
const nameOfFile = (file: string) =>
  file
    .slice(file.lastIndexOf('/') + 1)
    .replace(/\.\w+$/, '')
    .replace(/[-_]+/g, ' ')

const withLogos = (document: StyleDocument, change: (logo: StyleLogo) => StyleLogo): StyleDocument => ({
  ...document,
  logo: { ...document.logo, logos: document.logo.logos.map(change) },
})
