import type { Rectangle } from 'configurations/placements'
import { type Block, Geometry } from 'platform/engine-module/scene-form'
import { fitText } from '../fitText'
import { canBeSet, type Face, textWidth } from '../typefaces'
import { writeText } from './followPlan'
import { contentsOf, type OpenScene } from './OpenScene'
import { plain } from './planAsEdited'

const weights: Readonly<Record<string, number>> = { medium: 500, semiBold: 600, bold: 700, extraBold: 800 }

/** How a text is set, as far as its letters can be measured here. */
export function faceOf({ values }: Block): Face {
  const family = values['text/typeface']
  return {
    family: canBeSet(family) ? family : 'DM Sans',
    weight: weights[values.textFont?.weight ?? ''] ?? 400,
    tracking: values['text/letterSpacing'],
  }
}

interface Fitting {
  /** New words for it. */
  readonly said?: string
  /** How many times as large it may get. */
  readonly largest?: number
}

/** Sets a text so that it stays within its width and above what stands below it. Says whether its size has changed. */
export function fitAgain(open: OpenScene, page: Block, block: Block, { said, largest = 1 }: Fitting = {}): boolean {
  const { blocks } = open
  const { values } = block
  const size = values['text/fontSize']
  const face = faceOf(block)
  const lines = values['text/text'].split('\n')
  const width = widthOf(open, block)
  if (said === undefined && largest === 1 && lines.every((line) => textWidth(line, face, size) <= width)) return false
  const isLoud = /\p{Lu}/u.test(lines.join('')) && lines.join('') === lines.join('').toUpperCase()
  // One fact to a line stays so.
  const isList = values.name === 'Facts' && !values['text/text'].includes('·')
  const now = isList ? values['text/text'] : plain(values['text/text'])
  const text = said === undefined ? now : isLoud ? said.toUpperCase() : said
  const lineHeight = values['text/lineHeight']
  const height = Math.max(frameOfText(block).height, roomBelow(open, page, block) - size * air)
  const fitted = fitText(text, face, { width, height, lineHeight, largest: size * largest, smallest: size / 4 })
  // Nobody would see it.
  if (said === undefined && largest > 1 && fitted.size < size * 1.05) return false
  // Words with looks of their own keep them, and break where they have to.
  if (said !== undefined || values.textRuns.length === 0) writeText(blocks, block, fitted.lines.join('\n'))
  if (Math.abs(fitted.size - size) < 0.5) return false
  blocks.write(block, 'text/fontSize', fitted.size)
  if (values['text/automaticFontSizeEnabled']) blocks.write(block, 'text/maxAutomaticFontSize', fitted.size)
  return true
}

const widthOf = ({ blocks }: OpenScene, block: Block) =>
  block.values.widthMode === 'Auto' ? Number.POSITIVE_INFINITY : new Geometry(blocks).size(block).width

/** Between a text and what stands below it, in sizes of its letters. */
const air = 0.35

/** Where a text stands, down to its last line. */
export function frameOfText({ values }: Block): Rectangle {
  const { x, y, width } = values
  const lines = values['text/text'].split('\n').length
  return { x, y, width, height: lines * values['text/fontSize'] * values['text/lineHeight'] }
}

/** From the top of a text down to what stands below it, or to the page's end. */
function roomBelow(open: OpenScene, page: Block, block: Block): number {
  const { x, y, width } = block.values
  const below = contentsOf(open, page).filter(({ values }) => {
    const isBeside = values.x + values.width <= x || values.x >= x + width
    return values !== block.values && !isBeside && values.y > y + 1
  })
  return Math.min(page.values.height * 0.97, ...below.map(({ values }) => values.y)) - y
}
