/*
 * Decides which groups of detail rows a text role gets: those usual for its id, and those for
 * which it already holds details.
 */
import type { TextStyle } from 'renderer/bridge'

type DetailSection = 'writing' | 'link' | 'list' | 'surface' | 'runs'

const sectionsOfRole: Readonly<Record<string, readonly DetailSection[]>> = {
  display: ['writing'],
  heading: ['writing'],
  body: ['link', 'list'],
  eyebrow: ['surface'],
  quote: ['link'],
  lead: ['link'],
  small: ['link', 'surface'],
}

/** The details that mean something for a text role, and those that it has. */
export function detailSections({ id, details }: Pick<TextStyle, 'id' | 'details'>): readonly DetailSection[] {
  // An id that is not in the table gets surface and runs.
  const usual = sectionsOfRole[id] ?? ['surface', 'runs']
  const all: readonly DetailSection[] = ['writing', 'link', 'list', 'surface', 'runs']
  // Filtering the full list fixes the order: a heading that also has a link gives writing, then
  // link.
  return all.filter((section) => usual.includes(section) || details?.[section])
}
