/*
 * Reads a saved scene into blocks, compares two plans, writes their differences into those blocks
 * and turns them into text again. Headline, pictures and colours are exchanged in place, then
 * garments and further pages follow. Whether a size or a ground was left as it was made is found
 * by composing the pages of the former plan anew and comparing the scene with them. The steps
 * share the blocks as their state, and pages are added last, so the exchanges meet only what was
 * in the scene already.
 */
import { ancestorOfType, type Block, Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import { hexOf } from '../colours'
import { composePages } from '../composePages'
import type { PageLayout, TextBlock } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { changeGarments } from './garment'
import { shownLanguage, writeCaption } from './listingTexts'
import { colour } from './make'
import { appendPages, type SceneFiles } from './writeScene'

/**
 * Brings a change of the plan into the scene as the person left it: only what the change means is touched, so everything that
 * was edited by hand stays.
 */
export function reviseScene(
  text: string,
  before: DesignPlan,
  after: DesignPlan,
  pages: number,
  files: SceneFiles,
): string {
  const blocks = new Blocks()
  const scene = makeScene(blocks, readText(text))
  if (before.texts.headline !== after.texts.headline) writeHeadline(blocks, scene, before, after)
  exchangePictures(blocks, before.pictures, after.pictures)
  if (before.palette !== after.palette || before.shirt !== after.shirt) exchangeColours(blocks, before, after)
  const present = ofType(blocks, 'page')
  if (after.shirt && before.shirt !== after.shirt)
    changeGarments(blocks, present, composePages(after), after.shirt, files)
  // With four pages there and five wanted, this hands over the first five layouts and the number
  // 4. Fewer pages than before take nothing away.
  if (present.length < pages)
    appendPages(blocks, scene, composePages(after).slice(0, pages), present.length, after, files)
  return sceneToText(blocks, scene)
}

export const ofType = (blocks: Blocks, name: string): Block[] =>
  [...blocks.all()].filter(({ type }) => type.name === name)

/** The new headline is as large as it may be, unless the person has chosen a size. */
function writeHeadline(blocks: Blocks, scene: Block, before: DesignPlan, after: DesignPlan): void {
  const [former, next] = [composePages(before), composePages(after)]
  for (const text of ofType(blocks, 'text')) {
    const { name } = text.values
    const page = ancestorOfType(blocks, text, 'page')?.values
    // Layouts of one name can differ in width, so both have to match. Without a match this is -1.
    const index = next.findIndex((layout) => layout.name === page?.name && layout.width === page.width)
    const isCaption = after.setup === 'store-listing'
    // In a listing a headline needs the layout of its own page. Elsewhere a page that matches none
    // falls back to the first layout below.
    if (isCaption ? name !== 'headline' || index < 0 : name !== 'Headline') continue
    const [was, wanted] = [former, next].map((pages) => textNamed(pages[Math.max(0, index)], name))
    if (!was || !wanted || was.text === wanted.text) continue
    // A size within 0.01 of the planned one counts as untouched: 96.004 for a planned 96 is
    // replaced, 80 stays. Each of the two fields is judged on its own.
    for (const size of ['text/fontSize', 'text/maxAutomaticFontSize'] as const)
      if (Math.abs(text.values[size] - was.size) < 0.01) blocks.write(text, size, wanted.size)
    if (!isCaption) blocks.write(text, 'text/text', wanted.text)
    // What it says in the other language is as true as before.
    const shown = shownLanguage(scene, after.texts.language)
    if (wanted.caption) writeCaption(blocks, scene, text, { [shown]: wanted.caption[shown] }, shown)
  }
}

const textNamed = ({ blocks }: PageLayout, name: string) =>
  blocks.find((block): block is TextBlock => block.kind === 'text' && block.name === name)

function exchangePictures(blocks: Blocks, before: readonly string[], after: readonly string[]): void {
  // Pictures are paired by their place in the lists. If the new list is shorter, the rest have no
  // partner and their fills stay as they are.
  const files = new Map(before.map((file, index) => [workspaceFile(file), after[index]]))
  for (const fill of ofType(blocks, 'fill/image')) {
    const file = files.get(fill.values['fill/image/imageFileURI'])
    if (file) blocks.write(fill, 'fill/image/imageFileURI', workspaceFile(file))
  }
}

type ColourPairs = ReadonlyMap<string, string>

/** Every colour of a page, with the one that takes its place. */
function colourPairs(page: PageLayout, other: PageLayout): ColourPairs {
  // Blocks are paired by place too. If one colour occurs more than once, the last pair set for it
  // wins, even over the ground.
  const pairs = new Map([[page.ground, other.ground]])
  page.blocks.forEach((block, place) => {
    const match = other.blocks[place]
    if (block.kind !== 'picture' && match && match.kind !== 'picture') pairs.set(block.colour, match.colour)
  })
  return pairs
}

const colourFields = { text: 'fill/solid/color', 'fill/color': 'fill/color/value' } as const

/** The same ink may be exchanged for another on each page, since each has its own ground. */
function exchangeColours(blocks: Blocks, before: DesignPlan, after: DesignPlan): void {
  const [former, next] = [composePages(before), composePages(after)]
  const palette = (['ground', 'ink', 'accent', 'second', 'soft'] as const).map(
    (role) => [before.palette[role], after.palette[role]] as const,
  )
  const pairsOf = new Map<Block | undefined, ColourPairs>()
  for (const [index, page] of ofType(blocks, 'page').entries()) {
    const { name, width } = page.values
    // A page that was renamed or has another width is taken for the layout at its place in the
    // scene.
    const slot = former.findIndex((layout) => layout.name === name && layout.width === width)
    const [was, wanted] = [former, next].map((layouts) => layouts[slot < 0 ? index : slot])
    const fill = blocks.get(page.values.fill)
    // A page that has another ground by now is not what was laid out.
    const isAsMade = was && wanted && fill?.type.name === 'fill/color' && isColour(fill, 'fill/color/value', was.ground)
    // Later entries replace earlier ones, so what the layout says about a colour goes before what
    // the palette says.
    pairsOf.set(page, new Map([...palette, ...(isAsMade ? colourPairs(was, wanted) : [])]))
  }
  for (const [type, field] of Object.entries(colourFields))
    for (const block of ofType(blocks, type)) {
      // A fill belongs to the block that it paints, and that may be the page itself. What is on no
      // page finds no pairs and keeps its colour.
      const owner = blocks.get(block.values.host) ?? block
      const page = owner.type.name === 'page' ? owner : ancestorOfType(blocks, owner, 'page')
      // Each block is looked up once, so two colours can change places without one being exchanged
      // back.
      const wanted = pairsOf.get(page)?.get(hexIn(block, field))
      if (wanted) blocks.write(block, field, colour(wanted))
    }
}

type ColourField = (typeof colourFields)[keyof typeof colourFields]

/**
 * Only the plan's side is put in small letters, so this counts on hexOf giving those.
 */
const isColour = (block: Block, field: ColourField, hex: string) => hexIn(block, field) === hex.toLowerCase()

function hexIn({ values }: Block, field: ColourField): string {
  const { x, y, z } = values[field].components
  return hexOf([x * 255, y * 255, z * 255])
}
