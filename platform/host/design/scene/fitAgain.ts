import type { Block } from 'platform/engine-module/scene-form'
import { fitText } from '../fitText'
import { firstBaseline, fontKey } from '../typefaces'
import { roomFor, type SetText } from './makeRoom'
import { measured } from './measured'
import { contentsOf, isText, type OpenScene, pagesIn } from './OpenScene'
import { faceOf, plain, wordsOf, writeText } from './texts'

interface Fitting {
  /** New words for it. */
  readonly said?: string
  /** How many times as large it may get. */
  readonly largest?: number
  /** As it was set before its words changed. */
  readonly was?: SetText
}

export const setNow = (open: OpenScene, block: Block): SetText => {
  const size = block.values['text/fontSize']
  return { size, lines: Math.round(measured(open).size(block).height / (size * block.values['text/lineHeight'])) }
}

/** Sets a text anew in its width, as large as it was or may get, with all else on the page making room for it. */
export function fitAgain(open: OpenScene, page: Block, block: Block, fitting: Fitting = {}): void {
  const { said, largest = 1, was = setNow(open, block) } = fitting
  const { blocks } = open
  const { values } = block
  const [size, lineHeight, shown] = [values['text/fontSize'], values['text/lineHeight'], values['text/text']]
  const face = faceOf(block)
  const isLoud = /\p{Lu}/u.test(shown) && shown === shown.toUpperCase()
  const text = said === undefined ? plain(shown) : isLoud ? said.toUpperCase() : said
  const belowBaseline = lineHeight - firstBaseline(face, 1, lineHeight)
  const heightOf = (set: SetText) => set.size * (set.lines * lineHeight - belowBaseline)
  const room = roomFor(open, page, block, was)
  const toEdge = page.values.width - values.x - Math.min(Math.max(0, values.x), page.values.width * 0.04)
  const fitted = fitText(text, face, {
    width: values.widthMode === 'Auto' ? toEdge : Math.min(values.width, toEdge),
    height: heightOf(was) + room.most,
    lineHeight,
    belowBaseline,
    largest: size * largest,
    smallest: size / 12,
  })
  // Nobody would see it.
  if (said === undefined && largest > 1 && fitted.size < size * 1.05) return
  room.give(heightOf({ size: fitted.size, lines: fitted.lines.length }) - heightOf(was))
  const lines = fitted.lines.join('\n')
  // Words with looks of their own keep them, and break where they have to.
  if (lines !== shown && (said !== undefined || values.textRuns.length === 0)) writeText(blocks, block, lines)
  blocks.write(block, 'text/fontSize', fitted.size)
  if (values['text/automaticFontSizeEnabled']) blocks.write(block, 'text/maxAutomaticFontSize', fitted.size)
}

/** Lets a design change, and finds room for each text that says something else since, but for those that the change has `placed`. */
export function keepTextsInPlace(open: OpenScene, change: (placed: Set<Block>) => void): void {
  const texts = () =>
    pagesIn(open).flatMap((page) =>
      contentsOf(open, page)
        .filter(isText)
        .map((block) => ({ page, block })),
    )
  const lookOf = (block: Block) => `${fontKey(faceOf(block))} ${faceOf(block).case} ${wordsOf(block)}`
  const before = new Map(texts().map(({ block }) => [block, { look: lookOf(block), was: setNow(open, block) }]))
  const placed = new Set<Block>()
  change(placed)
  for (const { page, block } of texts()) {
    const { look, was } = before.get(block) ?? {}
    if (was && look !== lookOf(block) && !placed.has(block)) fitAgain(open, page, block, { was })
  }
}
