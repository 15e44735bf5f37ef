import {
  appendChild,
  attach,
  type Block,
  Blocks,
  type BlockValues,
  findBlockType,
  rgba,
  sceneToText,
} from 'platform/engine-module/scene-form'
import { workspaceFile } from '../../snapshot/addresses'
import type { Block as LayoutBlock, PageLayout, PictureBlock, ShapeBlock, TextBlock } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
import { capHeight, type Face, firstBaseline } from '../typefaces'

/** What a scene refers to as files of its design. */
export interface SceneFiles {
  /** Like the plan's pictures: a page may show one of them again. */
  readonly pictures: readonly string[]
  fontOf(face: Face): string
}

type Values = Partial<BlockValues>

/** The pages as a scene that the editor opens and edits like any other. */
export function writeScene(pages: readonly PageLayout[], plan: DesignPlan, files: SceneFiles): string {
  const blocks = new Blocks()
  const { headline } = plan.texts
  const layout = sceneLayouts[plan.setup] ?? 'Free'
  const scene = make(blocks, 'scene', {
    name: headline,
    metadata: { 'brisel.documentTitle': headline },
    'scene/mode': plan.setup.startsWith('video') ? 'Video' : 'Design',
    'scene/layout': layout,
    designUnit: 'Pixel',
    fontSizeUnit: 'Pixel',
  })
  const holder =
    layout === 'Free' ? scene : make(blocks, 'stack', { 'stack/spacing': 120, 'stack/spacingInScreenspace': false })
  if (holder !== scene) appendChild(blocks, scene, holder)
  appendPages(blocks, holder, pages, 0, plan, files)
  return sceneToText(blocks, scene)
}

const sceneLayouts: Readonly<Partial<Record<DesignPlan['setup'], BlockValues['scene/layout']>>> = {
  'vertical-stack': 'VerticalStack',
  'horizontal-stack': 'HorizontalStack',
  'two-sides': 'HorizontalStack',
  'store-listing': 'HorizontalStack',
}

/** Far enough apart that one page at a time is on the screen. */
const slotWidth = 100_000

/** Adds the pages from one position on. */
export function appendPages(
  blocks: Blocks,
  holder: Block,
  pages: readonly PageLayout[],
  from: number,
  plan: DesignPlan,
  files: SceneFiles,
): void {
  pages.slice(from).forEach((layout, offset) => {
    const index = from + offset
    const { name, width, height, ground } = layout
    const { purpose, x = index * slotWidth, y = 0 } = plan.pages[index]
    const isPlaced = holder.type.name === 'scene'
    const page = make(blocks, 'page', {
      name,
      width,
      height,
      clipped: true,
      metadata: { role: 'paper', 'brisel.pagePurpose': purpose },
      ...(isPlaced && { x, y }),
    })
    appendChild(blocks, holder, page)
    // In the photo editor the page is the picture, and nothing lies on it.
    const photo = plan.setup === 'photo-editor' ? layout.blocks.find((block) => block.kind === 'picture') : undefined
    const fill = photo
      ? pictureFill(blocks, photo, files)
      : make(blocks, 'fill/color', { 'fill/color/value': colour(ground) })
    attach(blocks, page, 'fill', fill)
    if (!photo) for (const block of layout.blocks) appendChild(blocks, page, makeBlock(blocks, block, files))
  })
}

const editable = { 'lifecycle/destroy': true }

function makeBlock(blocks: Blocks, block: LayoutBlock, files: SceneFiles): Block {
  if (block.kind === 'text') return makeText(blocks, block, files)
  const { name, x, y, width, height } = block
  const graphic = make(blocks, 'graphic', {
    name,
    x,
    y,
    width,
    height,
    scopes: editable,
    metadata: block.kind === 'shape' ? { role: 'accent' } : {},
  })
  attach(blocks, graphic, 'shape', makeShape(blocks, block))
  attach(
    blocks,
    graphic,
    'fill',
    block.kind === 'shape' ? colourFill(blocks, block) : pictureFill(blocks, block, files),
  )
  return graphic
}

const colourFill = (blocks: Blocks, block: ShapeBlock) =>
  make(blocks, 'fill/color', { 'fill/color/value': colour(block.colour) })

/** Without an account there are no pictures: their places are kept, as in the pages' own pictures. */
const pictureFill = (blocks: Blocks, { picture }: PictureBlock, { pictures }: SceneFiles) =>
  pictures.length > 0
    ? make(blocks, 'fill/image', { 'fill/image/imageFileURI': workspaceFile(pictures[picture % pictures.length]) })
    : make(blocks, 'fill/color', { 'fill/color/value': rgba(0.53, 0.53, 0.53, 0.27) })

function makeShape(blocks: Blocks, block: ShapeBlock | PictureBlock): Block {
  if (block.kind === 'picture' && block.shape === 'circle') return make(blocks, 'shape/ellipse')
  const round = block.kind === 'shape' ? block.radius : block.shape === 'arch' ? block.width / 2 : 0
  const foot = block.kind === 'shape' ? round : 0
  return make(blocks, 'shape/rect', {
    'shape/rect/cornerRadiusTL': round,
    'shape/rect/cornerRadiusTR': round,
    'shape/rect/cornerRadiusBL': foot,
    'shape/rect/cornerRadiusBR': foot,
  })
}

const alignments = { left: 'Left', center: 'Center', right: 'Right' } as const

function makeText(blocks: Blocks, block: TextBlock, { fontOf }: SceneFiles): Block {
  const { name, lines, face, size, lineHeight, align, x, y, width } = block
  return make(blocks, 'text', {
    name,
    x,
    // The layout measures from the capitals, a text frame from the top of its line.
    y: y + capHeight(face, size) - firstBaseline(face, size, lineHeight),
    width,
    widthMode: 'Absolute',
    heightMode: 'Auto',
    'text/text': lines.join('\n'),
    'text/typeface': face.family,
    'text/fontFileUri': workspaceFile(fontOf(face)),
    'text/fontSize': size,
    'text/lineHeight': lineHeight,
    'text/letterSpacing': face.tracking ?? 0,
    'text/horizontalAlignment': alignments[align],
    'fill/solid/color': colour(block.colour),
    metadata: { role: 'ink' },
    scopes: { ...editable, 'text/edit': true },
  })
}

export function make(blocks: Blocks, type: string, values: Values = {}): Block {
  const block = blocks.create(findBlockType(type)!)
  for (const [field, value] of Object.entries(values)) blocks.write(block, field as keyof BlockValues, value as never)
  return block
}

export function colour(hex: string) {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
  return rgba(red, green, blue)
}
