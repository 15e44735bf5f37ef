/*
 * Runs whole briefs, in English and German, through `planFromMessage` and checks the plan that
 * comes out: its setup, headline, pages, length, colours and motifs. Many cases are pairs in which
 * the same word means different things, so a change to the word patterns that helps one brief can
 * be seen to harm another. Apart from two checks of `configFor`, which turns a plan into a
 * configuration, nothing goes beyond the plan.
 */
import { examplePrompts, type IdeaId, ideaTemplates } from 'renderer/rules'
import { expect, test } from 'vitest'
import { hueName } from './look/colorName'
import { configFor, planFromMessage } from './planFromMessage'

/**
 * The type asks for an entry for each idea, so a new idea card doesn't compile here until it has
 * its headline.
 */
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
  // The arrow function matters: passed directly, `planFromMessage` would get the index from `map`
  // as its second argument, where a style document belongs.
  const plans = examplePrompts
    .map((prompt) => planFromMessage(prompt))
    .map(({ setup, pages, texts }) => [setup, pages.length, texts.headline])
  // In the order of `examplePrompts`, so a prompt that is added or moved needs its row here in the
  // same place.
  expect(plans).toEqual([
    ['filmstrip', 5, 'How we roast our coffee'],
    ['slide-deck', 10, 'Bike-sharing start-up'],
    ['two-sides', 2, 'Architecture studio'],
    ['store-listing', 3, 'Sleep tracker'],
    ['vertical-stack', 1, 'Jazz night'],
    ['vertical-stack', 1, 'I lived on a boat for a year'],
    ['video-timeline', 1, 'Desk lamp'],
    ['vertical-stack', 1, 'Climate analyst who speaks at events'],
  ])
})

// Headlines can be cut out of the brief, put into other words ("not to feed the pigeons" becomes a
// request) or built from its facts (a daughter turning 6). A brief that names no occasion gets
// "Save the date".
test.each([
  ['For rent sign', 'For rent'],
  ['Spendenaufruf für den Förderverein', 'Spendenaufruf für den Förderverein'],
  ['a video for our bakery Kornblume', 'Kornblume'],
  ['Sign asking people not to feed the pigeons', 'Please don’t feed the pigeons'],
  ['Poster in A3 mit Beschnitt und Schnittmarken für den Flohmarkt am 3. Mai', 'Flohmarkt am 3. Mai'],
  ['We need a poster. The topics are: bikes, buses, trains', 'Save the date'],
  ['Hi, I’m Jess and I run Cloud Nine Nails. Post please: two slots left on Friday', 'Cloud Nine Nails'],
  [
    'From: Ann <ann@hall.org>\nTo: Tom\nSubject: Poster\n\nDear all,\nwe need one for the harvest supper.\nThanks!',
    'Harvest supper',
  ],
  ['Invitation for my daughter Mia who’s turning 6, Saturday 9 May', 'Mia’s 6th birthday'],
  ['Einladung zum Geburtstag von meinem Mann, er wird 60, am 7. November im Adler', '60. Geburtstag'],
  ['A card for my gran’s 90th. Inside: Love from all of us', 'Happy 90th birthday'],
  ['Book cover for my novel The Salt Ledger by Imogen Farrar', 'The Salt Ledger'],
  [
    'Vortrag: "Igel im Garten" mit Dr. Ott, Do 24. September. Veranstalter NABU Backnang. Ein Plakat bitte',
    'Igel im Garten',
  ],
  ['Window poster. Everything must go: 40% off all garden furniture till Sunday 30 August', 'Everything must go'],
  [
    'Aushang für die Bürger: In der Gartenstraße wird am Mittwoch, 6. Mai, von 8 bis 14 Uhr das Wasser abgestellt',
    'Wasser abgestellt',
  ],
  ['Birthday card for my mum, she’s turning 50 but is touchy about it so leave the number out', 'Happy birthday'],
  ['I need a poster pls', 'Save the date'],
])('“%s” is headed “%s”', (brief, headline) => {
  expect(planFromMessage(brief).texts.headline).toBe(headline)
})

test('what isn’t wanted is neither printed nor drawn', () => {
  const { texts, motifs } = planFromMessage(
    'Poster for our book sale on 5 July. I hate pink and I don’t want a coffee cup.',
  )
  // The comparison covers the headline and every row in one list, so a refusal that slipped in as
  // text would fail it, too.
  expect([texts.headline, ...texts.groups.flatMap(({ rows }) => rows)]).toEqual(['Book sale', '5 July'])
  expect(motifs).not.toContain('coffee')
})

// "Film" makes a video only where it is the thing to be made. As the subject of a poster or the
// name of an evening it leaves the setup alone, while "9:16, 12 seconds" means a video without the
// word.
test.each([
  ['A short film for a pottery studio', 'video-timeline'],
  ['Make us a film about bread', 'video-timeline'],
  ['A poster for a film about whales', 'vertical-stack'],
  ['Film night on Friday', 'vertical-stack'],
  ['Gift voucher for my massage practice: A little time for you, 60 minute massage, valid for one year', 'two-sides'],
  ['Film poster for The Last Ferry', 'vertical-stack'],
  ['9:16, 12 seconds: Hungry? Out of the oven in ninety seconds', 'video-timeline'],
])('“%s” becomes a %s', (brief, setup) => {
  expect(planFromMessage(brief).setup).toBe(setup)
})

// "Half a minute" is a length in the second brief and a distance in the third, which therefore has
// no seconds at all.
test.each([
  ['A one-minute film about our bike shop Spoke', 60],
  ['Ein Film von einer halben Minute für unsere Imkerei', 30],
  ['An Instagram post for our hotel, half a minute from the beach', undefined],
])('“%s” takes %s seconds', (brief, seconds) => {
  expect(planFromMessage(brief).seconds).toBe(seconds)
})

// The first poster is A4 at 300 dots to the inch: 210 mm / 25.4 × 300 gives 2480, and 297 mm gives
// 3508. "8 slides at most" is a limit and not a count, so five pages are fine.
test.each([
  ['Posters and something for social media about our summer fair', ['2480 × 3508', '1080 × 1350']],
  ['Ads for our vet clinic in landscape and portrait', ['1350 × 1080', '1080 × 1350']],
  ['Presentation for the rowing club, 8 slides at most', Array(5).fill('1920 × 1080')],
])('“%s” has pages of %j', (brief, sizes) => {
  expect(planFromMessage(brief).pages.map(({ width, height }) => `${width} × ${height}`)).toEqual(sizes)
})

test.each(['Zarte Farben, aber kein Rosa', 'No purple or pink', 'Calm, not another purple gradient', 'Red, not pink'])(
  '%s: a refused colour is nowhere',
  (wish) => {
    // The name is taken out because it isn't a colour and `hueName` is meant for codes.
    const { name: _, ...colors } = planFromMessage(`Einladung: Taufe, 11. April. ${wish}`).palette
    const refused = /Rosa|pink|purple/g
    const hues = Object.values(colors).map(hueName)
    // One wish can refuse two colours, and each is checked. `matchAll` throws unless the pattern
    // is global. `hueName` answers in English, so the German "Rosa" is looked up as "pink".
    for (const [color] of wish.matchAll(refused)) expect(hues).not.toContain(color.replace('Rosa', 'pink'))
  },
)

// Each brief has a word that could call up the wrong picture: "book" as a verb, a library that is
// only mentioned, "lemon" within "lemonade", and presents that nobody needs to bring.
test.each([
  ['Post for our food truck Holy Guacamole. You’ll find us at 5th & Pine instead of the library', 'book'],
  ['Poster for our swim class. People can book on swimclub.org', 'book'],
  ['Menu for the ramen place Noodle Theory. Drinks: yuzu lemonade 3.80, green tea 2.50', 'lemon'],
  ['Einladung: Sommerfest, 6. Juni. Geschenke braucht’s nicht', 'gift'],
] as const)('%s: no picture shows a %s', (brief, thing) => {
  expect(planFromMessage(brief).motifs).not.toContain(thing)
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
  // Pixels divided by dots to the inch give inches. At 300 that is 1050 × 600 for a card of 3.5 ×
  // 2, with no remainder to round.
  expect([card!.width / card!.dpi!, card!.height / card!.dpi!]).toEqual([3.5, 2])
  const banner = planFromMessage('Banner for the shop window, 200 × 80 cm')
  expect([banner.designType, banner.pages[0]!.purpose]).toEqual(['print', 'category:print'])
  const campaign = planFromMessage('A campaign in three formats for the market')
  expect(campaign.pages.map(({ name }) => name)).toEqual(['Square post', 'Portrait', 'Story'])
  expect(configFor(campaign).artboards).toHaveLength(3)
})
