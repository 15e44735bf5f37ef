import { itemAt, paired } from 'basics/lists'
import { need } from 'basics/records'
import type { PageSize } from 'configurations'
import { purposeEntry } from 'configurations/purposes'
import { type Block, type Blocks, childrenOf, destroy, insertChild, isTrack } from 'platform/engine-module/scene-form'
import { composePages } from '../composePages'
import type { DesignPlan } from '../plan/DesignPlan'
import { follow, mediaOf, type PlanChange, standAs } from './followPlan'
import { writeAll } from './make'
import { counterparts } from './matchScenes'
import { measured } from './measured'
import { contentsOf, isText, type OpenScene, pagesIn } from './OpenScene'
import { wordsOf } from './texts'
import { layOutScene, type SceneFiles } from './writeScene'

/** Whether a design can be taken over into another format page by page, with all that the person did to it. A new order of pages is told by the plan only. */
export const staysAlike = (from: DesignPlan, to: DesignPlan): boolean =>
  from.setup === to.setup &&
  from.pages.length === to.pages.length &&
  !to.shirt &&
  !to.pages.some(({ device }) => device) &&
  !from.pages.some(({ slot }) => slot !== undefined)

/** Arranges a design for the sizes of another plan. Whatever was made by hand comes along: looks, cuts, captions, things of one's own. */
export function arrangeAnew(open: OpenScene, change: PlanChange, files: SceneFiles): void {
  const { next } = change
  const sizes = pagesIn(open).map(({ values: { width, height } }) => ({ width, height }))
  follow(open, change, files)
  const layout = layOutScene(composePages(next), next, { ...files, ...mediaOf(next) })
  for (const [index, [page, size]] of paired(pagesIn(open), sizes).entries()) {
    const wanted = itemAt(pagesIn(layout), index)
    const { width, height, metadata } = wanted.values
    const { 'brisel.variant': _, ...own } = page.values.metadata
    open.blocks.write(page, 'width', width)
    open.blocks.write(page, 'height', height)
    // biome-ignore lint/style/noNonNullAssertion: each page that is laid out has a purpose
    open.blocks.write(page, 'metadata', { ...own, [purposeEntry]: metadata[purposeEntry]! })
    const placed = new Set<Block>()
    for (const { block, made } of counterparts(open, page, layout, wanted)) {
      standAs(open, block, layout, made)
      for (let part = block; part !== page; part = need(open.blocks, part.values.parent)) {
        placed.add(part)
        // What somebody has grouped has its places from there.
        if (part.type.name === 'group') for (const side of ['x', 'y'] as const) open.blocks.write(part, side, 0)
      }
    }
    for (const block of partsOf(open, page)) if (!placed.has(block)) takeAlong(open, page, block, size)
  }
}

/** What stands on the page itself, or in one of its tracks. */
const partsOf = ({ blocks }: OpenScene, page: Block): readonly Block[] =>
  childrenOf(blocks, page).flatMap((part) => (isTrack(part) ? childrenOf(blocks, part) : [part]))

/** Things of the person's own keep their place on the page, as far as there is one, and lie under its words. */
function takeAlong(open: OpenScene, page: Block, block: Block, former: PageSize): void {
  const { blocks } = open
  if (block.type.name === 'audio') return
  const texts = contentsOf(open, page).filter((other) => other !== block && isText(other))
  if (isText(block) && texts.some((text) => wordsOf(text).includes(wordsOf(block)))) {
    // The layout has found a place for these words.
    destroy(blocks, block)
    return
  }
  const next = page.values
  const { x, y, width, height } = measured(open).frame(block)
  const fills = width >= former.width * 0.98 && height >= former.height * 0.98
  const scale = Math.min(
    Math.sqrt((next.width * next.height) / (former.width * former.height)),
    next.width / Math.max(1, width),
    next.height / Math.max(1, height),
  )
  if (fills) writeAll(blocks, block, { x: 0, y: 0, width: next.width, height: next.height })
  else {
    const place = (start: number, length: number, before: number, now: number) =>
      Math.max(0, Math.min(now - length * scale, ((start + length / 2) / before) * now - (length * scale) / 2))
    resize(blocks, block, scale)
    blocks.write(block, 'x', place(x, width, former.width, next.width))
    blocks.write(block, 'y', place(y, height, former.height, next.height))
  }
  const readable = new Set(texts.map(({ id }) => id))
  const lowest = next.children.findIndex((id) => readable.has(id))
  if (!isText(block) && lowest >= 0 && next.children.indexOf(block.id) > lowest)
    insertChild(blocks, page, block, lowest)
}

function resize(blocks: Blocks, block: Block, scale: number): void {
  const { x, y, width, height, 'text/fontSize': fontSize } = block.values
  writeAll(blocks, block, { x: x * scale, y: y * scale, width: width * scale, height: height * scale })
  if (fontSize) blocks.write(block, 'text/fontSize', fontSize * scale)
  for (const part of childrenOf(blocks, block)) resize(blocks, part, scale)
}
