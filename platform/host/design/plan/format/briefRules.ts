import { type PageSize, type SetupId, setupFacts } from 'configurations'
import { placementFits, resolvedPlacements } from 'configurations/placements'
import { papers } from 'platform/content'
import type { Paper } from '../../values/sizeIn'
import type { PlanPage, Translated } from '../DesignPlan'
import { type KindName, kindNames } from './kindNames'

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
const storyPlace = 'placement:meta-story'
export const appIcon = 'category:app/icon'
export const logoUse = 'placement:logo-use'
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

type Rest = Partial<Omit<BriefRule, 'words' | 'purpose'>>

const rule = (kind: KindName, setup: SetupId, purpose: string, rest: Rest = {}): BriefRule => {
  const [pages = 1, { designType = 'image' }] = [usualPages[setup], setupFacts[setup]]
  return { words: kindNames[kind], setup, purpose, pages, designType, ...rest }
}
/** For a place on a screen, in its own size where it has one. */
const shown = (kind: KindName, place: string, rest: Rest = {}): BriefRule => {
  const { canvas, jobs = [] } = resolvedPlacements.find(({ id }) => id === place) ?? {}
  return rule(kind, 'vertical-stack', `placement:${place}`, { size: canvas, jobId: jobs[0], ...rest })
}
const printed = (kind: KindName, paper: Paper, jobId?: string, rest: Rest = {}): BriefRule =>
  rule(kind, rest.setup ?? 'vertical-stack', 'category:print', { designType: 'print', jobId, paper, ...rest })
/** With a front and a back. */
const twoSided = (kind: KindName, paper: Paper, jobId: string, instead?: BriefRule['instead']): BriefRule =>
  printed(kind, paper, jobId, { setup: 'two-sides', instead })
const store = (kind: KindName, jobId: string) => rule(kind, 'store-listing', 'category:app/store', { jobId })
const printFor = (en: string, de: string): Rest => ({
  instead: {
    en: `I can’t show it on ${en}, so this is the print that goes there.`,
    de: `${de} kann ich es nicht zeigen; das hier ist der Druck dafür.`,
  },
})

export const talkRule = rule('talk', 'slide-deck', slides, { jobId: 'presentation' })
export const campaignRule = rule('campaign', 'multi-resolution', anyPost, { jobId: 'campaign-set' })

export const filmRule = rule('film', 'video-timeline', 'placement:meta-vertical', { jobId: 'instagram-reel' })
/** The first that a brief names; networks cover other parts of their upright films. */
export const filmRules: readonly BriefRule[] = [
  rule('short', 'video-timeline', 'placement:yt-vertical', { jobId: 'youtube-shorts' }),
  rule('tikTok', 'video-timeline', 'placement:tiktok', { jobId: 'tiktok-video' }),
  filmRule,
]

/** Anything else, whatever it is called. */
export const usualRule = rule('post', 'vertical-stack', instagramPost, { jobId: 'instagram-post-4-5' })

const noticeRule = printed('notice', papers['din-a4'])
const posterRule = printed('poster', papers['din-a2'], 'poster-portrait-a2')
const invitationRule = twoSided('invitation', [127, 178], 'invitation-portrait')

/** What is to come of a message that names no kind of design, but an occasion that has a usual one. */
export const occasions: readonly (readonly [words: RegExp, rule: BriefRule])[] = [
  [kindNames.lost, noticeRule],
  [kindNames.shopWindow, posterRule],
  [kindNames.inviting, invitationRule],
]

/** Also where the podcast's name already belongs to the page: "Cover für unseren Podcast „Halbzeit“" */
export const podcastRule = shown('podcastCover', 'podcast-cover')
export const businessCardRule = twoSided('businessCard', [88.9, 50.8], 'business-card-landscape')
export const menuRule = printed('menu', papers['din-a5'])
/** Of whatever kind, as long as no prices stand on it and nobody can be reached by it. */
export const cardRule = twoSided('card', papers['din-a6'], 'card-portrait')
export const calendarRule = printed('calendar', papers['din-a3'], 'wall-calendar-landscape', {
  instead: {
    en: 'A calendar of twelve sheets is more than I can make, so the whole year stands on one.',
    de: 'Ein Kalender mit zwölf Blättern ist mehr, als ich kann; das ganze Jahr steht auf einem.',
  },
})

/** What each kind of design becomes. The first that a message names wins, and of two with the same words the upper one. */
export const briefRules: readonly BriefRule[] = [
  store('playPictures', 'google-play-screenshots-phone'),
  store('storePictures', 'app-store-screenshots-iphone-6-9'),
  rule('appIcon', 'vertical-stack', appIcon, {
    size: { width: 1024, height: 1024 },
    jobId: 'app-icon-apple-platforms',
  }),
  printed('mug', [200, 90], 'wraparound-mug', printFor('a mug', 'Auf einer Tasse')),
  printed('bag', [304.8, 304.8], 'tote-bag', printFor('a bag', 'Auf einer Tasche')),
  printed('apron', [250, 250], undefined, printFor('an apron', 'Auf einer Schürze')),
  rule('hoodie', 'product-mockup', 'none', {
    jobId: 'hoodie',
    instead: { en: 'I can only show it on a T-shirt.', de: 'Zeigen kann ich es nur auf einem T-Shirt.' },
  }),
  rule('shirt', 'product-mockup', 'none', { jobId: 't-shirt' }),
  shown('profilePicture', 'profile-circle'),
  podcastRule,
  shown('logo', 'logo-use', {
    size: { width: 500, height: 500 },
    instead: {
      en: 'I don’t draw letters: as a logo you get the name beside a picture.',
      de: 'Buchstaben zeichne ich nicht: Als Logo bekommst du den Namen neben einem Bild.',
    },
  }),
  shown('webPage', 'web-page', {
    size: { width: 1366, height: 768 },
    instead: {
      en: 'I design how its first screen looks, and don’t build the site.',
      de: 'Ich gestalte, wie der erste Blick darauf aussieht, und baue die Seite nicht.',
    },
  }),
  shown('twitchBanner', 'twitch-offline-banner'),
  shown('thumbnail', 'youtube-thumbnail'),
  shown('youtubeBanner', 'yt-banner'),
  shown('linkedinBanner', 'linkedin-cover'),
  shown('linkedinPost', 'linkedin-feed', { size: { width: 1200, height: 1200 } }),
  shown('facebookBanner', 'facebook-cover'),
  shown('facebookPost', 'facebook-feed', { size: { width: 1200, height: 630 } }),
  shown('header', 'x-header'),
  shown('pin', 'pinterest-pin'),
  // Before the cards, of which some carousels are made.
  rule('carousel', 'filmstrip', instagramPost),
  printed('photoBook', [279.4, 215.9], photoBookJob, { setup: 'filmstrip', pages: 4 }),
  businessCardRule,
  invitationRule,
  printed('envelope', [162, 114], envelopeJob),
  twoSided('doorHanger', [101.6, 228.6], 'rack-card-portrait', {
    en: 'It becomes a narrow card; the hole for the handle is the printer’s to cut.',
    de: 'Es wird eine schmale Karte; das Loch für die Klinke stanzt die Druckerei.',
  }),
  calendarRule,
  twoSided('tableTent', [100, 150], 'table-tent'),
  printed('cv', papers['din-a4'], 'cv-a4-portrait'),
  twoSided('postcard', papers.postcard, 'postcard-landscape'),
  twoSided('bookmark', [50.8, 152.4], 'bookmark'),
  twoSided('voucher', [210, 99], 'gift-certificate-landscape'),
  menuRule,
  twoSided('foldedCard', papers['din-a6'], 'folded-card-portrait', {
    en: 'Of a folded card you get the front and what stands inside.',
    de: 'Von einer Klappkarte bekommst du die Vorderseite und was innen steht.',
  }),
  cardRule,
  rule('deck', 'slide-deck', slides, { jobId: 'presentation' }),
  rule('slide', 'slide-deck', slides, { jobId: 'presentation', pages: 1 }),
  campaignRule,
  rule('scenes', 'video-scenes', 'category:social-media/short-video'),
  ...filmRules,
  rule('story', 'horizontal-stack', storyPlace),
  rule('stories', 'horizontal-stack', storyPlace, { pages: 3 }),
  posterRule,
  printed('folded', papers.flyer, 'brochure-trifold', {
    instead: {
      en: 'Its panels are pages here; the printer joins and folds them.',
      de: 'Die Felder sind hier Seiten; die Druckerei fügt sie zusammen und falzt sie.',
    },
  }),
  printed('flyer', papers['din-a5']),
  printed('certificate', [297, 210]),
  printed('letterhead', papers['din-a4'], letterheadJob),
  printed('badge', [105, 74]),
  printed('bib', [210, 148]),
  printed('paperAd', [91, 130]),
  printed('rollUp', [850, 2000]),
  printed('coaster', [95, 95], 'coaster-square'),
  printed('sticker', [50, 50], 'sticker-square'),
  noticeRule,
  printed('magazine', papers['din-a4'], 'magazine-a4'),
  printed('bookCover', papers['din-a5']),
  usualRule,
]

/** The place that such a page is for, if there is but one. Phones show it as a story, if it has the shape of their screens. */
export function purposeOfSize({ width, height }: PageSize): string | undefined {
  if (Math.abs(width / height - 9 / 16) < 0.01) return storyPlace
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
