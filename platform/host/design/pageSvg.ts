/*
 * Turns a laid-out page into one self-contained SVG string. Picture files are read beforehand into
 * data addresses with their sizes, because the drawing itself is synchronous. `pageSvg` then
 * stacks ground, backdrop and blocks in their order, so later blocks lie over earlier ones. Blocks
 * keep the page's own units throughout, and only the outer width and height are scaled.
 */
import { readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import type { Rectangle } from 'configurations/placements'
import { samplePicture } from 'platform/content'
import { dataAddressOf } from '../server/files/dataAddress'
import { type PictureSize, pictureSize } from '../server/files/pictureSize'
import type { Block, PageLayout, PictureBlock, TextBlock } from './PageLayout'
import { groundOf } from './textBlock'
import { capHeight, textOutline, textWidth } from './typefaces'

export interface PagePicture {
  /** The whole picture as a data address. */
  readonly address: string
  readonly size: PictureSize | undefined
}

export async function readPagePicture(path: string): Promise<PagePicture> {
  const picture = await readFile(path)
  return { address: dataAddressOf(path, picture), size: pictureSize(picture) }
}

/** A page as one picture that needs nothing beside itself: letters as outlines, pictures inside. */
export function pageSvg(
  { width, height, ground, backdrop, blocks }: PageLayout,
  pictures: readonly PagePicture[],
  longerSide = 960,
  files: ReadonlyMap<string, PagePicture> = new Map(),
): string {
  // A page of 300 × 400 gets the scale 960 / 400 = 2.4 and so measures 720 × 960, while the
  // viewBox stays 300 × 400.
  const scale = longerSide / Math.max(width, height)
  const size = `width="${Math.round(width * scale)}" height="${Math.round(height * scale)}"`
  const behind = backdrop ? `<image ${frame(backdrop)} href="${backdropAddress(backdrop.picture)}"/>` : ''
  // Of a film one sees how it begins.
  const seen = blocks.filter(({ time }) => !time?.from)
  // The index keeps the clip ids apart within this SVG.
  const drawn = seen.map((block, index) => drawBlock(block, index, pictures, files)).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ${size}><rect width="${width}" height="${height}" fill="${ground}"/>${behind}${drawn}</svg>`
}

/**
 * Kept as long as the process runs, so each backdrop is read and encoded once, although the read
 * blocks.
 */
const backdropAddresses = new Map<string, string>()

function backdropAddress(name: string): string {
  const known = backdropAddresses.get(name) ?? dataAddressOf(name, readFileSync(samplePicture(name)))
  backdropAddresses.set(name, known)
  return known
}

function drawBlock(
  block: Block,
  index: number,
  pictures: readonly PagePicture[],
  files: ReadonlyMap<string, PagePicture>,
): string {
  switch (block.kind) {
    case 'text':
      return drawText(block)
    case 'picture': {
      // Too few pictures are used in turn: with three, number 4 shows the one at index 1. With
      // none, the remainder is NaN, the lookup gives undefined, and a grey shape is drawn.
      const picture = block.file ? files.get(block.file) : pictures[block.picture % pictures.length]
      if (picture && block.isWhole) return `<image ${frame(block)} href="${picture.address}"/>`
      return drawPicture(block, `clip${index}`, picture)
    }
    case 'shape':
      return `<rect ${frame(block)} rx="${rounded(block.radius)}" fill="${block.color}"/>`
  }
}

function drawText(block: TextBlock): string {
  const { lines, face, size, lineHeight, align, color, x, y, width, ground } = block
  // Outlines are placed by their baseline, so the first one lies a capital's height below the top
  // of the block.
  const first = y + capHeight(face, size)
  const outlines = lines.map((line, index) => {
    const room = width - textWidth(line, face, size)
    // In a width of 200, a line of 150 starts 0, 50 or 25 from the left edge.
    const start = align === 'left' ? x : align === 'right' ? x + room : x + room / 2
    return textOutline(line, face, size, start, first + index * size * lineHeight)
  })
  const behind = ground ? `<rect ${frame(groundOf(block))} fill="${ground.color}"/>` : ''
  return `${behind}<path fill="${color}" d="${outlines.join('')}"/>`
}

function drawPicture(block: PictureBlock, id: string, picture: PagePicture | undefined): string {
  if (!picture) return `<path fill="#8884" d="${pictureOutline(block)}"/>`
  const clip = `<clipPath id="${id}"><path d="${pictureOutline(block)}"/></clipPath>`
  // Without a known size the image gets the block's own frame, and `slice` leaves the cropping to
  // the renderer.
  const covering = frame(coveringFrame(block, picture.size ?? block))
  return `${clip}<g clip-path="url(#${id})"><image ${covering} href="${picture.address}" preserveAspectRatio="xMidYMid slice"/></g>`
}

/** Where the whole picture lies when it fills its block. Left to the browser, a drawing is fitted by rules of its own. */
function coveringFrame(block: PictureBlock, size: PictureSize): Rectangle {
  // The larger factor leaves no gap: 200 × 100 in a block of 400 × 300 is scaled by 3 to 600 ×
  // 300, and 100 is cut off on either side.
  const scale = Math.max(block.width / size.width, block.height / size.height)
  const [width, height] = [size.width * scale, size.height * scale]
  return { x: block.x + (block.width - width) / 2, y: block.y + (block.height - height) / 2, width, height }
}

function pictureOutline({ shape, x, y, width, height }: PictureBlock): string {
  const [right, bottom] = [x + width, y + height]
  if (shape === 'box') return `M${x} ${y}H${right}V${bottom}H${x}Z`
  const radius = width / 2
  // At 100 × 200, straight sides of 150 carry a half circle of radius 50.
  if (shape === 'arch') return `M${x} ${bottom}V${y + radius}a${radius} ${radius} 0 0 1 ${width} 0V${bottom}Z`
  // Two half arcs make the ellipse, since an arc that ends where it starts draws nothing.
  return `M${x} ${y + height / 2}a${radius} ${height / 2} 0 1 1 ${width} 0a${radius} ${height / 2} 0 1 1 ${-width} 0Z`
}

const rounded = (value: number) => Math.round(value * 10) / 10

const frame = ({ x, y, width, height }: Rectangle) =>
  `x="${rounded(x)}" y="${rounded(y)}" width="${rounded(width)}" height="${rounded(height)}"`
