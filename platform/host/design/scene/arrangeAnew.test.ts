/*
 * Follows a design from a brief through edits by hand into another format. The scene is laid out,
 * given a sticker and a new headline colour, and read back into a plan, from which the plan for
 * the other format is derived. `arrangeAnew` then changes the same scene in place. The result is
 * held against a fresh layout of the new plan for places, and against the scene's earlier state
 * for times and colour.
 */
import { appendChild, attach, type Block, childrenOf } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { formatOfFilm } from '../film/formatOfFilm'
import type { DesignPlan } from '../plan/DesignPlan'
import { inFormat } from '../plan/format/inFormat'
import { planFromMessage } from '../plan/planFromMessage'
import { arrangeAnew, staysAlike } from './arrangeAnew'
import { colorOf, paint } from './fills'
import { color, make } from './make'
import { measured } from './measured'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'
import { planAsEdited } from './planAsEdited'
import { layOutScene } from './writeScene'

const font = { uri: '', subFamily: 'Regular', weight: 'normal', style: 'normal' } as const
const files = {
  pictures: [],
  fontOf: ({ family }: { readonly family: string }) => ({ typeface: { name: family, fonts: [] }, ...font }),
  fileOf: (name: string) => name,
}

/**
 * Searches the first page only, and expects the name to be there.
 */
const named = (open: OpenScene, name: string): Block =>
  contentsOf(open, pagesIn(open)[0]!).find(({ values }) => values.name === name)!

/** Something of the person's own, in the lower right corner. */
function addSticker({ blocks }: OpenScene, page: Block): void {
  // 210 is the sticker's 200 and a gap of 10 to the right and lower edges.
  const { width, height } = page.values
  const sticker = make(blocks, 'graphic', { name: 'Sticker', x: width - 210, y: height - 210, width: 200, height: 200 })
  attach(blocks, sticker, 'shape', make(blocks, 'shape/ellipse'))
  attach(blocks, sticker, 'fill', make(blocks, 'fill/color', { 'fill/color/value': color('#123456') }))
  appendChild(blocks, page, sticker)
}

test.each([
  ['A post for the harbour run on 14 June, 10 am at the pier', 'A post, square'],
  ['A video for the harbour run on 14 June, with music', 'A story'],
  ['A video for the harbour run on 14 June, with music', 'A video in 16:9'],
])('“%s” becomes “%s” with all that was made by hand', (brief, other) => {
  const made: DesignPlan = { ...planFromMessage(brief), pictures: ['a.png', 'b.png', 'c.png'] }
  const open = layOutScene(composePages(made), made, files)
  const page = pagesIn(open)[0]!
  addSticker(open, page)
  paint(open.blocks, named(open, 'Headline'), '#a01020')
  // Joined into strings, so that the pairs of start and duration can be sorted and compared.
  const times = () =>
    childrenOf(open.blocks, page).map(({ values }) => [values.timeOffset, values['playback/duration']].join())
  // Has to be taken now, as `arrangeAnew` writes into this very scene.
  const before = times()

  const edited = planAsEdited(open, made)
  // Only the format comes from the second message; words, pictures and the rest stay those of the
  // edited plan.
  const { setup, designType, pages } = planFromMessage(other)
  const next = inFormat(edited, formatOfFilm(edited, { setup, designType, pages }))
  expect(staysAlike(edited, next)).toBe(true)
  arrangeAnew(open, { made, edited, next }, files)
  const { width, height } = next.pages[0]!
  expect([page.values.width, page.values.height]).toEqual([width, height])
  // Sorted, since a block that is taken along may be moved below the texts, which changes the
  // order of children.
  expect(times().sort()).toEqual(before.sort())
  expect(colorOf(open.blocks, named(open, 'Headline'))).toBe('#a01020')
  const layout = layOutScene(composePages(next), next, files)
  // The names come from the fresh layout, which has no sticker; that one is checked on its own
  // below.
  for (const name of contentsOf(layout, pagesIn(layout)[0]!).map(({ values }) => values.name)) {
    const [now, wanted] = [open, layout].map((each) => measured(each).frame(named(each, name)))
    expect(now).toEqual(wanted)
  }
  const sticker = measured(open).frame(named(open, 'Sticker'))
  // The sticker's centre keeps its share of the width. From 1080 × 1920 to 1920 × 1080 its scale
  // is 1 and its centre goes from 970 to about 1724, so its right edge is near 1824: beyond 80 %
  // (1536), yet still on the page.
  expect(sticker.x + sticker.width).toBeGreaterThan(width * 0.8)
  expect(sticker.x + sticker.width).toBeLessThanOrEqual(width)
  expect(sticker.y + sticker.height).toBeLessThanOrEqual(height)
})
