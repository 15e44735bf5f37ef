import type { PageSize, SetupId } from 'configurations'
import { anyOf } from '../brief/briefText'
import type { Paper } from './sizedPage'

/** What the words of a message lead to. */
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
export const letterheadJob = 'letterhead-a4'
const shortVideo = 'category:social-media/short-video'

type Rest = Omit<BriefRule, 'words'>
const rule = (words: string, rest: Rest): BriefRule => ({ words: anyOf(words), ...rest })
const shown = (words: string, purpose: string, jobId: string, width: number, height: number): BriefRule =>
  rule(words, { setup: 'vertical-stack', pages: 1, size: { width, height }, designType: 'image', jobId, purpose })
const printed = (words: string, paper: Paper, jobId?: string, setup: SetupId = 'vertical-stack'): BriefRule => {
  const pages = { 'two-sides': 2, filmstrip: 4 }[setup as string] ?? 1
  return rule(words, { setup, pages, designType: 'print', jobId, paper, purpose: 'category:print' })
}

export const campaignRule = rule('campaigns?|formats|sizes|kampagnen?|formate', {
  setup: 'multi-resolution',
  pages: 4,
  designType: 'image',
  jobId: 'campaign-set',
  purpose: 'category:social-media/post',
})

export const filmRule = rule(
  '\\p{L}*videos?|reels?|clips?|animations?|teasers?|trailers?|spots?|commercials?|films?|opening titles|tik ?toks?|\\p{L}*filme?|\\p{L}+spots?',
  {
    setup: 'video-timeline',
    pages: 1,
    designType: 'video',
    jobId: 'instagram-reel',
    purpose: 'placement:meta-vertical',
  },
)

const deck: Rest = {
  setup: 'slide-deck',
  pages: 5,
  designType: 'deck',
  jobId: 'presentation',
  purpose: 'category:presentations',
}

/** Anything else, whatever it is called. */
export const usualRule = rule(
  '(?:social |instagram |insta )?posts?|graphics?|adverts?|ads?|announcements?|infographics?|logos?(?= (?:for|für) )|collages?|quotes?|save[ -]the[ -]dates?|(?:book )?covers?|beitr(?:ag|äge)|\\p{L}*anzeigen?|werbung|infografik(?:en)?|zitate?|buchcover',
  { setup: 'vertical-stack', pages: 1, designType: 'image', jobId: 'instagram-post-4-5', purpose: instagramPost },
)

/** What designs are called, English before German. The first row whose words occur wins. */
export const briefRules: readonly BriefRule[] = [
  rule(
    '(?:app|play)[ -]?store(?:[ -]\\p{L}+)?|(?:store )?screenshots?|store[ -](?:pictures|images|bilder)|(?:store[ -])?listing',
    {
      setup: 'store-listing',
      pages: 3,
      designType: 'image',
      jobId: 'app-store-screenshots-iphone-6-9',
      purpose: 'category:app/store',
    },
  ),
  shown('(?:app[ -]?)?icons?', appIcon, 'app-icon-apple-platforms', 1024, 1024),
  rule(
    '[\\p{L}-]*shirts?|tees|tee(?= for )|hoodies?|aprons?|schürzen?|tote bags?|mock-?ups?|(?:jute|stoff)(?:beutel|taschen?)',
    {
      setup: 'product-mockup',
      pages: 2,
      designType: 'product',
      jobId: 't-shirt',
      purpose: 'none',
    },
  ),
  // Places that have a size of their own.
  shown('(?:you ?tube |video )?thumbnails?', 'placement:youtube-thumbnail', 'youtube-thumbnail', 1280, 720),
  shown('you ?tube (?:channel )?(?:banners?|covers?|headers?)', 'placement:yt-banner', 'youtube-banner', 2048, 1152),
  shown(
    'linked ?in (?:profile |page |company )?(?:banners?|covers?|headers?|backgrounds?)',
    'placement:linkedin-cover',
    'linkedin-background-photo',
    1584,
    396,
  ),
  shown('linked ?in[ -]posts?', 'placement:linkedin-feed', 'linkedin-post', 1200, 1200),
  shown(
    'facebook (?:page |event )?(?:banners?|covers?|headers?)',
    'placement:facebook-cover',
    'facebook-cover-landscape',
    851,
    315,
  ),
  shown('facebook (?:posts?|ads?)', 'placement:facebook-feed', 'facebook-post-landscape', 1200, 630),
  shown('(?:twitter |x |web )?(?:banners?|headers?)', 'placement:x-header', 'twitter-x-header', 1500, 500),
  shown('(?:twitter|x) posts?|tweets?', 'placement:x-timeline', 'twitter-x-post', 1600, 900),
  shown('(?:pinterest )?pins?', 'placement:pinterest-pin', 'pinterest-pin-2-3', 1000, 1500),
  shown('podcast[ -](?:covers?|art\\w*)', 'placement:podcast-cover', 'podcast-cover', 3000, 3000),
  // Before the cards, of which some carousels are made.
  rule('carousels?|karussells?', { setup: 'filmstrip', pages: 4, designType: 'image', purpose: instagramPost }),
  printed(
    'photo ?(?:books?|albums?)|foto(?:buch|bücher|album|alben)',
    [279.4, 215.9],
    'photo-book-landscape',
    'filmstrip',
  ),
  printed(
    '(?:business|calling) cards?|cards to hand out|visitenkarten?',
    [88.9, 50.8],
    'business-card-landscape',
    'two-sides',
  ),
  printed('invitations?|invites?|\\p{L}*einladung(?:en)?', [127, 178], 'invitation-portrait', 'two-sides'),
  printed('postcards?|postkarten?', [148, 105], 'postcard-landscape', 'two-sides'),
  printed('door ?hangers?|türanhänger|türhänger', [99, 210], undefined, 'two-sides'),
  printed('bookmarks?|lesezeichen', [50.8, 152.4], 'bookmark', 'two-sides'),
  printed(
    '(?:gift )?vouchers?|coupons?|gift (?:cards?|certificates?)|\\p{L}*gutscheine?',
    [210, 99],
    'gift-certificate-landscape',
    'two-sides',
  ),
  printed(
    'menus?|(?:drinks|wine|price) ?lists?|(?:price|drinks|brunch|lunch|soup) boards?|(?:speise|eis|wirtshaus|cocktail|mittags|abend|tages|getränke|wein|menü)karten?|menü(?= (?:für|zu[mr]?) |$)|preislisten?',
    [148, 210],
  ),
  printed('cards?|(?!land|eintritts)\\p{L}*karten?', [105, 148], 'card-portrait', 'two-sides'),
  rule('slides|(?:pitch)?decks?|presentations?|keynotes?|speaker notes|folien|präsentation(?:en)?|referate?', deck),
  rule('slide|folie', { ...deck, pages: 1 }),
  campaignRule,
  rule('scenes|storyboards?', { setup: 'video-scenes', pages: 3, designType: 'video', purpose: shortVideo }),
  filmRule,
  rule('story', { setup: 'horizontal-stack', pages: 1, designType: 'image', purpose: story }),
  rule('stories', { setup: 'horizontal-stack', pages: 3, designType: 'image', purpose: story }),
  printed(
    '\\p{L}*posters?|postr|placards?|affiches?|carteles?|cartel|p[óo]ster|locandin[ae]|\\p{L}*plakate?|plakt',
    [420, 594],
    'poster-portrait-a2',
  ),
  printed(
    '\\p{L}*flyers?|flier|flyr|leaflets?|brochures?|broschüren?|faltbl[aä]tt(?:er)?|handouts?|timetables?|schedules?|programmes?|programs?|programme?|\\p{L}{3,}pl[aä]ne?|(?:seating|lesson) plans?|(?:\\p{L}+ )?rotas?|orders? of service|(?:one-|hymn |fact |data )sheets?|chore charts?|agendas?|one-pagers?|\\p{L}*zettel',
    [148, 210],
  ),
  printed('certificates?|diplomas?|awards?|\\p{L}*urkunden?|zertifikate?|zeugnis(?:se)?', [297, 210]),
  printed('letterheads?|briefpapier|briefbögen', [210, 297], letterheadJob),
  printed('badges?|name tags?|(?:raffle|admission) tickets?|namensschild(?:er)?', [105, 74]),
  printed('(?:newspaper|print) ads?|(?:zeitungs|print)anzeigen?', [91, 130]),
  printed('roll-?ups?|roller banners?|pull-?ups?', [850, 2000]),
  printed(
    'stickers?|labels?|tags|coasters?|aufkleber|plaketten?|\\p{L}*anhänger|bierdeckel|\\p{L}*etikett(?:en)?',
    [50, 50],
    'sticker-square',
  ),
  printed(
    'signs?|signage|notices?|lamp ?posts?|(?:sandwich|chalk|a)[ -]?boards?|aufsteller|\\p{L}*schild(?:er)?|\\p{L}*aush(?:ang|änge)|\\p{L}{2,}tafeln?|noticeboard|schwarze brett',
    [210, 297],
  ),
  printed(
    'book covers?|(?:title|front) pages?|(?:buch|heft)umschl[aä]ge?|buchcover|(?:titel|deck)bl[aä]tt(?:er)?',
    [148, 210],
  ),
  usualRule,
]

/** The campaign's formats each have a purpose of their own. */
export const artboardPurposes: Readonly<Record<string, string>> = {
  Portrait: instagramPost,
  Story: story,
  Banner: 'placement:x-header',
  Pin: 'placement:pinterest-pin',
}

/** Phones show a page of this shape as a story. */
export const purposeOfSize = ({ width, height }: PageSize): string | undefined =>
  Math.abs(width / height - 9 / 16) < 0.01 ? story : undefined
