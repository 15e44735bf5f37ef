import type { NativeExportOptions } from 'editor-kit/module'
import { type Block, subtree } from '../../document'
import { Belongings, contentReady, pictureBox } from '../../drawing'
import type { Engine } from '../../Engine'
import { Pauses } from '../Pauses'
import { cutLinesOf } from './cutLines'
import { PrintedFonts } from './fonts/PrintedFonts'
import { markOperators } from './markOperators'
import { PrintedPage } from './PrintedPage'
import { PrintedPictures } from './PrintedPictures'
import { PrintFile } from './PrintFile'
import { pointsPerUnit, sheetOf, toSheet } from './Sheet'
import { allInks } from './SpotInk'
import { writePage } from './writePage'

/**
 * A PDF with one page for each page block, else one for the block itself. Its form is simple on purpose, since other programs go
 * on with it: a plain object table, and one content stream a page.
 */
export async function exportPdf(
  engine: Engine,
  block: Block,
  options: NativeExportOptions,
  onPage: (done: number, all: number) => void,
  signal: AbortSignal,
): Promise<Uint8Array> {
  const { blocks, geometry, kit, scene, texts } = engine
  const library = await import('./library')
  const file = new PrintFile(library, await library.PDFDocument.create({ updateMetadata: false }))
  file.document.setTitle(block.values.name || scene?.values.name || 'Untitled')
  await contentReady(engine, block)
  const isPrinted = (page: Block) => page === block || (page.values.visible && page.values.includedInExport)
  const pages = [...subtree(blocks, block)].filter((page) => page.type.name === 'page' && isPrinted(page))
  const printed = pages.length > 0 ? pages : [block]
  const belongings = new Belongings()
  const fonts = new PrintedFonts(kit, file, texts.openFonts, belongings.own)
  const pictures = new PrintedPictures(engine, file, options)
  const pauses = new Pauses()
  try {
    for (const [index, part] of printed.entries()) {
      onPage(index, printed.length)
      signal.throwIfAborted()
      // It may have been deleted while others were written.
      if (!blocks.get(part.id)) continue
      const page = new PrintedPage(file)
      const box = pictureBox(engine, part, options.allowTextOverhang)
      const sheet = sheetOf(box, geometry.size(part), pointsPerUnit(scene), options)
      // The page may change while it is written.
      const cutLines = cutLinesOf(engine, part, toSheet(sheet))
      await writePage(engine, { block: part, box, fonts, options, page, pauses, pictures, sheet })
      for (const { ink, operators } of cutLines) page.drawLines(ink, operators)
      if (sheet.marks) page.drawLines(allInks, markOperators(sheet))
      await page.finish(sheet, options.exportPdfWithDeviceCMYK ? 'DeviceCMYK' : 'DeviceRGB')
    }
    fonts.finish()
    pictures.finish()
    file.reading.finish(file)
    onPage(printed.length, printed.length)
  } finally {
    belongings.delete()
  }
  return file.document.save({ useObjectStreams: false })
}
