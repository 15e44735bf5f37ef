import { type Block, Geometry, parentOf } from 'platform/engine-module/scene-form'
import { wrapped } from '../fitText'
import type { Block as LayoutBlock, PageLayout } from '../PageLayout'
import { capHeight, firstBaseline } from '../typefaces'
import { colorOf, pictureOf } from './fills'
import { contentsOf, type OpenScene } from './OpenScene'
import { faceOf } from './texts'

/** A page of a scene as a layout, to draw it small. What only an engine can draw is left out. */
export function readPage(open: OpenScene, page: Block): PageLayout {
  const geometry = new Geometry(open.blocks)
  geometry.measures.set('text', (block, { width = Number.POSITIVE_INFINITY }) => ({
    width,
    height: linesOf(block, width).length * block.values['text/fontSize'] * block.values['text/lineHeight'],
  }))
  const { name, width, height } = page.values
  return {
    name,
    width,
    height,
    ground: (page.values['fill/enabled'] && colorOf(open.blocks, page)) || '#ffffff',
    blocks: contentsOf(open, page).flatMap((block) => readBlock(open, geometry, page, block) ?? []),
  }
}

const linesOf = (block: Block, width: number) =>
  wrapped(block.values['text/text'], faceOf(block), block.values['text/fontSize'], width)

const alignments = { Left: 'left', Center: 'center', Right: 'right', Justify: 'left', Auto: 'left' } as const

function readBlock(open: OpenScene, geometry: Geometry, page: Block, block: Block): LayoutBlock | undefined {
  const { blocks } = open
  const { values } = block
  if (!values.visible || block.type.name === 'audio') return undefined
  const { width, height } = geometry.size(block)
  const frame = { name: values.name, ...placeOn(open, geometry, page, block), width, height }
  const color = colorOf(blocks, block)
  if (block.type.name === 'text') {
    const face = faceOf(block)
    const [size, lineHeight] = [values['text/fontSize'], values['text/lineHeight']]
    const lines = linesOf(block, width)
    const free = height - lines.length * size * lineHeight
    const down =
      values['text/verticalAlignment'] === 'Bottom'
        ? free
        : values['text/verticalAlignment'] === 'Center'
          ? free / 2
          : 0
    const y = frame.y + down + firstBaseline(face, size, lineHeight) - capHeight(face, size)
    const align = alignments[values['text/horizontalAlignment']]
    return {
      kind: 'text',
      ...frame,
      y,
      text: values['text/text'],
      lines,
      face,
      size,
      lineHeight,
      align,
      color: color ?? '#000000',
    }
  }
  const shape = blocks.get(values.shape)
  const radius = shape?.type.name === 'shape/rect' ? shape.values['shape/rect/cornerRadiusTL'] : 0
  const isRound = shape?.type.name === 'shape/ellipse'
  const file = pictureOf(open, block)
  if (!file) return color ? { kind: 'shape', ...frame, color, radius: isRound ? width / 2 : radius } : undefined
  const isArch = radius > width * 0.45 && shape?.values['shape/rect/cornerRadiusBL'] === 0
  return {
    kind: 'picture',
    ...frame,
    picture: 0,
    shape: isRound ? 'circle' : isArch ? 'arch' : 'box',
    file,
    isWhole: values.contentFillMode === 'Contain',
  }
}

function placeOn({ blocks }: OpenScene, geometry: Geometry, page: Block, block: Block): { x: number; y: number } {
  let { x, y } = geometry.frame(block)
  for (let parent = parentOf(blocks, block); parent && parent !== page; parent = parentOf(blocks, parent)) {
    const frame = geometry.frame(parent)
    x += frame.x
    y += frame.y
  }
  return { x, y }
}
