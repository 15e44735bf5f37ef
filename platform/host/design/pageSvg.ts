import type { Block, PageLayout, PictureBlock, TextBlock } from './PageLayout'
import { capHeight, textOutline, textWidth } from './typefaces'

/** A page as one picture that needs nothing beside itself: letters as outlines, pictures inside. `pictures` are data addresses. */
export function pageSvg(
  { width, height, ground, blocks }: PageLayout,
  pictures: readonly string[],
  longerSide = 960,
): string {
  const scale = longerSide / Math.max(width, height)
  const size = `width="${Math.round(width * scale)}" height="${Math.round(height * scale)}"`
  const drawn = blocks.map((block, index) => drawBlock(block, index, pictures)).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ${size}><rect width="${width}" height="${height}" fill="${ground}"/>${drawn}</svg>`
}

function drawBlock(block: Block, index: number, pictures: readonly string[]): string {
  switch (block.kind) {
    case 'text':
      return drawText(block)
    case 'picture':
      return drawPicture(block, `clip${index}`, pictures[block.picture % pictures.length])
    case 'shape':
      return `<rect ${frame(block)} rx="${rounded(block.radius)}" fill="${block.colour}"/>`
  }
}

function drawText({ lines, face, size, lineHeight, align, colour, x, y, width }: TextBlock): string {
  const first = y + capHeight(face, size)
  const outlines = lines.map((line, index) => {
    const room = width - textWidth(line, face, size)
    const start = align === 'left' ? x : align === 'right' ? x + room : x + room / 2
    return textOutline(line, face, size, start, first + index * size * lineHeight)
  })
  return `<path fill="${colour}" d="${outlines.join('')}"/>`
}

function drawPicture(block: PictureBlock, id: string, picture: string | undefined): string {
  if (!picture) return `<path fill="#8884" d="${pictureOutline(block)}"/>`
  const clip = `<clipPath id="${id}"><path d="${pictureOutline(block)}"/></clipPath>`
  return `${clip}<image ${frame(block)} href="${picture}" preserveAspectRatio="xMidYMid slice" clip-path="url(#${id})"/>`
}

function pictureOutline({ shape, x, y, width, height }: PictureBlock): string {
  const [right, bottom] = [x + width, y + height]
  if (shape === 'box') return `M${x} ${y}H${right}V${bottom}H${x}Z`
  const radius = width / 2
  if (shape === 'arch') return `M${x} ${bottom}V${y + radius}a${radius} ${radius} 0 0 1 ${width} 0V${bottom}Z`
  return `M${x} ${y + height / 2}a${radius} ${height / 2} 0 1 1 ${width} 0a${radius} ${height / 2} 0 1 1 ${-width} 0Z`
}

const rounded = (value: number) => Math.round(value * 10) / 10

const frame = ({ x, y, width, height }: Block) =>
  `x="${rounded(x)}" y="${rounded(y)}" width="${rounded(width)}" height="${rounded(height)}"`
