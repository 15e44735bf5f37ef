import type { NativeExportOptions } from 'editor-kit/module'
import type { PDFDocument } from 'pdf-lib'
import { type Block, subtree } from '../../document'
import { contentReady, drawReadyPicture, type PictureInks, pictureBox } from '../../drawing'
import type { Engine } from '../../Engine'
import { pictureSize } from '../exportPicture'
import { drawCutLines } from './cutLines'
import { markOperators } from './markOperators'
import { PrintedPage } from './PrintedPage'
import { printedColors, printedOpacity, printedPlates } from './PrintedPixels'
import { inksOf, platesOf, withoutInks } from './plates'
import { pointsPerInch, pointsPerUnit, sheetOf, toSheet } from './Sheet'
import { allInks } from './SpotInk'
import { mostAtOnce, placeOfStrip, stripsOf } from './strips'
import { drawUnderlayer } from './underlayer'

/** Pixels to the inch below which prints look coarse. */
const leastResolution = 144

/**
 * What a press asks for, and where it prints texts sharply. The latter is for pages that stay below so many pixels with it: a
 * card, but not a poster.
 */
const press = { least: 300, sharp: 600, pixels: 1e7 }

/** As many as two posters of A0 have at 300 to the inch. Files with more get too large; such prints are seen from farther away. */
const mostPixels = 2.8e8

/**
 * A PDF with one page for each page block, else one for the block itself. A page is one picture, or a few strips where it is
 * large; what is printed in inks of its own is drawn beside it. Its form is simple on purpose, since other programs go on with it: a plain object table, and one
 * content stream a page, which isn't packed.
 */
export async function exportPdf(
  engine: Engine,
  block: Block,
  options: NativeExportOptions,
  onPage: (done: number, all: number) => void,
  signal: AbortSignal,
): Promise<Uint8Array> {
  const { PDFDocument } = await import('./library')
  const file = await PDFDocument.create({ updateMetadata: false })
  file.setTitle(block.values.name || engine.scene?.values.name || 'Untitled')
  await contentReady(engine, block)
  const isPrinted = (page: Block) => page === block || (page.values.visible && page.values.includedInExport)
  const pages = [...subtree(engine.blocks, block)].filter((page) => page.type.name === 'page' && isPrinted(page))
  const printed = pages.length > 0 ? pages : [block]
  for (const [index, page] of printed.entries()) {
    onPage(index, printed.length)
    signal.throwIfAborted()
    // It may have been deleted while others were written.
    if (engine.blocks.get(page.id)) await addPage(engine, file, page, options)
  }
  onPage(printed.length, printed.length)
  return file.save({ useObjectStreams: false })
}

async function addPage(engine: Engine, file: PDFDocument, block: Block, options: NativeExportOptions): Promise<void> {
  const { geometry, kit, scene } = engine
  const box = pictureBox(engine, block, options.allowTextOverhang)
  const sheet = sheetOf(box, geometry.size(block), pointsPerUnit(scene), options)
  const squareInches = (sheet.bleed.width * sheet.bleed.height) / pointsPerInch ** 2
  const within = (pixels: number) => Math.sqrt(pixels / (squareInches || 1))
  const sharp = Math.min(press.sharp, within(press.pixels))
  const least = options.exportPdfWithDeviceCMYK ? Math.max(press.least, sharp) : leastResolution
  const resolution = Math.min(Math.max(least, printResolution(scene)), within(mostPixels))
  // Flattened onto white, as every program and printer takes it, unless something is to show through.
  const isFlat = options.exportPdfWithHighCompatibility && !options.exportPdfWithUnderlayer
  const size = pictureSize(box, (sheet.scale / pointsPerInch) * resolution, options)
  const inks = options.exportPdfWithDeviceCMYK ? inksOf(engine, block) : { spots: [], common: [] }
  const hasPlates = inks.spots.length + inks.common.length > 0
  const page = new PrintedPage(file)
  // Plates need several pictures of a strip at the same time.
  const pixelsAtOnce = hasPlates ? mostAtOnce / 4 : mostAtOnce
  // Where something shows through, two strips would be seen where they lie on one another.
  for (const strip of isFlat ? stripsOf(size, pixelsAtOnce) : [{ from: 0, rows: size.height }]) {
    const draw = (shown: PictureInks) =>
      drawReadyPicture(engine, block, placeOfStrip(box, strip, size.height), {
        size: { width: size.width, height: strip.rows },
        leavesOut: ({ type }) => type.name === 'cutout',
        inks: shown,
        ...(isFlat && { ground: kit.WHITE }),
      })
    const picture = await draw(withoutInks(inks))
    try {
      if (options.exportPdfWithUnderlayer) drawUnderlayer(engine, page, picture, sheet, options)
      const colors = hasPlates
        ? await printedPlates(await platesOf(engine, picture, inks, draw), inks.spots)
        : await printedColors(kit, picture, options)
      const place = placeOfStrip(sheet.bleed, strip, size.height, true)
      page.drawPicture(colors, place, isFlat ? undefined : await printedOpacity(kit, picture))
    } finally {
      picture.delete()
    }
  }
  drawCutLines(engine, page, block, toSheet(sheet))
  if (sheet.marks) page.drawLines(allInks, markOperators(sheet))
  page.finish(sheet)
}

const printResolution = (scene: Block | undefined): number =>
  scene
    ? scene.values['scene/dpi'] * (scene.values.designUnit === 'Pixel' ? scene.values['scene/pixelScaleFactor'] : 1)
    : 0
