import { briefRules } from '../format/briefRules'
import { secondsSaid } from '../format/secondsIn'
import { colorWordsIn } from '../look/palettes'
import { lookWords } from '../look/themes'
import { notesWords } from '../texts/speakerNotes'
import { numberWords } from './numbersIn'

/**
 * The words in which people speak to whoever designs, a list for each meaning, English above German. Who misses a word adds it to its
 * list. `*` is any ending; the other signs mean what they mean in patterns.
 */
const words = (...lists: readonly string[]): RegExp => {
  const all = lists.flatMap((list) => list.split(', '))
  const longestFirst = all.sort((a, b) => b.length - a.length).join('|')
  return new RegExp(`(?<![\\p{L}\\d’'])(?:${longestFirst.replaceAll('*', '[\\p{L}-]*')})(?![\\p{L}\\d])`, 'giu')
}

const everywhere = (pattern: RegExp): RegExp => new RegExp(pattern.source, 'giu')

/** What is made. */
export const kinds: readonly RegExp[] = briefRules.map((rule) => everywhere(rule.words))

/** "A birthday card" says by its name what stands on it. */
export const greetingCards = words(
  "birthday (?:post)?cards?, thank[ -]you (?:post)?cards?, christmas (?:post)?cards?, xmas cards?, new year(?:[’']s)? cards?, get[ -]well cards?",
  'geburtstags(?:post)?karten?, dankes(?:post)?karten?, weihnachts(?:post)?karten?, neujahrs(?:post)?karten?, genesungskarten?',
)

/** Whoever wants one of these leaves open what it is. */
export const anyDesign = words('a design, something', 'ein design, etwas')

const counted = words(
  'reichen, genügen, will do, pages?, slides?, cards?, screens?, screenshots?, posts?, stories, scenes?, formats?, sizes, versions?, posters?, flyers?, of them, pieces, seconds?, secs?',
  'seiten?, folien, karten, plakate, schilder, szenen, formaten?, größen, stück, bilder, texte, sekunden?',
)
const number = '\\d+(?:[.,]\\d+)?'
const unit = '\\s?(?:mm|cm|m|in|inch(?:es)?|px|pixels?|zoll|″|")'

/** How large, how long, how many, and where it is shown. */
export const formats: readonly RegExp[] = [
  greetingCards,
  new RegExp(`(?<![\\p{L}\\d.,:])(?:\\d{1,3}|${numberWords})[ -](?:\\p{L}+[ -]){0,3}?${counted.source}`, 'giu'),
  new RegExp(`(?<!\\d)${number}(?:${unit})?\\s?(?:x|×|by|mal)\\s?${number}(?:${unit})?(?!\\p{L})`, 'giu'),
  new RegExp(`(?<!\\d)${number}${unit} (?:bleed|beschnitt|anschnitt)(?!\\p{L})`, 'giu'),
  new RegExp(`(?<!\\d)${number}${unit}(?!\\p{L})`, 'giu'),
  /(?<![\d:.,])\d{1,2} ?: ?(?:\d|16)(?![\d:])/g,
  everywhere(secondsSaid),
  everywhere(notesWords),
  words(
    '[abc][0-8], dl, us letter, tabloid, landscape, portrait, square, upright, vertical, horizontal, wide(?:screen)?, tall narrow, in a row, bleed, both sides, two[ -]sided, double[ -]sided, front and back',
    'din[ -]?[abc][0-8], din[ -]?lang, quer(?:format)?, hoch(?:format|kant)?, quadrat(?:isch*)?, klappkarte, beschnitt, anschnitt, beidseitig*, doppelseitig*',
  ),
  words(
    'instagram, insta, tik ?tok, you ?tube, linked ?in, facebook, pinterest, twitter, whats ?app, social(?: media)?, reels, feed, status, (?:app|play) store',
    'print(?:ed|ing)?, web(?:site)?, online, newsletters?, landing pages?, phones?, tablets?, ipads?, shop windows?, fence, fridge, noticeboard',
    'druck, soziale medien, handys?, schaufenster, zaun, kühlschrank, schwarze brett',
  ),
]

export const withoutPictures = words(
  'no (?:stock )?(?:photos?|pictures?|images?), without (?:photos?|pictures?|images?), (?:type|text|words) only, nothing else',
  'keine? (?:bild(?:er)?|fotos?), ohne (?:bild(?:er)?|fotos?), nur (?:text|schrift), mehr nicht',
)
export const largeWords = words('(?:big|large|huge) (?:type|letters|text)', 'große? (?:schrift|buchstaben)')
export const serifs = words('(?:sans[ -]?)?serifs?', 'serifen, serifenlos, ohne serifen')

/** How it looks, as far as the agent heeds it. */
export const looks: readonly RegExp[] = [...colorWordsIn, ...lookWords, withoutPictures, largeWords, serifs]

export const cuts = words('hard cuts?, (?:slow |soft )?fades?', 'harte schnitte, (?:sanfte |weiche )?überblendungen')

/** What is to be heard of a film; on a poster it's what people come for. */
export const sounds = words(
  'voice(?:[ -]?overs?)?, narrat*, speaker, spoken, music, soundtrack, sound effects?, sounds?, upbeat, lofi, beats?, background music',
  'stimme, sprecher*, musik, geräusche?, ton, hintergrundmusik',
)

/** What there is to a design, whatever is said of it. */
export const parts = words(
  'looks?, looking, feels?, feeling, styles?, tones?, mood, vibes?, atmosphere, colou?rs?, colou?red, (?:club|brand) colou?rs, accent, palettes?, shades?, designs?, layouts?, background, version',
  'the word, captions?, names, prices, descriptions?, make it, keep it, ideas?, (?:can be )?read(?:able)? from [^.,;]{0,60}, readable, read, mode, neon, (?:company|shop).s name, name, underneath, type, lettering, title page, dark (?:text|type|letters), letters, prints?, this photo, these (?:photos|pictures), my (?:photos|pictures), the (?:pictures?|photos?|logo) i(?:.ve)? attached, from this, (?:the )?attached, screens?, text, wording, button, label, slides?, pages?',
  'das wort, (?:vereins|schul|haus|firmen)farben, schrift, druck, lesbar, lesen, (?:vorne )?(?:ein )?titelblatt, top, preise, namen, beschreibungen, stil, ton, stimmung, wirkung, farben?, farbtöne, farbwelt, akzent, größe, gestaltung, design, aussehen, wirken, texte?, seiten?, folien?, knopf, beutel, hintergrund',
)

/** Parts that the agent leaves as they are, unless it says so. */
export const otherParts = words(
  'photo(?:graph(?:s|y|ic)?)?s?, pictures?, images?, illustrat*, drawings?, icons?, emojis?, logos?, clip[ -]?arts?, qr[ -]?codes?, charts?, borders?, frames?, textures?, gradients?, stickers?',
  'typefaces?, fonts?, letterpress, headlines?, titles?, pound sign, euro sign, paper, board, foil, lines?, white ?space, space, moody, flashy, fancy, soppy, cheesy, kitschy, fiddly, homely, misty, jargon, film grain, grain, boho, promises?, stays small, kraft paper, call to action, cuts?, eyelets, person, model, exclamation marks?, descriptions?',
  'fotos?, bild(?:er)?, illustrationen?, *logos?, icons, *cliparts?, rahmen, aufrufe?, verlauf, fachchinesisch, altbacken, schriftarten?, ösen, handschrift*, weißraum, platz, rand, papier, *töne, lesbar, *kitschig*',
)

/** With these somebody asks for something, or doesn't want it. */
export const denials = words(
  "no, not, nothing, without, avoid, never, don[’']?t, needn[’']?t",
  'kein*, nicht, nichts, nix, ohne, vermeid*, weder',
)
export const requests = words(
  'please, pls, has to, have to, goes on, stays, yes, then, first, each, erst, dann, keep, make, makes, leave, use, put, show, draw, write, can you, could you, should, must, needs?, only, if (?:you can|possible)',
  'bitte, brauch*, verwenden?, benutzen?, mach*, lass*, nimm, zeig*, soll(?:en)?, sollte*, muss, nur, lieber, jede[rs]?, viel, wenig, wär*',
)

/** Words that say nothing by themselves. */
export const fillers = words(
  "an?, the, is, are, in, on, with, and, or, but, of, for, to, as, at, by, from, into, its, be, that, these, then, finally, u, i, i['’]d, we, we['’]d, you, me, us, our, my, would, will, like, want, need, have, has, get, thin, thick, give, build, create, lay, out",
  "produce, do, does, look, using, help, turn, can, could, it, very, really, quite, rather, a bit, little, more, less, too, also, just, all, some, any, same, one, needed, obviously, second, third, this, außer, last, alone, their, that[’']s, rundherum, new, short, small, quick, long, simple, nice, good, great",
  "so (?:people|we|everyone|that) [^.,;]{0,80}, beautiful, lovely, cool, pretty, confident, folded, greeting, pitch, product, promo, series, hi, hello, hey, there, thanks, thank, pls, let[’']s, high[ -]quality, eye[ -]catching, about, around, approx, nothing else, set",
  'damit [^.,;]{0,80}, ist, sind, am, eine?[nrms]?, der, die, das, den, dem, des, im, mit, und, oder, aber, von, für, fürs, zu[mr]?, als, an, auf, bei, aus, es, sein, kann, kannst, könnt, könntest, erstell*, entwirf, gestalte[nt]?, möchten?, hätten?',
  'gern, gerne, ich, wir, du, ihr, mir, uns, unsere?[nrms]?, meine?[nrms]?, sehr, recht, ganz, etwas, mehr, weniger, auch, alles?, gleichen?, neue?[nrs]?, kurze?[nrs]?, kleine?[nrs]?, schön*, gute?[nrs]?, drauf',
  'anbei, wie besprochen, hallo, moin, danke, dankeschön, vielen dank, ca, etwa, rund, noch ?mal, noch, bräuchte, zusätzlich, wieder, mehr nicht, dafür, dazu, zweite[nrs]?, dritte[nrs]?',
)

/** What a letter begins and ends with. */
export const courtesies = words(
  'hi, hello, hey, dear, fwd, many thanks, thanks, thank you, cheers, (?:best|kind|warm) regards, regards, best wishes, best(?=,)',
  'hallo, moin, liebe[rs]?, sehr geehrte*, viele grüße, liebe grüße, beste grüße, herzliche grüße, mit freundlichen grüßen, danke, vg, lg, wie besprochen',
)

/** Who speaks of oneself mostly speaks to whoever designs. */
export const ofOneself = words("i, i['’]m, me", 'ich, mir, mich')

/** What leads over from the words for a design to what it is about. */
export const joints = words(
  'for, 4(?= ), about, on, of, from, announcing, promoting, saying, reading, called, titled, named, to (?:announce|promote|celebrate|say), (?:that|which) (?:says|announces|tells), with the (?:title|text|words?|line)',
  'für, fürs, über, zu[mr]?, von, vom, namens, mit dem (?:titel|text)',
)

/** Before its name is said: "pictures for my app". */
export const nameless = words(
  'launch, announce*, product, app, ideas?, case, pictures, photos, some(?:one|body|thing), care, company, event, practice, business, shop, this, attached',
  'produkt, idee, bilder, firma, jemand*, praxis, geschäft, laden, veranstaltung',
)

/** Words for what comes after them. */
export const labels = {
  name: words('called, named', 'heißt, heisst, namens'),
  title: words('headline, heading, title', 'überschrift, titel'),
  /** Each thing after it is one of its own. */
  list: words('texts, captions, scenes, slides, pages, stories', 'texte, szenen, folien, seiten'),
  text: words(
    'text, text \\d, name, scene, below, underneath, caption, content, details, info, information, words, wording, tag ?line, slogan, claim, subtitle, brand, company, shop, handle, button, address, end, is, are, says?, saying, reads?',
    'szene, drunter, darunter, inhalt, angaben, worte, unterzeile, untertitel, motto, adresse, ende, betrieb, firma, marke, knopf, ist, sind, steht',
  ),
  look: words(
    'colou?rs?, style, look, tone, mood, format, size, font, typeface, music, length, audience',
    'farben?, stil, ton, stimmung, schrift, musik, länge, zielgruppe, größe',
  ),
}

/** What there is no picture of to print on. */
export const unprintable = words(
  'hoodies?, sweatshirts?, tote bags?, (?:coffee |paper )?bags?, mugs?, cups?, caps?, bottles?',
  'jutebeutel, beutel, tassen?, becher, kappen?, flaschen?',
)

/** Where nothing can be printed. */
export const elsewhere = words('sleeves?, collar, hood, pocket', 'ärmel, kragen, kapuze, tasche')

/** The front and the back of what has two sides. */
export const sides = [
  words('front, outside, label', 'etikett, vorne?, vorderseite, außen'),
  words('back, inside', 'hinten, rückseite, innen'),
] as const

/** With these, somebody who types without any stops begins anew. */
export const beginnings = words(
  'missing, last seen, very, dont, don’t, call, text me, reward, rsvp, please, bring, tickets?, doors, big letters, make it, price is, theme is, captions, you can, no, its called, \\d+ (?:screens|slides|pages)',
  'vermisst, melden, brauche, was sind',
)

/** What is a title by itself: "Menu", above its dishes. */
export const titledKinds = words(
  'menu, price ?list, drinks list, wine list, timetable, schedule, programme, opening hours',
  'speisekarte, getränkekarte, weinkarte, mittagskarte, abendkarte, kursplan, stundenplan, fahrplan, preisliste, programm, öffnungszeiten',
)

/** What an invitation is for says less than who invites, and nothing of who has won. */
export const occasions = words(
  'wedding, party, birthday, gig, concert, result',
  'hochzeit, geburtstag, konzert, taufe, ergebnis',
)

/** Who has lost something says so first. */
export const searches = words('lost, missing, found, stolen', 'vermisst, gesucht, entlaufen, gefunden')

/** What these are for isn't on them: "A sign for the kitchen: Wash your cup." */
export const notices = words(
  'signs?, boards?, placards?, stickers?, labels?',
  'schild(?:er)?, tafel, aushang, aufkleber, etiketten?',
)
