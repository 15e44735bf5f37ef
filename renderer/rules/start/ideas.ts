/*
 * Holds the start page's idea cards and works out which filters stand above them and in what order
 * the cards come. The cards are a fixed list; ideasFor only reorders it, while ideaCategories
 * builds the filters from the installed packs. A card's `category` ties the two together: it is
 * matched against the person's use cases, and its three values are also filter labels.
 */
import type { PackSummary } from 'renderer/bridge'

export type IdeaId = 'social' | 'book' | 'deck' | 'card' | 'listing' | 'poster'

/** A card of the start page that fills the composer. */
export interface IdeaTemplate {
  readonly id: IdeaId
  readonly title: string
  readonly prompt: string
  readonly setup: string
  /**
   * ideasFor looks for this exact text inside each use case, capitals included: "Social posts"
   * would match "Social", "social posts" would not. A new value also needs adding to the list in
   * ideaCategories to get a filter.
   */
  readonly category: 'Print' | 'Social' | 'More'
  /** Which drawing the card carries, with `words` in it. */
  readonly art: IdeaId
  readonly words: string
}

/**
 * The order here counts: it is the order shown when no use case matches, and the order within each
 * half that ideasFor makes.
 */
export const ideaTemplates: readonly IdeaTemplate[] = [
  {
    id: 'social',
    title: 'Launch something good',
    prompt:
      'Design a social post that announces the launch of our new product. Ask me what it is and who it is for before you start.',
    setup: 'vertical-stack',
    category: 'Social',
    art: 'social',
    words: 'Out now',
  },
  {
    id: 'book',
    title: 'Make a photo book',
    prompt:
      'Lay out a photo book from my pictures, with quiet pages and short captions. Help me choose an order that tells the story.',
    setup: 'filmstrip',
    category: 'Print',
    art: 'book',
    words: 'That summer',
  },
  {
    id: 'deck',
    title: 'Present an idea',
    prompt:
      'Build a short presentation that makes the case for an idea in ten slides. Ask me about the idea, the audience and the decision I need.',
    setup: 'slide-deck',
    category: 'More',
    art: 'deck',
    words: 'What if?',
  },
  {
    id: 'card',
    title: 'Send something thoughtful',
    prompt: 'Design a folded greeting card for someone I care about. Help me find the right words for the inside.',
    setup: 'two-sides',
    category: 'Print',
    art: 'card',
    words: 'For you',
  },
  {
    id: 'listing',
    title: 'Give your app a first impression',
    prompt:
      'Create store screenshots for my app, each with one clear promise. Ask me for the screens and what people love about it.',
    setup: 'store-listing',
    category: 'Social',
    art: 'listing',
    words: 'Say hello',
  },
  {
    id: 'poster',
    title: 'Make an announcement',
    prompt: 'Design a poster that can be read from across the street. Ask me what it announces, when and where.',
    setup: 'vertical-stack',
    category: 'Print',
    art: 'poster',
    words: 'Save the date',
  },
]

interface IdeaCategory {
  /**
   * A pack's key is prefixed with "pack:", so a pack whose id happened to be "Print" would not
   * collide with the plain filter of that key.
   */
  readonly key: string
  readonly label: string
  readonly pack?: true
}

const plain = (label: string): IdeaCategory => ({ key: label, label })

/** The filters above the ideas; each pack with templates brings its own. */
export const ideaCategories = (packs: readonly PackSummary[]): readonly [IdeaCategory, ...IdeaCategory[]] => [
  plain('For you'),
  ...packs
    .filter(({ templates }) => templates?.length)
    .map(({ id, title }): IdeaCategory => ({ key: `pack:${id}`, label: title, pack: true })),
  ...['Print', 'Social', 'More'].map(plain),
]

/** Ideas that suit what the person said they make come first. */
export const ideasFor = (useCases: readonly string[] | null | undefined): readonly IdeaTemplate[] => {
  // With ["Print"] the book, card and poster come first, then the social post, deck and listing.
  // Without use cases nothing suits, so the second filter returns the whole list unchanged.
  const suits = ({ category }: IdeaTemplate) => !!useCases?.some((useCase) => useCase.includes(category))
  return [...ideaTemplates.filter(suits), ...ideaTemplates.filter((idea) => !suits(idea))]
}
