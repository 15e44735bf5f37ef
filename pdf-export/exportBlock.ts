import type { BlockAPI, ImageExportOptions } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { pdfType } from './convertToPDFX'

/** Left, bottom, right, top, as parts of the printed page, counted from its lower left corner. */
type Box = readonly [number, number, number, number]

/** Empty for a page without bleed. */
export interface PageBoxes {
  readonly trimBox?: Box
  readonly bleedBox?: Box
}

interface Bleed {
  readonly top: number
  readonly bottom: number
  readonly left: number
  readonly right: number
}

interface PrintedBlock {
  readonly pdf: Uint8Array
  readonly boxes: PageBoxes
}

type Print = (block: BlockId) => Promise<Uint8Array>

/**
 * Exports a block as a PDF; a page with bleed as a larger copy of itself, so that what stands over its edge is printed too.
 * `finish` may change how a block is printed.
 */
export async function exportBlock(
  block: BlockAPI,
  id: BlockId,
  options: ImageExportOptions,
  finish: (block: BlockId, print: Print) => Promise<Uint8Array> = (block, print) => print(block),
): Promise<PrintedBlock> {
  const print = (printed: BlockId) =>
    finish(printed, async (id) => {
      const file = await block.export(id, { ...options, mimeType: pdfType })
      return new Uint8Array(await file.arrayBuffer())
    })
  const bleed = isPage(block, id) ? bleedOf(block, id) : undefined
  if (!bleed) return { pdf: await print(id), boxes: {} }
  if (options.exportPdfWithCropMarks || options.exportPdfWithRegistrationMarks)
    throw new Error(
      `Page ${id} has bleed: printer's marks (exportPdfWithCropMarks, exportPdfWithRegistrationMarks) are not supported with bleed`,
    )
  // Texts have another size until their fonts are there, and the copy keeps the sizes that it finds.
  await block.forceLoadResources([id])
  const { top, bottom, left, right } = bleed
  const [width, height] = [block.getWidth(id), block.getHeight(id)]
  const [fullWidth, fullHeight] = [width + left + right, height + top + bottom]
  const copy = block.duplicate(id, false)
  try {
    enlarge(block, id, copy, bleed)
    return {
      pdf: await print(copy),
      boxes: {
        trimBox: [left / fullWidth, bottom / fullHeight, (left + width) / fullWidth, (bottom + height) / fullHeight],
        bleedBox: [0, 0, 1, 1],
      },
    }
  } finally {
    destroyTree(block, copy)
  }
}

/** Gives the page's copy its bleed as area of its own, with everything where it was. */
function enlarge(block: BlockAPI, page: BlockId, copy: BlockId, { top, bottom, left, right }: Bleed): void {
  const frames = block.getChildren(page).map((child) => ({
    x: block.getFrameX(child),
    y: block.getFrameY(child),
    width: block.getFrameWidth(child),
    height: block.getFrameHeight(child),
  }))
  const parent = block.getParent(page) ?? block.findByType('scene')[0]
  if (parent !== undefined) block.appendChild(parent, copy)
  block.setVisible(copy, false)
  // Margins of its own would print differently in each kind of scene.
  block.setBool(copy, 'page/marginEnabled', false)
  block.setWidth(copy, block.getWidth(page) + left + right)
  block.setHeight(copy, block.getHeight(page) + top + bottom)
  for (const [index, child] of block.getChildren(copy).entries()) {
    const frame = frames[index]
    if (!frame) continue
    block.setPositionXMode(child, 'Absolute')
    block.setPositionYMode(child, 'Absolute')
    block.setPositionX(child, frame.x + left)
    block.setPositionY(child, frame.y + top)
    block.setWidthMode(child, 'Absolute')
    block.setHeightMode(child, 'Absolute')
    block.setWidth(child, frame.width)
    block.setHeight(child, frame.height)
  }
}

export const isPage = (block: BlockAPI, id: BlockId): boolean =>
  block.isValid(id) && block.getType(id) === '//zv.zelvan.ozm/page'

function bleedOf(block: BlockAPI, page: BlockId): Bleed | undefined {
  if (!block.getBool(page, 'page/marginEnabled')) return undefined
  const [top = 0, bottom = 0, left = 0, right = 0] = ['top', 'bottom', 'left', 'right'].map((side) => {
    const margin = block.getFloat(page, `page/margin/${side}`)
    if (!Number.isFinite(margin) || margin < 0) throw new Error(`Page ${page} has an invalid bleed margin`)
    return margin
  })
  return top || bottom || left || right ? { top, bottom, left, right } : undefined
}

/** From the innermost outwards, so that nothing is left without a parent. */
function destroyTree(block: BlockAPI, id: BlockId): void {
  if (!block.isValid(id)) return
  for (const child of block.getChildren(id)) destroyTree(block, child)
  if (block.isValid(id)) block.destroy(id)
}
