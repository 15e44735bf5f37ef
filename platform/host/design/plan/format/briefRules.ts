import type { PageSize, SetupId } from 'configurations'
import { anyOf } from '../brief/briefText'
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
  readonly jobId?: string
  readonly purpose: string
}

const instagramPost = 'placement:ig-grid'
const story = 'placement:meta-story'
export const appIcon = 'category:app/icon'

export const briefRules: readonly BriefRule[] = [
  {
    words: anyOf('app[ -]?store|play[ -]?store|screenshots?|listing'),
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
    words: anyOf('t-?shirts?|shirts?|hoodies?|sweatshirts?|tote bags?|jutebeutel|mock-?ups?'),
    setup: 'product-mockup',
    pages: 2,
    designType: 'product',
    jobId: 't-shirt',
    purpose: 'none',
  },
  // Places that have a size of their own.
  ...(
    [
      ['(?:you ?tube|video)[ -]thumbnails?|thumbnails?', 'youtube-thumbnail', 1280, 720, 'youtube-thumbnail'],
      ['you ?tube[ -](?:channel )?(?:banners?|covers?|headers?)', 'youtube-banner', 2048, 1152, 'yt-banner'],
      [
        'linked ?in[ -](?:profile |page |company )?(?:banners?|covers?|headers?|backgrounds?)',
        'linkedin-background-photo',
        1584,
        396,
        'linkedin-cover',
      ],
      ['linked ?in[ -]posts?', 'linkedin-post', 1200, 1200, 'linkedin-feed'],
      [
        'facebook[ -](?:page |event )?(?:banners?|covers?|headers?)',
        'facebook-cover-landscape',
        851,
        315,
        'facebook-cover',
      ],
      [
        '(?:facebook|fb)[ -](?:posts?|ads?)|ads? (?:for|on) facebook',
        'facebook-post-landscape',
        1200,
        630,
        'facebook-feed',
      ],
      ['(?:twitter|x)[ -](?:banners?|covers?|headers?)|banners?', 'twitter-x-header', 1500, 500, 'x-header'],
      ['(?:twitter|x)[ -]posts?|tweets?', 'twitter-x-post', 1600, 900, 'x-timeline'],
      ['(?:pinterest )?pins?', 'pinterest-pin-2-3', 1000, 1500, 'pinterest-pin'],
      ['podcast[ -](?:covers?|art\\w*)', 'podcast-cover', 3000, 3000, 'podcast-cover'],
    ] as const
  ).map(
    ([words, jobId, width, height, placement]): BriefRule => ({
      words: anyOf(words),
      setup: 'vertical-stack',
      pages: 1,
      size: { width, height },
      designType: 'image',
      jobId,
      purpose: `placement:${placement}`,
    }),
  ),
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
      [
        'invitations?|(?<!(?:to|we|and|i|will|let’s) )invites?(?! (?:people|everyone|everybody|all|you|them|our|the|my|friends|customers|guests)(?!\\p{L}))|\\p{L}*einladung(?:en|s\\p{L}+)?',
        'invitation-portrait',
        [127, 178],
      ],
      ['postcards?|postkarten?', 'postcard-landscape', [148, 105]],
      ['bookmarks?|lesezeichen', 'bookmark', [50.8, 152.4]],
      ['(?:gift )?vouchers?|gift (?:cards?|certificates?)|gutscheine?', 'gift-certificate-landscape', [210, 99]],
      ['cards?|(?!speise|mittags|abend|tages|getränke|wein|land|eintritts)\\p{L}*karten?', 'card-portrait', [105, 148]],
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
    words: anyOf(
      'slides?|(?<!on )decks?|presentations?|referate?|(?:my|our|a|the) keynotes?|keynotes? (?:about|on|for)|speaker notes|folien|präsentation(?:en)?',
    ),
    setup: 'slide-deck',
    pages: 5,
    designType: 'deck',
    jobId: 'presentation',
    purpose: 'category:presentations',
  },
  {
    words: anyOf('campaigns?|kampagnen?|formats|formate|sizes'),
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
    words: anyOf(
      '\\p{L}*videos?|reels?|clips?|animations?|teasers?|trailers?|spots?|commercials?|films?|\\p{L}*filme?|tik ?toks?',
    ),
    setup: 'video-timeline',
    pages: 1,
    designType: 'video',
    jobId: 'instagram-reel',
    purpose: 'placement:meta-vertical',
  },
  { words: anyOf('story|stories'), setup: 'horizontal-stack', pages: 3, designType: 'image', purpose: story },
  {
    words: anyOf('posters?|postr|plakt|\\p{L}*plakate?|placards?|affiches?|carteles?|cartel|p[óo]ster|locandin[ae]'),
    setup: 'vertical-stack',
    pages: 1,
    designType: 'print',
    jobId: 'poster-portrait-a2',
    paper: [420, 594],
    purpose: 'category:print',
  },
  ...(
    [
      [
        '\\p{L}*flyers?|flier|flyr|leaflets?|handouts?|menus?|(?:speise|mittags|abend|tages|getränke|wein)karten?|price ?lists?|preislisten?|timetables?|schedules?|(?:zeit|stunden|wochen|fahr|kurs)pl[aä]ne?|programmes?|programs?|programme?',
        [148, 210],
      ],
      ['certificates?|urkunden?|diplomas?', [297, 210]],
      ['letterheads?|briefpapier|briefbögen', [210, 297], 'letterhead-a4'],
      ['stickers?|labels?|aufkleber|etiketten?', [50, 50], 'sticker-square'],
      ['signs?|signage|schilder|schild|notices?|aush(?:ang|änge)', [210, 297]],
    ] as const
  ).map(
    ([words, paper, jobId]): BriefRule => ({
      words: anyOf(words),
      setup: 'vertical-stack',
      pages: 1,
      designType: 'print',
      jobId,
      paper,
      purpose: 'category:print',
    }),
  ),
  {
    words: anyOf('whats ?app'),
    setup: 'vertical-stack',
    pages: 1,
    size: { width: 1080, height: 1080 },
    designType: 'image',
    purpose: 'category:social-media/post',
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
