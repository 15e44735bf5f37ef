import type { PDFDict } from 'pdf-lib'
import { entry, key, numbersOf } from '../file/objects'

/** Left, bottom, right, top. */
export type Box = readonly [number, number, number, number]

/** Parts of the page's own box, as those ask who know where it will be cut. */
export interface PageBoxes {
  readonly trimBox?: Box
  readonly bleedBox?: Box
}

export function boxIn(page: PDFDict, name: string): Box | undefined {
  const sides = numbersOf(entry(page, name))
  if (sides.length !== 4 || sides.some(Number.isNaN)) return undefined
  const [x1, y1, x2, y2] = sides as [number, number, number, number]
  return [Math.min(x1, x2), Math.min(y1, y2), Math.max(x1, x2), Math.max(y1, y2)]
}

const inside = (box: Box, around: Box): Box => [
  Math.max(box[0], around[0]),
  Math.max(box[1], around[1]),
  Math.min(box[2], around[2]),
  Math.min(box[3], around[3]),
]

const a4: Box = [0, 0, 595.276, 841.89]

/** Says where a page is cut and how far its bleed reaches, by what is asked, by what it says itself, or as a whole. */
export function setBoxes(page: PDFDict, { trimBox, bleedBox }: PageBoxes = {}): void {
  const sheet = boxIn(page, 'MediaBox') ?? a4
  // What lies beyond was never to be seen.
  const media = inside(boxIn(page, 'CropBox') ?? sheet, sheet)
  const part = ([left, bottom, right, top]: Box): Box => {
    const [x, y, width, height] = [media[0], media[1], media[2] - media[0], media[3] - media[1]]
    return [x + left * width, y + bottom * height, x + right * width, y + top * height]
  }
  const trim = trimBox ? part(trimBox) : (boxIn(page, 'TrimBox') ?? boxIn(page, 'ArtBox') ?? media)
  const bleed = bleedBox ? part(bleedBox) : (boxIn(page, 'BleedBox') ?? media)
  const boxes = { MediaBox: media, BleedBox: inside(bleed, media), TrimBox: inside(trim, inside(bleed, media)) }
  for (const [name, box] of Object.entries(boxes))
    page.set(key(name), page.context.obj(box.map((side) => Math.round(side * 1e4) / 1e4)))
  for (const name of ['CropBox', 'ArtBox']) page.delete(key(name))
}
