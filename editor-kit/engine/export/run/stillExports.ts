/*
 * Exports a still picture or PDF, or a picture together with its colour mask, with an engine made
 * for that one job. Both runners start a native operation under `drive` without a pace of their
 * own, so the engine is updated at every step and the next step comes by timer. The results are
 * copied into new arrays before `ExportRun.with` deletes the engine.
 */
import { toEngineError, toNativeExportOptions } from 'editor-kit/api'
import type { ByteResult } from 'editor-kit/module'
import type { ExportJob, ExportResult } from '../messages'
import { ExportRun, type RunOptions } from './ExportRun'
import { readBytes } from './readBytes'

const timeoutText = 'Export timed out due to inactivity.'

/** Pictures and PDFs. A staged result is left for the window to read. */
export function runStaticExport(
  job: ExportJob<'exportStatic'>,
  options: RunOptions<'exportStatic'>,
): Promise<ExportResult<'exportStatic'>> {
  const { block, ...exportOptions } = job.exportOptions
  // `mimeType` is read but not removed, so `toNativeExportOptions` sees it as well, though without
  // this default.
  const { mimeType = 'image/png' } = exportOptions
  return ExportRun.with(job, options, async (run, native) => {
    const result = await run.drive(timeoutText, {}, () =>
      run.operation<Uint8Array>((resolve, reject) =>
        native.exportToBuffer(
          block,
          mimeType,
          (exportedPages, totalPages) => options.onProgress?.({ exportedPages, totalPages }),
          readBytes(resolve, reject),
          toNativeExportOptions(exportOptions),
        ),
      ),
    )
    return { data: new Uint8Array(result), mimeType }
  })
}

export function runColorMaskExport(
  job: ExportJob<'exportWithColorMask'>,
  options: RunOptions<'exportWithColorMask'>,
): Promise<ExportResult<'exportWithColorMask'>> {
  // The block and the three parts of the mask colour are arguments of their own in the native
  // call, so they are kept out of its options.
  const { block, maskColorR, maskColorG, maskColorB, ...exportOptions } = job.exportOptions
  const { mimeType = 'image/png' } = exportOptions
  return ExportRun.with(job, options, async (run, native) => {
    const data = await run.drive(timeoutText, {}, () =>
      run.operation<ExportResult<'exportWithColorMask'>['data']>((resolve, reject) =>
        native.exportWithColorMaskToBuffer(
          block,
          mimeType,
          maskColorR,
          maskColorG,
          maskColorB,
          (image, mask) => {
            // Both results arrive in one call. The casts below hold because `failureOf` gives
            // `undefined` only when neither is an error.
            const failure = failureOf(image, mask)
            if (failure) reject(failure)
            else resolve([new Uint8Array(image as Uint8Array), new Uint8Array(mask as Uint8Array)])
          },
          toNativeExportOptions(exportOptions),
        ),
      ),
    )
    return { data, mimeType }
  })
}

/** One error for both, and both freed. */
function failureOf(image: ByteResult, mask: ByteResult): Error | undefined {
  if ('error' in image) {
    // When both failed, the picture's error is the one reported. The mask's is never converted, so
    // it has to be deleted here.
    if ('error' in mask) mask.error.delete()
    return toEngineError(image.error)
  }
  return 'error' in mask ? toEngineError(mask.error) : undefined
}
