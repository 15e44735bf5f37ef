import { type Block, isTrack } from 'platform/engine-module/scene-form'
import { measured } from './measured'
import { isText, type OpenScene, pagesIn } from './OpenScene'

/** Puts what stands on each page in another order, with everything on it just as it is. */
export function turnAround(open: OpenScene): void {
  for (const page of pagesIn(open)) swapParts(open, page) || mirror(open, page)
}

const partsOf = ({ blocks }: OpenScene, page: Block) =>
  page.values.children.flatMap((id) => {
    const block = blocks.get(id)
    return block && block.type.name !== 'audio' ? [block] : []
  })

/** A page of a picture and words below, above or beside it gets them the other way round. */
function swapParts(open: OpenScene, page: Block): boolean {
  const parts = partsOf(open, page)
  if (parts.some(isTrack)) return false
  const geometry = measured(open)
  const boxes = parts.map((block) => ({ block, ...geometry.frame(block), isText: isText(block) }))
  const { width, height } = page.values
  for (const [start, length, side] of [
    ['y', 'height', height],
    ['x', 'width', width],
  ] as const) {
    const pictures = boxes.filter(
      (box) => !box.isText && box[length] > side * 0.3 && box.width * box.height > (width * height) / 8,
    )
    const [picture, another] = pictures
    if (!picture || another) continue
    const others = boxes.filter((box) => box !== picture)
    const end = picture[start] + picture[length]
    const isFirst = others.every((box) => box[start] >= end - 1)
    const isLast = others.every((box) => box[start] + box[length] <= picture[start] + 1)
    if (others.length === 0 || isFirst === isLast) continue
    const shift = isFirst ? -end : side - picture[start]
    // What reached beyond the cut does so on the other side.
    open.blocks.write(picture.block, start, side - end)
    for (const { block } of others) open.blocks.write(block, start, block.values[start] + shift)
    return true
  }
  return false
}

const turned = { Left: 'Right', Right: 'Left', Auto: 'Right', Center: 'Center', Justify: 'Justify' } as const

function mirror(open: OpenScene, page: Block): void {
  const { blocks } = open
  const geometry = measured(open)
  for (const part of partsOf(open, page)) {
    if (isTrack(part)) continue
    const { width } = geometry.size(part)
    blocks.write(part, 'x', page.values.width - part.values.x - width)
    if (isText(part)) {
      const field = 'text/horizontalAlignment'
      blocks.write(part, field, turned[part.values[field]])
    }
  }
}
