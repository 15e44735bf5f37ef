/*
 * Runs whole briefs, in English and German, from the message to the composed pages. Each row of
 * the table goes through planFromMessage once, and two checks read that same plan. The first
 * writes the plan out as text and compares it exactly with the row: setup, number of pages,
 * headline and groups. The second composes the pages and looks for every word of the plan's texts
 * on them, so that a text can't be planned and then dropped by the layout. The first check
 * therefore ties the plan to the brief, and the second ties the pages to the plan.
 */
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { planFromMessage } from './planFromMessage'

/**
 * A row is compared as it stands, without trimming or normalising. Line breaks inside the
 * templates count, so the lines of "says" start at the margin, and a blank at the end of one would
 * fail the test. Groups have to be listed in the plan's order, and several may share a page, each
 * on a line of its own.
 */
interface Expected {
  /**
   * Handed over as written, with its line breaks, typing habits and missing punctuation. The \t in
   * the brief with the sales table is an escape inside a template, so the planner gets real tabs
   * there.
   */
  readonly brief: string
  /** Its setup and the number of its pages. */
  readonly design: string
  /** The headline, then what is on each page: "2 [Heading] row | row". */
  readonly says: string
}

/** Briefs as people write them, with what becomes of them. */
const briefs: readonly Expected[] = [
  {
    brief: `A4 timetable for the noticeboard
Harbour Street Yoga
Monday 7am Flow
Tuesday 6pm Beginners
Thursday 12.30 Lunch Stretch
Saturday 9am Slow and Deep
calm colours pls`,
    design: 'vertical-stack, 1',
    says: `Harbour Street Yoga
0 Monday 7am Flow | Tuesday 6pm Beginners | Thursday 12.30 Lunch Stretch | Saturday 9am Slow and Deep`,
  },
  {
    brief: `Ich brauche ein Pitch Deck in 16:9 für meine Firma Moosdach. Unser Satz: Wir begrünen Carports in zwei Tagen. Folien: Problem, Lösung, Markt, Team, Finanzierung. Schlicht und dunkelgrün.`,
    design: 'slide-deck, 7',
    says: `Moosdach
1 [Wir begrünen Carports in zwei Tagen]
2 [Problem]
3 [Lösung]
4 [Markt]
5 [Team]
6 [Finanzierung]`,
  },
  {
    brief: `Ich hätte gern Visitenkarten in warmen Tönen (kein Rosa!). Ich heiße Jana Petersen, bin Hebamme und erreichbar unter 0176 04069012 oder jana@hebamme-petersen.de`,
    design: 'two-sides, 2',
    says: `Jana Petersen
0 Hebamme | 0176 04069012 | jana@hebamme-petersen.de`,
  },
  {
    brief: `T-Shirts für unseren Kegelverein, vorne Alle Neune e.V., hinten Wir räumen ab. Dunkelblau mit weißer Schrift, danke!`,
    design: 'product-mockup, 2',
    says: `Alle Neune e.V.
1 Wir räumen ab`,
  },
  {
    brief: `4 app store screenshots, portrait, app is called Tidewise
Tides at a glance
Alerts before high water
Works offline
Share with your crew
navy and sand`,
    design: 'store-listing, 4',
    says: `Tidewise
0 [Tides at a glance]
1 [Alerts before high water]
2 [Works offline]
3 [Share with your crew]`,
  },
  {
    brief: `Hallo zusammen, wir haben den Imbiss meines Vaters übernommen und die alte Karte ist wirklich nicht mehr schön. Oben soll Grill am Kanal stehen. Vom Rost: Bratwurst 3,50, Nackensteak 6,90. Dazu: Pommes 3,00, Krautsalat 2,50. Bitte gut lesbar, viele Kunden sind älter.`,
    design: 'vertical-stack, 1',
    says: `Grill am Kanal
0 Imbiss
0 [Vom Rost] Bratwurst 3,50 | Nackensteak 6,90
0 [Dazu] Pommes 3,00 | Krautsalat 2,50`,
  },
  {
    brief: `Kater vermisst! Er hört auf Herr Schröder, ist grau getigert mit weißer Schwanzspitze und seit Sonntag verschwunden. Wir wohnen Nähe Lindenallee, Telefon 0151 20304051. Könntet ihr schnell ein Plakat machen, das auch bei Regen auffällt?`,
    design: 'vertical-stack, 1',
    says: `Kater vermisst!
0 Er hört auf Herr Schröder | Grau getigert mit weißer Schwanzspitze | Seit Sonntag verschwunden
0 Nähe Lindenallee | 0151 20304051`,
  },
  {
    brief: `Black and yellow business cards for a locksmith, Quickturn Locks on the front, on the back Dev Malhotra, 24 hour callout and 07700 900741`,
    design: 'two-sides, 2',
    says: `Quickturn Locks
0 Locksmith
1 Dev Malhotra, 24 hour callout | 07700 900741`,
  },
  {
    brief: `Wir möchten im November mehr Blutspender erreichen und brauchen dafür eine Kampagne, Plakat und Post im gleichen Stil. Überschrift Ein Arm reicht. Darunter Blutspende im Rathaus, 17. November, 14 bis 19 Uhr. Rot natürlich, aber bitte nicht blutig :)`,
    design: 'multi-resolution, 2',
    says: `Ein Arm reicht
0 Blutspende im Rathaus | 17. November | 14 bis 19 Uhr`,
  },
  {
    brief: `Karussell für Instagram, 5 Bilder, Thema Balkon im Winter. Erstes Bild: So kommt dein Balkon durch den Frost. Dann Töpfe auf Holz stellen, Vlies um die Kübel wickeln, An milden Tagen gießen, Rosen anhäufeln. Helle Farben.`,
    design: 'filmstrip, 5',
    says: `So kommt dein Balkon durch den Frost
0 Balkon im Winter
1 [Töpfe auf Holz stellen]
2 [Vlies um die Kübel wickeln]
3 [An milden Tagen gießen]
4 [Rosen anhäufeln]`,
  },
  {
    brief: `Stundenplan für meine Tochter zum Aufhängen, sie kommt in die dritte Klasse und liebt Otter. Drüber bitte Fridas Woche. Montag: Deutsch, Mathe, Sport. Dienstag: Sachkunde, Musik. Mittwoch: Mathe, Kunst, Religion. Hellblau wäre toll`,
    design: 'vertical-stack, 1',
    says: `Fridas Woche
0 [Montag] Deutsch | Mathe | Sport
0 [Dienstag] Sachkunde | Musik
0 [Mittwoch] Mathe | Kunst | Religion`,
  },
  {
    brief: `Hi there, I've just gone self-employed after 20 years in a shop, very exciting, and I have no cards yet! I'm called Edmund Farrow, I'm a piano tuner, and people can reach me on 07700 900582 or at edmund@farrowtunes.co.uk. Nothing flashy, cream paper look and a serif font.`,
    design: 'vertical-stack, 1',
    says: `Edmund Farrow
0 Piano tuner | 07700 900582 | edmund@farrowtunes.co.uk`,
  },
  {
    brief: `I need a carousel for my physio page about back pain at the desk, since I keep explaining the same things to everyone. First slide Your chair isn't the problem. Then the tips: Stand up every 30 minutes, Screen at eye level, Feet flat on the floor. Last slide Book a check-up. Soft green.`,
    design: 'filmstrip, 5',
    says: `Your chair isn’t the problem
0 Back pain at the desk
1 [Stand up every 30 minutes]
2 [Screen at eye level]
3 [Feet flat on the floor]
4 [Book a check-up]`,
  },
  {
    brief: `poster for our pub quiz every thursday 8pm the red heifer green`,
    design: 'vertical-stack, 1',
    says: `Pub quiz
0 Every thursday 8pm | The red heifer`,
  },
  {
    brief: `We build software that predicts when lifts will break down, and after two years in a basement I have seven minutes on stage in Leeds. I talk too fast when I'm nervous, so the deck should have very few words. Title is The lift that calls for help. After that I only want one sentence on each slide: 2 million lifts, 1 in 5 breaks down every year, We know three weeks earlier. Dark background please, and nothing that moves or I'll get distracted myself.`,
    design: 'slide-deck, 4',
    says: `The lift that calls for help
1 [2 million lifts]
2 [1 in 5 breaks down every year]
3 [We know three weeks earlier]`,
  },
  {
    brief: `Card for my gran
front: You're 90 and still cheating at cards
inside: All our love, Tess and the boys
playing card look`,
    design: 'two-sides, 2',
    says: `You’re 90 and still cheating at cards
1 All our love, Tess and the boys`,
  },
  {
    brief: `Kurzer Film für unseren Hofladen. Morgens, Nebel, Kühe, dann die Milchflasche auf dem Tisch. Text am Anfang: Heute früh noch Gras. Text am Ende: Hofladen Ehlers, täglich ab 8 Uhr. Ohne Sprecher, ruhig.`,
    design: 'video-timeline, 1',
    says: `Heute früh noch Gras
0 Hofladen Ehlers, täglich ab 8 Uhr`,
  },
  {
    brief: `price list for my mobile bike workshop. its called Spoke Too Soon. Tune-ups: basic 35, full 70. Repairs: puncture 12, brake pads 18, new chain 25. I come to people's houses so add we come to you. bright green like my van`,
    design: 'vertical-stack, 1',
    says: `Spoke Too Soon
0 Mobile bike workshop
0 [Tune-ups] Basic 35 | Full 70
0 [Repairs] Puncture 12 | Brake pads 18 | New chain 25
0 We come to you`,
  },
  {
    brief: `Business cards for three people. Hartwell Surveyors. Dan Hartwell, director, 07700 900531. Priya Nair, surveyor, 07700 900532. Tom Ott, office manager, 07700 900533. 4 Mill Lane, Otley. On the back: We measure twice`,
    design: 'vertical-stack, 4',
    says: `Dan Hartwell
0 Director | 07700 900531 | Hartwell Surveyors | 4 Mill Lane, Otley
1 [Priya Nair] Surveyor | 07700 900532 | Hartwell Surveyors | 4 Mill Lane, Otley
2 [Tom Ott] Office manager | 07700 900533 | Hartwell Surveyors | 4 Mill Lane, Otley
3 [We measure twice]`,
  },
  {
    brief: `Birthday card for my dad. Love from Ellie`,
    design: 'two-sides, 2',
    says: `Happy birthday
0 Love from Ellie`,
  },
  {
    brief: `I found a ring on the beach and want to find the owner. A5 notice for the beach café. Is this your ring? Found on Saltwick Sands on 9 August. Tell me what's engraved inside and it's yours. 07700 900151. Simple please, sandy colours.`,
    design: 'vertical-stack, 1',
    says: `Is this your ring?
0 Found on Saltwick Sands on 9 August | Tell me what’s engraved inside and it’s yours | 07700 900151`,
  },
  {
    brief: `Guten Tag, ich drehe Filme für Museen und brauche diesmal nur einen kurzen Teaser. Was die Moorleiche wusste. Sonderausstellung ab 9. Oktober, Museum Torfhaven. Dunkel, langsam, Nebel, 15 Sekunden. Bitte mit meiner eigenen Cellomusik.`,
    design: 'video-timeline, 1',
    says: `Was die Moorleiche wusste
0 Sonderausstellung ab 9. Oktober | Museum Torfhaven`,
  },
  {
    brief: `plakat a1 kein platz für hass in wiesenthal kundgebung am 8. mai 17 uhr marktplatz starke schrift`,
    design: 'vertical-stack, 1',
    says: `Kein platz für hass in wiesenthal
0 Kundgebung am 8. mai | 17 uhr | Marktplatz`,
  },
  {
    brief: `I'd like a film to thank the volunteers at our hospice. They'll watch it at the Christmas lunch, there won't be a dry eye. Begin with 412 Tuesdays, then 3,000 cups of tea, then One of you sang to Mr Ellery, finish on Thank you. Slow, candlelight.`,
    design: 'video-timeline, 1',
    says: `412 Tuesdays
0 3,000 cups of tea | One of you sang to Mr Ellery | Thank you`,
  },
  {
    brief: `Beauty salon price list, two columns. Glow Room. Face: express facial 30, deep cleanse 55. Nails: file and polish 18, gel 32. Waxing: half leg 20, full leg 32. Nude tones, thin type.`,
    design: 'vertical-stack, 1',
    says: `Glow Room
0 Beauty salon
0 [Face] Express facial 30 | Deep cleanse 55
0 [Nails] File and polish 18 | Gel 32
0 [Waxing] Half leg 20 | Full leg 32`,
  },
  {
    brief: `I've been silly at the garden centre and it will cost me a fortune. Could you make me a notice? Please look down. Small beige hearing aid lost here on 19 April. Hand in at the till. Large clear type, my friends don't see well either.`,
    design: 'vertical-stack, 1',
    says: `Please look down
0 Garden centre | Small beige hearing aid | Lost here on 19 April | Hand in at the till`,
  },
  {
    brief: `You know those old railway posters? I want our wedding invitation to look like that. All aboard for Cromarty Sands. Isla and Fergus get married, Saturday 14 August 2027, 1pm, the lifeboat station. Return address on the back: 3 Pier Cottages, Cromarty Sands.`,
    design: 'vertical-stack, 1',
    says: `All aboard for Cromarty Sands
0 Isla and Fergus get married | Saturday 14 August 2027 | 1pm | The lifeboat station
0 3 Pier Cottages, Cromarty Sands`,
  },
  {
    brief: `carousel 4 slides burgundy
how to read a wine label
look for the grape
check the year
ignore the castle`,
    design: 'filmstrip, 4',
    says: `How to read a wine label
1 [Look for the grape]
2 [Check the year]
3 [Ignore the castle]`,
  },
  {
    brief: `Flyer, DL size, for a driving instructor who specialises in nervous people, that's me. Breathe, then mirror, then signal. Patient lessons in an automatic car, first hour £20, Parveen, 07700 900284. Calm blue, please no L-plates or tyre tracks, every flyer has those.`,
    design: 'vertical-stack, 1',
    says: `Breathe, then mirror, then signal
0 Driving instructor
0 Patient lessons in an automatic car | First hour £20 | Parveen, 07700 900284`,
  },
  {
    brief: `Three posts, headline “Summer sale”. The first one says: The sale starts on 3 July. The second one says: All sandals 30% off, dresses from £15. The last one says: Only until Sunday.`,
    design: 'vertical-stack, 3',
    says: `Summer sale
0 The sale starts on 3 July
1 [All sandals 30% off] Dresses from £15
2 [Only until Sunday]`,
  },
  {
    brief: `Folien für mein Referat über Igel, ungefähr 8
Folie 1: Titel und mein Name, Emma Kolb
Folie 2: Was Igel fressen
Folie 3: Winterschlaf von November bis März
Letzte Folie: Fragen?`,
    design: 'slide-deck, 4',
    says: `Igel
0 Emma Kolb
1 [Was Igel fressen]
2 [Winterschlaf von November bis März]
3 [Fragen?]`,
  },
  {
    brief: `Make a 4-slide deck for Monday's meeting from this, one chart if you can:

Region\tQ1\tQ2\tQ3\tQ4
North\t120\t135\t128\t160
South\t98\t91\t104\t110
Online\t210\t260\t305\t390

(in k€) Title "2025 in numbers". Sober, dark text on white, no stock photos.`,
    design: 'slide-deck, 4',
    says: `2025 in numbers
1 [North] Q1 120 | Q2 135 | Q3 128 | Q4 160
2 [South] Q1 98 | Q2 91 | Q3 104 | Q4 110
3 [Online] Q1 210 | Q2 260 | Q3 305 | Q4 390`,
  },
  {
    brief: `menu for our pizza place pls. margherita 8, salami 9, funghi 9.50. it's called Da Nino`,
    design: 'vertical-stack, 1',
    says: `Da Nino
0 Pizza place
0 Margherita 8 | Salami 9 | Funghi 9.50`,
  },
  {
    brief: `Slides for the parents' evening about the class trip to York. We leave on Monday 11 May at 8:30. Kids need: waterproof jacket, sturdy shoes, packed lunch. Phones stay at home`,
    design: 'slide-deck, 4',
    says: `The class trip to York
1 [We leave on Monday 11 May at 8:30]
2 [Kids need] Waterproof jacket | Sturdy shoes | Packed lunch
3 [Phones stay at home]`,
  },
  {
    brief: `Karussell für Instagram, Rezept für Bananenbrot
Seite 1: Bananenbrot ohne Zucker
Seite 2: 3 reife Bananen, 200 g Mehl, 2 Eier
Seite 3: Alles verrühren, 45 Minuten bei 180 Grad backen
Seite 4: Guten Appetit`,
    design: 'filmstrip, 4',
    says: `Rezept für Bananenbrot
0 Bananenbrot ohne Zucker
1 [3 reife Bananen] 200 g Mehl, 2 Eier
2 [Alles verrühren] 45 Minuten bei 180 Grad backen
3 [Guten Appetit]`,
  },
  {
    brief: `Preistafel für unsere Eisdiele Venezia: Kugel 1,80, Becher 5,50. Unten soll stehen, dass wir montags Ruhetag haben`,
    design: 'vertical-stack, 1',
    says: `Eisdiele Venezia
0 Kugel 1,80 | Becher 5,50 | Wir haben montags Ruhetag`,
  },
  {
    brief: `Unser Hund ist weg!!! Balu, brauner Labrador, 4 Jahre, trägt ein blaues Halsband. Bitte sofort anrufen: 0160 5550199. Kannst du mir ein Plakat machen?`,
    design: 'vertical-stack, 1',
    says: `Unser Hund ist weg!
0 Balu | Brauner Labrador | 4 Jahre | Trägt ein blaues Halsband
0 Bitte sofort anrufen: 0160 5550199`,
  },
]

/**
 * Cuts a text down to lower-case runs of letters and digits, so that the layout may change case,
 * punctuation or line breaks without failing the test. "Bratwurst 3,50" becomes bratwurst, 3, 50,
 * and "isn’t" becomes isn, t. Both sides of the comparison go through it, so such splits cancel
 * out. A text without letters or digits gives an empty list, because match returns null there. It
 * shares only its name with the wordsIn that tells what words mean: this one returns plain
 * strings.
 */
const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? []

// Each row runs as a test of its own, so a brief that fails doesn't keep the others from running.
// Its name is filled in from the row's "says", which makes the expected headline the quickest way
// to find the brief. Within a test the checks run in order: when the plan is wrong, the pages
// aren't composed at all.
test.each(briefs)('$says: what the person gave is what the pages say', ({ brief, design, says }) => {
  // The brief is the only argument, so whatever "design" and "says" expect has to be found by the
  // planner itself. Both checks below use this one plan rather than planning again, so the pages
  // are composed from exactly the texts that were compared.
  const plan = planFromMessage(brief)
  // Writes each group the way "says" does. Page 0, heading "Face" and the rows "Express facial 30"
  // and "Deep cleanse 55" become "0 [Face] Express facial 30 | Deep cleanse 55". Pages count from
  // 0, so a deck of 7 ends with page 6. Without a heading the brackets are left out, and with a
  // heading but no rows trim takes off the blank that would remain after "2 [Problem]". Filler
  // groups are left out here, so a row doesn't list them.
  const groups = plan.texts.groups
    .filter(({ isFiller }) => !isFiller)
    .map(({ page, heading, rows }) => `${page} ${heading ? `[${heading}] ` : ''}${rows.join(' | ')}`.trim())
  // Setup, page count and texts are compared in one go, so a failure shows all of them side by
  // side. The comparison is exact, and "says" has to hold the text as the plan words it: "isn't"
  // in a brief is expected as "isn’t", "basic 35" as "Basic 35" and "weg!!!" as "weg!". The
  // headline comes first and without a page number. It is compared even where the brief doesn't
  // give one: the birthday card for a dad expects "Happy birthday".
  expect([`${plan.setup}, ${plan.pages.length}`, [plan.texts.headline, ...groups].join('\n')]).toEqual([design, says])
  // Gathers the words of all pages in one flat list. Only text blocks have words to give; the
  // other kinds add nothing. Which page a word came from is lost here, so the page of a group is
  // checked above, by the number in front of it, and not by this list.
  const onPages = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'text' ? wordsIn(block.text) : [])),
  )
  // Unlike the groups above, these include the fillers: whatever the plan holds as text has to
  // show up on the pages, whether it came from the brief or not. A missing heading becomes an
  // empty string, which adds no word. The blank in the join below keeps neighbours apart, or
  // "Face" and "Express facial 30" would melt into the word "faceexpress".
  const given = [plan.texts.headline, ...plan.texts.groups.flatMap(({ heading = '', rows }) => [heading, ...rows])]
  // The pages may say more than the plan, but not less. arrayContaining asks that each expected
  // word occurs somewhere, whatever the order and however often: "Mathe" stands twice in the
  // timetable, and one "mathe" on the pages answers both. The list of expected words is never
  // empty for these rows, since the check above has already matched a headline.
  expect(onPages).toEqual(expect.arrayContaining(wordsIn(given.join(' '))))
})
