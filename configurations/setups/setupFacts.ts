import { ownValue } from 'basics/records'

/** What is known of a kind of design wherever it is met: by the window, by the rules and by the host. */
interface SetupFacts {
  /** Pages to look at, a film with a timeline, or one picture that is improved. */
  readonly kind: 'design' | 'film' | 'photo'
  /** The short name, which replays and error texts use. */
  readonly letter: string
  /** What is made with it, in one or two words. */
  readonly label: string
  /** Where all that is made with it is of one type. */
  readonly designType?: 'photo' | 'deck' | 'video' | 'product' | 'print'
  /** The agent makes one page at first, on which the others will be based. */
  readonly buildsOnFirstPage?: true
}

const facts = {
  'vertical-stack': { kind: 'design', letter: 'V', label: 'Post' },
  filmstrip: { kind: 'design', letter: 'F', label: 'Carousel', buildsOnFirstPage: true },
  'slide-deck': { kind: 'design', letter: 'K', label: 'Deck', designType: 'deck', buildsOnFirstPage: true },
  'store-listing': { kind: 'design', letter: 'A', label: 'Store listing' },
  'horizontal-stack': { kind: 'design', letter: 'H', label: 'Post' },
  'two-sides': { kind: 'design', letter: 'B', label: 'Print', designType: 'print' },
  'video-timeline': { kind: 'film', letter: 'T', label: 'Video', designType: 'video' },
  'product-mockup': { kind: 'design', letter: 'M', label: 'Mockup', designType: 'product' },
  'multi-resolution': { kind: 'design', letter: 'R', label: 'Formats', buildsOnFirstPage: true },
  'video-scenes': { kind: 'film', letter: 'S', label: 'Video', designType: 'video' },
  'photo-editor': { kind: 'photo', letter: 'P', label: 'Photo', designType: 'photo' },
} satisfies Readonly<Record<string, SetupFacts>>

/** The editor setups that a design can be edited in. */
export type SetupId = keyof typeof facts

export const setupFacts: Readonly<Record<SetupId, SetupFacts>> = facts

/** In the order in which they are offered. */
export const setupIds = Object.keys(facts) as readonly SetupId[]

/** The short names of the setups. */
export const setupLetterCodes: Readonly<Record<string, SetupId>> = Object.fromEntries(
  setupIds.map((id) => [setupFacts[id].letter, id]),
)

export const isSetupId = (value: unknown): value is SetupId => (setupIds as readonly unknown[]).includes(value)

/** The setup that an id or a letter code names. */
export function setupIdOf(value: string): SetupId | undefined {
  if (isSetupId(value)) return value
  return ownValue(setupLetterCodes, value)
}

/** Nothing for a design that has no setup yet, or one that this version doesn't know. */
export const setupFactsOf = (config: { readonly setup: string } | null | undefined): SetupFacts | undefined =>
  isSetupId(config?.setup) ? setupFacts[config.setup] : undefined
