import { type PageSize, type SetupId, setupFacts } from 'configurations'
import { placementFits, resolvedPlacements } from 'configurations/placements'
import type { Paper } from '../../values/sizeIn'
import { listOf } from '../brief/briefText'
import type { PlanPage, Translated } from '../DesignPlan'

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
  /** What the person should know before something else than they named is made. */
  readonly instead?: Translated<string>
}

const instagramPost = 'placement:ig-grid'
const story = 'placement:meta-story'
export const appIcon = 'category:app/icon'
export const letterheadJob = 'letterhead-a4'
export const envelopeJob = 'envelope-c6'
export const photoBookJob = 'photo-book-landscape'
const anyPost = 'category:social-media/post'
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
type Rest = Partial<Pick<BriefRule, 'pages' | 'size' | 'paper' | 'designType' | 'jobId' | 'instead'>>

const rule = (words: Words, setup: SetupId, purpose: string, rest: Rest = {}): BriefRule => {
  const [pages = 1, { designType = 'image' }] = [usualPages[setup], setupFacts[setup]]
  return { words: new RegExp(listOf(...[words].flat()).source, 'iu'), setup, purpose, pages, designType, ...rest }
}
/** For a place on a screen, in its own size where it has one. */
const shown = (words: Words, place: string, size?: PageSize, rest: Rest = {}): BriefRule => {
  const { canvas, jobs = [] } = resolvedPlacements.find(({ id }) => id === place) ?? {}
  return rule(words, 'vertical-stack', `placement:${place}`, { size: size ?? canvas, jobId: jobs[0], ...rest })
}
const printed = (
  words: Words,
  paper: Paper,
  jobId?: string,
  setup: SetupId = 'vertical-stack',
  instead?: BriefRule['instead'],
): BriefRule => rule(words, setup, 'category:print', { designType: 'print', jobId, paper, instead })
const printFor = (en: string, de: string): BriefRule['instead'] => ({
  en: `I can’t show it on ${en}, so this is the print that goes there.`,
  de: `${de} kann ich es nicht zeigen; das hier ist der Druck dafür.`,
})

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

/** Nobody says which. */
export const severalFormats = [
  '(?:several|different|all|multiple|various) (?:formats|sizes)',
  '(?:mehreren?|verschiedenen?|allen?) (?:formaten?|größen)',
]

export const campaignRule = rule(
  [`campaigns?, formats, ${severalFormats[0]}`, `kampagnen?, formate, ${severalFormats[1]}`],
  'multi-resolution',
  anyPost,
  { jobId: 'campaign-set' },
)

/** Upright films of networks that cover other parts of them. */
const shortRule = rule(
  ['(?:you ?tube )?shorts?(?= (?:about|on|for|über|zu[mr]?|für) ), you ?tube shorts?'],
  'video-timeline',
  'placement:yt-vertical',
  { jobId: 'youtube-shorts' },
)
const tikTokRule = rule('tik ?toks?', 'video-timeline', 'placement:tiktok', { jobId: 'tiktok-video' })

export const filmRule = rule(
  [
    '*videos?, reels?, clips?, animations?, teasers?, trailers?, *films?(?! (?:posters?|clubs?|nights?))',
    '*spots?, *filme',
  ],
  'video-timeline',
  'placement:meta-vertical',
  { jobId: 'instagram-reel' },
)

/** The first that a brief names. */
export const filmRules: readonly BriefRule[] = [shortRule, tikTokRule, filmRule]

/** Anything else, whatever it is called. */
export const usualRule = rule(
  [
    '(?:social |instagram |insta )?posts?(?!-\\p{L}), graphics?, adverts?, ads?, infographics?, collages?, quotes?, (?:book )?covers?',
    'beitr(?:ag|äge), *anzeigen?, werbung, zitate?, buchcover',
  ],
  'vertical-stack',
  instagramPost,
  { jobId: 'instagram-post-4-5' },
)

const noticeRule = printed(
  [
    'signs?, (?<!short )notices?, lamp ?posts?, (?:sandwich|chalk|a)[ -]?boards?, noticeboard',
    'aufsteller, *schild(?:er)?, *aush(?:ang|änge), \\p{L}{2,}tafeln?, schwarze brett',
  ],
  [210, 297],
)
const posterRule = printed(['*posters?', '*plakate?'], [420, 594], 'poster-portrait-a2')
const invitationRule = printed(
  [
    'invitations?, invites?(?! (?:people|every\\p{L}+|all|them|our|my|the|your|friends|guests|you|parents|neighbou?rs)(?!\\p{L}))',
    '*einladung(?:en)?',
  ],
  [127, 178],
  'invitation-portrait',
  'two-sides',
)

/** What is to come of a message that names no kind of design, but an occasion that has a usual one. */
export const occasions: readonly (readonly [words: RegExp, rule: BriefRule])[] = [
  [
    listOf(
      '(?:lost|missing|stolen|found)(?: \\p{L}+)? (?:cat|dog|kitten|puppy|parrot|rabbit|tortoise|bike|bicycle|keys?|wallet), (?:cat|dog|kitten|puppy|parrot|rabbit|tortoise|bike|bicycle)(?: \\p{L}+){0,3} (?:missing|lost|stolen|ran away)',
      'entlaufen, entflogen, zugelaufen, (?:katze|kater|hund|hündin|wellensittich|kaninchen|schildkröte|fahrrad)(?: \\p{L}+){0,4} (?:vermisst|weg|verschwunden|gestohlen), vermisst',
    ),
    noticeRule,
  ],
  [listOf('(?:shop|store)[ -]?windows?, shop ?fronts?', 'schaufenster*, ladenfenster'), posterRule],
  [listOf('invite, inviting', 'einladen, lade(?:n|t)?(?: \\p{L}+){1,8} ein'), invitationRule],
]

/** Also where the podcast's name already belongs to the page: "Cover für unseren Podcast „Halbzeit“" */
export const podcastRule = shown(
  'podcast[ -]?(?:covers?|art(?:work)?), covers?(?= (?:for|für)(?: \\p{L}+){0,2} podcast)',
  'podcast-cover',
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

export const calendarRule = printed(
  ['(?:wall |year |photo )?calendars?(?! app)', '(?:wand|jahres|foto|geburtstags)?kalender(?! app)'],
  [297, 420],
  'wall-calendar-landscape',
  'vertical-stack',
  {
    en: 'A calendar of twelve sheets is more than I can make, so the whole year stands on one.',
    de: 'Ein Kalender mit zwölf Blättern ist mehr, als ich kann; das ganze Jahr steht auf einem.',
  },
)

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
  printed(
    ['mugs?(?= (?:with|for|that|saying))', 'tassen?(?= (?:mit|für)), becher(?= (?:mit|für))'],
    [200, 90],
    'wraparound-mug',
    'vertical-stack',
    printFor('a mug', 'Auf einer Tasse'),
  ),
  printed(
    ['tote ?bags?', '(?:jute|stoff)(?:beutel|taschen?)'],
    [304.8, 304.8],
    'tote-bag',
    'vertical-stack',
    printFor('a bag', 'Auf einer Tasche'),
  ),
  printed('aprons?, schürzen?', [250, 250], undefined, 'vertical-stack', printFor('an apron', 'Auf einer Schürze')),
  rule('hoodies?, sweatshirts?', 'product-mockup', 'none', {
    jobId: 'hoodie',
    instead: { en: 'I can only show it on a T-shirt.', de: 'Zeigen kann ich es nur auf einem T-Shirt.' },
  }),
  rule(['*shirts?, tees, tee(?= for ), jerseys?, mock-?ups?', 'trikots?'], 'product-mockup', 'none', {
    jobId: 't-shirt',
  }),
  // Places that have a size of their own.
  shown(['profile (?:pictures?|photos?|pics?|images?), avatars?', 'profil(?:bild(?:er)?|fotos?)'], 'profile-circle'),
  podcastRule,
  shown(
    'logos?(?= (?:for|für) ), (?<=^(?:an?|ein) )logo',
    'logo-use',
    { width: 500, height: 500 },
    {
      instead: {
        en: 'I don’t draw letters: as a logo you get the name beside a picture.',
        de: 'Buchstaben zeichne ich nicht: Als Logo bekommst du den Namen neben einem Bild.',
      },
    },
  ),
  shown(
    ['(?:web ?sites?|home ?pages?|landing pages?)(?= (?:for|für) )'],
    'web-page',
    { width: 1366, height: 768 },
    {
      instead: {
        en: 'I design how its first screen looks, and don’t build the site.',
        de: 'Ich gestalte, wie der erste Blick darauf aussieht, und baue die Seite nicht.',
      },
    },
  ),
  shown('twitch (?:offline )?banners?', 'twitch-offline-banner'),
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
  invitationRule,
  printed(['envelopes?', 'brief ?umschl[aä]ge?, kuverts?'], [162, 114], envelopeJob),
  printed(
    ['door ?(?:hangers?|knob signs?)', 't[uü]r(?:an)?hänger'],
    [101.6, 228.6],
    'rack-card-portrait',
    'two-sides',
    {
      en: 'It becomes a narrow card; the hole for the handle is the printer’s to cut.',
      de: 'Es wird eine schmale Karte; das Loch für die Klinke stanzt die Druckerei.',
    },
  ),
  calendarRule,
  printed(['table tents?', 'tischaufsteller'], [100, 150], 'table-tent', 'two-sides'),
  printed(['cvs?(?= (?:for|für|of|von) ), résumés?', 'lebensl[aä]uf*'], [210, 297], 'cv-a4-portrait'),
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
  ...filmRules,
  rule('story', 'horizontal-stack', story),
  rule('stories', 'horizontal-stack', story, { pages: 3 }),
  posterRule,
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
  noticeRule,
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

/** What a page is for that is made in this size: the place that was meant, as long as it has the shape of that. */
export function purposeFor(purpose: string, size: PageSize & Pick<PlanPage, 'dpi'>): string {
  if (size.dpi) return 'category:print'
  const place = resolvedPlacements.find(({ id }) => purpose === `placement:${id}`)
  if (place ? placementFits(place, size) : purpose !== anyPost) return purpose
  return purposeOfSize(size) ?? (place ? `category:${place.category}` : purpose)
}

const insteads = new Map(briefRules.flatMap(({ jobId, instead }) => (jobId && instead ? [[jobId, instead]] : [])))
/** What to say before a design for this job is made. */
export const insteadOf = (jobId = ''): BriefRule['instead'] => insteads.get(jobId)
