/*
 * Turns an install plan into the lines of text that the install sheet lists: the sources, then the
 * styles, then the added files.
 */
import type { PackInstallPlan } from 'renderer/bridge'
import { countLabel } from 'renderer/rules'

interface Destination {
  readonly item: string
  readonly place: string
}

/**
 * A kind without an entry here falls back to `elsewhere`, so an unfamiliar kind still gets a line.
 */
const destinations: Readonly<Record<string, Destination>> = {
  templates: { item: 'template', place: 'the start page' },
  images: { item: 'image', place: 'the editor’s Uploads' },
  typefaces: { item: 'typeface', place: 'the font picker, first' },
  colors: { item: 'color', place: 'the color picker, first' },
}
const elsewhere: Destination = { item: 'item', place: 'the editor’s libraries' }

/** What a pack brings and where it can be found afterwards, one line each. */
export function packContentsSummary({ sources, styles, assets }: PackInstallPlan): readonly string[] {
  // Missing sources or styles add no lines, but the line about files is there in any case.
  return [
    ...(sources ?? []).map(({ kind, items }) => {
      // For `{ kind: 'sounds', items: 2 }` no entry is found, which gives “2 items → the editor’s
      // libraries”.
      const { item, place } = destinations[kind] ?? elsewhere
      return `${countLabel(items, item)} → ${place}`
    }),
    ...(styles ?? []).map(({ title }) => `Style “${title}” → Styles, read-only`),
    `${countLabel(assets?.added, 'file')} added to the workspace, ${assets?.present ?? 0} there already`,
  ]
}
