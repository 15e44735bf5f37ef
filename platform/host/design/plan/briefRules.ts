/*
 * Maps the words of a message to a setup, a number of pages, a paper and a purpose. The rows are
 * tried from top to bottom, so their order is part of their meaning, and the last one has an empty
 * pattern that matches every text, so that a search for the first match can't come back empty. The
 * campaign's artboards take their purposes from a table of their own, which shares two constants
 * with the rows.
 */
import type { PageSize, SetupId } from 'configurations'
import type { Paper } from './paper'

/** What the words of a message lead to. The first row whose words occur wins. */
export interface BriefRule {
  readonly words: RegExp
  readonly setup: SetupId
  readonly pages: number
  /** Where it isn't the setup's own. */
  readonly size?: PageSize
  /** What gets printed, and is to fit its frame, envelope or wallet. */
  readonly paper?: Paper
  readonly designType: string
  /**
   * Left out where a row names no job of its own, as for carousels, stories and flyers.
   */
  readonly jobId?: string
  readonly purpose: string
}

/**
 * Takes alternatives in regex syntax and matches them as whole words only. The lookarounds count
 * umlauts as letters, which \b doesn't. So "Speisekarte" misses the row for "karten?" and gets to
 * the one for menus. Without the g flag, test keeps no position between calls.
 */
const anyOf = (words: string) => new RegExp(`(?<![\\p{L}\\d])(?:${words})(?![\\p{L}\\d])`, 'iu')

/**
 * Shared by the carousels, the fallback row and the Portrait artboard: a change here moves all
 * three.
 */
const instagramPost = 'placement:ig-grid'
const story = 'placement:meta-story'
export const appIcon = 'category:app/icon'

/**
 * Put narrower words above wider ones. "Business cards" has to meet its own row before "cards?",
 * and "a story video" becomes a video-timeline with 1 page because videos stand above stories.
 * Paper is width, then height: 88.9 by 50.8 for the landscape business card, 105 by 148 for the
 * portrait card.
 */
export const briefRules: readonly BriefRule[] = [
  {
    words: anyOf('app store|play store|screenshots?|listing'),
    setup: 'store-listing',
    pages: 3,
    designType: 'image',
    jobId: 'app-store-screenshots-iphone-6-9',
    purpose: 'category:app/store',
  },
  {
    words: anyOf('(?:app[ -]?)?icons?'),
    setup: 'vertical-stack',
    pages: 1,
    size: { width: 1024, height: 1024 },
    designType: 'image',
    jobId: 'app-icon-apple-platforms',
    purpose: appIcon,
  },
  {
    words: anyOf('t-?shirts?|shirts?|mock-?ups?'),
    setup: 'product-mockup',
    pages: 2,
    designType: 'product',
    jobId: 't-shirt',
    purpose: 'none',
  },
  // Before the cards, of which some carousels are made.
  { words: anyOf('carousels?|karussells?'), setup: 'filmstrip', pages: 4, designType: 'image', purpose: instagramPost },
  {
    words: anyOf('photo ?(?:books?|albums?)|foto(?:buch|bücher|album|alben)'),
    setup: 'filmstrip',
    pages: 4,
    designType: 'print',
    jobId: 'photo-book-landscape',
    paper: [279.4, 215.9],
    purpose: 'category:print',
  },
  ...(
    [
      ['business cards?|visitenkarten?', 'business-card-landscape', [88.9, 50.8]],
      ['invitations?|einladung(?:en)?', 'invitation-portrait', [127, 178]],
      ['postcards?|postkarten?', 'postcard-landscape', [148, 105]],
      ['bookmarks?|lesezeichen', 'bookmark', [50.8, 152.4]],
      ['cards?|karten?', 'card-portrait', [105, 148]],
    ] as const
  ).map(
    ([words, jobId, paper]): BriefRule => ({
      words: anyOf(words),
      setup: 'two-sides',
      pages: 2,
      designType: 'print',
      jobId,
      paper,
      purpose: 'category:print',
    }),
  ),
  {
    words: anyOf('slides?|decks?|presentations?|folien|präsentation(?:en)?'),
    setup: 'slide-deck',
    pages: 5,
    designType: 'deck',
    jobId: 'presentation',
    purpose: 'category:presentations',
  },
  {
    words: anyOf('campaigns?|kampagnen?|formats?|formate|sizes'),
    setup: 'multi-resolution',
    pages: 4,
    designType: 'image',
    jobId: 'campaign-set',
    purpose: 'category:social-media/post',
  },
  {
    words: anyOf('scenes|storyboards?'),
    setup: 'video-scenes',
    pages: 3,
    designType: 'video',
    purpose: 'category:social-media/short-video',
  },
  {
    words: anyOf('videos?|reels?|clips?|animations?'),
    setup: 'video-timeline',
    pages: 1,
    designType: 'video',
    jobId: 'instagram-reel',
    purpose: 'placement:meta-vertical',
  },
  { words: anyOf('story|stories'), setup: 'horizontal-stack', pages: 3, designType: 'image', purpose: story },
  {
    words: anyOf('posters?|plakate?'),
    setup: 'vertical-stack',
    pages: 1,
    designType: 'print',
    jobId: 'poster-portrait-a2',
    paper: [420, 594],
    purpose: 'category:print',
  },
  {
    words: anyOf('flyers?|menus?|speisekarten?'),
    setup: 'vertical-stack',
    pages: 1,
    designType: 'print',
    paper: [148, 210],
    purpose: 'category:print',
  },
  {
    words: /(?:)/,
    setup: 'vertical-stack',
    pages: 1,
    designType: 'image',
    jobId: 'instagram-post-4-5',
    purpose: instagramPost,
  },
]

/** The campaign's formats each have a purpose of their own. */
export const artboardPurposes: Readonly<Record<string, string>> = {
  Portrait: instagramPost,
  Story: story,
  Banner: 'placement:x-header',
  Pin: 'placement:pinterest-pin',
}
