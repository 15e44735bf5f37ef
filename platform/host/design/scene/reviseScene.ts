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
  if (before.palette !== after.palette || before.shirt !== after.shirt)
    exchangeColours(blocks, colourPairs(composePages(before), composePages(after)))
  const present = ofType(blocks, 'page')
  if (after.shirt && before.shirt !== after.shirt)
    changeGarments(blocks, present, composePages(after), after.shirt, files)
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
    const index = next.findIndex((layout) => layout.name === page?.name && layout.width === page.width)
    const isCaption = after.setup === 'store-listing'
    if (isCaption ? name !== 'headline' || index < 0 : name !== 'Headline') continue
    const [was, wanted] = [former, next].map((pages) => textNamed(pages[Math.max(0, index)], name))
    if (!was || !wanted || was.text === wanted.text) continue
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
  const files = new Map(before.map((file, index) => [workspaceFile(file), after[index]]))
  for (const fill of ofType(blocks, 'fill/image')) {
    const file = files.get(fill.values['fill/image/imageFileURI'])
    if (file) blocks.write(fill, 'fill/image/imageFileURI', workspaceFile(file))
  }
}

/** Every colour of the pages, with the one that takes its place. */
function colourPairs(before: readonly PageLayout[], after: readonly PageLayout[]): ReadonlyMap<string, string> {
  const pairs = new Map<string, string>()
  before.forEach((page, index) => {
    const other = after[index]
    pairs.set(page.ground, other.ground)
    page.blocks.forEach((block, place) => {
      const match = other.blocks[place]
      if (block.kind !== 'picture' && match && match.kind !== 'picture') pairs.set(block.colour, match.colour)
    })
  })
  return pairs
}

const colourFields = { text: 'fill/solid/color', 'fill/color': 'fill/color/value' } as const

function exchangeColours(blocks: Blocks, pairs: ReadonlyMap<string, string>): void {
  for (const [type, field] of Object.entries(colourFields))
    for (const block of ofType(blocks, type)) {
      const next = pairs.get(hexIn(block, field))
      if (next) blocks.write(block, field, colour(next))
    }
}

function hexIn({ values }: Block, field: (typeof colourFields)[keyof typeof colourFields]): string {
  const { x, y, z } = values[field].components
  return hexOf([x * 255, y * 255, z * 255])
}
