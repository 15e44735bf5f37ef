import { capitalized } from 'basics/words'
import { anyOf } from './briefText'
import { type About, asking, filmWords, type Heard, instructionIn } from './instructions'
import { pairIn } from './pairIn'
import { type Phrase, part, passagesIn } from './phrases'
import { afterLead, peeled, requestIn, subjectIn } from './request'
import { sideIn, sideLead } from './sides'
import { fillers, nameless } from './vocabulary'
import { consistsOf, isContact, isPlace, isPrice, isWhen } from './wholly'

/** What becomes of a phrase. There is no other way for it to end. */
export type Fate =
  /** It stands on a page, word for word. */
  | { readonly is: 'placed'; readonly as: 'headline' | 'heading' | 'row' }
  /** It tells what to make, and the plan heeds it. */
  | { readonly is: 'followed' }
  /** It asks for something that isn't done, which the agent says in the end. */
  | { readonly is: 'leftOut' }

export interface Entry extends Phrase {
  readonly fate: Fate
  /** Counts the passages of the message. */
  readonly passage: number
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
  readonly isQuote?: boolean
}

export type Ledger = readonly Entry[]

const [headline, heading, row] = (['headline', 'heading', 'row'] as const).map((as): Fate => ({ is: 'placed', as }))
const followed: Fate = { is: 'followed' }
const leftOut: Fate = { is: 'leftOut' }
const fates = { subject: headline, row, told: followed } as const
const fateOf = (heard: Heard | undefined): Fate => (heard ? { is: heard } : row)

/** Gives every phrase of a brief its fate. */
export function readLedger(brief: string): Ledger {
  const about: About = { isFilm: filmWords.test(brief) }
  const entries: Entry[] = []
  let side: 0 | 1 | undefined
  let wants = 'nothing' as 'nothing' | 'design' | 'subject'

  for (const [passage, { heading: above, phrases }] of passagesIn(brief).entries()) {
    side = (above && sideIn(above.text)) ?? side
    const add = (phrase: Phrase, fate: Fate) => {
      if (!/[\p{L}\d]/u.test(phrase.text)) return
      const isQuote = /[“"„«]$/.test(brief.slice(0, phrase.from)) || /^[“"„«][^”"“»]+[”"“»]$/.test(phrase.text)
      entries.push({ ...phrase, fate, passage, ...(isQuote && { isQuote }), ...(side !== undefined && { side }) })
    }
    const request = (phrase: Phrase): boolean => {
      const found = wants === 'subject' ? undefined : requestIn(phrase, about, wants === 'design')
      if (!found) return false
      for (const piece of found.pieces) add(piece, fates[piece.is])
      wants = found.hasSubject ? 'subject' : 'design'
      return true
    }
    /** So far there is nothing but orders, in the same breath. */
    const isBegun = ({ from }: Phrase) =>
      entries.length > 0 &&
      entries.every(({ fate }) => fate === followed) &&
      !brief.slice(entries.at(-1)!.to, from).includes('\n')
    const isRequest = above !== undefined && request(above)
    const kind = above && !isRequest ? kindOfHeading(above, phrases, about) : undefined
    if (above && !isRequest) add(above, kind === 'words' ? heading : followed)
    for (const [index, phrase] of phrases.entries()) {
      side = sideIn(phrase.text) ?? side
      if (kind === 'headline') add(phrase, index === 0 ? headline : row)
      else if (kind === 'words' || kind === 'texts') add(phrase, row)
      else if (kind === 'look') add(phrase, fateOf(instructionIn(phrase.text, about) ?? 'leftOut'))
      else if (request(phrase)) continue
      else if (wants !== 'subject' && isBegun(phrase) && subjectLater.test(phrase.text)) {
        for (const piece of subjectIn(afterLead(phrase, subjectLater), about)) add(piece, fates[piece.is])
        wants = 'subject'
      } else if (wants !== 'subject' && hosting.test(phrase.text)) {
        for (const piece of subjectIn(afterLead(phrase, hosting), about)) add(piece, fates[piece.is])
        wants = 'subject'
      } else for (const each of readPhrase(phrase, about)) add(each, each.fate)
    }
  }
  return withHeadline(inContext(entries, wants !== 'nothing'), about)
}

type Fated = Phrase & { readonly fate: Fate }

const subjectLater = /^(?:about|on|for|über|für|zu[mr]?|called|titled|named|namens) (?=\S)/iu

/** "I'm organising a street party. Could you make a poster?" */
const hosting =
  /^(?:i[’']m|i am|we[’']re|we are|ich|wir) (?:organi[sz]ing|planning|hosting|having|throwing|holding|organisieren?|veranstalten?|planen?|feiern?) (?=\S)/iu

/** What a heading says of the phrases below it: what they are for, how it is to look, or words for the page. */
function kindOfHeading(
  { text }: Phrase,
  phrases: readonly Phrase[],
  about: About,
): 'headline' | 'texts' | 'look' | 'words' {
  if (labels.headline.test(text)) return 'headline'
  if (phrases.length > 0 && phrases.every((phrase) => instructionIn(phrase.text, about) === 'followed')) return 'look'
  if (labels.texts.test(text) || sideIn(text) !== undefined) return 'texts'
  if (labels.look.test(text)) return 'look'
  return instructionIn(text, about) ? 'texts' : 'words'
}

const labels = {
  headline:
    /^(?:the |our |die |der |das )?(?:headline|heading|title|überschrift|titel|name)(?: (?:should (?:say|read|be)|says|reads|is|lautet|soll lauten|ist))?$/iu,
  texts:
    /(?<!\p{L})(?:texts?|texte|captions?|scenes?|szenen?|slides|folien|frames|content|details|information|infos?|words|wording|says?|include|mention|label|inhalt|angaben|worte|steht|stehen|folgende[ns]?|sub(?:title|headline|line)|tag ?line|slogan|claim|untertitel|unterzeile|motto|brand|company|shop|firma|betrieb|marke)(?!\p{L})/iu,
  look: /^(?:colou?rs?|style|look|tone|mood|format|size|font|typeface|music|length|audience|target (?:group|audience)|farben?|stil|ton|stimmung|format|größe|schrift|musik|länge|zielgruppe)$/iu,
}

function readPhrase(phrase: Phrase, about: About): readonly Fated[] {
  const { text } = phrase
  const lead = sideLead.exec(text) ?? below.exec(text)
  if (lead)
    return [
      { ...part(phrase, 0, lead[0].length), fate: followed },
      { ...part(phrase, lead[0].length), fate: row },
    ]
  if (sideIn(text) !== undefined) return [{ ...phrase, fate: leftOut }]
  if (letterly.test(text)) return [{ ...phrase, fate: followed }]
  const named = naming.exec(text)
  if (named && /^\p{Lu}/u.test(named[1])) {
    const from = text.length - named[1].length
    const end = from + (/,? (?=\()|, /.exec(named[1])?.index ?? named[1].length)
    return [
      { ...part(phrase, 0, from), fate: followed },
      { ...part(phrase, from, end), fate: headline },
      { ...part(phrase, end), fate: row },
    ]
  }
  const quotes = quotedIn(phrase, about)
  if (quotes) return quotes
  const heard = instructionIn(text, about)
  if (heard === 'followed') return [{ ...phrase, fate: followed }]
  // A line may hold several orders: "dark blue and brass, no photo".
  const pieces = text.split(/, |; /)
  const fatesOf = pieces.map((piece) => instructionIn(piece, about))
  const isMostlyOrders = fatesOf.filter(Boolean).length * 2 >= pieces.length
  const hasFacts = pieces.some((piece) => isWhen(piece) || isPrice(piece) || isContact(piece))
  if (pieces.length > 1 && (heard || (isMostlyOrders && !hasFacts))) {
    let from = 0
    return pieces.map((piece, index) => {
      const at = text.indexOf(piece, from)
      from = at + piece.length
      return { ...part(phrase, at, from), fate: fateOf(fatesOf[index] ?? 'leftOut') }
    })
  }
  if (heard) return [{ ...phrase, fate: leftOut }]
  return [{ ...phrase, fate: row }]
}

/** "Small below: tinroof.shop" */
const below =
  /^(?:klein |groß |small |big )?(?:drunter|darunter|below(?: it)?|underneath)(?: in small| small)?:? (?=\S)/iu

/** How letters begin and end. */
const letterly =
  /^(?:(?:hi|hello|dear|hey|hallo|liebe[rs]?|moin)(?: \p{L}+){0,2}[,!]?|(?:many |best |kind )?(?:thanks|regards|wishes|cheers|best)(?:, \p{L}+)?[,!]?|(?:viele|liebe|beste|herzliche) grüße.{0,20}|mit freundlichen grüßen|danke(?: dir| euch)?|vg|lg|fwd .{0,40})$/iu

const closing =
  /^(?:(?:many |best |kind )?(?:thanks|regards|wishes)|(?:viele|liebe|beste|herzliche) grüße|mit freundlichen grüßen|vg|lg)[,!]?$/iu

/** "Our band is called Large Red Letters" */
const naming =
  /^(?:(?:our|the|my|its?|unser|unsere?|die|der|das) )?(?:\p{L}+ ){0,3}?(?:\p{L}+[’']?s )?(?:is |are |it[’']?s |its )?(?:called|named|heißt) (\p{Lu}.*)$/iu

/** Words in quotation marks are for the page, whatever is said around them; but not those that aren't wanted. */
function quotedIn(phrase: Phrase, about: About): readonly Fated[] | undefined {
  const quotes = [...phrase.text.matchAll(/[“"„«]([^”"“»]{1,300})[”"“»]/g)]
  const around = phrase.text.replace(/[“"„«][^”"“»]{1,300}[”"“»]/g, ' ').trim()
  if (quotes.length === 0 || !/\p{L}/u.test(around)) return undefined
  if (/(?<!\p{L})(?:don[’']?t|do not|never|not|nicht|kein\p{L}*)(?!\p{L})/iu.test(around))
    return [{ ...phrase, fate: followed }]
  const labelled = /(?<!\p{L})(?:headline|heading|title|überschrift|titel)(?!\p{L})/iu
  if (
    !consistsOf(around, fillers) &&
    !instructionIn(around, about) &&
    !labels.texts.test(around) &&
    !labelled.test(around)
  )
    return undefined
  return quotes.map((quote, index): Fated => {
    const before = phrase.text.slice(quotes[index - 1]?.index ?? 0, quote.index)
    return {
      ...part(phrase, quote.index + 1, quote.index + 1 + quote[1].length),
      fate: labelled.test(before) ? headline : row,
    }
  })
}

/** Said to whoever designs, so that they know the person. */
const introducing = /^(?:i (?:run|own|work|am|have|teach)|i[’']m|ich (?:bin|habe|führe|arbeite|leite)) /i

/** "No logo, no call to action, nothing for sale" */
const denies = /^(?:(?:but|please|aber|bitte) )*(?:no|nothing|kein\p{L}*|nichts|nix) /iu

/** Some phrases are only understood beside the others. */
function inContext(entries: Ledger, hasRequest: boolean): Ledger {
  const asks = entries.some(({ text }) => asking.test(text))
  const isLook = ({ fate }: Entry) => fate.is !== 'placed'
  const first = entries.findIndex(({ fate }) => fate.is === 'placed')
  const breaths = new Map<number | undefined, Entry[]>()
  for (const entry of entries) {
    const breath = breaths.get(entry.sentence)
    if (breath) breath.push(entry)
    else breaths.set(entry.sentence, [entry])
  }
  return entries.map((entry, index) => {
    const { text, fate, sentence } = entry
    if (fate === row && hasRequest && introducing.test(text)) return { ...entry, fate: leftOut }
    // Who signs a letter isn't on the page.
    if (index > 0 && closing.test(entries[index - 1].text) && /^\p{Lu}\S*(?: \p{Lu}\S*){0,2}$/u.test(text))
      return { ...entry, fate: followed }
    // "For my app. Ask me what it does": its name is still to come, or stands below.
    if (fate === headline && consistsOf(text, nameless, fillers) && (asks || entries.some(isName)))
      return { ...entry, fate: followed }
    // "Slow and warm, nothing flashy": who speaks of the look goes on with it to the end of the sentence.
    const breath = (sentence !== undefined && breaths.get(sentence)) || []
    const isAmongLooks =
      fate === row &&
      (first < index || denies.test(text)) &&
      index > 0 &&
      breath.length > 1 &&
      breath.some(isLook) &&
      breath.every((other) => other === entry || isLook(other) || denies.test(other.text)) &&
      text.split(' ').length < 7
    return isAmongLooks &&
      !isWhen(text) &&
      !isPrice(text) &&
      !isContact(text) &&
      (denies.test(text) || !/[\d“"„«]|[\p{L}&] \p{Lu}/u.test(text))
      ? { ...entry, fate: leftOut }
      : entry
  })
}

const isName = ({ text, fate }: Entry): boolean =>
  fate === row && !pairIn(text) && !isWhen(text) && !isPrice(text) && !isContact(text) && !isPlace(text)

/** What an invitation is for says less than who invites. */
const occasions = /^(?:wedding|party|birthday|gig|concert|konzert|hochzeit|geburtstag|taufe|konfirmation)$/i
const names = /^\p{Lu}[\p{L}’'. -]* (?:&|and|und) \p{Lu}[^,.]*$/u

/** One phrase leads: what the person calls it or what it is about, else the first that is no day, price or number. */
function withHeadline(entries: Ledger, about: About): Ledger {
  const leads = entries.filter(({ fate }) => fate === headline)
  const lead = leads.find(({ text }) => searching.test(text)) ?? leads.at(-1)
  const hosts =
    lead && occasions.test(lead.text) ? entries.find((entry) => isName(entry) && names.test(entry.text)) : undefined
  // "A film for my pottery class: “Get your hands dirty”"
  const quotes = entries.filter(({ fate, isQuote }) => fate.is === 'placed' && isQuote)
  const motto =
    lead && !lead.isQuote && quotes.length === 1 && quotes[0].text.includes(' ') && !searching.test(lead.text)
      ? quotes[0]
      : undefined
  const front = entries.find((entry) => entry.side === 0 && isName(entry))
  const isTitled = entries.some(({ text, fate }) => fate === followed && titledKinds.test(text))
  const first =
    hosts ??
    (lead?.side === undefined ? front : undefined) ??
    motto ??
    lead ??
    (isTitled ? undefined : (entries.find(isName) ?? entries.find(({ text, fate }) => fate === row && !pairIn(text))))
  return entries.flatMap((entry) => {
    if (entry !== first) {
      // "A shirt for our club. Front: …": what it is for stands on neither side.
      const isFor = first === front && entry.side === undefined
      return [entry.fate === headline ? { ...entry, fate: isFor ? followed : row } : entry]
    }
    // Nobody reads a headline of several sentences.
    const end = entry.text.length > longestHeadline ? (/[.,;!?] /.exec(entry.text)?.index ?? 0) : 0
    // "Quiz night every Wednesday at 8": the day stands below.
    const pieces = peeled(entry, about)
    const isDated =
      !isWhen(entry.text) && pieces.length > 1 && pieces.slice(1).every(({ text }) => isWhen(text) || isPlace(text))
    if (!end && isDated) return pieces.map((piece) => ({ ...entry, ...piece, fate: fates[piece.is] }))
    if (!end) return [{ ...entry, fate: headline }]
    return [
      { ...entry, ...part(entry, 0, end), fate: headline },
      { ...entry, ...part(entry, end + 1), fate: row },
    ]
  })
}

const longestHeadline = 70
const searching = /^(?:lost|missing|found|stolen|vermisst|gesucht|entlaufen|gefunden)(?!\p{L})/iu
/** What is a title by itself: "Menu", above its dishes. */
export const titledKinds = anyOf(
  '(?:wine |drinks )?menu|(?:price|drinks|wine) ?list|timetable|schedule|programme|opening hours|(?:speise|getränke|wein|mittags|abend)karte|\\p{L}+plan|preisliste|programm|öffnungszeiten',
)

/** As it is set: days without the word that leads to them, and a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  if (isContact(text)) return text
  const quoted = /^[“"„«]([^”"“»]+)[”"“»]$/.exec(text)?.[1]
  if (quoted) return quoted
  const said = isWhen(text)
    ? text.replace(/^(?:on|at|am|um) (?=\S)/i, '')
    : isPlace(text)
      ? text.replace(/^(?:at|in) (?:the )?(?=\p{Lu})/u, '')
      : text
  return capitalized(said.replace(/(?<=\p{L})'(?=\p{L})/gu, '’').replace(/\s+/g, ' '))
}
