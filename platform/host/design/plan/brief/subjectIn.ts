import type { PlanTexts } from '../DesignPlan'
import { bothSides } from '../format/paper'
import type { Occasion } from '../texts/copy'
import { countedWords } from './countedPoints'
import { isLook, isWish, listed } from './listIn'
import { capitalised, leading } from './phrases'

/** What a design is about, and what the brief adds to it. */
export interface Subject {
  readonly name: string
  readonly line?: string
}

const mostHeadlineWords = 6
const mostQuestionWords = 9

/** Whoever says no more than this has not said yet what it is called. */
const nameless =
  /^(?:(?:new|next|latest|own|neue[nrs]?|nächste[nrs]?|eigene[nrs]?)\s)?(?:app|product|idea|company|business|brand|team|project|event|website|shop|store|client|customer|page|profile|produkt|idee|firma|marke|projekt|veranstaltung|laden|kunden?|seite|talk|lecture|vortrag|posters?|flyers?|posts?|cards?|signs?|banners?|logos?|menus?|designs?|pictures?|stor(?:y|ies)|ads?|plakate?|schild|schilder|(?:some(?:one|body)|jemand|me|us|them|it|mich|uns|sie|print|free)(?!\p{L}).*)$/iu

/** Whatever is made for one of these says more. */
export const anyPlace =
  /^(?:caf[eé]|restaurant|bar|pub|bistro|bakery|canteen|imbiss|kantine|food truck|stand|(?:\p{L}+ )?(?:group|choir|club|team|orchestra|gruppe|chor|verein))$/iu

/** Whom it's for, or where it goes, is not what it is about. */
const audience =
  /^(?:instagram|facebook|linked ?in|tik ?tok|pinterest|you ?tube|twitter|x|whatsapp|reels?|stories|social media|print|web|newspapers?|magazines?|newsletters?|zeitung(?:en)?|kids|children|neighbou?rs|customers|clients|friends|investors|sponsors|investoren|sponsoren|guests|students|parents|members|everyone|everybody|beginners|kinder|nachbarn|kunden|freunde|gäste|eltern|mitglieder|alle|anfänger)(?!\p{L})/iu

/** Where it is to hang. */
const walls =
  '(?:shop |front |back |garden |kitchen |office )?(?:window|door|entrance|wall|gate|fence|fridge|notice ?board|pinboard|lift|hallway|corridor|lobby|staircase|stairwell|counter|reception|toilets?)|schaufenster|(?:haus|laden|eingangs)?tür|eingang|wand|kühlschrank|schwarze[sn]? brett|treppenhaus|flur|aufzug|empfang|theke|tresen'
const hangsAt = new RegExp(`^(?:${walls})$`, 'iu')
const endsAtWall = new RegExp(`(?<!\\p{L})(?:${walls})$`, 'iu')

const articles =
  '(?:(?:our|my|the|a|an|your|this|unsere?[nrms]?|meine?[nrms]?|de[nrm]|die|das|diese[nrs]?|eine?[nrms]?|le|la|les|notre|el|los|las|nuestr[oa]|il) ){0,3}'
const subjectAfter = new RegExp(
  `(?<!\\p{L})(?:for|about|pour|para|per|zu[mr](?= \\p{L}*(?:eröffnung|feier|party|premiere|taufe|jubiläum|abschluss)(?!\\p{L}))|with(?= (?:\\d|our values|two|three|four|five))|on(?= (?:how|why|what|where)(?!\\p{L}))|announc(?:es|ing)|explain(?:s|ing)|promot(?:es|ing)|advertis(?:es|ing)|celebrat(?:es|ing)|invitations? to|über|fürs?|zu(?= (?:wie|warum|was|wo)(?!\\p{L}))|einladung(?:en)? zu[mr]?) ${articles}((?:[^.,;:!?…\\n]|(?<=\\d)\\.(?= \\p{L}*(?:geburtstag|jubiläum|tag|fest|lauf|treffen)(?!\\p{L}))){1,200})`,
  'giu',
)

/** "on three stretches" */
const topicAfter = new RegExp(`(?<!\\p{L})on ${articles}([^.,;:!?…\\n]{1,200})`, 'giu')

/** "A summer sale poster", "Halloween sale flyer" */
const formats =
  '(?:posters?|flyers?|posts?|stor(?:y|ies)|carousels?|videos?|reels?|presentations?|decks?|menus?|banners?|invitations?|postcards?|cards?|covers?|thumbnails?|signs?|labels?|stickers?|plakate?|schild|schilder|aufkleber|etiketten?)(?!\\p{L})'
/** What is to be made, rather than what it's about. */
export const askedFor = new RegExp(
  `(?<!\\p{L})(?:${formats}|(?:ad|ads|notice|event|announcement|aushang|quote|job|design|something|logo|shirt|mockup|headers?|headline|title|profile|campaign|anzeige|überschrift)(?!\\p{L}))`,
  'iu',
)
const subjectBefore = new RegExp(
  `(?:(?<!\\p{L})(?:an?|the|our|my|eine?n?) |^(?!(?:an?|the|our|my|eine?n?|please|make|create|design|draw|build|give|can|could|would|i|we|bitte|mach|erstelle?|gestalte?)(?!\\p{L})))((?:[\\p{L}’'&-]+ ){1,5})${formats}`,
  'iu',
)
const plainAdjective =
  /^(?:(?:schöne|neue|einfache|moderne|große|kleine|bunte|tolle|coole|elegante|schlichte|gute|witzige)[nrs]?(?: |$)|(?:new|nice|good|great|cool|big|small|little|short|long|simple|modern|clean|elegant|minimal|minimalist|beautiful|quick|square|colou?rful|bold|bright|dark|light|warm|calm|printed|digital|folded|social|media|business|greeting|instagram|facebook|linkedin|tiktok|youtube|pinterest|pitch|slide|photo|product|video|podcast|book|album|app|store|portrait|landscape|double-sided|red|blue|green|yellow|orange|purple|pink|black|white|brown|beige|grey|gray|gold|teal|navy|cream)(?: |$))+/iu

/** "We’re opening a second bakery", "Wir ziehen um", "Our shop is closed" */
const newsPattern =
  /(?<=^|[.!?:,\n] ?|(?<!\p{L})(?:that|people|everyone|customers|know) )(?:we(?:[’']?re| are| have|[’']ve) (?!looking for (?:a |an |some )?(?:poster|flyer|design|post|logo|card)|planning|thinking|got)\p{L}+(?:ing|ed|en|n)?|we (?:now|also|finally|still|no longer)(?: also)? \p{L}+|wir \p{L}+ (?:jetzt|nun|auch|ab sofort)|wir (?:eröffnen|ziehen|feiern|suchen|haben|sind|starten|machen|verkaufen|schließen)|(?:our|the|unsere?|die|der|das) \p{L}+ (?:is|are|ist|sind) (?=closed|open|back|geschlossen|geöffnet|zurück))(?: ?(?!(?:and|und|so|because|that|which|please|bitte)(?!\p{L}))[\p{L}\d’'-]+){0,6}/iu

/** "Our autumn courses start on …" */
const doingPattern =
  /(?<!\p{L})(?:our|the|my|unsere?|meine?|die|der|das) ((?:(?!that|which|who)[\p{L}’'-]+ ){1,4}?)(?:starts?|begins?|opens?|returns?|takes? place|happens?|is back|are back|beginnt|beginnen|startet|starten|öffnet|öffnen|findet|finden)(?!\p{L})/iu

const countedSubject = new RegExp(`^\\d{1,2} ${countedWords} [^,.:;!?\\n]{3,60}?(?= (?:als|as) |[,.:;!?\\n]|$)`, 'iu')
const afterFormat = new RegExp(
  `^(?:an? |eine?n? )?${formats} (?!(?:for|about|of|on|in|at|with|to|that|and|from|by|using|as|like|please|fürs?|über|zu[mr]?|mit|im|und|auf|aus|von|nach|als|wie|bitte)(?!\\p{L}))((?:[\\p{L}’'&-]+ ?){1,6})`,
  'iu',
)
const openingPattern = /^(?:\p{L}+ ){1,3}(?:opening|reopening|closing|eröffnung)(?!\p{L})/iu

/** What a day, a place or a price follows. Facts leave breaks behind. */
const beforeFact =
  /(?:^|, )(?!(?:please|can|could|would|let|make|change|move|set|put|add|i|we|it|and|but|also|from|until|only|call|bring|the|bitte|ich|wir|es|und|ab|bis|nur)(?!\p{L}))((?:(?!(?:at|in|on|from|am|im|in|um|ab)(?!\p{L}))[\p{L}’'&-]+ ?){1,5}?)(?: (?:at|in|on|from|am|im|in|um|ab))?(?: the| der)? ?\n/iu

/** "Wine tasting evening, 6 wines, …" */
const beforeComma =
  /^(?!(?:please|can|could|we|i|it|the|looks|make|change|bitte|ich|wir|es)(?!\p{L}))((?:[\p{L}’'&-]+ ?){2,5}),/iu

/** "We make solar panels for balconies" */
const makingPattern =
  /(?<!\p{L})(?:we|wir) (?:make|sell|offer|build|teach|rent(?: out)?|bauen|verkaufen|bieten|machen|vermieten) ((?:\p{L}[\p{L}’'-]* ?){1,5})/iu

/** A sentence as it reads without the facts in it. */
const withoutGaps = (rest: string): string =>
  rest
    .split('\n')
    .map((part) => part.trimEnd().replace(leading, ''))
    .join(' ')
    .replace(/ {2,}/g, ' ')

/** "the launch of our new lamp" */
const ofNews = /^(?:launch|release|start|premiere) of (?:(?:our|my|the|a|an|new) ){0,3}/iu
/** "recycling for a primary school" */
const forWhom = / (?:for|für) (?:an?|our|my|the|eine?n?|unsere?n?) .*$/iu
/** "our band Low Tide" */
export const kindOfName =
  /^(?:\p{Ll}+ )?(?:band|brand|company|channel|blog|podcast|hotel|gallery|bakery|studio|app|start-?up|shop|bar|restaurant|café|agency|Firma|Marke|Laden|App|Band) (?=\p{Lu})/u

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

/** "Lea & Tom", "Aisha Khan and Tom Reed" */
const couple =
  /(?<!\p{L})(?:(?!\p{L}*(?:[Ww]edding|[Hh]ochzeit|einladung|[Ii]nvitation|[Cc]ard|[Dd]ate|karte|Unser|Our))\p{Lu}\p{L}+ )?\p{Lu}\p{L}+ (?:&|and|und) \p{Lu}\p{L}+(?: \p{Lu}\p{L}+)?(?!\p{L})/u

/** From the clearest to the vaguest. */
const readers: readonly ((brief: string, list: PlanTexts['points']) => Subject | undefined)[] = [
  // "Emma turns 6"
  (brief) => named(/(?<!\p{L})\p{Lu}\p{L}+ (?:turns|is turning|is|wird) \d{1,3}(?= ?(?:[.,!;\n]|$))/u.exec(brief)?.[0]),
  (brief) =>
    saidOnIt(/(?<!\p{L})(?:that says|saying|auf dem steht|mit dem text) ([^.,;!?\n]{2,80})/iu.exec(brief)?.[1]),
  // "Our wedding, Lea & Tom"
  (brief) =>
    /wedding|married|engage|hochzeit|heirat|verlob/i.test(brief) ? named(couple.exec(brief)?.[0]) : undefined,
  // "Name is Ewa Nowak", unless it introduces who writes.
  (brief) => {
    const name = /(?<!\p{L})name is (\p{Lu}\p{L}+ \p{Lu}\p{L}+)(?! and I)(?!\p{L})/u.exec(brief)?.[1]
    return name ? { name, line: topic(brief, [])?.name } : undefined
  },
  // "Baby shower invitation for Hannah"
  (brief) => {
    const [, what = '', who] =
      /(?<!\p{L})((?:\p{L}+ ){1,3})invit(?:ations?|es?) for (\p{Lu}\p{L}+)(?=[,.;!\n]|$)/u.exec(brief) ?? []
    const kept = what
      .replace(/^(?:.*(?<!\p{L})(?:an?|the|our|my|some|please|make|design|create|need|want|write) )/iu, '')
      .replace(plainAdjective, '')
    return who && kept.trim() ? { name: `${who}’s ${kept.trim().toLowerCase()}` } : undefined
  },
  // "I’m organising a street party"
  (brief) =>
    named(
      /(?<!\p{L})(?:organi[sz]ing|hosting|throwing) (?:an? |our |the )((?:(?!(?:for|on|in|at|and|with)(?!\p{L}))[\p{L}’'-]+ ?){1,5})/iu.exec(
        brief,
      )?.[1],
    ),
  // "A flyer to find a flatmate"
  (brief) => {
    const [, who] =
      /(?<!\p{L})to find (?:an? |our |some )(?:new )?(\p{L}+(?: \p{L}+)?)(?=[,.;!\n]|$| for)/iu.exec(brief) ?? []
    return who ? { name: `${capitalised(who)} wanted` } : undefined
  },
  (brief) => named(/(?<!\p{L})(?:called|named|titled)((?: [\p{Lu}\d][\p{L}\d'’&-]*){1,6})/u.exec(brief)?.[1]),
  (brief, list) => (list.length === 0 ? afterColon(brief) : undefined),
  making,
  // "Flyer Yogakurs für Schwangere"
  (brief) => {
    const [, first = '', second = '', rest = ''] =
      /^(\p{L}+) (\p{Lu}[\p{L}-]+)( (?:für|for) [^,.;:!?\n]{3,40})/u.exec(brief) ?? []
    return askedFor.test(first) && !askedFor.test(second) ? named(second + rest) : undefined
  },
  topic,
  (brief) => {
    const [whole = '', what = ''] = subjectBefore.exec(brief) ?? []
    return named(/^(?:kids|children)/i.test(what) ? whole : what.replace(plainAdjective, ''))
  },
  (brief) => named(newsPattern.exec(withoutGaps(brief))?.[0].replace(leading, '')),
  (brief) => named(doingPattern.exec(withoutGaps(brief))?.[1]),
  // "5 mistakes when watering plants, as a carousel"
  (brief) => named(countedSubject.exec(brief)?.[0]),
  // "Poster harbour festival, 3 June"
  (brief) => named(afterFormat.exec(brief)?.[1].replace(leading, '')),
  // "Gym opening next week, first month free"
  (brief) => named(openingPattern.exec(brief)?.[0]),
  // "Quiz night at the Red Lion every Wednesday"
  (brief) => {
    const [, said = ''] = beforeFact.exec(brief) ?? ((brief.includes('\n') && beforeComma.exec(brief)) || [])
    return askedFor.test(said) ? undefined : named(said)
  },
]

const named = (said = ''): Subject | undefined =>
  said.trim() && !nameless.test(said.trim()) ? { name: capitalised(said.trim()) } : undefined

export function subjectIn(brief: string, list: PlanTexts['points']): Subject | undefined {
  for (const read of readers) {
    const subject = read(brief, list)
    if (subject) return subject
  }
  return undefined
}

/** "A post: we’re hiring", or "Pizza special: two for one" */
function afterColon(brief: string): Subject | undefined {
  const [, before = '', after = ''] =
    /^([^.:;!?\n]{1,200}): ((?:[^.,:;!?…\n]|(?<=\d)[.,](?=\d)){1,200})/u.exec(brief) ?? []
  // "WiFi: Seagull"
  const [, told] = /^: ([^,.:;!?\n]{2,40})/u.exec(brief.slice(before.length + 2 + after.length)) ?? []
  const said = told ? `${after.trim()}: ${told}` : after.trim().replace(leading, '')
  const isSign = /(?<!\p{L})(?:signs?|notice|schild|aushang)(?!\p{L})/iu.test(before) || endsAtWall.test(before)
  if (!said || (!/^\p{Lu}/u.test(said) && !said.includes(' ')) || (isWish.test(said) && !isSign)) return undefined
  // "…, support: Mina Grey" tells more of what was named before.
  if (/, \p{L}+(?: \p{L}+)?$/u.test(before) && !/(?:text|title|headline|titel|überschrift)$/i.test(before))
    return undefined
  const isNamed = before.split(' ').length < 4 && !askedFor.test(before)
  const [, title, author] = /^(.+) by (\p{Lu}\p{L}+(?: \p{Lu}[\p{L}.]+){1,2})$/u.exec(said) ?? []
  if (title && author) return { name: capitalised(title), line: author }
  // "Wanted! Volunteers for the clean-up"
  const [, more] = /^! ([^,.:;!?\n]{3,80})/u.exec(brief.slice(before.length + 2 + after.length)) ?? []
  if (more) {
    const rest = capitalised(more.trim().replace(leading, ''))
    return said.includes(' ') ? { name: capitalised(said), line: `${rest}.` } : { name: rest }
  }
  return isNamed ? { name: capitalised(before), line: `${capitalised(said)}.` } : { name: capitalised(said) }
}

/** "Out of order please use the stairs" */
function saidOnIt(said = ''): Subject | undefined {
  const [name, request] = said.split(/ (?=(?:please|bitte) )/i)
  const subject = named(name)
  return subject && request ? { ...subject, line: `${capitalised(request)}.` } : subject
}

const makers =
  /(?:an?|our|eine?n?|unsere?n?) ((?:\p{L}+ )?(?:company|start-?up|business|shop|studio|service|app|firma|laden)) (?:that|which|who) (?:makes?|sells?|rents? out|builds?|offers?|delivers?|repairs?|teaches|designs?) ([^.,;:!?\n]{3,60})/iu

/** "A start-up that rents out camping gear" */
function making(brief: string): Subject | undefined {
  const [whole, , made] = makers.exec(brief) ?? []
  return whole && made ? { name: capitalised(phraseIn(made)), line: `${capitalised(whole.trim())}.` } : undefined
}

/** What it is for or about. */
function topic(brief: string, list: PlanTexts['points']): Subject | undefined {
  const making = makingPattern.exec(brief)
  for (const { 0: said, 1: subject = '', index } of [subjectAfter, topicAfter].flatMap((words) => [
    ...brief.matchAll(words),
  ])) {
    // "Numbers for 2026" is one point of many.
    if (list.some(({ title }) => title.toLowerCase().endsWith(` ${said.toLowerCase()}`))) continue
    const name = phraseIn(
      subject.replace(/^.* (?:about|über|explaining|showing) (?:the |our |a |das |die |den )?/iu, ''),
    )
      .replace(ofNews, '')
      .replace(kindOfName, '')
      .replace(forWhom, '')
    if (!name || nameless.test(name) || audience.test(name) || hangsAt.test(name)) continue
    // What the shop has to tell is what it's about.
    const news = anyPlace.test(name) && newsPattern.exec(withoutGaps(brief))?.[0].replace(leading, '')
    if (news) return named(news)
    // The balconies are not what it's about.
    if (making && index > making.index && index < making.index + making[0].length) return named(making[1])
    const [, did] = brief.slice(brief.indexOf(name) + name.length).match(/^,? who ([^,.;:!?\n]{3,80})/) ?? []
    const line = did && `${capitalised(did.trim().replace(leading, ''))}.`
    return { name: capitalised(list.length > 0 && subject.startsWith(name) ? listed(brief, name) : name), line }
  }
  return undefined
}

/** Some occasions name their subject in ways of their own. */
export function subjectOfOccasion(occasion: Occasion, brief: string): Subject | undefined {
  switch (occasion) {
    case 'card':
      return nameAndRole(brief) ?? tradeAndName(brief)
    case 'award':
      return nameAndRole(brief) ?? roleAndName(brief)
    case 'job': {
      const wanted = named(jobPattern.exec(brief)?.[0].replace(leading, ''))
      // Who it is that looks for somebody.
      const who = wanted && topic(brief, [])?.name
      return who && !wanted.name.includes(who) ? { ...wanted, line: who } : wanted
    }
    case 'notice':
      return named(noticePattern.exec(brief)?.[0])
    case 'quote':
      return named(
        /: ([^:\n“"„]{12,160})$/u.exec(brief)?.[1].replace(/(?<=[.!?] )\p{Ll}/gu, (letter) => letter.toUpperCase()),
      )
    default:
      return undefined
  }
}

const jobPattern =
  /(?<!\p{L})(?:now )?hiring (?:an? )?(?!:)[\p{L} ]{3,44}(?=[,.;:!?\n]|$)|(?<=(?<!\p{L})(?:hiring|wanted|gesucht): )[^,.;:!?\n]{3,44}(?=[,.;:!?\n]|$)|(?<!\p{L})(?:we(?:[’']re| are) (?:looking for|hiring)|wir suchen) (?!(?:posters?|flyers?)(?!\p{L}))[^,.;:!?(\n]{3,44}(?= ?[(,.;:!?\n]|$)/iu
const noticePattern = /(?<!\p{L})no (?:parking|smoking|dogs|entry)(?!\p{L})|wet paint|parken verboten/iu

/** "For the employee of the month Jonas Weber" */
function roleAndName(brief: string): Subject | undefined {
  const [, role, name] =
    /(?:for|für) (?:(?:the|our|den|die) )?([\p{L} ]{4,40}?),? (\p{Lu}\p{L}+ \p{Lu}\p{L}+)(?!\p{L})/u.exec(brief) ?? []
  return name && role ? { name, line: `${capitalised(role)}.` } : undefined
}

/** "Business cards for a mobile dog groomer, Pia Sommer" */
function tradeAndName(brief: string): Subject | undefined {
  const [, trade, name] =
    /for (?:an? |the )?(?!my |our |the )(\p{Ll}[\p{Ll} ]{3,40}?),? (\p{Lu}\p{L}+ \p{Lu}\p{L}+)(?=[,.;\n]|$)/u.exec(
      brief,
    ) ?? []
  return trade && name ? { name, line: capitalised(trade) } : undefined
}

/** "Business cards for Mara Lindt, architect" */
function nameAndRole(brief: string): Subject | undefined {
  const pattern =
    /(?:(?:for|für) |: |^(?:\p{L}+ ){0,2}(?:[Cc]ards?|[Vv]isitenkarten?), )((?:(?:Dr|Prof)․? ){0,2}\p{Lu}[\p{L}.’'-]+(?: \p{Lu}[\p{L}.’'-]+){1,3}), (?:an? |eine? )?([\p{L}&’' -]{3,40}?(?:, [\p{L}&’' -]{3,40}?)?)(?=[,.;\n]|$)/u
  const [, name, role] = pattern.exec(brief) ?? []
  if (!name || !role) return undefined
  const said = role.split(',').filter((part, index) => !(index > 0 ? isLook(part) : bothSides.test(part)))
  return { name, ...(said.length > 0 && { line: capitalised(said.join().trim()) }) }
}
