import { anyOf, briefText } from './briefText'
import { copy, occasionOf, pointsOf } from './copy'
import { countedPoints } from './countedPoints'
import type { Language, PlanTexts, Translated } from './DesignPlan'
import { type Fact, factsIn, isOpening, shownFact, withoutFacts } from './factsIn'
import { offersIn, withoutOffers } from './offersIn'
import { coloursWished } from './palettes'
import { sizeIn } from './sizeIn'
import { themeIn } from './themes'

/** What a message says for the page itself: its headline, the facts that it names, and what its further pages are to tell. */
export function textsFrom(message: string, seed: number, jobId = '', pages = 1): PlanTexts {
  const brief = briefText(message).replace(asides, '')
  const facts = factsIn(brief.replace(quotation, (said) => '█'.repeat(said.length)))
  const offers = offersIn(brief)
  const rest = withoutOffers(withoutFacts(brief, facts), offers)
  const language = languageOf(rest, languageOf(brief))
  const own = copy[language]
  const hasDate = facts.some(({ kind }) => kind === 'date' || kind === 'time')
  const isAboutHours = facts.filter(({ text }) => isOpening(text)).length > 1
  const occasion = offers.length > 0 ? 'menu' : isAboutHours ? 'hours' : occasionOf(brief, hasDate, jobId)
  const { kickers, details, action } = own.occasions[occasion]
  const [headline, line] = quotedIn(brief)
  const list = listIn(brief)
  const subject =
    (occasion === 'card' && nameAndRole(rest)) || greetingIn(rest, jobId, language) || subjectIn(rest, list)
  const shout = capitalised(shoutIn(brief) ?? '')
  const beside = besideIn(rest, subject?.name ?? headline ?? '')
  const told = [list, countedPoints(brief)].find(({ length }) => length > 0) ?? factPoints(language, facts)
  const named = headline ?? subject?.name
  return {
    language,
    occasion,
    kicker: (named && !shout.includes(named) && shout) || kickers[seed % kickers.length],
    headline:
      named ??
      (shout || undefined) ??
      own.untitledJobs[jobId] ??
      (offers.length > 0 ? own.menu : isAboutHours ? own.hours : undefined) ??
      own.untitled,
    detail: line ?? subject?.line ?? (list.length === 0 ? beside : undefined) ?? details[seed % details.length],
    facts: [...facts.filter(({ kind }) => offers.length === 0 || kind !== 'price').map(shownFact), ...offers],
    points: pointsOf(language, occasion, pages - 1, told),
    action,
  }
}

/** What a design is about, and what the brief adds to it. */
interface Subject {
  readonly name: string
  readonly line?: string
}

const germanWords =
  /(?<!\p{L})(?:eine?[nrms]?|für|über|und|mit|am|im|der|die|das|den|dem|zu[mr]?|unsere?[nrms]?|meine?[nrms]?|mach\w?|erstelle|gestalte|bitte|ist|wir|ich|nicht|auch|noch|andere[nrs]?|neue[nrs]?|als|jede[nrs]?|kostenlos|uhr|auf|bis|von|bei|oder|alles|wird|mehr|anders|dunkler|heller|größer|kleiner|schöner|weiter|hintergrund|schrift(?:art)?|farben?|bild(?:er)?|plakat|gutschein|einladung|\p{L}{0,20}karten?|(?:dunkel|hell)?(?:blau|rot|grün|gelb|schwarz|weiß|braun))(?![\p{L}\d])/giu

const englishWords =
  /(?<!\p{L})(?:the|an?|is|it|its|and|make|change|use|add|remove|to|with|without|for|of|on|our|my|this|that|please|i|we|you|more|darker|lighter|bigger|smaller|background|picture|photo)(?![\p{L}\d])/giu

/** What can't be told from the words is `otherwise` as it was. */
export function languageOf(message: string, otherwise: Language = 'en'): Language {
  const [german, english] = [germanWords, englishWords].map((words) => message.match(words)?.length ?? 0)
  const isGerman = german > english || (german === english && /[äöüß]/i.test(message))
  return isGerman ? 'de' : english > 0 ? 'en' : otherwise
}

/** What stands in quotation marks is to be on the page as it is. */
const quotation = /[“"„«]([^”"“»]{1,300})[”"“»]/g
const quotedIn = (message: string): readonly string[] =>
  [...message.matchAll(quotation)].flatMap(([, said = '']) => said.trim() || [])

/** "We’re hiring!": what the person exclaims is to be read, too. */
const shoutIn = (brief: string): string | undefined =>
  /(?:^|[.!?\n] ?)(?!(?:please|thanks?|thank you|hi|hello|hey|help|bitte|danke|hallo)(?!\p{L}))(\p{Lu}[^.,:;!?\n“"„]{3,36})!/iu.exec(
    brief,
  )?.[1]

const mostHeadlineWords = 6
const mostQuestionWords = 9

/** What the agent is asked to do on the way stands on no page. */
const asides = /(?<=^|[.!?…]\s)(?:ask|help|tell|show|frage?|hilf|zeige?)\s(?:me|mir|mich)\b[^.!?…]*[.!?…]?/giu

/** Whoever says no more than this has not said yet what it is called. */
const nameless =
  /^(?:(?:new|next|latest|own|neue[nrs]?|nächste[nrs]?|eigene[nrs]?)\s)?(?:app|product|idea|company|business|brand|team|project|event|website|shop|store|client|customer|page|profile|produkt|idee|firma|marke|projekt|veranstaltung|laden|kunden?|seite|talk|lecture|vortrag|(?:some(?:one|body)|jemand|me|us|them|it|mich|uns|sie|print|free)(?!\p{L}).*)$/iu

/** Whom it's for, or where it goes, is not what it is about. */
const audience =
  /^(?:instagram|facebook|linked ?in|tik ?tok|pinterest|you ?tube|twitter|x|whatsapp|reels?|stories|social media|print|web|kids|children|neighbou?rs|customers|clients|friends|guests|students|parents|members|everyone|everybody|beginners|kinder|nachbarn|kunden|freunde|gäste|eltern|mitglieder|alle|anfänger)(?!\p{L})/iu

const articles =
  '(?:(?:our|my|the|a|an|your|this|unsere?[nrms]?|meine?[nrms]?|de[nrm]|die|das|diese[nrs]?|eine?[nrms]?) ){0,3}'
const subjectAfter = new RegExp(
  `(?<!\\p{L})(?:for|about|on(?= (?:how|why|what|where)(?!\\p{L}))|announc(?:es|ing)|explain(?:s|ing)|promot(?:es|ing)|advertis(?:es|ing)|celebrat(?:es|ing)|invitations? to|über|für|zu(?= (?:wie|warum|was|wo)(?!\\p{L}))|einladung(?:en)? zu[mr]?) ${articles}([^.,;:!?…\\n]{1,200})`,
  'giu',
)

/** "on three stretches" */
const topicAfter = new RegExp(`(?<!\\p{L})on ${articles}([^.,;:!?…\\n]{1,200})`, 'giu')

/** "A summer sale poster", "Halloween sale flyer" */
const formats =
  '(?:posters?|flyers?|posts?|stor(?:y|ies)|carousels?|videos?|reels?|presentations?|decks?|menus?|banners?|invitations?|postcards?|cards?|covers?|thumbnails?|signs?|labels?|stickers?|plakate?|schild|schilder|aufkleber|etiketten?)(?!\\p{L})'
/** What is to be made, rather than what it's about. */
const askedFor = new RegExp(
  `(?<!\\p{L})(?:${formats}|(?:ad|ads|quote|job|design|something|logo|shirt|mockup|headers?|headline|title|profile|campaign|anzeige|überschrift)(?!\\p{L}))`,
  'iu',
)
const subjectBefore = new RegExp(
  `(?:(?<!\\p{L})(?:an?|the|our|my|eine?n?) |^(?!(?:an?|the|our|my|eine?n?|please|make|create|design|draw|build|give|can|could|would|i|we|bitte|mach|erstelle?|gestalte?)(?!\\p{L})))((?:[\\p{L}’'&-]+ ){1,5})${formats}`,
  'iu',
)
const plainAdjective =
  /^(?:(?:new|nice|good|great|cool|big|small|little|short|long|simple|modern|clean|elegant|minimal|minimalist|beautiful|quick|square|colou?rful|bold|bright|dark|light|warm|calm|printed|digital|folded|social|media|business|greeting|instagram|facebook|linkedin|tiktok|youtube|pinterest|pitch|photo|product|video|podcast|book|album|app|store|portrait|landscape|double-sided|red|blue|green|yellow|orange|purple|pink|black|white|brown|beige|grey|gray|gold|teal|navy|cream)(?: |$))+/iu

/** The name that follows "called", the sentence after a colon, else what the design is for or about. */
function subjectIn(brief: string, list: PlanTexts['points']): Subject | undefined {
  const turning = /(?<!\p{L})\p{Lu}\p{L}+ (?:turns|is turning|is|wird) \d{1,3}(?= ?(?:[.,!;\n]|$))/u.exec(brief)?.[0]
  if (turning) return { name: turning }
  const written = /(?<!\p{L})(?:that says|saying|auf dem steht|mit dem text) ([^.,;!?\n]{2,60})/iu.exec(brief)?.[1]
  if (written) return { name: capitalised(written.trim()) }
  const couple =
    /wedding|married|engage|hochzeit|heirat|verlob/i.test(brief) &&
    /(?<!\p{L})\p{Lu}\p{L}+ (?:&|and|und) \p{Lu}\p{L}+(?!\p{L})/u.exec(brief)?.[0]
  if (couple) return { name: couple }
  const called = /(?<!\p{L})(?:called|named|titled)((?: [\p{Lu}\d][\p{L}\d'’&-]*){1,6})/u.exec(brief)?.[1]
  if (called) return { name: called.trim() }
  const [, before = '', after = ''] =
    (list.length === 0 && /^([^.:;!?\n]{1,200}): ([^.,:;!?…\n]{1,200})/u.exec(brief)) || []
  const said = after.trim().replace(leading, '')
  if (said && (/^\p{Lu}/u.test(said) || said.includes(' ')) && !isWish.test(said))
    // "Pizza special: two for one"
    return before.split(' ').length < 4 && !askedFor.test(before)
      ? { name: capitalised(before), line: `${capitalised(said)}.` }
      : { name: capitalised(said) }
  for (const pattern of [subjectAfter, topicAfter])
    for (const [, subject = ''] of brief.matchAll(pattern)) {
      const name = phraseIn(subject).replace(ofNews, '').replace(kindOfName, '').replace(forWhom, '')
      if (!name || nameless.test(name) || audience.test(name)) continue
      const [, did] = brief.slice(brief.indexOf(name) + name.length).match(/^,? who ([^,.;:!?\n]{3,80})/) ?? []
      const line = did && `${capitalised(did.trim().replace(leading, ''))}.`
      return { name: capitalised(list.length > 0 && subject.startsWith(name) ? listed(brief, name) : name), line }
    }
  const named = subjectBefore.exec(brief)?.[1]?.replace(plainAdjective, '').trim()
  if (named && !nameless.test(named)) return { name: capitalised(named) }
  const plain = withoutGaps(brief)
  const news = newsPattern.exec(plain)?.[0].replace(leading, '')
  if (news) return { name: capitalised(news) }
  const doing = doingPattern.exec(plain)?.[1].trim()
  return doing && !nameless.test(doing) ? { name: capitalised(doing) } : undefined
}

/** "We’re opening a second bakery", "Wir ziehen um", "Our shop is closed" */
const newsPattern =
  /(?<=^|[.!?:\n] ?|(?<!\p{L})that )(?:we(?:[’']?re| are| have|[’']ve) (?!looking for (?:a |an |some )?(?:poster|flyer|design|post|logo|card)|planning|thinking|got)\p{L}+(?:ing|ed|en|n)?|wir (?:eröffnen|ziehen|feiern|suchen|haben|sind|starten|machen|verkaufen|schließen)|(?:our|the|unsere?|die|der|das) \p{L}+ (?:is|are|ist|sind) (?=closed|open|back|geschlossen|geöffnet|zurück))(?: ?(?!(?:and|und|so|because|that|which|please|bitte)(?!\p{L}))[\p{L}\d’'-]+){0,6}/iu

/** "Our autumn courses start on …" */
const doingPattern =
  /(?<!\p{L})(?:our|the|my|unsere?|meine?|die|der|das) ((?:(?!that|which|who)[\p{L}’'-]+ ){1,4}?)(?:starts?|begins?|opens?|returns?|takes? place|happens?|is back|are back|beginnt|beginnen|startet|starten|öffnet|öffnen|findet|finden)(?!\p{L})/iu

const leading =
  /(?: (?:in|on|at|from|to|for|with|since|until|under|by|via|unter|per|am|im|in der|in den|ab|um|von|für|mit|bei|seit|bis|the|a|our))+$/iu

/** A sentence as it reads without the facts in it. */
const withoutGaps = (rest: string): string =>
  rest
    .split('\n')
    .map((part) => part.trimEnd().replace(leading, ''))
    .join(' ')
    .replace(/ {2,}/g, ' ')

const aboutLook = anyOf(
  'make|made|use|please|want|need|would|like|love|style|look|feel|looks|keep|colou?rs?|font|text|lots|picture|photo|image|logo|design|size|format|with|without|print|that|bitte|mach\\p{L}*|soll|hätte|mit|ohne|stil|farben?|schrift|bild|größe|gern',
)

/** What a brief adds in a few words, to be read on the page as well: "48 hours, free pizza". What leads to a fact stands beside that. */
function besideIn(rest: string, name: string): string | undefined {
  const said = [...rest.matchAll(/(?<=[,.;!?] ?)[\p{L}\d][^,.;!?\n]{4,40}(?=[,.;!?]|$)/gu)]
    .map(([part]) => part.trim())
    .filter(
      (part) =>
        part.split(' ').length < 6 &&
        !leading.test(part) &&
        !name.includes(part) &&
        !aboutLook.test(part) &&
        !isWish.test(part),
    )
    .filter((part) => !coloursWished(part) && !themeIn(part) && !sizeIn(part))
  return said.length > 0 ? `${capitalised(said.slice(0, 3).join(', '))}.` : undefined
}

/** A whole list is what it's about, not its first word. */
function listed(brief: string, first: string): string {
  const list = namedList.exec(brief)?.[1] ?? ''
  return list.startsWith(first) && list.split(' ').length <= mostHeadlineWords ? list : first
}

/** "the launch of our new lamp" */
const ofNews = /^(?:launch|release|start|premiere) of (?:(?:our|my|the|a|an|new) ){0,3}/iu
/** "recycling for a primary school" */
const forWhom = / (?:for|für) (?:an?|our|my|the|eine?n?|unsere?n?) .*$/iu
/** "our band Low Tide" */
const kindOfName =
  /^(?:\p{Ll}+ )?(?:band|brand|company|bakery|studio|app|start-?up|shop|bar|restaurant|café|agency|Firma|Marke|Laden|App|Band) (?=\p{Lu})/u

export const greetings: readonly (readonly [words: RegExp, said: Translated<string>])[] = [
  [/birthday|geburtstag/i, { en: 'Happy birthday', de: 'Alles Gute' }],
  [/thank|danke/i, { en: 'Thank you', de: 'Danke' }],
  [/christmas|weihnacht/i, { en: 'Merry Christmas', de: 'Frohe Weihnachten' }],
  [/new year|neujahr|neues jahr/i, { en: 'Happy new year', de: 'Frohes neues Jahr' }],
  [/wedding|hochzeit|congrat|glückw/i, { en: 'Congratulations', de: 'Herzlichen Glückwunsch' }],
  [/get well|gute besserung/i, { en: 'Get well soon', de: 'Gute Besserung' }],
]

/** A card says what such cards say. */
function greetingIn(brief: string, jobId: string, language: Language): Subject | undefined {
  if (!['card-portrait', 'postcard-landscape'].includes(jobId)) return undefined
  if (/save the date|invit|einladung|(?:our|unsere) (?:wedding|hochzeit)/i.test(brief)) return undefined
  const greeting = greetings.find(([words]) => words.test(brief))
  return greeting && { name: greeting[1][language] }
}

const capitalised = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).replace(/(?<=\p{L})'(?=\p{L})/gu, '’')

const phraseEnd =
  /^(?:on|at|in|with|without|am|um|im|mit|ohne|and|und|that|which|from|before|using|next|this|every|by|to|als|as|auf|bei|who)$/i

function phraseIn(subject: string): string {
  const words = subject.trim().split(' ')
  // "Why we switched to oat milk" is said as a whole.
  if (/^(?:how|why|what|where|wie|warum|was|wo)$/i.test(words[0])) return words.slice(0, mostQuestionWords).join(' ')
  const joinsNames = (index: number) => /^(?:and|und)$/.test(words[index]) && /^\p{Lu}/u.test(words[index + 1] ?? '')
  const end = words.findIndex((word, index) => index > 0 && phraseEnd.test(word) && !joinsNames(index))
  return words.slice(0, Math.min(end < 0 ? words.length : end, mostHeadlineWords)).join(' ')
}

/** "Business cards for Mara Lindt, architect" */
function nameAndRole(brief: string): Subject | undefined {
  const pattern =
    /(?:for|für) (\p{Lu}[\p{L}.’'-]+(?: \p{Lu}[\p{L}.’'-]+){1,3}), (?:an? |eine? )?([\p{L}&’' -]{3,40}?)(?=[,.;\n]|$)/u
  const [, name, role] = pattern.exec(brief) ?? []
  return name && role ? { name, line: capitalised(role.trim()) } : undefined
}

const listLine = /^(?:[-–•*]|\d{1,2}[.)]) ?(.{1,160})$/
/** "three stretches: neck, shoulders and back", "on espresso, filter and cold brew" */
const namedList =
  /(?:(?<!\d): ?|(?<!\p{L})(?:on|about|über|covering) )((?:[^,.:;!?\n]{2,40}, ){1,8}[^,.:;!?\n]{2,40}?(?:,? (?:and|und|&) [^,.:;!?\n]{2,40})?)(?=(?<!\d)\.|[;!?\n]|$)/iu
const isWish = anyOf(
  'type|colou?rs?|style|font|slides?|cards?|pages?|seconds?|calm|bold|modern|farben?|seiten?|folien|dark|please|bitte',
)

/** What a brief lists is what the further pages are about, one after the other. */
function listIn(brief: string): PlanTexts['points'] {
  const lines = brief.split('\n').flatMap((line) => listLine.exec(line.trim())?.[1] ?? [])
  if (lines.length > 1) return lines.map(pointFrom)
  const list = namedList.exec(brief)?.[1]
  if (!list || factsIn(list).length > 0) return []
  const items = list.split(/, (?:and |und )?| (?:and|und|&) /i).map((item) => item.trim())
  // "…, 4 slides, bold": how it's to be made is no part of what it's about.
  const named = items.filter((item) => !isWish.test(item))
  return named.length > 2 && named.every((item) => item.split(' ').length < 6) ? named.map(pointFrom) : []
}

function pointFrom(item: string): PlanTexts['points'][number] {
  const [title, ...text] = item.split(/: | [–—-] /)
  return { title: capitalised(title.trim()), text: capitalised(text.join(' – ').trim()) }
}

/** What the pages after the first say when there are more or fewer of them: what they said already, else what is known. */
export function furtherPoints(
  { language, occasion = 'thing', facts, points }: PlanTexts,
  before: number,
  after: number,
): PlanTexts['points'] {
  const named = facts.flatMap((fact) => factsIn(fact.replaceAll('\u00a0', ' ')))
  return pointsOf(language, occasion, after - 1, before > 1 ? points.slice(0, before - 1) : factPoints(language, named))
}

/** An event's facts each have a page, if there are pages. */
function factPoints(language: Language, facts: readonly Fact[]): PlanTexts['points'] {
  const { when, where, price, saving, contact } = copy[language]
  const said = (...kinds: Fact['kind'][]) =>
    facts
      .filter(({ kind }) => kinds.includes(kind))
      .map(shownFact)
      .join('\u00a0· ')
  return [
    { title: said('date', 'time'), text: when },
    { title: said('place', 'address'), text: where },
    { title: said('price'), text: said('price').includes('%') ? saving : price },
    { title: said('email', 'website', 'phone'), text: contact },
  ].filter(({ title }) => title)
}
