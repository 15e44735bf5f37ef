import type { StyleDocument } from 'renderer/bridge'

/** What a style is read into, in this order. */
export const styleParts = ['logo', 'colors', 'typography', 'imagery'] as const
export type StylePart = (typeof styleParts)[number]

const fieldsOfPart = {
  logo: ['logo'],
  colors: ['swatches', 'schemes', 'colorUse'],
  typography: [
    'fonts',
    'textStyles',
    'highlights',
    'generalHighlight',
    'cta',
    'ctaIcons',
    'pairings',
    'pairingsStated',
    'strokes',
  ],
  imagery: ['imagery', 'graphics'],
} as const satisfies Readonly<Record<StylePart, readonly (keyof StyleDocument)[]>>

const hasPart: Readonly<Record<StylePart, (document: StyleDocument) => boolean>> = {
  logo: ({ logo }) => logo.logos.length > 0,
  colors: ({ swatches }) => swatches.length > 0,
  typography: ({ fonts }) => fonts.length > 0,
  imagery: ({ imagery, graphics }) => imagery !== null || graphics.length > 0,
}

export const foundParts = (document: StyleDocument): Readonly<Record<string, string>> =>
  Object.fromEntries(styleParts.flatMap((part) => (hasPart[part](document) ? [[part, 'found']] : [])))

/** A part of another style for one that doesn't have it yet. */
export const withPartOf = (document: StyleDocument, sample: StyleDocument, part: StylePart): StyleDocument =>
  hasPart[part](document)
    ? document
    : { ...document, ...Object.fromEntries(fieldsOfPart[part].map((field) => [field, sample[field]])) }
