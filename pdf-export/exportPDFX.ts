/*
 * Pages go through here from an engine's scene to one PDF/X Blob: options are validated, blocks
 * resolved to pages, and each page is printed to a PDF of its own, which is printed again as a
 * picture if it holds transparency that has to go. The separate PDFs are then laid end to end in
 * one buffer and converted in a single call. Exports of the same engine queue up in a shared map,
 * while different engines do not wait for each other.
 */
import type { BlockAPI, ImageExportOptions, SceneAPI } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import { pdfBlob, targetOf, type Violation } from './convertToPDFX'
import { exportBlock, isPage } from './exportBlock'
import { Logger } from './Logger'
import { loadPdfx } from './loadPdfx'
import { customProfileBytes, engineOptions, isCmykProfile, type PDFXOptions, validatePDFXOptions } from './PDFXOptions'
import { printFlat } from './printFlat'

const log = new Logger('Converter')

/** What exporting needs of an engine. */
export interface PrintedEngine {
  readonly block: BlockAPI
  readonly scene: SceneAPI
}

export interface PDFXExportOptions extends PDFXOptions {
  /** The scene's pages by default. */
  readonly blocks?: readonly BlockId[]
  /** Lies over what this package asks of the engine. */
  readonly exportOptions?: ImageExportOptions
}

/**
 * Holds the last export in line for each engine. The keys are weak, so an engine that is no longer
 * used can be collected together with its entry.
 */
const running = new WeakMap<PrintedEngine, Promise<unknown>>()

/** Makes one print file of pages, each with its trim and bleed. Exports of one engine take turns, since they put copies into its scene. */
export function exportPDFX(engine: PrintedEngine, options: PDFXExportOptions): Promise<Blob> {
  const before = running.get(engine) ?? Promise.resolve()
  // Validation runs within the turn too, so bad options reject the promise and are not thrown at
  // the caller.
  const mine = before.then(() => exportNow(engine, options))
  // The next one starts whatever becomes of this one.
  running.set(
    engine,
    mine.catch(() => {}),
  )
  return mine
}

async function exportNow(engine: PrintedEngine, options: PDFXExportOptions): Promise<Blob> {
  validatePDFXOptions(options)
  const blocks = resolveBlocks(engine, options.blocks)
  const title = options.title ?? defaultTitle(engine, blocks)
  const complete = { ...options, outputStandard: options.outputStandard ?? 'PDF/X-4', ...(title && { title }) }
  // The caller's options come last and win. Line for line below, the merged value of
  // exportPdfWithDeviceCMYK decides about flattening, not the profile itself.
  const exportOptions = {
    exportPdfWithHighCompatibility: true,
    exportPdfWithDeviceCMYK: await isCmykProfile(options),
    ...options.exportOptions,
  }
  const converter = await loadPdfx()
  const isTransparent = (pdf: Uint8Array) => {
    const violations: readonly Violation[] = JSON.parse(converter.check_pdfx(pdf, complete.outputStandard))
    return violations.some(({ rule }) => rule === 'transparency')
  }
  const printed = []
  for (const id of blocks)
    printed.push(
      await exportBlock(engine.block, id, exportOptions, async (id, print) => {
        const pdf = await print(id)
        // With ink colours the first print is kept unchecked. Otherwise a transparency violation
        // makes printFlat call the same print function once more, with a picture in place of the
        // block.
        return exportOptions.exportPdfWithDeviceCMYK || !isTransparent(pdf) ? pdf : printFlat(engine, id, print)
      }),
    )
  const lengths = Uint32Array.from(printed, ({ pdf }) => pdf.length)
  // PDFs of 300 and 500 bytes give a buffer of 800, the second starting at 300. The converter
  // finds the borders by the lengths alone, so both must keep the order of printed.
  const pdfs = new Uint8Array(lengths.reduce((sum, length) => sum + length, 0))
  let at = 0
  for (const { pdf } of printed) {
    pdfs.set(pdf, at)
    at += pdf.length
  }
  const boxes = printed.map(({ boxes }) => boxes)
  // One page with a trim box is enough to send the boxes of all pages, in page order. Without any,
  // the converter gets none.
  const converterOptions = engineOptions(complete, boxes.some(({ trimBox }) => trimBox) ? boxes : undefined)
  const profile = await customProfileBytes(options)
  const start = performance.now()
  const file = converter.convert_pdfx_many(pdfs, lengths, converterOptions, profile)
  const time = Math.round(performance.now() - start)
  log.info(`Exported ${blocks.length} block(s) to ${targetOf(complete)}: ${file.length} bytes in ${time} ms`)
  return pdfBlob(file)
}

function resolveBlocks({ block, scene }: PrintedEngine, blocks?: readonly BlockId[]): BlockId[] {
  const current = scene.get()
  if (current === null) throw new Error('The engine has no scene')
  if (blocks?.length === 0) throw new Error('blocks is empty')
  // Duplicates stay: a scene listed together with one of its pages prints that page twice.
  const pages = (blocks ?? [current]).flatMap((id) => pagesOf({ block, scene }, id))
  if (pages.length === 0) throw new Error('The scene has no pages')
  return pages
}

function pagesOf({ block, scene }: PrintedEngine, id: BlockId): BlockId[] {
  const type = block.isValid(id) ? block.getType(id) : undefined
  if (type === '//zv.zelvan.ozm/scene') return scene.getPages()
  return type === '//zv.zelvan.ozm/stack' ? block.getChildren(id).filter((child) => isPage(block, child)) : [id]
}

function defaultTitle({ block, scene }: PrintedEngine, blocks: readonly BlockId[]): string | undefined {
  // A single block lends its own name before the scene's is tried. Empty names are skipped, and if
  // none is left there is no default title.
  const named = [...(blocks.length === 1 ? blocks : []), scene.get()]
  return named.map((id) => (id !== null && block.isValid(id) ? block.getName(id) : '')).find(Boolean)
}
