/*
 * Builds the record of a new style with nothing in it yet except the drawings on offer for strokes
 * and call-to-action icons.
 */
import { randomUUID } from 'node:crypto'
import type { StyleDocument } from 'renderer/bridge'
import type { StoredStyle } from '../store/records'
import { offeredIcons, offeredStrokes } from '../styles/offeredDrawings'

/**
 * Each new style gets this same object, so a change must build a new document instead of writing
 * into this one.
 */
const emptyDocument: StyleDocument = {
  swatches: [],
  schemes: [],
  colorUse: {},
  colorUseStated: [],
  textStyles: [],
  fonts: [],
  missingFonts: [],
  logo: { logos: [] },
  graphics: [],
  imagery: null,
  highlights: [],
  generalHighlight: null,
  cta: { primary: null, secondary: null },
  ctaIcons: offeredIcons,
  pairings: [],
  pairingsStated: false,
  gaps: [],
  strokes: offeredStrokes,
}

/** A style that has not really started: sources come by its conversation. */
export function emptyStyle(name: string): StoredStyle {
  const now = Date.now()
  return { id: randomUUID(), name, createdAt: now, updatedAt: now, document: emptyDocument }
}
