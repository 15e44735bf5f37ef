import { type Block, type BlockValues, nearestFont, sameValue } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../plan/DesignPlan'
import { paletteRoles } from '../plan/look/palettes'
import { colorOf, paint, pictureOf, showPicture } from './fills'
import { allContents, isText, type OpenScene, pagesIn } from './OpenScene'

/** How a design's new look reaches what no layout of it has: words, shapes and pages that the person added, changed or brought. */

type TextFont = BlockValues['textFont']

export const lettersIn = (open: OpenScene): ReadonlyMap<Block, TextFont> =>
  new Map(allContents(open).flatMap((block) => (isText(block) ? [[block, block.values.textFont]] : [])))

/** A text as it was, and what it is set in from now on if that is something else. */
export interface Model {
  readonly text: Block
  readonly size: number
  readonly family: string
  readonly next: TextFont
}

export const modelOf = (text: Block, old: Block, wanted: Block): Model => ({
  text,
  size: text.values['text/fontSize'],
  family: text.values['text/typeface'],
  next: old.values['text/typeface'] === wanted.values['text/typeface'] ? null : wanted.values.textFont,
})

/** Words that the person added or changed in the design's own letters go along with those of their size. The first models count that have them. */
export function exchangeTypefaces(
  open: OpenScene,
  were: ReadonlyMap<Block, TextFont>,
  models: readonly (readonly Model[])[],
): void {
  for (const text of allContents(open)) {
    const was = were.get(text)
    if (!was || !sameValue(text.values.textFont, was)) continue
    const distance = (model: Model) =>
      model.text === text ? -1 : Math.abs(Math.log(model.size / text.values['text/fontSize']))
    const alike = models.map((all) => all.filter(({ family }) => family === was.typeface.name))
    const [model] = alike.find(({ length }) => length > 0)?.sort((a, b) => distance(a) - distance(b)) ?? []
    const typeface = model?.next?.typeface
    const font = typeface && nearestFont(typeface, was.weight, was.style)
    if (!font) continue
    open.blocks.write(text, 'text/typeface', typeface.name)
    open.blocks.write(text, 'text/fontFileUri', font.uri)
    open.blocks.write(text, 'textFont', font)
  }
}

/** What the person added in the design's own colours, or painted in them, goes along. */
export function exchangeColors(open: OpenScene, known: ReadonlySet<Block>, edited: DesignPlan, next: DesignPlan): void {
  // Where two roles have one colour, the first says what it is.
  const pairs = new Map(paletteRoles.toReversed().map((role) => [edited.palette[role], next.palette[role]]))
  if ([...pairs].every(([was, is]) => was === is)) return
  const { blocks } = open
  for (const block of [...pagesIn(open), ...allContents(open)]) {
    const color = colorOf(blocks, block)
    const wanted = !known.has(block) && color && pairs.get(color)
    if (wanted) paint(blocks, block, wanted)
    // A copied page shows the same drawings as the first one, which were made anew in these colours.
    const drawn = next.pictures[edited.pictures.indexOf(pictureOf(open, block) ?? '')]
    if (drawn) showPicture(open, block, drawn)
  }
}
