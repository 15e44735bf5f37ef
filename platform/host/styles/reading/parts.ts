/*
 * Lists the parts of a style and tells which of them a document already has something in.
 */
import type { StyleDocument } from 'renderer/bridge'

/** What a style is read into, in this order. */
export const styleParts = ['logo', 'colors', 'typography', 'imagery'] as const
export type StylePart = (typeof styleParts)[number]

const hasPart: Readonly<Record<StylePart, (document: StyleDocument) => boolean>> = {
  logo: ({ logo }) => logo.logos.length > 0,
  colors: ({ swatches }) => swatches.length > 0,
  typography: ({ fonts }) => fonts.length > 0,
  imagery: ({ imagery, graphics }) => imagery !== null || graphics.length > 0,
}

/**
 * Parts with nothing in them are left out of the record, not marked as missing.
 */
export const foundParts = (document: StyleDocument): Readonly<Record<string, string>> =>
  Object.fromEntries(styleParts.flatMap((part) => (hasPart[part](document) ? [[part, 'found']] : [])))
