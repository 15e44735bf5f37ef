/*
 * Turns export options into one engine call per target block. The options are narrowed to the
 * names listed below, the targets are chosen, and the exports run side by side. The blobs come
 * back in the order of the targets, and one failed export rejects the whole call.
 */
import type { BlockId } from 'editor-kit/module'
import type { DesignExport, DesignExportOptions, EngineFacade } from 'editor-kit/ui/editor-context'

/** What the engine gets of the options. Callers may carry others through. */
const engineOptions = [
  'mimeType',
  'jpegQuality',
  'webpQuality',
  'pngCompressionLevel',
  'exportPdfWithHighCompatibility',
  'pdfImageQuality',
  'exportPdfWithUnderlayer',
  'underlayerSpotColorName',
  'underlayerOffset',
  'exportPdfWithCropMarks',
  'exportPdfWithRegistrationMarks',
  'printMarkOffset',
  'cropMarkLength',
  'printMarkWidth',
  'onProgress',
  'abortSignal',
] as const satisfies readonly (keyof DesignExportOptions)[]

/** Exports one block, some pages or all pages, a file each. */
export async function exportDesign(
  { engine }: Pick<EngineFacade, 'engine'>,
  options: DesignExportOptions,
): Promise<DesignExport> {
  const { cover } = options
  const given = Object.fromEntries(
    engineOptions.flatMap((name) => (options[name] === undefined ? [] : [[name, options[name]]])),
  )
  // Without a cover this is undefined, and spreading undefined below adds nothing.
  const size = cover && { targetWidth: cover.width, targetHeight: cover.height }
  const { targets, pages } = chooseTargets(options, engine.scene.getPages())
  const blobs = await Promise.all(targets.map((target) => engine.block.export(target, { ...given, ...size })))
  return { blobs, options: { ...options, pages } }
}

function chooseTargets({ block, pages }: DesignExportOptions, all: readonly BlockId[]) {
  // A single block takes precedence over a list of pages, and an empty list counts as no list.
  if (block !== undefined) return { targets: [block], pages: [block] }
  if (pages && pages.length > 0) return { targets: pages, pages }
  return { targets: all, pages: [...all.keys()] }
}
