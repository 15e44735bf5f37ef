import { type Box, overlap } from 'basics/geometry'
import { paired } from 'basics/lists'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId, SceneLayout } from 'editor-kit/module'
import type { Setup } from '../../setups/Setup'
import { arrangeFreePages, gapBetween } from './arrangeFreePages'

/** How far the pages of a deck lie from one another: each is looked at alone. */
const slotWidth = 100_000

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor' | 'element'>

/** Lays the pages out as the setup wants them, whatever the scene was stored with. */
export function applySetupLayout(engine: Engine, setup: Setup, pages: readonly BlockId[]): void {
  if (!setup.layout) return
  const { block, scene, editor } = engine
  const former = scene.getLayout()
  scene.setLayout(setup.layout)
  const [stack] = block.findByType('stack')
  if (stack !== undefined) {
    block.setFloat(stack, 'stack/spacing', setup.spacing)
    block.setBool(stack, 'stack/spacingInScreenspace', false)
  }
  editor.setSetting('features/pageCarouselEnabled', false)
  if (setup.placesPages) separatePages(engine, setup, pages, former)
}

/** Gives pages that have come in place of others room beside one another, where the layout doesn't do that by itself. */
export function separatePages(
  engine: Engine,
  setup: Setup,
  pages: readonly BlockId[],
  former: SceneLayout = 'Free',
): void {
  if (setup.pagesLieApart) placeInSlots(engine.block, pages)
  else if (engine.scene.getLayout() === 'Free') placeFreePages(engine, pages, former)
}

function placeInSlots(block: Engine['block'], pages: readonly BlockId[]): void {
  for (const [index, page] of pages.entries()) moveTo(block, page, { x: index * slotWidth, y: 0 })
}

/** Pages that were laid out freely stay where they are, unless they lie on one another. */
function placeFreePages(engine: Engine, pages: readonly BlockId[], former: SceneLayout): void {
  const { block, element } = engine
  const places = pages.map((page) => rectangleOf(block, page))
  const isClear = !places.some((place, index) => places.slice(index + 1).some((other) => overlap(place, other)))
  if (former === 'Free' && isClear) return
  const { positions } = arrangeFreePages(places, freeAspect(element))
  const [first] = places
  const [origin] = positions
  if (!first || !origin) return
  for (const [page, { x, y }] of paired(pages, positions))
    moveTo(block, page, { x: first.x + x - origin.x, y: first.y + y - origin.y })
}

/** The next place in a row of pages that are looked at one by one. */
export function freeSlot(block: Engine['block'], pages: readonly BlockId[]): number {
  const slots = pages.map((page) => block.getPositionX(page) / slotWidth)
  return (Math.max(-1, ...slots) + 1) * slotWidth
}

/** Whether a page lies on another one, and has been moved to where it hides none. */
export function uncoverPages({ block, scene }: Engine, { pagesLieApart }: Setup, page: BlockId): boolean {
  const others = scene.getPages().filter((id) => id !== page)
  const places = others.map((id) => rectangleOf(block, id)).sort((a, b) => a.x - b.x)
  const { x, ...own } = rectangleOf(block, page)
  const gap = gapBetween(places)
  const beside = places.reduce(
    (free, other) => (overlap({ x: free, ...own }, other) ? other.x + other.width + gap : free),
    x,
  )
  if (beside === x) return false
  block.setPositionX(page, pagesLieApart ? freeSlot(block, others) : beside)
  return true
}

/** Of the view, without what stays free around the pages. */
function freeAspect({ clientWidth = 0, clientHeight = 0 }: Partial<HTMLElement> = {}): number {
  const width = clientWidth - 140
  const height = clientHeight - 160
  return width > 0 && height > 0 ? width / height : 16 / 10
}

const rectangleOf = (block: Engine['block'], page: BlockId): Box => ({
  x: block.getPositionX(page),
  y: block.getPositionY(page),
  width: block.getWidth(page),
  height: block.getHeight(page),
})

function moveTo(block: Engine['block'], page: BlockId, { x, y }: { readonly x: number; readonly y: number }): void {
  if (block.getPositionX(page) !== x) block.setPositionX(page, x)
  if (block.getPositionY(page) !== y) block.setPositionY(page, y)
}
