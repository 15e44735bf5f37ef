/*
 * Runs an export while a loading dialog follows it to success or failure. Stills and films differ
 * in what they export and in how they report progress, but share one wrapper that owns the dialog
 * and an abort controller. The dialog's button and the caller's own signal both end in that
 * controller, and the export sees only its signal. The result carries the blobs and the options
 * used, and a failure is shown and then thrown on to the caller.
 */
import type { ImageExportOptions, VideoExportOptions } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { DesignExportOptions, EditorObject, EngineFacade } from 'editor-kit/ui/editor-context'
import { localizeEngineError, type Translate, translateWith } from 'editor-kit/ui/translations'
import { type LoadingDialogHandle, type LoadingDialogOptions, showLoadingDialog } from './loadingDialog'

export type ExportOptions = DesignExportOptions | VideoExportOptions

export interface ExportResult {
  readonly blobs: readonly Blob[]
  /** Those that were used. */
  readonly options: Record<string, unknown> & { readonly mimeType: string; readonly exportedBlocks: readonly BlockId[] }
}

const texts = {
  title: 'dialog.export.title',
  message: 'dialog.export.message',
  cancelLabel: 'dialog.export.action',
  abortTitle: 'dialog.export.abort.title',
  abortMessage: 'dialog.export.abort.message',
  abortLabel: 'dialog.export.action',
} satisfies LoadingDialogOptions

/** The lines that tell of a failed export. */
export function exportErrorMessages(error: unknown, t: Translate): readonly string[] {
  // An error without a localized form gives an empty object here, so both lines drop out and the
  // two general keys take their place. With a message but no description, one line is left.
  const { message, description } = localizeEngineError(error, t) ?? {}
  const lines = [message, description].filter((line) => line !== undefined)
  return lines.length > 0 ? lines : ['dialog.export.error.message.1', 'dialog.export.error.message.2']
}

/** Exports a page, or the whole design for documents, while a dialog tells how far it is. */
export const exportStill = (
  { engine, ui }: EditorObject,
  facade: EngineFacade,
  { onProgress, ...options }: DesignExportOptions = {},
): Promise<ExportResult> =>
  withDialog(
    ui,
    facade,
    { progress: 'indeterminate', callersSignal: options.abortSignal },
    async (dialog, abortSignal) => {
      const { mimeType = 'image/png' } = options
      const pages = facade.getPageManager()
      // Looks at the type as given, not at the default: `image/jpeg` takes the selected or else
      // the current page, while a call without a type takes the whole scene, though it is exported
      // as `image/png`.
      const target = options.mimeType?.startsWith('image/')
        ? (pages.getSelectedPage() ?? engine.scene.getCurrentPage())
        : engine.scene.get()
      if (target === null || target === undefined) throw new Error('Export failed - no page selected')
      const marks = mimeType === 'application/pdf' ? facade.getPrintMarkExportOptions() : {}
      // The caller's options come last and win over the print marks from the facade, which are
      // asked for only with PDF.
      const used = { ...marks, ...options }
      const { blobs } = await facade.export({
        ...used,
        mimeType,
        block: target,
        abortSignal,
        onProgress(done, all) {
          dialog.updateProgress({ value: done, max: all })
          onProgress?.(done, all)
        },
      })
      return { blobs, options: { ...used, mimeType, exportedBlocks: [target] } }
    },
  )

/** Exports the current page as a film. */
export const exportFilm = (
  { engine, ui }: EditorObject,
  facade: EngineFacade,
  { onProgress, abortSignal: callersSignal, ...options }: VideoExportOptions,
): Promise<ExportResult> =>
  withDialog(ui, facade, { progress: 0, callersSignal, closesOnAbort: true }, async (dialog, abortSignal) => {
    facade.disableAllSoloPlayback()
    const page = engine.scene.getCurrentPage()
    if (page === null || !engine.block.isValid(page))
      throw new Error("Can't export video without a page to be exported")
    const film = await engine.block.exportVideo(page, {
      abortSignal,
      onProgress(rendered, encoded, all) {
        // The bar follows rendered frames; the encoded count goes only to the caller.
        dialog.updateProgress({ value: rendered, max: all })
        onProgress?.(rendered, encoded, all)
      },
      ...options,
    })
    return { blobs: [film], options: { ...options, mimeType: options.mimeType ?? 'video/mp4', exportedBlocks: [page] } }
  })

interface ExportRun {
  readonly progress: LoadingDialogOptions['progress']
  readonly callersSignal: ImageExportOptions['abortSignal']
  /** Films take long: who gives one up needs no word about it. */
  readonly closesOnAbort?: boolean
}

async function withDialog(
  ui: EditorObject['ui'],
  { i18n }: EngineFacade,
  { progress, callersSignal, closesOnAbort }: ExportRun,
  run: (dialog: LoadingDialogHandle, abortSignal: AbortSignal) => Promise<ExportResult>,
): Promise<ExportResult> {
  const aborting = new AbortController()
  // Here the dialog closes itself before it calls `onAbort`, so aborting is all that is left to
  // do.
  const dialog = showLoadingDialog(ui, { ...texts, progress, onAbort: () => aborting.abort() })
  const abort = () => {
    if (closesOnAbort) dialog.close()
    aborting.abort()
  }
  // A signal that has already fired sends no further event, so that state is checked by hand. The
  // run still starts, but with an aborted signal.
  if (callersSignal?.aborted) abort()
  callersSignal?.addEventListener('abort', abort)
  try {
    const result = await run(dialog, aborting.signal)
    dialog.showSuccess({ title: 'dialog.export.success.title', message: 'dialog.export.success.message' })
    return result
  } catch (error) {
    const message = exportErrorMessages(error, translateWith(i18n))
    // An abort that rejects the run comes through here too. A still aborted by the caller's signal
    // keeps its dialog open, which then shows this error.
    dialog.showError({ title: 'dialog.export.error.title', message })
    throw error
  } finally {
    // The caller's signal may outlive this export, so the listener is taken off however the run
    // ended.
    callersSignal?.removeEventListener?.('abort', abort)
  }
}
