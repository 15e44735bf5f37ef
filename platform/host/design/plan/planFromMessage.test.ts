import { examplePrompts, type IdeaId, ideaTemplates } from 'renderer/rules'
import { expect, test } from 'vitest'
import { configFor, planFromMessage } from './planFromMessage'

const headlines: Readonly<Record<IdeaId, string>> = {
  social: 'Something new',
  book: 'That summer',
  deck: 'What if?',
  card: 'For you',
  listing: 'Say hello',
  poster: 'Save the date',
}

test.each(ideaTemplates)('the card “$title” leads to its own setup and to a headline that one would print', (idea) => {
  const { setup, texts } = planFromMessage(idea.prompt)
  expect([setup, texts.headline]).toEqual([idea.setup, headlines[idea.id]])
})

test('the examples of the start page become what they say', () => {
  const plans = examplePrompts
    .map((prompt) => planFromMessage(prompt))
    .map(({ setup, pages, texts }) => [setup, pages.length, texts.headline])
  expect(plans).toEqual([
    ['filmstrip', 5, 'How we roast our coffee'],
    ['slide-deck', 10, 'Bike-sharing start-up'],
    ['two-sides', 2, 'Architecture studio'],
    ['store-listing', 3, 'Sleep tracker'],
    ['vertical-stack', 1, 'Jazz night'],
    ['vertical-stack', 1, 'I lived on a boat for a year'],
    ['video-timeline', 1, 'Desk lamp'],
    ['vertical-stack', 1, 'Climate analyst'],
  ])
})

test.each([
  ['A short film for a pottery studio', 'video-timeline'],
  ['Make us a film about bread', 'video-timeline'],
  ['A poster for a film about whales', 'vertical-stack'],
  ['Film night on Friday', 'vertical-stack'],
])('“%s” becomes a %s', (brief, setup) => {
  expect(planFromMessage(brief).setup).toBe(setup)
})

test('an icon is a square for the places where apps stand', () => {
  const plan = planFromMessage('An app icon for Tidewater')
  expect([plan.texts.headline, plan.pages]).toEqual([
    'Tidewater',
    [{ name: 'Page 1', width: 1024, height: 1024, purpose: 'category:app/icon' }],
  ])
  expect(configFor(plan).page).toEqual({ width: 1024, height: 1024 })
})

test('what gets printed has its size on paper, and a campaign as many formats as one asks for', () => {
  const [card] = planFromMessage('A business card for Mara').pages
  expect([card.width / card.dpi!, card.height / card.dpi!]).toEqual([3.5, 2])
  const banner = planFromMessage('Banner for the shop window, 200 × 80 cm')
  expect([banner.designType, banner.pages[0]!.purpose]).toEqual(['print', 'category:print'])
  const campaign = planFromMessage('A campaign in six formats for the market')
  expect(campaign.pages.map(({ name }) => name)).toEqual([
    'Square post',
    'Portrait',
    'Story',
    'Landscape',
    'Banner',
    'Pin',
  ])
  expect(configFor(campaign).artboards).toHaveLength(6)
})

test.each([
  [
    'Poster for the jazz night on Friday 20 March, 7 to 9 pm, in Café Grundmann, August-Bebel-Straße 2, Leipzig. Entry €12',
    'Jazz night',
    ['Friday 20 March', '7 to 9 pm', 'Café Grundmann', 'August-Bebel-Straße 2, Leipzig', 'Entry €12'],
  ],
  [
    'Flyer für unser Sommerfest am Samstag, 12. Juli, 14 bis 18 Uhr im Westbad, Eintritt frei',
    'Sommerfest',
    ['Samstag, 12. Juli', '14 bis 18 Uhr', 'Westbad', 'Eintritt frei'],
  ],
  [
    'A business card for Mara Lindt, architect, mara@lindt.studio, +49 341 1234567',
    'Mara Lindt',
    ['mara@lindt.studio', '+49 341 1234567'],
  ],
  [
    'Doors 7 pm, show 8 pm, tickets €18 at The Anchor: poster for our band Low Tide',
    'Low Tide',
    ['Doors 7 pm', 'Show 8 pm', 'The Anchor', 'Tickets €18'],
  ],
  [
    'A poster for our summer fair on 12 July from 11 to 18 in Larnaca',
    'Summer fair',
    ['12 July', '11 to 18', 'Larnaca'],
  ],
  ['Vortrag über Bienen am 12.6. um 19:30 Uhr', 'Bienen', ['12.6.', '19:30 Uhr']],
  [
    'We’re opening a second bakery in Leipzig-Plagwitz on 3 May!',
    'We’re opening a second bakery',
    ['3 May', 'Leipzig-Plagwitz'],
  ],
  [
    'Something that tells people that our autumn courses start on 14 September, beginners welcome',
    'Autumn courses',
    ['14 September'],
  ],
  ['Kids birthday invite, Emma turns 6, Saturday 4 April', 'Emma turns 6', ['Saturday 4 April']],
  ['A poster for the Black Friday sale', 'Black Friday sale', []],
  [
    'A poster for our summer flea market, Saturday 14 June, 10 to 4, Marktplatz Weimar',
    'Summer flea market',
    ['Saturday 14 June', '10 to 4', 'Marktplatz Weimar'],
  ],
  [
    'Instagram Post: Winterschlussverkauf, 30 % auf alles, 10. bis 20. Januar',
    'Winterschlussverkauf',
    ['10. bis 20. Januar', '30 % auf alles'],
  ],
  [
    'Schild für unseren Laden: Mo–Fr 9–18 Uhr, Sa 10–14 Uhr, Sonntag geschlossen',
    'Öffnungszeiten',
    ['Mo–Fr 9–18 Uhr', 'Sa 10–14 Uhr', 'Sonntag geschlossen'],
  ],
  ['Halloween sale poster, 15% off all candles', 'Halloween sale', ['15% off all candles']],
  [
    'Hi! I run a bike shop. We are looking for a poster that tells people we now also repair e-bikes. Thanks a lot!',
    'We now also repair e-bikes',
    [],
  ],
  [
    'flyer for a lemonade stand this saturday 2pm on Maple Street, cute, yellow',
    'Lemonade stand',
    ['Saturday', '2pm', 'Maple Street'],
  ],
  ['postr for a yoga clas every wensday 18:30', 'Yoga class', ['Every Wednesday', '18:30']],
  ['Business card: Dr. Amira Haddad, paediatrician, 0117 496 0321', 'Dr. Amira Haddad', ['0117 496 0321']],
  [
    'infographic about our coffee:\nMonday\t12 cups\nTuesday\t18 cups\nFriday\t9',
    'Coffee',
    ['Monday 12 cups', 'Tuesday 18 cups', 'Friday 9'],
  ],
  [
    'Wedding menu card: starter: beetroot, main: sea bass or risotto, dessert: lemon tart. Anna & Jakob 14.06.2025',
    'Anna & Jakob',
    ['14.06.2025', 'Starter: beetroot', 'Main: sea bass or risotto', 'Dessert: lemon tart'],
  ],
  ['a3 poster for the school play, 5, 6 and 7 June at 19:00', 'School play', ['5, 6 and 7 June', '19:00']],
  [
    'Speisekarte Woche 12: Montag Linsensuppe 5,50, Mittwoch Lasagne 7,90',
    'Speisekarte Woche 12',
    ['Montag Linsensuppe 5,50', 'Mittwoch Lasagne 7,90'],
  ],
  [
    'Affiche pour le marché de Noël, samedi 13 décembre, 10h à 18h, entrée libre',
    'Marché de Noël',
    ['Samedi 13 décembre', '10h à 18h', 'Entrée libre'],
  ],
  [
    'flyer for our dance school, classes: ballet mon 4pm, hip hop tue 5pm',
    'Dance school',
    ['Ballet mon 4pm', 'Hip hop tue 5pm'],
  ],
  [
    'A4 notice: Water will be turned off on Tuesday 9 September from 8 am to 12 noon',
    'Water will be turned off',
    ['Tuesday 9 September', 'From 8 am to 12 noon'],
  ],
  [
    'Hochzeitseinladung Mia und Jonas, 5. September 2026, 14 Uhr, Schloss Eller, Antwort bis 1. Juli',
    'Mia und Jonas',
    ['5. September 2026', '14 Uhr', 'Schloss Eller'],
  ],
  ['certificate for employee of the month Jonas Weber march 2025', 'Jonas Weber', ['March 2025']],
  ['Banner for the shop window, 200 × 80 cm', 'Something new', []],
  ['Plakat fürs Schaufenster, Räumungsverkauf ab 2. Mai', 'Räumungsverkauf', ['Ab 2. Mai']],
  ['Sign for the front door, closed on Mondays', 'Opening hours', ['Closed on Mondays']],
  ['Schild für die Toilette: Bitte Hände waschen', 'Bitte Hände waschen', []],
  [
    'Aushang: Treppenhausreinigung jeden zweiten Freitag, bitte Schuhe wegräumen',
    'Treppenhausreinigung',
    ['Jeden zweiten Freitag', 'Bitte Schuhe wegräumen'],
  ],
  [
    'Quiz night at the Red Lion every Wednesday 8pm, £2 per person',
    'Quiz night',
    ['Every Wednesday', '8pm', 'The Red Lion', '£2 per person'],
  ],
  ['Einladung zum 60. Geburtstag von Opa Karl am 3. August', '60. Geburtstag von Opa Karl', ['3. August']],
  [
    'Baby shower invitation for Hannah, Sunday 8 March, RSVP to Kate by 1 March',
    'Hannah’s baby shower',
    ['Sunday 8 March'],
  ],
  [
    'Instagram post: Now hiring a florist, full-time, starts in May',
    'Now hiring a florist',
    ['Full-time', 'Starts in May'],
  ],
  [
    'Concert poster for the band Paper Wolves, support: Mina Grey, 22.11., 20 Uhr, VVK 14 €',
    'Paper Wolves',
    ['22.11.', '20 Uhr', 'VVK 14 €'],
  ],
  ['Flyer Yogakurs für Schwangere, ab 7. Januar', 'Yogakurs für Schwangere', ['Ab 7. Januar']],
  ['Sale banner for our website, 30% off winter coats, ends Sunday', 'Sale', ['Ends Sunday', '30% off winter coats']],
  [
    'Kids menu: fish fingers 5, pasta with tomato sauce 4.50, pancakes 4',
    'Kids menu',
    ['Fish fingers 5', 'Pasta with tomato sauce 4.50', 'Pancakes 4'],
  ],
  [
    'I’m organising a street party for our neighbourhood on the last Saturday in August. Could you make a poster?',
    'Street party',
    ['The last Saturday in August'],
  ],
  ['Wine tasting evening, 6 wines, Friday 24 October 19:00', 'Wine tasting evening', ['Friday 24 October', '19:00']],
  [
    'Event programme for our conference: 9:00 Welcome, 9:30 Keynote, 13:00 Lunch',
    'Conference',
    ['9:00 Welcome', '9:30 Keynote', '13:00 Lunch'],
  ],
  ['Sign for our holiday flat: WiFi: Seagull, password: beach', 'WiFi: Seagull', []],
  [
    'Restaurant menu: Starters: soup 6, salad 7. Desserts: tiramisu 6',
    'Menu',
    ['Starters: soup 6', 'Salad 7', 'Desserts: tiramisu 6'],
  ],
])('“%s” is told as it was named', (message, headline, facts) => {
  const { texts } = planFromMessage(message)
  expect([texts.headline, texts.facts.map((fact) => fact.replaceAll('\u00a0', ' '))]).toEqual([headline, facts])
})

test.each([
  ['Business card for Mara Lindt, architect, front and back', 'Mara Lindt', 'Architect'],
  ['Business cards for a mobile dog groomer, Pia Sommer', 'Pia Sommer', 'Mobile dog groomer'],
  ['Thank you cards for our wedding guests, Marie & Paul', 'Thank you', 'Marie & Paul.'],
  ['Poster: Choir seeks tenors! Rehearsals in the parish hall', 'Choir seeks tenors', 'Rehearsals in the parish hall.'],
  ['Poster for our opening, free bread for the first 100 guests', 'Opening', 'Free bread for the first 100 guests.'],
  ['Funeral programme for Margaret Ellis', 'Margaret Ellis', 'With love, and with thanks.'],
])('“%s” says no more below the name than belongs there', (message, headline, detail) => {
  expect(planFromMessage(message).texts).toMatchObject({ headline, detail })
})

test('what is exclaimed stands above what it is about', () => {
  const { texts } = planFromMessage('Poster: Wanted! Volunteers for the beach clean-up')
  expect(texts).toMatchObject({ kicker: 'Wanted', headline: 'Volunteers for the beach clean-up' })
})

test('formats that are named in one breath are the pages of one design', () => {
  const { setup, pages } = planFromMessage('campaign for our spring sale, an instagram post, story and a banner')
  expect([setup, ...pages.map(({ name, purpose }) => [name, purpose])]).toEqual([
    'multi-resolution',
    ['Instagram post', 'placement:ig-grid'],
    ['Story', 'placement:meta-story'],
    ['Banner', 'placement:x-header'],
  ])
})

test('what a talk goes through has a slide for each', () => {
  const { pages, texts } = planFromMessage(
    'Pitch deck for a startup that rents out tents, problem, solution, team, ask',
  )
  expect([texts.headline, pages.length, texts.points.slice(0, 4).map(({ title }) => title)]).toEqual([
    'Tents',
    5,
    ['Problem', 'Solution', 'Team', 'Ask'],
  ])
})

test.each([
  ['A slide deck for our investors', 5, 'What if?'],
  [
    'A slide deck of 6 slides for investors: why bread, our bakeries, team, numbers for 2026, plans for Graz',
    6,
    'What if?',
  ],
])('“%s” has %i slides, and is not called after one of them', (message, slides, headline) => {
  const { pages, texts } = planFromMessage(message)
  expect([pages.length, texts.headline]).toEqual([slides, headline])
})

const paper = (message: string) => {
  const [{ width, height, dpi = 1, bleed = 0 }] = planFromMessage(message).pages
  return [width, height, bleed].map((side) => Math.round((side / dpi) * 25.4))
}

test.each([
  ['A business card 85 × 55 mm with 3 mm bleed', [85, 55, 3]],
  ['An A5 flyer, landscape', [210, 148, 0]],
  ['A6 postcard for the harbour', [148, 105, 0]],
  ['50x70 cm poster for the museum night', [500, 700, 0]],
  ['A 5 by 7 inch invitation', [127, 178, 0]],
  ['A5 flyer for the choir at 18:30', [148, 210, 0]],
  ['Ein Plakat im Format DIN A3 mit Beschnitt', [297, 420, 3]],
])('“%s” has that size on paper', (message, millimetres) => {
  expect(paper(message)).toEqual(millimetres)
})

test.each([
  ['A 1200 x 628 px ad for the sale', ['1200x628']],
  ['A square post for the bookshop', ['1080x1080']],
  ['A post in 16:9 about the sea', ['1920x1080']],
  ['Ads in 1080x1080, 1080x1920 and 1200x628', ['1080x1080', '1080x1920', '1200x628']],
])('“%s” has that size on a screen', (message, sizes) => {
  expect(planFromMessage(message).pages.map(({ width, height }) => `${width}x${height}`)).toEqual(sizes)
})

test('whatever is pasted into a message, it is read in a moment', () => {
  const start = performance.now()
  for (const part of ['\n', ' ', 'a', '1', 'A ', 'for ', '1, ', '. ', 'a.a', '0 ', '“', 'at A', ': a, '])
    planFromMessage(`A poster ${part.repeat(100_000 / part.length)}`)
  expect(performance.now() - start).toBeLessThan(3000)
})
