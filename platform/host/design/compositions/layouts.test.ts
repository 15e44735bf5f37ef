/*
 * Checks finished layouts from the outside: a brief goes through planFromMessage, composePages
 * lays it out, and the tests look at the names, places and sizes of the resulting blocks. Most
 * expectations compare blocks with each other rather than with fixed numbers, so layouts can
 * change as long as these relations hold. Blocks are found by their exact text or name.
 */
import { expect, test } from 'vitest'
import { pictureRatios } from '../../agent/steps/mediaSteps'
import { composePages } from '../composePages'
import type { TextBlock } from '../PageLayout'
import type { DesignPlan, TextGroup } from '../plan/DesignPlan'
import { planFromMessage } from '../plan/planFromMessage'

/**
 * Puts the given groups on the first page in place of those read from the message. Without
 * isColored a cover that gets as far as that choice takes the quiet layout.
 */
const saying = (message: string, groups: readonly Omit<TextGroup, 'page'>[]): DesignPlan => {
  const { isColored: _, ...plan } = planFromMessage(message)
  return { ...plan, texts: { ...plan.texts, groups: groups.map((group) => ({ ...group, page: 0 })) } }
}

const textsOf = (plan: DesignPlan): readonly TextBlock[] =>
  composePages(plan).flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? block : [])))

const menu = saying('Menu for the café Spotted Hen', [
  { heading: 'Breakfast', rows: ['Porridge – 4.50', 'Eggs on toast – 6.50', 'Full English – 9.50'] },
  { heading: 'Lunch', rows: ['Soup – 5.50', 'Toastie – 6.50', 'Quiche – 8.50', 'Salad – 7.50'] },
  { heading: 'Drinks', rows: ['Tea – 2.50', 'Flat white – 3.20', 'Closed on Mondays'] },
])

test.each([
  ['where much is to be read', menu],
  [
    'in each format of a campaign',
    planFromMessage('An Instagram post, a story and a banner for the dog show on 4 May'),
  ],
])('no picture is cut off above or below %s', (_, plan) => {
  const ratios = pictureRatios(plan)
  const places = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) => (block.kind === 'picture' ? block : [])),
  )
  // Without this the loop below would pass on a plan that has no pictures.
  expect(places.length).toBeGreaterThan(0)
  // A picture that fills a frame narrower than its own ratio loses only its sides: one of 1.5 in a
  // frame of 1000 by 800 is scaled to 1200 by 800. The tiny addition allows for rounding.
  for (const { picture, width, height } of places) expect(width / height).toBeLessThanOrEqual(ratios[picture]! + 1e-9)
})

test('a logo that has room between the words and the picture covers neither', () => {
  const file = { file: 'logo.svg', ratio: 5 }
  const plan = planFromMessage('Story: Lantern walk, 11 November, 5 pm, Harbour square, free')
  const names = composePages({ ...plan, logo: { light: file, dark: file } }).flatMap(({ blocks }) =>
    blocks.map(({ name }) => name),
  )
  expect(names).toContain('Logo')
  expect(names).not.toContain('Logo ground')
})

test('lines of the same kind look the same, however long they are', () => {
  const rows = ['Rufus', 'Red collar', 'Ran off on Clapham Common on 2 January after fireworks', 'Call 07700 900733']
  const lines = textsOf(saying('Poster: lost dog', [{ rows }])).filter(({ text }) => rows.includes(text))
  // Must come before the comparison, since a single line found would also give a set of one.
  expect(lines).toHaveLength(rows.length)
  expect(new Set(lines.map(({ face, color, size }) => `${face.weight} ${color} ${size}`)).size).toBe(1)
})

test('letters are as large as somebody wants them', () => {
  const phone = 'Call Joan on 01632 960822'
  const sizeWith = (wish: string) =>
    textsOf(planFromMessage(`Poster for the dog show, 4 May, village hall. ${phone}. ${wish}`)).find(
      ({ text }) => text === phone,
    )!.size
  const usual = sizeWith('In blue')
  expect(sizeWith('Large print please')).toBeGreaterThan(1.2 * usual)
})

test('what stands below the picture and the lead of a shirt is no small print', () => {
  const year = 'Class of 1996, Penrose High'
  // The headline is replaced, so that the year stays a row below the lead whatever the message
  // yields.
  const { texts, ...plan } = saying('A T-shirt for our reunion', [{ rows: [year] }])
  const blocks = textsOf({ ...plan, texts: { ...texts, headline: 'Still not grown up' } })
  expect(blocks.find(({ text }) => text === year)!.size).toBeGreaterThan(40)
})

test('what follows the last price stands apart from it', () => {
  const topOf = (said: string) => textsOf(menu).find(({ text }) => text === said)!.y
  // The step from one price to the next is the measure: if it is 40, the closing line must follow
  // after more than 52.
  expect(topOf('Closed on Mondays') - topOf('Flat white')).toBeGreaterThan(1.3 * (topOf('Flat white') - topOf('Tea')))
})

test.each([
  ['App store screenshots with the captions: Plan your week, Share the chores, See what is done', undefined],
  ['App-Store-Bilder mit den Texten: Rezepte finden, Einkaufen, Kochen', undefined],
  ['App store screenshots for Tidyup. Captions: Plan your week, Share the chores, See what is done', 'Tidyup'],
])('%s: each caption has a screenshot of its own, and none is taken for the name', (brief, name) => {
  const plan = planFromMessage(brief)
  const captions = (brief.split(': ')[1] ?? '').split(', ')
  const said = composePages(plan).map(({ blocks }) =>
    blocks.flatMap((block) =>
      block.kind === 'text' && ['headline', 'subtitle', 'App name'].includes(block.name) ? block.text : [],
    ),
  )
  // Compares whole pages in order, so a missing or extra screenshot fails too. With a name, each
  // page must hold its caption first and then the name; without one, the caption alone.
  expect(said).toEqual(captions.map((caption) => [caption, ...(name ? [name] : [])]))
})
