import type { SetupId } from 'configurations'
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { anyOf, longBriefText } from './brief/briefText'
import { readLedger, shown } from './brief/ledger'
import { fillers } from './brief/vocabulary'
import { consistsOf } from './brief/wholly'
import { planFromMessage } from './planFromMessage'

interface Expected {
  readonly brief: string
  readonly setup: SetupId
  readonly pages?: number
  readonly headline: string
  /** A text for each group, its heading before a colon. */
  readonly says: readonly string[]
  readonly leftOut?: readonly string[]
}

/** Briefs as people write them, with what the design says then. */
const briefs: readonly Expected[] = [
  {
    brief: `Poster for our summer jazz night, A3 portrait

Friday 17 July 2026, doors 7 pm
7.30 pm The Marlow Quartet
8.45 pm Ines van der Berg Trio
10 pm Late Bus

Old Corn Hall, 14 Mill Lane, Ludbury LB3 7QT
Tickets £12, students £8

Dark blue and brass, no photo please.`,
    setup: 'vertical-stack',
    headline: 'Summer jazz night',
    says: [
      'Friday 17 July 2026, doors 7 pm | 7.30 pm The Marlow Quartet | 8.45 pm Ines van der Berg Trio | 10 pm Late Bus | Old Corn Hall, 14 Mill Lane, Ludbury LB3 7QT | Tickets £12, students £8',
    ],
    leftOut: ['No photo please'],
  },
  {
    brief:
      'lost cat poster please shes called Biscuit grey tabby with white paws missing since tuesday from harrow road near the post office very shy dont chase her call Dana 01632 960 144 reward 50 pounds big letters so people can read it from the car',
    setup: 'vertical-stack',
    headline: 'Lost cat',
    says: [
      'Biscuit grey tabby with white paws | Missing since tuesday from harrow road near the post office | Very shy | Dont chase her | Call Dana 01632 960 144 | Reward 50 pounds',
    ],
  },
  {
    brief:
      'hallo, brauche ein plakt für unsern hofflohmarkt am sa 13.6. von 10 bis 16 uhr in der Gartenstr. 22-28, kafee und kuchen gibts auch (kuchen 2€, kafee 1,50), bei regen fällts aus. schön bunt aber nicht kindisch. standgebühr gibts keine. anmelden bei Moni 0221 4710 486',
    setup: 'vertical-stack',
    headline: 'Hofflohmarkt',
    says: [
      'Sa 13.6. von 10 bis 16 uhr | In der Gartenstr. 22-28 | Kafee und kuchen gibts auch (kuchen 2€, kafee 1,50) | Bei regen fällts aus | Standgebühr gibts keine | Anmelden bei Moni 0221 4710 486',
    ],
  },
  {
    brief:
      "gig poster!! our band is called Large Red Letters, support is Tomorrow (yes that's their name). sat 21 march, 9pm, The Cellar, Bridge St 5. £6 on the door. make it loud, green and black, nothing red",
    setup: 'vertical-stack',
    headline: 'Large Red Letters',
    says: [
      'Gig | Support is Tomorrow (yes that’s their name) | Sat 21 march | 9pm | The Cellar | Bridge St 5 | £6 on the door',
    ],
  },
  {
    brief: `Hi, could you make a square post for our bakery (Crumb & Daughters)? From 2 March we have new opening hours:

Mon closed
Tue–Fri 7–18
Sat 7.30–14
Sun 8–12 (bread and rolls only)

Warm, a bit old fashioned. Our handle is @crumbanddaughters. Please don't write "exciting news".`,
    setup: 'vertical-stack',
    headline: 'Bakery (Crumb & Daughters)',
    says: [
      'From 2 March we have new opening hours | Mon closed | Tue–Fri 7–18 | Sat 7.30–14 | Sun 8–12 (bread and rolls only) | Our handle is @crumbanddaughters',
    ],
  },
  {
    brief:
      'Ein Post mit Zitat für unser Hospiz-Café: „Wer langsam geht, sieht mehr.“ – Trude Hansen (1931–2019). Hochformat 4:5, ganz ruhig, Naturtöne. Kein Logo, kein Aufruf, nichts verkaufen.',
    setup: 'vertical-stack',
    headline: 'Wer langsam geht, sieht mehr.',
    says: ['Hospiz-Café | Trude Hansen (1931–2019)'],
    leftOut: ['Kein Logo', 'Kein Aufruf', 'Nichts verkaufen'],
  },
  {
    brief: `Pitch deck for our start-up Parcel (we rent out cargo bikes to small shops). 8 slides, 16:9, clean, one accent colour (#FF5A1F).

1. Title – "Parcel. The van you don't need."
2. Problem: 41 % of inner-city deliveries travel less than 3 km
3. Solution: cargo bikes by the hour, from €4.50
4. How it works: book, ride, return
5. Market – €220m in DACH by 2028
6. Traction: 37 shops, 2,900 rides, churn 3 %
7. Team: Leyla Demir (CEO), Pieter van den Broek (CTO), Sam Osei (Ops)
8. Ask: €600k seed, 18 months runway. Contact leyla@parcelbikes.eu

Speaker notes not needed.`,
    setup: 'slide-deck',
    pages: 8,
    headline: "Parcel. The van you don't need.",
    says: [
      'Start-up Parcel (we rent out cargo bikes to small shops)',
      'Problem: 41 % of inner-city deliveries travel less than 3 km',
      'Solution: Cargo bikes by the hour | From €4.50',
      'How it works: Book | Ride | Return',
      'Market: €220m in DACH by 2028',
      'Traction: 37 shops | 2,900 rides | Churn 3 %',
      'Team: Leyla Demir (CEO) | Pieter van den Broek (CTO) | Sam Osei (Ops)',
      'Ask: €600k seed | 18 months runway. Contact leyla@parcelbikes.eu',
    ],
  },
  {
    brief:
      'T-shirt for our running club. Front, small on the chest: Slow Is Fine. Back, big: Harbour Road Runners est. 2011. White print on navy shirt. Show it on a person if possible',
    setup: 'product-mockup',
    pages: 2,
    headline: 'Slow Is Fine',
    says: ['Harbour Road Runners est. 2011'],
    leftOut: ['Show it on a person if possible'],
  },
  {
    brief: `Product teaser, square, 15s
0–3s: It folds.
3–6s: It floats.
6–10s: It fits under your bed.
10–15s: The Otter kayak. £649. Out 1 June.
hard cuts, upbeat music, teal`,
    setup: 'video-timeline',
    headline: 'It folds',
    says: ['It floats | It fits under your bed | The Otter kayak. £649. Out 1 June'],
    leftOut: ['Hard cuts'],
  },
  {
    brief: `Visitenkarten für meine Praxis:
Dr. med. dent. Amira El-Sayed, Zahnärztin
Lindenallee 118, 13088 Berlin
Tel. 030 23125 447
Sprechzeiten Mo–Do 8–12 und 14–18 Uhr, Fr 8–13 Uhr
Hinten nur die Sprechzeiten. Bitte keinen Zahn drauf.`,
    setup: 'two-sides',
    pages: 2,
    headline: 'Dr. med. dent. Amira El-Sayed, Zahnärztin',
    says: ['Lindenallee 118, 13088 Berlin | Tel. 030 23125 447 | Sprechzeiten Mo–Do 8–12 und 14–18 Uhr, Fr 8–13 Uhr'],
    leftOut: ['Hinten nur die Sprechzeiten', 'Bitte keinen Zahn drauf'],
  },
  {
    brief:
      'birthday card for my nan shes 90 front says 90 and still winning at cards inside says Happy birthday Nan, love from all eleven of us make it funny not cute no balloons',
    setup: 'two-sides',
    pages: 2,
    headline: '90 and still winning at cards',
    says: ['Happy birthday Nan | Love from all eleven of us'],
    leftOut: ['Make it funny not cute no balloons'],
  },
  {
    brief: `Speisekarte für unser Gasthaus „Zum Wilden Mann“, A4 hoch

Vorspeisen
Flädlesuppe 5,50 €
Feldsalat mit Speck 8,90 €

Hauptgerichte
Zwiebelrostbraten mit Spätzle 22,50 €
Käsespätzle (vegetarisch) 13,80 €
Forelle Müllerin 19,90 €

Nachspeisen
Apfelküchle mit Vanilleeis 7,50 €

Getränke
Apfelschorle 0,4 l 3,90 €
Trollinger 0,25 l 5,80 €

Ruhetag: Dienstag. Allergene auf Nachfrage. Rustikal, aber nicht altbacken.`,
    setup: 'vertical-stack',
    headline: 'Zum Wilden Mann',
    says: [
      'Gasthaus',
      'Vorspeisen: Flädlesuppe 5,50 € | Feldsalat mit Speck 8,90 €',
      'Hauptgerichte: Zwiebelrostbraten mit Spätzle 22,50 € | Käsespätzle (vegetarisch) 13,80 € | Forelle Müllerin 19,90 €',
      'Nachspeisen: Apfelküchle mit Vanilleeis 7,50 €',
      'Getränke: Apfelschorle 0,4 l 3,90 € | Trollinger 0,25 l 5,80 €',
      'Ruhetag: Dienstag | Allergene auf Nachfrage',
    ],
    leftOut: ['Aber nicht altbacken'],
  },
  {
    brief:
      'Create a poster for a missing parrot called Coco. Green with a red beak, answers to "pretty boy". Last seen at Victoria Park on 3 May. £100 reward. Phone 07700 900 123',
    setup: 'vertical-stack',
    headline: 'Coco',
    says: [
      'Missing parrot | Green with a red beak | Answers to "pretty boy" | Last seen at Victoria Park on 3 May | £100 reward | Phone 07700 900 123',
    ],
  },
  {
    brief:
      'We need a thank-you card for our volunteers: "You kept the lights on." Inside: With love from everyone at the Harbour Shelter, December 2026',
    setup: 'two-sides',
    pages: 2,
    headline: 'You kept the lights on.',
    says: ['Volunteers', 'With love from everyone at the Harbour Shelter | December 2026'],
  },
  {
    brief:
      'Make an Instagram carousel, 5 slides: How to repot a monstera. 1. Pick a pot one size up 2. Loosen the roots 3. Fresh soil, not garden soil 4. Water and wait',
    setup: 'filmstrip',
    pages: 5,
    headline: 'How to repot a monstera',
    says: ['Pick a pot one size up:', 'Loosen the roots:', 'Fresh soil, not garden soil:', 'Water and wait:'],
  },
  {
    brief:
      "Presentation for the parents' evening of class 3b. Slides: Welcome, Timetable, School trip to the zoo (12 June, €8), Homework rules, Questions",
    setup: 'slide-deck',
    pages: 6,
    headline: "Parents' evening of class 3b",
    says: ['Welcome:', 'Timetable:', 'School trip to the zoo (12 June, €8):', 'Homework rules:', 'Questions:'],
  },
  {
    brief:
      'short video, 10 sec, for my pottery class: "Get your hands dirty". New course starts 5 September. studio-lehm.de',
    setup: 'video-timeline',
    headline: 'Get your hands dirty',
    says: ['Pottery class | New course starts 5 September | studio-lehm.de'],
  },
  {
    brief:
      "I'd like an App Store listing for Tidepool, an app that tells surfers when to go. 4 screens. Tagline: Know before you paddle.",
    setup: 'store-listing',
    pages: 4,
    headline: 'Tidepool',
    says: ['An app that tells surfers when to go:', 'Know before you paddle:'],
  },
  {
    brief: 'can u do a story 4 my nail studio, 20% off gel nails this week only, book via dm @nailsbyjo',
    setup: 'horizontal-stack',
    pages: 3,
    headline: 'Nail studio',
    says: ['20% off gel nails this week only:', 'Book via dm @nailsbyjo:'],
  },
  {
    brief:
      'Story for our flash sale: 48 hours only. Everything 25% off. Code FLASH25. Link in bio. Black background, neon green text',
    setup: 'horizontal-stack',
    pages: 4,
    headline: 'Flash sale',
    says: ['48 hours only', 'Everything 25% off:', 'Code FLASH25:', 'Link in bio:'],
  },
  {
    brief:
      'Film for our festival "Nordlicht", 15 seconds, 16:9. Text 1: Drei Tage. Text 2: Zwei Bühnen. Text 3: Ein See. End: 7.–9. August, Tickets auf nordlicht-festival.de',
    setup: 'video-timeline',
    headline: 'Nordlicht',
    says: ['Festival | Drei Tage | Zwei Bühnen | Ein See', 'End: 7.–9. August | Tickets auf nordlicht-festival.de'],
  },
  {
    brief:
      'Price list for my dog grooming: small dogs 25, medium dogs 35, large dogs 45, nail trim 10. Open Tue-Sat 9-17. Paws & Relax, Hill Street 8',
    setup: 'vertical-stack',
    headline: 'Dog grooming',
    says: [
      'Small dogs 25 | Medium dogs 35 | Large dogs 45 | Nail trim 10 | Open Tue-Sat 9-17 | Paws & Relax | Hill Street 8',
    ],
  },
]

const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? []

test.each(briefs)('$headline: what the person gave is what the pages say', (expected) => {
  const plan = planFromMessage(expected.brief)
  const { headline, groups } = plan.texts
  expect({
    setup: plan.setup,
    pages: plan.pages.length,
    headline,
    says: groups.map(({ heading, rows }) => `${heading ? `${heading}: ` : ''}${rows.join(' | ')}`.trim()),
  }).toEqual({ setup: expected.setup, pages: expected.pages ?? 1, headline: expected.headline, says: expected.says })

  const pages = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'text' ? wordsIn(block.text) : [])),
  )
  expect(pages).toEqual(expect.arrayContaining(wordsIn([headline, ...expected.says].join(' '))))
})

/** What leads from one phrase to the next. */
const joints = anyOf('about|über|announce|called|title|then|that|says|my|button|4', 'giu')
const marks = /(?:^|\s)(?:\d{1,2}[.)]?|\d+–\d+s:|[a-d]\))(?=\s)/g

test.each(briefs)(
  '$headline: every phrase is on the page, heeded or said to be left out',
  ({ brief, leftOut = [] }) => {
    const text = longBriefText(brief)
    const ledger = readLedger(text)
    expect(ledger.flatMap((entry) => (entry.fate.is === 'leftOut' ? [shown(entry)] : []))).toEqual(leftOut)
    const forgotten = ledger.reduce(
      (rest, { from, to }) => rest.slice(0, from) + ' '.repeat(to - from) + rest.slice(to),
      text,
    )
    expect(consistsOf(forgotten.replace(marks, ' '), fillers, joints), forgotten.trim()).toBe(true)
  },
)
