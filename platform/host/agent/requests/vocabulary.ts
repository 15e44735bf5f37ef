import { anyOf } from '../../design/plan/brief/briefText'

/**
 * The words of later requests: each meaning once, English beside German. Who misses a word adds it to its list. Entries are parted
 * by commas; `?` and `[nrs]` mean what they mean in patterns, and ß is also ss.
 */

export const listed = (...lists: readonly string[]): string =>
  lists
    .flatMap((list) => list.split(', '))
    // "Take out" is more than "take".
    .sort((a, b) => b.length - a.length)
    .join('|')
    .replaceAll('ß', '(?:ß|ss)')

export const wherever = (...lists: readonly string[]): RegExp => anyOf(listed(...lists), 'giu')

/** Tells whether a text is one of these words and no more. */
export const called = (...lists: readonly string[]): RegExp => new RegExp(`^(?:${listed(...lists)})$`, 'iu')

/** With what orders begin; `phrasings` brings the others into this form. */
export const verbs = {
  change: listed('change, replace, rename, correct, update, set', 'ändere?, ersetze?, korrigiere?, benenne?'),
  add: listed(
    'say, add, include, insert, write, put, put in, mention, also(?! \\d), plus',
    'füge?(?: noch)?(?: hinzu| ein)?, ergänze?, schreibe?, setze?, noch, außerdem',
  ),
  remove: listed(
    'no more, remove, delete, cancel, drop, lose, take out, take off, take away, leave out, get rid of, no need to, without, no, nothing, we.re out of, we.ve (?:stopped doing|sold out of|run out of), scratch',
    'entferne?, lösche?, streiche?, nimm weg, nimm raus, lass weg, ohne, keine?, keinen, nichts',
  ),
  copy: listed('duplicate, copy', 'dupliziere?, kopiere?, verdopp(?:le|ele?)'),
  swap: listed('swap, switch, exchange', 'tausche?, vertausche?'),
  move: listed('move, put, bring, make, show, mention', '(?:ver)?schiebe?, setze?, mache?, bringe?, zeige?, nenne?'),
}

/** What stands between an old text and its new one. */
export const joints = {
  to: listed('to, into, with, by', 'in, durch, gegen, zu, auf, mit'),
  says: listed(
    "is (?:spelled |spelt )?wrong,? it should be, is wrong,? it(?: is|[’']s), is wrong, should be called, should say, should just say, should read, is now called, now says, is called, is spelled, changed to, has changed to",
    'soll heißen, soll lauten, lautet, stimmt nicht,? es heißt, stimmt nicht, ist falsch, heiß(?:t|en)(?: jetzt| nun| hier| bei uns)?, schreibt (?:sich|man)(?: mit \\p{L}+)?',
  ),
  is: listed('(?:is|are)(?: now)?, (?:should|must) be', '(?:ist|sind)(?: jetzt)?, soll sein, gibt es(?: jetzt| doch)?'),
  insteadOf: listed(
    'instead of, rather than, and not, (?<!(?:is|are|must|should) )not',
    'statt, anstatt, anstelle von, und nicht, (?<!(?:ist|sind|soll) )nicht',
  ),
  inItsPlace: listed(
    "(?:but )?(?:we|i)(?:[’']ll| will)? have, there is, (?:now )?it[’']?s, put, use, take",
    "dafür, stattdessen, dafür gibt es, dafür gibt[’']s, dafür kommt, es gibt, (?:es |dafür )?(?:spielen|spielt|kommen|kommt)(?: jetzt| dafür)?, nimm, schreib",
  ),
  before: listed('before', 'vor'),
  after: listed('after, between', 'nach, hinter, zwischen'),
  and: listed('and, with', 'und, mit'),
  about: listed(
    'with the (?:heading|headline|title), about, on, with, called, titled, named, for, saying, that says',
    'über, zum thema, zu[mr]?, mit, namens, für',
  ),
  above: listed('above, over, before', 'über, vor'),
  below: listed('below, under(?:neath)?, beneath, beside, next to, (?:first )?after', 'unter, neben, nach, hinter'),
  under: listed('to, under, in, with', 'zu, zum, zur, zu den, unter, bei, beim, bei den'),
}

/** Said for politeness around an order. */
export const polite = listed(
  'please, pls, thanks, thank you, sorry, obviously, oh, oops, hm+, hi, hello, hey, wait, no wait, ok, okay, great, yes, well, so, then, now, just, maybe, actually, instead(?! of), after all',
  'i.d rather have, i think, one more thing, is it possible to (?:have|get|add), can you, could you, would you, can we, could we, can i, could i, i want you to, i need you to, i’d like you to, go back to(?! the), how about, what about, a version (?:with|in), and, but',
  'bitte, danke, hallo, ja, ach ja, noch was, gut, nee, nö, dann, stattdessen, jetzt, mal, doch, lieber, ganz, und, aber, k[aö]nn(?:st|test|te|en|ten)? (?:du|man|wir|ihr), ich hätte gerne?, ich möchte',
)
export const closing = listed(
  'this (?:year|time), please, pls, thanks, sorry, now, though, again, instead, then, actually, obviously, after all, everywhere, lol, would be (?:nice|good|great|lovely|better)',
  'dieses (?:jahr|mal), bitte, danke, jetzt, mal, doch, lieber, wieder, überall, wären? (?:schön|schöner|gut|besser|toll)',
)
/** With what a button begins, and whatever else calls people to do something. */
export const calls = listed(
  'get, buy, shop, book, order, join, save, reserve, register, sign up, apply, download, learn, read, discover, explore, try, start, subscribe, follow, donate, visit, call, watch, listen',
  'jetzt, hier, mehr, tickets? sichern, anmelden',
)
export const articles = listed(
  'the, a, an, our, my, your, his, her, all, all the, the bit about, the line about, the part about, the word',
  'der, die, das, den, dem, eine?[mnr]?, unsere?[mnr]?, meine?[mnr]?, alle[mnr]?, alle die, beim?, vom, das wort, (?:de[nr] (?:text|satz)|die zeile) mit de[mnr], das mit, das mit de[mnr]',
)

/** What names nothing by itself. A wish is only understood when these and the words of its own kind are all that is left of it. */
export const fillers = wherever(
  polite,
  articles,
  "also, too, as, as well, before, it, it’s, it's, its, is, are, be, been, was, that, this, these, those, there, or, of, for, in, on, at, to, from, till, until, by, with, only, some, any, each, every, both, everywhere, overall, thing, over, across, about, since, next, from now on, than (?:everything|the) (?:else|rest|others)",
  "(?:i|we|you|they|he|she|there)[’'](?:ve|re|ll|d|m|s), wrong, isn[’']t right, right, correct, i, he, she, we, you, they, them, me, us, have, has, had, do, does, can, can’t, can't, should, could, must, will, would, let, let’s, needs?, want, like, prefer, quid, bucks, altogether, give, get, say, says, said, look, looks, look like, feels?",
  'make, made, change, set, turn, put, use, try, show, write, print, moves?, moved, stays, extended, postponed, changed, extend, again, raise, lower, went, goes, going, gone, fix, see, dropped, rose, up, down, costs?, pays?, currently, rather, really, very, quite, much, lot, bit, touch, tad, little, even, way, slightly, start, starts, starting, begin, begins, end, ends, finish, open, opens, close, closes, runs, found, got, ones?, something, something like, more like, more expensive, cheaper',
  'da, auch, noch, bräuchte, brauche, einer, einem, eines, es, ist, sind, sein, war, wäre?, er, sie, wir, ich, du, ihr, uns, mir, man, machen, oder, von, für, im, am, um, ab, bis, zu, zum, zur, in, auf, an, mit, nur, seit, beide, überall, insgesamt, überhaupt, generell, über, drüber, hat, haben, habe, hätten?, kann, könnten?, können, stehen, soll, sollen, sollten?, darf, dürften?, muss, müsste, wird, werden, würden?, wirkt',
  'mach, mache, macht, machen, schreib, schreibe, verschoben, gestiegen, gesunken, nimm, nutze, setz, setze, gib, zeig, kostet, kosten, beträgt, zahlt, zahlen, inzwischen, eher, ändern, erst, schon, nun, geht, los, erhöhe, senke, verschiebt, verlängert, bleibt, sich, falsch, stimmt nicht, richtig, verlängere, wieder, sehr, viel, etwas, ein bisschen, bisschen, so, ganz, aussehen, wirken, sieht, aus, offen, geöffnet, hin, fängt, fangen, beginnt, beginnen, endet, läuft, gilt, reicht, genügt, so etwas wie, teurer, billiger, geworden, erhöhen, senken, eröffnen, beginn, wie, wurden?, ab sofort, feiert, feiern, als (?:alles andere|der rest)',
)

/** What wants nothing. */
export const pleasantries = wherever(
  "hope you[’']re well, hiya, haha, lol, i know, kind regards, best wishes, in advance, \\p{L}, continue, go on, go ahead, love, perfect, lovely, cool, nice, good, fine, wonderful, super, yeah, me, never mind, same time, same place",
  'guten (?:tag|morgen|abend), (?:liebes )?team, mit freundlichen grüßen, herzliche grüße, vielen dank, im voraus, wenn es geht, falls das geht, moin, servus, (?:liebe|viele) grüße, weiter, zusammen, toll, perfekt, klasse, prima, passt, schön, gefällt, wunderbar, super, dir, egal, dazu, gleiche uhrzeit',
)

/** The design as a whole, when somebody speaks of it or of what it is for. */
export const designItself = wherever(
  'everything, whole, thing, design, poster, flyer, post, card, film, video, story, deck, menu, invitation, banner, pages?, slides?, look, style, colou?rs?, (?:colou?r )?scheme, palette',
  'event, party, meeting, webinar, workshop, class, course, concert, gig, show, match, sale, festival, premiere, wedding, ceremony',
  'alles, ganze, plakat, karte, beitrag, folien?, seiten?, stil, farben?, einladung',
  'veranstaltung, feier, fest, treffen, kurs, konzert, aufführung, spiel, verkauf, aktion, angebot, hochzeit, trauung',
)

/** What speaks of a text without being one: "something catchier", "next week". */
export const vague = wherever(
  'capitals, capital letters, uppercase, lowercase, all caps, cent(?:er|re)d, (?:two|three|\\d) lines, (?:one|two|three|\\d) (?:slides?|pages?), \\d+ degrees, something, somewhere, someone, else, other, another, different, more, less, better, nicer, easier, harder, clearer, simpler, stronger, softer, funnier, shorter, longer, left, right, top, bottom, middle, side, next (?:week|month|year), tomorrow, later, earlier, pushed back, postponed',
  'großbuchstaben, kleinbuchstaben, zentriert, (?:zwei|drei|\\d) zeilen, etwas, was, irgendwas, andere[nrsm]?, mehr, weniger, besser, schöner, kürzer, länger, links, rechts, oben, unten, mitte, seite, nächste woche, morgen, später, früher, verschoben, verlegt',
)

/** What somebody wants to see rather than to read. */
export const ornaments = wherever(
  'borders?, frames?, icons?, emojis?, qr.?codes?, maps?, arrows?, shadows?, gradients?, patterns?, glitter, sparkles?, space, gaps?, margins?, numbers?, effects?, animations?, stripes?, dots?, stars?, hearts?, flowers?, balloons?, details?, info, information, typo, mistakes?, errors?, comma, prints?',
  'rahmen, symbole?, karte, pfeile?, schatten, verlauf, muster, glitzer, abstand, platz, seitenzahlen, effekte?, streifen, punkte, sterne, herz(?:en)?, blumen, ballons, infos?, fehler, komma',
)

export const renewed = wherever(
  'change, another, other, new, different, better, nicer, fresh, redo, redraw, replace, exchange, swap, don.?t (?:like|fit|match|work), not keen on, hate, old-fashioned, ugly, boring',
  'ändere?, wechsle?, wechseln, andere[nrs]?, neue?[nrs]?, schönere[nrs]?, besseres, tausche?, austauschen, ersetze, ersetzen, gefällt (?:\\p{L}+ ){0,3}nicht, passt nicht, hässlich, langweilig, altbacken, altmodisch',
)

export type Meanings<Value> = readonly (readonly [words: RegExp, value: Value])[]

/** What is said of several things changes all of them. */
export const every = wherever('all, every, everything, prices, times', 'alle, alles, preise, zeiten')

/** What can be counted or named on a design, as patterns. */
export const things = {
  page: listed('(?:page|slide|card|post|screen(?:shot)?|scene|caption)s?, one', '(?:seite|folie|karte|szene)n?, text'),
  /** One of those that a series tells after its cover. */
  item: listed('tips?, points?, reasons?, steps?', 'tipps?, punkte?, gr(?:ünde|und), schritte?'),
  section: listed('sections?, categor(?:y|ies)', 'abschnitte?, rubrik(?:en)?, kategorien?'),
  heading: listed('headlines?, headings?, titles?', 'überschrift(?:en)?, titel'),
  picture: listed('(?:picture|image|photo|illustration|drawing)s?', 'bild(?:er)?, fotos?, zeichnung(?:en)?, motive?'),
  ground: listed('backgrounds?, ground', 'hintergr(?:und|ünde), grund'),
  phone: listed('phone, (?:phone )?numbers?', 'telefon, (?:telefon|handy)?nummern?'),
  mail: listed('e?-?mail, e?-?mail address', 'mailadresse'),
  web: listed('website, site, web address, link', 'webseite, internetadresse, webadresse'),
  handle: listed(
    '(?:(?:instagram|insta|facebook|tiktok) )?handle, (?:instagram|insta|facebook|tiktok)(?: name| account)?',
  ),
  title: listed(
    '(?:cover |main )?(?:headline|heading|title), slogan, motto, (?:\\p{L}+ )?names?',
    'überschrift, titel, spruch, slogan, motto, \\p{L}*namen?',
  ),
  font: listed('fonts?, typefaces?, type, lettering', 'schrift, schriften, schriftart, schriftarten'),
  text: listed(
    'texts?, words, letters, type, print, writing, (?:text|font) colou?r',
    '(?:schrift|text)farbe, texte?, schrift, buchstaben, wörter, aufdruck, druck',
  ),
}
