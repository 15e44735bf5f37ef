/*
 * Turns the nested blocks of a page into the flat list of texts, shapes and pictures that a layout
 * has. The geometry is measured once for the scene and passed along, since sizes and positions
 * both depend on it. A block that can't be drawn gives undefined and drops out of the list, while
 * the others keep their order.
 */
import { clothColors } from 'platform/content'
import { type Block, type Geometry, parentOf } from 'platform/engine-module/scene-form'
import type { Block as LayoutBlock, PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { capHeight, firstBaseline } from '../typefaces'
import { colorOf, hexOfColor, pictureOf } from './fills'
import { linesOf, measured } from './measured'
import { contentsOf, type OpenScene } from './OpenScene'
import { faceOf } from './texts'

/** A page of a scene as a layout, to draw it small: a film as it begins. What only an engine can draw is left out. */
export function readPage(open: OpenScene, page: Block, clips?: DesignPlan['clips']): PageLayout {
  const geometry = measured(open)
  const { name, width, height } = page.values
  return {
    name,
    width,
    height,
    ground: (page.values['fill/enabled'] && colorOf(open.blocks, page)) || clothOf(page) || '#ffffff',
    blocks: contentsOf(open, page).flatMap((block) => readBlock(open, geometry, page, block, clips) ?? []),
  }
}

/** A print has no ground but the shirt. */
const clothOf = ({ values: { metadata } }: Block): string | undefined => clothColors[metadata.shirtColor ?? '']

const alignments = { Left: 'left', Center: 'center', Right: 'right', Justify: 'left', Auto: 'left' } as const

function readBlock(
  open: OpenScene,
  geometry: Geometry,
  page: Block,
  block: Block,
  clips: DesignPlan['clips'],
): LayoutBlock | undefined {
  const { blocks } = open
  const { values } = block
  // Anything that starts after time 0 is not yet seen when the film begins.
  if (!values.visible || values.timeOffset > 0 || block.type.name === 'audio') return undefined
  const { width, height } = geometry.size(block)
  const frame = { name: values.name, ...placeOn(open, geometry, page, block), width, height }
  const color = colorOf(blocks, block)
  if (block.type.name === 'text') {
    const face = faceOf(block)
    const [size, lineHeight] = [values['text/fontSize'], values['text/lineHeight']]
    // A text of automatic width breaks only where its own words do, so no limit is given; others
    // wrap at their measured width.
    const lines = linesOf(block, face, values.widthMode === 'Auto' ? undefined : width)
    // Room left under the lines: a height of 100 with two lines of 20 at line height 1.2 leaves
    // 52, so centred text moves down 26 and bottom text 52. Text taller than its block gives a
    // negative number and moves up.
    const free = height - lines.length * size * lineHeight
    const down =
      values['text/verticalAlignment'] === 'Bottom'
        ? free
        : values['text/verticalAlignment'] === 'Center'
          ? free / 2
          : 0
    // In the layout, a text's y is the top of its first line's capitals, not of its frame. It must
    // follow the spread of frame below, or the frame's y would win.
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
      ...(values['backgroundColor/enabled'] && { ground: groundOf(open, block) }),
    }
  }
  const shape = blocks.get(values.shape)
  // The top left corner stands for all corners of a rectangle; other shapes count as 0.
  const radius = shape?.type.name === 'shape/rect' ? shape.values['shape/rect/cornerRadiusTL'] : 0
  const isRound = shape?.type.name === 'shape/ellipse'
  const file = pictureOf(open, block, clips)
  if (!file) return color ? { kind: 'shape', ...frame, color, radius: isRound ? width / 2 : radius } : undefined
  // An arch is round at the top and square at the bottom: at a width of 200 the top radius must
  // exceed 90 and the bottom left one be 0.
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

/**
 * The padding on the left is used for all sides.
 */
const groundOf = ({ blocks }: OpenScene, { values }: Block) => ({
  color: hexOfColor(blocks, values['backgroundColor/color']),
  padding: values['backgroundColor/paddingLeft'],
})

function placeOn({ blocks }: OpenScene, geometry: Geometry, page: Block, block: Block): { x: number; y: number } {
  let { x, y } = geometry.frame(block)
  // Frames are relative to their parent, so those of all groups in between are added: x 10 in a
  // group at x 50 gives 60. The climb stops before the page, whose own position must not count.
  for (let parent = parentOf(blocks, block); parent && parent !== page; parent = parentOf(blocks, parent)) {
    const frame = geometry.frame(parent)
    x += frame.x
    y += frame.y
  }
  return { x, y }
}
