/*
 * Lists the sections of a style in a fixed order with their texts, and derives a section's title
 * and element id from its `id`.
 */
import type { NotesSection } from 'renderer/bridge'

/** The parts of a style. The first four are what an agent looks for in its sources. */
export const styleSections: readonly {
  readonly id: NotesSection
  readonly title: string
  readonly subtitle: string
}[] = [
  {
    id: 'logo',
    title: 'Logo',
    subtitle: 'How the mark appears, how much room it needs, how small it may get.',
  },
  {
    id: 'colors',
    title: 'Colors',
    subtitle: 'How much of each color a design uses. Drag a color to another row to change it.',
  },
  { id: 'typography', title: 'Typography', subtitle: 'Typefaces and the type scale, as ratios to body text.' },
  {
    id: 'imagery',
    title: 'Imagery',
    subtitle: 'The pictures the style shows and how they look: the prompt for new images.',
  },
  {
    id: 'more',
    title: 'More',
    subtitle: 'Notes that fit no section: tone of voice, layout habits, what to avoid.',
  },
]

/**
 * An id without an entry in the list comes back as its own title, so the result is never
 * undefined.
 */
export const sectionTitle = (section: NotesSection): string =>
  styleSections.find(({ id }) => id === section)?.title ?? section

/**
 * The prefix sets these apart from other ids on the page: `more` becomes `style-section-more`.
 */
export const sectionElementId = (section: NotesSection): string => `style-section-${section}`
