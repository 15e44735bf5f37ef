import { anyOf } from '../../design/plan/brief/briefText'

/**
 * The words of later requests: each meaning once, English above German. Who misses a word adds it to its list. Entries are parted
 * by commas; `?` and `[nrs]` mean what they mean in patterns, and ß is also ss.
 */

export const listed = (...lists: readonly string[]): string =>
  lists
    .flatMap((list) => list.split(/,\s+/))
    // "Take out" is more than "take".
    .sort((a, b) => b.length - a.length)
    .join('|')
    .replaceAll('ß', '(?:ß|ss)')

export const wherever = (...lists: readonly string[]): RegExp => anyOf(listed(...lists), 'giu')

/** Tells whether a text is one of these words and no more. */
export const called = (...lists: readonly string[]): RegExp => new RegExp(`^(?:${listed(...lists)})$`, 'iu')

type Lists<Name extends string> = Readonly<Record<Name, string>>
const each = <Name extends string, Made>(lists: Lists<Name>, make: (list: string) => Made) =>
  Object.fromEntries(Object.entries<string>(lists).map(([name, list]) => [name, make(list)])) as Record<Name, Made>
const patterns = <Name extends string>(lists: Lists<Name>) => each(lists, (list) => listed(list))
const anywhere = <Name extends string>(lists: Lists<Name>) => each(lists, (list) => wherever(list))

/** What can be counted or named on a design, as patterns. */
export const things = patterns({
  page: '(?:page|slide|card|post|screen(?:shot)?|scene|caption)s?, one, (?:seite|folie|karte|szene)n?, text',
  /** One of those that a series tells after its cover. */
  item: 'tips?, points?, reasons?, steps?, tipps?, punkte?, gr(?:ünde|und), schritte?',
  section: 'sections?, categor(?:y|ies), abschnitte?, rubrik(?:en)?, kategorien?',
  heading: 'headlines?, headings?, titles?, überschrift(?:en)?, titel',
  picture: '(?:picture|image|photo|illustration|drawing)s?, bild(?:er)?, fotos?, zeichnung(?:en)?, motive?',
  ground: 'backgrounds?, ground, hintergr(?:und|ünde), grund',
  phone: 'phone, (?:phone )?numbers?, telefon, (?:telefon|handy)?nummern?',
  mail: 'e?-?mail, e?-?mail address, (?:e-?)?mail-?adresse',
  web: 'website, site, web address, link, webseite, internetadresse, webadresse',
  handle: `(?:(?:instagram|insta|facebook|tiktok) )?handle, (?:instagram|insta|facebook|tiktok)(?: name| account)?`,
  title: `(?:cover |main )?(?:headline|heading|title), slogan, motto, (?:\\p{L}+ )?names?,
    überschrift, titel, spruch, slogan, motto, \\p{L}*namen?`,
  font: 'fonts?, typefaces?, type, lettering, schrift, schriften, schriftart, schriftarten',
  text: `texts?, words, letters, type, print, writing, (?:text|font) colou?r,
    (?:schrift|text)farbe, texte?, schrift, buchstaben, wörter, aufdruck, druck`,
})

export const { polite, closing, calls, articles, errands } = patterns({
  /** Said for politeness around an order. */
  polite: `please, pls, thanks, thank you, sorry, obviously, oh, oops, hm+, hi, hello, hey, wait, no wait, ok, okay, great, yes, well, so, then, now, just, maybe, actually, instead(?! of), after all,
    i.d rather have, i think, one more thing, is it possible to (?:have|get|add), can you, could you, would you, can we, could we, can i, could i, how about, what about, a version (?:with|in), and, but,
    bitte, danke, hallo, ja, ach, ach ja, noch was, gut, nee, nö, dann, stattdessen, jetzt, mal, doch, lieber, ganz, und, aber, k[aö]nn(?:st|test|te|en|ten)? (?:du|man|wir|ihr), ich hätte gerne?, ich möchte`,
  /** What may stand at the end of one. */
  closing: `this (?:year|time), please, pls, thanks, sorry, now, though, again, instead, then, actually, obviously, after all, everywhere, lol, would be (?:nice|good|great|lovely|better),
    dieses (?:jahr|mal), bitte, danke, jetzt, mal, doch, lieber, wieder, überall, wären? (?:schön|schöner|gut|besser|toll)`,
  /** With what a button begins, and whatever else calls people to do something. */
  calls: `get, buy, shop, book, order, join, save, reserve, register, sign up, apply, download, learn, read, discover, explore, try, start, subscribe, follow, donate, visit, call, watch, listen,
    jetzt, hier, mehr, tickets? sichern, anmelden`,
  articles: `the, a, an, our, my, your, his, her, all, all the, the word,
    der, die, das, den, dem, eine?[mnr]?, unsere?[mnr]?, meine?[mnr]?, alle[mnr]?, beim?, vom, das wort, (?:de[nr] (?:text|satz)|die zeile) mit de[mnr], das mit, das mit de[mnr]`,
  /** What somebody else has to do. */
  errands: `send, post(?= (?:it|this|them)(?: |$)), forward, share, print, email, translate, export, order,
    schicke?, sende, teile, drucke?, übersetze?, bestelle?`,
})

export const {
  fillers,
  pleasantries,
  designItself,
  vague,
  ornaments,
  renewed,
  every,
  refusing,
  besideValues,
  ofStyles,
  besideStyles,
  prepositions,
} = anywhere({
  /** What names nothing by itself. A wish is only understood when these and the words of its own kind are all that is left of it. */
  fillers: `${polite},
    ${articles},
    also, too, as, as well, before, it, it’s, it's, its, is, are, be, been, was, that, this, these, those, there, or, of, for, in, on, at, to, from, till, until, by, with, only, some, any, each, every, both, everywhere, overall, thing, over, across, about, since, next, from now on,
    (?:i|we|you|they|he|she|there)[’'](?:ve|re|ll|d|m|s), wrong, isn[’']t right, right, correct, i, he, she, we, you, they, them, me, us, have, has, had, do, does, can, can’t, can't, should, could, must, will, would, shall, let, let’s, needs?, want, like, prefer, quid, bucks, altogether, give, get, say, says, said, look, looks, look like, feels?,
    make, made, change, set, turn, put, use, try, show, write, print, moves?, moved, stays, extended, postponed, changed, extend, again, raise, lower, went, go, goes, going, gone, fix, see, dropped, rose, up, down, costs?, pays?, currently, rather, really, very, quite, much, lot, bit, touch, tad, little, even, way, slightly, start, starts, starting, begin, begins, end, ends, finish, open, opens, close, closes, runs, found, got, ones?, something, something like, more like, more expensive, cheaper,
    da, auch, noch, bräuchte, brauche, einer, einem, eines, es, ist, sind, sein, war, wäre?, er, sie, wir, ich, du, ihr, uns, mir, man, machen, oder, von, für, im, am, um, ab, bis, zu, zum, zur, in, auf, an, mit, nur, seit, beide, überall, insgesamt, überhaupt, generell, über, drüber, hat, haben, habe, hätten?, kann, könnten?, können, stehen, soll, sollen, sollten?, darf, dürften?, muss, müsste, wird, werden, würden?, wirkt,
    mach, mach[’']?s, mache, macht, machen, schreib, schreibe, verschoben, gestiegen, gesunken, nimm, nutze, setz, setze, gib, zeig, kostet, kosten, beträgt, zahlt, zahlen, inzwischen, eher, ändern, erst, schon, nun, geht, los, erhöhe, senke, verschiebt, verlängert, bleibt, sich, falsch, stimmt nicht, richtig, verlängere, wieder, sehr, viel, etwas, ein bisschen, bisschen, so, ganz, aussehen, wirken, sieht, aus, offen, geöffnet, hin, fängt, fangen, beginnt, beginnen, endet, läuft, gilt, reicht, genügt, so etwas wie, teurer, billiger, geworden, erhöhen, senken, eröffnen, beginn, wie, wurden?, ab sofort, feiert, feiern, als (?:alles andere|der rest)`,
  /** What wants nothing. */
  pleasantries: `hope you[’']re well, hiya, haha, lol, i know, kind regards, best wishes, in advance, \\p{L}, continue, go on, go ahead, love, perfect, lovely, cool, nice, good, fine, wonderful, super, yeah, me, never mind, same time, same place,
    guten (?:tag|morgen|abend), (?:liebes )?team, mit freundlichen grüßen, herzliche grüße, vielen dank, im voraus, wenn es geht, falls das geht, moin, servus, (?:liebe|viele) grüße, weiter, zusammen, toll, perfekt, klasse, prima, passt, schön, gefällt, wunderbar, super, dir, egal, dazu, gleiche uhrzeit`,
  /** The design as a whole, when somebody speaks of it or of what it is for. */
  designItself: `everything, whole, thing, design, poster, flyer, post, card, film, video, story, deck, menu, invitation, banner, pages?, slides?, look, style, colou?rs?, (?:colou?r )?scheme, palette,
    event, party, meeting, webinar, workshop, class, course, concert, gig, show, match, sale, festival, premiere, wedding, ceremony,
    alles, ganze, plakat, karte, beitrag, folien?, seiten?, stil, farben?, einladung,
    veranstaltung, feier, fest, treffen, kurs, konzert, aufführung, spiel, verkauf, aktion, angebot, hochzeit, trauung`,
  /** What speaks of a text without being one: "something catchier", "next week". */
  vague: `capitals, capital letters, uppercase, lowercase, all caps, cent(?:er|re)d, (?:two|three|\\d) lines, (?:one|two|three|\\d) (?:slides?|pages?), \\d+ degrees, something, somewhere, someone, else, other, another, different, more, less, better, nicer, easier, harder, clearer, simpler, stronger, softer, funnier, shorter, longer, left, right, top, bottom, middle, side, next (?:week|month|year), tomorrow, later, earlier, pushed back, postponed,
    großbuchstaben, kleinbuchstaben, zentriert, etwas, was, irgendwas, andere[nrsm]?, mehr, weniger, besser, schöner, kürzer, länger, links, rechts, oben, unten, mitte, seite, nächste woche, morgen, später, früher, verschoben, verlegt`,
  /** What somebody wants to see rather than to read. */
  ornaments: `borders?, frames?, icons?, emojis?, qr.?codes?, maps?, arrows?, shadows?, gradients?, patterns?, glitter, sparkles?, space, gaps?, margins?, numbers?, effects?, animations?, stripes?, dots?, stars?, hearts?, flowers?, balloons?, details?, info, information, typo, mistakes?, errors?, comma, prints?,
    rahmen, symbole?, karte, pfeile?, schatten, verlauf, muster, glitzer, abstand, platz, seitenzahlen, effekte?, streifen, punkte, sterne, herz(?:en)?, blumen, ballons, infos?, fehler, komma`,
  renewed: `change, another, other, new, different, better, nicer, fresh, redo, redraw, replace, exchange, swap, don.?t (?:like|fit|match|work), not keen on, hate, old-fashioned, ugly, boring,
    ändere?, wechsle?, wechseln, andere[nrs]?, neue?[nrs]?, schönere[nrs]?, besseres, tausche?, austauschen, ersetze, ersetzen, gef(?:ällt|allen) (?:\\p{L}+ ){0,3}nicht, passt nicht, hässlich, langweilig, altbacken, altmodisch`,
  /** What is said of several things changes all of them. */
  every: 'all, every, everything, prices, times, alle, alles, preise, zeiten',
  refusing: `no, without, too much, don.?t (?:like|want), hate, not keen on,
    keine?n?, ohne, zu viel, mag (?:ich )?(?:kein(?:e?n)?|nicht), gefällt (?:\\p{L}+ ){0,2}nicht`,
  /** What belongs to a value and says nothing without it. */
  besideValues: `after, following, open, opening hours, doors, tickets?, entry, admission, call, tel, rsvp, info, valid, contact, since, daily, closed, only, from, until, students?, kids, children, adults?,
    darauf, danach, drauf, öffnungszeiten, geöffnet, einlass, beginn, karten?, eintritt, anmeldung, gültig, kontakt, telefon, seit, täglich, geschlossen, nur, ab, bis, kinder, erwachsene, ermäßigt`,
  /** What has one of these tells of a thing, rather than names it. */
  prepositions: `near, at, in, on, by, from, to, till, for, of, with, and, the,
    bei, beim, in, im, an, am, auf, von, vom, mit, für, zu, zum, zur, ab, bis, um, und, der, die, das`,
  ofStyles: `brand, corporate, house, ci, styles?, our, my, own,
    stile?s?, unsere[nrms]?, meine[nrms]?, eigene[nrms]?, hausfarben, markenfarben`,
  besideStyles: `new, latest, changed, updated, apply, follow, add, place, include, corner,
    neue[nr]?, geänderte[nr]?, verwende, füge, hinzu, darauf, drauf`,
})

export type Meanings<Value> = readonly (readonly [words: RegExp, value: Value])[]
