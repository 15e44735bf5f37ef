import { type PageSize, type SetupId, setupFacts } from 'configurations'
import { resolvedPlacements } from 'configurations/placements'
import type { Paper } from '../../values/sizeIn'
import { listOf } from '../brief/briefText'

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
export const photoBookJob = 'photo-book-landscape'
const slides = 'category:presentations'

/** How many pages designs of these kinds have; others have one. */
const usualPages: Partial<Record<SetupId, number>> = {
  'two-sides': 2,
  'product-mockup': 2,
  'store-listing': 3,
  'video-scenes': 3,
  filmstrip: 4,
  'multi-resolution': 4,
  'slide-deck': 5,
}

/** A list for each language. */
type Words = string | readonly string[]
type Rest = Partial<Pick<BriefRule, 'pages' | 'size' | 'paper' | 'designType' | 'jobId'>>

const rule = (words: Words, setup: SetupId, purpose: string, rest: Rest = {}): BriefRule => {
  const [pages = 1, { designType = 'image' }] = [usualPages[setup], setupFacts[setup]]
  return { words: new RegExp(listOf(...[words].flat()).source, 'iu'), setup, purpose, pages, designType, ...rest }
}
/** For a place on a screen, in its own size where it has one. */
const shown = (words: Words, place: string, size?: PageSize): BriefRule => {
  const { canvas, jobs = [] } = resolvedPlacements.find(({ id }) => id === place) ?? {}
  return rule(words, 'vertical-stack', `placement:${place}`, { size: size ?? canvas, jobId: jobs[0] })
}
const printed = (words: Words, paper: Paper, jobId?: string, setup: SetupId = 'vertical-stack'): BriefRule =>
  rule(words, setup, 'category:print', { designType: 'print', jobId, paper })

/** Who says in front of whom they will stand needs slides, without naming them. */
export const talkRule = rule(
  [
    'slide, talk(?:s|ing)?, present(?:ing)?, explain, pitch(?:ing)?, speak(?:ing)?, lecture, webinar, workshop, assembly, session, lesson(?= (?:is )?on)',
    'folie, erklären, vortr[aä]ge?, präsentiere, (?<!(?:uns|sich)(?: \\p{L}+){0,3} )vorstell(?:en|t|ung), *(?:versammlung|seminar|elternabend|infoabend|schulung|besprechung|meeting|kolloquium)',
  ],
  'slide-deck',
  slides,
  { jobId: 'presentation' },
)

export const campaignRule = rule(
  ['campaigns?, formats', 'kampagnen?, formate'],
  'multi-resolution',
  'category:social-media/post',
  { jobId: 'campaign-set' },
)

export const filmRule = rule(
  [
    '*videos?, reels?, clips?, animations?, teasers?, trailers?, tik ?toks?, *films?(?! (?:posters?|clubs?|nights?))',
    '*spots?, *filme',
  ],
  'video-timeline',
  'placement:meta-vertical',
  { jobId: 'instagram-reel' },
)

/** Anything else, whatever it is called. */
export const usualRule = rule(
  [
    '(?:social |instagram |insta )?posts?(?!-\\p{L}), graphics?, adverts?, ads?, infographics?, logos?(?= (?:for|für) ), collages?, quotes?, (?:book )?covers?',
    'beitr(?:ag|äge), *anzeigen?, werbung, zitate?, buchcover',
  ],
  'vertical-stack',
  instagramPost,
  { jobId: 'instagram-post-4-5' },
)

/** What stands above a profile. */
const above = '(?:banners?|covers?|headers?|backgrounds?)'

export const businessCardRule = printed(
  ['business cards?, cards to hand out', 'visitenkarten?'],
  [88.9, 50.8],
  'business-card-landscape',
  'two-sides',
)
export const menuRule = printed(
  [
    'menus?, (?:drinks|wine|price) ?lists?, (?:price|drinks|brunch|lunch|soup) boards?',
    '(?:speise|eis|kuchen|wochen|frühstücks|wirtshaus|cocktail|mittags|abend|tages|getränke|wein|menü)karten?, menü(?= (?:für|zu[mr]?) |$), preislisten?',
  ],
  [148, 210],
)
/** Of whatever kind, as long as no prices stand on it and nobody can be reached by it. */
export const cardRule = printed(['cards?', '(?!land|eintritts)*karten?'], [105, 148], 'card-portrait', 'two-sides')

/** What designs are called, English before German. The first row whose words occur wins. */
export const briefRules: readonly BriefRule[] = [
  rule(
    '(?:app|play)[ -]?store(?:[ -]\\p{L}+)?, (?:store )?screenshots?, store[ -](?:pictures|images|bilder|page), (?:store[ -])?listing',
    'store-listing',
    'category:app/store',
    { jobId: 'app-store-screenshots-iphone-6-9' },
  ),
  rule(['app[ -]?icons?', 'icons?(?= (?:for|für) )'], 'vertical-stack', appIcon, {
    size: { width: 1024, height: 1024 },
    jobId: 'app-icon-apple-platforms',
  }),
  rule(
    [
      '*shirts?, tees, tee(?= for ), jerseys?, hoodies?, mugs?(?= (?:with|for) ), aprons?, tote bags?, mock-?ups?',
      'trikots?, schürzen?, (?:jute|stoff)(?:beutel|taschen?)',
    ],
    'product-mockup',
    'none',
    { jobId: 't-shirt' },
  ),
  // Places that have a size of their own.
  shown('(?:you ?tube |video )?thumbnails?', 'youtube-thumbnail'),
  shown(`you ?tube (?:channel )?${above}`, 'yt-banner'),
  shown(`linked ?in (?:profile |page |company )?${above}`, 'linkedin-cover'),
  shown('linked ?in[ -]posts?', 'linkedin-feed', { width: 1200, height: 1200 }),
  shown(`facebook (?:page |event )?${above}`, 'facebook-cover'),
  shown('facebook (?:posts?|ads?)', 'facebook-feed', { width: 1200, height: 630 }),
  shown('(?:twitter |x |web )?(?:banners?|headers?)', 'x-header'),
  shown('(?:pinterest |(?<!to ))pins?', 'pinterest-pin'),
  // Before the cards, of which some carousels are made.
  rule(['carousels?', 'karussells?'], 'filmstrip', instagramPost),
  printed(['photo ?(?:books?|albums?)', 'foto(?:buch|bücher|album|alben)'], [279.4, 215.9], photoBookJob, 'filmstrip'),
  businessCardRule,
  printed(['invitations?, invites?', '*einladung(?:en)?'], [127, 178], 'invitation-portrait', 'two-sides'),
  printed(['postcards?', 'postkarten?'], [148, 105], 'postcard-landscape', 'two-sides'),
  printed(['bookmarks?', 'lesezeichen'], [50.8, 152.4], 'bookmark', 'two-sides'),
  printed(
    ['(?:gift )?vouchers?, coupons?, gift (?:cards?|certificates?)', '*gutscheine?'],
    [210, 99],
    'gift-certificate-landscape',
    'two-sides',
  ),
  menuRule,
  cardRule,
  rule(
    [
      'slides, power ?points?, (?:pitch)?decks?, presentations?, keynotes?, talk(?= (?:about|on|at) )',
      'präsi, (?:titel)?folien, *präsentation(?:en|svorlagen?)?, *referate?, vortrag(?= über)',
    ],
    'slide-deck',
    slides,
    { jobId: 'presentation' },
  ),
  rule(
    [
      '(?<!(?:first|last|title|per|each|every|one|on one) )slide(?! \\d)',
      '(?<!(?:erste|letzte|pro|jede|je eine|die|der)[nr]? )(?:titel)?folie(?! \\d)',
    ],
    'slide-deck',
    slides,
    { jobId: 'presentation', pages: 1 },
  ),
  campaignRule,
  rule('scenes, storyboards?', 'video-scenes', 'category:social-media/short-video'),
  filmRule,
  rule('story', 'horizontal-stack', story),
  rule('stories', 'horizontal-stack', story, { pages: 3 }),
  printed(['*posters?', '*plakate?'], [420, 594], 'poster-portrait-a2'),
  printed(
    [
      '*flyers?, leaflets?, brochures?, handouts?, timetables?, schedules?, programmes?, programs?, (?:seating|lesson) plans?, (?:\\p{L}+ )?rotas?, rosters?, orders? of service, chore charts?, agendas?, one-pagers?',
      'broschüren?, faltbl[aä]tt(?:er)?, programme?, \\p{L}{3,}pl[aä]ne?, *zettel',
    ],
    [148, 210],
  ),
  printed(['certificates?, awards?', '*urkunden?, zertifikate?, zeugnis(?:se)?'], [297, 210]),
  printed(['letterheads?', 'briefpapier'], [210, 297], letterheadJob),
  printed(['badges?, name tags?, (?:raffle|admission) tickets?', 'namensschild(?:er)?'], [105, 74]),
  printed(['(?:newspaper|print) ads?', '(?:zeitungs|print)anzeigen?'], [91, 130]),
  printed('roll-?ups?, roller banners?', [850, 2000]),
  printed(
    ['stickers?, labels?, tags, coasters?', 'aufkleber, *anhänger, bierdeckel, *etikett(?:en)?'],
    [50, 50],
    'sticker-square',
  ),
  printed(
    [
      'signs?, (?<!short )notices?, lamp ?posts?, (?:sandwich|chalk|a)[ -]?boards?, noticeboard',
      'aufsteller, *schild(?:er)?, *aush(?:ang|änge), \\p{L}{2,}tafeln?, schwarze brett',
    ],
    [210, 297],
  ),
  printed(['book covers?, (?:title|front) pages?', 'buchcover, (?:titel|deck)bl[aä]tt(?:er)?'], [148, 210]),
  usualRule,
]

/** The place that such a page is for, if there is but one. Phones show it as a story, if it has the shape of their screens. */
export function purposeOfSize({ width, height }: PageSize): string | undefined {
  if (Math.abs(width / height - 9 / 16) < 0.01) return story
  const places = resolvedPlacements.filter(
    ({ category, canvas }) =>
      category.startsWith('social-media') && canvas?.width === width && canvas.height === height,
  )
  return places.length === 1 ? `placement:${places[0]?.id}` : undefined
}
