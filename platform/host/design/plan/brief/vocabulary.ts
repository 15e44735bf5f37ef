import { secondsSaid } from '../../values/secondsIn'
import { sizeWords } from '../../values/sizeIn'
import type { Sound } from '../DesignPlan'
import { briefRules } from '../format/briefRules'
import { severalPictures, wantedPages } from '../format/planPages'
import { listOf as words } from './briefText'

/** What a brief says of a design, a list for each meaning, English above German. */

const everywhere = (pattern: RegExp): RegExp => new RegExp(pattern.source, 'giu')

/** What is made. */
export const kinds: readonly RegExp[] = briefRules.map((rule) => everywhere(rule.words))

export const says = (text: string, ...vocabulary: readonly RegExp[]): boolean =>
  vocabulary.some((each) => text.search(each) >= 0)

const anyKind = new RegExp(kinds.map(({ source }) => source).join('|'), 'iu')

export const hasKind = (text: string): boolean => anyKind.test(text)

/** What is to be printed on its back as well, or isn't. */
export const bothSides = words(
  '(?:both|two)[ -]sides?, (?:double|two)[ -]sided, front and back',
  '(?:beid|doppel)seitig*, vorder- und rückseite',
)
/** What a press wants to have, and nobody to read. */
export const forPrinters = words(
  'with, and, (?:crop|cut|printers?) ?marks?, (?:full )?bleed, cmyk, print[- ]ready',
  'mit, und, (?:be|an)schnitt, schnittmarken?, druckfertig, druckdaten',
)
/** How large, how long, how many, and where it is shown. */
export const formats: readonly RegExp[] = [
  bothSides,
  forPrinters,
  ...[...sizeWords, secondsSaid, wantedPages, severalPictures].map(everywhere),
  words(
    '(?:one|eine?) (?:\\p{L}+ )?(?:per|on each|pro|auf jeder) \\p{L}+, each (?:with )?one \\p{L}+(?: \\p{L}+)?, je eine? \\p{L}+',
    'app store',
  ),
]

export const withoutPictures = words(
  'no (?:\\p{L}+ )?(?:photos?|pictures?|images?), without (?:photos?|pictures?|images?), (?:type|text|words) only, nothing else',
  'keine? (?:bild(?:er)?|fotos?), ohne (?:bild(?:er)?|fotos?), nur (?:text|schrift), mehr nicht',
)

export const withoutWords = words(
  '(?:no|without(?: any)?) (?:text|words|letters|lettering|writing), leave the text out',
  '(?:ohne|keine?n?) (?:text|schrift|worte|buchstaben)',
)

/** All pictures here are drawn. */
export const drawings = words(
  '(?:lots of |many )?(?:drawings?|illustrations?|pictures?|images?), (?:hand[ -]?)?drawn, illustrated',
  '(?:viele[n]? )?bildern?, zeichnungen, (?:hand)?gezeichnet*, illustration(?:en)?, illustriert*',
)

/** What a person says of the files that come with a message. */
export const ownFiles = words(
  'this, these, th(?:at|ose), my, our, own, the, attached, enclosed, from, using, of, photos?, pictures?, images?, clips?, videos?, films?, files?, scans?',
  'diese[mnrs]?, meine[mnrs]?, unsere[mnrs]?, eigene[mnrs]?, den, dem, das, angehängte[mnrs]?, beigefügte[mnrs]?, aus, fotos?, bild(?:er|ern)?, clips?, videos?, filme?n?, dateien?, scans?',
)

/** Of colours that are to fill the page. */
export const strong = words('bright, bold, strong, vivid', 'knall*, leuchtend*, kräftig*, grell*')

export const largeWords = words(
  '(?:big|large|huge|massive)(?: \\p{L}+)? (?:type|letters|lettering|text|words|print|writing|font), (?:letters|text|words|print|writing)(?: \\p{L}+){0,3} (?:big|large|huge|massive), as (?:big|large) as possible, keep (?:it|everything) (?:big|large), easy to read, from (?:afar|far away|a distance|(?:a few|several|\\d+) (?:met(?:re|er)|yard)s|(?:across )?the (?:car|road|street))',
  'große?[nr]? (?:schrift|buchstaben), schrift (?:\\p{L}+ )?groß, groß (?:geschrieben|und deutlich), großdruck, (?:gut|leicht) (?:zu )?les(?:bar|en), so groß wie möglich, (?:von|aus) (?:weitem|der ferne|(?:ein paar|\\d+) metern?), ohne (?:lese)?brille',
)

/** Of a page that is to have little on it. */
export const plainWords = words(
  "plain, simple, minimal*, understated, sober, (?:lots of |plenty of |white ?|empty )+space, easy to print, (?:no|not|isn[’']t|nothing|hates?)(?: \\p{L}+){0,2} (?:flashy|fancy|showy|frills?|loud|busy|babyish|childish|cheesy|tacky|soppy|clutter)",
  'schlicht*, minimal*, nüchtern*, viel (?:platz|luft|weiß*), wenig (?:farben?|drauf), (?:kein\\p{L}*|nichts?|ohne)(?: \\p{L}+){0,2} (?:kitsch*|schnörkel*|schnickschnack|bunt*|verspielt*|kindisch*|überladen*|aufdringlich*)',
)

const rarities = [
  'borders?, frames?, patterns?, stripes, gradients?, textured?, foil, glitter, watercolou?rs?, icons?, charts?, maps?, arrows?, subtitles?, folded, laminated, weather ?proof, funn(?:y|ier), humou?r*, witty',
  '*rahmen, muster, streifen, gestreift, farbverlauf, goldfolie, glitzer, aquarell*, symbole?n?, pfeile?, untertitel, gefaltet, falten, laminiert, wetterfest, wasserfest, diagramm*, lageplan, stadtplan, lustig*, witzig*',
]
/** What no design has here, however it is coloured: nobody makes jokes. */
export const undone = words(...rarities)
/** All pictures are drawn but those that somebody brings. */
export const undoneInDrawings = words(...rarities, '*photos?, *photographs?, *fotos?')

/** "No skeletons", but "no more than five" are a number. */
export const refused =
  /(?<!\p{L})(?:no|not|nothing|never|without|avoid|hates?|hass(?:e|en|t)|don[’']?t|isn[’']t|any(?:thing| colou?r) but|kein\p{L}*|nichts?|ohne)(?! (?:more|less|fewer|mehr|weniger) ) .+?(?= (?:but|just|only|aber|sondern|nur) |[,.;:]|$)/giu

/** "Big letters so people can read it from the car", "yellow like our van" */
export const reason = / (?:so|because|since|like (?:our|my)|to match|damit|weil|wie (?:unser|mein)e?) .*/iu

/** In which a design is to be, beside the message's own. */
export const languages = { en: words('english, englisch'), de: words('german, deutsch') }

/** What is to be heard of a film; on a poster it's what people come for. */
export const sounds: readonly (readonly [Sound, RegExp])[] = [
  ['speech', words('voice(?:[ -]?overs?)?, narrat*, speaker, spoken', 'stimme, sprecher*, gesprochen*')],
  ['music', words('music, soundtrack, song, upbeat, lofi, beats?', '*musik, melodie')],
  ['sound', words('sound effects?, sounds?', '*geräusche?, ton, töne')],
]

/** The front and the back of what has two sides. */
export const sides = [
  words('front, outside, label, one side', 'etikett, eine seite, vorne?, vorderseite, außen'),
  words(
    'back(?! (?:to|from|in|at|home|up|then|again|garden|room|door|pain|yard)), inside, other side',
    'andere seite, hinten, rückseite, innen',
  ),
] as const

/** "Ask people to follow us" and "my handle is @ada" are said to who designs, "Follow us" and "@ada" to the people. */
export const toBeSaid =
  /^(?:please |bitte )?(?:(?:ask|tell|remind) (?:them|people|everyone|everybody|(?:the )?(?:guests|parents|kids)) to|mention(?: that)?|(?:say|write|add(?: a note)?) that|let (?:people|parents|everyone|everybody|them|guests|customers) know(?: that)?|ends? with|hinweis auf|(?<=bitte )mit|(?:my|her|his|its|their) (?:handle|name) is|one about|(?:er|sie) heißt|(?:ich )?heiße) /i

/** What every design here is or becomes, with words for how something is: the headline stands large at the top, the others smaller below it, in their order. */
export const heeded: readonly RegExp[] = [
  ...[...formats, ...kinds, ...sides, ...sounds.map(([, said]) => said), largeWords, plainWords, strong],
  words(
    '(?:(?:slide|page|picture|scene) )?\\d+, (?:very )?(?:big|large|small|tiny), at the (?:top|bottom|end), last (?:slide|page), short, (?:readable|legible), underneath, below, centred, (?:in (?:this|that)|keep the) order, backgrounds?, size, colou?rs?, space, fonts?, letters, design, look, style, theme, vibe, tone, feel, kind of, kinda, at most, max, about, mostly, same, clear, neutral, words?, writing, lettering, paper, phones?, instagram, android, keep it to, (?:\\d+ )?or, (?:no|not) more than, too, super, iphone, text, (?:full )?bleed',
    '(?:(?:folie|seite|bild|szene) )?\\d+, (?:ganz )?(?:groß|klein), (?:ganz )?(?:oben|unten), darunter, (?:ganz )?am ende, kurz, (?:gut )?lesbar, mittig, in dieser reihenfolge, höchstens, maximal, nicht mehr als, etwa, ca, ungefähr, wenig, klar, übersichtlich, deutlich, papier, (?:be)?druck*, format, hintergrund, größe, farben?, schrift, buchstaben, design, gestalte[nt]?, optik, stil, zu, gern*, möglichst, sollte?, vorkommen, text, beschnitt*, anschnitt',
  ),
]

/** What is a title by itself: "Menu", above its dishes. */
export const titledKinds = words(
  'menu, price ?list, drinks list, wine list, (?:price|drinks|brunch|lunch|soup) board, timetable, schedule, (?:\\p{L}+ )?rota, programme, opening hours, (?:gift )?vouchers?, gift certificates?, save the dates?, christening, wedding, invitation, certificate',
  'speisekarte, getränkekarte, weinkarte, mittagskarte, abendkarte, (?:kurs|stunden|fahr|putz|dienst)plan, preisliste, programm, öffnungszeiten, gutschein, taufe, hochzeit, einladung, urkunde',
)

/** What leads up to a kind of design: "Could you make an …", "Wir brauchen ein …" */
const asking =
  /^.*(?<!\p{L})(?:an?|the|some|my|our|this|it as|eine?[nr]?|ne|das|den|die|mein\p{L}*|unser\p{L}*|brauchen?|need|make|create|design)(?!\p{L})/isu
const edges = /^(?:[\s,.–-]|and |und |please|pls|bitte)+|(?:[\s,.–-]| please| pls| bitte)+$/giu

/** What is said besides asking for a kind of design: of "Could you make a thank you poster for the porch?" it's "thank you" and "for the porch". */
export function besideKind(told: string): readonly string[] {
  const pieces = told.split(anyKind)
  return pieces
    .map((piece, place) => (place < pieces.length - 1 ? piece.replace(asking, '') : piece).replace(edges, ''))
    .filter(Boolean)
}
