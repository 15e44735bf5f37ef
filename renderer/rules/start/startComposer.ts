/**
 * Supplies the start composer's modes and texts. CreateMode is derived from the list of modes, so
 * adding one there widens the type as well, and nextPrompt builds its question from the mode's own
 * name.
 */
export const createModes = ['Design', 'Style'] as const
export type CreateMode = (typeof createModes)[number]

/**
 * The mode is lowered to fit inside the sentence: "Design" gives "What’s your next design?".
 */
export const nextPrompt = (mode: CreateMode): string => `What’s your next ${mode.toLowerCase()}?`

export const composerPlaceholder = 'Describe what you would like to do…'
export const styleComposerPlaceholder = 'Which style? Paste a website or describe what you’re attaching…'

/** Briefs that the empty composer types one after the other. */
export const examplePrompts: readonly string[] = [
  'An Instagram carousel, five cards, on how we roast our coffee…',
  'A pitch deck for a bike-sharing start-up, twelve slides, calm and confident…',
  'Business cards for an architecture studio, letterpress on grey board…',
  'App Store screenshots for a sleep tracker, dark, one promise each…',
  'A poster for a jazz night on 12 June, big type, two colours…',
  'A YouTube thumbnail: I lived on a boat for a year…',
  'A product video for a desk lamp, fifteen seconds, for Reels…',
  'A LinkedIn banner for a climate analyst who speaks at events…',
]
