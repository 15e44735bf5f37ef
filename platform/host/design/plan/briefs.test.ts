import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { longBriefText } from './brief/briefText'
import { readLedger } from './brief/ledger'
import { planFromMessage } from './planFromMessage'

interface Expected {
  readonly brief: string
  /** Its setup and the number of its pages. */
  readonly design: string
  /** The headline, then what is on each page: "2 [Heading] row | row". */
  readonly says: string
  readonly leftOut?: readonly string[]
}

/** Briefs as people write them, with what becomes of them. */
const briefs: readonly Expected[] = [
  {
    brief: `Poster for our summer jazz night, A3 portrait

Friday 17 July 2026, doors 7 pm
7.30 pm The Marlow Quartet
8.45 pm Ines van der Berg Trio
10 pm Late Bus

The Old Corn Hall in Ludbury
Tickets £12, students £8

Dark blue and brass, no photo please.`,
    design: 'vertical-stack, 1',
    says: `Summer jazz night
0 Friday 17 July 2026, doors 7 pm | 7.30 pm The Marlow Quartet | 8.45 pm Ines van der Berg Trio | 10 pm Late Bus
0 The Old Corn Hall in Ludbury | Tickets £12 | Students £8`,
  },
  {
    brief: `lost cat poster please shes called Biscuit grey tabby with white paws missing since tuesday from harrow road near the post office very shy dont chase her call Dana 01632 960 144 reward 50 pounds big letters so people can read it from the car`,
    design: 'vertical-stack, 1',
    says: `Lost cat
0 Biscuit
0 Grey tabby with white paws | Missing since tuesday from harrow road near the post office | Very shy | Dont chase her | Call Dana 01632 960 144 | Reward 50 pounds`,
  },
  {
    brief: `hallo, brauche ein plakt für unsern hofflohmarkt am sa 13.6. von 10 bis 16 uhr in der Gartenstr. 22-28, kafee und kuchen gibts auch (kuchen 2€, kafee 1,50), bei regen fällts aus. schön bunt aber nicht kindisch. standgebühr gibts keine. anmelden bei Moni 0221 4710 486`,
    design: 'vertical-stack, 1',
    says: `Hofflohmarkt
0 Sa 13.6. von 10 bis 16 uhr in der Gartenstr. 22-28 | Kafee und kuchen gibts auch (kuchen 2€, kafee 1,50) | Bei regen fällts aus
0 Standgebühr gibts keine | Anmelden bei Moni 0221 4710 486`,
  },
  {
    brief: `gig poster!! our band is called Large Red Letters, support is Tomorrow (yes that's their name). sat 21 march, 9pm, The Cellar, Bridge St 5. £6 on the door. make it loud, green and black, nothing red`,
    design: 'vertical-stack, 1',
    says: `Large Red Letters
0 Support is Tomorrow
0 Sat 21 march, 9pm | The Cellar | Bridge St 5
0 £6 on the door`,
  },
  {
    brief: `Hi, could you make a square post for our bakery (Crumb & Daughters)? From 2 March we have new opening hours:

Mon closed
Tue–Fri 7–18
Sat 7.30–14
Sun 8–12 (bread and rolls only)

Warm, a bit old fashioned. Our handle is @crumbanddaughters. Please don't write "exciting news".`,
    design: 'vertical-stack, 1',
    says: `From 2 March we have new opening hours
0 Mon closed | Tue–Fri 7–18 | Sat 7.30–14 | Sun 8–12 (bread and rolls only)
0 @crumbanddaughters`,
  },
  {
    brief: `Ein Post mit Zitat für unser Hospiz-Café: „Wer langsam geht, sieht mehr.“ – Trude Hansen (1931–2019). Hochformat 4:5, ganz ruhig, Naturtöne. Kein Logo, kein Aufruf, nichts verkaufen.`,
    design: 'vertical-stack, 1',
    says: `Wer langsam geht, sieht mehr.
0 Trude Hansen (1931–2019)`,
  },
  {
    brief: `Result post 4:5 please

Ashcombe Rovers 3 – 1 Northgate United
Scorers: Okafor 12', 67', Lind 80' / Barnes 45+1'
Att. 214
Next: away at Pell Valley, Sat 14 Feb, 3pm KO

Club colours maroon and white. no exclamation marks we're not like that`,
    design: 'vertical-stack, 1',
    says: `Ashcombe Rovers 3 – 1 Northgate United
0 Scorers: Okafor 12', 67', Lind 80' / Barnes 45+1' | Att. 214 | Next: away at Pell Valley, Sat 14 Feb, 3pm KO`,
  },
  {
    brief: `Kannst du mir eine Story machen für unseren Tag der offenen Tür? Samstag, 24. Januar, Kletterhalle Grip, Industriestr. 9a, 79111 Freiburg. Schnuppern kostet nix, Schuhe leihen 3 €. Unten bitte Platz lassen für den Link-Sticker.`,
    design: 'horizontal-stack, 1',
    says: `Tag der offenen Tür
0 Samstag, 24. Januar | Kletterhalle Grip | Industriestr. 9a, 79111 Freiburg
0 Schnuppern kostet nix | Schuhe leihen 3 €`,
    leftOut: ['Unten bitte Platz lassen für den Link-Sticker'],
  },
  {
    brief: `ich muss ein referat über bienen halten klasse 7 brauche 6 folien was sind honigbienen, der bienenstaat (1 königin, ca 40000 arbeiterinnen, paar hundert drohnen), bienentanz, warum bienen wichtig sind, gefahren, quellen. nicht so viel text und keine gruseligen nahaufnahmen pls. Name: Mila Schröder 7b`,
    design: 'slide-deck, 6',
    says: `Bienen
0 Mila Schröder 7b
0 [Was sind honigbienen]
1 [Der bienenstaat (1 königin, ca 40000 arbeiterinnen, paar hundert drohnen)]
2 [Bienentanz]
3 [Warum bienen wichtig sind]
4 [Gefahren]
5 [Quellen]`,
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
0 In k€
1 [North] Q1 120 | Q2 135 | Q3 128 | Q4 160
2 [South] Q1 98 | Q2 91 | Q3 104 | Q4 110
3 [Online] Q1 210 | Q2 260 | Q3 305 | Q4 390`,
    leftOut: ['one chart if you can'],
  },
  {
    brief: `need store screenshots for my budgeting app its called Enough 4 screens dark mode look captions short you can write them dont promise people will get rich price is $2.99 once no subscription`,
    design: 'store-listing, 4',
    says: `Enough
1 [$2.99 once]
2 [No subscription]`,
  },
  {
    brief: `T-shirt for our running club. Front, small on the chest: Slow Is Fine. Back, big: Harbour Road Runners est. 2011. White print on navy shirt. Show it on a person if possible`,
    design: 'product-mockup, 2',
    says: `Slow Is Fine
1 Harbour Road Runners est. 2011`,
    leftOut: ['Show it on a person if possible'],
  },
  {
    brief: `hoodie mockup, black, text on back says DO NOT DISTURB, nothing on front`,
    design: 'product-mockup, 2',
    says: `DO NOT DISTURB`,
  },
  {
    brief: `We need ads in 300×250, 728×90, 160×600 and 1080×1350 for "After Hours" at the Foundry Museum. Every first Thursday, 18:00–22:00, CHF 18, under 26 free. foundrymuseum.ch. One idea, four sizes. Night colours.`,
    design: 'multi-resolution, 4',
    says: `After Hours
0 The Foundry Museum
0 Every first Thursday, 18:00–22:00 | CHF 18 | Under 26 free
0 foundrymuseum.ch`,
  },
  {
    brief: `Kinospot 15 Sek., 16:9, für Optik Sander.
1. „Unscharf?“ (Schrift erst unscharf, dann scharf)
2. Sehtest ohne Termin
3. Optik Sander, Marktplatz 2, gleich neben dem Kino
Ohne Musik, die macht das Kino.`,
    design: 'video-timeline, 1',
    says: `Optik Sander
0 Unscharf? | Sehtest ohne Termin | Optik Sander, Marktplatz 2, gleich neben dem Kino`,
    leftOut: ['(Schrift erst unscharf, dann scharf)'],
  },
  {
    brief: `Product teaser, square, 15s
0–3s: It folds.
3–6s: It floats.
6–10s: It fits under your bed.
10–15s: The Otter kayak. £649. Out 1 June.
hard cuts, upbeat music, teal`,
    design: 'video-timeline, 1',
    says: `It folds
0 It floats | It fits under your bed | The Otter kayak. £649. Out 1 June.`,
  },
  {
    brief: `Business card, 85 × 55 mm, 3 mm bleed, both sides.
Front: Joost van der Berg, Structural Engineer
Back: van der Berg & Daughters Ltd, 27b Wharf Street, Leeds LS2 7EQ, +44 113 496 0182, joost@vdberg-eng.co.uk
Grey and one line of yellow. The v stays small!`,
    design: 'two-sides, 2',
    says: `Joost van der Berg
0 Structural Engineer
1 van der Berg & Daughters Ltd, 27b Wharf Street, Leeds LS2 7EQ | +44 113 496 0182 | joost@vdberg-eng.co.uk`,
  },
  {
    brief: `birthday card for my nan shes 90 front says 90 and still winning at cards inside says Happy birthday Nan, love from all eleven of us make it funny not cute no balloons`,
    design: 'two-sides, 2',
    says: `90 and still winning at cards
1 Happy birthday Nan, love from all eleven of us`,
  },
  {
    brief: `728x90 web banner: Free delivery over €50 until Sunday, tinroof.shop, button "Shop now"`,
    design: 'vertical-stack, 1',
    says: `Free delivery over €50 until Sunday
0 tinroof.shop | Shop now`,
  },
  {
    brief: `Flyer A5 Preisliste Salon Haargenau

Damen: Waschen/Schneiden/Föhnen 48 €, Farbe ab 55 €, Strähnen ab 70 €
Herren: Schneiden 29 €, Bart 14 €
Kinder bis 10: 18 €

Di–Fr 9–18, Sa 9–14 Uhr
Termine: 040 66969 120 oder haargenau-hh.de

modern, schwarz weiß, ohne bild`,
    design: 'vertical-stack, 1',
    says: `Preisliste Salon Haargenau
0 [Damen] Waschen/Schneiden/Föhnen 48 € | Farbe ab 55 € | Strähnen ab 70 €
0 [Herren] Schneiden 29 € | Bart 14 € | Kinder bis 10: 18 €
0 Di–Fr 9–18, Sa 9–14 Uhr | Termine: 040 66969 120 oder haargenau-hh.de`,
  },
  {
    brief: `We need a thank-you card for our volunteers: "You kept the lights on." Inside: With love from everyone at the Harbour Shelter, December 2026`,
    design: 'two-sides, 2',
    says: `You kept the lights on.
1 With love from everyone at the Harbour Shelter, December 2026`,
  },
  {
    brief: `Presentation for the parents' evening of class 3b. Slides: Welcome, Timetable, School trip to the zoo (12 June, €8), Homework rules, Questions`,
    design: 'slide-deck, 6',
    says: `Parents' evening of class 3b
1 [Welcome]
2 [Timetable]
3 [School trip to the zoo (12 June, €8)]
4 [Homework rules]
5 [Questions]`,
  },
  {
    brief: `Banner for our stall, 200 x 80 cm: Honey from the roof. Yellow and black, no bees`,
    design: 'vertical-stack, 1',
    says: `Honey from the roof`,
  },
  {
    brief: `Need a sign for the loo: Please jiggle the handle. Thanks!`,
    design: 'vertical-stack, 1',
    says: `Please jiggle the handle`,
  },
  {
    brief: `Aushang fürs Treppenhaus: Am Dienstag, 4. Februar, wird von 9 bis 12 Uhr das Wasser abgestellt. Bitte vorher Eimer füllen. Hausverwaltung Krings, 0221 9987 12`,
    design: 'vertical-stack, 1',
    says: `Am Dienstag, 4. Februar, wird von 9 bis 12 Uhr das Wasser abgestellt
0 Bitte vorher Eimer füllen | Hausverwaltung Krings, 0221 9987 12`,
  },
  {
    brief: `I'd like a bookmark with the line "So we beat on" and our shop's name, Harbour Books. Off-white`,
    design: 'two-sides, 2',
    says: `So we beat on
0 Harbour Books`,
  },
  {
    brief: `Yard sale!! sunday 9-2, 14 Birch Close. records, tools, baby stuff, one slightly haunted mirror. cash or trade`,
    design: 'vertical-stack, 1',
    says: `Yard sale!!
0 Sunday 9-2 | 14 Birch Close | Records, tools, baby stuff, one slightly haunted mirror | Cash or trade`,
  },
  {
    brief: `Our choir needs new members. Tenors above all! Rehearsals on Wednesdays at half seven in St Anne's. No auditions. Something for the noticeboard, A4`,
    design: 'vertical-stack, 1',
    says: `Our choir needs new members
0 Tenors above all! | Rehearsals on Wednesdays at half seven in St Anne’s | No auditions`,
  },
  {
    brief: `Thank you card for Priya. Front: you did it! Inside: so proud of you. Anna`,
    design: 'two-sides, 2',
    says: `You did it!
1 So proud of you. Anna`,
  },
  {
    brief: `Poster for our street party: food, music, friends. 4 July`,
    design: 'vertical-stack, 1',
    says: `Street party
0 Food, music, friends | 4 July`,
  },
  {
    brief: `We're a small bakery in Leeds and need an A3 poster we can print at home for our sourdough weekend, 14 and 15 March. "Baked by hand" below. Please use brown and don't say "cheap"`,
    design: 'vertical-stack, 1',
    says: `Sourdough weekend
0 14 and 15 March | Baked by hand`,
  },
  {
    brief: `Wir sind ein Fahrradladen in Kassel und brauchen ein Plakat für den Herbst-Check: Kette 29 €. Das Wort "billig" bitte nicht verwenden. Danke schon mal!`,
    design: 'vertical-stack, 1',
    says: `Herbst-Check
0 Kette 29 €`,
  },
  {
    brief: `Can I get three Instagram posts for our pilates studio? First one: New timetable from 1 May. Second: Meet Carla, our new teacher. Third: Bring a friend for free`,
    design: 'vertical-stack, 3',
    says: `New timetable from 1 May
1 [Meet Carla, our new teacher]
2 [Bring a friend for free]`,
  },
  {
    brief: `Pitch deck please. Company: Loopcart. One-liner: returnable packaging for online groceries. Slides: Problem, Solution, How it works, Traction (3,400 boxes a week), Team, The ask: 900k seed. Clean, lots of whitespace, our green is #2F7D4F`,
    design: 'slide-deck, 7',
    says: `Loopcart
0 Returnable packaging for online groceries
1 [Problem]
2 [Solution]
3 [How it works]
4 [Traction (3,400 boxes a week)]
5 [Team]
6 [The ask] 900k seed`,
  },
  {
    brief: `Elternbrief als Aushang: Am 3. und 4. Mai ist die Kita wegen Fortbildung geschlossen. Notbetreuung bitte bis 20. April anmelden. Euer Kita-Team Zwergenland. Freundlich, mit Sonne`,
    design: 'vertical-stack, 1',
    says: `Am 3. und 4. Mai ist die Kita wegen Fortbildung geschlossen
0 Notbetreuung bitte bis 20. April anmelden | Euer Kita-Team Zwergenland`,
  },
  {
    brief: `Our company runs 12 depots and we need a safety poster for all of them. Headline: Stop. Look. Then lift. Below: Report near misses to your shift lead or call 0800 555 0199. Use warning yellow and leave space at the bottom for a local phone number.`,
    design: 'vertical-stack, 1',
    says: `Stop. Look. Then lift.
0 Report near misses to your shift lead or call 0800 555 0199`,
    leftOut: ['leave space at the bottom for a local phone number'],
  },
  {
    brief: `Menu for the Olive Yard.
Starters: Burrata with peach 9, Charred leeks 7.5, Bread & butter 4
Mains: Hake, white beans 19, Lamb shoulder 22
All prices in euros. Please put "Service not included" at the bottom.`,
    design: 'vertical-stack, 1',
    says: `Olive Yard
0 [Starters] Burrata with peach 9 | Charred leeks 7.5 | Bread & butter 4
0 [Mains] Hake, white beans 19 | Lamb shoulder 22 | All prices in euros | Service not included`,
  },
  {
    brief: `pitch deck, 6 slides, for my startup Fernly. we make compostable phone cases. problem: 1.5 billion cases thrown away every year. solution: a case that rots in 90 days. market: $25bn. team: Ada Moss (CEO), Jon Reyes (CTO). ask: $800k seed`,
    design: 'slide-deck, 6',
    says: `Fernly
0 [We make compostable phone cases]
1 [Problem] 1.5 billion cases thrown away every year
2 [Solution] A case that rots in 90 days
3 [Market] $25bn
4 [Team] Ada Moss (CEO), Jon Reyes (CTO)
5 [Ask] $800k seed`,
  },
  {
    brief: `Mach mir bitte eine Präsentation mit 5 Folien zum Thema Bienen für meine 6. Klasse: Was Bienen fressen, wie ein Bienenstock aufgebaut ist, warum Bienen wichtig sind. Am Ende eine Folie mit Quizfrage: Wie viele Augen hat eine Biene?`,
    design: 'slide-deck, 5',
    says: `Bienen
1 [Was Bienen fressen]
2 [Wie ein Bienenstock aufgebaut ist]
3 [Warum Bienen wichtig sind]
4 [Wie viele Augen hat eine Biene?]`,
  },
  {
    brief: `Create a set of three Instagram posts for a skincare launch. 1: "Meet Dew." 2: "Three ingredients. No nonsense." 3: "Out on 9 March at dewskin.example". Soft beige, minimalist.`,
    design: 'vertical-stack, 3',
    says: `Meet Dew.
1 [Three ingredients. No nonsense.]
2 [Out on 9 March at dewskin.example]`,
  },
  {
    brief: `App Store pictures for Rainy: "Know before you go", "Radar that loads fast", "Widgets you can read"`,
    design: 'store-listing, 3',
    says: `Rainy
0 [Know before you go]
1 [Radar that loads fast]
2 [Widgets you can read]`,
  },
  {
    brief: `Make a 4 slide presentation for my class about volcanoes. what they are, why they erupt, famous ones`,
    design: 'slide-deck, 4',
    says: `Volcanoes
1 [What they are]
2 [Why they erupt]
3 [Famous ones]`,
  },
  {
    brief: `Werbevideo 20 Sekunden fürs Stadtbad: „Raus aus dem Alltag.“ „Rein ins Wasser.“ „Täglich 7 bis 22 Uhr.“ „Stadtbad Holm“. Mit Wassergeräuschen, ohne Sprecher.`,
    design: 'video-timeline, 1',
    says: `Raus aus dem Alltag.
0 Rein ins Wasser. | Täglich 7 bis 22 Uhr. | Stadtbad Holm`,
  },
]

const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? []

test.each(briefs)('$says: what the person gave is what the pages say', ({ brief, design, says }) => {
  const plan = planFromMessage(brief)
  const groups = plan.texts.groups
    .filter(({ isFiller }) => !isFiller)
    .map(({ page, heading, rows }) => `${page} ${heading ? `[${heading}] ` : ''}${rows.join(' | ')}`.trim())
  expect([`${plan.setup}, ${plan.pages.length}`, [plan.texts.headline, ...groups].join('\n')]).toEqual([design, says])
  const onPages = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'text' ? wordsIn(block.text) : [])),
  )
  const given = [plan.texts.headline, ...plan.texts.groups.flatMap(({ heading = '', rows }) => [heading, ...rows])]
  expect(onPages).toEqual(expect.arrayContaining(wordsIn(given.join(' '))))
})

test.each(briefs)('$says: what is left out is told', ({ brief, leftOut = [] }) => {
  const left = readLedger(longBriefText(brief)).filter(({ fate }) => fate === 'leftOut')
  expect(left.map(({ text }) => text)).toEqual(leftOut)
})
