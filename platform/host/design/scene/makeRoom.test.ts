/*
 * Checks that a page stays free of collisions when one of its texts grows and when a row is added
 * afterwards. Each brief is planned and composed once, then laid out anew for each named text of
 * the first page. The growing and the new row act on the same scene, so the second check starts
 * from a page that has already made room.
 */
import type { Rectangle } from 'configurations/placements'
import type { Block } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { planFromMessage } from '../plan/planFromMessage'
import { fitAgain } from './fitAgain'
import { followPlan } from './followPlan'
import { isTooWide } from './makeRoom'
import { measured } from './measured'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'
import { plain } from './texts'
import { layOutScene } from './writeScene'

const font = { uri: '', subFamily: 'Regular', weight: 'normal', style: 'normal' } as const
/**
 * Stands in for real files: no pictures, a file's name as its location, and one regular font under
 * whichever family is asked for.
 */
const files = {
  pictures: [],
  fontOf: ({ family }: { readonly family: string }) => ({ typeface: { name: family, fonts: [] }, ...font }),
  fileOf: (name: string) => name,
}

/**
 * Strict comparisons, so boxes that only share an edge don't meet.
 */
const meet = (a: Rectangle, b: Rectangle) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

/** Texts that are there at the same time and run into each other, or off the page. */
function faultsOn(open: OpenScene, page: Block): readonly string[] {
  const geometry = measured(open)
  const texts = contentsOf(open, page).filter(({ type }) => type.name === 'text')
  const boxOf = (block: Block) => {
    const { y, height, ...frame } = geometry.frame(block)
    // Line height beyond 0.8 of the letter size counts as empty and comes off half above, half
    // below. Size 50 at line height 1.2 gives 20, so the box starts 10 lower and is 20 shorter.
    const air = block.values['text/fontSize'] * (block.values['text/lineHeight'] - 0.8)
    return { ...frame, y: y + air / 2, height: height - air }
  }
  return texts.flatMap((text, index) => {
    const box = boxOf(text)
    // Looking only at later texts reports each pair once.
    const others = texts
      .slice(index + 1)
      .filter(({ values }) => values.timeOffset === text.values.timeOffset)
      .filter((other) => meet(box, boxOf(other)))
    const isOff = box.y < 0 || box.y + box.height > page.values.height || isTooWide(text)
    return [
      ...others.map(({ values }) => `${text.values.name} runs into ${values.name}`),
      ...(isOff ? [text.values.name] : []),
    ]
  })
}

test.each([
  'A poster for the harbour run on 14 June, 10 am at the pier',
  'A story for the spring market, 4 April, 9 am to 2 pm, Old Square',
  'A flyer for our pottery course, Mondays 6 pm, Mill Lane 4, 35 €',
  'Facebook event cover for the summer party, 12 July, 6 pm',
  'An invitation to our wedding. 3 May, 2 pm, the old barn',
  'A business card for Anna Berger, Architect, anna@berger.de, 0171 5551234',
  'Business card for Priya Shah, physiotherapist, 020 7946 0012, priya@movewell.co.uk',
  'Price board for a café: Espresso £2.20, Flat white £3.10, Cappuccino £3.20, Tea £2.00',
  'A video for the harbour run on 14 June, 10 am',
])('%s: whichever text grows, the others make room, and so they do for a new one', (brief) => {
  const plan = planFromMessage(brief)
  const layout = composePages(plan)
  const names = layout[0]!.blocks.flatMap(({ kind, name }) => (kind === 'text' ? name : []))
  for (const name of names) {
    // A fresh scene for each name, because fitting and following the plan change its blocks in
    // place.
    const open = layOutScene(layout, plan, files)
    const page = pagesIn(open)[0]!
    const text = contentsOf(open, page).find(({ values }) => values.name === name)!
    const size = text.values['text/fontSize']
    for (let times = 0; times < 3; times++) fitAgain(open, page, text, { largest: 1.25 })
    // The name stands on both sides so that a failure tells which text was growing.
    expect([name, faultsOn(open, page)]).toEqual([name, []])
    expect(text.values['text/fontSize']).toBeGreaterThanOrEqual(size)
    const { texts } = plan
    const groups = texts.groups.map((group) => ({ ...group, rows: [...group.rows, 'Bring a friend'] }))
    // Made and edited are the same plan, so the added rows are the only change to follow.
    followPlan(open, { made: plan, edited: plan, next: { ...plan, texts: { ...texts, groups } } }, files)
    expect([name, faultsOn(open, page)]).toEqual([name, []])
    expect(contentsOf(open, page).map(({ values }) => plain(values['text/text']))).toContain('Bring a friend')
  }
})
