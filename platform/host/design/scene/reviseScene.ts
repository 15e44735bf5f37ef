import { type Block, Blocks, makeScene, readText, sceneToText } from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import { hexOf } from '../colours'
import { composePages } from '../composePages'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { appendPages, colour, type SceneFiles } from './writeScene'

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
  if (before.texts.headline !== after.texts.headline) writeHeadline(blocks, after.texts.headline)
  exchangePictures(blocks, before.pictures, after.pictures)
  if (before.palette !== after.palette) exchangeColours(blocks, colourPairs(composePages(before), composePages(after)))
  const present = ofType(blocks, 'page')
  const [holder = scene] = ofType(blocks, 'stack')
  if (present.length < pages)
    appendPages(blocks, holder, composePages(after).slice(0, pages), present.length, after, files)
  return sceneToText(blocks, scene)
}

export const ofType = (blocks: Blocks, name: string): Block[] =>
  [...blocks.all()].filter(({ type }) => type.name === name)

function writeHeadline(blocks: Blocks, headline: string): void {
  for (const block of ofType(blocks, 'text'))
    if (block.values.name === 'Headline') blocks.write(block, 'text/text', headline)
}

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
