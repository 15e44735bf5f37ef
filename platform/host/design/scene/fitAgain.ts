import type { Rectangle } from 'configurations/placements'
import type { Block, Blocks } from 'platform/engine-module/scene-form'
import { fitText } from '../fitText'
import { capHeight, firstBaseline } from '../typefaces'
import { type SetText, surroundingsOf } from './makeRoom'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'
import { faceOf, plain, writeText } from './texts'

interface Fitting {
  /** New words for it. */
  readonly said?: string
  /** How many times as large it may get. */
  readonly largest?: number
  /** Pictures and shapes on which the text may stand. */
  readonly grounds?: readonly Block[]
  /** As it was set before its words changed. */
  readonly was?: SetText
}

const setNow = ({ values }: Block): SetText => ({
  size: values['text/fontSize'],
  lines: values['text/text'].split('\n'),
})

/** Sets a text so that it stays within its width and above what stands below it. Says whether its size has changed. */
export function fitAgain(open: OpenScene, page: Block, block: Block, fitting: Fitting = {}): boolean {
  const { said, largest = 1, grounds = groundsOf(open, page, block), was = setNow(block) } = fitting
  const { blocks } = open
  const { values } = block
  const size = values['text/fontSize']
  const lineHeight = values['text/lineHeight']
  const face = faceOf(block)
  const shown = values['text/text']
  const belowBaseline = lineHeight - firstBaseline(face, 1, lineHeight)
  const isLoud = /\p{Lu}/u.test(shown) && shown === shown.toUpperCase()
  // One fact or point to a line stays so.
  const isList = shown.includes('•') || (values.name === 'Facts' && !shown.includes('·'))
  const text =
    said === undefined ? (isList ? shown : shown.replace(/ *\n */g, ' ')) : isLoud ? said.toUpperCase() : said
  const fitInto = (room: Pick<Rectangle, 'width' | 'height'>) =>
    fitText(text, face, { ...room, lineHeight, belowBaseline, largest: size * largest, smallest: size / 12 })
  const heightOf = ({ size, lines }: SetText) => size * (lines.length * lineHeight - belowBaseline)
  const room = roomOf(open, page, block, grounds)
  const within = fitInto(room)
  // The others keep the distance that they had, unless the text covered them.
  const former = heightOf(was) < room.height ? was : within
  const around = surroundingsOf(open, page, block, former, grounds)
  const grown = fitInto({ ...room, height: heightOf(former) + around.spare })
  const fitted = grown.size < within.size ? within : grown
  // Nobody would see it.
  if (said === undefined && largest > 1 && fitted.size < size * 1.05) return false
  around.give(Math.max(0, heightOf(fitted) - heightOf(former)))
  const lines = fitted.lines.join('\n')
  // Words with looks of their own keep them, and break where they have to.
  if (lines !== shown && (said !== undefined || values.textRuns.length === 0)) writeText(blocks, block, lines)
  if (Math.abs(fitted.size - size) < 0.5) return false
  blocks.write(block, 'text/fontSize', fitted.size)
  if (values['text/automaticFontSizeEnabled']) blocks.write(block, 'text/maxAutomaticFontSize', fitted.size)
  return true
}

/** Where the capitals of a text begin, or the upper edge of anything else. */
function topOf(block: Block): number {
  const { values, type } = block
  if (type.name !== 'text') return values.y
  const [face, size] = [faceOf(block), values['text/fontSize']]
  return values.y + firstBaseline(face, size, values['text/lineHeight']) - capHeight(face, size)
}

/** The last baseline of a text. */
function footOf(block: Block): number {
  const { 'text/fontSize': size, 'text/lineHeight': lineHeight, 'text/text': text, y } = block.values
  return y + firstBaseline(faceOf(block), size, lineHeight) + (text.split('\n').length - 1) * size * lineHeight
}

/** Between a text and what stands below it, in sizes of its letters. */
const air = 0.2

/** What stands below the upper edge of a text, and not beside it. */
function blocksBelow(open: OpenScene, page: Block, block: Block): readonly Block[] {
  const { x, y, width } = block.values
  return contentsOf(open, page).filter((other) => {
    const { values } = other
    const isBeside = values.x + values.width <= x || values.x >= x + width
    return other !== block && !isBeside && values.y > y + 1 && topOf(other) > y + block.values['text/fontSize'] / 4
  })
}

const groundsOf = (open: OpenScene, page: Block, block: Block): readonly Block[] =>
  blocksBelow(open, page, block).filter((other) => other.type.name !== 'text' && topOf(other) < footOf(block))

/** What a text may fill: its width as far as the page goes, down to what stands below it or to the page's end. */
function roomOf(
  open: OpenScene,
  page: Block,
  block: Block,
  grounds: readonly Block[],
): Pick<Rectangle, 'width' | 'height'> {
  const { x, y, widthMode, width } = block.values
  const toEdge = page.values.width - x - Math.min(Math.max(0, x), page.values.width * 0.04)
  const below = blocksBelow(open, page, block)
    .filter((other) => !grounds.includes(other))
    .map((other) => topOf(other) - block.values['text/fontSize'] * air)
  return {
    width: widthMode === 'Auto' ? toEdge : Math.min(width, toEdge),
    height: Math.min(page.values.height * 0.97, ...below) - y,
  }
}

/** Where a text stands, down to its last line. */
export function frameOfText({ values }: Block): Rectangle {
  const { x, y, width } = values
  const lines = values['text/text'].split('\n').length
  return { x, y, width, height: lines * values['text/fontSize'] * values['text/lineHeight'] }
}

/** The size that a text had before it was set smaller, and the one that it got. */
const sizesField = 'brisel.fittedSizes'

/**
 * Lets a design change, and keeps each text within the place that it has if it says something else or its place is smaller now.
 * The change adds those to `placed` for which it has found a place itself.
 */
export function keepTextsInPlace(open: OpenScene, change: (placed: Set<Block>) => void): void {
  const texts = () =>
    pagesIn(open).flatMap((page) =>
      contentsOf(open, page).flatMap((block) => (block.type.name === 'text' ? [{ page, block }] : [])),
    )
  const stateOf = ({ page, block }: ReturnType<typeof texts>[number], grounds = groundsOf(open, page, block)) => {
    const isWithin = footOf(block) <= block.values.y + roomOf(open, page, block, grounds).height
    const { family, weight } = faceOf(block)
    return { grounds, isWithin, set: setNow(block), look: `${family} ${weight} ${plain(block.values['text/text'])}` }
  }
  const before = new Map(
    texts().map((text) => [text.block, { ...stateOf(text), isFitted: getOwnSize(open.blocks, text.block) }]),
  )
  const placed = new Set<Block>()
  change(placed)
  for (const text of texts()) {
    const { page, block } = text
    const was = before.get(block)
    if (!was) continue
    const now = stateOf(text, was.grounds)
    const isSame = was.look === now.look || placed.has(block)
    if (!was.isFitted && isSame && (now.isWithin || !was.isWithin)) continue
    const own = block.values['text/fontSize']
    if (!fitAgain(open, page, block, { grounds: was.grounds, was: was.set })) continue
    const sizes = `${own} ${block.values['text/fontSize']}`
    open.blocks.write(block, 'metadata', { ...block.values.metadata, [sizesField]: sizes })
  }
}

/** Gives a text its own size back if it was set smaller to fit, and nobody has changed it since. */
function getOwnSize(blocks: Blocks, block: Block): boolean {
  const { [sizesField]: sizes, ...others } = block.values.metadata
  if (!sizes) return false
  const [own, fitted] = sizes.split(' ').map(Number)
  blocks.write(block, 'metadata', others)
  if (!own || !fitted || Math.abs(fitted - block.values['text/fontSize']) > 0.5) return false
  blocks.write(block, 'text/fontSize', own)
  return true
}
