/*
 * Judges by wording alone, in English and German, whether a message asks for a design, and
 * shortens such a brief to a title. The word lists become regular expressions once, when the
 * module loads, and isDesignRequest tries them in a fixed order. latestBrief and
 * lastMessageIsBrief both apply it to the same filtered messages, so internal, relay and format
 * messages never count as a brief.
 */
import type { DesignMode, Message } from 'renderer/bridge'

/**
 * The result goes into a RegExp unescaped, so a list needs plain words with one space between
 * them. A doubled space would add an empty alternative, which matches at any word boundary.
 */
const words = (list: string) => list.split(' ').join('|')

const designNouns = words(
  'poster posters flyer flyers deck decks slide slides presentation presentations banner banners story stories reel reels ' +
    'video videos logo logos card cards menu menus invitation invitations brochure brochures ad ads advert adverts ' +
    'thumbnail thumbnails post posts infographic infographics cover covers mockup mockups design designs plakat plakate ' +
    'flyern präsentation folien anzeige anzeigen visitenkarte visitenkarten einladung einladungen speisekarte speisekarten',
)
const questionWords = words(
  'what how why when where who is are does do did thanks thank was wie warum wann wo wer ist sind danke',
)
const requestVerbs = `${words('make create design build generate draw turn need want')}|give me|${words(
  'mach mache erstell erstelle gestalte bau brauche',
)}`

const hasDesignNoun = new RegExp(`\\b(?:${designNouns})\\b`, 'i')
const isPoliteRequest = /^(?:please\s+)?(?:can|could|would) you\b/i
const isQuestion = new RegExp(`^(?:${questionWords})\\b`, 'i')
const hasRequestVerb = new RegExp(`\\b(?:${requestVerbs})\\b`, 'i')

/** Whether a message asks for a design, rather than about one. */
export function isDesignRequest(text: string): boolean {
  const brief = text.trim()
  if (!hasDesignNoun.test(brief)) return false
  // Comes before the test for a question mark: "Could you do a flyer?" has none of the request
  // verbs and would fail there.
  if (isPoliteRequest.test(brief)) return true
  if (isQuestion.test(brief)) return false
  return !brief.endsWith('?') || hasRequestVerb.test(brief)
}

/** What the person typed about this tab. */
const briefMessages = (messages: readonly Message[], tabId?: string | null): readonly Message[] =>
  messages.filter(
    (message) =>
      message.role === 'user' &&
      !message.internal &&
      !message.relay &&
      !message.format &&
      (!message.tabId || !tabId || message.tabId === tabId),
  )

/**
 * Later messages that ask for nothing are skipped, and one without a tab counts for every tab. No
 * request at all gives an empty string.
 */
export const latestBrief = (messages: readonly Message[], tabId?: string | null): string =>
  briefMessages(messages, tabId)
    .findLast(({ content }) => isDesignRequest(content))
    ?.content.trim() ?? ''

export function lastMessageIsBrief(messages: readonly Message[], tabId?: string | null): boolean {
  const last = briefMessages(messages, tabId).at(-1)
  return !!last && isDesignRequest(last.content)
}

const titleLength = 80
/**
 * 48 units. With its only blank at 30, a long text is cut inside the word at 80 rather than shrunk
 * to 30.
 */
const shortestAtBlank = titleLength * 0.6

/** A new design's title: the brief, cut at a word where one ends near the limit. */
export function shortTitle(brief: string): string {
  const text = brief.replace(/\s+/g, ' ').trim()
  if (text.length <= titleLength) return text || 'Untitled design'
  // The search includes index 80 itself, so a word that ends exactly at the limit stays whole.
  const blank = text.lastIndexOf(' ', titleLength)
  const cut = blank >= shortestAtBlank ? blank : endOfCharacter(text, titleLength)
  return `${text.slice(0, cut).replace(/[\s,.;:–-]+$/, '')}…`
}

/** A character outside the basic plane takes two units, which stay together. */
const endOfCharacter = (text: string, index: number): number =>
  /[\ud800-\udbff]/.test(text.charAt(index - 1)) && /[\udc00-\udfff]/.test(text.charAt(index)) ? index - 1 : index

/** What a new design is created with beside its title. */
export const designModeFields = (createMode: string, mode: DesignMode): { readonly designMode?: 'manual' } =>
  createMode !== 'Style' && mode === 'manual' ? { designMode: 'manual' } : {}
